/*
 * Copies parsed members onto records through routines emitted as IL, so reflection costs are paid
 * once for a class and not for each row. Of finds or adds the map of a class, and the first use of
 * Read or Map compiles that routine, which later calls reuse. Compile walks the chosen members and
 * emits one call for each, with its key as a constant; the rule methods in Json do the converting.
 * The cache of maps is shared between threads.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;

namespace Veylorn;

public static partial class Json
{
    delegate void Filler(object record, Dictionary<string, object?> members);

    /// <summary>
    /// What one class takes from JSON. Tables have thousands of rows, so each class gets two small compiled routines,
    /// one for each set of rules, that pass every field by reference to <see cref="ReadField"/> or <see cref="MapField"/>.
    /// </summary>
    sealed class RecordMap
    {
        /// <summary>
        /// DeclaredOnly goes with the walk in RowMembers: reflection on a derived class leaves out
        /// the private fields of its bases, so each level is asked for its own.
        /// </summary>
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

        static readonly ConcurrentDictionary<Type, RecordMap> Maps = new();
        /// <summary>
        /// Found by name alone, so each must stay a non-public static method of Json without
        /// overloads.
        /// </summary>
        static readonly MethodInfo ReadMethod = Method(nameof(ReadField)), MapMethod = Method(nameof(MapField)), FillMethod = Method(nameof(FillGaps)), CloseMethod = Method(nameof(CloseGaps));

        /// <summary>
        /// Lazy, so a class that is only read as a row never compiles the other routine, and
        /// threads that race for one compile it once.
        /// </summary>
        readonly Lazy<Filler> _read, _map;

        public Filler Read => _read.Value;
        public Filler Map => _map.Value;

        RecordMap(Type type)
        {
            // Rows also take properties and keyed private members; the mapping rules take public
            // fields only.
            _read = new(() => Compile(type, ReadMethod, FillMethod, RowMembers(type)));
            _map = new(() => Compile(type, MapMethod, CloseMethod, Fields(type)));
        }

        /// <summary>
        /// Racing threads may each build a map, but one is kept, and the losers have compiled
        /// nothing.
        /// </summary>
        public static RecordMap Of(Type type) => Maps.GetOrAdd(type, static type => new RecordMap(type));

        /// <summary>
        /// Serialize lists a record's fields with this too, so a change here alters what is written
        /// as well as what is mapped.
        /// </summary>
        public static IEnumerable<FieldInfo> Fields(Type type) =>
            type.GetFields(BindingFlags.Instance | BindingFlags.Public).Where(field => !field.IsInitOnly);

        public static string KeyOf(MemberInfo member) => member.GetCustomAttribute<JsonKeyAttribute>()?.Key ?? member.Name;

        static IEnumerable<MemberInfo> RowMembers(Type type)
        {
            for (var t = type; t is not null && t != typeof(object); t = t.BaseType)
            {
                foreach (var member in t.GetMembers(Own))
                {
                    // Null marks what can't be filled: methods, readonly fields, indexers and
                    // properties without a setter. A public property with a private setter counts
                    // as private and needs the attribute.
                    var isPublic = member switch
                    {
                        FieldInfo { IsInitOnly: false } field => field.IsPublic,
                        PropertyInfo { SetMethod: { } setter } property when property.GetIndexParameters().Length == 0 => setter.IsPublic,
                        _ => default(bool?),
                    };
                    if (isPublic == true || isPublic == false && member.IsDefined(typeof(JsonKeyAttribute)))
                        yield return member;
                }
            }
        }

        /// <summary>Whoever goes through a list of records finds one at each place, unless the list's type says that some may be missing.</summary>
        static bool HoldsNoGaps(FieldInfo list) =>
            list.FieldType.IsArray && IsRecord(list.FieldType.GetElementType()!) && new NullabilityInfoContext().Create(list).ElementType!.ReadState != NullabilityState.Nullable;

        static Filler Compile(Type type, MethodInfo rule, MethodInfo gapRule, IEnumerable<MemberInfo> members)
        {
            // Skipping visibility lets the routine reach private fields and setters, and the
            // private rule methods.
            var method = new DynamicMethod($"{rule.Name} {type.Name}", null, [typeof(object), typeof(Dictionary<string, object?>)], typeof(RecordMap), skipVisibility: true);
            var code = method.GetILGenerator();
            foreach (var member in members)
            {
                code.Emit(OpCodes.Ldarg_1);
                code.Emit(OpCodes.Ldstr, KeyOf(member));
                if (member is FieldInfo field)
                {
                    LoadRecord(code, type);
                    code.Emit(OpCodes.Ldflda, field);
                    code.Emit(OpCodes.Call, rule.MakeGenericMethod(field.FieldType));
                    // The result is dropped, so the gap rule below runs even when the key was
                    // missing.
                    code.Emit(OpCodes.Pop);
                    if (HoldsNoGaps(field))
                    {
                        LoadRecord(code, type);
                        code.Emit(OpCodes.Ldflda, field);
                        code.Emit(OpCodes.Call, gapRule.MakeGenericMethod(field.FieldType.GetElementType()!));
                    }
                    continue;
                }
                var property = (PropertyInfo)member;
                // A property has no address to pass, so the rule fills a local, and the setter
                // runs only if the rule returned true.
                var value = code.DeclareLocal(property.PropertyType);
                var next = code.DefineLabel();
                code.Emit(OpCodes.Ldloca, value);
                code.Emit(OpCodes.Call, rule.MakeGenericMethod(property.PropertyType));
                code.Emit(OpCodes.Brfalse, next);
                LoadRecord(code, type);
                code.Emit(OpCodes.Ldloc, value);
                code.Emit(type.IsValueType ? OpCodes.Call : OpCodes.Callvirt, property.SetMethod!);
                code.MarkLabel(next);
            }
            code.Emit(OpCodes.Ret);
            return method.CreateDelegate<Filler>();
        }

        static void LoadRecord(ILGenerator code, Type type)
        {
            code.Emit(OpCodes.Ldarg_0);
            // Unbox yields a pointer into the box, so writes to a struct stay in the caller's
            // boxed object, which ReadRows then casts back. Unboxing to a value would fill a copy.
            code.Emit(type.IsValueType ? OpCodes.Unbox : OpCodes.Castclass, type);
        }

        static MethodInfo Method(string name) => typeof(Json).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic)!;
    }
}

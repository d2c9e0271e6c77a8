using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Numerics;
using System.Reflection;

namespace Veylorn;

/// <summary>
/// Copies its fields, which the model's clips move, into the materials on its object every frame. It comes with models and
/// has no clock of its own.
/// </summary>
public abstract class MaterialEffect : Component
{
    protected enum Placement { None, Scale, Offset }

    /// <summary>The shader's name for a field.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    protected sealed class PropertyAttribute(string name, Placement placement = Placement.None) : Attribute
    {
        public string Name => name;
        public Placement Placement => placement;
    }

    /// <summary>One for each class: up to 33 values go out in each frame, which is too many for reflection.</summary>
    static readonly ConcurrentDictionary<Type, Action<MaterialEffect, Material>> Writers = new();

    Material[] _materials = [];

    protected override void OnCreate()
    {
        _materials = [.. Object.OwnSurfaces().Select(surface => surface.Material).OfType<Material>()];
        OnFrame();
    }

    protected override void OnFrame()
    {
        var write = Writers.GetOrAdd(GetType(), Compile);
        foreach (var material in _materials)
            write(this, material);
    }

    static Action<MaterialEffect, Material> Compile(Type type)
    {
        var (effect, material) = (Expression.Parameter(typeof(MaterialEffect)), Expression.Parameter(typeof(Material)));
        var writes = from field in type.GetFields()
                     let property = field.GetCustomAttribute<PropertyAttribute>()
                     where property is not null
                     select Expression.Call(typeof(MaterialEffect), nameof(Write), null,
                         material, Expression.Constant(property), Expression.Field(Expression.Convert(effect, type), field));
        return Expression.Lambda<Action<MaterialEffect, Material>>(Expression.Block(writes), effect, material).Compile();
    }

    static void Write(Material material, PropertyAttribute property, float value) => material.Set(property.Name, value);
    static void Write(Material material, PropertyAttribute property, Color value) => material.Set(property.Name, value);
    static void Write(Material material, PropertyAttribute property, Vector3 value) => material.Set(property.Name, new Vector4(value, 0));

    static void Write(Material material, PropertyAttribute property, Vector2 value)
    {
        if (property.Placement == Placement.Scale)
            material.SetScale(property.Name, value);
        else
            material.SetOffset(property.Name, value);
    }
}

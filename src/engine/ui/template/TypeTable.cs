using System.Collections.Concurrent;
using System.Reflection;

namespace Veylorn.Engine;

/// <summary>Finds the component classes that templates name, in the program and all it refers to.</summary>
static class TypeTable
{
    static readonly ConcurrentDictionary<string, Type?> Known = new();
    static readonly Lazy<Dictionary<string, Type>> All = new(Scan);

    public static Type? Find(string name) => Known.GetOrAdd(name, static n => All.Value.GetValueOrDefault(n));

    static Dictionary<string, Type> Scan()
    {
        var found = new Dictionary<string, Type>();
        var engine = typeof(Component).Assembly;
        var seen = new HashSet<string>();
        var waiting = new Queue<Assembly>([engine, .. AppDomain.CurrentDomain.GetAssemblies()]);
        while (waiting.TryDequeue(out var assembly))
        {
            if (!seen.Add(assembly.GetName().Name!))
                continue;
            var references = assembly.GetReferencedAssemblies();
            var engineName = engine.GetName().Name;
            if (assembly != engine && !Array.Exists(references, r => r.Name == engineName))
                continue;
            foreach (var type in assembly.GetTypes())
                if (!type.IsAbstract && !type.IsGenericTypeDefinition && type.IsSubclassOf(typeof(Component)))
                    found.TryAdd(type.IsNested ? $"{type.DeclaringType!.Name}.{type.Name}" : type.Name, type);
            // The runtime loads an assembly when it is first needed; a template may need it earlier.
            foreach (var reference in references)
                if (!seen.Contains(reference.Name!) && !reference.Name!.StartsWith("System", StringComparison.Ordinal))
                    waiting.Enqueue(Assembly.Load(reference));
        }
        return found;
    }
}

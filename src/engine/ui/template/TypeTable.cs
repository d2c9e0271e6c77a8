namespace Veylorn.Engine;

/// <summary>Finds the component classes that templates name, in the program's own assemblies.</summary>
static class TypeTable
{
    static readonly Lazy<Dictionary<string, Type>> All = new(Scan);

    public static Type? Find(string name) => All.Value.GetValueOrDefault(name);

    static Dictionary<string, Type> Scan()
    {
        var found = new Dictionary<string, Type>();
        // The runtime loads an assembly when code first needs it; a template may need its classes earlier.
        foreach (var file in Directory.EnumerateFiles(AppContext.BaseDirectory, "Veylorn.*.dll"))
            foreach (var type in System.Reflection.Assembly.Load(Path.GetFileNameWithoutExtension(file)).GetTypes())
                if (!type.IsAbstract && !type.IsGenericTypeDefinition && type.IsSubclassOf(typeof(Component)))
                    found.TryAdd(type.IsNested ? $"{type.DeclaringType!.Name}.{type.Name}" : type.Name, type);
        return found;
    }
}

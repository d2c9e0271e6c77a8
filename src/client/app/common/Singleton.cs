namespace Veylorn;

/// <summary>The one object of a class, made when it is first asked for.</summary>
public abstract class Singleton<T> where T : class, new()
{
    static T? _instance;

    public static T Instance => _instance ??= new();

    /// <summary>The next one who asks gets a new object.</summary>
    public static void Destroy() => _instance = null;
}

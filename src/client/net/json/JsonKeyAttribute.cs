namespace Veylorn;

/// <summary>The server's name of a field or property that has another name here.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class JsonKeyAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}

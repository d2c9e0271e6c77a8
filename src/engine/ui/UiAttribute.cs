namespace Veylorn.Engine;

/// <summary>A field that the screen's template must fill by binding a node to its name.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UiAttribute : Attribute
{
    /// <summary>Some templates do without it.</summary>
    public bool Optional { get; set; }
}

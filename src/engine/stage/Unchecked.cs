namespace Veylorn.Engine;

/// <summary>Marks a node that means what a <see cref="ScreenCheck"/> would find in it: numbers that fly over each other, a text that runs through.</summary>
public sealed class Unchecked : Component;

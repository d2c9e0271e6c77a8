namespace Veylorn.Engine;

/// <summary>A picture that can be drawn. Screens compare <see cref="Name"/> with the one they want.</summary>
public sealed partial class Texture(string name, int width, int height)
{
    public string Name { get; set; } = name;
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Red, green, blue, alpha for each pixel from the top left, colour not multiplied by alpha; null when only the screen holds them.</summary>
    public byte[]? Pixels { get; init; }

    /// <summary>Grows when <see cref="Pixels"/> changed and the screen must take them again.</summary>
    public int Version { get; private set; }

    public void Changed() => Version++;
}

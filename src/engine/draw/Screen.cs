using System.Numerics;

namespace Veylorn.Engine;

/// <summary>The drawn area in pixels. Points on it count from the bottom left.</summary>
public static class Screen
{
    public static int Width { get; private set; } = 960;
    public static int Height { get; private set; } = 640;
    public static float Aspect => (float)Width / Height;
    public static Vector2 Size => new(Width, Height);

    /// <summary>What stays black at either side of a window that is wider, and above and below in one that is taller, in its pixels.</summary>
    public static (int X, int Y) Margin { get; private set; }

    /// <summary>
    /// Takes the middle of a window, from 3:2 to 16:9. What is wider would leave an interface too little height, and what is
    /// taller would show more than the scenes have.
    /// </summary>
    public static void Fill(int windowWidth, int windowHeight)
    {
        Resize(Math.Min(windowWidth, (windowHeight * 16 + 8) / 9), Math.Min(windowHeight, (windowWidth * 2 + 1) / 3));
        Margin = (Math.Max(0, windowWidth - Width) / 2, Math.Max(0, windowHeight - Height) / 2);
    }

    /// <summary>The host tells each change. A minimised window has no size; the last one stays.</summary>
    public static void Resize(int width, int height)
    {
        if (width > 0 && height > 0)
            (Width, Height) = (width, height);
    }
}

namespace Veylorn;

/// <summary>A number by which a screen tells its buttons apart.</summary>
public sealed class CommonTag : Component
{
    public int tagNum;
    public Color color = Color.White;
}

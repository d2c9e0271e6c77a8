namespace Veylorn;

/// <summary>Colours that a template hands to its screen.</summary>
public sealed class CommonColorList : Component
{
    public Color[] colorList;
}

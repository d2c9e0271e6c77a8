namespace Veylorn;

[Unbuilt("all but the goods that characters bring")]
public static class InteriorDefine
{
    /// <summary>The favor level that earns a character's tapestry.</summary>
    public const int TapestryBelovedRequirement = 150;

    public enum CharaGoodsType
    {
        None = -1,
        Tapestry,
        Figure1,
        Figure2,
        Portrait1,
        Max,
    }
}

namespace Veylorn;

[Unbuilt("all but the goods that characters bring")]
public static class InteriorDefine
{
    /// <summary>The favor level that earns a character's tapestry.</summary>
    public const int TapestryBelovedRequirement = 150;

    /// <summary>What a character gives to the player's room.</summary>
    public enum CharaGoodsType
    {
        None = -1,
        Tapestry,
        Figure1,
        Figure2,
        Portrait1,
        Max,
    }

    /// <summary>Where a set of furniture belongs.</summary>
    public static readonly string[] CharaGoodsTypeName = ["掛軸", "1/2手辦", "等身大手辦", "肖像畫"];

    public enum SetType { None = -1, FloorSet, TableSet, WallSet, WallThickSet, WallDesign, FloorDesign, FloorRug, Max }

    /// <summary>What has one side to be seen from.</summary>
    public static readonly SetType[] NonRotateSetTypes = [SetType.WallSet, SetType.WallThickSet, SetType.WallDesign, SetType.FloorDesign, SetType.FloorRug];
}

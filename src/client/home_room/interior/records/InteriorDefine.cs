namespace Veylorn;

/// <summary>The kinds of furniture and of goods, with their names.</summary>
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

    public static readonly string[] CharaGoodsTypeName = ["掛軸", "1/2手辦", "等身大手辦", "肖像畫"];

    /// <summary>Where a set of furniture belongs.</summary>
    public enum SetType { None = -1, FloorSet, TableSet, WallSet, WallThickSet, WallDesign, FloorDesign, FloorRug, Max }

    public const int LowestRarity = 1;

    /// <summary>The tabs of the furniture lists, and the tab of each <see cref="SetType"/>.</summary>
    public static readonly string[] SetTypeNames = ["地板裝飾", "桌上裝飾", "牆壁家具", "牆壁樣式", "地板樣式"];
    public static readonly int[] SetTypeDisplayIndices = [0, 1, 2, 2, 3, 4, 4];

    /// <summary>What has one side to be seen from.</summary>
    public static readonly SetType[] NonRotateSetTypes = [SetType.WallSet, SetType.WallThickSet, SetType.WallDesign, SetType.FloorDesign, SetType.FloorRug];
}

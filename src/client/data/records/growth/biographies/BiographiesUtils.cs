namespace Veylorn;

/// <summary>What the biographies screens share: their guide, and the room goods of a character.</summary>
public static class BiographiesUtils
{
    public const string HowToPlayBundlePath = "Bundle/Biographies";
    public const string HowToPlayTitle = "列傳之間的遊玩方式";
    public const string HelpUrl = "help/about_biographies.html";
    public const string HowToPlayPrefsName = "ReadBiographiesHowToPlayPrefs";

    public static readonly string[] HowToPlayImageNames =
    [
        "Tutorial_Biographies_Help_01_01",
        "Tutorial_Biographies_Help_01_02",
        "Tutorial_Biographies_Help_01_03",
        "Tutorial_Biographies_Help_01_04",
    ];

    /// <summary>The interior set that shows a kind of goods, and its variations on offer.</summary>
    public sealed record CharaGoodsInfo(InteriorDefine.SetType SetType, int GroupId, params int[] VariationIds);

    /// <summary>By <see cref="InteriorDefine.CharaGoodsType"/>.</summary>
    public static readonly CharaGoodsInfo[] CharaGoodsInfos =
    [
        new(InteriorDefine.SetType.WallSet, 2990, 1),
        new(InteriorDefine.SetType.TableSet, 3990, 1),
        new(InteriorDefine.SetType.TableSet, 3991, 1),
        new(InteriorDefine.SetType.WallSet, 2991, 1, 2),
    ];

    public static void SaveReadHowToPlayPrefs() => LocalSettings.Set(HowToPlayPrefsName, 1);
    public static int LoadReadHowToPlayPrefs() => LocalSettings.GetInt(HowToPlayPrefsName);
    public static void ClearReadHowToPlayPrefs() => LocalSettings.Delete(HowToPlayPrefsName);

    /// <summary>Until it was read once; players who know group expansion already never need it.</summary>
    public static bool IsShowHowToPlay()
    {
        if (LoadReadHowToPlayPrefs() >= 1)
            return false;
        if (DataManager.user.player?.IsGroupExpansionAnyUsed() != true)
            return true;
        SaveReadHowToPlayPrefs();
        return false;
    }
}

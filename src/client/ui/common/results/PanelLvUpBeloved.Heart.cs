namespace Veylorn;

// The heart and the number in it.
public sealed partial class PanelLvUpBeloved
{
    public const string HeartFolder = "Bundle/Common";

    [Ui] Picture _heartBaseTex, _heartBaseEffTex, _heartBaseSubTex;
    /// <summary>Groups of one digit to five, so that each number stands in the middle.</summary>
    [Ui] SceneObject[] _null_num;

    /// <summary>Whether the way up passes a multiple of ten.</summary>
    public static bool IsGradeUpLv(int nowLv, int prevLv) => BelovedGrade.Passes(nowLv, prevLv, 10);

    /// <summary>Whether it passes a thousand, or reaches the highest level.</summary>
    public static bool IsSuperGradeUpLv(int nowLv, int prevLv) => BelovedGrade.PassesTop(nowLv, prevLv) || BelovedGrade.Passes(nowLv, prevLv, 1000);

    /// <summary>Whether it opens a short story.</summary>
    public static bool IsOpenInfoLv(int nowLv, int prevLv) =>
        new[] { daCharaFavorLv.VIGNETTE_LV1, daCharaFavorLv.VIGNETTE_LV2, daCharaFavorLv.VIGNETTE_LV3 }.Any(lv => prevLv < lv && lv <= nowLv);

    void ShowLevel(int level)
    {
        var digits = $"{Math.Clamp(level, 0, daCharaFavorLv.MAX_LEVEL)}";
        for (var i = 0; i < _null_num.Length; i++)
            _null_num[i].Active = i == digits.Length - 1;
        foreach (var (sprite, digit) in _null_num[digits.Length - 1].GetAllBelow<Sprite>().Zip(digits))
            sprite.SpriteName = $"Reward_gui_dear_num_gold_{digit}";
    }

    static void ShowHeart(int level, params ReadOnlySpan<Picture> pictures)
    {
        var name = daCharaFavorLv.IsAndOverHeartIconChangeLevel03(level) ? "Reward_gui_dear_heart_04"
            : daCharaFavorLv.IsAndOverHeartIconChangeLevel02(level) ? "Reward_gui_dear_heart_03"
            : "Reward_gui_dear_heart_02";
        foreach (var picture in pictures)
        {
            picture.Texture = AssetBundleManager.Get().GetObject<Texture>(name, HeartFolder);
            picture.Object.Active = true;
        }
    }
}

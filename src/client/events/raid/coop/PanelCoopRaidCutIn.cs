/*
 * Fills the shared cut-in with the raging boss that the player owns, taken from the raid store;
 * the base class then runs the entrance.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The player's own boss has begun to rage.</summary>
public sealed class PanelCoopRaidCutIn : CoopCutIn
{
    const string TipsKey = "PanelCoopRaidCutIn0";

    [Ui] Label _labelHP;
    [Ui] Picture _AssetBundleTexture;

    protected override (string, string, string) Tips => (TipsKey, "打倒暴走魔神！",
        "打倒『魔神』的話，有機率會發生魔神暴走。\n『暴走魔神』非常的強悍！\n與同伴協力擊破，取得豪華的報酬吧！\n\n" + Red("※詳細請看活動情報！"));

    /// <summary>
    /// Forgets that the tips were shown, so the next cut-in explains again.
    /// </summary>
    public static void DeleteAllPrefs() => LocalSettings.Delete(TipsKey);

    public void Initialize()
    {
        _AssetBundleTexture.LoadTextureFromBundle("RaidBanner", "RaidBossCutin", Object);
        // Without an owned boss the labels keep their template texts, though the picture is loaded
        // already.
        if (DataManager.raid.GetOwnedInfo() is not { boss_param: { } boss } info)
            return;
        _labelHP.Text = $"HP{boss.hpMax}";
        SetBoss("暴走" + boss.name, info.boss_comment);
    }
}

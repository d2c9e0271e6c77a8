/*
 * Fills the cut-in from the current raid event: the boss's name and comment, the time limit and
 * three textures from bundles. The explanation for newcomers goes to the base class through Tips.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>A raging boss has answered the bells.</summary>
public sealed class PanelCoopNewRaidCutIn : CoopCutIn
{
    const string TipsKey = "PanelCoopNewRaidCutIn0";

    [Ui] Label _labelTime;
    [Ui] Picture _AssetBundleTexture, _tileTexture1, _tileTexture2;

    protected override (string, string, string) Tips => (TipsKey, "什麼是全軍總攻擊？",
        $"是打倒脅敵後有機率會發生的特別戰鬥喔！\n\n{Red("救援委託")}送出後，即可對同樣的脅敵{Red("發起全員總攻擊")}！\n和伙伴協力盡可能地在限制時間內造成傷害吧！\n{Red("※詳細請由活動公告中確認！")}");

    public static PanelCoopNewRaidCutIn? Create(SceneObject parent) =>
        Resources.Instantiate<PanelCoopNewRaidCutIn>(PanelNewRaid.Folder + "Panel_NewRaidCoopCutIn", parent);

    /// <summary>
    /// Deletes the setting under the same key that Tips hands to the base class, so both must go on
    /// using one constant.
    /// </summary>
    public static void DeleteAllPrefs() => LocalSettings.Delete(TipsKey);

    public void Initialize()
    {
        // Without an event or its boss data the labels and textures stay as they are.
        if (DataManager.gameinfo.new_raid is not { _angerBossQuestData: { } boss } raid)
            return;
        SetBoss(boss._bossName, boss._bossComment);
        SetRaidTime(boss.PopTime);
        _AssetBundleTexture.LoadTextureFromBundle("Trimmed_Whole", CharaPicture.Whole(raid._rewardCid), Object);
        _tileTexture1.LoadTextureFromBundle("NewRaid", raid._angerCutInTopId, Object);
        _tileTexture2.LoadTextureFromBundle("NewRaid", raid._angerCutInTailId, Object);
    }

    /// <summary>
    /// 5025 seconds become "1:23:45". Hours are neither padded nor wrapped at 24.
    /// </summary>
    void SetRaidTime(int seconds) => _labelTime.Text = $"限制時間 {seconds / 3600}:{seconds / 60 % 60:D2}:{seconds % 60:D2}";
}

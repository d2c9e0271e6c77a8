/*
 * Reads the defeat info from the raid store on each frame and switches between the count with its
 * next reward and a notice that there is no hunt. Initialize runs the same pass at once, so the
 * view is right before its first frame.
 */
namespace Veylorn;

/// <summary>How many bosses the player has defeated, and what the next ones bring.</summary>
public sealed class RaidEventState : Component
{
    const int MostDefeats = 999, MostToGo = 99;

    [Ui] Label _txtDefeatBossNum, _txtItemGetInfo;
    [Ui] SceneObject _beatInfo, _nullNoHunt, _nullNextEnable, _nullNextDisable;
    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] CardResourceManager _texManager;

    RaidDefeatInfo? _shown;

    public void Initialize() => OnFrame();

    protected override void OnFrame()
    {
        var info = DataManager.raid.defeatInfo;
        // IsDue is true only if the raid exists, which is why it must be asked before isOpen.
        _beatInfo.Active = info is not null && RaidBossIcon.IsDue && DataManager.gameinfo.raid!.isOpen();
        _nullNoHunt.Active = !_beatInfo.Active;
        // The labels and the icon are redone only for info that differs from the last one written.
        if (_beatInfo.Active && info != _shown)
            setDefeatBonus(_shown = info!);
    }

    /// <summary>
    /// Both numbers are capped to fit: 1200 defeats show as 999. With 40 defeated and the next
    /// reward at 50, the second label says 10.
    /// </summary>
    void setDefeatBonus(RaidDefeatInfo info)
    {
        (_txtDefeatBossNum.Text, _txtItemGetInfo.Text) = ($"{Math.Min(info.smash, MostDefeats)}體", $"{Math.Min(info.next - info.smash, MostToGo)}體");
        // A next of 0 or less means that no further reward is due; the icon below is then left
        // alone.
        _nullNextDisable.Active = !(_nullNextEnable.Active = info.next >= 1);
        if (info is { next: >= 1, next_reward: { } reward })
            _commonItemIcon.Initialize(reward.type, reward.id, _texManager, _texManager.GetDummyIconTex(), forceAssignIconName: false);
    }

    void SelectViewInfo()
    {
        Sfx.Play("SE_FIX");
        MapCommonUtil.CreateWeb(Object, "【魔神戰活動資訊】", DataAccessor.getWebURL("web/raid"), DataManager.session.setNewsShown, alwaysHideGoBackButton: false);
    }
}

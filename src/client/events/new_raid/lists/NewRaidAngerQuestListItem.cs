/*
 * Joins combo, boss and damage gauge in one row and feeds them from the same NewRaidQuestInfo.
 * Initialize must precede SetQuest, since the children need their callbacks and the resource
 * manager to draw themselves.
 */
namespace Veylorn;

/// <summary>A raging boss in the list, with its combo and the damage that all have done to it.</summary>
public sealed class NewRaidAngerQuestListItem : Component
{
    [Ui] RaidComboBattleBonus _comboBonus;
    [Ui] NewRaidAngerQuestItem _questItem;
    [Ui] TotalDamageGauge _damageGauge;

    Action<NewRaidQuestInfo>? _tapCallback;
    NewRaidQuestInfo _questInfo;

    public int BossId => _questInfo.boss_id;

    public void Initialize(CardResourceManager resourceManager, Action<NewRaidQuestInfo> info, Action<NewRaidQuestInfo> tap, Action<NewRaidQuestInfo> rewards)
    {
        _tapCallback = tap;
        _questItem.Initialize(info, CallTimeUp, isTimeUpLabelOnly: false);
        // The lambda reads _questInfo at the tap, so it follows later calls of SetQuest.
        _damageGauge.Initialize(resourceManager, () => rewards(_questInfo));
    }

    public void SetQuest(NewRaidQuestInfo info)
    {
        var now = DataManager.getServerTime();
        _comboBonus.SetBonus(_questInfo = info, lineBreak: false);
        _questItem.SetQuest(info, now);
        _damageGauge.SetGauge(info, now);
    }

    /// <summary>
    /// Sets the same info again so that the whole row follows the new time. This cannot loop: the
    /// status restarts from None, and only a step out of Playable raises the callback.
    /// </summary>
    void CallTimeUp() => SetQuest(_questInfo);

    void OnTapQuest()
    {
        Sfx.Play("SE_TOUCH");
        _tapCallback?.Invoke(_questInfo);
    }
}

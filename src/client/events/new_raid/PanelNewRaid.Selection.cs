/*
 * Leads from a tapped row to the town manager through a chain of checks, each continuing in the
 * callback of the one before. Normal quests check AP and cards; boss quests check bells, cards and
 * box space and then ask how many souls to spend; raging bosses may first offer a call for rescue.
 * The soul choice is stored in _selectedData, from which the town manager can restore it. A raging
 * boss that can no longer be played goes to its result instead.
 */
using static Veylorn.PanelMapCommon;
using static Veylorn.PresentCommonUtil;

namespace Veylorn;

// From a tap on a row to the helper selection: the checks of each kind of quest.
public sealed partial class PanelNewRaid
{
    static readonly ObjectType[] MapCommonObjType = [ObjectType.ButtonBack, ObjectType.GameInfo, ObjectType.EventBanner_Town, ObjectType.ExpUp];

    readonly ApBoostOffer _apBoost = new();

    /// <summary>
    /// Starts the checks again from the top, because the AP or bells may have changed since the
    /// first attempt.
    /// </summary>
    public void SelectQuestFromRecovered(QuestDigest quest)
    {
        if (quest.IsNewRaidBoss())
            CheckBossQuestSelect(quest);
        else
            SelectNormalQuest(quest);
    }

    void SelectNormalQuest(QuestDigest quest) => _apBoost.Offer(quest, _nullDialog, () => CheckNormalQuestSelect(quest));

    void CheckNormalQuestSelect(QuestDigest quest)
    {
        // A boss chosen before must not come back with this quest's helper selection.
        Store._client._selectedData.Clear();
        // The cost includes the bonus and is multiplied when the boost is on: 20 AP at a rate of 3
        // would need 60. The cards are checked after the AP has passed, so one failure opens one
        // dialog.
        if (_statusCheck.CheckAP(quest.GetApIncludeBonus(0) * (ApBoostDialog.IsQuestApBoost(quest) ? ApBoostDialog.ApBoostRate : 1), quest) && _statusCheck.CheckCardNum())
            HandOver(quest);
    }

    void CheckBossQuestSelect(QuestDigest quest)
    {
        // The present box warning comes after the cheap checks and before the soul window, which
        // opens from its callback.
        if (_statusCheck.CheckNewRaidBell(quest.stamina, quest, Event) && _statusCheck.CheckCardNum())
            PresentBoxWarning.Before(CheckBoxSizeType.Before_NewRaidBossQuest, _nullDialog, () => ShowConsumeSoulSelect(quest));
    }

    void HandOver(QuestDigest quest)
    {
        // A quest with a special party skips the helper selection and is started directly from its
        // own window.
        if (quest.CheckSpParty())
            ShowSpPartyWindow(quest);
        else
            _manager.CallSelectQuest(quest);
    }

    void ShowConsumeSoulSelect(QuestDigest quest) => NewRaidConsumeSoulWindow.Create(_nullDialog)?.BringIn(quest, _mapTexManager, _resourceManager, (attack, souls) =>
    {
        // Stored before the souls are checked. If the player has to choose again, the next choice
        // overwrites this one.
        Store._client._selectedData.SetData(quest, souls, attack);
        CheckSoul(souls, () => HandOver(quest), () => ShowConsumeSoulSelect(quest));
    });

    void ShowConsumeSoulSelect(NewRaidQuestInfo boss) => NewRaidConsumeSoulWindow.Create(_nullDialog)?.BringIn(boss, (attack, souls) =>
    {
        Store._client._selectedData.SetData(boss, souls, attack);
        CheckSoul(souls, () => _manager.CallSelectAngerBossQuest(boss), () => ShowConsumeSoulSelect(boss));
    });

    /// <param name="chooseAgain">When a recovery has brought too few.</param>
    void CheckSoul(int souls, Action goOn, Action chooseAgain)
    {
        // The count is tested again after a recovery, which may not be enough. If 3 are needed, 1
        // is held and 1 is recovered, chooseAgain reopens the window with the number of souls to
        // pick.
        if (CommonStatusCheck.IsEnoughNewRaidSoul(souls))
            goOn();
        else
            _statusCheck.ShowRecoverNewRaidSoulSelect(() => (CommonStatusCheck.IsEnoughNewRaidSoul(souls) ? goOn : chooseAgain)());
    }

    void SelectAngerBossQuest(NewRaidQuestInfo boss)
    {
        Client.selectedQuestDigest = null;
        // Server time decides, so a row left on screen after the boss's time is up leads to the
        // result and not to a battle.
        if (!boss.IsPlayable(DataManager.getServerTime()))
            RequestAngerBossResult(boss);
        else if (boss.IsNeedRescueRequest())
            this.Request(answer => DataManager.accessor.getFriendList(answer, infinite: true), _ => CheckRequestRescue(boss));
        else
            CheckAngerBossQuestSelect(boss);
    }

    void CheckRequestRescue(NewRaidQuestInfo boss)
    {
        // With no friends to ask, the dialog is skipped and the battle checks go on.
        if (DataManager.user.friendList is not { Length: > 0 })
            CheckAngerBossQuestSelect(boss);
        else
            NewRaidRescueRequestDialog.Create(_nullDialog)?.BringIn(boss, result =>
            {
                // A sent request changes the row, so the raging bosses are redrawn. Any answer but
                // Close then goes on to the battle.
                if (result == NewRaidRescueRequestDialog.Result.Request)
                    _bossQuestList.UpdateAngerQuests(Store._raidInfos ?? []);
                if (result != NewRaidRescueRequestDialog.Result.Close)
                    CheckAngerBossQuestSelect(boss);
            });
    }

    void CheckAngerBossQuestSelect(NewRaidQuestInfo boss) =>
        PresentBoxWarning.Before(CheckBoxSizeType.Before_NewRaidAngerBossQuest, _nullDialog, () => ShowConsumeSoulSelect(boss));

    void RequestAngerBossResult(NewRaidQuestInfo boss) => this.Request(answer => DataManager.accessor.SetNewRaidRecord((result, ended) =>
    {
        // The captured parameter is replaced before answer runs the callback below, so the result
        // window gets the ended boss. If none came back, the row's own info is used.
        boss = ended ?? boss;
        answer(result);
    }, boss.boss_id), result =>
    {
        if (result == DP_RESULT.OK)
            ShowAngerBossResult(boss);
        else
            SequenceManager.SetErrorWindow(null, $"{WkitFontColorTag.red2}網路錯誤{WkitFontColorTag.end}\n任務的結果未正確領取。\n(Err: {(int)result})", "OK");
    });

    void ShowAngerBossResult(NewRaidQuestInfo boss)
    {
        // A player who took no part has no result to see, and the boss is removed at once.
        // Otherwise Remove runs as the window's callback.
        if (boss.IsParticipate() && AngerBossStatusWindow.Create(_nullDialog) is { } window)
            window.BringIn(AngerBossStatusWindow.Mode.LastResult, _resourceManager, boss, Remove);
        else
            Remove();

        void Remove()
        {
            // Must come first, since CreateBossQuestList rebuilds the rows from the stored list.
            Store.RemoveAngerRaidInfo(boss.boss_id);
            _listSwitch.UpdateParameter();
            UpdateAngerRewardsButton();
            CreateBossQuestList();
        }
    }

    void CallSelectInfo(QuestDigest quest) => ShowDetails(PanelQuestDetailWindow.Create(_nullDialog), quest);
    void CallSelectBossInfo(QuestDigest quest) => ShowDetails(BossQuestDetailWindow.Create(_nullDialog), quest);

    void ShowDetails(PanelQuestDetailWindow? window, QuestDigest quest)
    {
        window?.Initialize(Object, _resourceManager, _resourceManager.GetDummyIconTex());
        window?.BringIn(quest, PanelQuestDetailWindow.ButtonType.Town, starts =>
        {
            window.Dismiss(true);
            // Starting from the details passes through the checks too, so it cannot get round a
            // lack of AP or bells.
            if (starts)
                SelectQuestFromRecovered(quest);
        });
    }

    void CallSelectAngerBossInfo(NewRaidQuestInfo boss) => AngerBossInfoWindow.Create(_nullDialog)?.BringIn(_resourceManager, boss, AngerBossInfoWindow.ButtonType.QuestSelect, starts =>
    {
        if (starts)
            SelectAngerBossQuest(boss);
    });

    void CallSelectDamageRewards(NewRaidQuestInfo boss) => TotalDamageRewardListDialog.Create(_nullDialog)?.BringIn(_resourceManager, boss.TotalDamage);

    void ShowSpPartyWindow(QuestDigest quest)
    {
        // Remembers which parts were visible, so that closing the information does not bring up
        // one that was hidden before, such as the back button.
        var shown = Array.FindAll(MapCommonObjType, _mapCommon.GetObjectActive);
        SpPartyStart.Show(this, _nullDialog, _resourceManager, quest, () => _manager.CallDirectExecQuest(quest), isInInfo =>
        {
            _bossBanner.Object.Active = !isInInfo;
            Array.ForEach(shown, part => _mapCommon.SetObjectActive(part, !isInInfo));
        });
    }
}

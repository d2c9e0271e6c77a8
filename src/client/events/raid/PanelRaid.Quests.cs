/*
 * Takes a tapped quest from its row to the host. SelectQuest stores the choice for the panel and
 * the client, checks the event and the cards, and goes on through callbacks: the present box in
 * some areas, the boost offer, then subTouchQuest. That last step sets _isSelected from the AP
 * check and opens the party window or sends "SelectRaid".
 */
using static Veylorn.PresentCommonUtil;

namespace Veylorn;

// From the row of a quest to the helper selection.
public sealed partial class PanelRaid
{
    readonly ApBoostOffer _apBoost = new();
    PanelSPPartyWindow? _panelSPPartyWindow;

    void SelectQuest(QuestDigest quest)
    {
        if (SeqMap._isNotify)
            return;
        (_selectedRaid, _selectedQuest, Client.selectedQuestDigest) = (null, quest, quest);
        (PanelMissionBase._selectedQuestMission, PanelHelperSelect._isConquest) = (-1, false);
        if (Running is null)
            ShowRaidEventNotOpen();
        else if (SeqMap.isCoverOrMopupEventArea && !DataManager.cover.isPlayable)
            Tell("活動已結束。\n即將回到主頁。", ExitForGood);
        else if (!_statusCheck.CheckCardNum())
            return;
        else if (SeqMap.isCoverOrMopupEventArea)
            checkPresentBoxRecommend(CheckBoxSizeType.Before_EventQuest, () => OnTouchQuest(quest));
        else
            OnTouchQuest(quest);
    }

    void checkPresentBoxRecommend(CheckBoxSizeType type, Action goOn) => _commonDialog = PresentBoxWarning.Before(type, _nullCommonDialog, goOn);

    void OnTouchQuest(QuestDigest quest) => _apBoost.Offer(quest, _nullCommonWindow, () => subTouchQuest(quest));

    void subTouchQuest(QuestDigest quest)
    {
        // AP is checked once the boost offer has gone on, so the cost is the one BoostedApOf gives
        // at that point.
        _isSelected = _statusCheck.CheckAP(SeqMap.BoostedApOf(quest), quest);
        if (!_isSelected)
            return;
        if (quest.CheckSpParty())
            ShowSPPartyWindow(quest);
        else
            _parent?.Send("SelectRaid", quest.quest_id, required: true);
    }

    void ShowSPPartyWindow(QuestDigest quest) => _panelSPPartyWindow = SpPartyStart.Show(this, _nullCommonWindow, _cardResourceManager, quest, () => _panelV3Map?.ExecQuestRequest(), isInInfo =>
    {
        // What lies under _nullEnable is hidden while the window shows its character info, and
        // comes back after.
        _nullEnable.Active = !isInInfo;
        if (isInInfo)
            _panelV3Map?.EnterSpPartyCharaInfo();
        else
            _panelV3Map?.ExitSpPartyCharaInfo();
    });
}

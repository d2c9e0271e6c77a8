/*
 * Turns the quest in Client.lastQuestID into a request for battle. ExecQuestRequest looks the
 * quest up, records the state of the next town, asks the player if need be and hands over to
 * Enter. The _questRequest flag blocks further calls from the tap until a refusal or the last
 * callback in Enter clears it.
 */
namespace Veylorn;

// From a chosen quest into its battle.
public sealed partial class V4MapManager
{
    /// <summary>Called in every frame until the view changes.</summary>
    public void ExitHelperSelect(bool execQuest)
    {
        if (!execQuest)
            OnClickBack();
        else if (_curSeqType == SequenceType.HelperSelect)
            ExecQuestRequest();
    }

    public void ExecQuestRequest()
    {
        if (_questRequest)
            return;
        Client.selectedQuestDigest = DataManager.quest.findDigest(Client.lastQuestID);
        // The flag is still unset here, so a quest that is not found does not block a later
        // attempt.
        if (Client.selectedQuestDigest is not { } quest)
            return;
        // Once the battle is won, that town is open in any case.
        CheckNextV4QuestPlace(quest);
        _questRequest = true;
        // Only an infinite quest played under the status effect needs the question; others enter
        // at once.
        if (!quest.is_infinite || !DataManager.user.player!.onStatusUpAffect)
        {
            Enter(quest);
            return;
        }
        _v4CommonContents.Dialog.Ask("因為道具使用中、到達WAVE數與\n復活次數的紀錄無法更新。", "開始！", "放棄", yes =>
        {
            if (yes)
            {
                Enter(quest);
                return;
            }
            _questRequest = false;
            _v4QuestPanels.ResetHelperSelectButtons();
            // Outside the helper view the refused quest is forgotten as well; inside it, the
            // choice stays for another try.
            if (_curSeqType != SequenceType.HelperSelect)
                Client.lastQuestID = -1;
        }, okSound: "SE_TOUCH", cancelSound: "SE_TOUCH");
    }

    void Enter(QuestDigest quest) => MapCommonUtil.ExecQuestRequest(quest.type, quest.quest_id, DataManager.battle.partyIdx, _v4CommonContents.DecreaseAP, _ =>
    {
        if (!this)
            return;
        _questRequest = false;
        ChangeSequence(SequenceType.Town, Client.lastTownID);
    });

    /// <summary>
    /// False only if the quest is listed as Clear, has a next quest on the route, and that quest's
    /// town is closed. A null quest gives true, and so does an area or town that is not found.
    /// </summary>
    public static void CheckNextV4QuestPlace(QuestDigest? quest) =>
        NextV4QuestPlaceEnableState = quest?.GetQuestListType() != QuestDigest.ListType.Clear || NextOnRoute(quest.quest_id) is not { } next
            || (DataManager.map.getAreaInfo(next.area_id)?.getPlace(next.place_id)?.enable ?? true);

    internal static QuestDigest? NextOnRoute(int questId) => DataManager.quest.findDigest(DataManager.v4QuestRoute.V4QuestRouteMaster.GetNextQuest(questId));
}

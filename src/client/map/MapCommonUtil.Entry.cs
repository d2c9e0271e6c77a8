/*
 * Sends the player into a quest, a new raid boss or an anger boss, and words the server's
 * refusals. The three Exec methods give Enter a call to send and a function that words a refusal.
 * Enter sends it through Request, clears the resume data when the answer comes, and then either
 * starts the way in or shows the error window. The helper and the raid selection are read from
 * DataManager as the call is sent, so they have to be set beforehand. GetErrorMessage stands
 * apart: it returns a text and leaves showing it to its caller.
 */
using static Veylorn.DP_RESULT;

namespace Veylorn;

// The entry into a quest from the newer maps. The first map words its refusals in its own way.
public static partial class MapCommonUtil
{
    /// <summary>
    /// Begins with a line break, so it is added straight to a finished sentence.
    /// </summary>
    const string Retry = "\n請再次重新選擇。";
    const string QuestOver = "任務已結束，\n無法出擊。", NoEntriesLeft = "無任務剩餘次數。", MemberAway = "包含探索中的角色。\n隊伍確認後" + Retry;

    /// <summary>Who helps in the coming battle, as the server is told.</summary>
    internal static (int Id, FriendInfo.ServerHelperType Type) Helper => DataManager.battle.selectedHelper is { } helper ? (helper.uid, helper.GetHelperType()) : (-1, 0);

    /// <summary>The caller has put the quest into <see cref="ClientData.selectedQuestDigest"/>: it decides which call is made.</summary>
    /// <param name="errorCallback">Called when the player has read why it was refused.</param>
    public static void ExecQuestRequest(QuestType qtype, int qid, int pindex, Action? decleaseAPCallback, Action<bool>? errorCallback) =>
        Enter(answer => DataManager.accessor.questEntry(answer, qtype, qid, Helper.Id, Helper.Type, pindex), QuestRefusal, decleaseAPCallback, errorCallback);

    /// <summary>
    /// Just two codes are worded here, and the rest go on to NewRaidRefusal. The anger boss uses
    /// that method directly, so there the same two codes end in the general failure text with their
    /// number.
    /// </summary>
    public static void ExecNewRaidBossQuestRequest(QuestDigest? questDigest, int partyIndex, Action? decreaseStaminaCallback, Action<bool>? errorCallback) =>
        Enter(answer => DataManager.accessor.newRaidBossEntry(answer, questDigest, Helper.Id, Helper.Type, partyIndex, NewRaidAttackType),
            result => result switch
            {
                ERR_QUEST_NOT_OPEN_QUEST => QuestOver,
                ERR_QUEST_ENTRY_CNT_OVER => NoEntriesLeft,
                _ => NewRaidRefusal(result, "任務進行失敗了。"),
            }, decreaseStaminaCallback, errorCallback);

    /// <summary>
    /// keepsRaidQuest makes Enter carry the selected raid quest over into PlayedNewRaidQuestInfo.
    /// The other entries leave that field null.
    /// </summary>
    public static void ExecNewRaidAngerBossQuestRequest(int bossId, int partyIndex, Action? decreaseStaminaCallback, Action<bool>? errorCallback) =>
        Enter(answer => DataManager.accessor.newRaidAngerBossEntry(answer, bossId, Helper.Id, Helper.Type, partyIndex, NewRaidAttackType),
            result => NewRaidRefusal(result, "無法開始脅敵討伐。"), decreaseStaminaCallback, errorCallback, keepsRaidQuest: true);

    /// <summary>Why a speedrun or a tower was refused.</summary>
    public static string GetErrorMessage(DP_RESULT result)
    {
        const string refused = "無法出擊任務。";
        switch (result)
        {
            case ERR_API_WRONG_FORMAT or ERR_CARD_NOT_HAVE_CARDS or ERR_QUEST_NOT_ENTRY_LIMITED:
                return Failure("網頁錯誤", "進行任務失敗。", result);
            case ERR_CARD_COST_OVER:
                return "隊伍Cost超出總Cost。\n請配合總Cost組成隊伍。";
            case ERR_DEPATURED_CARD_USED:
                return "包含探索中角色。\n請確認隊伍後\n重新選擇。";
            case ERR_TOWER_NOT_PLAYING_QUEST:
                return refused;
            case ERR_TOWER_USED_CID_IN_DECK:
                return "包含已出擊的角色。\n請確認隊伍後\n重新選擇。";
            case NOT_FOUND_DATA or NOT_FOUND_STAGE_DATA or SPEED_RUN_END:
                return WithCode("舉辦期間已結束。\n將回到主畫面。", result);
            case OVERTIME_PERIOD:
                return WithCode(refused + "。", result);
            // A code without a case above is logged as unexpected, except these two, which are
            // accepted silently. Logged or not, it ends in the general text with its number.
            case not (NOT_FIXED_HELPER or SP_BATTLE_FALSE):
                DebugUtils.LogError($"Invalid Error : {result}");
                break;
        }
        return WithCode(refused, result);
    }

    internal static string WithCode(string text, DP_RESULT result) => $"{text}\n(Err:{(int)result})";
    internal static string Failure(string word, string text, DP_RESULT result) => WithCode($"{WkitFontColorTag.red2}{word}{WkitFontColorTag.end}\n{text}", result);

    /// <summary>The server has let the player in: the map plays what came of it when he is back.</summary>
    internal static void OnEntered()
    {
        PanelTown._setQuestEffect = PanelAreaMap._setRouteOpenEffect = true;
        SoundManager.GetBgmPlayer().FadeOut(0.3f);
    }

    /// <summary>The tutorial knows no way back from a refusal but the title, where it is taken up again.</summary>
    internal static void LeaveTutorialOnError()
    {
        // The exception also ends the caller: in a tutorial Enter gets no further, so neither the
        // error window nor the refused callback follows.
        if (SequenceManager.IsTutorial())
            throw new ReturnToTitleException();
    }

    /// <summary>
    /// The var pattern always matches and only gives the selection a name; IsNone then decides. No
    /// selection and an unlisted attack type both send 0.
    /// </summary>
    static int NewRaidAttackType => DataManager.newRaid._client._selectedData is var selected && selected.IsNone() ? 0 : selected.AttackType switch
    {
        daNewRaid.AttackType.Normal => 1,
        daNewRaid.AttackType.Full => 2,
        _ => 0,
    };

    static void Enter(Action<Action<DP_RESULT>> send, Func<DP_RESULT, string> refusal, Action? entered, Action<bool>? refused, bool keepsRaidQuest = false) =>
        Request(send, result =>
        {
            // Has to be read before ClearResumeData, which sets both SelectNewRaidQuestInfo and
            // PlayedNewRaidQuestInfo to null. The clearing comes before the result is looked at,
            // so a refusal also leaves lastQuestID at -1.
            var raidQuest = keepsRaidQuest ? Client.SelectNewRaidQuestInfo : null;
            ClearResumeData();
            Client.PlayedNewRaidQuestInfo = raidQuest;
            if (result == OK)
            {
                OnEntered();
                entered?.Invoke();
                return;
            }
            LeaveTutorialOnError();
            SequenceManager.SetErrorWindow(refused, refusal(result), "OK");
        });

    /// <summary>
    /// The listed codes are explained in words alone; any other gets the general text with its
    /// number, so that the player can report it.
    /// </summary>
    static string QuestRefusal(DP_RESULT result) => result switch
    {
        ERR_USER_NOT_ENOUGH_STAMINA => "任務所需的AP不足。" + Retry,
        ERR_CARD_COST_OVER => "隊伍COST超過總COST。\n 請配合COST \n 編排隊伍。",
        ERR_QUEST_NOT_ENOUGH_CASINO_COIN => "任務所需的賭場硬幣不足。" + Retry,
        ERR_QUEST_NOT_OPEN_QUEST => QuestOver,
        ERR_QUEST_ENTRY_CNT_OVER => NoEntriesLeft,
        ERR_COVER_FINISHED => "活動結束。\n返回主頁。",
        ERR_DEPATURED_CARD_USED => MemberAway,
        _ => Failure("網頁錯誤", "任務進行失敗了。" + Retry, result),
    };

    static string NewRaidRefusal(DP_RESULT result, string failed) => result switch
    {
        ERR_CARD_COST_OVER => "隊伍COST超過總COST。\n請配合COST \n編排隊伍。",
        ERR_DEPATURED_CARD_USED => MemberAway,
        ERR_NEWRAID_TIMEOUT => "由於超過結束時間\n無法挑戰脅敵。\n返回活動畫面。",
        ERR_NEWRAID_CANNOT_CONSUME_SOUL => "所需的魂力不足。" + Retry,
        _ => Failure("網路錯誤", failed + Retry, result),
    };
}

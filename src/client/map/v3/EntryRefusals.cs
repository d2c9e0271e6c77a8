/*
 * Turns a server result code into the text the player reads, with a separate switch for raid,
 * total war, vortex and tower. Codes with a sentence of their own are matched first, and whatever
 * is left falls to the last arm, which hands the code to Failure with a title and a message. The
 * methods keep no state and only return text, so showing it is up to the caller.
 */
using static Veylorn.DP_RESULT;
using static Veylorn.MapCommonUtil;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>What the player reads when the server doesn't let him into an event's battle.</summary>
static class EntryRefusals
{
    /// <summary>
    /// Starts with a line break, so it can be appended straight to the end of a sentence.
    /// </summary>
    const string Retry = "\n請再次重新選擇。";

    /// <summary>
    /// OfUzu relies on this test as well, so a code added here also changes the text that the
    /// player gets.
    /// </summary>
    public static bool IsUzuUnknown(DP_RESULT result) => result is ERR_UZU_NOT_FOUND_UZU_DATA or ERR_UZU_NOT_FOUND_UZU_SCHEDLE or ERR_UZU_NOT_FOUND_UZU_STAGE_DATA;

    public static string OfRaid(DP_RESULT result) => result switch
    {
        ERR_USER_NOT_ENOUGH_POWER => $"魔神討伐所需的{daRaid.RaidStaminaName}不足。{Retry}",
        ERR_CARD_COST_OVER => "隊伍COST超過總COST。\n請配合COST\n編排隊伍。",
        ERR_RAID_FINISHED or ERR_RAID_EVENT_FINISHED => "魔神已被擊破的樣子。",
        ERR_RAID_TIMEOUT => "魔神似乎已離去。",
        ERR_DEPATURED_CARD_USED => " 包含探索中的角色。\n隊伍確認後" + Retry,
        _ => Failure("網頁錯誤", "魔神討伐失敗。" + Retry, result),
    };

    public static string OfTotalWar(DP_RESULT result) => result switch
    {
        ERR_QUEST_NOT_OPEN_QUEST => "任務已結束，\n無法出擊。",
        ERR_QUEST_ENTRY_CNT_OVER or ERR_TOTALWAR_RING_ENTRY_CNT_OVER => "無任務剩餘次數。",
        ERR_ITEM_LACK => "戒指不足，\n無法挑戰。\n",
        ERR_TOTALWAR_STATE_CLOSE or ERR_TOTALWAR_STATE_EXPIRED => " 委託有效期限已過，\n 無法挑戰。",
        ERR_TOTALWAR_STATE_EXPIRED_RING => $"委託有效期限已過、\n無法挑戰。\n{red}※ 沒有消耗戒指{end}",
        _ => Failure("網路錯誤", "進行失敗了。" + Retry, result),
    };

    /// <summary>
    /// The guarded arm covers the three codes of IsUzuUnknown at once and passes the code on to
    /// WithCode.
    /// </summary>
    public static string OfUzu(DP_RESULT result) => result switch
    {
        _ when IsUzuUnknown(result) => WithCode("深淵之渦不存在。回到主線畫面。", result),
        ERR_UZU_SHORT_UZU_KEY_COUNT => "無法出發進行任務。",
        ERR_UZU_DIFFERENT_SCHEDULE_ID => "深淵之渦似乎不見了…",
        _ => Failure("網頁錯誤", "任務進行失敗了。" + Retry, result),
    };

    /// <summary>
    /// The fallback carries no Retry, unlike those of the other three methods.
    /// </summary>
    public static string OfTower(DP_RESULT result) => result switch
    {
        ERR_DEPATURED_CARD_USED => "包含探索中的角色。\n請確認隊伍後" + Retry,
        ERR_TOWER_NOT_FOUND_TOWER_DATA => TowerMessage.GetNoTowerNow(),
        ERR_TOWER_END => TowerMessage.GetChangeTowerReturnTop(),
        ERR_TOWER_CLOSE => $"開放期間已結束。\n今後{green}{DataManager.item.GetName((int)ItemCode.TOWER_KEY)}{end}或是{green}精靈石{end}進行\n{daTower.TowerName}可開放。\n",
        ERR_TOWER_NOT_PLAYING_QUEST => "無法出擊任務。",
        ERR_TOWER_SHORT_TOWER_TICKET => "挑戰資格不足，\n無法出擊。",
        ERR_TOWER_USED_CID_IN_DECK => "包含已出擊的角色。\n請確認隊伍後" + Retry,
        _ => Failure("網路錯誤", "進行失敗了。", result),
    };
}

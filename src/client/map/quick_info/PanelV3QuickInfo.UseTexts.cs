/*
 * Builds the confirmation question shown before an item is spent. The two static entry points wrap
 * an item code and a count in a short-lived ItemUseText, whose Question picks the wording by code,
 * while OfTicket covers the tower key when it refills tickets instead of opening the tower. The
 * figures are read from the player, tower and raid data while the text is built, so a question
 * shows the state at that moment and changes nothing. Codes without a text yield an empty string.
 */
using static Veylorn.ItemCode;

namespace Veylorn;

// What the player is asked before an item is used, on whichever screen.
public sealed partial class PanelV3QuickInfo
{
    public static string GetItemUseText(int itemCode, int count) => new ItemUseText(itemCode, count).Question();

    /// <summary>While the player takes part in the new raid, fruits give its souls.</summary>
    static bool GivesNewRaidSouls => DataManager.gameinfo.GetNewRaidPeriod() == daGameInfo.NewRaidPeriod.MainEvent && DataManager.newRaid._userData is not null;

    /// <summary>For a key that brings back the tower's tickets.</summary>
    public static string GetItemUseText2(int itemCode, int count) => itemCode == (int)TOWER_KEY ? new ItemUseText(itemCode, count).OfTicket() : "";

    /// <summary>
    /// Does not compare the count with what the player owns: Stock simply subtracts, so callers
    /// check that there is enough before they ask.
    /// </summary>
    readonly struct ItemUseText(int id, int count)
    {
        const int ApOfSlice = 10, SoulOfFruit = 3, SecondsOfHour = 3600;
        const string Soul = daRaid.RaidStaminaName, Ticket = "挑戰資格";

        /// <summary>
        /// Indexed by the grade that Question computes as the distance from the first guide of its
        /// series, so the order here must follow the order of the item codes, and both series need
        /// their three codes in a row.
        /// </summary>
        static readonly string[] GuidePeriods = ["使用的話，3天內隊伍最大COST為\n", "使用的話，7天內隊伍最大COST為\n", "使用的話，30天內隊伍最大COST為\n"];

        /// <summary>
        /// Needs a loaded player; without one, the first text that reads a figure throws.
        /// </summary>
        static PlayerInfo Player => DataManager.user.player!;
        static TowerConstInfo Tower => DataManager.tower.info ?? new();
        static string Hours => $"{Tower.recover_open_time / SecondsOfHour}小時";
        /// <summary>
        /// A fruit adds one full maximum, counted from at most the maximum. With a maximum of 100,
        /// 40 AP becomes 140, while 130 becomes 200 with the limit mark, and ApLost reports the
        /// other 30. At exactly 100 the mark appears but nothing is reported as lost.
        /// </summary>
        static string ApAfter => $"AP {Player.staminaNow} ⇒ {Math.Min(Player.staminaNow, Player.staminaMax) + Player.staminaMax}"
            + (Player.staminaNow >= Player.staminaMax ? R("(上限値)") : "");
        static string ApLost => Player.staminaNow > Player.staminaMax ? "\n" + R($"※超過上限的ＡＰ{Player.staminaNow - Player.staminaMax}會消失。") : "";

        ItemCode Code => (ItemCode)id;
        string Name => DataManager.item.GetName(id);
        long Owned => Player.GetItemNum(id);
        string Stock => $"持有數 {Owned} ⇒ {Owned - count}\n";

        public string Question() => Code switch
        {
            STAMINA_01 => $"使用的話，{R("ＡＰ回復")}。\n{G("體力果實")}使用嗎？\n\n{Stock}{ApAfter}{ApLost}\n",
            STAMINA_02 => OfFeverFruit(),
            GUTS_01 or GUTS_02 => OfSoulFruit(Code == GUTS_02),
            CUT_STAMINA => $"{G("體力果切片")}用{R($"{count}個")}使用\n{R($"ＡＰ{count * ApOfSlice}回復")}嗎？\n\n{Stock}"
                + $"AP {Player.staminaNow} ⇒ {Player.staminaNow + count * ApOfSlice}\n",
            EXP_UP_01 or EXP_UP_02 => $"使用的話、{R("用ＡＰ消耗任務戰鬥\n参加的角色經驗值增加1小時")}。\n{G("祝福之像")}使用嗎？\n\n"
                + (Player.onExpUpAffect ? R("※ 覆蓋現在使用中的祝福之像效果。\n") : "") + $"{R("※在挑戰任務和監獄賭場、\n角色沒有經驗值。\n")}\n{Stock}",
            ATK_UP_01 => OfPotion("10分鐘隊伍全體ATK上升", "鬥志藥水", "※有效時間內，部分任務的\n", Player.onAtkUpAffect, "※ 覆蓋現在使用中的鬥志藥水效果。\n"),
            DEF_UP_01 => OfPotion("10分鐘隊伍全體HP上升", "活力藥水", "※有效時間內，部份任務的\n", Player.onHpUpAffect, "※覆蓋現在使用中的活力藥水效果。\n"),
            SPD_UP_01 => OfPotion("10分鐘隊伍全體移動速度上升", "疾風藥水", "※有效時間內，部份任務的\n", Player.onSpdUpAffect, "※ 覆蓋現在使用中的疾風藥水效果。\n"),
            >= COST_UP_SILVER_01 and <= COST_UP_SILVER_03 =>
                OfGuide(Code - COST_UP_SILVER_01, daItem.CostUpSilverNum, "基本指南書", "※現在最大COST為", "隊伍最大COST增加１效果。"),
            >= COST_UP_GOLD_01 and <= COST_UP_GOLD_03 =>
                OfGuide(Code - COST_UP_GOLD_01, daItem.CostUpGoldNum, "達人指南書", "※ 現在最大COST為", "隊伍最大COST增加１的效果。"),
            UZU_CHALLENGE_RECOVER => $"使用{R(daUzu.ChallengeKeyName + "1回復")}。\n{G(Name)}使用嗎？\n\n{Stock}"
                + $"{daUzu.ChallengeKeyName} {Player.challengeKeyNow} ⇒ {Player.challengeKeyNow + 1}\n",
            TOWER_KEY => $"{R($"【{Name}{count}個使用】")}\nVeylorn之塔{G(Hours + "開放")}，\n{G(Ticket + Tower.GetTowerOpenRecoverTicketNum())}回復。\n\n"
                + $"{Name}確定使用嗎？\n{Name}所持數：{Owned}個\n",
            _ => "",
        };

        public string OfTicket() =>
            $"{R(Ticket + "沒有")}\n{G(Name)}{count}個使用\n{G(Ticket)}{TowerConstInfo.GetUseKeyRecoverTicketNum()}確定要回復嗎？\n\n"
            + $"※開放期間{G(Hours)}已重置\n\n{Name}的所持數 {Owned} 個\n";

        /// <summary>
        /// The opening has three cases. With a maximum of 100, 200 AP or more says that AP is full
        /// and just the fever remains, 101 to 199 warns of the surplus, and 100 or less promises
        /// plain recovery.
        /// </summary>
        string OfFeverFruit()
        {
            var (isFull, fever) = (Player.staminaNow >= 2 * Player.staminaMax, R("FEVER TIME發生或延長"));
            var opening = isFull ? $"{R("ＡＰ已滿無法再回復。")}\n使用的話，{fever}。\n"
                : (Player.staminaNow > Player.staminaMax ? R("ＡＰ回復超過上限。") + "\n" : "") + $"使用的話，{R("ＡＰ回復")}、{fever}。\n";
            return $"{opening}{G("超體力果實")}使用嗎？\n\n{Stock}{ApAfter}\n"
                + (DataManager.cover.feverMode == FeverType.None ? "\n" + R("※現在FEVER TIME沒有發生！") : "") + ApLost;
        }

        /// <summary>
        /// During the new raid the fruit feeds that raid's souls, with gain and limit from the
        /// config; otherwise it feeds the ordinary raid power, by 3 up to the maximum or, for the
        /// super fruit, straight to the maximum.
        /// </summary>
        string OfSoulFruit(bool isSuper)
        {
            var (fruit, config) = (G(isSuper ? "超魂力果實" : "魂力果實"), DataManager.config);
            if (!GivesNewRaidSouls)
                return $"使用的話，{R(Soul + (isSuper ? "全回復" : "最多回復３"))}。\n{fruit}使用嗎？\n\n{Stock}"
                    + $"{Soul} {Player.powerNow} ⇒ {(isSuper ? Player.powerMax : Math.Min(Player.powerNow + SoulOfFruit, Player.powerMax))}\n";
            // GivesNewRaidSouls has already ruled out missing user data, so this must stay below
            // that check.
            var soul = DataManager.newRaid._userData!.Soul;
            var gain = isSuper ? config.new_raid_recover_soul_by_item_05 : config.new_raid_recover_soul_by_item_02;
            return $"使用的話，{R($"{Soul}會回復到{gain}最大值")}。\n{fruit}確定要使用嗎？\n\n{Stock}{Soul} {soul} ⇒ {Math.Min(soul + gain, config.new_raid_soul_max)}\n";
        }

        string OfPotion(string effect, string potion, string caution, bool isRunning, string replaces) =>
            $"使用的話、{R(effect)}。\n{G(potion)}使用嗎？\n{R(caution + "紀錄不會更新\n")}\n" + (isRunning ? R(replaces) + "\n" : "") + Stock;

        /// <summary>
        /// The result is the guide's limit or one above the present COST, whichever is more. With a
        /// limit of 100, a COST of 80 becomes 100 and a COST of 100 becomes 101.
        /// </summary>
        string OfGuide(int grade, int limit, string guide, string condition, string beyondLimit) =>
            $"{GuidePeriods[grade]}變成{limit}。\n{R($"{condition}{limit}以上的話，")}\n{R(beyondLimit)}\n{G(guide)}使用嗎？\n\n"
            + (Player.onCostUpAffect ? R("※覆蓋現在使用中的指南書效果。\n") + "\n" : "") + $"{Stock}COST {Player.costMax} ⇒ {Math.Max(limit, Player.costMax + 1)}\n";

        static string R(string text) => WkitFontColorTag.red + text + WkitFontColorTag.end;
        static string G(string text) => WkitFontColorTag.green + text + WkitFontColorTag.end;
    }
}

/*
 * Words the question asked before spirit stones are spent, chosen by what they refill, and works
 * out the AP line that the video offer uses as well. All figures come from the current player,
 * config and tower data, and nothing is spent here.
 */
namespace Veylorn;

// What a spirit stone is said to bring.
public sealed partial class PanelRecoverSelect
{
    const string TowerName = "Veylorn之塔", TicketName = "挑戰資格", Stone = daItem.StoneName, Soul = daRaid.RaidStaminaName;
    const int SoulOfStone = 3, SecondsOfHour = 3600;

    /// <summary>
    /// Use types without an arm give an empty text, as does NewRaidSoul while there is no user
    /// data. The shared stock line assumes one stone; the tower arm names its own price instead.
    /// </summary>
    public static string GetStoneUseText(ItemUseType useType)
    {
        var (player, config, tower) = (Player, DataManager.config, Tower);
        var stones = $"持有數 {player.soulStone} ⇒ {player.soulStone - 1}\n";
        return useType switch
        {
            ItemUseType.Normal or ItemUseType.Sortie =>
                $"使用後，可{Red("回復ＡＰ")}。\n要使用{Green(Stone)}嗎？\n\n{stones}AP {ApChange(player.staminaMax, "會消失。")}\n",
            ItemUseType.Raid => $"使用的話，{Red(Soul + "最多回復３")}。\n{Green(Stone)}使用嗎？\n\n{stones}"
                + $"{Soul} {player.powerNow} ⇒ {Math.Min(player.powerNow + SoulOfStone, player.powerMax)}\n",
            ItemUseType.NewRaidSoul when DataManager.newRaid._userData is { Soul: var soul } =>
                $"使用後，{Red($"{Soul}可最多回復{config.new_raid_recover_soul_by_stone}")}。\n{Green(Stone)}要使用嗎？\n\n{stones}"
                + $"{Soul} {soul} ⇒ {Math.Min(soul + config.new_raid_recover_soul_by_stone, config.new_raid_soul_max)}\n",
            ItemUseType.Tower => $"{Red($"【{Stone}{tower.tower_open_use_stone}個使用】")}\n{TowerName}{Green($"{tower.recover_open_time / SecondsOfHour}時間開放")}，\n"
                + $"{Green(TicketName + tower.tower_open_add_ticket)}回復。\n\n{Stone}{tower.tower_open_use_stone}個確定使用嗎？\n{Stone}的持有數：{player.soulStone}個\n",
            ItemUseType.TowerTicket => TowerMessage.GetNoTicketChallenge(),
            _ => "",
        };
    }

    /// <summary>AP before and after. They end at twice the maximum, and what would pass that is lost.</summary>
    static string ApChange(int gain, string isLost)
    {
        // With a maximum of 100 the limit is 200. From 150, a gain of 100 leaves a surplus of 50:
        // the text shows 200, marks it as the limit and reports 50 lost. From 100 the surplus is
        // 0, so just the mark appears.
        var (now, limit) = (Player.staminaNow, 2 * Player.staminaMax);
        var surplus = now + gain - limit;
        return $"{now} ⇒ {Math.Min(limit, now + gain)}" + (surplus >= 0 ? Red("(上限値)") : "") + (surplus > 0 ? "\n" + Red($"※超過上限的ＡＰ{surplus}{isLost}") : "");
    }

    static string Red(string text) => SeqMap.Red(text);
    static string Green(string text) => WkitFontColorTag.green + text + WkitFontColorTag.end;
}

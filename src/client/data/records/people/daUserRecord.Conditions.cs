/*
 * Turns a shop offer's condition into an achievement, a goal and the text for the shop. Evaluate
 * picks the calculation by the condition's name and reads the player's state from DataManager and
 * hqCommunication; IsConditionClear then compares achievement with goal. That caller has already
 * refused a null shop and a negative first parameter, so nothing here checks them again. A
 * helper's null means bad table data, which Evaluate logs and turns into an achievement of 0.
 */
using System.Globalization;

namespace Veylorn;

// The kinds of conditions.
public sealed partial class daUserRecord
{
    /// <summary>How far the player is, how far they must be, and how the shop says so.</summary>
    readonly record struct Condition(int Achievement, int Goal, string Description = "達成某條件", string Extra = "");

    // The goal of a character who doesn't exist.
    const int UnknownLevelCap = 100;

    /// <summary>
    /// The meaning of condition_param1 depends on the name: a floor, a count, a score, or the id of
    /// a character, quest or item. A new kind needs its own arm here, or it ends in Unknown.
    /// </summary>
    Condition Evaluate(HeadquartersInteriorShop shop)
    {
        var param = shop.condition_param1;
        var player = DataManager.user.player;
        // Nullable, so that a helper's null can pass through the switch and be told apart from a
        // real achievement of 0.
        Condition? condition = shop.condition switch
        {
            "none" => new(1, 1, "無"),
            "tower" => ClearTower(param, daTower.TowerType.Normal, "通過Veylorn之塔{0}層"),
            "ex_tower" => ClearTower(param, daTower.TowerType.Hard, "通過黄昏之間{0}層"),
            "card_cnt" => new(player?.GetTotalOwnedCard() ?? 0, param, $"角色圖鑑登錄{param}人"),
            "card_lvmax" => RaiseCharacter(param),
            "sortie_score" => new(SortieDamage(), param, $"在絆之大出撃造成{Number(param)}以上傷害"),
            "quest_clear" => ClearQuest(param),
            "hq_heart" => new(hqCommunication.TotalHeartCount, param, $"輕觸愛心表現{param}次"),
            "hq_present" => GivePresents(param, shop.condition_param2),
            "hq_rank" => new(DataManager.headquarters.home.Rank, param, $"總部Rank{param}以上"),
            "universe_quest_cnt" => new(hqCommunication.GetTotalUniverseQuestPlayedConut(), param, $"通過異變關卡{param}次"),
            "group_expansion_max" => new(player?.GetGroupExpansionLvAllMaxNum() ?? 0, param, $"列傳記述完成的角色共{param}名"),
            _ => Unknown(shop),
        };
        if (condition is { } found)
            return found;
        LogBadParameter(shop);
        // For card_lvmax the parameter is a character id, which would make no sense as a level to
        // reach, so the fixed cap stands in as goal.
        return new(0, shop.condition == "card_lvmax" ? UnknownLevelCap : param);
    }

    /// <summary>
    /// The invariant culture keeps the grouping the same on every device: 1234567 becomes
    /// "1,234,567".
    /// </summary>
    static string Number(int value) => value.ToString("N0", CultureInfo.InvariantCulture);

    static Condition Unknown(HeadquartersInteriorShop shop)
    {
        DebugUtils.LogError("未知なインテリア購入条件：" + shop.condition);
        return new(0, shop.condition_param1);
    }

    // The four below answer null when the table names something that doesn't exist.

    static Condition? ClearTower(int floors, daTower.TowerType type, string description)
    {
        // Filled in before the first return, so the text names the floor even while no tower is
        // found for the current time.
        description = string.Format(description, floors);
        var towers = DataManager.tower;
        if (towers.GetTowerMasterByTime(DataManager.getServerTime()) is not { } tower)
            return new(0, floors, description);
        // A goal above the top floor could not be reached and is reported as a bad parameter.
        var height = tower.GetFloorNum(type);
        if (height < floors)
            return null;

        // A cleared tower counts at its full height. Otherwise standing on the lowest floor counts
        // as 0: if that is floor 1, a goal of 1 is unmet there and met at floor 2. The cleared
        // test must come first, or a cleared tower of one floor would count as 0.
        var reached = towers.player?.GetMaxFloor(type) ?? 0;
        if (towers.player?.IsCleared(type) == true)
            reached = height;
        else if (reached == tower.GetLowestFloor(type))
            reached = 0;
        return new(reached, floors, description, $"TowerID:{tower.tower_id}");
    }

    static Condition? RaiseCharacter(int cid)
    {
        if (DataManager.chara.get(cid) is not { } chara)
            return null;
        var player = DataManager.user.player;
        // Owning the character is worth level 1 even without a progress record; with a record at
        // level 40 the result is 40.
        var level = Math.Max(player?.IsOwnedCard(cid) == true ? 1 : 0, player?.GetCardProgress(cid)?.lv ?? 0);
        return new(level, chara.maxlv_limit, $"{chara.title} {chara.name}育成至Lv{chara.maxlv_limit}", $"CID:{cid}");
    }

    /// <summary>
    /// All or nothing: the achievement is 1 or 0 against a goal of 1.
    /// </summary>
    static Condition? ClearQuest(int questId) =>
        DataManager.quest.findDigest(questId) is not { } quest ? null
        : new(DataManager.quest.isCleared(questId) ? 1 : 0, 1, $"關卡「{quest.name}」通關", $"QID:{questId}");

    Condition? GivePresents(int itemId, int count) =>
        DataManager.item.find(itemId) is not { } item ? null
        : new(hqCommunication.GetTargetPresentTotalNum(itemId), count, $"{item.name}を{Number(count)}{item.unit}禮物", $"ITEM:{itemId}");

    static int SortieDamage()
    {
        var sortie = DataManager.sortie;
        // Outside the opening hours the damage counts as 0, even if playData still holds a higher
        // one.
        var isOpen = UtilSortie.GetOffHoursType(sortie.GetOpeningSortieInfo(DataManager.getServerTime())) == UtilSortie.OffHoursType.None;
        return isOpen ? sortie.playData?.max_damage ?? 0 : 0;
    }
}

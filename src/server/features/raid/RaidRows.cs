namespace Veylorn.Server;

/// <summary>A reward with the words by which pages and records name it.</summary>
public sealed class RaidReward
{
    /// <summary>The defeats, points or damage that bring it.</summary>
    public int border;
    public string name = "";
    public ItemRef item = new();

    public object Told() => new { border, item.type, item.id, item.val };
}

public sealed class RaidRow
{
    public string name = "", comment = "";
    public int area_id, reward_cid, anger_boss;
    /// <summary>No power of Veylorn against its bosses.</summary>
    public bool invalid_veypower;
    public int[] bosses = [];
    public RaidReward[] defeats = [];
    public ItemRef[] anger_boxes = [];
    public RaidAbility ability = new();
}

public sealed class NewRaidRow
{
    public sealed class BossQuest
    {
        public int id, eneid, difficulty, strength, bells, souls, points;
        public string title = "";
        public ItemRef first_reward = new();
    }

    public sealed class Bonus
    {
        public int border, bonus_rate;
    }

    public string name = "", comment = "";
    public int area_id, reward_cid, anger_boss, box;

    /// <summary>By event quest.</summary>
    public Dictionary<int, int> bells = [];
    public BossQuest[] quests = [];
    public RaidReward[] points = [], damage = [];
    public Bonus[] damage_bonus = [], combo_bonus = [];
    public RaidAbility ability = new();
    public SpecialCards[] bell_cards = [], point_cards = [];
}

public sealed partial class PreparedAccount
{
    /// <summary>Souls for the new raid's running round.</summary>
    public int raid_souls;
}

public sealed partial class Constants
{
    public int raid_rescue_max = 5, raid_anger_rescue_max = 10;
    public int new_raid_daily_soul_num = 40, new_raid_soul_max = 999, new_raid_recover_soul_by_call, new_raid_request_rescue_max = 10;
    public int new_raid_anger_boss_normal_attack_soul = 2, new_raid_anger_boss_full_attack_soul = 4, new_raid_anger_boss_reward_bonus_rate_max = 500;
    public int new_raid_recover_soul_by_item_02 = 10, new_raid_recover_soul_by_item_05 = 20, new_raid_recover_soul_by_stone = 15;
}

public sealed partial class GameWorld
{
    /// <summary>Without a name in a world that has none.</summary>
    public RaidRow Raid => field ??= PlayOr<RaidRow>("raid", new());
    public NewRaidRow NewRaid => field ??= PlayOr<NewRaidRow>("new_raid", new());
}

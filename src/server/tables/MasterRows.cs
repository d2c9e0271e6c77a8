namespace Veylorn.Server;

// The columns of the game's tables that the server itself needs, named as in the tables.

public sealed class CharacterRow
{
    public int cid, rarity, cost, sup_cost, exp_type, maxlv, limit_break, inihp, iniap, weaponid = -1, jobtype, home, battle_home;
    public string name = "";
    public bool is_enemy, meet_chara;
    public int buddyId, master_flag, hpflag, sup1;
    public int[] skillid = [];
}

public sealed class MaterialRow
{
    public int id, rarity, exp, jobtype;
    public string name = "";

    /// <summary>Above 0 for a limit-break card that is good at weekends only. The calendar gives the client its dates.</summary>
    public int start_time;

    /// <summary>For whom a limit-break card is good; all 0 for everybody.</summary>
    public int cid1, cid2, cid3, cid4, cid5, cid6, cid7, cid8, cid9, cid10;

    public bool is_for_weekends => start_time > 0;
    public int[] MadeFor => Array.FindAll([cid1, cid2, cid3, cid4, cid5, cid6, cid7, cid8, cid9, cid10], cid => cid != 0);
}

public sealed class WeaponRow
{
    public int id, type;
    public string model = "";
}

public sealed partial class QuestRow
{
    public const int Chara = 0, Campaign = 1, Main = 2, Sub = 5, Event = 6, Side = 7;

    public int quest_id, kind, area_id, place_id, from, to, stamina, difficulty, chapter_cnt, wave_cnt, qversion, hero;
    public int entry_limit_cnt;
    /// <summary>The level that the party's special skill must have.</summary>
    public int veyskill_border;
    /// <summary>How much more the party comes to like the player, in three grades.</summary>
    public int beloved_up;
    public bool disable_continue;
    /// <summary>It is listed before the quests that open it are done, and names them.</summary>
    public bool is_disp_quest_name;
    public EntryLimits[] entry_limited = [];
    public string name = "";
    /// <summary>Its own picture; without one it has that of its kind.</summary>
    public string icon = "";
    public bool v3, is_infinite;
    public int[] chapter_list = [], bg_list = [], field_type = [], stamina_list = [], difficulty_list = [];
    public RewardBox? reward_data;
    public RewardBox[] reward_data_list = [];
    public ItemRef[]? eneset_treasure;
    public ItemRef[]?[]? eneset_treasure_list;
    public RouteTreasure[] route_treasure = [];
    public QuestConditions? flag;
    public Lesson? append_skill;

    /// <summary>The position of the quest's list in the table.</summary>
    public int Type;

    public bool IsV3Main => Type == Main && v3;
    public bool IsV4Main => Type == Main && qversion == 4;
    public bool IsMain => Type == Main && !v3 && qversion != 4;
    public int Steps => chapter_cnt + route_treasure.Length;

    /// <summary>Told once and then gone from the list; its chapters are never repeated.</summary>
    public bool IsTold => Type is Chara or Campaign or Side || IsMain || IsV4Main || Type == Event && eneset_treasure is null;

    public ItemRef[]? Treasures(int difficulty) => eneset_treasure_list?.ElementAtOrDefault(difficulty) ?? eneset_treasure;
    public RewardBox? Reward(int difficulty) => reward_data ?? reward_data_list.ElementAtOrDefault(difficulty);
}

/// <summary>The ability that a quest teaches, by its position among the character's skills.</summary>
public sealed class Lesson
{
    public int cid, idx;
}

public sealed class RouteTreasure
{
    public int pre, box;
}

/// <summary>The reward that the quest lists show. Its kinds are counted differently from those of an item.</summary>
public sealed class RewardBox
{
    static readonly ItemKind?[] Kinds =
        [null, ItemKind.Stone, ItemKind.Card, ItemKind.EventPoint, ItemKind.TowerPoint, ItemKind.Item, ItemKind.HonorPhrase, ItemKind.HonorPlate];

    public int type, box, id, val;

    public ItemRef? Item => Kinds.ElementAtOrDefault(type) is { } kind ? new() { treasure = box, type = kind, id = id, val = Math.Max(val, 1) } : null;
}

public sealed class QuestConditions
{
    public CharaCondition[] chara = [];
    public QuestCondition[] quest = [];
    public Period? time;
    /// <summary>The points that the player must have in the event of its area.</summary>
    public int senkoupt;
}

public sealed class CharaCondition
{
    public int cid, lv;
}

public sealed class QuestCondition
{
    public int type, qid;
}

public sealed class Period
{
    public int start, end;

    public bool Contains(int now) => (start <= 0 && end <= 0) || (start <= now && (now < end || end < 0));
}

public sealed class PlaceRow
{
    public int areaId, placeId;
}

public sealed class StoryRow
{
    public int type, id;
    public EpisodeRow[] episode = [];

    public IEnumerable<int> Quests => episode.SelectMany(one => one.quest);
}

public sealed class EpisodeRow
{
    public int[] quest = [];
}

public sealed class V3RouteRow
{
    public int quest_id, must_reachi_1, must_reachi_2, must_reachi_3, must_reachi_4, must_reachi_5, must_reachi_6;

    public IEnumerable<int> Ways =>
        new[] { must_reachi_1, must_reachi_2, must_reachi_3, must_reachi_4, must_reachi_5, must_reachi_6 }.Where(id => id != 0);
}

public sealed class V4RouteRow
{
    public int quest_id, must_reach, area_clear_count;
}

public sealed class LastQuestRow
{
    public int area, quest_id;
}

public sealed class PhraseRow
{
    public int phrase_id, group_id, type;
}

public sealed class PlateRow
{
    public int plate_id, group_id;
}

public sealed partial class Constants
{
    public int stamina_recover = 480, power_recover = 600, cut_stamina_recover = 10, present_recv = 10, mission_grace_period = 43200;
    public int adreawrd_recover_ap_daily_max, adreawrd_recover_ap_value;
    public int init_card_max = 100, card_limit = 2200, ring_card_limit = 200, ring_extend_cnt = 10;
    public int casino_coin_price = 100, casino_coin_exchange_limit = 5000, casino_roulette_border = 1800000;
    public int[] sell_price = [];
    /// <summary>What sold cards bring in rings, by their kind and then their rarity.</summary>
    public Dictionary<string, int[]> sell_ring = [], sell_sp_ring = [];
    public int head_quarters_max_charge_ap = 400, universe_quest_gauge_max = 1000, vip_hq_dailycoin = 2;

    /// <summary>How many characters open each custom room.</summary>
    public Dictionary<int, int> hq_req_room = [];
    public long item_max = 99999999999;
}

/*
 * Gives the tower's table as typed rows, read at the first use of GameWorld.Tower and kept from
 * then on. A season lists slots, each naming a floor by floor_id, and Floors joins them to the
 * shared stage list. Ladders count floors by their place in the slots, not by floor_id.
 */
using System.Text.Json;

namespace Veylorn.Server;

/// <summary>The table "towerinfo". Its one season is the pattern of all.</summary>
public sealed class TowerTable
{
    public sealed class Rules
    {
        public int tower_ticket_init, tower_ticket_max, tower_open_add_ticket, recover_ticket, recover_ticket_use_stone;
        public int recover_open_time, tower_open_use_key, tower_open_use_stone, tower_play_border_lv;
    }

    public sealed class Season
    {
        public Slot[] floor_list = [], ex_floor_list = [];
        public PointReward[] reward_list = [];
    }

    public sealed class Slot
    {
        public int floor_id;
        public EntryLimits.Rule[] rules = [];
    }

    public sealed class Floor
    {
        public int floor_id;
        public string name = "";
        public ItemRef floor_reward = new();
        public Quest[] quest_list = [];
    }

    public sealed class Quest
    {
        public string title = "", icon = "";

        /// <summary>The strength is in percent of the enemies' own.</summary>
        public int strength, difficulty, bg, eneset_id, wave;
        public ItemRef reward = new();
    }

    /// <summary>
    /// Due as soon as the season's points reach the border: 500 points earn a border of exactly
    /// 500.
    /// </summary>
    public sealed class PointReward
    {
        public ItemKind type;
        public int id;
        public long val, border;

        public ItemRef ToItem() => new() { type = type, id = id, val = val };
    }

    public Rules info = new();
    public Season[] tower = [];
    public Floor[] stage = [];

    /// <summary>Empty in a world without a tower.</summary>
    public Season Pattern => tower.FirstOrDefault() ?? new();

    public Slot[] Slots(bool isHard) => isHard ? Pattern.ex_floor_list : Pattern.floor_list;
    /// <summary>
    /// Keeps the order of the slots. A slot whose floor_id is missing from stage makes First throw.
    /// The array is built anew at each call.
    /// </summary>
    public Floor[] Floors(bool isHard) => Array.ConvertAll(Slots(isHard), slot => stage.First(floor => floor.floor_id == slot.floor_id));
}

public sealed partial class GameWorld
{
    public TowerTable Tower => field ??= Read("towerinfo").Deserialize<TowerTable>(Master)!;
}

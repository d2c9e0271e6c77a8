/*
 * Holds the rows of the vortex tables and their lookups by uzu_id, each built at first use and
 * then kept. A VortexRow has the rewards, its VortexPlay the place and the enemies; the play's
 * stage_id leads on to the ladder of stages. A vortex therefore needs a row in both tables, or
 * LadderOf throws.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Veylorn.Server;

public sealed class VortexRow
{
    /// <summary>
    /// The border counts from the start of its lap, and the last step's border is the lap's length.
    /// </summary>
    public sealed record Step(ItemKind type, int id, int val, int border);

    public sealed record Lap(Step[] reward_list);

    public int uzu_id, boss_id;
    public string name = "";
    public int[] boss_border = [], release_chara_ids = [];
    public Lap[] reward_map = [];
}

public sealed class VortexStage
{
    /// <summary>
    /// The stage number starts at 1 and is used less one as the index into clear_list. cleared_lv
    /// is the level a player must have cleared before the stage opens, lv the stage's own.
    /// </summary>
    public int stage, cleared_lv, lv, battle_point, home_rate, bg, bgm, field_type;
    public bool boss_flag;
    public ItemRef? reward;
}

public sealed record VortexLadder(int stage_id, int use_key, VortexStage[] stage_list);

public sealed class VortexKeys
{
    public int uzu_key_init, uzu_key_max, uzu_key_recover_1day, uzu_key_recover_item, uzu_key_recover_use;
}

/// <summary>What only the server knows of a vortex: where it stands, and who waits in it. Each level makes them stronger.</summary>
public sealed class VortexPlay
{
    public sealed record Spot(int area, float posx, float posy);

    public int uzu_id, stage_id;
    public Spot[] pos = [];
    public JsonObject[] waves = [];
    /// <summary>
    /// Fought after the other waves, and only in stages with boss_flag.
    /// </summary>
    public JsonObject boss_wave = [];
}

public sealed partial class GameWorld
{
    public IReadOnlyDictionary<int, VortexRow> Vortexes => field ??= Rows<VortexRow>("uzuinfo", "uzu").ToDictionary(row => row.uzu_id);
    public IReadOnlyDictionary<int, VortexPlay> VortexPlays => field ??= PlayOr<VortexPlay[]>("vortexes", []).ToDictionary(row => row.uzu_id);
    public VortexKeys VortexKeys => field ??= Read("uzuinfo")["info"].Deserialize<VortexKeys>(Master) ?? new();
    public IReadOnlyDictionary<int, string> HomeNames => field ??= Read("homelist")["homelist"]!.AsArray().ToDictionary(row => (int)row!["home_id"]!, row => (string)row!["name"]!);

    VortexLadder[] VortexLadders => field ??= Rows<VortexLadder>("uzuinfo", "stage");

    public VortexLadder LadderOf(VortexRow row) => VortexLadders.First(ladder => ladder.stage_id == VortexPlays[row.uzu_id].stage_id);
    public JsonObject VortexOpening(VortexRow row) => ReadPlay<JsonObject>(Path.Combine("drama", $"vortex-{row.uzu_id}"));
}

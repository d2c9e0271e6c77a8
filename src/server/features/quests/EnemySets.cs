using System.Text.Json;

namespace Veylorn.Server;

/// <summary>A troop of enemies ("play/enemy_sets"), for the modes whose battles are no quests and send the same troop at many strengths.</summary>
public sealed class EnemySet
{
    const int Lanes = 3, WideLanes = 5;

    public int id;

    /// <summary>The characters of each wave.</summary>
    public int[][] waves = [];

    /// <summary>The last wave is a boss's.</summary>
    public bool has_boss;

    /// <summary>Describes the battle to the client.</summary>
    /// <param name="percent">Of the enemies' own HP and attack.</param>
    /// <param name="isWide">On the field for seven.</param>
    public void Tell(Call call, int bg, int percent, bool isWide) => call.Answer["battleInfo"] = new
    {
        id, timestamp = call.Now, bg, field_type = isWide ? 1 : 0, chara = "[]",
        rule = isWide ? Boosts.AddTo(new { strength = 1 }, call) : (object)new { strength = 1 },
        eneset = Describe(call.World, percent, isWide),
    };

    /// <summary>The waves, as the JSON text that the client reads.</summary>
    public string Describe(GameWorld world, int percent, bool isWide) => JsonSerializer.Serialize(waves.Select((wave, number) => new
    {
        boss = has_boss && number == waves.Length - 1,
        enemy = wave.Select((eneid, at) => new
        {
            eneid, wait = at == 0 ? 1 : 2, px = (at + 1) % 2, pz = (1 + 2 * at) % (isWide ? WideLanes : Lanes),
            advent = world.Entrances.GetValueOrDefault(eneid), hp = percent, attack = percent,
        }),
    }), Answer.Json);
}

public sealed partial class GameWorld
{
    public IReadOnlyDictionary<int, EnemySet> EnemySets => field ??= PlayOr<EnemySet[]>("enemy_sets", []).ToDictionary(set => set.id);

    /// <summary>How those enemies come onto the field that don't walk: in a troop as in the quests.</summary>
    public IReadOnlyDictionary<int, int> Entrances => field ??= Battles.SelectMany(rows => rows).SelectMany(row => row.waves).SelectMany(wave => wave["enemy"]!.AsArray())
        .Where(enemy => enemy!["advent"] is not null).DistinctBy(enemy => (int)enemy!["eneid"]!).ToDictionary(enemy => (int)enemy!["eneid"]!, enemy => (int)enemy!["advent"]!);
}

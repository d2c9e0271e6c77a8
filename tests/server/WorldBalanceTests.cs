using System.Text.Json.Nodes;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>Adds up the battles of the story as a newcomer meets them, with nothing but their first cards and what the story pays.</summary>
public class WorldBalanceTests
{
    /// <summary>Walking and aiming take the rest of the time.</summary>
    const double Busy = 0.6;
    const double Heal = 0.4, HealSeconds = 4, Hurt = 2;

    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "world");

    readonly GameWorld _world = new(Folder);
    readonly Dictionary<int, double> _pause = JsonNode.Parse(File.ReadAllBytes(Path.Combine(Folder, "charainfo.json")))!["charainfo"]!.AsArray()
        .ToDictionary(row => (int)row!["cid"]!, row => (double)row!["atkspeed"]!);

    [Fact]
    public void A_newcomer_wins_every_battle_of_the_story_and_the_last_is_the_hardest()
    {
        var party = _world.Newcomer.cards.Select(card => Growth.NewCard(_world, card.cid, card.lv)).ToArray();
        var fights = new List<(string Name, double Seconds, double HpLeft)>();
        foreach (var quest in _world.MainStory.Select(id => _world.Quests[id]))
            foreach (var chapter in quest.chapter_list)
            {
                var (seconds, left) = Fight(party, _world.Battle(quest.quest_id, chapter)!);
                fights.Add(($"{quest.name} {chapter}", seconds, left));
                foreach (var card in party)
                    Growth.AddExp(_world, card, quest.stamina * _world.Levels.chara_exp_per_ap);
            }

        Assert.All(fights, fight => Assert.True(fight is { Seconds: < 90, HpLeft: > 0.6 }, $"{fight}"));
        Assert.All(fights.Take(3), fight => Assert.True(fight is { Seconds: < 30, HpLeft: > 0.95 }, $"{fight}"));
        Assert.Equal(fights[^1], fights.MinBy(fight => fight.HpLeft));
        Assert.InRange(fights[^1].HpLeft, 0.6, 0.8);
    }

    /// <summary>The party strikes down one enemy after the other, while all that still stand strike back.</summary>
    (double Seconds, double HpLeft) Fight(OwnedCard[] party, BattleRow battle)
    {
        var healers = party.ToLookup(card => _world.Characters[card.id].jobtype == 3);
        var strength = healers[false].Sum(card => card.atk / 10 / _pause[card.id]) * Busy;
        var healing = healers[true].Sum(card => card.atk / 10 * Heal / HealSeconds) * Hurt;
        var hp = party.Sum(card => card.hp);
        double seconds = 0, lost = 0;
        foreach (var wave in battle.waves)
        {
            var enemies = wave["enemy"]!.AsArray().Select(enemy => (Row: _world.Characters[(int)enemy!["eneid"]!], Hp: (int)enemy["hp"]! / 100.0, Attack: (int)enemy["attack"]! / 100.0)).ToArray();
            for (var i = 0; i < enemies.Length; i++)
            {
                var time = enemies[i].Row.inihp * enemies[i].Hp / strength;
                var blows = enemies[i..].Sum(enemy => enemy.Row.iniap / 10 * enemy.Attack / _pause[enemy.Row.cid]) * Busy;
                lost = Math.Max(0, lost + time * (blows - healing));
                seconds += time;
            }
        }
        return (seconds, 1 - lost / hp);
    }
}

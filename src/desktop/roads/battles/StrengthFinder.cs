using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>
/// Finds the "strength" with which a quest keeps the word of its difficulty: the first story's six win it with their skills at eight levels for each
/// five of difficulty, and not much below.
/// </summary>
sealed class StrengthFinder : IDisposable
{
    public static readonly int[] Six = [7015, 1001, 1002, 1003, 1004, 1009];

    const int FirstNoon = 1_767_582_000, LongestWait = 28, PercentOfGrowth = 4;
    const int Fights = 3;
    const double Weakest = 1, Strongest = 12, Precision = 1.08;
    /// <summary>The six come from a champion, who has been taught more than a newcomer.</summary>
    const double Margin = 0.85;

    readonly BattleHost _host = new();
    int _day;
    float _seconds;

    public static void Start(Arguments arguments)
    {
        if (!arguments.After("--strength").Any())
            throw new ArgumentException("Name quests by their ids, as in --strength 510432");
        using var finder = new StrengthFinder();
        foreach (var id in arguments.After("--strength"))
        {
            if (!int.TryParse(id, out var number) || !finder._host.Server.World.Quests.TryGetValue(number, out var quest))
                throw new ArgumentException($"There is no quest {id}");
            for (var step = 0; step < (quest.IsV3Main ? quest.difficulty_list.Length : quest.chapter_cnt); step++)
                Console.WriteLine($"{id} {quest.name}, {step + 1}: {finder.Find(quest, step)}");
        }
    }

    string Find(QuestRow quest, int step)
    {
        var difficulty = quest.IsV3Main ? quest.difficulty_list[step] : quest.difficulty;
        var level = Math.Max(difficulty * 8 / 5, 1);
        var (weakest, strongest) = (Weakest, Strongest);
        while (strongest / weakest > Precision)
        {
            var middle = Math.Sqrt(weakest * strongest);
            if (WinsOf(quest, step, level, middle, usesSkills: true) == Fights)
                weakest = middle;
            else
                strongest = middle;
        }
        var strength = Math.Round(weakest * Margin, 1);
        return $"difficulty {difficulty}, level {level}, strength {strength}; {_seconds:0} s; of {Fights} fights without skills {WinsOf(quest, step, level, strength, usesSkills: false)} are won";
    }

    /// <summary>Near the border a battle goes either way, by its draws. With skills the first defeat is enough.</summary>
    int WinsOf(QuestRow quest, int step, int level, double strength, bool usesSkills)
    {
        var wins = 0;
        for (var seed = 0; seed < Fights; seed++)
        {
            var (isWon, seconds) = Fight(quest, step, level, strength, usesSkills, seed);
            if (!isWon && usesSkills)
                return seed;
            if (usesSkills)
                _seconds = seconds;
            wins += isWon ? 1 : 0;
        }
        return wins;
    }

    (bool IsWon, float Seconds) Fight(QuestRow quest, int step, int level, double strength, bool usesSkills, int seed)
    {
        for (var tries = 0; tries < LongestWait; tries++, _day = (_day + 1) % LongestWait)
        {
            var day = FirstNoon + _day * Calendar.DaySeconds;
            Muster(quest, step, level, day);
            if (_host.Enter(quest, step, day) != DP_RESULT.OK)
                continue;
            (DataManager.battle.rule ??= new()).strength = (float)strength;
            return _host.PlayOut(seed, usesSkills);
        }
        throw new StageException($"Nobody is let into {quest.quest_id}");
    }

    /// <summary>The six, or whom the quest lets in, as if they had come to that step.</summary>
    void Muster(QuestRow quest, int step, int level, int day)
    {
        var (server, id) = (_host.Server, quest.quest_id);
        server.Begin(day, new(1));
        var player = server.Player;
        player.finished.Remove(id);
        player.quest[id] = new() { id = id, type = quest.Type, stepNow = step };
        if (Anomalies.Holds(quest))
            (player.home.quests, player.home.isXwr) = ([id], quest.Type == Anomalies.Special);
        player.finished.UnionWith(quest.flag?.quest.Select(static needed => needed.qid) ?? []);
        var cards = player.card.Where(static card => card.type == 0).DistinctBy(static card => card.id).OrderBy(static card => (uint)Array.IndexOf(Six, card.id)).ToList();
        foreach (var card in cards)
        {
            var row = server.World.Characters[card.id];
            (card.hp, card.atk) = (Grown(row.inihp), Grown(row.iniap));
        }
        player.forms[0] = server.Muster(cards, quest.entry_limited.FirstOrDefault()?.rules ?? []);

        int Grown(int first) => first + first * PercentOfGrowth * (level - 1) / 100;
    }

    public void Dispose() => _host.Dispose();
}

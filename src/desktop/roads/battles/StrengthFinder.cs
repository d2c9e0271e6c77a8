using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>
/// Finds the "strength" with which a quest keeps the word of its difficulty: the first story's six win it with their skills at eight levels for each
/// five of difficulty, and not much below. What skills are worth is how much weaker the enemies must be for the same party without them.
/// </summary>
sealed class StrengthFinder : IDisposable
{
    public static readonly int[] Six = [7015, 1001, 1002, 1003, 1004, 1009];

    const int FirstNoon = 1_767_582_000, LongestWait = 28, PercentOfGrowth = 4;
    const int Fights = 3;
    const double Weakest = 0.2, Strongest = 16, Precision = 1.05, MostOfSkills = 3;
    /// <summary>The six come from a champion, who has been taught more than a newcomer.</summary>
    const double Margin = 0.85;

    readonly BattleHost _host = new();
    int[] _party = Six;
    int _day;
    float _seconds;

    public static void Start(Arguments arguments)
    {
        if (!arguments.After("--strength").Any())
            throw new ArgumentException("Name quests by their ids, as in --strength 510432");
        using var finder = new StrengthFinder();
        if (arguments.Has("--party"))
            finder._party = [.. arguments.After("--party").Select(int.Parse)];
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
        var strongest = StrongestWon(quest, step, level, usesSkills: true, Weakest, Strongest);
        var seconds = _seconds;
        var withoutSkills = StrongestWon(quest, step, level, usesSkills: false, strongest / MostOfSkills, strongest * Precision);
        return $"difficulty {difficulty}, level {level}, strength {strongest * Margin:0.0}; {seconds:0} s; skills are worth {strongest / withoutSkills - 1:0 %}";
    }

    double StrongestWon(QuestRow quest, int step, int level, bool usesSkills, double weakest, double strongest)
    {
        while (strongest / weakest > Precision)
        {
            var middle = Math.Sqrt(weakest * strongest);
            if (IsWon(quest, step, level, middle, usesSkills))
                weakest = middle;
            else
                strongest = middle;
        }
        return weakest;
    }

    /// <summary>Near the border a battle goes either way, by its draws.</summary>
    bool IsWon(QuestRow quest, int step, int level, double strength, bool usesSkills)
    {
        for (var seed = 0; seed < Fights; seed++)
        {
            var (isWon, seconds) = Fight(quest, step, level, strength, usesSkills, seed);
            if (!isWon)
                return false;
            _seconds = seconds;
        }
        return true;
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
        var cards = player.card.Where(card => card.type == 0 && (_party == Six || _party.Contains(card.id))).DistinctBy(static card => card.id).OrderBy(card => (uint)Array.IndexOf(_party, card.id)).ToList();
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

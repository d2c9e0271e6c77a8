using System.Text;
using System.Web;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>
/// A frugal player of the sample world, kept by the server's own rules: one battle a day, with the six whom the first story is about.
/// Nobody is fed or armed for the stories, and no helper comes along, so whoever really plays has more. For other quests the party is as strong as
/// their difficulty asks for.
/// </summary>
sealed class Wayfarer
{
    public static readonly GameWorld World = new(WorldTests.Folder);

    /// <summary>Noon of a Monday; every round of the calendar comes within so many days.</summary>
    const int FirstNoon = 1_767_582_000, LongestWait = 28;
    /// <summary>What the difficulty that a list shows asks of a party.</summary>
    const int LevelsPerFive = 8;
    const int Training = 510431, DuelGate = 220102, Members = 6;

    /// <summary>Who takes each place of the party, and who keeps it warm until then.</summary>
    static readonly int[][] Places = [[7015], [1001], [1002, 1024], [1003, 1029], [1004], [1009]];

    static readonly Routes Routes = new();

    readonly Random _random = new(1);

    /// <summary>Of the levels that another quest's difficulty asks for.</summary>
    public int PercentOfAsked { get; init; } = 100;

    public Player Player { get; } = Growth.NewPlayer(World, FirstNoon);
    public int Now { get; private set; } = FirstNoon;

    /// <summary>A quest at one of its difficulties, and the number that the lists show for it.</summary>
    public sealed record Goal(QuestRow Quest, int Level)
    {
        public int Difficulty => Quest.IsV3Main ? Quest.difficulty_list[Level] : Quest.difficulty;
        public bool IsStory => Quest.Type == QuestRow.Main && Level == 0;
    }

    public static IEnumerable<Goal> Goals =>
        from quest in World.Quests.Values
        from level in Enumerable.Range(0, quest.IsV3Main ? quest.difficulty_list.Length : 1)
        select new Goal(quest, level);

    /// <summary>The party as a failing test names it.</summary>
    public string Party => string.Join(' ', Player.battle!.party.Select(idx => $"{Player.Card(idx)!.id}:lv{Player.Card(idx)!.lv}"));

    public static Wayfarer As(string account)
    {
        var one = new Wayfarer();
        World.Prepared(account).Apply(one.CallOf(""));
        one.Sleep();
        return one;
    }

    /// <summary>Enters the tutorial's battles one by one. Each counts as won when the next is asked for.</summary>
    public IEnumerable<(Goal Goal, string Entry)> PlayTutorial()
    {
        while (Player is { IsInTutorial: true, user.tutorial: var step })
            if (step is 2 or 3 or 6 or 8 or 10 or 13 or 15 or 17 or 18)
            {
                var entry = Ask($"/tutorial/entry?tid={step}&ds=1");
                yield return (new(World.Quests[Player.battle!.quest], 0), entry);
                Ask("/quest/result?res=1");
            }
            else
                Ask(step is 1 or 11 or 14 or 19 ? $"/tutorial?tid={step}" : $"/tutorial?tid={step}&s=0");
    }

    /// <summary>The same from the tutorial through all these goals, always with the easiest that is open.</summary>
    public IEnumerable<(Goal Goal, string Entry)> Play(IEnumerable<Goal> goals)
    {
        foreach (var battle in PlayTutorial())
            yield return battle;
        var left = goals.Where(goal => goal.Quest.quest_id != World.Newcomer.tutorial_quest && !Player.finished.Contains(goal.Quest.quest_id))
            .OrderBy(goal => goal.Difficulty).ToList();
        while (left.Count > 0)
        {
            var goal = Await(() => left.Find(IsOpen)) ?? throw new InvalidOperationException("Nothing leads to " + string.Join(' ', left.Select(one => one.Quest.quest_id)));
            var quest = goal.Quest;
            for (var chapter = 0; chapter < (quest.IsV3Main ? 1 : quest.chapter_cnt); chapter++)
            {
                yield return (goal, Enter(goal));
                Win(quest);
            }
            foreach (var _ in quest.route_treasure)
                Ask($"/quest/treasure?qid={quest.quest_id}");
            left.Remove(goal);
        }
    }

    /// <summary>Repeats the quest that is there for it.</summary>
    public void TrainUntil(Func<bool> isEnough)
    {
        for (var quest = World.Quests[Training]; !isEnough(); Win(quest))
        {
            Sleep();
            Enter(new(quest, 0));
        }
    }

    /// <summary>Lets days pass until something is found; none if no day brings it.</summary>
    public T? Await<T>(Func<T?> find) where T : class
    {
        for (var day = 0; day < LongestWait; day++)
        {
            Sleep();
            if (find() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Carries a request out as the server would; a refusal is thrown.</summary>
    public string Ask(string url)
    {
        var (call, before) = (CallOf(url), Accounts.Read(Accounts.Save(Player)));
        Routes.Find(call.Path)(call);
        foreach (var feature in Feature.All)
            feature.OnChange(call, before);
        Quests.OfferOpened(World, Player, Now);
        return Encoding.UTF8.GetString(call.Answer.ToBytes());
    }

    /// <summary>All that a login would tell the client.</summary>
    public string Tell()
    {
        var call = CallOf("");
        Records.TellGame(call, Proc.Replace);
        Records.AllData(call);
        return Encoding.UTF8.GetString(call.Answer.ToBytes());
    }

    /// <summary>Takes the cards in their order, each if the party can still afford it and the rules let it in.</summary>
    public Formation Muster(IEnumerable<OwnedCard> cards, params EntryLimits.Rule[] rules)
    {
        var (form, count) = (new Formation(), 0);
        foreach (var card in cards.TakeWhile(_ => count < Members))
        {
            ref var slot = ref count < Formation.MainSlots ? ref form.main[count] : ref form.sub[count - Formation.MainSlots];
            slot = card.idx;
            try
            {
                Parties.RequireAffordable(CallOf(""), form);
                EntryLimits.Require(CallOf(""), rules, form);
                count++;
            }
            catch (Refusal)
            {
                slot = -1;
            }
        }
        return form;
    }

    /// <summary>Makes the party as strong as one of that level.</summary>
    public void Strengthen(int level)
    {
        foreach (var card in Player.forms[0].Members.Select(Player.Card).OfType<OwnedCard>())
            Measure(card, level);
    }

    string Enter(Goal goal)
    {
        Player.forms[0] = Muster(Places.Select(CardFor).OfType<OwnedCard>(), goal.Quest.entry_limited.FirstOrDefault()?.rules ?? []);
        if (!goal.IsStory)
            Strengthen(goal.Difficulty * LevelsPerFive * PercentOfAsked / 500);
        return Ask($"/quest/entry?type={goal.Quest.Type}&qid={goal.Quest.quest_id}&lv={goal.Level}&ds=1");
    }

    /// <summary>As strong as a card of that level. Later ones have it from weapons, supporters and broken limits, too.</summary>
    static void Measure(OwnedCard card, int level)
    {
        var (row, percent) = (World.Characters[card.id], 100 + World.Levels.growth * (Math.Max(level, 1) - 1));
        (card.hp, card.atk) = (row.inihp * percent / 100, row.iniap * percent / 100);
    }

    OwnedCard? CardFor(int[] place) => place.Select(cid => Player.card.Find(card => card.id == cid)).FirstOrDefault(card => card is not null);

    void Win(QuestRow quest) => Ask($"/quest/result?qid={quest.quest_id}&res=1");

    /// <summary>Does what else than other quests the goal asks for, and no more of it than is needed.</summary>
    bool IsOpen(Goal goal)
    {
        var quest = goal.Quest;
        if (quest.flag?.quest.All(needed => Player.finished.Contains(needed.qid)) == false)
            return false;
        // Who comes only from the lottery is drawn, and stays out of the party.
        foreach (var needed in quest.flag?.chara.Where(needed => !Player.ownedCard.Contains(needed.cid) && Player.ownedCard.Count >= Members) ?? [])
            Growth.AddCard(World, Player, needed.cid, needed.lv);
        if (quest.quest_id == DuelGate)
            TrainUntil(() => Server.DuelGate.Admits(Player, quest));
        // The mirror fills with time, and shows the anomalies by chance.
        if (Anomalies.Holds(quest) && !Player.IsInTutorial)
            (Player.home.quests, Player.home.isXwr) = ([quest.quest_id], quest.Type == Anomalies.Special);
        // A race's points come from winning its easier quests again and again.
        if (quest.flag?.senkoupt is > 0 and var points && World.Covers.Single(row => row.area_id == quest.area_id) is var race)
            Player.covers[race.id] = new() { round = race.RoundOf(Now).Number, total = points };
        Quests.OfferOpened(World, Player, Now);
        return Quests.IsPlayable(World, Player, quest, Now);
    }

    void Sleep()
    {
        Now += Calendar.DaySeconds;
        foreach (var feature in Feature.All)
            feature.OnLogin(CallOf(""), [], isNewDay: true);
        Quests.OfferOpened(World, Player, Now);
    }

    Call CallOf(string url)
    {
        var parts = url.Split('?');
        var query = HttpUtility.ParseQueryString(parts.ElementAtOrDefault(1) ?? "");
        return new(World, 1, Player, Now, name => query.GetValues(name), _random) { Path = parts[0] };
    }
}

using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>Who plays the <see cref="FirstWeek"/>.</summary>
/// <param name="habits">One of <see cref="Habits"/>: "idle" only watches; "frugal" fires the skills, "keen" also feeds the party and draws for it.</param>
sealed class Newcomer(RuleServer server, string habits)
{
    public static readonly string[] Habits = ["idle", "frugal", "keen"];

    const int ApFruit = 1, Ticket = 7;

    readonly bool _isKeen = habits == "keen";

    public bool UsesSkills { get; } = habits != "idle";

    Player Player => server.Player;

    public int ActionPoints => Player.user.staminaMax - Server.ActionPoints.Missing(server.World, Player, server.Now) + Player.user.staminaOver;

    /// <summary>At which level the first story's six would be as strong as this party.</summary>
    public int Level
    {
        get
        {
            var members = Player.forms[0].Members.Select(idx => Player.Card(idx)!).ToArray();
            var first = StrengthFinder.Six.Take(members.Length).Select(id => server.World.Characters[id]).Sum(static row => (double)row.inihp * row.iniap);
            var growth = Math.Sqrt(members.Sum(static card => (double)card.hp * card.atk) / first) - 1;
            return 1 + (int)(growth * 100 / server.World.Levels.growth);
        }
    }

    /// <summary>Levels by character.</summary>
    public string Party => string.Join(' ', Player.forms[0].Members.Select(idx => $"{Player.Card(idx)!.id}:{Player.Card(idx)!.lv}"));

    /// <summary>What one does between two battles.</summary>
    public void Prepare()
    {
        foreach (var mission in Player.mission.Values.Where(static one => one.status == Missions.Cleared).ToArray())
            server.Ask($$"""/mission/get_reward?mission_data=[{"mission_id":{{mission.mission_id}}}]""");
        foreach (var present in Player.present.ToArray())
            server.Ask($"/present/recv?p={present.idx}");
        if (ActionPoints < 5 && Player.Count(ApFruit) > 0)
            server.Ask($"/user/recover_ap?type=1&item_id={ApFruit}");
        if (!_isKeen)
            return;
        while (Player.Count(Ticket) > 0)
            server.Ask("/gacha?gacha_id=1&offer=2");
        while (Player.user.soulStone >= 50)
            server.Ask("/gacha?gacha_id=1&offer=1");
        Muster([]);
        BreakLimits();
        Feed();
    }

    /// <summary>Copies of a member and bonds that fit raise the highest level.</summary>
    void BreakLimits()
    {
        foreach (var card in Player.forms[0].Members.Select(idx => Player.Card(idx)!).ToArray())
            foreach (var food in Player.card.Where(food => food != card && (food.id == card.id || food.type == Cards.LimitBreak)).ToArray())
                if ($"/card/compose?ba={card.idx}&mt={food.idx}" is var growth && server.Admits(growth))
                    server.Ask(growth);
    }

    /// <summary>Each manual costs the same gold, so the thickest come first. Nobody learns beyond their highest level.</summary>
    void Feed()
    {
        foreach (var (id, _) in server.World.CharaMaterials.OrderByDescending(static manual => manual.Value.exp))
            while (Player.Count(id) > 0 && Player.forms[0].Members.Select(idx => Player.Card(idx)!).Where(static card => card.disp_exp < card.next_exp).MinBy(static card => card.lv) is { } card
                && Player.Count(ItemId.Gold) >= card.lv * Cards.GoldPerLevel)
                server.Ask($$"""/card/compose?ba={{card.idx}}&im={"{{id}}":1}""");
    }

    public bool CanEnter(string entry, EntryLimits.Rule[] rules)
    {
        Muster(rules);
        return Player.forms[0].main[0] != -1 && server.Admits(entry);
    }

    /// <summary>The strongest six that the party's cost and the quest's rules let in, one of them a healer.</summary>
    void Muster(EntryLimits.Rule[] rules)
    {
        var cards = Player.card.Where(static card => card is { type: 0, IsUnmet: false }).OrderByDescending(static card => (long)card.hp * card.atk).DistinctBy(card => server.World.Characters[card.id].name).ToList();
        if (cards.Find(IsHealer) is { } healer)
        {
            cards.RemoveAll(IsHealer);
            cards.Insert(1, healer);
        }
        Player.forms[0] = server.Muster(cards, rules);
    }

    bool IsHealer(OwnedCard card) => server.World.Characters[card.id].jobtype == (int)JOB_TYPE.HEALER;
}

/*
 * Refuses a party that breaks the conditions of a quest. The first Require chooses the rules for
 * the difficulty; the second looks up the character behind each card, adds up the cost and puts
 * each rule to Holds. One rule that fails refuses the call with QuestPartyUnfit.
 */
namespace Veylorn.Server;

/// <summary>The conditions that a quest sets for the party at one difficulty.</summary>
public sealed class EntryLimits
{
    const int Cost = 0, Job = 1, Rarity = 2, MemberCost = 3, Home = 4;
    /// <summary>
    /// Values of Limit.compare; for member cost and home, any other value means at least the
    /// border.
    /// </summary>
    const int Only = 0, Under = 1;

    public sealed class Rule
    {
        public int category;
        public Limit param = new();
    }

    public sealed class Limit
    {
        public int border, compare, rarity;
        public int[] enable_jobs = [], home = [];
        public bool is_ref_battle_home;
    }

    public int difficulty_kind;
    public Rule[] rules = [];

    /// <summary>A difficulty without rules of its own has those of the first.</summary>
    public static void Require(Call call, QuestRow quest, int difficulty, Formation form)
    {
        // A quest with no rules for either difficulty ends up with an empty list, which admits
        // every party.
        var limits = Array.Find(quest.entry_limited, row => row.difficulty_kind == difficulty) ?? Array.Find(quest.entry_limited, row => row.difficulty_kind == 0);
        Require(call, limits?.rules ?? [], form);
    }

    public static void Require(Call call, Rule[] rules, Formation form)
    {
        CharacterRow[] members = [.. form.Members.Select(Row)];
        // Supporters count toward the total by their sup_cost; the other rules look at members
        // only.
        var cost = members.Sum(one => one.cost) + form.Supporters.Sum(idx => Row(idx).sup_cost);
        call.Require(rules.All(rule => Holds(rule.category, rule.param, members, cost)), Result.QuestPartyUnfit);

        CharacterRow Row(long idx) => call.World.Characters[call.Player.Card(idx)!.id];
    }

    /// <summary>
    /// The order matters: the last Home arm takes what Only and Under leave. With border 2, Under
    /// admits two members of the home and refuses three. An unknown category holds.
    /// </summary>
    static bool Holds(int category, Limit limit, CharacterRow[] members, int cost) => (category, limit.compare) switch
    {
        (Cost, _) => cost <= limit.border,
        (Job, _) => members.All(one => limit.enable_jobs.Contains(one.jobtype)),
        (Rarity, _) => members.All(one => limit.compare == Only ? one.rarity == limit.rarity : one.rarity <= limit.rarity),
        (MemberCost, _) => members.All(one => limit.compare switch { Only => one.cost == limit.border, Under => one.cost <= limit.border, _ => one.cost >= limit.border }),
        (Home, Only) => members.All(one => IsOfHome(one, limit)),
        (Home, Under) => members.Count(one => IsOfHome(one, limit)) <= limit.border,
        (Home, _) => members.Count(one => IsOfHome(one, limit)) >= limit.border,
        _ => true,
    };

    static bool IsOfHome(CharacterRow one, Limit limit) => limit.home.Contains(one.home) || limit.is_ref_battle_home && limit.home.Contains(one.battle_home);
}

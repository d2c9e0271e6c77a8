/*
 * Stores what the player arranges: ordinary and tower parties, cards lent as helpers, locks, and
 * the weapon slot in use. Both kinds of party go through SaveForms, which has Read build and check
 * a formation before Put stores it, and then applies the locks and weapon changes sent along. Card
 * and Slot turn a bad index into a refusal for the handlers. Cost isn't checked on saving;
 * RequireAffordable does that for a party about to set out.
 */
namespace Veylorn.Server;

/// <summary>Saved parties, locked cards and chosen weapons.</summary>
public sealed partial class Parties : Feature
{
    /// <summary>
    /// A card needs level 40 to support, and the player needs either level 30 or an entry for area
    /// 3.
    /// </summary>
    const int SupporterLevel = 40, SupporterRank = 30, SupporterArea = 3;

    public override void Map(Routes routes)
    {
        routes.Changes("/user/parties", Save);
        routes.Changes("/tower/parties", SaveTower);
        routes.Changes("/user/helpers", SaveHelpers);
        routes.Changes("/user/weapons", ChooseWeapon);
        routes.Changes("/user/card_lock", Lock);
        routes.Changes("/card/weapon_lock", LockWeapon);
    }

    /// <summary>A party that costs too much is kept, so that a boost that ran out doesn't hold the player in the party screen.</summary>
    public static void Save(Call call)
    {
        var player = call.Player;
        SaveForms(call, player.forms);
        (player.nowFormIdx, player.uzuFormIdx) = (call.Int("pt"), call.Int("upt", player.uzuFormIdx));
        // Judged after SaveForms, so that the chosen party counts with its new members. The second
        // index is held to its range alone and may point to an empty party.
        call.Require(HasLeader(player.forms, player.nowFormIdx) && player.uzuFormIdx is >= 0 and < Formation.MaxForms, Result.OverFormMax);
    }

    /// <summary>The tower has no limit of cost, and may be without a chosen party.</summary>
    public static void SaveTower(Call call)
    {
        var player = call.Player;
        SaveForms(call, player.towerForms);
        // A number that is missing, out of range or of a party without a leader becomes -1, for
        // none chosen, where Save would refuse.
        player.towerFormIdx = call.Int("tpt", -1) is var chosen && HasLeader(player.towerForms, chosen) ? chosen : -1;
        // Reads towerFormIdx from the player, so it has to follow the assignment.
        TellTowerDeck(call);
    }

    /// <summary>For whoever lets a party set out.</summary>
    public static void RequireAffordable(Call call, Formation form)
    {
        // Supporters count with their own, separate cost: members of 20 and 15 and a supporter
        // with a sup_cost of 5 make 40.
        var cost = form.Members.Sum(idx => Row(idx).cost) + form.Supporters.Sum(idx => Row(idx).sup_cost);
        call.Require(cost <= Boosts.CostLimit(call), Result.PartyCostOver);

        CharacterRow Row(long idx) => call.World.Characters[Card(call, idx).id];
    }

    public static void TellTowerDeck(Call call) => call.Answer.Add(NodeType.TowerDeck, Proc.Replace,
        StateNodes.Deck(call.Player.towerForms, new() { ["towerFormIdx"] = call.Player.towerFormIdx }));

    public override void TellAll(Call call)
    {
        if (call.Player.towerForms.Count > 0)
            TellTowerDeck(call);
    }

    public static void Lock(Call call)
    {
        // Locks come first, so a card named in both lists ends up unlocked.
        foreach (var idx in call.All("lk"))
            Card(call, idx).locked = true;
        foreach (var idx in call.All("ul"))
            Card(call, idx).locked = false;
    }

    /// <summary>
    /// OwnedCard.Weapon indexes its array with this number, so a value outside the slots must not
    /// be stored.
    /// </summary>
    public static void ChooseWeapon(Call call) => Card(call, call.Int("i")).currentWeapon = Slot(call, call.Int("n"));

    public static void LockWeapon(Call call)
    {
        var mask = call.Int("locked");
        // Four slots allow 0 to 15. The mask replaces the old one whole: 5 locks slots 0 and 2 and
        // unlocks 1 and 3.
        call.Require(mask is >= 0 and < 1 << OwnedCard.WeaponSlots, Result.WrongFormat);
        Card(call, call.Int("cidx")).lockedWeapon = mask;
    }

    /// <summary>The cards that the player lends to others.</summary>
    public static void SaveHelpers(Call call)
    {
        var (main, supporters) = (call.All("h"), call.All("hs"));
        // Counts the lists as sent, zeros included, because they are stored that way.
        call.Require(main.Length <= Formation.MaxForms && supporters.Length <= Formation.MaxForms, Result.OverFormMax);
        var (helpers, bonds) = (Cards(main), Cards(supporters));
        call.Require(!helpers.Concat(bonds).Any(card => card.IsUnmet), Result.InvalidCardIndex);
        RequireSupporters(call, bonds);
        call.Require(!helpers.Intersect(bonds).Any(), Result.SupporterInParty);
        (call.Player.helperMain, call.Player.helperSupporters) = (main, supporters);

        // A 0 is an empty place: it is skipped by the checks but kept in the saved list, so the
        // others hold their positions.
        OwnedCard[] Cards(long[] sent) => [.. sent.Where(idx => idx != 0).Select(idx => Card(call, idx))];
    }

    static void SaveForms(Call call, List<Formation> forms)
    {
        // A party whose main list is absent stays as it was; one whose list starts with -1 is
        // replaced by a blank one.
        for (var i = 0; i < Formation.MaxForms; i++)
            if (call.All($"m{i}") is { Length: > 0 } main)
                Put(forms, i, main[0] == -1 ? new() : Read(call, i, main));
        Lock(call);
        if (call.Text("cw") is not null)
            foreach (var change in call.Json<WeaponChange[]>("cw"))
                Card(call, change.idx).currentWeapon = Slot(call, change.no);
    }

    /// <summary>
    /// ElementAtOrDefault gives null for a negative number or one past the end, so any number from
    /// the client can be asked about.
    /// </summary>
    static bool HasLeader(List<Formation> forms, int number) => forms.ElementAtOrDefault(number) is { } form && form.main[0] != -1;

    static void RequireSupporters(Call call, OwnedCard[] supporters)
    {
        // A party without supporters passes at any level.
        call.Require(supporters.Length == 0 || call.Player.user.lv >= SupporterRank || call.Player.places.ContainsKey(SupporterArea), Result.SupportersClosed);
        call.Require(supporters.All(card => card.lv >= SupporterLevel), Result.SupporterTooYoung);
    }

    static Formation Read(Call call, int number, long[] main)
    {
        var form = new Formation { hero = call.Int($"hs{number}", -1) };
        // A list shorter than its slots leaves the rest at the formation's defaults.
        Fill(main, form.main);
        Fill(call.All($"s{number}"), form.sub);
        Fill(call.All($"sm{number}"), form.supMain);
        Fill(call.All($"ss{number}"), form.supSub);

        var members = form.Members.Select(idx => Card(call, idx)).ToArray();
        var supporters = form.Supporters.Select(idx => Card(call, idx)).ToArray();
        call.Require(members.Concat(supporters).All(card => card is { type: 0, IsUnmet: false }), Result.InvalidCardIndex);
        // Members are compared by character, so two copies of one can't both be members.
        call.Require(members.DistinctBy(card => card.id).Count() == members.Length, Result.CardDuplicateInParty);
        // Supporters are compared by card, here and against the members below, so a second copy of
        // a member's character may support.
        call.Require(supporters.Distinct().Count() == supporters.Length, Result.SupporterDuplicate);
        call.Require(!members.Intersect(supporters).Any(), Result.SupporterInParty);
        // The hero is a character's id, not a card's index; anything below 1 stands for no hero.
        call.Require(form.hero < 1 || call.Player.ownedCard.Contains(form.hero), Result.NotHaveCards);
        RequireSupporters(call, supporters);
        return form;

        void Fill(long[] sent, long[] slots)
        {
            // Without this, CopyTo would throw its own exception for a long list instead of a
            // refusal.
            call.Require(sent.Length <= slots.Length, Result.OverFormMax);
            sent.CopyTo(slots, 0);
        }
    }

    public static void Put(List<Formation> forms, int number, Formation form)
    {
        // Fills the gap with blank parties: with one saved, storing number 3 leaves 1 and 2 blank.
        while (forms.Count <= number)
            forms.Add(new());
        forms[number] = form;
    }

    static OwnedCard Card(Call call, long idx) => call.Player.Card(idx) ?? throw new Refusal(Result.InvalidCardIndex);

    static int Slot(Call call, int number)
    {
        call.Require(number is >= 0 and < OwnedCard.WeaponSlots, Result.WrongFormat);
        return number;
    }

    readonly record struct WeaponChange(long idx, int no);
}

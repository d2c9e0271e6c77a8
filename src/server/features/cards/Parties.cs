namespace Veylorn.Server;

/// <summary>Saved parties, locked cards and chosen weapons.</summary>
public sealed partial class Parties : Feature
{
    public override void Map(Routes routes)
    {
        routes.Changes("/user/parties", Save);
        routes.Changes("/user/helpers", SaveHelpers);
        routes.Changes("/user/weapons", ChooseWeapon);
        routes.Changes("/user/card_lock", Lock);
        routes.Changes("/card/weapon_lock", LockWeapon);
    }

    public static void Save(Call call)
    {
        var player = call.Player;
        for (var i = 0; i < Formation.MaxForms; i++)
            if (call.All($"m{i}") is { Length: > 0 } main)
                Put(player.forms, i, main[0] == -1 ? new() : Read(call, i, main));
        var current = call.Int("pt");
        call.Require(player.forms.ElementAtOrDefault(current) is { } form && form.main[0] != -1, Result.OverFormMax);
        player.nowFormIdx = current;
        Lock(call);
        if (call.Text("cw") is not null)
            foreach (var change in call.Json<WeaponChange[]>("cw"))
                Card(call, change.idx).currentWeapon = Slot(call, change.no);
    }

    public static void Lock(Call call)
    {
        foreach (var idx in call.All("lk"))
            Card(call, idx).locked = true;
        foreach (var idx in call.All("ul"))
            Card(call, idx).locked = false;
    }

    public static void ChooseWeapon(Call call) => Card(call, call.Int("i")).currentWeapon = Slot(call, call.Int("n"));

    public static void LockWeapon(Call call) => Card(call, call.Int("cidx")).lockedWeapon = call.Int("locked");

    /// <summary>The cards that the player lends to others.</summary>
    public static void SaveHelpers(Call call)
    {
        var (main, supporters) = (call.All("h"), call.All("hs"));
        call.Require(main.Length <= Formation.MaxForms && supporters.Length <= Formation.MaxForms, Result.OverFormMax);
        foreach (var idx in main.Concat(supporters).Where(idx => idx != 0))
            Card(call, idx);
        (call.Player.helperMain, call.Player.helperSupporters) = (main, supporters);
    }

    static Formation Read(Call call, int number, long[] main)
    {
        var form = new Formation { hero = call.Int($"hs{number}", -1) };
        Fill(main, form.main);
        Fill(call.All($"s{number}"), form.sub);
        Fill(call.All($"sm{number}"), form.supMain);
        Fill(call.All($"ss{number}"), form.supSub);

        var members = form.Members.Select(idx => Card(call, idx)).ToArray();
        var supporters = form.Supporters.Select(idx => Card(call, idx)).ToArray();
        call.Require(members.Concat(supporters).All(card => card.type == 0), Result.InvalidCardIndex);
        call.Require(members.DistinctBy(card => card.id).Count() == members.Length, Result.CardDuplicateInParty);
        call.Require(supporters.Distinct().Count() == supporters.Length, Result.SupporterDuplicate);
        call.Require(!members.Intersect(supporters).Any(), Result.SupporterInParty);
        call.Require(form.hero < 1 || call.Player.ownedCard.Contains(form.hero), Result.NotHaveCards);
        var cost = members.Sum(card => call.World.Characters[card.id].cost) + supporters.Sum(card => call.World.Characters[card.id].sup_cost);
        call.Require(cost <= call.Player.user.costMax, Result.OverPartyCost);
        return form;

        void Fill(long[] sent, long[] slots)
        {
            call.Require(sent.Length <= slots.Length, Result.OverFormMax);
            sent.CopyTo(slots, 0);
        }
    }

    static void Put(List<Formation> forms, int number, Formation form)
    {
        while (forms.Count <= number)
            forms.Add(new());
        forms[number] = form;
    }

    static OwnedCard Card(Call call, long idx) => call.Player.Card(idx) ?? throw new Refusal(Result.InvalidCardIndex);

    static int Slot(Call call, int number)
    {
        call.Require(number is >= 0 and < 4, Result.WrongFormat);
        return number;
    }

    readonly record struct WeaponChange(long idx, int no);
}

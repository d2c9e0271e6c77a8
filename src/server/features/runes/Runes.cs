/*
 * Lets players trade whetstones and gold for runes and set them into a weapon. Draw turns the
 * stones into points, the points into a table and the table into runes, which it leaves in
 * Player.looseRunes. Displace fills the same field when an evolved weapon has less room. Set then
 * picks from the loose runes and those already in the weapon, and clears the field. There is one
 * such field per player, so a later draw or displacement replaces what was waiting.
 */
namespace Veylorn.Server;

/// <summary>Runes are drawn for a full rune weapon, and wait, over any restart, until the player has set them or given them up.</summary>
public sealed class Runes : Feature
{
    const int Price = 300_000, Drawn = 3, SpecialType = 5, EveryKind = 7, VeteransWeapon = 42;

    /// <summary>How often a draw on nothing but the plainest stones brings no rune.</summary>
    const int BlankPercent = 50;

    /// <summary>What a whetstone counts, by its rarity.</summary>
    static readonly (int Fitting, int Other)[] Points = [(3, 1), (3, 1), (12, 4), (30, 10), (30, 10)];

    /// <summary>
    /// Sorted from the most points down, because Draw takes the first row that the points reach:
    /// 100 points pass over 300 and 120 and land on 80.
    /// </summary>
    static readonly (int Points, int Lowest, int Highest, int SpecialPercent)[] Tables = [(300, 3, 4, 15), (120, 2, 4, 8), (80, 1, 4, 4), (40, 1, 3, 0), (30, 1, 2, 0)];

    public override void Map(Routes routes)
    {
        routes.Changes("/weapon/lot_rune", Draw);
        routes.Changes("/weapon/set_rune", Set);
        routes.Changes("/weapon/reset_rune", static call => call.Player.looseRunes = null);
    }

    public override void TellAll(Call call) => Tell(call);

    public override void Prepare(Call call, PreparedAccount account)
    {
        // The weapon comes with its highest values, so it already meets what Draw demands.
        if (account.is_veteran && call.World.RuneWeapons.GetValueOrDefault(VeteransWeapon) is { } row)
            call.Player.card[0].weaponReserve[^1] = new() { weaponid = row.id, weaponAttack = row.attackMax, weaponCritical = row.criticalMax, weaponGuard = row.guardMax };
    }

    /// <summary>After an evolution: the runes for which the new weapon has no room come loose, and may be swapped in.</summary>
    public static void Displace(Call call, OwnedCard before, OwnedCard card, int slot)
    {
        var (old, weapon) = (before.weaponReserve[slot].rune_list, card.weaponReserve[slot]);
        var room = call.World.RuneWeapons.GetValueOrDefault(weapon.weaponid)?.runeMax ?? 0;
        weapon.rune_list = [.. old.Take(room)];
        // Of three old runes and room for two, the first two stay and the third comes loose. A
        // weapon that takes no runes at all leaves nothing to swap, so nothing is offered.
        if (room == 0 || old.Length <= room)
            return;
        call.Player.looseRunes = new(card.idx, slot, old[room..], before);
        Tell(call);
    }

    static void Draw(Call call)
    {
        var (card, slot, row) = Target(call);
        var weapon = card.weaponReserve[slot];
        // The three values must have reached their maximum before a weapon may receive runes.
        call.Require(weapon.weaponAttack >= row.attackMax && weapon.weaponCritical >= row.criticalMax && weapon.weaponGuard >= row.guardMax, Result.NoRuneWeapon);
        var (points, isPlain) = (0L, true);
        foreach (var (id, count) in call.Json<Dictionary<int, int>>("im"))
        {
            var stone = call.World.RuneStones.GetValueOrDefault(id);
            call.Require(stone is { rarity: >= 1 and <= 5 } && count > 0, Result.WrongFormat);
            Rewards.PayItem(call, id, count);
            // Rarity 1 to 5 was checked above and maps to index 0 to 4. Ten fitting stones of
            // rarity 3 give 120 points, ten others 40.
            var (fitting, other) = Points[stone!.rarity - 1];
            points += (long)count * (stone.type == row.type || stone.type == EveryKind ? fitting : other);
            // A single stone above rarity 1 spares the whole draw from the chance of a blank.
            isPlain &= stone.rarity == 1;
        }
        var table = Array.Find(Tables, table => table.Points <= points);
        // Find returns a row of zeros when nothing matches, so fewer than 30 points, or no stones
        // at all, are refused here.
        call.Require(table.Points > 0, Result.RuneTableInvalid);
        Rewards.PayGold(call, Price);

        var drawn = isPlain && call.Random.Next(100) < BlankPercent ? 0 : Drawn;
        call.Player.looseRunes = new(card.idx, slot, [.. Enumerable.Range(0, drawn).Select(_ => DrawOne())], null);
        Tell(call);
        // A blank is told as an empty list first, since Tell sends nothing without loose runes,
        // and is then cleared because there is nothing to set.
        if (drawn == 0)
            call.Player.looseRunes = null;

        int DrawOne()
        {
            var isSpecial = call.Random.Next(100) < table.SpecialPercent;
            // An ordinary draw filters by grade alone. Each draw picks from the full pool, so a
            // rune can come up twice; an empty pool would throw on the next line.
            var pool = call.World.Runes.Values.Where(rune => isSpecial ? rune.type == SpecialType : rune.grade >= table.Lowest && rune.grade <= table.Highest).ToArray();
            return pool[call.Random.Next(pool.Length)].id;
        }
    }

    static void Set(Call call)
    {
        var (card, slot, row) = Target(call);
        var loose = call.Player.looseRunes;
        // Loose runes belong to one card and one slot, and can't be set anywhere else.
        call.Require(loose is not null && (loose.card, loose.slot) == (card.idx, slot), Result.RuneNotExist);
        int[] chosen = [.. call.All("rl").Select(id => (int)id)];
        List<int> offered = [.. card.weaponReserve[slot].rune_list, .. loose!.runes];
        // Remove takes out one copy at a time, so choosing the same rune twice needs two copies on
        // offer. Whatever is not chosen is lost once the choice is stored.
        foreach (var id in chosen)
            call.Require(offered.Remove(id), Result.RuneNotOffered);
        call.Require(chosen.Length <= row.runeMax, Result.TooManyRunes);
        call.Require(chosen.Count(id => call.World.Runes[id].type == SpecialType) <= 1, Result.TooManySpecialRunes);
        (card.weaponReserve[slot].rune_list, call.Player.looseRunes) = (chosen, null);
    }

    static (OwnedCard Card, int Slot, RuneWeaponRow Row) Target(Call call)
    {
        // Exactly one card index must be given. The slot falls back to the weapon in use.
        var card = call.All("ba") is [var index] && call.Player.Card(index) is { type: 0 } found ? found : throw new Refusal(Result.NotHaveCards);
        var slot = call.Int("wn", card.currentWeapon);
        call.Require(slot is >= 0 and < OwnedCard.WeaponSlots, Result.WrongFormat);
        return (card, slot, call.World.RuneWeapons.GetValueOrDefault(card.weaponReserve[slot].weaponid) ?? throw new Refusal(Result.NoRuneWeapon));
    }

    static void Tell(Call call)
    {
        if (call.Player.looseRunes is not { } loose || call.Player.Card(loose.card) is not { } card)
            return;
        // Displaced runes are told together with the card before its evolution, drawn ones without
        // it.
        call.Answer.Add(NodeType.RuneDraw, Proc.Replace, loose.evolvedFrom is null
            ? new { new_card = card, lot_rune = loose.runes, weapon_number = loose.slot }
            : new { card_list = loose.evolvedFrom, new_card = card, rest_rune = loose.runes, weapon_number = loose.slot });
    }
}

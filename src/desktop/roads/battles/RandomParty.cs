/*
 * Draws a party for the server's current player from a shuffled list of their cards, filling the
 * main places first and then the reserves. Each candidate is put into the form and kept only if
 * RuleServer.Allows accepts the whole; those kept are given random strength and perhaps a weapon.
 * The changes go to the player in memory, which Begin replaces from its saved state.
 */
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>Anybody with anything, as far as the rules let them set out together.</summary>
sealed class RandomParty(RuleServer server, Random random)
{
    const int SpecialRune = 5, MostTries = 60;

    GameWorld World => server.World;

    /// <summary>One to six, who become the player's first party.</summary>
    public Formation Muster(EntryLimits.Rule[] rules)
    {
        // Has to be set before the loop, because Allows also checks what the party costs.
        var player = server.Player;
        // Money buys any party in the end.
        player.user.costMax = 999;
        OwnedCard[] cards = [.. player.card.Where(static card => card.type == 0).DistinctBy(static card => card.id)];
        random.Shuffle(cards);
        var (form, main, sub) = (new Formation(), random.Next(1, Formation.MainSlots + 1), random.Next(3));
        var next = 0;
        for (var tries = 0; tries < MostTries && tries < cards.Length && next < main + sub; tries++)
        {
            // With two main places wanted, next 0 and 1 go to main, and next 2 becomes reserve 0.
            var (members, supporters, slot) = next < main ? (form.main, form.supMain, next) : (form.sub, form.supSub, next - main);
            members[slot] = cards[tries].idx;
            if (!server.Allows(form, rules))
            {
                // -1 marks an empty place. As next stays, the following card tries the same one.
                members[slot] = -1;
                continue;
            }
            Equip(cards[tries]);
            // Supporters are taken from the far end of the shuffled cards, members from the front:
            // next 0 takes the last card, next 1 the one before it.
            if (random.Next(3) == 0)
                supporters[slot] = cards[^(1 + next)].idx;
            next++;
        }
        if (random.Next(3) == 0 && player.card.Find(static card => card.expansion is not null) is { } hero)
            form.hero = hero.id;
        player.forms[0] = form;
        return form;
    }

    /// <summary>From a beginner's bare hands to more than anybody could have.</summary>
    void Equip(OwnedCard card)
    {
        // The exponent runs from -1.3 to 0.7, so the factor lies between about 0.05 and 5: 1000 hp
        // become 50 to 5000. At least 1 remains.
        var strength = MathF.Pow(10, random.NextSingle() * 2 - 1.3f);
        (card.hp, card.atk) = (Math.Max(1, (int)(card.hp * strength)), Math.Max(1, (int)(card.atk * strength)));
        var kind = World.ForgedWeapons.GetValueOrDefault(World.Characters[card.id].weaponid)?.type;
        if (random.Next(2) == 0 || World.ForgedWeapons.Values.Where(weapon => weapon.type == kind).ToArray() is not { Length: > 0 } weapons)
            return;
        var weapon = weapons[random.Next(weapons.Length)];
        var runes = World.Runes.Values.Where(static rune => rune.type != SpecialRune).ToArray();
        // Goes into the slot of the current weapon, so it is the one carried. Next excludes its
        // upper bound, hence the + 1 to reach each maximum. GetItems may draw the same rune twice.
        card.weaponReserve[card.currentWeapon] = new()
        {
            weaponid = weapon.id, weaponAttack = random.Next(weapon.attackMax + 1), weaponCritical = random.Next(weapon.criticalMax + 1), weaponGuard = random.Next(weapon.guardMax + 1),
            rune_list = [.. random.GetItems(runes, random.Next(weapon.runeMax + 1)).Select(static rune => rune.id)],
        };
    }
}

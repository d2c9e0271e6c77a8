/*
 * Strengthens, replaces and restyles the weapons in a card's reserve slots, paid for with stones,
 * weapon cards and gold. Grow picks Whet or Evolve by the fields sent, while the two skin paths
 * find their slot through SkinSlot. Evolve and AddSkin both spend their card in TakeWeaponCard
 * before most rules are tested. That order holds because a Refusal discards all that the request
 * changed, so a check may follow a payment.
 */
using System.Text.Json;

namespace Veylorn.Server;

/// <summary>What is done to the weapon in one slot of a card: whetting, evolution, and another look.</summary>
public sealed class Forge : Feature
{
    const int AnyKind = 7, NoEvolution = 4, MostStones = 10, GoldPerRank = 5000, SkinPrice = 500_000, VeteransCards = 3;

    /// <summary>What is left of a whetstone's chance, for each ten points that the weapon has.</summary>
    static readonly float[] ChanceLeft = [1, 0.8f, 0.6f, 0.3f, 0.2f, 0.1f];

    public override void Map(Routes routes)
    {
        routes.Changes("/weapon/skin_add", AddSkin);
        // Costs nothing, and succeeds also when no skin is worn.
        routes.Changes("/weapon/skin_remove", call => SkinSlot(call).Slot.skin_id = 0);
    }

    /// <summary>
    /// Compares counts with the state before the request: only a gain sets the time, and a card
    /// missing there counts as 0. Spending leaves the time as it was.
    /// </summary>
    public override void OnChange(Call call, Player before)
    {
        foreach (var (id, count) in call.Player.weaponItem)
            if (count > before.weaponItem.GetValueOrDefault(id))
                call.Player.weaponItemTime[id] = call.Now;
    }

    public override void Prepare(Call call, PreparedAccount account)
    {
        // The filter ignores the id, so a veteran gets all cards and others none. TryAdd leaves a
        // count that is already there, even 0.
        foreach (var id in call.World.Evolutions.Keys.Where(_ => account.is_veteran))
            call.Player.weaponItem.TryAdd(id, VeteransCards);
    }

    /// <summary>A request to grow that names a slot.</summary>
    public static void Grow(Call call, OwnedCard card)
    {
        // An absent "wn" means slot 0 here, whereas SkinSlot refuses it.
        var number = call.Int("wn");
        call.Require(number is >= 0 and < OwnedCard.WeaponSlots, Result.WeaponSlotWrong);
        call.Require(call.Text("mt") is null, Result.ItemCannotUse);
        if (call.Text("wi") is null)
            Whet(call, card, card.weaponReserve[number]);
        else
            Evolve(call, card, number);
    }

    /// <summary>A point for each full hundred percent, and the rest as a chance of one more. A failure is paid for too.</summary>
    static void Whet(Call call, OwnedCard card, OwnedWeapon slot)
    {
        // The points are summed once, before any is added, so price and chance both rest on the
        // old strength.
        var (weapon, points) = (WeaponOf(call, slot), slot.weaponAttack + slot.weaponCritical + slot.weaponGuard);
        var (sum, stones) = (0f, 0L);
        foreach (var (id, count) in Cards.Counted(call, "im"))
        {
            var stone = call.World.Whetstones.GetValueOrDefault(id) ?? throw new Refusal(Result.ItemCannotUse);
            Rewards.PayItem(call, id, count);
            // A stone of another type than the weapon counts half, unless its type is AnyKind.
            sum += stone.success_rate * (stone.type == AnyKind || stone.type == weapon.type ? 1 : 0.5f) * count;
            stones += count;
        }
        // Also refuses an empty "im", which leaves the count at 0, and a weapon with all three
        // strengths at their caps.
        call.Require(stones is > 0 and <= MostStones && Unfinished(slot, weapon).Length > 0, Result.ItemCannotUse);
        // Three stones on a weapon with 23 points, for a character of rarity 4, cost 3 * (23 * 50
        // + 100) * 4 = 15000.
        Rewards.PayGold(call, stones * (points * 50 + 100) * call.World.Characters[card.id].rarity);

        // In the order and the precision of the client's preview.
        var percent = (int)(sum * ChanceLeft[Math.Min(points / 10, ChanceLeft.Length - 1)] * 100);
        // Five matching stones of rate 0.5 on a weapon below 10 points give 250 percent: two
        // points, and a third in half the cases. The open strengths are looked up anew for each
        // point, so none passes its cap; points left when all are full are lost.
        for (var left = percent / 100 + (call.Random.Next(100) < percent % 100 ? 1 : 0); left > 0 && Unfinished(slot, weapon) is [_, ..] open; left--)
            Strength(slot, open[call.Random.Next(open.Length)])++;
    }

    /// <summary>The strengths stay as far as the new weapon has room for them; the look goes.</summary>
    static void Evolve(Call call, OwnedCard card, int number)
    {
        // The copy must be deep and made first, since the slot is changed in place and
        // Runes.Displace needs the earlier state too.
        var (chara, slot, before) = (call.World.Characters[card.id], card.weaponReserve[number], Copy(card));
        var (row, evolved) = TakeWeaponCard(call, Result.WeaponCardInvalid);
        call.Require(chara.master_flag != NoEvolution, Result.BaseDisabled);
        call.Require(!card.IsWeaponLocked(number), Result.WeaponLocked);
        call.Require(evolved.id != slot.weaponid, Result.WeaponIsSame);
        // Zeros are dropped first, so a list of nothing but zeros permits every character, as an
        // empty one does.
        call.Require(Allows([.. row.usable.Where(cid => cid > 0)], card.id), Result.WeaponNotUsable);
        call.Require(Allows(row.req_rarities, chara.rarity), Result.WeaponRarityUnmatched);
        call.Require(Allows(row.req_homes, chara.home), Result.WeaponHomeUnmatched);
        call.Require(Allows(row.req_jobs, chara.jobtype), Result.WeaponJobUnmatched);
        // Measured against the character's own weapon, not the one in the slot. If that has no
        // row, the null matches no type and the request is refused.
        call.Require(evolved.type == call.World.ForgedWeapons.GetValueOrDefault(chara.weaponid)?.type, Result.WeaponKindUnmatched);
        call.Require(WeaponOf(call, slot).rank >= row.rank_limit, Result.WeaponRankTooLow);
        // Rank 1 is free; rank 3 at rarity 4 costs 4 * 5000 * 2 = 40000.
        Rewards.PayGold(call, chara.rarity * GoldPerRank * (evolved.rank - 1));

        (slot.weaponid, slot.skin_id) = (evolved.id, 0);
        // An attack of 30 falls to 20 if the new cap is 20; lower values stay.
        foreach (var (i, max) in Caps(evolved).Index())
            Strength(slot, i) = Math.Min(Strength(slot, i), max);
        Runes.Displace(call, before, card, number);

        static bool Allows(int[] rule, int value) => rule.Length == 0 || rule.Contains(value);
        static OwnedCard Copy(OwnedCard card) => JsonSerializer.Deserialize<OwnedCard>(JsonSerializer.SerializeToUtf8Bytes(card, Answer.Json), Answer.Json)!;
    }

    static void AddSkin(Call call)
    {
        var (card, slot) = SkinSlot(call);
        var (weapon, (row, look)) = (WeaponOf(call, slot), TakeWeaponCard(call, Result.SkinInvalid));
        call.Require(look.id != weapon.id, Result.SkinIsOwnLook);
        call.Require(look.id != slot.skin_id, Result.SkinIsWorn);
        call.Require(weapon.runeMax > 0 && row is { usable: [], is_not_used_skin: false } && call.World.Characters[card.id].master_flag != NoEvolution, Result.SkinNotAllowed);
        call.Require(look.type == weapon.type, Result.SkinKindUnmatched);
        Rewards.PayGold(call, SkinPrice);
        slot.skin_id = look.id;
    }

    static (OwnedCard Card, OwnedWeapon Slot) SkinSlot(Call call)
    {
        var card = call.Player.Card(call.Int("ba")) is { type: 0 } found ? found : throw new Refusal(Result.InvalidCardIndex);
        return (card, card.weaponReserve.ElementAtOrDefault(call.Int("wn", -1)) ?? throw new Refusal(Result.SkinSlotWrong));
    }

    static (EvolutionRow Row, ForgedWeaponRow Weapon) TakeWeaponCard(Call call, Result unknown)
    {
        // Exactly one "wi" and no "im" may be sent. The key is tested here so that the lookup
        // below cannot fail.
        call.Require(call.All("wi").Length == 1 && call.Text("im") is null && call.World.Evolutions.ContainsKey(call.Int("wi")), unknown);
        var row = call.World.Evolutions[call.Int("wi")];
        Rewards.PayWeaponCards(call, row.id, 1);
        return (row, call.World.ForgedWeapons[row.evol_dst]);
    }

    static ForgedWeaponRow WeaponOf(Call call, OwnedWeapon slot) => call.World.ForgedWeapons.GetValueOrDefault(slot.weaponid) ?? throw new Refusal(Result.WeaponSlotWrong);
    static int[] Caps(ForgedWeaponRow weapon) => [weapon.attackMax, weapon.criticalMax, weapon.guardMax];
    static int[] Unfinished(OwnedWeapon slot, ForgedWeaponRow weapon) => [.. Caps(weapon).Index().Where(cap => Strength(slot, cap.Index) < cap.Item).Select(cap => cap.Index)];
    /// <summary>
    /// Returns a reference to the field, so callers can assign or increment it. The order must
    /// match Caps: 0 attack, 1 critical, anything else guard.
    /// </summary>
    static ref int Strength(OwnedWeapon slot, int which) => ref which == 0 ? ref slot.weaponAttack : ref which == 1 ? ref slot.weaponCritical : ref slot.weaponGuard;
}

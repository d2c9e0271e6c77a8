/*
 * Plays random growth on both sides and compares them. The client's tables are filled from the
 * server's own world, so a difference can only come from the rules. Each round makes a fresh
 * player and card, takes the client's view and preview of it, and then lets Ask run the server's
 * handler on the same player. The preview must come first, because the handler changes the card
 * and the player's items in place.
 */
using System.Text.Json;
using Microsoft.Extensions.Primitives;
using Veylorn.Server;
using static Veylorn.PanelArcanaBox;

namespace Veylorn.Tests;

/// <summary>What the growth screens promise is what the server does, for random cards and materials of the sample world.</summary>
public sealed class PreviewAgreementTests : RecordTest
{
    /// <summary>
    /// Plenty is more than a random choice can use up: Items takes at most three of a kind. The
    /// automatic selection gets it as the owned number.
    /// </summary>
    const int Rounds = 300, Plenty = 50;
    const long Wealth = 100_000_000;

    readonly GameWorld _world = new(Path.Combine(AppContext.BaseDirectory, "world"));
    /// <summary>
    /// One seeded source feeds the choices and the server's handlers, so a failing round comes back
    /// in the next run. An added or removed draw shifts all that follow.
    /// </summary>
    readonly Random _random = new(20);
    /// <summary>
    /// The last second before the week's end; CampaignFor takes the week's number from the same
    /// moment.
    /// </summary>
    readonly int _now = Calendar.Week(1_800_000_000).End - 1;

    Player _player = new();

    [Fact]
    public void Previews_confirmations_and_results_agree_with_the_server_to_the_digit()
    {
        DataManager.chara.FromJSONDictionary(Table(_world.Read("charainfo").ToJsonString()));
        DataManager.weapon.FromJSONDictionary(Table(_world.Read("weaponlist").ToJsonString()));
        Json.ReadRow(DataManager.config, Table(_world.Read("const").ToJsonString()));
        int[] people = [.. _world.Characters.Values.Where(row => !row.is_enemy && row.rarity > 0 && row.weaponid > 0).Select(row => row.cid)];
        // Five kinds of growth with 300 rounds each, 1500 in all.
        foreach (var growth in new[] { Feed, BreakLimit, Whet, Evolve, Sell })
            for (var round = 0; round < Rounds; round++)
            {
                _player = new() { item = { [ItemId.Gold] = Wealth } };
                foreach (var id in _world.MaterialCards.Keys)
                    (_player.item[id], _player.weaponItem[id]) = (Plenty, Plenty);
                // One round in four picks a character of the campaign, which random choice among
                // all people might seldom hit.
                growth(Card(Any(round % 4 == 0 ? _world.ExpCampaign.cids : people)));
            }
    }

    void Feed(OwnedCard card)
    {
        var manuals = Items(_world.CharaMaterials.Keys, CardType.CharaReinforce);
        var (before, campaign) = (Seen(card), CampaignFor(card));
        // Two rounds in three keep the random choice. The third hands the same kinds to the
        // automatic selection, which decides the numbers itself.
        var chosen = _random.Next(3) > 0 ? manuals : PanelCompose.AutoSetResourceList(before, manuals.Select(entry => entry.arcana.itemInfo!), campaign);
        Gain(card, chosen, breaks: 0, ("im", Counts(chosen)));
    }

    void BreakLimit(OwnedCard card)
    {
        // Each like is a further copy of the character, added to the player as a card of its own.
        // One to four are taken, but no more than the character's limit allows; with a limit of
        // zero the round ends without a request.
        var likes = Enumerable.Range(0, _world.Characters[card.id].limit_break).Take(_random.Next(1, 5)).Select(_ => new SelectedArcana(new(Seen(Card(card.id))), 1)).ToList();
        if (likes.Count > 0)
            Gain(card, likes, likes.Count, ("mt", likes.Select(entry => $"{entry.arcana.Idx}").ToArray()));
    }

    void Gain(OwnedCard card, List<SelectedArcana> chosen, int breaks, (string, StringValues) materials)
    {
        // Both are read before the request, as the server raises this very card. Without a
        // campaign the request names id 0.
        var (before, campaign) = (Seen(card), CampaignFor(card));
        var (level, rate) = GrowthPreview.After(before, PanelCompose.GetAddExp(before, chosen, campaign), breaks);

        Ask(Cards.Grow, ("ba", $"{card.idx}"), ("expup_id", $"{campaign?.id ?? 0}"), materials);

        var result = Seen(card).CreateCharaLvInfo(-1);
        Assert.Equal(PanelCompose.CalcNeedMoney(before, chosen), Spent);
        Assert.Equal((before.GetUpdateLv(level - before.lv, breaks), before.GetUpdateMaxLv(breaks)), (result.lv, result.maxlv));
        // At the highest level the bar counts as full, whatever rate the card itself reports.
        Assert.Equal(rate, result.lv == result.maxlv ? 1 : result.expRate);
    }

    void Whet(OwnedCard card)
    {
        var (number, weapon) = (_random.Next(4), Any([.. _world.ForgedWeapons.Values]));
        // Attack and critical start below their maxima and guard at zero, so there is room left
        // for whetting.
        var slot = card.weaponReserve[number] = new() { weaponid = weapon.id, weaponAttack = _random.Next(weapon.attackMax), weaponCritical = _random.Next(weapon.criticalMax) };
        var (before, stones, points) = (Seen(card), Items(_world.Whetstones.Keys, CardType.WeaponReinforce), slot.weaponAttack + slot.weaponCritical);
        var (percent, room) = (PanelWepCompose.GetWeaponSuccessRate(stones, before, number), weapon.attackMax + weapon.criticalMax + weapon.guardMax - points);

        Ask(Cards.Grow, ("ba", $"{card.idx}"), ("wn", $"{number}"), ("im", Counts(stones)));

        Assert.Equal(PanelWepCompose.CalcNeedMoney(before, stones, number), Spent);
        // A percentage above 100 promises whole points and a chance of one more: 250 allows 2 or
        // 3, while 300 allows exactly 3. The weapon's remaining room caps both ends.
        Assert.InRange(slot.weaponAttack + slot.weaponCritical + slot.weaponGuard - points, Math.Min(room, percent / 100), Math.Min(room, (percent + 99) / 100));
    }

    void Evolve(OwnedCard card)
    {
        var (before, number, reason) = (Seen(card), _random.Next(4), "");
        var row = Any(DataManager.weapon.evolve!);
        var isOffered = PanelWepEvolve.IsUsableWeaponCard(before, row, number, ref reason);

        // Refusals are part of the comparison: what the client doesn't offer, the server must
        // reject with exactly a Refusal. Another exception type fails the test, and so does a
        // request that passes unexpectedly.
        var refusal = Record.Exception(() => Ask(Cards.Grow, ("ba", $"{card.idx}"), ("wn", $"{number}"), ("wi", $"{row.id}")));

        Assert.Equal(isOffered ? null : typeof(Refusal), refusal?.GetType());
        if (isOffered)
            Assert.Equal((PanelWepEvolve.CalcNeedMoney(before, DataManager.weapon.get(row.evol_dst)), row.evol_dst), (Spent, card.weaponReserve[number].weaponid));
    }

    void Sell(OwnedCard card)
    {
        List<SelectedArcana> items = [.. Items(_world.CharaMaterials.Keys, CardType.CharaReinforce), .. Items(_world.Whetstones.Keys, CardType.WeaponReinforce)];
        var weapons = Items(_world.Evolutions.Keys, CardType.WeaponEvolve);
        // For a hero the round ends before any request is sent.
        if (_world.IsHero(card.id))
            return;
        var shown = PanelSell.CalcSellGoldRing([new(new(Seen(card)), 1), .. items, .. weapons]);

        Ask(Cards.Sell, ("c", $"{card.idx}"), ("im", Counts(items)), ("wim", Counts(weapons)));

        // Selling adds gold, so Spent is negative here and its sign is turned.
        Assert.Equal(shown, (-Spent, _player.Count((int)ItemCode.RING), _player.Count((int)ItemCode.SUPER_RING), _player.Count((int)ItemCode.DESTINY_BOOKMARK)));
    }

    long Spent => Wealth - _player.Count(ItemId.Gold);

    /// <summary>
    /// Sends the card through the server's JSON, as a client would get it. The result is a snapshot
    /// that later changes to the owned card don't reach. Without update its derived figures would
    /// not be computed.
    /// </summary>
    static CardInfo Seen(OwnedCard card)
    {
        var seen = Json.ReadRow<CardInfo>(Table(JsonSerializer.Serialize(new { card }, Server.Answer.Json)), "card")!;
        seen.update();
        return seen;
    }

    /// <summary>
    /// Writes ids with their numbers, as in {"91001":2}. An id that occurs twice would throw, so
    /// selections must list a kind once.
    /// </summary>
    static string Counts(List<SelectedArcana> items) => JsonSerializer.Serialize(items.ToDictionary(entry => entry.arcana.ID, entry => entry.selectedNum));

    T Any<T>(T[] choices) => choices[_random.Next(choices.Length)];

    CharaExpUpInfo? CampaignFor(OwnedCard card) =>
        _world.ExpCampaign.cids.Contains(card.id) ? new() { id = Calendar.Week(_now).Number, exp_rate = _world.ExpCampaign.exp_rate } : null;

    /// <summary>
    /// Starts below the highest level, since the upper bound of Next is exclusive, and adds less
    /// experience than next_exp asks for. The card thus has room to grow.
    /// </summary>
    OwnedCard Card(int cid)
    {
        var card = Growth.AddCard(_world, _player, cid, _random.Next(1, _world.Characters[cid].maxlv));
        Growth.AddExp(_world, card, _random.Next(card.next_exp));
        return card;
    }

    /// <summary>
    /// Shuffles the ids and takes one to three different kinds, with one to three pieces of each.
    /// </summary>
    List<SelectedArcana> Items(IEnumerable<int> ids, CardType kind) =>
        [.. ids.OrderBy(_ => _random.Next()).Take(_random.Next(1, 4)).Select(id => new SelectedArcana(new(new ArcanaItem(id, Plenty, kind)), _random.Next(1, 4)))];

    /// <summary>
    /// Calls the handler directly, without a network. A field that wasn't given is found as the
    /// default, empty value.
    /// </summary>
    void Ask(Action<Call> handler, params (string Name, StringValues Value)[] fields) =>
        handler(new(_world, 1, _player, _now, name => Array.Find(fields, field => field.Name == name).Value, _random));
}

/*
 * Builds new players and cards, and works out levels, strength and limits from exp. NewPlayer sets
 * the limits first, then adds the starting cards, items, places and quest. Cards and players count
 * exp differently: a card keeps its total in exp and has level, HP and ATK worked out from it
 * anew, while a player's disp_exp holds only what was gained since the last level. SetLimits must
 * run after each change of a player's level, as next_exp and the maxima follow from it.
 */
namespace Veylorn.Server;

/// <summary>Levels of players and characters, and what a new one of either has.</summary>
public static class Growth
{
    const int LevelsPerLimitBreak = 5;

    public static Player NewPlayer(GameWorld world, int now)
    {
        var start = world.Newcomer;
        var player = new Player
        {
            user = { tutorial = start.tutorial, soulStone = start.stones, stmRefillTime = now, pwrRefillTime = now },
            forms = [new Formation()],
            phrases = [.. new[] { 1, 2, 50001 }.Select(id => new EarnedPhrase { group_id = world.Phrases[id].group_id, phrase_id = id })],
            plates = [new EarnedPlate { group_id = world.Plates[1].group_id, plate_id = 1 }],
        };
        // Comes before the items, because Rewards.Give compares the number of cards with cardMax,
        // which is set here.
        SetLimits(world, player);
        foreach (var card in start.cards)
            AddExp(world, AddCard(world, player, card.cid, card.lv), card.exp);
        // The first starting cards, in their order, fill the first formation. Cards that come with
        // the items below are too late for a slot.
        player.card.Take(Formation.MainSlots).Select(card => card.idx).ToArray().CopyTo(player.forms[0].main, 0);
        foreach (var item in start.items)
            Rewards.Give(world, player, item);
        foreach (var place in start.places)
            Quests.Open(player, place.areaId, place.placeId);
        if (start.first_quest > 0)
            Quests.Offer(world, player, start.first_quest);
        return player;
    }

    /// <summary>
    /// Doesn't check for room in the card box; Rewards.Give does that before it calls.
    /// </summary>
    public static OwnedCard AddCard(GameWorld world, Player player, int cid, int level = 1)
    {
        var card = NewCard(world, cid, level);
        (card.idx, card.IsUnmet) = (++player.lastCard, Meetings.IsDue(world, player, cid));
        card.skillid = Known(world, player, cid);
        player.card.Add(card);
        if (!player.ownedCard.Contains(cid))
            player.ownedCard.Add(cid);
        return card;
    }

    /// <summary>A card knows all of its character's abilities except those that a quest has yet to teach, unless it was sold with them.</summary>
    public static void Learn(GameWorld world, Player player, OwnedCard card) => card.skillid = Known(world, player, card.id, card.skillid ?? []);

    /// <summary>At each login: an update may have given the characters other abilities than their cards were saved with.</summary>
    public static void LearnAll(GameWorld world, Player player)
    {
        foreach (var card in player.card.Where(static card => card.type == 0))
            Learn(world, player, card);
    }

    /// <summary>
    /// An ability is held back by its position in skillid, not by its id. With abilities 11, 12 and
    /// 13 and an unfinished quest for idx 2, the result is 11 and 12; if had contains 13, it is all
    /// three.
    /// </summary>
    public static int[] Known(GameWorld world, Player player, int cid, params int[] had)
    {
        var ahead = world.Lessons[cid].Where(quest => !player.finished.Contains(quest.quest_id)).Select(static quest => quest.append_skill!.idx).ToArray();
        return [.. world.Characters[cid].skillid.Where((skill, at) => !ahead.Contains(at) || had.Contains(skill))];
    }

    public static OwnedCard NewCard(GameWorld world, int cid, int level)
    {
        var row = world.Characters[cid];
        var card = new OwnedCard
        {
            id = cid,
            sellPrice = world.IsHero(cid) ? 0 : 100 * row.rarity,
            skillid = row.skillid,
            skilllv = [.. row.skillid.Select((skill, at) => skill < 0 ? -1 : at == 0 ? 1 : 0)],
        };
        card.FillWeaponSlots(row.weaponid);
        // One more than the level needs, because a card must have passed the mark.
        AddExp(world, card, level < 2 ? 0 : Curve(world, row)[level - 2] + 1);
        return card;
    }

    public static void AddExp(GameWorld world, OwnedCard card, int exp)
    {
        var row = world.Characters[card.id];
        var curve = Curve(world, row);
        // The curve's length also bounds the level, or curve[cap - 1] could run past its end.
        var cap = Math.Min(HighestLevel(row, card.limit_break), curve.Length);
        // Exp stops at the threshold of the cap, and what goes beyond is lost. With thresholds
        // 100, 250 and 450, a total of 100 is still level 1, and 101 is level 2, shown as 1 of
        // 150.
        card.exp = Math.Min(card.exp + exp, curve[cap - 1]);
        card.lv = Math.Min(1 + curve.Count(needed => card.exp > needed), cap);
        var reached = card.lv < 2 ? 0 : curve[card.lv - 2];
        (card.disp_exp, card.next_exp) = (card.exp - reached, curve[card.lv - 1] - reached);
        (card.hp, card.atk) = (Grown(row.inihp), Grown(row.iniap));

        // A limit that was broken is worth a level.
        int Grown(int first) => first + first * world.Levels.growth * (card.lv - 1 + card.limit_break) / 100;
    }

    public static int HighestLevel(CharacterRow row, int limitBreaks) => row.maxlv + LevelsPerLimitBreak * limitBreaks;

    /// <summary>A new level fills the AP up.</summary>
    public static void AddExp(GameWorld world, Player player, int exp, int now)
    {
        var user = player.user;
        var before = user.lv;
        user.disp_exp += exp;
        // SetLimits renews next_exp before the next test, so one gain can bring several levels:
        // 250 exp against 100 and then 120 leaves 30, two levels up. At the highest level exp goes
        // on piling up.
        while (user.disp_exp >= user.next_exp && user.lv < world.Levels.max_lv)
        {
            user.disp_exp -= user.next_exp;
            user.lv++;
            SetLimits(world, player);
        }
        if (user.lv > before)
            user.stmRefillTime = now;
    }

    /// <summary>
    /// Entry n, counted from 0, is the total exp that a card must exceed to reach level n + 2.
    /// </summary>
    static int[] Curve(GameWorld world, CharacterRow row) => world.Levels.curves[row.exp_type];

    public static void SetLimits(GameWorld world, Player player)
    {
        var (levels, user) = (world.Levels, player.user);
        var gained = user.lv - 1;
        user.next_exp = levels.first_exp + levels.more_exp * gained;
        user.staminaMax = levels.ap + levels.ap_step * gained + StoryBuffs.Sum(world, player, StoryBuffs.ActionPoints);
        user.costMax = levels.cost + levels.cost_step * gained;
        user.friendMax = levels.friends + StoryBuffs.Sum(world, player, StoryBuffs.Friends);
        user.powerMax = levels.souls;
        // Never lowers a card box that is already larger.
        user.cardMax = Math.Max(user.cardMax, world.Constants.init_card_max);
    }
}

public sealed partial class GameWorld
{
    /// <summary>By character, the quests that teach them an ability.</summary>
    public ILookup<int, QuestRow> Lessons =>
        field ??= Quests.Values.Where(static quest => quest.append_skill is not null).ToLookup(static quest => quest.append_skill!.cid);
}

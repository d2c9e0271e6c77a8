/*
 * Lets players fetch room pieces that belong to the characters they own. Kinds pairs the key of
 * each piece with its condition, and player.goods remembers under that key who has been served.
 * OpenOne fetches one piece and OpenAll whatever is due for all owned versions of a character;
 * both record through Fetch and then tell the client what is owned.
 */
namespace Veylorn.Server;

/// <summary>The four pieces for the room that each version of a character brings. They can be fetched before the room is open.</summary>
public sealed class CharaGoods : Feature
{
    const int TapestryFavor = 150, VeteranGoods = 3;

    /// <summary>
    /// The keys are also those of player.goods, so renaming one would lose sight of what was
    /// fetched under it. The first figure asks for half the limit breaks, rounded down: 2 of 5.
    /// </summary>
    static readonly (string Key, Func<Call, CharacterRow, bool> IsMet)[] Kinds =
    [
        ("tapestry", static (call, row) => FavorLevel(call, row.cid) >= TapestryFavor),
        ("figure1", static (call, row) => HasLimitBreaks(call.Player, row.cid, row.limit_break / 2)),
        ("figure2", static (call, row) => HasLimitBreaks(call.Player, row.cid, row.limit_break)),
        ("portrait1", static (call, row) => Biographies.IsComplete(call.World, call.Player, call.World.SourceOf(row.cid))),
    ];

    public override void Map(Routes routes)
    {
        routes.Changes("/interior_shop/open_chara_interior", OpenOne);
        routes.Changes("/interior_shop/open_chara_interior_all", OpenAll);
    }

    /// <summary>Something to put on a stand and on the wall.</summary>
    public override void Prepare(Call call, PreparedAccount account)
    {
        // No condition is tested here, and a character in both lists is simply recorded once.
        foreach (var cid in call.Player.ownedCard.TakeLast(account.is_veteran ? VeteranGoods : 0).Concat(account.goods))
            foreach (var kind in Kinds)
                Fetch(call.Player, kind.Key, cid);
    }

    static void OpenOne(Call call)
    {
        var cid = call.Int("cid");
        // Without a match, Find returns a default tuple whose key is null. The key is taken from
        // the table, not from the request, so other casing cannot open a second record.
        var (key, isMet) = Array.Find(Kinds, kind => kind.Key.Equals(call.Text("t"), StringComparison.OrdinalIgnoreCase));
        call.Require(key is not null, Result.WrongFormat);
        // Ownership comes first, so the condition is tested only for characters the player has.
        call.Require(call.Player.ownedCard.Contains(cid) && isMet(call, call.World.Characters[cid]), Result.GroupExpansionUnreached);
        call.Require(Fetch(call.Player, key!, cid), Result.GoodsReceived);
        Interior.TellOwned(call);
    }

    static void OpenAll(Call call)
    {
        // Here cid names the source character, while in OpenOne it is the version itself.
        var (source, isAny) = (call.Int("cid"), false);
        foreach (var cid in call.Player.ownedCard.Where(cid => call.World.SourceOf(cid) == source))
            foreach (var kind in Kinds.Where(kind => kind.IsMet(call, call.World.Characters[cid])))
                isAny |= Fetch(call.Player, kind.Key, cid);
        call.Require(isAny, Result.NoGoodsToReceive);
        Interior.TellOwned(call);
    }

    /// <summary>
    /// Returns false if the piece was fetched before. It tests no condition, so that is left to the
    /// caller.
    /// </summary>
    static bool Fetch(Player player, string key, int cid)
    {
        player.goods.TryAdd(key, []);
        return player.goods[key].Add(cid);
    }

    /// <summary>
    /// One card must have all the breaks itself; those of several copies are not added up.
    /// </summary>
    static bool HasLimitBreaks(Player player, int cid, int count) => player.card.Exists(card => card.type == 0 && card.id == cid && card.limit_break >= count);

    static int FavorLevel(Call call, int cid) => Affection.LevelOf(call.Player.affection.GetValueOrDefault(call.World.SourceOf(cid)));
}

public sealed partial class PreparedAccount
{
    /// <summary>The characters whose goods the account has fetched.</summary>
    public int[] goods = [];
}

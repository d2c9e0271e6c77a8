namespace Veylorn;

// The characters that share their colour powers.
public sealed partial class daGroupExpansion
{
    /// <summary>A character version and whether the player has ever owned it.</summary>
    public sealed record OwnCharaPair(charaParameter CharaParam, bool IsOwn);

    /// <summary>Sources of the first generation whose place another version takes in the lists.</summary>
    public static readonly Dictionary<int, int> SrcV1CidFixedTabel = new() { [48] = 27, [2299] = 2206, [8186] = 7241, [8217] = 7507 };

    /// <summary>The source character and its variants: the leading one first, then by rarity.</summary>
    public static List<charaParameter> GetCharaListFromSrcCid(int srcCid)
    {
        if (DataManager.chara.get(srcCid) is not { } source)
            return [];
        var leader = LeaderOf(srcCid);
        return
        [
            .. (DataManager.chara.getListSrcID(srcCid) ?? [])
                .Select(DataManager.chara.get)
                .OfType<charaParameter>()
                .Prepend(source)
                .Distinct()
                .OrderBy(chara => chara.cid != leader)
                .ThenBy(chara => chara.rarity)
                .ThenBy(chara => chara.cid),
        ];
    }

    public static List<OwnCharaPair> GetOwnCharaPairListFromSrcCid(int srcCid) =>
    [
        .. GetCharaListFromSrcCid(srcCid)
            .Select(chara => new OwnCharaPair(chara, DataManager.user.player?.IsOwnedCard(chara.cid) ?? false)),
    ];

    /// <summary>The source characters of all that the player has ever owned, by home, then rarity.</summary>
    public static List<charaParameter> GetOwnedSrcCharaList() =>
    [
        .. (DataManager.user.player?.ownedCard ?? [])
            .Select(cid => DataManager.chara.get(LeaderOf(DataManager.chara.getSrcOrOwnCharaId(cid))))
            .OfType<charaParameter>()
            .Distinct()
            .OrderBy(chara => chara.home)
            .ThenBy(chara => chara.rarity)
            .ThenBy(chara => chara.cid),
    ];

    static int LeaderOf(int srcCid) => SrcV1CidFixedTabel.GetValueOrDefault(srcCid, srcCid);
}

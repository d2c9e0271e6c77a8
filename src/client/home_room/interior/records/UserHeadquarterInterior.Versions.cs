/*
 * Asks all versions of a character about their goods: one with something to receive is enough for
 * the first question, while the second needs every version to own everything.
 */
namespace Veylorn;

// The goods of a character in all its versions.
public sealed partial class UserHeadquarterInterior
{
    /// <summary>
    /// An id of 0 or less gives false before any lookup.
    /// </summary>
    public static bool IsReceivableCharaGoodsInVersions(int cid) => cid > 0 && Versions(cid).Exists(chara => chara.GetReceivableCharaGoodsNum() > 0);
    public static bool IsCharaGoodsAllOwnedInVersions(int cid) => cid > 0 && Versions(cid).TrueForAll(chara => chara.IsAllGoodsOwned());

    static List<charaParameter> Versions(int cid) => daGroupExpansion.GetCharaListFromSrcCid(DataManager.chara.getSrcOrOwnCharaId(cid));
}

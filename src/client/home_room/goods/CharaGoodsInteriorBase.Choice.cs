namespace Veylorn;

// The player chooses whom it shows: one of those whose goods they have fetched, any of them, or nobody.
public abstract partial class CharaGoodsInteriorBase
{
    const int Anybody = -1;

    int[] _lastSelectList = [];
    int _lastLoadTargetCID;

    /// <summary>Whose goods it takes; none for goods that offer no choice.</summary>
    protected virtual InteriorDefine.CharaGoodsType Kind => InteriorDefine.CharaGoodsType.None;

    protected virtual bool OffersBuddies => false;

    bool IsTargetListAddZero => Kind != InteriorDefine.CharaGoodsType.None;

    /// <summary>Leaves the choice in <see cref="TargetCID"/>, and the progress icon up for its loading.</summary>
    public IEnumerator SelectCIDCharaGoods()
    {
        var candidates = GetTargetCidList();
        var offered = DeleteCharaList(DeleteNoCharaIcon(candidates));
        if (offered.Length == 0 && !IsTargetListAddZero)
        {
            _loadErrorNo = LoadError.kNoSelectChara;
            yield break;
        }
        var window = Resources.Instantiate<PanelV3FavoriteWindow>(
            "2D/Prefab/Headquarters/InteriorMode/Panel_GoodsCharaSelect_Window", SeqHeadquarters.Instance?.NullCommonDialog);
        if (window is null)
            yield break;
        window.InitializeCharaGoodsInterior(offered, found =>
        {
            window.SetExMessage(candidates.Length == 0 ? "沒有能夠進行商品化的角色。\n[FFFF00]在列傳之間[-]開放商品化吧！" : "不存在該角色。");
            window.EnableExMessage(found.Length == 0);
            return PostFilterSortList(found);
        }, HideFavorite, IsTargetListAddZero);
        (int Cid, bool IsCancelled)? answer = null;
        window.BringIn((cid, isCancelled) => answer = (cid, isCancelled));
        while (answer is null)
            yield return null;
        if (answer.Value.IsCancelled)
            _loadErrorNo = LoadError.kCancel;
        else
            TargetCID = answer.Value.Cid;
        window.Dismiss(destroy: true);
        SequenceManager.ShowProgressIcon(true);
    }

    /// <summary>Without those who have no icon on the server.</summary>
    public static int[] DeleteNoCharaIcon(int[] ids) =>
        Array.FindAll(ids, static cid => DataManager.file.isServerFileExists("Card_Icon", CharacterFactory.GetCharaTextureNameIcon(cid)));

    /// <summary>Each buddy right after its partner.</summary>
    public static int[] AddListBuddy(int[] ids) =>
        [.. ids.SelectMany(static IEnumerable<int> (cid) => DataManager.chara.get(cid) is { buddyId: > 0 } chara ? [cid, chara.buddyId] : [cid])];

    /// <summary>Without those whom this kind can't show.</summary>
    protected virtual int[] DeleteCharaList(int[] ids) => ids;

    int[] GetTargetCidList() => IsTargetListAddZero ? [.. DataManager.headquarters.userInterior.GetCharaGoods(Kind).Distinct()] : [];

    int[] PostFilterSortList(int[] found)
    {
        _lastSelectList = OffersBuddies ? AddListBuddy(found) : found;
        return _lastSelectList.Length > 1 ? [Anybody, .. _lastSelectList] : _lastSelectList;
    }

    bool HideFavorite(int cid) => DataManager.chara.get(cid) is not { } chara || chara.IsBuddy() && GetGoodsType() != GoodsType.Tapestry;

    /// <summary>A draw brings another than the last one, if there is another.</summary>
    int Draw(int cid)
    {
        var others = Array.FindAll(_lastSelectList, other => other != _lastLoadTargetCID);
        (var pool, _lastSelectList) = (others.Length > 0 ? others : _lastSelectList, []);
        return cid < 0 && pool.Length > 0 ? pool[Rng.Range(0, pool.Length)] : cid;
    }
}

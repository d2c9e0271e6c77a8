using static Veylorn.CharaGoodsInteriorBase;

namespace Veylorn;

// The character on a figure, a portrait or a tapestry. The first of a piece's goods speaks for all.
public sealed partial class InteriorObject
{
    List<CharaGoodsInteriorBase> _goodsInteriorList = [];

    public CharaGoodsInteriorBase? Goods => _goodsInteriorList.FirstOrDefault();
    public bool IsCharaGoodsInterior => Goods is not null;

    /// <summary>Which switches make a difference for the character that it shows, and which are on.</summary>
    public bool IsChangeFormGoods => Goods?.IsChangeFormGoods() == true;
    public bool IsInvisibleGoods => Goods?.IsInvisibleGoods() == true;
    public bool IsSinglePortraitGoods => Goods?.IsSinglePortrait() == true;
    public bool IsInteriorChangeForm => Goods?.IsAttrFlag(GoodsAttr.kChangeForm) == true;
    public bool IsInteriorInvisible => Goods?.IsAttrFlag(GoodsAttr.kInvisible) == true;
    public bool IsInteriorSinglePortrait => Goods?.IsAttrFlag(GoodsAttr.kSinglePortrait) == true;

    /// <summary>How the last choice of a character has ended.</summary>
    public LoadError GoodsError { get; private set; }

    /// <summary>What its own bundle lacks: the entry's character, and the sounds of its scripts.</summary>
    public IEnumerator GoodsGimmickBundleLoadStart()
    {
        if (Entry.cid > 0)
            yield return GoodsLoadCID(Entry.cid, Entry.attr);
        yield return BundleInfo.ExecRequestBundleLoad();
    }

    public IEnumerator GoodsLoadCID(int cid, long attr)
    {
        foreach (var goods in _goodsInteriorList)
        {
            goods.SetAttr(attr);
            yield return goods.LoadDataRoutine(cid);

            // A draw is made once, for all of them.
            cid = goods.TargetCID;
        }
        (Entry.cid, Entry.attr) = (cid, attr);
    }

    public IEnumerator GoodsSelectDialog()
    {
        if (Goods is not { } first || InteriorEditManager.Instance is not { } editor)
            yield break;
        first.ClearError();
        (var hadBackKey, editor.EnableBackKey) = (editor.EnableBackKey, false);
        yield return first.SelectCIDCharaGoods();
        (editor.EnableBackKey, GoodsError) = (hadBackKey, first.GetLoadError());
        if (GoodsError == LoadError.kOK)
            yield return GoodsLoadCID(first.TargetCID, 0);
    }

    public IEnumerator GoodsChangeForm() => GoodsToggle(GoodsAttr.kChangeForm);
    public IEnumerator GoodsInvisible() => GoodsToggle(GoodsAttr.kInvisible);
    public IEnumerator GoodsSinglePortrait() => GoodsToggle(GoodsAttr.kSinglePortrait);

    /// <summary>Shows the same character with that attribute switched over.</summary>
    IEnumerator GoodsToggle(GoodsAttr attribute)
    {
        if (Goods is not { IsPlain: false } first)
            yield break;
        SequenceManager.ShowProgressIcon(true);
        first.XorAttrFlag(attribute);
        yield return GoodsLoadCID(first.TargetCID, first.GetAttr());
    }
}

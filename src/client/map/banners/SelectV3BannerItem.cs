/*
 * Reuses a fixed row of cells for the whole list: the cell at index 1 shows the current banner,
 * those beside it the neighbours. Arrows, flicks and the clock lead to Slide, which refills the
 * cells at once and shifts the row; OnFrame then glides the row back to 0. Initialize needs at
 * least one banner, because SetIndex wraps by the count.
 */
namespace Veylorn;

/// <summary>Shows one banner at a time, between its two neighbours, and slides on by itself. Its owner hears "OnTouchBanner".</summary>
public sealed class SelectV3BannerItem : Component, ITurning
{
    const float AUTO_FLICK_TIME = 5, SpringStrength = 13;

    [Ui] V3BannerItem[] _itemList;
    [Ui] SceneObject _row, _nullArrow;
    [Ui] Grid _gridIndexItem;
    [Ui] Flick _flickArea;

    readonly List<V3BannerIndexItem> _indexItemList = [];
    IReadOnlyList<BannerInfo> _bannerDataList = [];
    readonly BannerClock _clock = new(AUTO_FLICK_TIME);
    int _index;

    public void Initialize(SceneObject owner, IReadOnlyList<BannerInfo> banners, int startIndex, EventBannerManager manager)
    {
        (_bannerDataList, _nullArrow.Active) = (banners, banners.Count > 1);
        foreach (var cell in _itemList)
            cell.Initialize(owner, manager);
        while (_indexItemList.Count < banners.Count && Resources.Instantiate<V3BannerIndexItem>("2D/Prefab/Map/Ver3/Home/V3BannerIndexItem", _gridIndexItem.Object) is { } dot)
        {
            dot.Object.Name = $"{_indexItemList.Count:D3}_V3BannerIndexItem";
            _indexItemList.Add(dot);
        }
        _gridIndexItem.Reposition();
        SetIndex(startIndex);
    }

    // A swipe to the left asks for the next banner.
    protected override void OnCreate() => _flickArea.Flicked += way => Slide(-way);

    protected override void OnFrame()
    {
        if (_clock.IsDue(Object))
            Slide(1, byItself: true);
        // The decay doesn't depend on the frame rate: at 60 frames a second about 0.81 of the
        // offset is left after a frame. Below 1 it snaps to 0, which ends the glide.
        if (_row.LocalX != 0)
            _row.LocalX = Math.Abs(_row.LocalX) < 1 ? 0 : _row.LocalX * MathF.Exp(-SpringStrength * Time.Delta);
    }

    void SetIndex(int index)
    {
        _index = Wrapped(index);
        for (var cell = 0; cell < _itemList.Length; cell++)
            _itemList[cell].SetBannerInfo(_bannerDataList[Wrapped(_index + cell - 1)]);
        for (var dot = 0; dot < _indexItemList.Count; dot++)
            _indexItemList[dot].Initialize(current: dot == _index);
    }

    /// <summary>
    /// Adding the count first keeps -1 from staying negative: with 4 banners, -1 becomes 3 and 4
    /// becomes 0. It holds down to minus the count.
    /// </summary>
    int Wrapped(int index) => (index + _bannerDataList.Count) % _bannerDataList.Count;

    /// <summary>The row jumps so that the old banner is still in view, and glides home from there.</summary>
    void Slide(int step, bool byItself = false)
    {
        _clock.Restart(byItself && _bannerDataList.Count > 1);
        if (_bannerDataList.Count < 2)
            return;
        SetIndex(_index + step);
        // If the outer cells sit at -600 and 600, a step of 1 puts the row at 600, so the old
        // banner, now in the cell at -600, is still seen at 0.
        _row.LocalX = step * _itemList[^1].Object.LocalX;
    }

    bool ITurning.IsUnseen => _clock.IsUnseen;

    void ITurning.TurnBack()
    {
        _clock.Restart();
        SetIndex(_index - 1);
        _row.LocalX = 0;
    }

    void OnTapLeft() => OnTapArrow(-1);
    void OnTapRight() => OnTapArrow(1);

    void OnTapArrow(int step)
    {
        Sfx.Play("SE_TOUCH");
        Slide(step);
    }
}

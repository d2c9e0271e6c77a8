/*
 * Shows one board's targets on three pages and asks whether to take the one in the middle.
 * Initialize must run before BringIn, whose callback stays set until the player answers. Arrows
 * and flicks meet in FlickList, which refills the pages and slides the row; Ok, Cancel and the
 * back key meet in Answer. The owner then reads the choice from GetInfo.
 */
namespace Veylorn;

/// <summary>The targets of one board, turned page by page in a ring. Three pages are enough: the chosen one is always the middle.</summary>
public sealed class PanelTotalWarTargetDetailList : DialogBase
{
    const int ITEM_NUM = 3;

    [Ui] Grid _grid;
    [Ui] BoardFlick _flick;

    readonly List<PanelTotalWarTargetDetail> _itemList = [];
    PanelTotalWar _parent;
    TotalWarTargetInfo[] _group;
    Action<bool>? _callback;
    int _index;

    public TotalWarTargetInfo GetInfo() => _group[_index];

    public void Initialize(PanelTotalWar parent, TotalWarTargetInfo[] group, TotalWarTargetInfo target)
    {
        (_parent, _group, _flick.Flicked) = (parent, group, FlickList);
        for (var page = 0; page < ITEM_NUM; page++)
        {
            _itemList.Add(PanelTotalWar.Create<PanelTotalWarTargetDetail>("Panel_TotalWarTargetDetail", _grid.Object));
            _itemList[page].Object.Name = $"{page:D3}_Panel_TotalWarTargetDetail";
        }
        _grid.Reposition();
        SetIndex(Array.IndexOf(group, target));
    }

    public void BringIn(Action<bool> callback)
    {
        _callback = callback;
        BringIn();
        Sfx.Play("SE_IRAI_WINDOW_01");
    }

    void SetIndex(int index)
    {
        // Adding the length first keeps a step back from 0 in range: with four targets, (-1 + 4) %
        // 4 is 3. The group must hold at least one target, as its length is the divisor.
        _index = (index + _group.Length) % _group.Length;
        // Page 1 takes the index itself: at index 0 of four, the pages show targets 3, 0 and 1.
        foreach (var (page, item) in _itemList.Index())
            item.Initialize(_group[(_index + page - 1 + _group.Length) % _group.Length]);
    }

    void OnTapLeft() => FlickList(-1);
    void OnTapRight() => FlickList(1);

    void FlickList(int step)
    {
        if (_isPlayingTween || _parent.IsCommonDialog)
            return;
        SetIndex(_index + step);
        // The page that was read is a neighbour now, so the row jumps to it before it moves.
        _grid.Object.LocalX = step * _grid.CellWidth;
        SpringPanel.Begin(_grid.Object, _grid.Object.LocalPosition with { X = 0 });
        Sfx.Play("SE_TOUCH");
    }

    protected override bool TakesBackKey => _callback is not null && !_parent.IsCommonDialog;
    protected override void OnBackKey() => Answer(false, "SE_CANCEL");

    protected override void Ok() => Answer(true, "SE_FIX");
    protected override void Cancel() => Answer(false, "SE_IRAI_WINDOW_02");

    void Answer(bool goes, string sound)
    {
        if (_callback is not { } answer)
            return;
        // Cleared before the call, so a second tap finds no callback and cannot answer again.
        _callback = null;
        Sfx.Play(sound);
        answer(goes);
    }
}

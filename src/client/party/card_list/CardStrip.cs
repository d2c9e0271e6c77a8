namespace Veylorn;

/// <summary>A row of any number of cards that scrolls sideways across the screen, in a few cells that are filled again and again.</summary>
public sealed class CardStrip : Component
{
    public const int _itemNum = 13;

    const float CellScale = 0.88f, SCROLL_SPEED = 1200, NearEnd = 10, BarInset = 40;

    /// <summary>What the arrows take from each side, and how far from it they stand: in a frame on its edge.</summary>
    static readonly (float Room, float Inset) OnScreen = (38, 19), InFrame = (14, -4);

    /// <summary>A list that is scrolled drops the pictures that it has passed once it has loaded so many.</summary>
    const int TEXTURE_MAX = 30;

    [Ui] ScrollView _scrollView;
    [Ui] UIEndlessGrid _listRootChara;
    [Ui] Sprite _scrollBarBase;
    [Ui] SceneObject _noCardInfo;

    /// <summary>Left, then right.</summary>
    [Ui] SyncedClip[] _autoScrollBtn;

    readonly List<CardListItem> _listItems = [];

    (float Width, float Room) _fitted;
    int _count, _autoScrollDirection;

    public int Pitch { get => _listRootChara.itemWidth; set => _listRootChara.itemWidth = value; }

    /// <summary>Units at the screen's left edge that belong to something else; set before the first list.</summary>
    public float LeftMargin { get; set; }

    /// <summary>The width of a strip that lies in a frame; with 0 it takes the screen's.</summary>
    public float FrameWidth { get; set; }

    /// <summary>Off while something else needs the bundles that are loaded.</summary>
    public bool _resourceReleaseEnable = true;

    /// <summary>Off for an owner that has words of its own for an empty list.</summary>
    public bool TellsEmpty { get; set; } = true;

    public float BarY { set => _scrollBarBase.Object.LocalY = value; }

    /// <summary>How far it is scrolled; one that is set stays within the list.</summary>
    public float PositionX
    {
        get => _scrollView.Object.LocalX;
        set
        {
            _scrollView.MoveRelative(new(value - PositionX, 0, 0));
            _scrollView.RestrictWithinBounds(instant: true);
        }
    }

    public bool _isShowAutoScrollButton = true;
    public bool CanScroll { get => _scrollView.Enabled; set => _scrollView.Enabled = value; }

    /// <summary>The cells that show a card now.</summary>
    public IEnumerable<CardListItem> Cells => _listItems.Where(cell => cell.Object.Active);

    /// <param name="nameFormat">Of a cell's object, from its card's position.</param>
    /// <param name="fill">Gets a cell that knows its position, with whatever it showed before.</param>
    public void Show(int count, CardResourceManager cache, SceneObject owner, string nameFormat, Action<CardListItem> fill)
    {
        _count = count;
        FitToScreen();
        while (_listItems.Count < Math.Min(count, _itemNum))
        {
            var cell = CardListItem.Create(_listRootChara.Object);
            cell.Object.LocalScale = new(CellScale, CellScale, 1);
            cell.Initialize(cache, owner, memberData: null);
            _listItems.Add(cell);
        }
        _listItems.ForEach(cell => cell.SetCardInfo(null));
        if (_resourceReleaseEnable)
            cache.UnloadResouces(0, force: true);
        _noCardInfo.Active = TellsEmpty && count == 0;
        _listRootChara.Show<CardListItem>(count, (cell, index) =>
        {
            cell.Object.Name = StringUtil.IntToString(index, nameFormat);
            cell.SetIndex(index);
            fill(cell);
            if (_resourceReleaseEnable)
                cache.UnloadResoucesOther(TEXTURE_MAX);
        });
        OnFrame();
    }

    public CardListItem? CellAt(int index) => Cells.FirstOrDefault(cell => cell.GetIndex() == index);
    public void ScrollTo(int index) => _listRootChara.ScrollTo(index);
    public void ResetPosition() => _scrollView.ResetPosition();

    protected override void OnDisable() => _autoScrollDirection = 0;

    protected override void OnFrame()
    {
        FitToScreen();
        if (_autoScrollDirection != 0)
        {
            _scrollView.MoveRelative(new(_autoScrollDirection * SCROLL_SPEED * Time.RealDelta, 0, 0));
            _scrollView.RestrictWithinBounds(instant: true);
        }
        var (view, content) = (_scrollView.Panel.Clip, _scrollView.ContentBounds);
        _scrollBarBase.Object.Active = _scrollView.ShouldMoveHorizontally;
        var canMove = _isShowAutoScrollButton && _scrollBarBase.Object.Active;
        ShowArrow(_autoScrollBtn[0], 1, canMove && content.Min.X < view.Center.X - view.Size.X / 2 - NearEnd);
        ShowArrow(_autoScrollBtn[1], -1, canMove && content.Max.X > view.Center.X + view.Size.X / 2 + NearEnd);
    }

    /// <summary>One that is held stays, or it would never hear of the finger's leaving.</summary>
    void ShowArrow(SyncedClip arrow, int direction, bool hasMore) =>
        (arrow.Object.Active, arrow.IsHeld) = (hasMore || _autoScrollDirection == direction, _autoScrollDirection != 0);

    void OnPressLeft(bool isPressed) => Hold(isPressed ? 1 : 0);
    void OnPressRight(bool isPressed) => Hold(isPressed ? -1 : 0);

    void Hold(int direction)
    {
        _scrollView.StopSpring();
        _autoScrollDirection = CanScroll ? direction : 0;
    }

    void FitToScreen()
    {
        var width = FrameWidth > 0 ? FrameWidth : UiRoot.Current?.Size.X ?? 0;
        // Cards that don't all fit leave room for the arrows, which would else lie over the outer ones.
        var (arrowRoom, inset) = FrameWidth > 0 ? InFrame : OnScreen;
        var room = _count * Pitch > width - LeftMargin ? arrowRoom : 0;
        if ((width, room) == _fitted)
            return;
        var share = _scrollView.Position;
        _fitted = (width, room);
        var (panel, middle) = (_scrollView.Panel, LeftMargin / 2);
        (panel.ClipCenter, panel.ClipSize) = (new(middle, 0), panel.ClipSize with { X = width - LeftMargin - 2 * room });
        (_autoScrollBtn[0].Object.LocalX, _autoScrollBtn[1].Object.LocalX) = (LeftMargin - width / 2 + inset, width / 2 - inset);
        (_scrollBarBase.Object.LocalX, _noCardInfo.LocalX) = (middle, middle);
        _scrollBarBase.Width = (int)(width - LeftMargin - 2 * BarInset);
        _scrollBarBase.Get<Collider>()?.Cover(_scrollBarBase);
        // A list that stood at one of its ends stays there when the window's width changes.
        _scrollView.SetPosition(share);
        _scrollView.InvalidateBounds();
    }
}

/*
 * Makes a button for each event, keeps one of them selected and reports a new choice to the
 * portal. BringIn must run before GetSelectedPortalEvent, and needs at least one event, because
 * the first button is the last resort for the selection. The arrows merely set a direction, which
 * OnFrame turns into movement while they are held.
 */
namespace Veylorn;

/// <summary>The portal's row of categories. The favourites stand beside it, and never scroll away.</summary>
public sealed class PanelPortalFooter : Component
{
    const float ScrollSpeed = 600;

    [Ui] ScrollView _scrollView;
    [Ui] Grid _menuGrid;
    [Ui] SceneObject _nullFavorite, _arrowL, _arrowR;

    readonly List<PortalFooterMenuItem> _items = [];
    PanelPortal _owner;
    PortalFooterMenuItem _selected;
    int _autoScrollDirection;

    public PortalEvent GetSelectedPortalEvent() => _selected.Event;

    public void BringIn(PanelPortal owner, int time, List<PortalEvent> events, PortalEvent.Category first)
    {
        _owner = owner;
        _items.ForEach(item => item.Object.DestroyNow());
        _items.Clear();
        foreach (var entry in events)
        {
            var holder = entry.category == PortalEvent.Category.favorite_quest ? _nullFavorite : _menuGrid.Object;
            var item = Resources.Instantiate<PortalFooterMenuItem>("2D/Prefab/Map/Ver3/Portal/PortalFooterMenuItem", holder)!;
            item.Initialize(entry, time, TapFooterButton);
            _items.Add(item);
        }
        _menuGrid.Reposition();
        SetSelectCategory(first);
    }

    protected override void OnFrame()
    {
        if (_autoScrollDirection != 0)
        {
            // At 0.02 seconds a frame this moves 12 units. The arrows keep their state until the
            // release.
            Scroll(_autoScrollDirection * ScrollSpeed * Time.Delta);
            return;
        }
        var scrolls = !SequenceManager.IsTutorial() && _scrollView.ShouldMoveHorizontally;
        (_arrowL.Active, _arrowR.Active) = (scrolls && _scrollView.IsScroll(towardsEnd: false), scrolls && _scrollView.IsScroll(towardsEnd: true));
    }

    void Scroll(float way)
    {
        if (way == 0)
            return;
        // The content moves against the way: towards the end means to the left.
        _scrollView.MoveRelative(new(-way, 0, 0));
        _scrollView.RestrictWithinBounds(instant: true);
    }

    /// <summary>Also scrolls its button into view.</summary>
    void SetSelectCategory(PortalEvent.Category category)
    {
        var fitting = _items.FindAll(item => item.Event.category == category);
        // Prefers the remembered kind within the category, then the category's first button, then
        // the first of all.
        SetSelect(fitting.Find(static item => item.Event.kind == DataManager.portal.FirstViewKind) ?? fitting.FirstOrDefault() ?? _items[0]);
        _scrollView.ResetPosition();
        // Moves just far enough from the start: LocalX 500, cell width 120 and a clip of 480 give
        // 140. A button that already fits gives 0. The favourites' button is outside the grid and
        // needs no scrolling.
        if (_selected.Object.Parent == _menuGrid.Object)
            Scroll(Math.Max(0, _selected.Object.LocalX + _menuGrid.CellWidth - _scrollView.Panel.ClipSize.X));
    }

    void SetSelect(PortalFooterMenuItem selected)
    {
        _selected = selected;
        _items.ForEach(item => item.SetSelect(item == selected));
    }

    void TapFooterButton(PortalFooterMenuItem item)
    {
        // The selected button is ruled out first, so tapping it again makes no sound.
        if (item == _selected || !_owner.TakesTap())
            return;
        SetSelect(item);
        // An event that ended while the portal was open is not stored as the first view.
        if (!item.Event.IsTimeValid(DataManager.getServerTime()))
        {
            _owner.CallPortalEventTimeEnd();
            return;
        }
        DataManager.portal.SetFirstView(item.Event.category, item.Event.kind);
        _owner.CallPortalEventUpdate(item.Event);
    }

    void OnPressScrollL() => _autoScrollDirection = -1;
    void OnPressScrollR() => _autoScrollDirection = 1;
    void OnReleaseScroll() => _autoScrollDirection = 0;
}

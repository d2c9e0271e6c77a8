/*
 * Lists the recipes in an endless grid and hands the chosen one back through a callback. Open
 * keeps the callbacks, and its first call builds the list; an accepted filter builds it anew.
 * Choosing and cancelling both go through Decide, which closes the dialog, and the closed callback
 * follows from TweenFinishClose. The filter panel works on the query that the model stores for
 * this list type.
 */
namespace Veylorn;

/// <summary>The recipes, of which one fills the slots in a tap.</summary>
public sealed class AlchemyRecipeDialog : DialogBase
{
    const PartyManager.ListType _filterListType = PartyManager.ListType.AlchemyWeapon;

    [Ui] UIEndlessGrid _recipePanel;
    [Ui] Label _normalNumLabel, _eventNumLabel;
    [Ui] Button _filterButton;
    [Ui] SceneObject _nullNoneLabel;

    ArcanaItemAccessor? _itemAccessor;
    Action<AlchemyRecipeData>? _selected;
    Action<ArcanaItem>? _showCardInfo;
    Action? _closed;
    PanelSortFilter? _panelFilter;

    PartyManager Model => field ??= new();

    public void Open(ArcanaItemAccessor owned, Action<AlchemyRecipeData> selected, Action<ArcanaItem> showCardInfo, Action closed)
    {
        var isFirst = _itemAccessor is null;
        (_itemAccessor, _selected, _showCardInfo, _closed) = (owned, selected, showCardInfo, closed);
        BringIn();
        if (isFirst)
            WeaponListFiltering();
    }

    public void SelectRecipe(AlchemyRecipeData recipe)
    {
        if (Decide("SE_TOUCH"))
            _selected?.Invoke(recipe);
    }

    /// <summary>
    /// This doesn't go through Decide, so the dialog isn't dismissed. The callback is handed to the
    /// fade instead of being called at once.
    /// </summary>
    public void ShowCardInfo(int cardId)
    {
        Sfx.Play("SE_TOUCH");
        SequenceManager.StartTransition(TransitionType.Fade, () => _showCardInfo?.Invoke(new(cardId, 1, CardType.WeaponEvolve)));
    }

    protected override void Cancel() => Decide("SE_CANCEL");

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        _closed?.Invoke();
    }

    protected override bool TakesBackKey => IsOpen();

    bool Decide(string sound)
    {
        // A tap during a tween is refused, so a quick second tap can't choose another recipe while
        // the dialog is closing.
        if (IsPlayingTween)
            return false;
        Sfx.Play(sound);
        Dismiss(destroy: false);
        return true;
    }

    void WeaponListFiltering()
    {
        var query = AlchemyRecipeList.InForce(Model.LoadQuery(_filterListType));
        // Headings need the event recipes in one run ahead of the normal ones. Sorting can mix the
        // two, so a sorted list has no headings, and neither has a filtered one.
        var (entries, hasSections) = (AlchemyRecipeList.Of(_itemAccessor!, query), !query.IsFiltered && !AlchemyRecipeList.IsSorted(query));
        (_eventNumLabel.Text, _normalNumLabel.Text) = ($"{entries.Count(entry => entry.IsEvent)}", $"{entries.Count(entry => !entry.IsEvent)}");
        _nullNoneLabel.Active = entries.Length == 0;
        SetFilterButtonColor(query);
        // A row begins a section if it is the first or if its kind differs from the row above.
        // With two event recipes and three normal ones, rows 0 and 2 carry headings.
        _recipePanel.Show<AlchemyRecipeItem>(entries.Length,
            (row, at) => row.Initialize(entries[at], _itemAccessor!, beginsSection: hasSections && (at == 0 || entries[at - 1].IsEvent != entries[at].IsEvent)));
    }

    void SetFilterButtonColor(CardQuery query) => _filterButton.SetLit(query.IsFiltered, PanelCommonEdge.SortOnSpriteName);

    void OnTapFilter()
    {
        Sfx.Play("SE_TOUCH");
        if (!_panelFilter)
            _panelFilter = PanelSortFilter.Create(Object, ExecFilterSort, Model, _filterListType);
        _panelFilter?.Open(Model.LoadQuery(_filterListType), isEnableEventAbility: DataManager.alchemyEvent.IsOpenEventAlchemyWeapon());
        // The dialog is hidden while the filter panel is up; ExecFilterSort brings it back
        // whichever way the panel is answered.
        _dialogRoot.Active = _filterCollider!.Enabled = false;
    }

    void ExecFilterSort(bool isAccepted)
    {
        _dialogRoot.Active = _filterCollider!.Enabled = true;
        if (isAccepted)
        {
            // Saved first, because WeaponListFiltering loads the query from the model and not from
            // the panel.
            Model.SaveQuery(_filterListType, _panelFilter!.GetQuery());
            WeaponListFiltering();
        }
        _panelFilter!.Dismiss();
    }
}

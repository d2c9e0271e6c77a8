/*
 * Fills a fixed set of fifteen cells with one page of a longer list and slides the page sideways.
 * Initialize must create the cells before SetData assigns characters, and a move started by
 * MoveToTargetPosX lasts until OnFinishTween or SetPosX ends it.
 */
namespace Veylorn;

/// <summary>One page of the biographies' list: five columns by three rows.</summary>
public sealed class BiographiesCharaList : Component
{
    public const int MaxItemNum = 15;

    [Ui] Grid _grid;
    [Ui] PositionTween _tween;

    readonly List<BiographiesCharaListItem> _biographiesCharaListItems = [];
    bool _isMoving;

    public void Initialize(Action<charaParameter> onTouchListItem)
    {
        _biographiesCharaListItems.Resize(MaxItemNum, "2D/Prefab/Biographies/Biographies_IconChara_1", _grid.Object);
        // A blank cell has no character, but its OnTouch returns before calling this, so Chara is
        // present here.
        foreach (var cell in _biographiesCharaListItems)
            cell.Initialize(touched => onTouchListItem(touched.Chara!));
        _grid.Reposition();
    }

    public void SetData(List<charaParameter> list, int page, bool showsFavor)
    {
        // Page 2, slot 3 takes entry 2 * 15 + 3 = 33. Slots past the end of the list become blank,
        // which also clears the character of an earlier page.
        foreach (var (slot, cell) in _biographiesCharaListItems.Index())
            if (list.ElementAtOrDefault(page * MaxItemNum + slot) is { } chara)
                cell.SetCharacter(chara, showsFavor);
            else
                cell.SetBlank();
        // Comes after the filling, because the marks are worked out from each cell's current
        // character.
        ResetInteriorRewardIcon();
    }

    public void ResetInteriorRewardIcon()
    {
        foreach (var cell in _biographiesCharaListItems)
            cell.SetInteriorRewardMarkActive(cell.Chara is { } chara && UserHeadquarterInterior.IsReceivableCharaGoodsInVersions(chara.cid));
    }

    public void RestartAnimationInteriorReword()
    {
        foreach (var cell in _biographiesCharaListItems)
            cell.RestartAnimationInteriorReword();
    }

    public bool IsMoving() => _isMoving;

    /// <summary>
    /// The tween is stopped before the position is set, so a move under way cannot carry the page
    /// off again.
    /// </summary>
    public void SetPosX(float x) => (_tween.Enabled, _isMoving, Object.LocalX) = (false, false, x);

    /// <summary>
    /// Only X differs between start and end; the other coordinates keep their present values.
    /// </summary>
    public void MoveToTargetPosX(float from, float to)
    {
        (_tween.From, _tween.To, _isMoving) = (Object.LocalPosition with { X = from }, Object.LocalPosition with { X = to }, true);
        _tween.Restart();
    }

    void OnFinishTween() => _isMoving = false;
}

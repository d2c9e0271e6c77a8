/*
 * Shows the cards about to be consumed or sold as a grid of tiles and lets the player take single
 * cards out before confirming. The Create methods go through Open, which copies the selection,
 * picks and lays out a grid, brings the window in and builds the tiles. A tile reports its removal
 * to OnRemoveItem_CheckItem, which keeps tiles and selection in step and tells the owner. OK and
 * Cancel meet in Answer, which lets one answer through per opening and leaves the closing to
 * Dismiss.
 */
using System.Numerics;
using static Veylorn.PanelArcanaBox;

namespace Veylorn;

/// <summary>
/// Asks before cards are used up or sold, and shows what comes of it. Its owner opens it with one of the Create
/// methods, fills the areas that his question needs, and hears the answer by message.
/// </summary>
public sealed partial class PanelArcanaCheckDialog : DialogBase
{
    public enum Mode { None, CharaCompose, WeaponCompose, WeaponEvolve, WeaponSkin, Sell }

    /// <summary>Where materials differ in nothing else, their kinds come in this order.</summary>
    static readonly CardType[] KindOrder = [CardType.WeaponReinforce, CardType.CharaReinforce, CardType.WeaponEvolve, CardType.Chara, CardType.CharaLimitBreak];

    [Ui] SceneObject _nullResourceWindow, _nullResourceWindowWide, _nullComposeBase, _nullWepComposeBase, _nullScrollBar;
    [Ui] Grid _resourceGridRoot, _resourceWideGridRoot;
    [Ui] Button _buttonOK, _buttonCancel;

    readonly List<PanelArcanaCheckItem> _arcanaItemList = [];
    CardResourceManager? _texManager;
    Grid? _targetGrid;
    /// <summary>
    /// _decided goes up with the first answer and then blocks further answers, tile removals and
    /// the back key until Open clears it.
    /// </summary>
    bool _decided, _isScrollGrid;
    List<SelectedArcana> _selectIdxList = [];
    Mode _mode;

    public bool _androidBackCancel = true;

    /// <summary>What is still to be used up.</summary>
    public List<SelectedArcana> selectArcanaList => _selectIdxList;

    public bool IsDialogClosed => !_dialogRoot.Active;

    public void CreateComposeDialog(SceneObject? owner, CardResourceManager? texManager, List<SelectedArcana> selection) =>
        Open(Mode.CharaCompose, owner, texManager, selection);

    public void CreateDialogWide(SceneObject? owner, CardResourceManager? texManager, List<SelectedArcana> selection) =>
        Open(Mode.WeaponCompose, owner, texManager, selection);

    public void CreateScrollDialog(SceneObject? owner, CardResourceManager? texManager, List<SelectedArcana> selection) =>
        Open(Mode.Sell, owner, texManager, selection);

    public void CreateWepEvolveDialog(SceneObject? owner, CardResourceManager? texManager) => Open(Mode.WeaponEvolve, owner, texManager, null);
    public void CreateWepSkinDialog(SceneObject? owner, CardResourceManager? texManager) => Open(Mode.WeaponSkin, owner, texManager, null);

    /// <summary>
    /// A null selection, as for WeaponEvolve and WeaponSkin, leaves _selectIdxList as it is, and
    /// the tiles are built from what it holds.
    /// </summary>
    void Open(Mode mode, SceneObject? owner, CardResourceManager? texManager, List<SelectedArcana>? selection)
    {
        (_mode, _owner, _texManager) = (mode, owner, texManager);
        _isScrollGrid = mode == Mode.Sell;
        _decided = false;
        // The entries are made anew, so that taking a card out here does not lower the counts in
        // the caller's list.
        if (selection is not null)
            _selectIdxList = selection.ConvertAll(entry => new SelectedArcana(entry.arcana, entry.selectedNum));
        var isWide = mode is Mode.WeaponCompose or Mode.Sell;
        _targetGrid = isWide ? _resourceWideGridRoot : _resourceGridRoot;
        _nullResourceWindowWide.Active = isWide;
        // Counts cards and not entries: three entries of 2, 5 and 4 make 11, which is over the 10
        // of the wide page and so gets the normal size with 9 to a line.
        var count = _selectIdxList.Sum(static entry => entry.selectedNum);
        if (isWide)
            Arrange(_resourceWideGridRoot, perLine: 9, new(-376, 128, 0), isFew: count <= 10, fewPerLine: 5, new(0, 34, 0));
        else
            Arrange(_resourceGridRoot, perLine: 6, new(-100, 128, 0), isFew: count <= 8, fewPerLine: 4, new(136, 34, 0));
        _nullResourceWindow.Active = _nullComposeBase.Active = mode == Mode.CharaCompose;
        _nullWepComposeBase.Active = mode is Mode.WeaponEvolve or Mode.WeaponSkin;
        _nullRing.Active = _nullRuneTable.Active = _nullSkinResetInfo.Active = false;
        SetEnableButtonAll(true);
        BringIn();
        CreateResourceWindow();
    }

    /// <summary>A few materials, which would be lost on a page that has room for a box full of cards, lie larger in its middle.</summary>
    static void Arrange(Grid page, int perLine, Vector3 corner, bool isFew, int fewPerLine, Vector3 middle) =>
        (page.Object.LocalScale, page.PerLine, page.Pivot, page.Object.LocalPosition) = isFew
            ? (new(1.45f), fewPerLine, Pivot.Center, middle)
            : (Vector3.One, perLine, Pivot.TopLeft, corner);

    /// <summary>
    /// Builds one tile for each single card, so an entry with a selectedNum of 3 gives three tiles.
    /// _targetGrid and _mode must be set before, as Open does.
    /// </summary>
    void CreateResourceWindow()
    {
        foreach (var tile in _arcanaItemList)
            tile.Object.DestroyNow();
        _arcanaItemList.Clear();
        foreach (var arcana in Sorted(_selectIdxList.SelectMany(entry => Enumerable.Repeat(entry.arcana, (int)entry.selectedNum))))
        {
            var tile = Resources.Instantiate<PanelArcanaCheckItem>("2D/Prefab/Common/Panel_ArcanaCheckDialogItem", _targetGrid!.Object);
            if (!tile)
                return;
            tile.Initialize(Object, _texManager, arcana);
            tile.SetCharaIcon();
            tile.Object.Name += "_" + _arcanaItemList.Count;
            _arcanaItemList.Add(tile);
        }
        Reposition();
        _targetGrid!.Object.GetAbove<ScrollView>()?.ResetPosition();
    }

    /// <summary>
    /// Rarity comes first in both orders; CharaCompose then compares JobType and ID before the
    /// kind. Elsewhere a rarity 3 Chara, a rarity 5 Chara and a rarity 5 WeaponReinforce come out
    /// as WeaponReinforce, Chara, and the rarity 3 card last. Full ties keep the order of the
    /// selection, because LINQ sorting is stable.
    /// </summary>
    IEnumerable<ArcanaInfo> Sorted(IEnumerable<ArcanaInfo> materials)
    {
        var byRarity = materials.OrderByDescending(m => m.rarity);
        if (_mode == Mode.CharaCompose)
            byRarity = byRarity.ThenByDescending(m => m.JobType).ThenByDescending(m => m.ID);
        return byRarity.ThenBy(m => Array.IndexOf(KindOrder, m.type));
    }

    void Reposition()
    {
        _targetGrid!.Reposition();
        _nullScrollBar.Active = _isScrollGrid;
    }

    /// <summary>
    /// Reached by name through the message that PanelArcanaCheckItem.OnRemove sends, so both names
    /// have to change together.
    /// </summary>
    void OnRemoveItem_CheckItem(PanelArcanaCheckItem tile)
    {
        if (_decided)
            return;
        _arcanaItemList.Remove(tile);
        DecSelectedArcana(_selectIdxList, tile.arcanaInfo!);
        tile.Object.Active = false;
        tile.Object.Destroy();
        Reposition();
        // Sent after the list is updated, so that the owner already reads the shorter
        // selectArcanaList, and before a possible cancel message.
        _owner?.Send("OnRemoveItem_CheckDialog", this);
        // Taking out the last card counts as cancelling. Answer plays SE_CANCEL itself, so the
        // sound is heard once either way.
        if (_selectIdxList.Count == 0)
            Cancel();
        else
            Sfx.Play("SE_CANCEL");
    }

    public void SetEnableButtonAll(bool enable)
    {
        _buttonOK.IsEnabled = _buttonCancel.IsEnabled = enable;
        foreach (var tile in _arcanaItemList)
            tile.SetEnableRemoveButton(enable);
    }

    protected override void Ok() => Answer("SE_FIX", "OnOK_CheckDialog");
    protected override void Cancel() => Answer("SE_CANCEL", "OnCancel_CheckDialog");

    void Answer(string sound, string message)
    {
        if (_decided)
            return;
        // Set before the message goes out, because the owner may call a Create method while
        // handling it, and Open must be able to clear the flag afterwards.
        _decided = true;
        Sfx.Play(sound);
        _owner?.Send(message, this);
        // The owner may have asked the next question.
        if (_decided)
            SetEnableButtonAll(false);
    }

    /// <summary>
    /// Keeps the object, so that a Create method can open it again.
    /// </summary>
    public void Dismiss() => Dismiss(destroy: false);

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        _owner?.Send("OnClose_CheckDialog");
    }

    protected override bool TakesBackKey => _androidBackCancel && !IsDialogClosed && !IsPlayingTween && !_decided;
}

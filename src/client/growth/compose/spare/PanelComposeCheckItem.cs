/*
 * Fills one tile with a selected arcana's icon and count, such as x3, or hides and blanks it when
 * given null; a tap on remove is passed to the owner with the tile itself.
 */
namespace Veylorn;

/// <summary>One kind of material with its count.</summary>
public sealed class PanelComposeCheckItem : ArcanaCheckTile
{
    [Ui] Label _txtItemNum;

    public void Initialize(SceneObject owner, CardResourceManager texManager, PanelArcanaBox.SelectedArcana? selected)
    {
        (_owner, _texManager, _arcanaInfo, Object.Active) = (owner, texManager, selected?.arcana, selected is not null);
        _txtItemNum.Text = selected is null ? "" : $"x{selected.selectedNum}";
        SetIcon(selected is null ? "" : IconOf(selected.arcana.ID));
    }

    void Remove() => _owner?.Send("OnRemoveItem_SellCheckItem", this);
}

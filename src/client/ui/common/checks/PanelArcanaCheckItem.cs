/*
 * Shows one card's icon and, for a character, its level. The remove button changes nothing here:
 * it sends the tile to the owner, which does the removal.
 */
namespace Veylorn;

/// <summary>One of what is to be used up. The player can still take it out.</summary>
public sealed class PanelArcanaCheckItem : ArcanaCheckTile
{
    [Ui] Label _txtLv;
    [Ui] Button _removeButton;

    public void Initialize(SceneObject owner, CardResourceManager? texManager, ArcanaInfo info)
    {
        (_owner, _texManager) = (owner, texManager);
        SetResourceInfo(info);
    }

    /// <summary>
    /// Null hides the tile and empties its level and icon.
    /// </summary>
    public void SetResourceInfo(ArcanaInfo? info)
    {
        _arcanaInfo = info;
        Object.Active = info is not null;
        _txtLv.Text = info is { type: CardType.Chara } ? $"Lv.{info.cardInfo?.lv}" : "";
        SetIcon(info is null ? "" : IconOf(info.ID));
    }

    public void SetEnableRemoveButton(bool enable) => _removeButton.IsEnabled = enable;

    public void OnRemove() => _owner?.Send("OnRemoveItem_CheckItem", this);
}

namespace Veylorn;

/// <summary>One card that is to be sold, with its level if it has one.</summary>
public sealed class PanelSellCheckItem : ArcanaCheckTile
{
    [Ui] Label _txtLv;

    public void Initialize(SceneObject owner, CardResourceManager texManager, ArcanaInfo? info)
    {
        (_owner, _texManager, _arcanaInfo, Object.Active) = (owner, texManager, info, info is not null);
        _txtLv.Text = cardInfo is { type: CardType.Chara } card ? $"Lv.{card.lv}" : "";
        SetIcon(info is null ? "" : IconOf(info.ID));
    }

    void Remove() => _owner?.Send("OnRemoveItem_SellCheckItem", this);
}

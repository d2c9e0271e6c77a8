/*
 * Shows a reward either as a card picture or as a common item icon, never both at once, beside a
 * separately set text.
 */
namespace Veylorn;

/// <summary>One of several rewards that are shown together.</summary>
public sealed class GetItemIconCtrl : Component
{
    [Ui] CommonItemIcon _icon;
    [Ui] Picture _cardIcon;
    [Ui] Label _text;

    public void SetText(string text) => _text.Text = text;

    public void SetIconData(string iconName, TreasureKind kind, int id)
    {
        // Arcana items have the kind item but are drawn as cards, so the id decides for them.
        var isCard = kind.IsCard() || kind == TreasureKind.item && daItem.IsArcanaItem(id);
        _cardIcon.Object.Active = isCard;
        _icon.Object.Active = !isCard && iconName.Length > 0;
        if (isCard)
            _cardIcon.LoadTextureFromBundle("Card_Icon", kind.IsCard() ? MapTextureManager.GetIconTexNameImpl(id, 0) : ArcanaItem.GetIconName(id), Object);
        else if (_icon.Object.Active)
            _icon.Initialize(kind, id, null, null, false);
    }
}

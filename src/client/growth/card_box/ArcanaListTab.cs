/*
 * Represents one tab of the card box, and tells the PanelArcanaBox above it which kind of card to
 * show.
 */
namespace Veylorn;

/// <summary>The tab of one kind of card.</summary>
public sealed class ArcanaListTab : Component
{
    public enum TabPos { Top, Middle }

    [Ui] Toggle _toggle;

    CardType _cardType;
    float _tabWidth = 190;

    public CardType cardType => _cardType;
    public float tabWidth => _tabWidth;

    public void StartsActive(bool active) => _toggle.SetSilently(active);
    public void SetDesign(TabPos tabPos) => _toggle.OnSprite = tabPos == TabPos.Top ? "Com_tab11" : "Com_tab12";

    void OnToggle(bool isOn)
    {
        // The tab being switched off stays quiet, so a change of tabs is reported once, by the new
        // one.
        if (isOn)
            Object.GetAbove<PanelArcanaBox>()?.OnTab(_cardType);
    }
}

/*
 * Dresses one button for its event and passes taps to the callback from Initialize. The footer
 * decides there whether the selection changes, and calls SetSelect on its buttons.
 */
namespace Veylorn;

/// <summary>The button of one event under the portal. It is called after its category.</summary>
public sealed class PortalFooterMenuItem : Component
{
    [Ui] Picture _base, _icon, _caption;
    [Ui] SceneObject _nullLimit, _newIcon, _selectedEffect;
    [Ui] Label _labelLimit;
    [Ui] PanelNumCrc _badge;

    Action<PortalFooterMenuItem>? _tapped;

    public PortalEvent Event { get; private set; }

    public void Initialize(PortalEvent entry, int time, Action<PortalFooterMenuItem> tapped)
    {
        (Event, _tapped, Object.Name) = (entry, tapped, $"Portal_{entry.category}");
        _base.LoadTextureFromBundle(PortalEvent.IconBaseBundlePath, entry.GetIconBaseBundleName(), Object);
        _icon.LoadTextureFromBundle(PortalEvent.IconBundlePath, entry.GetIconBundleName(time), Object);
        _caption.LoadTextureFromBundle(PortalEvent.IconTextBundlePath, entry.GetIconTextBundleName() ?? "", Object);
        // Compares categories by their order in the enum, so moving one there changes who shows a
        // limit. The event needs an end, and so does at least one of its banners.
        _nullLimit.Active = entry is { category: >= PortalEvent.Category.collabo_1 and <= PortalEvent.Category.sortie, end: >= 1 }
            && entry.GetPortalBanners(time)?.Exists(banner => banner.end > 0) == true;
        _labelLimit.Text = DataManager.GetTimeText4(entry.end) + "為止";
        _badge.ShowCount(entry.GetBadgeNum(time));
        _newIcon.Active = entry.category == PortalEvent.Category.event_area && entry.IsThereNewBanner(time);
    }

    public void SetSelect(bool selected) => _selectedEffect.Active = selected;

    void OnTapButton()
    {
        // The mark goes with the first tap, even if the footer then ignores it because the button
        // is already selected or the portal is still moving.
        _newIcon.Active = false;
        Event.SavePortalHomeButtonNewPrefs();
        _tapped?.Invoke(this);
    }
}

/*
 * Shows the event last given to BringIn and hands its buttons' taps to the portal. An event with a
 * page address gets the web button, or the help button if it is the favourites; without an address
 * both are hidden.
 */
namespace Veylorn;

/// <summary>The portal's page of one event: its picture, its list, and the buttons around them.</summary>
public sealed class PanelPortalMain : Component
{
    [Ui] SceneObject _nullContents, _webButton, _helpButton;
    [Ui] PortalEventImage _image;
    [Ui] PortalBannerList _list;

    PanelPortal _owner;
    PortalEvent? _event;

    bool ShowsFavorites => _event?.category == PortalEvent.Category.favorite_quest;

    public void BringIn(PanelPortal owner, int time, PortalEvent entry)
    {
        (_owner, _event, _nullContents.Active) = (owner, entry, true);
        _image.BringIn(time, entry.img);
        _list.BringIn(owner, time, entry);
        var hasPage = !entry.url.IsNullOrEmpty();
        (_webButton.Active, _helpButton.Active) = (hasPage && !ShowsFavorites, hasPage && ShowsFavorites);
    }

    public void Dismiss() => _nullContents.Active = false;

    public void UpdateFavorteQuestList()
    {
        // Banner pages don't depend on the favourites, so they keep their rows and scroll
        // position.
        if (ShowsFavorites)
            _list.ReloadQuestList(_owner);
    }

    void OnTapCloseButton() => _owner.CallClosePortal();
    void OnTapWebButton() => _owner.CallEventWeb(_event!);
}

/*
 * Builds one world's icon for the lottery menu and works out which of its taverns stands for it.
 * Create instantiates the prefab and sets the world before SetInfo runs, since the tavern, sprite
 * and caption all depend on it. A tap passes the icon itself to the callback.
 */
namespace Veylorn;

/// <summary>The icon of all taverns of a world.</summary>
public sealed class LotteryBarItem : LotteryIcon
{
    Action<LotteryBarItem> _tapCallback;
    daPlaceInfo? _placeInfo;
    bool _isGachaOpen;

    public int WorldId { get; private set; }

    /// <summary>Of its first tavern; -1 while the player has not been there.</summary>
    public int AreaId => _placeInfo?.areaId ?? -1;

    public int PlaceId => _placeInfo?.placeId ?? -1;

    protected override bool IsOpen => _isGachaOpen;

    public static IEnumerable<daPlaceInfo> BarsOf(int worldId) =>
        (DataManager.map.getAreas() ?? []).Where(area => area.worldId == worldId).SelectMany(static area => area.places).Where(static place => place.gacha > 0);

    public static LotteryBarItem Create(SceneObject parent, PanelLotteryMenu.PartVersion version, int worldId, Action<LotteryBarItem> tapCallback)
    {
        var icon = Resources.Instantiate<LotteryBarItem>("2D/Prefab/Lottery/LotteryBarItem", parent)!;
        (icon.Object.Name, icon._tapCallback, icon.WorldId) = ($"LotteryBarItem{worldId:D2}", tapCallback, worldId);
        icon.SetInfo(version);
        return icon;
    }

    void SetInfo(PanelLotteryMenu.PartVersion version)
    {
        // The newer worlds are open as soon as they have a tavern.
        var isOld = daMap.isV1V2World(WorldId);
        // An old world takes its first enabled tavern, while a newer one takes its first tavern,
        // enabled or not. The next line keeps the place only if it is enabled, so a newer world
        // whose first tavern is disabled has a live button, yet AreaId and PlaceId are -1.
        var first = BarsOf(WorldId).FirstOrDefault(place => place.enable || !isOld);
        (_isGachaOpen, _placeInfo) = (first is not null, first is { enable: true } ? first : null);
        SetBarSprite(version);
        _caption.Text = DataManager.map.getWorldInfo(WorldId)?.name ?? "";
        // Needs _isGachaOpen, set above, because the base class combines the flag with IsOpen.
        SetButtonEnabled(true);
    }

    void SetBarSprite(PanelLotteryMenu.PartVersion version) => _iconSprite.SpriteName =
        daMap.isV1V2World(WorldId) ? $"Lot_Icon{(int)version:D2}_{WorldId:D2}" : WorldId == daMap.V3_WORLDID ? "Lot_Icon10_02" : "Lot_Icon10_01";

    public void OnTapIcon() => _tapCallback(this);
}

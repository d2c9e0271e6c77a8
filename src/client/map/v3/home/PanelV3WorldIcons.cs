/*
 * Puts an icon on the world for each area that belongs to it, leaving out event areas and the two
 * raid areas. Initialize is meant to run once, as a second call would make the icons again on top
 * of the first.
 */
namespace Veylorn;

/// <summary>An icon for each area of the third world. Its owner hears "OnClickMapIcon" with the area.</summary>
public sealed class PanelV3WorldIcons : Component
{
    public void Initialize(SceneObject owner)
    {
        var areas = (DataManager.map.getAreas() ?? [])
            .Where(area => area.isVer3Area() && !area.isEventArea() && area.areaId is not (PanelV3Map.RAID_AREA_ID or PanelV3Map.NEWRAID_AREA_ID));
        foreach (var (i, area) in areas.Index())
        {
            var icon = Resources.Instantiate<MapIconItem>(MapIconItem.TemplatePath, Object)!;
            (icon.Object.Name, icon.Object.LocalPosition) = ($"{i:D3}_MapIconItem", new(area.xpos, area.ypos, 0));
            icon.Initialize(owner, area.areaId, area.icon, area.name, worldMap: true, DataManager.quest.GetHeroIconList(area.areaId), open_event: false, exist_gacha: false,
                open_gacha: false, area.notifications, secret: false, selected: false, active: true, dragTarget: null, spcolor: false, icon_atlas: 0);
            // A tap on the open sea leads straight to this town, so its quest icon is made here
            // from the town itself.
            if (area.areaId == PanelV3Map.OPEN_SEA_AREA_ID)
                icon.CreateNewQuestIcon(area.getPlace(PanelV3Map.OPEN_SEA_PLACE_ID));
        }
    }
}

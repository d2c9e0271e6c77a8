namespace Veylorn;

// Which areas and places are open. The server's lists only ever open places; a new login starts from none.
public sealed partial class daMap
{
    /// <summary>The open places of an area, as the server lists them.</summary>
    public sealed class PlaceCurrent
    {
        public int area_id;
        public int[]? place_id;
    }

    public void ClearProgress()
    {
        foreach (var area in _areas ?? [])
        {
            area.enable = false;
            foreach (var place in area.places)
                place.enable = false;
        }
        clearQuestCurrent();
    }

    public void clearQuestCurrent()
    {
        foreach (var area in _areas ?? [])
            area.clearQuestCurrent();
    }

    /// <summary>Applies one place list of an answer.</summary>
    public void updatePlaceFlag(object? places)
    {
        if (!HasAreas())
            return;
        var listed = Json.ToRecords<PlaceCurrent>(places);
        foreach (var area in _areas!)
        {
            if (area.IsAlwaysOpen)
            {
                area.enable = true;
                foreach (var place in area.places)
                    place.enable = true;
            }
            else if (Array.FindLast(listed, entry => entry.area_id == area.areaId) is { } current)
            {
                var open = current.place_id ?? [];
                area.enable = open.Length > 0;
                foreach (var place in area.places)
                    place.enable |= open.Contains(place.placeId);
            }
        }
    }

    /// <summary>The last area of the fourth part opens with the end of its first story, whatever the lists say.</summary>
    public void PostUpdatePlaceFlag()
    {
        if (HasAreas() && getAreaInfo(V4QuestRouteData.V4LastAreaID) is { } area && area.isVer4Area())
            area.enable = IsLastAreaReached();
    }

    internal static bool IsLastAreaReached() => DataManager.quest.IsV4MainStoryComplete(V4QuestRouteData.AldraAreaID);

    bool HasAreas()
    {
        if (_areas is null)
            Log.Error("daMap.updatePlaceFlag / Area情報がありません");
        return _areas is not null;
    }
}

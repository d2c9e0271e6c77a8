namespace Veylorn;

/// <summary>What a schedule plays: the places, the stages and the homes that fight without a penalty.</summary>
public sealed class UzuMasterArea
{
    public int uzu_id;
    public UzuMasterPos[]? pos;
    public int stage_id;
    /// <summary>Up to three home ids of two digits each, the first one lowest; 0 for every home.</summary>
    public int home;

    public bool IsAppear(int areaId) => FindPos(areaId) is not null;

    public bool GetPos(int areaId, out float posX, out float posY)
    {
        var found = FindPos(areaId);
        (posX, posY) = (found?.posx ?? 0, found?.posy ?? 0);
        return found is not null;
    }

    public int GetAreaID() => pos?.FirstOrDefault(place => place is not null)?.area ?? -1;

    UzuMasterPos? FindPos(int areaId) => pos?.FirstOrDefault(place => place?.area == areaId);
}

/// <summary>Where a vortex stands on an area's map.</summary>
public sealed class UzuMasterPos
{
    public int area;
    public float posx, posy;
}

namespace Veylorn;

/// <summary>A search that one of the player's characters is on.</summary>
public sealed class SearchMaterialList
{
    public int location;
    public long card_idx;
    public int end_time, interval;
    public bool pickup;
    public int status, explorer_id;

    public daSearchMaterial.IntervalIdType IntervalId => daSearchMaterial.GetIntervalId(interval);

    public bool isFinish() => end_time < DataManager.getServerTime();

    public SearchMaterialList Copy() => (SearchMaterialList)MemberwiseClone();
}

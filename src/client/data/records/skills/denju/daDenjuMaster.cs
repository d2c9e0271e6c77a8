namespace Veylorn;

/// <summary>What the player's characters have learnt from each other, as the server last said.</summary>
public sealed class daDenjuMaster
{
    readonly MasterList<DenjuMasterData> _records = new(record => record.cid);

    public DenjuMasterData[]? data => _records.Rows;

    public DenjuMasterData? Get(int charaId) => _records.Find(charaId);

    /// <summary>Takes the records in place of all earlier ones.</summary>
    public void Replace(DenjuMasterData[]? records)
    {
        _records.Clear();
        if (records is [_, ..])
            _records.Publish(records);
    }

    /// <summary>Takes the records in place of earlier ones of the same characters.</summary>
    public void AddData(DenjuMasterData[]? records) =>
        _records.Publish([.. Enumerable.Reverse(records ?? []).Concat(data ?? []).DistinctBy(record => record.cid)]);

    public void RemoveData(int charaId)
    {
        if (Get(charaId) is not null)
            _records.Publish([.. data!.Where(record => record.cid != charaId)]);
    }
}

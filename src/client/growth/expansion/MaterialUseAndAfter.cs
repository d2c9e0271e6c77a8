namespace Veylorn;

/// <summary>One ink in the confirmation: how much of it is used, and how much is left then.</summary>
public sealed class MaterialUseAndAfter : Component
{
    [Ui] ExpansionMaterialItem _needItem, _afterItem;
    [Ui] SceneObject _partition;

    public bool IsBuyable { get; private set; }

    public void Initialize(int itemCode, long needNum)
    {
        var left = DataManager.user.player!.GetItemNum(itemCode) - needNum;
        _needItem.Initialize(itemCode, needNum);
        _afterItem.Initialize(itemCode, left);
        IsBuyable = itemCode != 0 && left >= 0;
    }

    public void SetPartition(bool active) => _partition.Active = active;
}

namespace Veylorn;

/// <summary>All that the player owns, under the stones. Its owner hears "Close" when a page of it has been read.</summary>
public sealed class PanelV3ItemInfo : Component
{
    const int LastPlainItem = 89999;

    [Ui] UIEndlessGrid _list;

    List<PlayerItemData> _items = [];
    SceneObject? _owner;
    Action<ItemCode>? _useItemCallback;
    PanelWebDialog? _webDialog;

    /// <summary>The window is closing.</summary>
    public bool selected { get; set; }

    public bool IsDispWindow => _webDialog;

    public void Initialize(SceneObject owner, Action<ItemCode> useCallback) => (_owner, _useItemCallback) = (owner, useCallback);

    /// <summary>Stays where the player has scrolled to, so that a second fruit is one tap away.</summary>
    public void CreateList()
    {
        if (DataManager.user.player is not { } player)
            return;
        var isRefill = _list.Object.Children.Count > 0;
        _items = [.. (player.item ?? []).Where(item => item is { cnt: > 0, item_id: <= LastPlainItem and not ((int)ItemCode.RAID_COIN or (int)ItemCode.VEYSKILL_ITEM) })];
        _list.Show<V3ItemInfoItem>(_items.Count + 1, (row, index) =>
        {
            if (index == 0)
                row.SetStone(this, player.soulStone);
            else
                row.SetItem(this, _items[index - 1].item_id, _items[index - 1].cnt);
        }, keepPosition: isRefill);
    }

    public void Use(ItemCode code) => _useItemCallback?.Invoke(code);

    public void ShowWeb(string title, string path)
    {
        if (!selected && !_webDialog)
            _webDialog = MapCommonUtil.CreateWeb(Object, title, DataAccessor.getWebURL(path), () => _owner?.Send("Close"), alwaysHideGoBackButton: false);
    }

    protected override void OnStart() => CreateList();

    /// <summary>A web page may have asked for an item.</summary>
    protected override void OnFrame()
    {
        var client = DataManager.clientData;
        if (client.itemInfoID == -1 || _owner is null)
            return;
        _list.ScrollTo(_items.FindIndex(item => item.item_id == client.itemInfoID) + 1);
        client.itemInfoID = -1;
    }
}

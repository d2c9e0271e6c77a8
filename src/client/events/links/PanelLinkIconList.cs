using static Veylorn.LinkIconItem;

namespace Veylorn;

/// <summary>An event's row of short cuts; a raid's also counts its coins.</summary>
public sealed class PanelLinkIconList : Component
{
    public enum EventType { Raid, Touha, MopUp, NewRaid }

    [Ui] Grid _grid;
    [Ui] SceneObject _nullCount;
    [Ui] Label _numLabel;

    readonly List<LinkIconItem> _itemList = [];

    public static PanelLinkIconList? Create(SceneObject? parent) =>
        parent is null ? null : Resources.Instantiate<PanelLinkIconList>("2D/Prefab/NetEvent/Common/Panel_LinkIconList", parent);

    /// <param name="function">If not empty, the owner hears it in place of the jump to the event area.</param>
    public void Initialize(SceneObject owner, EventType type, string function)
    {
        (string Style, LinkType[] Links) row = type switch
        {
            EventType.Touha => ("touha", [LinkType.Quest]),
            EventType.MopUp => ("MopUp", [LinkType.HowToPlay]),
            _ => ("raid", [LinkType.RaidGacha, LinkType.SphereShop]),
        };
        foreach (var link in row.Links)
        {
            var item = Resources.Instantiate<LinkIconItem>("2D/Prefab/NetEvent/Common/LinkIconItem", _grid.Object)!;
            item.Object.Name = $"{_itemList.Count:D3}_LinkIconItem(Clone)";
            item.Initialize(owner, row.Style + "_gui_icon_box_01", link, function);
            _itemList.Add(item);
        }
        _grid.Reposition();
        _nullCount.Active = type == EventType.Raid;
        UpdateData();
    }

    public void UpdateData() => _numLabel.Text = FormattableString.Invariant($"{DataManager.user.player?.GetItemNum((int)ItemCode.RAID_COIN) ?? 0:#,##0}");
}

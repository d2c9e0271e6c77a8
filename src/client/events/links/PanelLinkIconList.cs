/*
 * Builds a row of link icons and fits its frame to them. Create loads the prefab under a parent;
 * Initialize then stores the owner and the event type, from which Row derives the style of the
 * sprites and the links to add. AddItem reads both stored values as well, so it may be called from
 * outside only after Initialize.
 */
using static Veylorn.LinkIconItem;

namespace Veylorn;

/// <summary>An event's row of short cuts, on a frame in the event's colour; a raid's also counts its coins.</summary>
public sealed class PanelLinkIconList : Component
{
    public enum EventType { Raid, Touha, MopUp, NewRaid }

    const int BaseDepth = 50, FrameMargin = 8;

    [Ui] Grid _grid;
    [Ui] Sprite _spriteBase;
    [Ui] SimpleItemCount _itemCount;

    readonly List<LinkIconItem> _itemList = [];
    SceneObject _owner;
    EventType _eventType;

    (string Style, LinkType[] Links) Row => _eventType switch
    {
        EventType.Touha => ("touha", [LinkType.Quest]),
        EventType.MopUp => ("MopUp", [LinkType.HowToPlay]),
        _ => ("raid", [LinkType.RaidGacha, LinkType.SphereShop]),
    };

    public static PanelLinkIconList? Create(SceneObject? parent) =>
        parent is null ? null : Resources.Instantiate<PanelLinkIconList>("2D/Prefab/NetEvent/Common/Panel_LinkIconList", parent);

    /// <param name="function">If not empty, the owner hears it in place of the jump to the event area.</param>
    public void Initialize(SceneObject owner, EventType type, string function)
    {
        (_owner, _eventType) = (owner, type);
        // Row depends on _eventType, which is why the fields are assigned first. NewRaid has no
        // row of its own and gets the raid's two links.
        foreach (var link in Row.Links)
            AddItem(link, function);
        _spriteBase.SpriteName = Row.Style + "_gui_quest_base";
        // NewRaid shares the raid's style and links, but not its coin count.
        _itemCount.Object.Active = type == EventType.Raid;
        if (_itemCount.Object.Active)
            _itemCount.SetItem(ItemCode.RAID_COIN);
        // Comes after the loop because it reaches only items already in the list. From 50, the
        // icons start at 70 and the count at 80.
        SetDepthBase(BaseDepth);
    }

    /// <summary>
    /// An item added after Initialize keeps the depths of its prefab until SetDepthBase runs again.
    /// </summary>
    public void AddItem(LinkType link, string function)
    {
        var item = Resources.Instantiate<LinkIconItem>("2D/Prefab/NetEvent/Common/LinkIconItem", _grid.Object)!;
        // Numbered by the count before the item joins the list, so the first name starts with 000.
        item.Object.Name = $"{_itemList.Count:D3}_LinkIconItem(Clone)";
        item.Initialize(_owner, Row.Style + "_gui_icon_box_01", link, function);
        _itemList.Add(item);
        _grid.Reposition();
        // Needs the new item in the list already: two cells of 100 give a frame of 208.
        _spriteBase.Width = (int)(_grid.CellWidth * _itemList.Count) + FrameMargin;
    }

    public void SetDepthBase(int depth)
    {
        _spriteBase.Depth = depth;
        _itemList.ForEach(item => item.SetDepthBase(depth + 20));
        _itemCount.SetDepthBase(depth + 30);
    }

    public void UpdateData() => _itemCount.UpdateData();
}

/*
 * Shows one world as a button with its picture, and hands the world's id to a callback when
 * touched. A world is open once one of its enabled areas is uncapped, or is capped but has its
 * opening time and rank met. Initialize works this out once; SetSelected then combines it with the
 * selection, so it must follow Initialize.
 */
namespace Veylorn;

/// <summary>A world's button. It keeps the name to itself until an area there is open.</summary>
public sealed class HomeSelectItem : Component
{
    [Ui] Label _labelTitle;
    [Ui] SceneObject _nullSelected, _nullNext, _spriteCover;
    [Ui] Collider _button;
    [Ui] Picture _picture;

    Action<int>? _touched;
    bool _opened, _next;

    public int WorldId { get; private set; }

    /// <summary>An area that only waits for the story's end counts as open.</summary>
    public static bool IsWorldActive(int worldId) => (DataManager.map.getAreas() ?? []).Any(area => area.worldId == worldId && area.enable
        && (!area.isCapped() || area.open >= 0 && area.open <= DataManager.getServerTime() && DataManager.user.player?.lv >= area.rank));

    public void Initialize(int worldId, Action<int> touched)
    {
        var world = DataManager.map.getWorldInfo(worldId);
        (WorldId, _touched, _opened) = (worldId, touched, world is not null && IsWorldActive(worldId));
        (_labelTitle.Text, _spriteCover.Active) = (_opened ? world!.name : "？？？", !_opened);
        _next = DataManager.quest.nextMainQuest is { } quest && DataManager.map.getAreaInfo(quest.area_id)?.worldId == worldId;
        if (world is not null)
            _picture.LoadTextureFromBundle("HomeSelect", $"Home_BannerPic_{worldId:D2}", Object);
    }

    /// <summary>
    /// The button takes touches while its world is open and not the selected one; the mark for the
    /// next main quest gives way to the selection, too.
    /// </summary>
    public void SetSelected(bool selected) => (_nullSelected.Active, _button.Enabled, _nullNext.Active) = (selected, _opened && !selected, _next && !selected);

    void OnTouch() => _touched?.Invoke(WorldId);
}

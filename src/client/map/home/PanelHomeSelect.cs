/*
 * Builds one selectable item per world and carries the player's choice to the owner. A touch marks
 * the item at once, then hands the fade effect a callback that sends the world's id. The owner
 * answers by calling FadeEffectOut when the new map is up, and the mini map changes there, so
 * until then it still shows the previous world.
 */
namespace Veylorn;

/// <summary>Lets the player turn from one world to another. Its owner hears "SelectWorld" while clouds cover the screen.</summary>
public sealed class PanelHomeSelect : Component
{
    const int Worlds = 4;

    [Ui] Grid _gridHomeSelectItem;
    [Ui] PanelHomeFadeEffect _panelHomeFadeEffect;
    [Ui] Picture _miniMap;

    readonly List<HomeSelectItem> _itemList = [];
    SceneObject? _owner;
    int _currentWorldID;

    public static PanelHomeSelect? Create(SceneObject parent) => Resources.Instantiate<PanelHomeSelect>("2D/Prefab/Map/Ver3/Home/Panel_HomeSelect", parent);

    public void Initialize(SceneObject owner, int worldId)
    {
        _owner = owner;
        // The loop also ends at the first item that can't be made, so the list may hold fewer than
        // Worlds.
        for (var id = 1; id <= Worlds && Resources.Instantiate<HomeSelectItem>("2D/Prefab/Map/Ver3/Home/HomeSelectItem", _gridHomeSelectItem.Object) is { } item; id++)
        {
            item.Object.Name = $"{id - 1:D3}_HomeSelectItem";
            item.Initialize(id, OnTouch);
            _itemList.Add(item);
        }
        _gridHomeSelectItem.Reposition();
        Mark(worldId);
        ShowMiniMap();
    }

    /// <summary>The world's map is on the screen.</summary>
    public void FadeEffectOut()
    {
        _panelHomeFadeEffect.SetReady();
        ShowMiniMap();
    }

    void OnTouch(int worldId)
    {
        Mark(worldId);
        _panelHomeFadeEffect.ChangeWorld(() => _owner?.Send("SelectWorld", worldId));
    }

    void Mark(int worldId)
    {
        _currentWorldID = worldId;
        _itemList.ForEach(item => item.SetSelected(item.WorldId == worldId));
    }

    void ShowMiniMap() => _miniMap.LoadTextureFromBundle("HomeSelect", $"Home_Minimap_{_currentWorldID:D2}", Object);
}

/*
 * Shows the map of one world and follows its loading through a small state machine. Initialize
 * activates the panel and calls SelectWorld, which starts the map and sets LoadWait; OnFrame then
 * polls until the map is ready, ends the transition and moves on to Update. The current world is
 * kept in SeqMap and is written to the local settings when the panel is disabled.
 */
namespace Veylorn;

/// <summary>A home for the searches, on the map of a world.</summary>
public sealed class PanelSearchHome : Component
{
    public enum HomeState { LoadWait, Update, SelectArea, SelectPresent, SelectBanner, Hidden, CoverInfoUpdate, CoverDramaLoading, CoverOpeningDrama, Max }

    [Ui] PanelHomeMap _panelMap;
    [Ui] Label _homeName;
    [Ui] Picture _selectAreaBase, _selectCharaBase, _selectTimeBase;

    HomeState _state = HomeState.Max;

    public HomeState GetCurrentState() => _state;

    public void Initialize()
    {
        Object.Active = true;
        SelectWorld(SeqMap._currentWorldID);
        Load(_selectAreaBase, "create_quest_button_area_normal");
        Load(_selectCharaBase, "create_quest_button_chara_normal");
        Load(_selectTimeBase, "create_quest_button_time_normal");
    }

    public void SelectWorld(int worldId)
    {
        // The raised id serves both the map and the name, so 0 opens world 1.
        _panelMap.CreateMap(worldId = Math.Max(worldId, 1));
        (_homeName.Text, _state) = (DataManager.map.getWorldInfo(worldId)?.name ?? "", HomeState.LoadWait);
    }

    public void InitAreaIcons() => _panelMap.InitAreaIcons();

    public void Dismiss() => (Object.Active, _state) = (false, HomeState.Hidden);

    public void DestroyWorldMap()
    {
        (Object.Active, _state) = (false, HomeState.Max);
        Object.Destroy();
    }

    public static void SaveLastWorldId() => LocalSettings.Set("SearchWorldId", SeqMap._currentWorldID = Math.Max(SeqMap._currentWorldID, 1));

    /// <summary>
    /// The texture arrives in a callback, so the button keeps its old picture until then.
    /// </summary>
    static void Load(Picture button, string name) => AssetBundleManager.Get().LoadRequest(
        typeof(Texture), "Bundle/Blacksmith", name, AssetBundleManager.ePriority.High, (_, asset) => button.Texture = asset.assetObject as Texture);

    protected override void OnDisable() => SaveLastWorldId();

    protected override void OnFrame()
    {
        // Leaving LoadWait makes the transition end once per selected world.
        if (_state != HomeState.LoadWait || !_panelMap.IsMapReady())
            return;
        SequenceManager.FinishTransition();
        _state = HomeState.Update;
    }
}

/*
 * Holds at most one panel each for home, area, town and result, made when first needed and filled
 * again on later visits. The Init methods build a view and store where the player is; IsReady and
 * IsDispWindow then answer for the view that is asked about. DestroyAll ends the three views but
 * leaves the result, which can therefore lead from a town to the area or the home. The stored area
 * and towns decide where a map opens next time.
 */
using View = Veylorn.V4MapManager.SequenceType;

namespace Veylorn;

/// <summary>Makes and ends the views of the fourth map, and remembers where the player is.</summary>
public sealed class PanelV4Map : Component
{
    public const string PlayerPrefsV4LastAreaID = "V4LastAreaID", PlayerPrefsV4LastTownID = "V4LastTownID";

    [Ui] SceneObject _nullHome, _nullArea, _nullTown, _nullResult, _root3D, _nullBackGroundLayer;

    PanelV4Home? _panelV4Home;
    PanelV4Area? _panelV4Area;
    PanelV4Town? _panelV4Town;
    PanelV4QuestResult? _panelV4Result;

    public bool IsInitialized { get; private set; }
    public bool IsExecutingResult => _panelV4Result is { IsExecutingResult: true };
    public PanelV4AreaMap? AreaMap => _panelV4Area?.AreaMap;
    public PanelV4Town? Town => _panelV4Town;

    /// <summary>Until the prologue is over, the hero looks as he did in the third part.</summary>
    public static bool ShowV3HeroWalkingChara => !DataManager.v4QuestRoute.IsV4MainPrologueCleared();

    static ClientData Client => DataManager.clientData;

    public void Initialize()
    {
        V4MapManager.Instance!.V4CommonContents.InitNotify();
        DataManager.quest.updateMap();
        IsInitialized = true;
    }

    /// <summary>
    /// A view that has not been made is not ready, while a view without an arm here has nothing to
    /// wait for.
    /// </summary>
    public bool IsReady(View view) => view switch
    {
        View.Home => _panelV4Home is { IsReady: true },
        View.Area => AreaMap is { IsReady: true },
        View.Town => _panelV4Town is { IsReady: true },
        View.HelperSelect => V4MapManager.Instance!.V4QuestPanels.IsReady,
        _ => true,
    };

    /// <summary>
    /// A running result counts as a window over any view, because it goes on while the views change
    /// beneath it.
    /// </summary>
    public bool IsDispWindow(View view) => IsExecutingResult || view switch
    {
        View.Home => _panelV4Home is { IsDispWindow: true },
        View.Area => AreaMap is { IsPlayingTween: true } or { IsPlayingEffect: true },
        View.Town => _panelV4Town is { IsDispWindow: true },
        View.HelperSelect => V4MapManager.Instance!.V4QuestPanels.IsDispWindow,
        _ => false,
    };

    public void InitHome()
    {
        // Makes a panel only where the field is null, so DestroyAll must clear the fields as well
        // as destroy the objects.
        _panelV4Home ??= Create<PanelV4Home>("Home/Panel_V4Home", _nullHome);
        _panelV4Home.Initialize(_root3D, _nullBackGroundLayer);
        MapCommonUtil.SaveHomeSettings();
        var music = SoundManager.GetBgmPlayer();
        // While the story's opening is due the music keeps its present volume; otherwise it plays
        // at full.
        music.Play("BGM_MENU", V4MapManager.ShowV4MainStartEffect() ? music.GetCurrentVolume() : 1);
        // The two settings below are written on the first visit only; the second of them is the
        // one tested here.
        if (LocalSettings.GetInt(MapCommonUtil.JumpedV4HomeKey) != 0)
            return;
        LocalSettings.Set(PanelCommonMenu.ShowedV4BalloonKey, 1);
        V4MapManager.Remember(MapCommonUtil.JumpedV4HomeKey, 1);
    }

    public void InitArea(int areaId)
    {
        _panelV4Area ??= Create<PanelV4Area>("Area/Panel_V4Area", _nullArea);
        // The story banner on the home reads this id to choose its character's icon.
        V4MapManager.Remember(PlayerPrefsV4LastAreaID, areaId);
        _panelV4Area.Initialize(areaId, LoadLastV4TownID(areaId));
        // The -1 says that the player is in the area but in no town.
        Arrive(areaId, -1);
    }

    public void InitTown(int areaId, int townId)
    {
        _panelV4Town ??= Create<PanelV4Town>("Town/Panel_V4Town", _nullTown);
        // The area and the place must both exist; nothing here handles an unknown id.
        _panelV4Town.Initialize(DataManager.map.getAreaInfo(areaId)!.getPlace(townId)!);
        Arrive(areaId, townId);
        // Makes the area's map open around this town when the player goes back to it.
        SaveLastV4TownID(areaId, townId);
    }

    static void Arrive(int areaId, int townId)
    {
        SoundManager.GetBgmPlayer().Play(areaId == V4QuestRouteData.AldraAreaID ? "BGM_FIELD_QX3" : "BGM_FIELD_QX4");
        Client.BeginJourney(areaId, townId);
    }

    public void InitQuestResult() => (_panelV4Result ??= Create<PanelV4QuestResult>("Town/Panel_V4QuestResult", _nullResult)).Initialize();

    /// <summary>The result's panel outlives the views.</summary>
    public void DestroyAll()
    {
        _panelV4Home?.Object.Destroy();
        _panelV4Area?.Object.Destroy();
        _panelV4Town?.Object.Destroy();
        (_panelV4Home, _panelV4Area, _panelV4Town) = (null, null, null);
    }

    public void CloseWindow() => _panelV4Home?.ContentsSelect.CloseWindow();
    public void RefreshPortalButton() => _panelV4Home?.ContentsSelect.RefreshPortalButton();

    public void ShowV4StoryStartEffect(Action? callback)
    {
        // Without a home there is no opening to play, but the callback must still run, or the
        // result flow would stay in its wait.
        if (_panelV4Home)
            _panelV4Home.ShowV4StoryStartEffect(callback);
        else
            callback?.Invoke();
    }

    /// <summary>
    /// One key for each area: town 3 in area 12 is stored as 3 under V4LastTownID_12.
    /// </summary>
    public static void SaveLastV4TownID(int areaId, int townId) => V4MapManager.Remember($"{PlayerPrefsV4LastTownID}_{areaId}", townId);

    /// <summary>
    /// A stored town counts only if the area still has it; an unknown area or place gives 0.
    /// </summary>
    public static int LoadLastV4TownID(int areaId) =>
        LocalSettings.GetInt($"{PlayerPrefsV4LastTownID}_{areaId}") is var town && DataManager.map.getAreaInfo(areaId)?.isExistPlace(town) == true ? town : 0;

    /// <summary>
    /// The template's path begins below the folder of the fourth map, and the callers rely on
    /// getting a panel back.
    /// </summary>
    internal static T Create<T>(string template, SceneObject parent) where T : Component => Resources.Instantiate<T>("2D/Prefab/Map/Ver4/" + template, parent)!;
}

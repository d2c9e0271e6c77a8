/*
 * Shows the hero's gauge and remembers in the local settings how far its introduction has come.
 * Show starts Appear, which fetches the player's progress if it is missing, counts the cleared
 * quests, waits for the picture and then switches the gauge on. The owner watches IsActive and
 * HasFailed to learn how that ended. StartSystemOpenEffect plays the opening that goes before the
 * first showing, and moves OpenState on.
 */
namespace Veylorn;

/// <summary>The hero's gauge on the home: one segment for each memory that has to be found before his own story goes on.</summary>
public sealed class PanelHeroSystem : Component
{
    /// <summary>
    /// Saved as a number and compared by order, so a new member put in the middle would change what
    /// the saved settings mean.
    /// </summary>
    public enum HeroSystemOpenState { Default, Waiting, PlayingEffect, Open, HeroQuestOpen, HeroQuestEnd, Max }

    public const string Folder = "2D/Prefab/Map/Ver3/HeroSystem/", playerPrefHeroSystemOpen = "HeroSystemOpen";

    /// <summary>The book of what the player has finished has arrived.</summary>
    public static bool _isUserProgressReady;

    [Ui] ClipPlayer _animGauge;
    [Ui] SceneObject _nullSystem;
    [Ui] HeroGauge _gauge;
    [Ui] ServedPicture _texHero;

    PanelHeroStoryOpenInfo? _panelOpenInfo;
    int _clearQuestNum;

    public static HeroSystemOpenState OpenState
    {
        get => (HeroSystemOpenState)LocalSettings.GetInt(playerPrefHeroSystemOpen);
        set
        {
            LocalSettings.Set(playerPrefHeroSystemOpen, (int)value);
            LocalSettings.Save();
        }
    }

    /// <summary>The server didn't tell the player's progress.</summary>
    public bool HasFailed { get; private set; }

    public int GetClearQuestNum() => _clearQuestNum;
    public bool IsActive() => _nullSystem.Active;
    public bool IsInfoWindowActive() => _panelOpenInfo;
    public void SetGauge(int num) => _gauge.Show(num);

    public void Show(bool show, bool firstTime = false)
    {
        // An Appear that still waits for the server or the picture would otherwise switch the
        // gauge on after it was hidden.
        StopAllRoutines();
        _nullSystem.Active = HasFailed = false;
        if (show)
            StartRoutine(Appear(firstTime ? "Panel_HeroSystem_In" : "Panel_HeroSystem_In_effcut"));
    }

    public void ShowQuestInfoWindow(Action? closed)
    {
        if (_panelOpenInfo)
            return;
        var window = _panelOpenInfo = Resources.Instantiate<PanelHeroStoryOpenInfo>(Folder + "Panel_HeroStoryOpenInfo", Object.Parent)!;
        window.ShowQuests();
        window.BringIn(_ =>
        {
            window.Dismiss(true);
            closed?.Invoke();
        });
    }

    /// <param name="callback">Hears false at once if the player has seen it before.</param>
    public void StartSystemOpenEffect(Action<bool> callback)
    {
        // Default and Waiting are the states in which the effect plays. If the prefab can't be
        // made, the answer is false and the state stays as it is.
        if (OpenState > HeroSystemOpenState.Waiting || Resources.Instantiate<PanelHeroSystemOpen>(Folder + "Panel_HeroGaugeOpen", Object.Parent) is not { } effect)
        {
            callback(false);
            return;
        }
        effect.StartOpenEffect(() =>
        {
            effect.Object.Destroy();
            // Saved before the callback, since the home reads PlayingEffect afterwards to choose
            // the first-time clip.
            OpenState = HeroSystemOpenState.PlayingEffect;
            callback(true);
        });
    }

    IEnumerator Appear(string clip)
    {
        if (!_isUserProgressReady)
        {
            var isAnswered = false;
            MapCommonUtil.Request(DataManager.accessor.getUserPlayedProgress, _ => isAnswered = true);
            yield return Wait.For(() => isAnswered);
            // An answer alone doesn't mean success: the flag tells whether the progress has come.
            HasFailed = !_isUserProgressReady;
            if (HasFailed)
                yield break;
        }
        if (DataManager.quest.IsHeroSystemClosed())
        {
            SequenceManager.ChangeSequence("HeroStoryOpen", TransitionType.FadeWait);
            yield break;
        }
        SetGauge(_clearQuestNum = DataManager.quest.GetClearedHeroSystemQuests()?.Count ?? 0);
        yield return new AssetWait<Texture>(_texHero._folder, _texHero._name);
        _nullSystem.Active = true;
        _animGauge.Play(clip);
    }

    void OnTapHelp()
    {
        Sfx.Play("SE_TOUCH");
        ShowQuestInfoWindow(null);
    }
}

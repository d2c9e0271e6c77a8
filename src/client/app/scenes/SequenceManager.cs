namespace Veylorn;

/// <summary>Changes scenes behind the loading transition. One change runs at a time; what is asked for meanwhile is dropped.</summary>
public static partial class SequenceManager
{
    public enum ChangePattern { TotalWar, Shop, DestinyShop, Battle }

    const string Title = "TitleTop";
    const string BetweenScene = "ComposeResult";

    static readonly Dictionary<TransitionType, string> Sounds = new()
    {
        [TransitionType.Clock_Forward] = "SE_FIELD_CHANGE_QX3",
        [TransitionType.Clock_Reverse] = "SE_FIELD_CHANGE_QX3",
        [TransitionType.Tower_Enter] = "SE_VEYLORN_FIELD_CHANGE",
        [TransitionType.Tower_Exit] = "SE_VEYLORN_FIELD_CHANGE",
        [TransitionType.Clock_Forward_V4] = "SE_FIELD_CHANGE_QX3",
        [TransitionType.Cloud_Fade] = "SE_CHARA_SLIDE_01",
        [TransitionType.Kaleidoscope] = "JINGLE_FIELD_CHANGE_UNIVERSE",
        [TransitionType.UniverseQuest_Enter] = "JINGLE_FIELD_CHANGE_UNIVERSE",
    };

    static LoadingTransition? _loadingTransition;
    static SceneLoad? _asyncOpp;
    static string _lastSeqName = "", _nextSeqName = "";
    static bool _transitionFlag, _onLoadNextLevel;

    /// <summary>The new scene is ready to be seen.</summary>
    public static bool TransitionFlag => _transitionFlag;

    public static string GetLastSequenceName() => _lastSeqName;

    /// <summary>A change was asked for, or its scene is still loading.</summary>
    static bool IsChanging => _nextSeqName != "" || _asyncOpp is { IsOver: false };

    /// <summary>The way back when the session is lost. Several calls may lose it at once, and the title comes once.</summary>
    /// <returns>Whether the title is the next scene.</returns>
    public static bool ReturnToTitle() => _nextSeqName == Title || ChangeSequence(Title, TransitionType.Fade);

    /// <returns>Whether the change was accepted.</returns>
    public static bool ChangeSequence(string seqName) => DataManager.isInitialize && ChangeSequence(seqName, TransitionType.Fade);

    /// <summary>Goes to a scene. Any of the maps leads to the one where the player belongs.</summary>
    /// <returns>Whether the change was accepted.</returns>
    public static bool ChangeSequence(string seqName, TransitionType type)
    {
        ResetChangeScene();
        if (string.IsNullOrEmpty(seqName) || IsChanging)
            return false;
        if (seqName != BetweenScene && Scenes.Current != BetweenScene)
            _lastSeqName = Scenes.Current;
        _nextSeqName = seqName;
        if (seqName is "Map" or "V3Map" or "V4Map")
        {
            _nextSeqName = ResolveMap();
            // A map needs a moment to build itself, and says when it can be seen.
            if (type == TransitionType.Fade)
                type = TransitionType.FadeWait;
        }
        else if (seqName == Title)
            // The way out of a paused battle.
            Time.Scale = 1;
        Templates.PrepareScene(_nextSeqName);
        PanelMissionWindow.IsShown = false;
        if (Sounds.TryGetValue(type, out var sound))
            Sfx.Play(sound);
        if (IsTutorial())
            TutorialManager.UpdateTutorialStep();
        if (type == TransitionType.None || !_loadingTransition)
            LoadNextLevelCore();
        else
        {
            ShowLoadingIcon(IsShowLoadingIcon(type));
            Cover(type, LoadNextLevel);
        }
        SoundManager.GetSePlayer().flashCacheSEData();
        return true;
    }

    public static bool ChangeSequence(ChangePattern pattern)
    {
        var music = SoundManager.GetBgmPlayer();
        if (pattern == ChangePattern.TotalWar)
        {
            if (!music.IsPlaying("BGM_FIELD_QX3"))
                music.FadeOut(0.5f);
            DataManager.clientData.BeginJourney();
        }
        else if (pattern is ChangePattern.Shop or ChangePattern.DestinyShop && !music.IsPlayingMenuBgm())
            music.FadeOut(0.5f);
        var scene = pattern == ChangePattern.Battle && DataManager.battle.field_type == 1 ? "Battle6" : pattern.ToString();
        return ChangeSequence(scene, TransitionType.FadeWait);
    }

    /// <summary>
    /// Covers the screen, runs the action behind the cover, and uncovers it when <see cref="FinishTransition"/> says so.
    /// While a change is on its way it has no effect: the scene that asks is about to go.
    /// </summary>
    public static void StartTransition(TransitionType type, Action? action)
    {
        if (type == TransitionType.None || !_loadingTransition)
            action?.Invoke();
        else if (!IsChanging)
            Cover(type, action);
    }

    /// <summary>The same for a routine, which goes on behind the cover.</summary>
    public static Wait Covered(TransitionType type = TransitionType.FadeWait)
    {
        var isCovered = false;
        StartTransition(type, () => isCovered = true);
        return Wait.For(() => isCovered);
    }

    static void Cover(TransitionType type, Action? action)
    {
        _transitionFlag = false;
        _loadingTransition!.ShowTransition(type, action);
    }

    /// <summary>The new scene calls this when it may be seen.</summary>
    public static void FinishTransition() => _transitionFlag = true;

    /// <summary>Asked by the loading transition while it covers the screen. A window holds everything up: the player must have read it.</summary>
    public static bool IsFinishTransition(TransitionType type)
    {
        if (SystemWindow.isWindowExist())
            return false;
        if (!_onLoadNextLevel)
            LoadNextLevelCore();
        return type is >= TransitionType.FadeWait and <= TransitionType.DuelGate ? _transitionFlag : _asyncOpp is null or { IsOver: true };
    }

    public static int GetTransitionState() => (int)(_loadingTransition ? _loadingTransition.GetTransitionState() : LoadingTransition.TransitionState.Max);
    public static bool IsTransitionStateNone() => GetTransitionState() == (int)LoadingTransition.TransitionState.Max;

    /// <summary>Lets the load begin as soon as no window is open.</summary>
    public static void LoadNextLevel() => _onLoadNextLevel = false;

    public static void LoadNextLevelCore()
    {
        _onLoadNextLevel = true;
        if (_nextSeqName == "")
            return;
        _asyncOpp = Scenes.Load(_nextSeqName);
        _nextSeqName = "";
        AppInit.logMsg = "";
        ShowOSProgressIcon(false);
        ShowTouchPlease(false);
        if (_loadingTransition)
            _loadingTransition.StartRoutine(LeadBack(_asyncOpp));
    }

    /// <summary>Without its scene a change would never end: the old scene is uncovered again.</summary>
    static IEnumerator LeadBack(SceneLoad load)
    {
        yield return load;
        if (!load.WasFound)
            yield return LeadToTitle(load.Name);
    }

    /// <summary>Lifts the cover from a scene that broke while it opened. What broke it may lie in a kept table, and would do so again.</summary>
    public static void GiveUpScene()
    {
        Log.Error($"The scene \"{Scenes.Current}\" never got ready");
        ServerProvider.ForgetTables();
        _loadingTransition!.StartRoutine(LeadToTitle(Scenes.Current));
    }

    static IEnumerator LeadToTitle(string fromScene)
    {
        FinishTransition();
        while (!IsTransitionStateNone())
            yield return null;
        if (fromScene != Title)
            SetErrorWindow(_ => ChangeSequence(Title, TransitionType.Fade), "這個畫面無法開啟。\n返回標題畫面。", "OK");
    }

    public static void ResetChangeScene() => StringUtil.ResetIntToStringDictionary();

    public static bool IsChangeSceneForceReturnHome() =>
        DataManager.clientData.HomeInitOpenType is ClientData.HomeOpenType.PlayerInfo or ClientData.HomeOpenType.ItemList;

    /// <summary>The sound of a change, for those who cover the screen without one. Entering a universe quest brings its own.</summary>
    public static void PlaySeWithChangeSequence(TransitionType type)
    {
        if (type != TransitionType.UniverseQuest_Enter && Sounds.TryGetValue(type, out var sound))
            Sfx.Play(sound);
    }

    /// <summary>As at the start of the process, for the next test.</summary>
    public static void Reset()
    {
        (_loadingTransition, _asyncOpp, _lastSeqName, _nextSeqName) = (null, null, "", "");
        _transitionFlag = _onLoadNextLevel = _onBlock = _onNonBlock = _onScene = _androidBackFlag = false;
        _backKeyTakenIn = -1;
        SystemWindow.Reset();
    }

    // The themed panels bring their own pictures; only a tower's leaves room for the icon.
    static bool IsShowLoadingIcon(TransitionType type) =>
        type is < TransitionType.Clock_Forward or > TransitionType.DuelGate or >= TransitionType.Tower_Enter and <= TransitionType.Speedrun_Exit;
}

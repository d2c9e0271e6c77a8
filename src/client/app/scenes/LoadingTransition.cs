namespace Veylorn;

/// <summary>
/// Covers the screen while a scene changes: with a plain fade or a panel of its own, by the kind of change. It also
/// carries the icon of waits. Only the system's windows can be touched meanwhile.
/// </summary>
public sealed class LoadingTransition : Component
{
    public enum TransitionState { FadeIn, FadeWait, WaitTransition, FadeOut, WaitFadeOut, Max }

    public enum ProgressTxtType { Connecting, Downloading, Max }

    /// <param name="Wait">The screen stays covered at least so many seconds.</param>
    /// <param name="Mode">For the template that serves several kinds; it covers everything itself, so the fader goes.</param>
    /// <param name="Stays">The change is over only when the panel has gone.</param>
    sealed record Effect(string Template, float Wait = 0.5f, PanelTransitionEffect.EffectMode? Mode = null, bool Stays = false);

    const string Production = "2D/Prefab/Headquarters/Panel_AnimProduction";
    const string _connectingTxt = "com_gui_LoadText00", _downloadingTxt = "com_gui_LoadText02";

    /// <summary>Seconds of a plain fade.</summary>
    const float _counterMax = 0.2f;

    /// <summary>Seconds behind the cover after which a scene that waits for nothing counts as broken.</summary>
    const float LongestSilence = 15;

    static readonly Dictionary<TransitionType, Effect> Effects = new()
    {
        [TransitionType.Clock_Forward] = new("2D/Prefab/Map/Ver3/Home/Panel_HomeFadeEffect03"),
        [TransitionType.Clock_Reverse] = new("2D/Prefab/Map/Ver3/Home/Panel_HomeFadeEffect02"),
        [TransitionType.Tower_Enter] = new("2D/Prefab/Tower/Panel_TowerFadeEffect01"),
        [TransitionType.Tower_Exit] = new("2D/Prefab/Tower/Panel_TowerFadeEffect01"),
        [TransitionType.Clock_Forward_V4] = new("2D/Prefab/Map/Ver4/Home/Panel_HomeFadeEffect04"),
        [TransitionType.Cloud_Fade] = new("2D/Prefab/Map/Ver4/Home/Panel_V4HomeChangeEffect"),
        [TransitionType.Kaleidoscope] = new("2D/Prefab/V4MainStorySelect/Panel_SelectWorldEffect", Stays: true),
        [TransitionType.UniverseQuest_Enter] = new(Production, 1.5f, PanelTransitionEffect.EffectMode.UniverseQuestEnter, Stays: true),
        [TransitionType.UniverseQuest_Exit] = new(Production, 2.5f, PanelTransitionEffect.EffectMode.UniverseQuestExit),
        [TransitionType.XwrUniverse_Change] = new(Production, 6, PanelTransitionEffect.EffectMode.XwrUniverseQuestChange, Stays: true),
        [TransitionType.XwrUniverse_Exit] = new(Production, 2.5f, PanelTransitionEffect.EffectMode.XwrUniverseQuestExit),
        [TransitionType.DuelGate] = new("2D/Prefab/DuelGate/Transition/LoadingTransition_DuelGate", Stays: true),
        [TransitionType.OutDuelGate] = new("2D/Prefab/DuelGate/Transition/LoadingTransition_OutDuelGate", Stays: true),
    };

    /// <summary>A sign that comes and goes within a blink would only flicker.</summary>
    const float SecondsUntilSign = 0.3f;

    [Ui] Sprite _fader, _connectingSign, _progressText;
    [Ui] SceneObject _loadingIcon, _connectingIcon, _touchPleaseIcon, _nullTransitionEffect;

    PanelTransitionEffect? _panelTransitionEffect;
    Effect? _effect;
    TransitionState _transitionState = TransitionState.Max;
    TransitionType _transitionType;
    Action? _transitionAction;
    float _counter, _covered, _silence, _connecting;
    bool _isConnecting, _isConnectBlock;
    bool _enableGestureInput = true;

    public TransitionState GetTransitionState() => _transitionState;

    /// <summary>Covers the screen and then runs the action. One that is on its way gives way to the new one.</summary>
    public void ShowTransition(TransitionType type, Action? act)
    {
        _fader.Object.Active = true;
        if (_panelTransitionEffect)
        {
            // Its change never came to an end. The plain cover takes the panel's place, or it would stay for good.
            _panelTransitionEffect.Object.Destroy();
            _panelTransitionEffect = null;
            _fader.Alpha = 1;
        }
        _counter = (1 - _fader.Alpha) * _counterMax;
        (_transitionType, _transitionAction, _transitionState) = (type, act, TransitionState.FadeIn);
        _effect = Effects.GetValueOrDefault(type);
        EnableInput(false);
    }

    public void ShowConnecting(bool show, bool connectBlock)
    {
        (_isConnecting, _isConnectBlock) = (show, show && connectBlock);
        UpdateConnecting();
        EnableInput(true);
    }

    /// <summary>While a window above the scenes asks the player, nothing else is waited for.</summary>
    void UpdateConnecting() => _connectingIcon.Active = _isConnecting && !SystemWindow.isWindowExist();

    public void ShowLoading(bool show) => _loadingIcon.Active = show;
    public void ShowTouchPlease(bool show) => _touchPleaseIcon.Active = show;
    public void SetProgressText(ProgressTxtType type) =>
        _progressText.SpriteName = type == ProgressTxtType.Downloading ? _downloadingTxt : _connectingTxt;

    /// <summary>Blocks or frees all cameras of the interface but the system's own. Nothing is freed that a window, a change or a wait still holds.</summary>
    public void EnableInput(bool enable)
    {
        enable &= !SystemWindow.isWindowExist() && _transitionState == TransitionState.Max && !_isConnectBlock;
        _enableGestureInput = enable;
        foreach (var camera in World.FindAll<UiCamera>())
            if (camera.Object.Layer != Layers.SystemWindow)
                camera.Enabled = enable;
    }

    protected override void OnEnable() => Gestures.Filter = ShouldProcessTouch;
    protected override void OnDisable() => Gestures.Filter = null;

    bool ShouldProcessTouch(int fingerIndex, System.Numerics.Vector2 at) => _enableGestureInput;

    protected override void OnFrame()
    {
        UpdateConnecting();
        _connecting = _connectingIcon.Active ? _connecting + Time.RealDelta : 0;
        _connectingSign.Alpha = _connecting > SecondsUntilSign ? 1 : 0;
        // Real time: a change out of a paused battle must end, too.
        switch (_transitionState)
        {
            case TransitionState.FadeIn when _effect is not null:
                StartEffect(_effect);
                break;
            case TransitionState.FadeIn:
                _counter -= Time.RealDelta;
                _fader.Alpha = Math.Min(1, 1 - _counter / _counterMax);
                if (_counter <= 0)
                    Covered();
                break;
            case TransitionState.FadeWait when !_panelTransitionEffect || _panelTransitionEffect.IsIdle():
                Covered();
                break;
            case TransitionState.WaitTransition:
                // The new scene brought cameras of its own.
                EnableInput(false);
                _covered += Time.RealDelta;
                if (SequenceManager.IsFinishTransition(_transitionType) && (_effect is null || _covered > _effect.Wait))
                {
                    (_transitionState, _counter) = (TransitionState.FadeOut, _counterMax);
                    ShowLoading(false);
                }
                else
                    Watch();
                break;
            case TransitionState.FadeOut when _effect is not null:
                FinishEffect(_effect);
                break;
            case TransitionState.FadeOut:
                _counter -= Time.RealDelta;
                _fader.Alpha = Math.Max(0, _counter / _counterMax);
                if (_counter <= 0)
                    End();
                break;
            case TransitionState.WaitFadeOut when !_panelTransitionEffect:
                End();
                break;
        }
    }

    /// <summary>The state comes first: the action may itself begin a change.</summary>
    void Covered()
    {
        (_transitionState, _covered, _silence) = (TransitionState.WaitTransition, 0, 0);
        var action = _transitionAction;
        _transitionAction = null;
        action?.Invoke();
    }

    /// <summary>Only the scene can say that it is ready, and one that broke on the way never does.</summary>
    void Watch()
    {
        var isBusy = SystemWindow.isWindowExist() || HttpTransfer.AreRunning || Workers.AreBusy || AssetBundleManager.Get().isLoadRequestFile();
        _silence = isBusy ? 0 : _silence + Time.RealDelta;
        if (_silence < LongestSilence)
            return;
        _silence = 0;
        SequenceManager.GiveUpScene();
    }

    void StartEffect(Effect effect)
    {
        _transitionState = TransitionState.FadeWait;
        _panelTransitionEffect = Resources.Instantiate<PanelTransitionEffect>(effect.Template, _nullTransitionEffect);
        if (!_panelTransitionEffect)
            return;
        if (effect.Mode is { } mode)
        {
            _panelTransitionEffect.Mode = mode;
            _fader.Object.Active = false;
        }
        _panelTransitionEffect.StartTransition();
    }

    void FinishEffect(Effect effect)
    {
        _panelTransitionEffect?.Finish();
        if (effect.Stays)
        {
            _fader.Object.Active = false;
            _transitionState = TransitionState.WaitFadeOut;
            return;
        }
        _panelTransitionEffect = null;
        End();
    }

    void End()
    {
        _fader.Alpha = 0;
        _fader.Object.Active = false;
        (_transitionState, _transitionType) = (TransitionState.Max, TransitionType.None);
        EnableInput(true);
    }
}

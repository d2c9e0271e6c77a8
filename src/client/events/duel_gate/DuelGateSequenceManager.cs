/*
 * Runs the duel gate's scene as a state machine that OnFrame advances, from DataLoad through the
 * background and the first panel to Loop, where IsStandby is true. Swap closes the blind, unloads
 * the old panel's scene, loads the new one and waits until that panel registers itself through
 * SetNowDuelGatePanel. _isSwapping admits one swap at a time, and SceneLoadWait holds until it
 * clears. The static methods act on the live instance and do nothing without one, apart from those
 * for the music and for leaving the gate.
 */
namespace Veylorn;

/// <summary>The duel gate's scene. Each of its panels is a scene of its own, which it swaps behind a blind.</summary>
public sealed partial class DuelGateSequenceManager : SceneSingleton<DuelGateSequenceManager>
{
    public enum State : byte { None, DataLoad, LoadWait, SceneLoadWait, Initialized, StartWait, Drama, Loop, Max }

    public enum DuelGatePanel : byte { Top, Customize, StyleChange, QuestSelect, PartySelect, MemoryTop, MemoryGet, Max }

    public const int QuestId = 220102, PartyIndex = 0;

    const float FadeSeconds = 0.07f, MusicFade = 0.3f;

    [Ui] SceneObject _nullBackGround, _nullDrama, _nullDialog;
    [Ui] Sprite _spriteBlind;

    State _currentState;
    /// <summary>
    /// Max means that no panel is open yet, so the first Swap has nothing to unload.
    /// </summary>
    DuelGatePanel _nowDispPanel = DuelGatePanel.Max;
    DuelGatePanelAbstract? _nowPanelScript;
    PanelWebDialog? _webDialog;
    PanelCommonDialog? _commonDialog;
    PanelDrama? _panelDrama;
    bool _isSwapping;

    public static bool IsStandby => Instance?._currentState == State.Loop;
    public static bool IsShowAnyDialogs => Instance is { } gate && (gate._panelDrama || gate._webDialog || gate._commonDialog);

    public static void SetNowDuelGatePanel(DuelGatePanelAbstract panel)
    {
        if (Exists())
            Instance!._nowPanelScript = panel;
    }

    public static void ChangeDuelGateState(DuelGatePanel panel)
    {
        Instance?.ChangePanelScene(panel);
        // Standby ends here and returns when the swap is done. If a swap is already running, the
        // requested panel is ignored and the state waits for the running one.
        Instance?.ChangeState(State.SceneLoadWait);
    }

    public static void ExitDuelGate()
    {
        // The map would look for the gate's quest in its own lists.
        DataManager.clientData.selectedQuestDigest = null;
        SequenceManager.ChangeSequence("Map", TransitionType.OutDuelGate);
    }

    public static void DispHelpWebView_Top() => Instance?.DispWebView("help/about_interior_rank.html");
    public static void DispBattleInfoWebView() => Instance?.DispWebView("help/about_present_item.html");
    public static void DispHelpWebView_MemoryTop() => Instance?.DispWebView("help/about_biographies_bonus.html");
    public static void DispHelpWebView_QuestSelect() => Instance?.DispWebView("help/about_vipservice.html");
    public static void DispHelpWebView_Customize() => Instance?.DispWebView("help/about_chara.html");

    public static void PlayBGM() => SoundManager.GetBgmPlayer().Play("BGM_FIELD_DUELGATE");

    public void ChangePanelScene(DuelGatePanel panel)
    {
        if (_isSwapping)
            return;
        _isSwapping = true;
        StartRoutine(Swap(panel));
    }

    public void ChangeState(State state)
    {
        // Max and above are logged and leave the state as it was.
        if (state < State.Max)
            _currentState = state;
        else
            DebugUtils.LogError($"State が不正です{state}");
    }

    public void PlayDrama()
    {
        // _panelDrama is not reset after a drama, so this test relies on a destroyed viewer
        // counting as false.
        if (!_panelDrama && DataManager.spdrama.masterData?.GetForceSpDramaDataList(SpDramaData.Trigger.Headquarters) is [var first, ..])
            StartRoutine(ShowDrama(first.drama_id));
    }

    public void CreateCommonDialog() => _commonDialog = PanelCommonDialog.Ask(_nullDialog, "ダイアログテスト", _ => _commonDialog = null);

    protected override void OnStart()
    {
        _spriteBlind.Object.Active = false;
        PlayBGM();
        // The party must be in the list before CreateParty3DChara reads it.
        _partyList.Add(FightingParty());
        CreateParty3DChara();
        ChangeState(State.DataLoad);
    }

    protected override void OnFrame()
    {
        switch (_currentState)
        {
            case State.DataLoad:
                // Set before the routine starts, so that the next frame does not start a second
                // load and the callback's Initialized is not overwritten.
                ChangeState(State.LoadWait);
                StartRoutine(ServedPicture.Place("DuelGate", "DuelGate_BG", _nullBackGround, _ => ChangeState(State.Initialized)));
                break;
            case State.Initialized:
                SequenceManager.FinishTransition();
                // After a battle the player lands on the quest selection, otherwise on the top
                // panel.
                ChangePanelScene(SequenceManager.GetLastSequenceName().StartsWith("Battle", StringComparison.Ordinal) ? DuelGatePanel.QuestSelect : DuelGatePanel.Top);
                ChangeState(State.StartWait);
                break;
            case State.StartWait when SequenceManager.IsTransitionStateNone():
                ChangeState(State.SceneLoadWait);
                break;
            case State.SceneLoadWait when !_isSwapping:
                ChangeState(State.Loop);
                break;
        }
    }

    IEnumerator Swap(DuelGatePanel panel)
    {
        _spriteBlind.Object.Active = true;
        yield return FadeBlind(0, 1);
        if (_nowDispPanel != DuelGatePanel.Max)
            Scenes.Unload($"DuelGate{_nowDispPanel}");
        // Cleared so that the wait below ends only when the new panel registers. A panel that
        // never does so would leave the blind closed.
        _nowPanelScript = null;
        yield return Scenes.Load($"DuelGate{panel}", add: true);
        _nowDispPanel = panel;
        yield return Wait.For(() => _nowPanelScript);
        _nowPanelScript!.DispStart(null);
        NowPanelCharaAdjust();
        // The blind stays closed until no live picture is animating. IsLive leaves out those that
        // a change of party has destroyed.
        yield return Wait.For(() => !Array.Exists(_sdCharaTexArray, static picture => picture is { IsLive: true, IsAnim: true }));
        yield return FadeBlind(1, 0);
        _spriteBlind.Object.Active = _isSwapping = false;
    }

    IEnumerator FadeBlind(float from, float to)
    {
        for (var counter = 0f; counter < FadeSeconds; counter += Time.Delta)
        {
            _spriteBlind.Alpha = float.Lerp(from, to, counter / FadeSeconds);
            yield return null;
        }
        // The loop stops short of the target: fading from 0 to 1 with frames of 0.02 s, it sets 0,
        // 0.29, 0.57 and 0.86, and this line sets 1.
        _spriteBlind.Alpha = to;
    }

    IEnumerator ShowDrama(int dramaId)
    {
        SoundManager.GetBgmPlayer().FadeOut(MusicFade);
        var viewer = (_panelDrama = PanelDrama.Create(_nullDrama))!;
        viewer.PlaySpDrama(dramaId, forbiddenSkip: false, isSave: true, book: false);
        yield return Wait.For(viewer.IsDramaDone);
        // The viewer is removed while the screen is covered, and the transition is finished only
        // afterwards.
        yield return SequenceManager.Covered();
        viewer.ExitEvent();
        viewer.Object.Destroy();
        SequenceManager.FinishTransition();
        PlayBGM();
        ChangeState(State.SceneLoadWait);
    }

    /// <summary>The gate's addresses are those of other screens' help, so it says who asks.</summary>
    void DispWebView(string path)
    {
        // One page at a time. The suffix begins with &, so it relies on an address that already
        // has a query.
        if (!_webDialog)
            _webDialog = MapCommonUtil.CreateWeb(Object, "", HelpPage.Address(path) + "&for=duel_gate", null, false);
    }
}

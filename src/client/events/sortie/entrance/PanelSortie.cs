/*
 * Forms the lasting frame around the sortie's pages, which look it up with Find and steer it
 * through its setters. Initialize has to come before ShowFirstVer3, because it supplies the place
 * where that dialog is created. Touches on the home and back buttons go to the stored callbacks,
 * and the switch button goes to the object registered as receiver. The pages read IsDispWindow to
 * hold back their own back button while something of this frame is open.
 */
namespace Veylorn;

/// <summary>What stays through the whole sortie: the status bar, the way home, the edge of the member list and the dramas.</summary>
public sealed class PanelSortie : GameInfoBase
{
    public const string ObjectName = "PanelSortie";

    [Ui] SceneObject _nullCommonAccessBar, _nullHomeButton, _nullDrama;
    [Ui] EventBannerManager _eventBannerManager;

    PanelDrama? _panelDrama;
    PanelCommonDialog? _commonDialog;
    SceneObject? _commonEdgeReceiver;
    SceneObject _nullCommonDialog = null!;
    Action? _onClickHome, _onClickBack;

    public PanelCommonEdge? panelCommonEdge { get; private set; }
    public bool isDoneDrama => _panelDrama && _panelDrama.IsDramaDone();
    /// <summary>
    /// A drama counts as a window from PlayDrama until CloseDrama clears the field, even when
    /// isDoneDrama is already true.
    /// </summary>
    public bool IsDispWindow => _quickInfo || _gameInfo is { IsDispWindow: true } || panelCommonEdge is { IsDispDialog: true } || _panelDrama || _commonDialog;

    public static PanelSortie? Find() => World.Find(ObjectName)?.Get<PanelSortie>();

    public void Initialize(SceneObject nullCommonDialog)
    {
        _nullCommonDialog = nullCommonDialog;
        SetActiveHomeButton(false);
        SetActiveCommonAccessBar(false);
    }

    public void SetActiveHomeButton(bool active) => _nullHomeButton.Active = active;
    public void SetActiveCommonAccessBar(bool active) => _gameInfo?.Object.Active = active;
    public void SetActiveSwitchState(bool active) => panelCommonEdge?.SetObjectActive(PanelCommonEdge.ObjectType.SwitchState, active);
    public void SetHomeButtonCallback(Action? callback) => _onClickHome = callback;
    public void SetBackButtonCallback(Action? callback) => _onClickBack = callback;
    public void RegisterCommonEdgeReceiver(SceneObject? receiver) => _commonEdgeReceiver = receiver;

    public void SetActiveCommonEdge(bool active)
    {
        // The edge is built at the first request to show it and afterwards only switched on and
        // off. Until then, hiding it or calling SetActiveSwitchState has no effect, so show the
        // edge first.
        if (active && !panelCommonEdge)
        {
            panelCommonEdge = Resources.Instantiate<PanelCommonEdge>("2D/Prefab/Common/Ver3/Panel_CommonEdge", _nullCommonAccessBar)!;
            panelCommonEdge.Initialize(Object);
            panelCommonEdge.SetObjectActive(PanelCommonEdge.ObjectType.Back, true);
            panelCommonEdge.SetObjectActive(PanelCommonEdge.ObjectType.CommonMenu, true);
        }
        panelCommonEdge?.Object.Active = active;
    }

    /// <summary>
    /// The drama panel is kept and used again for further dramas until CloseDrama drops it.
    /// </summary>
    public void PlayDrama(int dramaId, bool isForbiddenSkip) =>
        (_panelDrama ??= PanelDrama.Create(_nullDrama))?.PlaySpDrama(dramaId, isForbiddenSkip, isSave: true, book: false);

    public void CloseDrama()
    {
        _panelDrama?.ExitEvent();
        _panelDrama?.Hide(true);
        _panelDrama?.Object.Destroy();
        _panelDrama = null;
    }

    /// <summary>
    /// The callback hangs on _gameInfo: without one it is not called.
    /// </summary>
    public void DecleaseAP(Action callback)
    {
        SetActiveCommonAccessBar(true);
        _gameInfo?.DecleaseAP(_ => callback());
    }

    public void ShowFirstVer3(int area_id, int place_id, int event_area_id)
    {
        if (_commonDialog)
            return;
        // The local variable lets the answer below dismiss this very dialog, whatever the field
        // holds by then. The dialog is dismissed for either answer, but the move to the place
        // happens only when goes is true.
        var dialog = _commonDialog = UtilSortie.CreateCommonDialog(_nullCommonDialog);
        SequenceManager.ShowFirstVer3(goes =>
        {
            Sfx.Play("SE_TOUCH");
            if (goes)
                SequenceManager.GoToPlaceWithEventAreaID(area_id, place_id, event_area_id);
            dialog.Dismiss(true);
        }, dialog, isCharaQuest: false);
    }

    protected override void OnCreate()
    {
        _eventBannerManager.Initialize();
        CreateGameInfo(_eventBannerManager);
    }

    void OnClickHome()
    {
        Sfx.Play("SE_FIX");
        _onClickHome?.Invoke();
    }

    void OnTouchBack() => _onClickBack?.Invoke();
    void OnTouchSwitchState() => _commonEdgeReceiver?.Get<ISortiePartyConfirmMessageTarget>()?.ProcessOnSwitchState();
    void UpdateData() => _gameInfo?.UpdateData();
    void ShowFirstVer3WithBannerInfo(BannerInfo info) => ShowFirstVer3(info.area_id, info.place_id, info.event_area_name);
}

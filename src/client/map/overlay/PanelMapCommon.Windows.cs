/*
 * Opens and closes the windows that lie over a map, and carries out the taps on its buttons and
 * banners. Open windows are kept in fields, which refuse a second copy and tell the back key that
 * something is up. Closing comes in two widths: CloseAllWindow takes the quick info and the
 * challenge menu, while CloseWindow also takes the ExpUpWindow and the access bar's windows. Taps
 * either change the sequence here or go to the owner as a message named after the method, so those
 * names have to match on both sides.
 */
namespace Veylorn;

// The overlay's own windows, and where its buttons and banners lead.
public sealed partial class PanelMapCommon
{
    readonly ScreenDialog _commonDialog;
    ExpUpWindow? _expUpWindow;
    PanelV3QuickInfo? _panelV3QuickInfo;
    PanelCommonTutorialDialog? _uzuInfoDialog, _towerInfoDialog;
    PanelMultipleTutorialDialog? _multiPicDialog;

    public PanelMapCommon() => _commonDialog = new(this);

    public bool IsDispWindow => _expUpWindow || _panelV3QuickInfo || _uzuInfoDialog || _towerInfoDialog || _multiPicDialog || _commonDialog.IsOpen
        || _panelV3GameInfo is { IsDispWindow: true } || GetCommonMenu() is { IsDispWindow: true };

    public bool IsProtectedBackKey => SequenceManager.IsTutorial() || GetCommonMenu() is { IsProtectedBackKey: true } || IsDispWindow;

    /// <summary>
    /// The dialog is made in the constructor but gets its holder only here, so nothing should be
    /// told through it earlier.
    /// </summary>
    protected override void OnCreate() => _commonDialog.Holder = _nullCommonWindow;

    /// <summary>Messages and explanations stay: the player has to answer those.</summary>
    public void CloseWindow()
    {
        DissmissExpUpWindow();
        CloseAllWindow();
        if (_panelV3GameInfo is { IsDispWindow: true })
            _panelV3GameInfo.CloseWindowCommonAccessBar();
    }

    /// <summary>
    /// PanelV3GameInfo also sends this by name when the access bar becomes active, so it leaves
    /// that bar's windows alone; closing them belongs in CloseWindow.
    /// </summary>
    public void CloseAllWindow()
    {
        CloseQuickInfo();
        _homeChallengeButton?.CloseMenu();
    }

    /// <summary>A second tap closes it.</summary>
    public void ShowQuickInfo(int tabId)
    {
        // Read before CloseWindow, which clears the field. With the window open on tab 0, a call
        // for tab 1 only closes it, and a further call shows tab 1.
        bool wasOpen = _panelV3QuickInfo;
        CloseWindow();
        if (wasOpen)
            return;
        var window = _panelV3QuickInfo = Resources.Instantiate<PanelV3QuickInfo>("2D/Prefab/Map/Ver3/Panel_V3QuickInfo", _nullCommonWindow);
        window?.Initialize(Object, tabId);
        window?.BringIn(_ => CloseQuickInfo());
    }

    public void CloseQuickInfo()
    {
        _panelV3QuickInfo?.Dismiss(true);
        _panelV3QuickInfo = null;
    }

    public void CreateExpUpWindow()
    {
        if (!_expUpWindow)
            _expUpWindow = ExpUpWindow.Create(_nullCommonWindow, Object, isFinish: false);
    }

    public void DissmissExpUpWindow()
    {
        _expUpWindow?.Object.Destroy();
        _expUpWindow = null;
    }

    public void OpenUzuSchedule()
    {
        // A missing player makes the comparison false, just as too low a rank does, so the
        // negation sends both to the explanation. Turned round into a plain "less than", a null
        // player would slip past.
        if (!(DataManager.user.player?.lv >= daUzu.UzuOpenUserRank))
            Explain(ref _uzuInfoDialog, "Panel_Tut_DialogUzuWhat");
        else if (DataManager.Uzu.IsSomeUzuAppear(DataManager.getServerTime()))
            SequenceManager.ChangeSequence("UzuHome", TransitionType.FadeWait);
        else
            _commonDialog.Tell("現在「深淵の渦」は出現していません。\n");
    }

    public void OnTapTowerIcon()
    {
        if (!DataManager.tower.IsTowerPlayable())
        {
            Explain(ref _towerInfoDialog, "Panel_Tut_DialogTowerWhat");
            return;
        }
        // Journey, area and display mode are all set before the sequence changes, so that the map
        // starts with them in place.
        DataManager.clientData.BeginJourney(PanelV3Map.TOWER_AREA_ID, PanelV3Map.TOWER_PLACE_ID);
        DataManager.clientData.SetTowerArea();
        (DataManager.tower.NowTowerDispMode, DataManager.tower.NowTowerType) = (daTower.TowerDispMode.Top, daTower.TowerType.Normal);
        SequenceManager.ChangeSequence("V3Map", TransitionType.Tower_Enter);
    }

    public void OpenBeginnerGuide()
    {
        if (_multiPicDialog)
            return;
        var dialog = PanelMultipleTutorialDialog.CreateHowToPlay(_nullCommonWindow);
        // The field refuses a second dialog until the callback clears it.
        _multiPicDialog = dialog;
        if (!dialog)
            return;
        dialog.BringIn(_ =>
        {
            Sfx.Play("SE_TOUCH");
            dialog.Dismiss(true);
            _multiPicDialog = null;
        });
    }

    public void OnTapDuelGateIcon() => SequenceManager.ChangeSequence("DuelGate", TransitionType.DuelGate);

    public void OnTapSpeedrunIcon()
    {
        // GoSpeedrunTown does the travelling itself; a false result stays silent.
        if (UtilSpeedrun.GoSpeedrunTown())
            Sfx.Play("SE_TOUCH");
    }

    public void OnTouchMopUpBanner()
    {
        Sfx.Play("SE_FIX");
        if (DataManager.cover.isPlayable)
            CoverEventGate.GoToArea();
        else
            SequenceManager.ChangeSequence("ExchangeShop", TransitionType.FadeWait);
    }

    public void SelectRaidBoss()
    {
        // The owner is asked for three kinds of map component, and those it lacks are skipped, so
        // one method serves different maps.
        _owner?.Get<V4MapCommonContents>()?.SelectRaidBoss();
        _owner?.Get<PanelV3Map>()?.ChangeSequence(PanelV3Map.SequenceType.Raid, 0);
        _owner?.Get<SeqMap>()?.SelectRaidBoss();
    }

    public void SelectNewRaidBanner()
    {
        _owner?.Get<V4MapCommonContents>()?.SelectNewRaidBoss();
        _owner?.Get<PanelV3Map>()?.ChangeSequence(PanelV3Map.SequenceType.NewRaid, 0);
        _owner?.Get<SeqMap>()?.SelectNewRaidBoss();
    }

    void OnClickBack()
    {
        Sfx.Play("SE_FIX");
        _owner?.Send(nameof(OnClickBack), required: true);
    }

    void ClickedHomeEventButton() => _owner?.Send(nameof(ClickedHomeEventButton), required: true);
    void ShowFirstVer3WithBannerInfo(BannerInfo info) => _owner?.Send(nameof(ShowFirstVer3WithBannerInfo), info, required: true);

    /// <summary>Tells of a mode that the player's rank doesn't open yet.</summary>
    void Explain(ref PanelCommonTutorialDialog? open, string template)
    {
        if (open)
            return;
        open = Resources.Instantiate<PanelCommonTutorialDialog>("2D/Prefab/Tutorial/" + template, _nullCommonWindow);
        // A lambda can't capture a ref parameter, so the callback holds the dialog through this
        // local. It can't clear the caller's field either: showing the explanation again relies on
        // a dismissed dialog counting as false in the check above.
        if (open is not { } dialog)
            return;
        dialog.Initialize(Object);
        dialog.BringIn(_ => dialog.Dismiss(true));
    }
}

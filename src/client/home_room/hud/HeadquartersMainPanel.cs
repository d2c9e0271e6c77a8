/*
 * Shows and hides the controls over the room. A button's handler asks the manager for a mode or
 * the sequence for a dialog, and ChangeMode then sets which headers, buttons and panels are seen
 * in that mode. Init has to come first, as it settles the counters, closes the menus and creates
 * the touch guard, which End takes away again. In between, OnFrame drives the counters, the
 * interior menu and the moving effect, and last of all answers the back key.
 */
using static Veylorn.HeadquartersManager;

namespace Veylorn;

/// <summary>The display over the room. It keeps nothing of the game: its buttons ask for modes, and each mode says what is seen.</summary>
public sealed partial class HeadquartersMainPanel : Component
{
    const string ButtonOff = "Com_Button02_Normal06", ButtonOn = "Com_Button02_Normal05";

    [Ui] SceneObject _anchorTopRight, _anchorTop, _anchorBottomLeft, _anchorBottom, _anchorCenter, _touchBlock;
    [Ui] SceneObject _nullTitleHeaders, _nullButtonHelp, _nullTotalHeartPoint, _nullHeaderGauge, _nullRankLevel, _nullCameramenu, _nullMenu, _nullBackHome;
    [Ui] SceneObject _nullPresentButtonTop, _nullBackButton;
    [Ui] Button _btnTutorial, _btnUniverse, _btnBeloved, _btnBackHome, _btnBackButton, _btnCameraChara, _btnCamera, _btnOrnamental, _btnPresent;
    [Ui] Button _btnMenu, _btnInterior, _btnSelectChara, _btnTitle;
    [Ui] Grid _commonMenuGrid;
    [Ui] HeadquartersRankInfo _headquartersRankInfo;
    [Ui] RoyalPlanVipButton _royalPlanVip;

    /// <summary>
    /// Panel_SelectRoom turns this off while it cheers a new room and afterwards puts back the
    /// value it found.
    /// </summary>
    public bool EnableBackKey { get; set; } = true;

    static HeadquartersManager Manager => HeadquartersManager.Instance!;
    static SeqHeadquarters Seq => SeqHeadquarters.Instance!;
    /// <summary>
    /// False as well while there is no InteriorManager, so that what belongs to the main room stays
    /// hidden instead of failing.
    /// </summary>
    static bool IsMainRoom => InteriorManager.Instance is { IsMainRoom: true };

    public void Init()
    {
        // Puts shown values and targets level, so the first frame finds no difference and starts
        // no run.
        SnapCounters();
        SetHeadquartersRank();
        CreateButtonGuard();
        CloseCameraButton();
        CloseMenuButton();
        SetBoomIcon();
    }

    public void End()
    {
        EnableAllButton(false);
        // The guard was made under the room's camera, not under this display, so it would not go
        // away with it.
        DestroyButtonGuard();
    }

    /// <summary>
    /// Either the pass's dialog or the rank's help page is open. OnFrame then leaves the back key
    /// alone.
    /// </summary>
    public bool IsDisplayWindow() => _royalDialog || _headquartersRankInfo.IsDisplayWindow();

    public void EnableTouchBlock(bool flag)
    {
        _touchBlock.Active = flag;
        EnableAllButton(!flag);
    }

    public void EnableAllButton(bool flag)
    {
        EnableHeaderButton(flag);
        foreach (var button in new[] { _btnBackHome, _btnPresent, _btnCamera, _btnCameraChara, _btnMenu, _btnInterior, _btnOrnamental, _btnBackButton })
            button.IsEnabled = flag;
    }

    public void EnableHeaderButton(bool flag)
    {
        _btnTutorial.IsEnabled = _btnUniverse.IsEnabled = _btnBeloved.IsEnabled = _btnTitle.IsEnabled = flag;
        _headquartersRankInfo.SetEnable(flag);
    }

    public void ChangeMode(ModeHeadquarters mode, ModeHeadquarters oldMode)
    {
        // Comes before the switch because it holds for every mode. Modes without a case, such as
        // CallAPI and RoomRename, change nothing else here.
        _renameDialog.FadeoutStart();
        switch (mode)
        {
            case ModeHeadquarters.Normal:
                ShowRoomControls();
                break;
            case ModeHeadquarters.Interior:
                HideHeader(keepsCamera: false, offersBack: true);
                _nullInteriorHeader.Active = true;
                // The selection is cleared just on the way in from Normal. Coming back from the
                // shop or from the possessions leaves it as it was.
                if (oldMode == ModeHeadquarters.Normal)
                    EnableSelectInterior(false, false, false, false);
                // While a piece is being placed the side tabs are hidden and the title changes.
                // Without an InteriorEditManager nothing counts as being placed.
                var isPlacing = InteriorEditManager.Instance is { IsMoveMode: true };
                ShowSideTabs(!isPlacing);
                ShowInteriorTitle(isPlacing);
                break;
            // HideHeader is not called here, so the header, the camera menu and the visibility of
            // the back button stay as the mode before left them.
            case ModeHeadquarters.Shop or ModeHeadquarters.PossessionList:
                ShowSideTabs(false);
                _btnBackButton.IsEnabled = false;
                break;
            case ModeHeadquarters.Ornamental:
                HideHeader(keepsCamera: true, offersBack: false);
                break;
            case ModeHeadquarters.DailyItem or ModeHeadquarters.End:
                CloseCameraButton();
                CloseMenuButton();
                // One case serves both modes: DailyItem brings the four anchors back and End takes
                // them away.
                _anchorTopRight.Active = _anchorTop.Active = _anchorBottomLeft.Active = _anchorBottom.Active = mode != ModeHeadquarters.End;
                break;
            case ModeHeadquarters.InteriorWait:
                // HideHeader has just enabled the back button together with showing it. Switching
                // it off has to come after, and leaves it visible but without effect.
                HideHeader(keepsCamera: false, offersBack: true);
                (_nullInteriorHeader.Active, _btnBackButton.IsEnabled) = (true, false);
                break;
            case ModeHeadquarters.NormalWait:
                HideHeader(keepsCamera: false, offersBack: false);
                HideFurnitureControls();
                break;
            case ModeHeadquarters.RoomSelect:
                HideHeader(keepsCamera: false, offersBack: true);
                ShowRoomList();
                break;
            case ModeHeadquarters.WaitMoveRoom:
                // Takes away both ways out for the time of the move.
                _nullBackHome.Active = _nullBackButton.Active = false;
                _panelSelectRoom.FadeoutStart();
                break;
            case ModeHeadquarters.CharaSelect:
                HideHeader(keepsCamera: false, offersBack: false);
                EnableRoomSelectCharaMenu(true);
                break;
        }
    }

    protected override void OnFrame()
    {
        UpdateUniverseGauge();
        UpdateAllBelovedPoint();
        UpdateInteriorMenuAnim();
        UpdateMoveRoomEffect();
        // The order matters: the poll in this display's own name is made only once the key is
        // enabled, has been pressed and no window is open.
        if (!EnableBackKey || !SequenceManager.PollBackButton() || IsDisplayWindow() || !SequenceManager.PollBackButton(this))
            return;
        // The key clicks the button a finger would have touched, so sound and change of mode stay
        // in the button's handler.
        if (Seq.CanGotoHome())
            _btnBackHome.Click();
        else
            _btnBackButton.Click();
    }

    protected override void OnEnable() => Gestures.Listen(this, fingerDown: UpdateButtonGuard, tap: CloseOnOutsideTap);
    protected override void OnDisable() => SnapCounters();

    void ShowRoomControls()
    {
        CloseMenuButton();
        ShowHeader(true);
        HideFurnitureControls();
        ShowInteriorTitle(isPlacing: false);
        (_nullCameramenu.Active, _nullBackButton.Active) = (true, false);
        _royalPlanVip.SetDispParam(Manager.IsVip, Manager.IsVipTerm, Manager.IsVipPreviousDay, Manager.IsVipLast, Manager.VipLastDate, CreateVipDialogWindow);
        // Undoes what HideHeader did to this button in the mode before.
        _royalPlanVip.SetEnable(true);
        _panelSelectRoom.FadeoutStart();
        _panelRoomSelectChara.FadeoutStart();
        ResetPresentButton();
        Light(_btnOrnamental, false);
        // Residents are chosen only for custom rooms. The button's visibility is settled before
        // the grid is laid out and measured.
        _btnSelectChara.Object.Active = !IsMainRoom;
        _commonMenuGrid.Reposition();
        // The background follows the number of cells: 4 cells of width 100 give 400, and the
        // margin of 20 makes it 420.
        _menuBaseSprite.Width = (int)(_commonMenuGrid.Cells().Count * _commonMenuGrid.CellWidth) + MenuMargin;
    }

    /// <summary>
    /// With keepsCamera the camera menu stays visible and is not closed, as Ornamental needs. With
    /// offersBack the back button is both shown and enabled, otherwise neither.
    /// </summary>
    void HideHeader(bool keepsCamera, bool offersBack)
    {
        CloseMenuButton();
        if (!keepsCamera)
            CloseCameraButton();
        ShowHeader(false);
        _royalPlanVip.SetEnable(false);
        (_nullCameramenu.Active, _nullBackButton.Active, _btnBackButton.IsEnabled) = (keepsCamera, offersBack, offersBack);
    }

    /// <summary>Hearts, presents and their gauges belong to the main room.</summary>
    void ShowHeader(bool show)
    {
        _nullTitleHeaders.Active = _nullButtonHelp.Active = _nullRankLevel.Active = _nullMenu.Active = _nullBackHome.Active = show;
        _nullTotalHeartPoint.Active = _nullHeaderGauge.Active = _nullPresentButtonTop.Active = show && IsMainRoom;
        // Needs no check for the main room here, because EnableBoomInfo makes it itself.
        EnableBoomInfo(show);
    }

    /// <summary>
    /// Reads the state from the sequence instead of keeping a copy, so it has to be called again
    /// after each change of PresentMode.
    /// </summary>
    void ResetPresentButton()
    {
        _btnPresent.Object.Name = Seq.PresentMode ? "PreON" : "PreOFF";
        Light(_btnPresent, Seq.PresentMode);
    }

    static void Light(Button button, bool isOn)
    {
        button.NormalSprite = isOn ? ButtonOn : ButtonOff;
        button.UpdateColor();
    }

    static void AskFor(ModeHeadquarters mode, string cue = "SE_TOUCH")
    {
        Sfx.Play(cue);
        Manager.ChangeMode(mode);
    }

    void OnTouchUniverse() => Seq.ExecUniverseDialog();
    void OnTouchBeloved() => Seq.ExecBelovedDialog();
    void OnTouchEnd() => AskFor(ModeHeadquarters.End, "SE_FIX");
    void OnTouchInteriorBackButton() => AskFor(ModeHeadquarters.Normal, "SE_FIX");
    void OnTouchInterior() => AskFor(ModeHeadquarters.Interior);
    void OnTouchMoveRoom() => AskFor(ModeHeadquarters.RoomSelect);

    void OnTouchTutorial()
    {
        Seq.ExecTutorialDialog();
        Sfx.Play("SE_TOUCH");
    }

    void OnTouchCameraChara()
    {
        Manager.ChangeCharaCamera();
        // With one resident a second click would only let go of him.
        _btnCameraChara.Quick = Manager.Charas.GetActiveCharaNum() > 1;
        Sfx.Play("SE_TOUCH");
    }

    void OnTouchPresent()
    {
        // The change comes first, since the sound and the button's look below both depend on the
        // new state.
        Seq.ChangePresentMode();
        Sfx.Play(Seq.PresentMode ? "SE_TOUCH" : "SE_CANCEL");
        ResetPresentButton();
    }

    void OnTouchOrnamental()
    {
        // Read before AskFor, which changes the very mode that is asked about here. The same
        // button thus begins the mode and ends it.
        var begins = Manager.GetNowModeHeadquarters() != ModeHeadquarters.Ornamental;
        AskFor(begins ? ModeHeadquarters.Ornamental : ModeHeadquarters.Normal, begins ? "SE_TOUCH" : "SE_CANCEL");
        // Lit after the change of mode, because going to Normal puts this light out.
        Light(_btnOrnamental, begins);
    }
}

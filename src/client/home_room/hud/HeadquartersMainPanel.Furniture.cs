/*
 * Shows, hides and slides the controls for furnishing, and hands their presses to the editor. The
 * public methods set what the caller asks for and decide little themselves, while the OnTouch
 * handlers call the editor, play a sound and in some cases send it back to its waiting mode. Parts
 * with an entrance go through Reveal. The menu's slide is shared work: SlideMenu sets the start,
 * end and clock, and UpdateInteriorMenuAnim has to be called repeatedly to move it.
 */
using static Veylorn.HeadquartersManager;

namespace Veylorn;

// The controls of the furnishing. The editor says which of them are seen.
public sealed partial class HeadquartersMainPanel
{
    const float _interiorMenuAnimTimeMax = 0.1f, RaisedY = 230, LoweredY = 130;

    [Ui] SceneObject _nullInteriorHeader, _nullInteriorMenu, _nullInteriorShopNewIcon;
    [Ui] Tween _tweenerInteriorShop, _tweenerPossessionList, _tweenerInteriorAllCleanUp;

    /// <summary>For a piece that is being moved, one that is being placed for the first time, and one that is selected.</summary>
    [Ui] Tween _tweenerInteriorMenuGroup1, _tweenerInteriorMenuGroup1b, _tweenerInteriorMenuGroup2;
    [Ui] Grid _gridInteriorMenuGroup2;
    [Ui] Button _btnInteriorSet, _btnInteriorSetB, _btnInteriorTurn, _btnInteriorTurnB, _btnInteriorMove, _btnInteriorChangeChara;
    [Ui] Button _btnInteriorChangeForm, _btnInteriorInvisible, _btnInteriorSingle;
    [Ui] Label _interiorModeTitle, _interiorModeTitleInstallation, _editObjectLabel;

    /// <summary>
    /// The clock starts out full, so the first update puts the menu at its raised height instead of
    /// sliding it there.
    /// </summary>
    float _interiorMenuAnimStartPos, _interiorMenuAnimEndPos = RaisedY, _interiorMenuAnimTimeCount = _interiorMenuAnimTimeMax;

    /// <summary>
    /// The instance must exist before any handler that uses it runs.
    /// </summary>
    static InteriorEditManager Editor => InteriorEditManager.Instance!;

    public void EnableSelectInterior(bool menuParent, bool isGroup1, bool isGroup1b, bool isGroup2)
    {
        Reveal(_tweenerInteriorMenuGroup1, isGroup1);
        Reveal(_tweenerInteriorMenuGroup1b, isGroup1b);
        Reveal(_tweenerInteriorMenuGroup2, isGroup2);
        _nullInteriorMenu.Active = menuParent;
    }

    /// <summary>
    /// The menu rises in any mode, but the side tabs come along only in the Interior mode.
    /// </summary>
    public void StartUpAnimInteriorMenu() => SlideMenu(RaisedY, showsTabs: Manager.GetNowModeHeadquarters() == ModeHeadquarters.Interior);
    public void StartDownAnimInteriorMenu() => SlideMenu(LoweredY, showsTabs: false);
    public void ChangeInteriorModeTitleInterior() => ShowInteriorTitle(isPlacing: false);
    public void ChangeInteriorModeTitleInstallation() => ShowInteriorTitle(isPlacing: true);
    public void SetSelectInteriorText(string? text) => _editObjectLabel.Text = text ?? "";
    public void EnableInteriorMoveButton(bool flag) => _btnInteriorMove.IsEnabled = flag;
    public void EnableInteriorChangeCharaButton(bool flag) => _btnInteriorChangeChara.IsEnabled = flag;
    public void EnableInteriorChangeCharaButtonObject(bool flag) => _btnInteriorChangeChara.Object.Active = flag;
    public void EnableInteriorChangeFormButtonObject(bool flag, bool changeForm) => ShowSwitch(_btnInteriorChangeForm, flag, changeForm);
    public void EnableInteriorInvisibleButtonObject(bool flag, bool trans) => ShowSwitch(_btnInteriorInvisible, flag, trans);
    public void EnableInteriorSinglePortraitButtonObject(bool flag, bool single) => ShowSwitch(_btnInteriorSingle, flag, single);
    public void RepositionButton() => _gridInteriorMenuGroup2.Reposition();
    /// <summary>
    /// Both turn buttons change together, so the two menus that carry them can't disagree; the set
    /// buttons below do the same.
    /// </summary>
    public void SetButtonEnable_InteriorTurn(bool enable) => _btnInteriorTurn.IsEnabled = _btnInteriorTurnB.IsEnabled = enable;
    public void SetButtonEnable_InteriorSet(bool enable) => _btnInteriorSet.IsEnabled = _btnInteriorSetB.IsEnabled = enable;

    void ShowInteriorTitle(bool isPlacing) => (_interiorModeTitle.Object.Active, _interiorModeTitleInstallation.Object.Active) = (!isPlacing, isPlacing);

    static void ShowSwitch(Button button, bool isOffered, bool isOn)
    {
        button.Object.Active = isOffered;
        // The light is set even on a hidden button, so it is already right when the button is next
        // shown.
        Light(button, isOn);
    }

    void ShowSideTabs(bool show)
    {
        Reveal(_tweenerInteriorShop, show);
        Reveal(_tweenerPossessionList, show);
        Reveal(_tweenerInteriorAllCleanUp, show);
        // The mark needs the tabs to be shown as well as something new, and is worked out again at
        // each call, even if the tabs were there already.
        _nullInteriorShopNewIcon.Active = show && IsNewInterior();
    }

    void HideFurnitureControls()
    {
        ShowSideTabs(false);
        _nullInteriorHeader.Active = _nullInteriorMenu.Active = false;
    }

    /// <summary>What is there already does not come in again.</summary>
    static void Reveal(Tween entrance, bool show)
    {
        if (entrance.Object.Active == show)
            return;
        // Only the entrance is animated; hiding takes effect at once.
        entrance.Object.Active = show;
        if (show)
            entrance.Restart();
    }

    /// <summary>
    /// Starts from the present height, so a slide turned round halfway doesn't jump: at 180 on the
    /// way up, it goes down from 180, again over the full 0.1 seconds.
    /// </summary>
    void SlideMenu(float y, bool showsTabs)
    {
        (_interiorMenuAnimStartPos, _interiorMenuAnimEndPos, _interiorMenuAnimTimeCount) = (_nullInteriorMenu.LocalY, y, 0);
        ShowSideTabs(showsTabs);
    }

    void UpdateInteriorMenuAnim()
    {
        // A hidden menu gets the whole time in one step and so stands at its end when it is next
        // seen. A visible one is at 180 after 0.05 of the 0.1 seconds from 130 to 230.
        _interiorMenuAnimTimeCount += _nullInteriorMenu.Active ? Time.Delta : _interiorMenuAnimTimeMax;
        // The clock runs on past the end, and the limit of 1 keeps the menu from overshooting.
        _nullInteriorMenu.LocalY = float.Lerp(_interiorMenuAnimStartPos, _interiorMenuAnimEndPos, Math.Min(1, _interiorMenuAnimTimeCount / _interiorMenuAnimTimeMax));
    }

    void OnTouchInteriorShop() => AskFor(ModeHeadquarters.Shop);
    void OnTouchInteriorPossessionList() => AskFor(ModeHeadquarters.PossessionList);
    void OnTouchInteriorAllCleanUp() => AskFor(ModeHeadquarters.InteriorAllCleanupSelect);

    void OnTouchInteriorSet()
    {
        // The answer only chooses the sound: the selection is dropped and the editor goes back to
        // waiting whether or not the piece was placed.
        var isPlaced = Editor.TouchInteriorSet();
        Editor.SetSelectInterior(null);
        Editor.SetModeChangeEditModeWait();
        Sfx.Play(isPlaced ? "SE_TOUCH" : "SE_CANCEL");
    }

    void OnTouchInteriorStop()
    {
        Sfx.Play("SE_CANCEL");
        Editor.TouchInteriorSelectStop();
        Editor.SetModeChangeEditModeWait();
    }

    void OnTouchInteriorStorage()
    {
        Sfx.Play("SE_TOUCH");
        Editor.TouchInteriorStorage();
        Editor.SetModeChangeEditModeWait();
    }

    /// <summary>
    /// Unlike setting, stopping and storing, this doesn't send the editor back to waiting, so the
    /// piece can be turned again.
    /// </summary>
    void OnTouchInteriorTurn()
    {
        Sfx.Play("SE_TOUCH");
        Editor.TouchInteriorRotation();
    }

    void OnTouchInteriorMove()
    {
        Sfx.Play("SE_TOUCH");
        Editor.TouchMoveMode();
    }

    void OnTouchInteriorChangeChara()
    {
        Sfx.Play("SE_TOUCH");
        Editor.TouchChangeChara();
    }

    /// <summary>
    /// The editor makes the change first, and its answer then picks the sound; the same goes for
    /// the two switches below.
    /// </summary>
    void OnTouchInteriorChangeForm() => SoundSwitch(Editor.TouchChangeForm());
    void OnTouchInteriorInvisible() => SoundSwitch(Editor.TouchInvisible());
    void OnTouchInteriorSingle() => SoundSwitch(Editor.TouchSingle());

    static void SoundSwitch(bool isOn) => Sfx.Play(isOn ? "SE_TOUCH" : "SE_CANCEL");
}

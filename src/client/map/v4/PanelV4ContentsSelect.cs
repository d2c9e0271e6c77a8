/*
 * Sets up the buttons of the home and carries out what they ask for. Initialize fills the story,
 * headquarters and portal buttons, then makes either the beginner's button or the challenge
 * button, not both. Larger windows are left to the common contents of V4MapManager, whose Instance
 * must therefore exist before anything here is used.
 */
namespace Veylorn;

/// <summary>The buttons of the fourth home: the story, the headquarters, events, challenges, and the way to the third map.</summary>
public sealed class PanelV4ContentsSelect : Component
{
    public enum ContentsType { MainStory, Headquarters, Portal, Challenge, Max }

    [Ui] HomeV4MainSelectButton _btnMainSelect;
    [Ui] HomeHeadquartersButton _btnHeadquarters;
    [Ui] PanelHomeEventButton _btnPortal;
    [Ui] SceneObject _nullBeginnerBtn, _nullChallengeBtn;

    /// <summary>
    /// Stays null while the beginner's button is shown, which is why CloseWindow asks first.
    /// </summary>
    PanelHomeChallengeButton? _btnChallenge;

    static V4MapCommonContents Contents => V4MapManager.Instance!.V4CommonContents;

    public void Initialize()
    {
        _btnMainSelect.Initialize();
        _btnHeadquarters.Initialize();
        _btnPortal.Initialize(Object);
        RefreshPortalButton();
        // The home can be opened with the portal as its goal; the window is then made at once,
        // without a tap.
        if (DataManager.clientData.HomeInitOpenType == ClientData.HomeOpenType.Portal)
            Contents.CreatePortal();
        if (PanelHomeBeginnerButton.IsBeginnerGuideDisp())
        {
            Resources.Instantiate<PanelHomeBeginnerButton>("2D/Prefab/Common/Ver3/Panel_HomeBeginnerButton", _nullBeginnerBtn)?.Initialize(Object);
            return;
        }
        _btnChallenge = PanelV4Map.Create<PanelHomeChallengeButton>("Home/Panel_V4HomeChallengeButton", _nullChallengeBtn);
        _btnChallenge.Initialize(Object);
        // Lets the common menu close the challenge menu, through the same method that PanelV4Map
        // calls.
        Contents.Overlay.GetCommonMenu()?.SetCloseChallengeButtonFunc(CloseWindow);
    }

    public void RefreshPortalButton()
    {
        // One reading of the server's time serves both the text and the new mark, so they agree on
        // which events run.
        var now = DataManager.getServerTime();
        _btnPortal.SetLabels(DataManager.eventBadge.GetEvetBadgeText(EventBadgeData.BadgeNo.Portal, now), DataManager.portal.IsThereNewBanner(now));
    }

    public bool IsButtonEnable(ContentsType type) => type switch
    {
        ContentsType.Challenge => _btnPortal.IsLive,
        ContentsType.Headquarters => _btnHeadquarters.IsButtonEnable,
        _ => true,
    };

    public void CloseWindow()
    {
        if (_btnChallenge)
            _btnChallenge.CloseMenu();
    }

    void OnSelectJumpToV3Map()
    {
        Sfx.Play("SE_FIX");
        // On the first visit the jump waits as the callback of the notice; otherwise it happens
        // straight away.
        if (SequenceManager.IsFirstVer3())
            Contents.ShowFirstVer3Info(Jump);
        else
            Jump();

        static void Jump() => MapCommonUtil.JumpToHome(MapCommonUtil.HomeType.Home_V3, resetQuestData: true, TransitionType.Cloud_Fade);
    }

    static void OnSelectPortal()
    {
        Sfx.Play("SE_TOUCH");
        // Done only on a tap; the portal that Initialize opens leaves the first view as it is.
        DataManager.portal.ResetFirstView();
        Contents.CreatePortal();
    }

    // What the side buttons send.
    void ClickedHomeEventButton() => OnSelectPortal();
    /// <summary>
    /// Nothing in this class calls these methods. The buttons receive Object in Initialize and send
    /// to it, so a name must match what they send.
    /// </summary>
    void OpenUzuSchedule() => Contents.Overlay.OpenUzuSchedule();
    void OnTapTowerIcon() => Contents.Overlay.OnTapTowerIcon();
    void OnTapDuelGateIcon() => Contents.Overlay.OnTapDuelGateIcon();
    void OpenBeginnerGuide() => Contents.Overlay.OpenBeginnerGuide();
}

/*
 * Slides a drawer between three resting places: up, lowered with its pull tab showing, and away.
 * BringIn, StandBy, Dismiss and the pull tab all go through Slide, which sets the two state flags,
 * the touch block and the buttons before it restarts the tween. DoneSpringPosition then settles
 * whether the items stay visible. Apart from that, OnFrame refreshes three badges from the
 * player's data.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A drawer at the foot of the screen with a button for each of the other scenes.</summary>
public sealed class PanelMainMenu : Component
{
    public enum MainMenuType { Information, Party, Compose, Search, Lottery, Friend, Shop, Menu, Alchemy, Max }
    public enum ArcanaSubMenu { Party, Sell, Compose }

    const float SlideSeconds = 0.25f;

    /// <summary>
    /// Paired with _footerMenuItems by position, in the order of MainMenuType: Search, 3, opens
    /// "SearchMaterial" and Menu, 7, opens "Option".
    /// </summary>
    static readonly string[] _menuSeqName = ["Information", "Party", "Compose", "SearchMaterial", "Lottery", "Friend", "Shop", "Option", "Alchemy"];
    static readonly Vector3 _targetIn = new(0, 83, 0), _targetOut = new(0, -116, 0), _targetAway = new(0, -216, 0);

    [Ui] PositionTween _springPos;
    [Ui] SceneObject _nullItems, _pullTab, _touchBlock, _subMenuTouchBlock;
    [Ui] FooterMenuItem[] _footerMenuItems;
    [Ui] PanelNumCrc _searchEndCounter, _lotteryCounter, _friendReqCounter;

    bool _isMenuIn, _dismissed;

    public bool IsMenuIn() => _isMenuIn;
    /// <summary>
    /// Both flags start false, so this also holds before the first slide, matching the position set
    /// in OnCreate.
    /// </summary>
    public bool IsMenuStandBy() => !_isMenuIn && !_dismissed;
    public bool IsSubMenuOpen(MainMenuType type) => _footerMenuItems.ElementAtOrDefault((int)type)?.IsSubMenuOpen() == true;
    public SceneObject GetMenuBtnObj(MainMenuType type) => _footerMenuItems[(int)type].Object;
    /// <summary>
    /// Falls back to the main button when it has no submenu or the submenu lacks that entry.
    /// </summary>
    public SceneObject GetMenuBtnObj(MainMenuType type, ArcanaSubMenu entry) => _footerMenuItems[(int)type].GetSubMenu()?.Items.ElementAtOrDefault((int)entry)?.Object ?? GetMenuBtnObj(type);

    /// <summary>Where the button stands while the drawer is up.</summary>
    public Vector3 GetMenuPos(MainMenuType type) => PlaceOf(GetMenuBtnObj(type));
    public Vector3 GetMenuPos(MainMenuType type, ArcanaSubMenu entry) => PlaceOf(GetMenuBtnObj(type, entry));

    public void SetMenuContentsAllEnable(MainMenuType type, bool enable) => _footerMenuItems[(int)type].GetSubMenu()?.SetButtonEnable(enable);
    public void SetSubMenuFilterEnable(bool enable) => _subMenuTouchBlock.Active = enable;

    public void BringIn() => Slide(_targetIn);
    public void StandBy() => Slide(_targetOut);
    public void Dismiss() => Slide(_targetAway);

    protected override void OnCreate()
    {
        foreach (var (item, scene) in _footerMenuItems.Zip(_menuSeqName))
        {
            item.Initialize(Object, scene);
            item.SetButtonEnable(false);
        }
        _springPos.Object.LocalPosition = _targetOut;
    }

    protected override void OnFrame()
    {
        var rate = DataManager.config.normalgacha_rate;
        // A rate of 0 or less gives 0, which hides the badge and avoids dividing by zero. With
        // 1000 points and a rate of 200 the count is 5.
        Count(_lotteryCounter, rate > 0 ? (int)Math.Min((DataManager.user.player?.gachaPt ?? 0) / rate, int.MaxValue) : 0, 10);
        Count(_friendReqCounter, DataManager.user.offeredCount?.cnt ?? 0, 99);
        Count(_searchEndCounter, DataManager.search.GetFinishNum(), int.MaxValue);

        static void Count(PanelNumCrc badge, int count, int cap)
        {
            badge.Object.Active = count > 0;
            if (badge.Object.Active)
                badge.Initialize(count, cap);
        }
    }

    /// <summary>
    /// Takes the button's place relative to the drawer and adds the raised position, so the result
    /// is the same wherever the drawer is. A button at (40, 10, 0) inside it gives (40, 93, 0).
    /// </summary>
    Vector3 PlaceOf(SceneObject button) => _springPos.Object.ToLocal(button.Position) + _targetIn;

    /// <summary>
    /// The target alone decides the flags (_isMenuIn, _dismissed): up gives (true, false), lowered
    /// (false, false) and away (false, true).
    /// </summary>
    void Slide(Vector3 target)
    {
        (_isMenuIn, _dismissed) = (target == _targetIn, target == _targetAway);
        (_pullTab.Active, _touchBlock.Active) = (!_dismissed, _isMenuIn);
        // Only ever switches the items on here. On the way out they stay visible during the slide,
        // and DoneSpringPosition hides them.
        _nullItems.Active |= !_dismissed;
        foreach (var item in _footerMenuItems)
        {
            item.CloseSubMenu();
            item.SetButtonEnable(_isMenuIn && !SequenceManager.IsTutorial());
        }
        (_springPos.From, _springPos.To, _springPos.Duration) = (_springPos.Object.LocalPosition, target, SlideSeconds);
        // The tween starts from the drawer's present position, so a slide that interrupts another
        // doesn't jump.
        _springPos.Restart();
    }

    void DoneSpringPosition() => _nullItems.Active = !_dismissed;
    /// <summary>
    /// Looks at all the items, so closing one submenu keeps the block while another is open.
    /// </summary>
    void CheckAndSetSubMenuFilterEnable(bool enable) => SetSubMenuFilterEnable(Array.Exists(_footerMenuItems, item => item.IsSubMenuOpen()));
    void OnTapSubMenuFilter() => Array.ForEach(_footerMenuItems, item => item.CloseSubMenu());
    void Tap() => StandBy();

    void OnTapPullTab()
    {
        if (!_isMenuIn)
            Sfx.Play("SE_TOUCH");
        Slide(_isMenuIn ? _targetOut : _targetIn);
    }

    void OnTapButton_Party() => FooterMenuItem.Leave("Party", keepsMusic: true);
    void OnTapButton_Sell() => FooterMenuItem.Leave("Sell");
    void OnTapButton_Compose() => FooterMenuItem.Leave("Compose");
    void ShowWebByMessageMenu() => MapCommonUtil.CreateWeb(Object, "【通知】", DataAccessor.getWebURL("web/info"), DataManager.session.setNewsShown, false);
}

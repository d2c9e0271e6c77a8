/*
 * Opens and closes the main menu and builds what is in it. Initialize must come first, as it makes
 * the entries, the extra menu and the balloon manager. Button, block and back key all end in
 * Toggle, which flips _active, starts the movements through Open or Close and then tells the
 * owner. Taps on entries go to OnClickCommonMenuItem, which works only while _active is set.
 * IsProtectedBackKey tells others when to keep their hands off the back key.
 */
using static Veylorn.CommonMenuItem;

namespace Veylorn;

/// <summary>
/// The main menu. Before it leaves a screen it asks that screen, through <see cref="OnCommonMenuExec"/>, whether it may.
/// </summary>
public sealed partial class PanelCommonMenu : Component, IWindow, ISavesAtEnd
{
    /// <param name="callback">Takes the screen's answer, at once or later.</param>
    public delegate void CommonMenuExecDelegate(Action<bool> callback);

    const string Clip = "CommonMenu_in";

    /// <summary>
    /// The main row, in the order in which the entries are made.
    /// </summary>
    static readonly CommonMenuType[] _menulist =
    [
        CommonMenuType.Alcana, CommonMenuType.Weapon, CommonMenuType.SearchMaterial, CommonMenuType.Lottery,
        CommonMenuType.Friend, CommonMenuType.Shop, CommonMenuType.Etc,
    ];

    [Ui] Grid _tableCommonMenuItem;
    [Ui] Button _buttonMenu;
    [Ui] SceneObject _menuBookOpen, _menuBookClose;
    /// <summary>
    /// Shown and played forwards on opening, played backwards on closing. The first one also tells
    /// OnFrame whether the menu is open.
    /// </summary>
    [Ui] Tween[] _tweener;
    [Ui] ClipPlayer _animation;
    [Ui] SceneObject _nullPresent, _nullBalloon, _balloonBlock, _nullAbsoluteBlock, _nullExtraMenu, _nullCommonDialog;

    readonly List<CommonMenuItem> _itemList = [];
    PanelPresentBox? _presentBox;
    PanelCommonExtraMenu? _panelExtraMenu;
    PanelCommonDialog? _panelCommonDialog;
    PanelCommonBoxMenu? _commonBoxMenu;
    /// <summary>
    /// Changes at the very start of opening or closing, so it says where the menu is heading and
    /// not whether the movement is over.
    /// </summary>
    bool _active;
    SceneObject? _owner;
    Action? _closeChallengeButtonMenu;

    public event CommonMenuExecDelegate? OnCommonMenuExec;

    public bool IsDispWindow => _active;
    public bool IsDispDialog => _panelCommonDialog;
    public bool IsPlayingAnimation => _commonBoxMenu && _commonBoxMenu.playingTween || _animation.IsPlaying();

    /// <summary>The back key is the menu's own for now.</summary>
    public bool IsProtectedBackKey =>
        SequenceManager.IsTutorial() || _active || IsDispDialog || IsPlayingAnimation || _commonBoxMenu || _panelExtraMenu is { IsShow: true };

    public static PanelCommonMenu? Create(SceneObject? parent)
    {
        if (!parent || Templates.Create("2D/Prefab/Common/Ver3/Panel_CommonMenu", parent) is not { } made)
            return null;
        var menu = made.GetBelow<PanelCommonMenu>();
        // The template came without the component, so the object is removed again instead of
        // staying behind under the parent.
        if (menu is null)
            made.Destroy();
        return menu;
    }

    /// <param name="owner">Hears "SetCommonMenuActive" whenever the menu opens or closes.</param>
    public void Initialize(SceneObject owner)
    {
        _owner = owner;
        // An owner with an access bar gets no present box in the menu.
        if (owner.Get<PanelCommonAccessBar>() is null)
        {
            _presentBox = Resources.Instantiate<PanelPresentBox>(PanelPresentBox.TemplatePath, _nullPresent);
            _presentBox?.Initialize(Object);
        }
        // The count serves as the entry's number, so an entry that can't be made leaves no gap.
        foreach (var type in _menulist)
            if (CommonMenuItem.Create(_tableCommonMenuItem.Object, _itemList.Count, Object, type, OnClickCommonMenuItem) is { } item)
                _itemList.Add(item);
        _tableCommonMenuItem.Reposition();
        _panelExtraMenu = Resources.Instantiate<PanelCommonExtraMenu>("2D/Prefab/Common/Ver3/Panel_CommonExtraMenu", _nullExtraMenu);
        _panelExtraMenu?.Initialize(Object, OnClickCommonMenuItem);
        _balloonManager = Object.Add<MenuBalloonManager>();
        _balloonManager.Initialize(Object, _nullBalloon, _balloonBlock);
        SetBookIconOpen(false);
    }

    public void SetPresentBoxActive(bool active) => _nullPresent.Active = active;
    public void SetMenuButtonEnabled(bool enabled) => _buttonMenu.IsEnabled = enabled;
    public void SetBookIconOpen(bool open) => (_menuBookOpen.Active, _menuBookClose.Active) = (open, !open);
    public void SetCloseChallengeButtonFunc(Action? action) => _closeChallengeButtonMenu = action;

    /// <summary>An entry's object, of the main row or else of the open group; null when it isn't shown.</summary>
    public SceneObject? GetNode(CommonMenuType type) => FindItem(type)?.Object;

    /// <summary>
    /// The main row is searched first; entries inside a group are found only while that group's box
    /// is open.
    /// </summary>
    CommonMenuItem? FindItem(CommonMenuType type) =>
        _itemList.Find(item => item.commonMenuType == type) ?? (_commonBoxMenu ? _commonBoxMenu.GetCommonMenuItem(type) : null);

    public void OnClickMenuButton() => Toggle(withSound: true);

    public void CloseMenu()
    {
        // Toggle would open a closed menu, hence the check.
        if (_active)
            Toggle(withSound: false);
    }

    public void OnTouchBlock()
    {
        if (_active)
            Toggle(withSound: true);
    }

    /// <summary>Does what the player would do to get there.</summary>
    public void ExecMenuButton(CommonMenuType type)
    {
        // Opening may also open the group of the present scene, so its entries can be found below.
        // An entry of another group isn't found, and then the menu is merely open.
        if (!_active)
            Toggle(withSound: true);
        if (FindItem(type) is { } item)
            OnClickCommonMenuItem(item);
    }

    protected override void OnCreate()
    {
        // The menu starts closed: the tweens are turned backwards, so OnFrame ignores the back
        // key, and their objects are hidden until Open.
        foreach (var tween in _tweener)
        {
            tween.PlayReverse();
            tween.Object.Active = false;
        }
    }

    bool IWindow.IsOpen() => _active;

    protected override void OnFrame()
    {
        // With no tweens, or the first not turned forwards, this ends before the back key is even
        // polled.
        if (_tweener is not [{ Direction: TweenDirection.Forward }, ..] || !SequenceManager.PollBackButton() || SequenceManager.IsTutorial())
            return;
        // One press closes one thing: the dialog if there is one, otherwise the menu.
        if (IsDispDialog)
            CloseDialog();
        else
            OnTouchBlock();
    }

    void Toggle(bool withSound)
    {
        _closeChallengeButtonMenu?.Invoke();
        // The old box has to go before Open, which may make a new one for the present scene; later
        // on, this would destroy that one.
        DestroyBoxMenu();
        DismissSeenBalloon();
        // Flipped before all that follows, since sound, direction of the clip, book icon and
        // message depend on the new value.
        _active = !_active;
        if (withSound)
            Sfx.Play(_active ? "SE_TOUCH" : "SE_CANCEL");
        _animation.Restart(Clip, backwards: !_active);
        if (_active)
            Open();
        else
            Close();
        SetBookIconOpen(_active);
        // Told last, so that an owner who asks back finds the menu in its new state.
        _owner?.Send("SetCommonMenuActive", _active);
    }

    void Open()
    {
        var time = DataManager.getServerTime();
        foreach (var item in _itemList)
        {
            item.UpdateBadge(time);
            item.HideSubMenuIcon(false);
        }
        foreach (var tween in _tweener)
        {
            // OnCreate and the end of closing leave these objects hidden, so they are shown before
            // they play.
            tween.Object.Active = true;
            tween.PlayForward();
        }
        _panelExtraMenu?.BringIn();
        // In the scene "WepSkin", for example, the group is Weapon, and its box opens along with
        // the menu. Scenes without a group open none.
        if (GroupOfScene() is { } group && FindItem(group) is { } opener)
            CreateBoxMenu(opener);
    }

    void Close()
    {
        // The objects stay visible while they play backwards; TweenEventReceiver hides them.
        foreach (var tween in _tweener)
            tween.PlayReverse();
        _panelExtraMenu?.Dismiss();
    }

    /// <summary>The group that the shown scene belongs to: its neighbours are what the player most likely wants.</summary>
    static CommonMenuType? GroupOfScene() => Scenes.Current switch
    {
        "Party" or "Compose" or "LimitBreak" or "Expansion" or "Biographies" => CommonMenuType.Alcana,
        "WepCompose" or "WepEvolve" or "WepSkin" or "Alchemy" => CommonMenuType.Weapon,
        "ArcanaList" or "Sell" => PanelArcanaBox.s_curCardTye is CardType.WeaponEvolve or CardType.WeaponReinforce ? CommonMenuType.Weapon : CommonMenuType.Alcana,
        _ => null,
    };

    void TweenEventReceiver()
    {
        foreach (var tween in _tweener)
            if (tween.Direction != TweenDirection.Forward)
                tween.Object.Active = false;
    }
}

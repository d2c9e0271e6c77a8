/*
 * Shows and hides the edge buttons of a screen, each found by using its ObjectType as an index
 * into _object. Initialize comes first: it makes or keeps the main menu, hides all buttons except
 * the menu's and sets the first status text. After that the screen turns on what it needs through
 * SetObjectActive, while the other setters change texts, sprites and colours whether or not the
 * button is shown. IsDispDialog joins the state of the menu with that of the storage window, for
 * whoever handles the back key.
 */
namespace Veylorn;

/// <summary>
/// The buttons at the upper edge of list screens, with the main menu. A screen shows those it needs, and hears of
/// their taps by message; they close ranks by themselves.
/// </summary>
public sealed partial class PanelCommonEdge : Component
{
    /// <summary>
    /// The values are positions in _object, so a new one has to go in at the same place in both.
    /// Max stands last and so equals the number of values before it, 20.
    /// </summary>
    public enum ObjectType
    {
        CommonMenu, Close, Back, OK, Reinforce, Party, Sort, Auto, Refine, Chat, SwitchState, SwitchStateSort, Lock, ClearAll,
        UnionPassive, StorageExpansion, AutoSelect, OwnHelper, ReturnParty, FriendInfoSwitch, Max,
    }

    public const string LockSpriteName = "Com_Key_01", UnlockSpriteName = "Com_Key_02";
    public const string SortOffSpriteName = "Com_Button02_Normal06", SortOnSpriteName = "Com_Button02_Normal05";

    public static readonly Color LockLabelColor = new(1, 0.7f, 0.65f), UnlockLabelColor = new(0.85f, 0.85f, 0.85f);

    /// <summary>What card lists show below each card.</summary>
    public static readonly string[] StatusTexts = ["HP/ATK", "Level", "Cost\n/親愛度", "持有數", "使用期限", "武器\n獎勵", "親愛度"];
    public static readonly string[] FriendInfoSwitchModeTexts = ["留言\n/稱號", "留言", "稱號"];

    static readonly Color DisabledTint = new(0.5f, 0.5f, 0.5f);

    [Ui] SceneObject _nullPanelCommonMenu;
    [Ui] Label _labelSwitchState, _labelSwitchStateSort, _friendInfoSwitchLabel, _labelClose, _labelLock, _unionPassiveButtonLabel;
    [Ui] Sprite _spriteLock, _spriteSort;
    [Ui] RoyalPlanVipBadge _ownHelperButtonVipBadge;
    [Ui] SceneObject _edgeBase;
    [Ui] SceneObject[] _object;
    [Ui] Grid[] _rows;

    PanelCommonMenu? _panelCommonMenu;
    Button? _sortButton;
    SceneObject? _owner;
    PanelStorageExpansionSelect? _panelStorageExpansion;

    public PanelCommonMenu? panelCommonMenu => _panelCommonMenu;
    public Label LabelSwitchState => _labelSwitchState;

    /// <summary>The back key belongs to one of its windows.</summary>
    public bool IsDispDialog => _panelCommonMenu && (_panelCommonMenu.IsProtectedBackKey || _panelCommonMenu.IsDispDialog) || _panelStorageExpansion;

    public void Initialize(SceneObject owner) => Initialize(owner, depth: -1, createCommonMenu: true);

    /// <param name="depth">Below 1 the panel's depth stays.</param>
    public void Initialize(SceneObject owner, int depth, bool createCommonMenu)
    {
        _owner = owner;
        if (createCommonMenu)
        {
            // A menu that is already there, from SetCommonMenu or an earlier call, is kept instead
            // of making a second one.
            if (!_panelCommonMenu)
                _panelCommonMenu = PanelCommonMenu.Create(_nullPanelCommonMenu);
            // The menu's owner is this bar's object and not the screen, so "SetCommonMenuActive"
            // is sent here.
            _panelCommonMenu?.Initialize(Object);
        }
        // Everything is hidden first, so a screen must call SetObjectActive after Initialize; what
        // it showed before would be lost.
        foreach (var button in _object)
            button.Active = false;
        SetObjectActive(ObjectType.CommonMenu, true);
        SetCardStatusType(0);
        if (depth >= 1)
            Get<Panel>()?.Depth = depth;
    }

    public void SetCommonMenu(PanelCommonMenu? menu) => _panelCommonMenu = menu;

    public void SetObjectActive(ObjectType type, bool active)
    {
        _object[(int)type].Active = active;
        // The type doesn't tell which row holds the button, so all rows are asked to close the
        // gap.
        foreach (var row in _rows)
            row.RepositionNow = true;
        // The badge is started only when the helper button is shown; hiding it, or changing
        // another button, leaves the badge alone.
        if (type != ObjectType.OwnHelper || !active)
            return;
        _ownHelperButtonVipBadge.SetEnable(true);
        _ownHelperButtonVipBadge.SetAnimation(true);
    }

    public bool IsObjectActive(ObjectType type) => _object[(int)type].Active;
    /// <summary>
    /// An object without a Button counts as not enabled.
    /// </summary>
    public bool IsObjectEnable(ObjectType type) => _object[(int)type].Get<Button>() is { IsEnabled: true };

    public void SetObjectEnable(ObjectType type, bool enable)
    {
        _object[(int)type].Get<Button>()?.IsEnabled = enable;
        // The sort symbol is a separate sprite, so it is greyed by hand to match its button.
        if (type == ObjectType.Sort)
            _spriteSort.Color = enable ? Color.White : DisabledTint;
    }

    /// <summary>
    /// The index runs from 0 to 6, and 1 gives "Level"; outside that range the array access throws.
    /// </summary>
    public void SetCardStatusType(int statusType, bool isCycle = false) => SetCardStatusType(StatusTexts[statusType], isCycle);

    /// <param name="isCycle">There are more than two to switch through, so a second quick click leads on. Of two it would only bring back the first.</param>
    public void SetCardStatusType(string text, bool isCycle = false) =>
        (_labelSwitchState.Text, _object[(int)ObjectType.SwitchState].Get<Button>()!.Quick) = (text, isCycle);

    public void SetSwitchStateSortText(string text) => _labelSwitchStateSort.Text = text;
    public void SetUnionPassiveButtonText(string text) => _unionPassiveButtonLabel.Text = text;
    public void SetFriendInfoSwitchModeLabel(int mode) => SetFriendInfoSwitchModeLabel(FriendInfoSwitchModeTexts[mode]);
    public void SetFriendInfoSwitchModeLabel(string text) => _friendInfoSwitchLabel.Text = text;
    public void SetEdgeBaseActive(bool active) => _edgeBase.Active = active;

    public void SetLockState(bool locked)
    {
        _labelLock.Color = locked ? LockLabelColor : UnlockLabelColor;
        _spriteLock.SpriteName = locked ? LockSpriteName : UnlockSpriteName;
        _spriteLock.SetPixelSize();
    }

    public void SetSortState(bool sorted)
    {
        _spriteSort.SpriteName = sorted ? SortOnSpriteName : SortOffSpriteName;
        _sortButton ??= _object[(int)ObjectType.Sort].Get<Button>();
        // The button holds a sprite name of its own for its normal state; it gets the same one, so
        // that the two agree.
        _sortButton?.NormalSprite = _spriteSort.SpriteName;
    }

    /// <summary>The text stays, wherever the player came from.</summary>
    public void SetCloseButtonText(string text)
    {
        _labelClose.Text = text;
        if (_object[(int)ObjectType.Close].Get<CommonCloseButton>() is not { } close)
            return;
        // The sprite is set while the component is still on, and only then is it switched off. A
        // close button without this component has its text by now and needs nothing more.
        close.SetSprite();
        close.Enabled = false;
    }
}

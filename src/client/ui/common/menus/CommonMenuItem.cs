/*
 * Builds one menu entry from its template, fills it from the Entries table and passes taps to the
 * callback it was given. Create instantiates and names the object, then Initialize sets the look
 * and adds the balloon, badge and NEW mark. HideSubMenuIcon later moves the group arrow and the
 * balloon out of the way and back.
 */
namespace Veylorn;

/// <summary>An entry of the main menu, with the marks that tell what is new behind it.</summary>
public sealed partial class CommonMenuItem : Component
{
    public enum BadgeType { None, Value, Text }

    public const string TemplatePath = "2D/Prefab/Common/Ver3/CommonMenuItem";

    const string SubMenuTemplate = "2D/Prefab/Common/Ver3/Null_SubMenuButton";
    const string PopTemplate = "2D/Prefab/Common/Ver3/Null_MenuEventPop";
    const string BadgeTemplate = "2D/Prefab/Map/Ver3/MapIcon/Panel_NumCrc";
    const int BadgeMax = 99;

    [Ui] Sprite _sprite;
    [Ui] Label _caption;
    [Ui] SceneObject _nullCommonBoxMenu, _nullMenuEventPop, _nullNumCrc;
    [Ui] Tween _tweenSubMenuIcon, _tweenMenuEventPop;

    CommonMenuType _commonMenuType;
    MenuEventPop? _menuEventPop;
    PanelNumCrc? _panelNumCrc;
    SceneObject? _owner;
    Action<CommonMenuItem>? _tapCallback;

    public CommonMenuType commonMenuType => _commonMenuType;
    public SceneObject NullCommonBoxMenu => _nullCommonBoxMenu;

    /// <summary>It opens further entries instead of another screen.</summary>
    public static bool IsGroup(CommonMenuType type) => type is CommonMenuType.Alcana or CommonMenuType.Weapon or CommonMenuType.Shop;

    /// <summary>Adds an entry to a row. Rows are ordered by their entries' names.</summary>
    public static CommonMenuItem? Create(SceneObject row, int index, SceneObject owner, CommonMenuType type, Action<CommonMenuItem> tapCallback)
    {
        var item = Resources.Instantiate<CommonMenuItem>(TemplatePath, row);
        if (!item)
            return null;
        // The zeros keep the order right when names are compared as text: "002" comes before
        // "010", while "2" would come after "10".
        item.Object.Name = $"{index:D3}_CommonMenuItem";
        item.Initialize(owner, type, tapCallback);
        return item;
    }

    public void Initialize(SceneObject owner, CommonMenuType type, Action<CommonMenuItem>? tapCallback)
    {
        (_owner, _commonMenuType, _tapCallback) = (owner, type, tapCallback);
        // Max has no row in Entries, and indexing with it would throw.
        if (type < CommonMenuType.Max)
        {
            (_sprite.SpriteName, _caption.Text) = (Entries[(int)type].Icon, Entries[(int)type].Caption);
            _sprite.SetPixelSize();
        }
        _tweenSubMenuIcon.Object.Active = IsGroup(type);
        if (IsGroup(type))
        {
            Templates.Create(SubMenuTemplate, _tweenSubMenuIcon.Object);
            _tweenSubMenuIcon.ResetToStart();
        }
        // UpdateNew has to follow CreateEventPop, which would otherwise replace the NEW balloon
        // with the event's text.
        CreateEventPop();
        UpdateBadge(DataManager.getServerTime());
        UpdateNew();
    }

    public void OnClick() => _tapCallback?.Invoke(this);

    /// <summary>While a group's entries are shown, nothing needs to point at them.</summary>
    public void HideSubMenuIcon(bool hide)
    {
        // Initialize activates the arrow for groups alone, so other entries stop here and keep
        // their balloon.
        if (!_tweenSubMenuIcon.Object.Active)
            return;
        if (!hide)
        {
            // With a balloon present the arrow stays away and just the balloon returns.
            if (!_menuEventPop)
                _tweenSubMenuIcon.PlayReverse();
            _tweenMenuEventPop.PlayReverse();
            return;
        }
        _tweenSubMenuIcon.PlayForward();
        if (!_menuEventPop || !IsGroup(_commonMenuType))
            return;
        // The arrow jumps to its end, so that it isn't seen moving along with the balloon.
        _tweenSubMenuIcon.Finish();
        _tweenMenuEventPop.PlayForward();
    }

    public void CheckVipTrialPop() { }
}

/*
 * Handles a tap on a footer button by its _discriminantValue: "Party" folds or unfolds the small
 * menu, "Information" asks the parent for the web page, and any other value is taken as the name
 * of a scene and passed to Leave. Initialize must run first, as it sets that value and the parent,
 * and creates the small menu where the button has a node for it.
 */
namespace Veylorn;

/// <summary>A button of the footer's drawer. It leads to the scene that it is named for, or unfolds a small menu of its own.</summary>
public sealed class FooterMenuItem : Component
{
    const float BaseSubMenuPositionY = 120, EventPopSubMenuPositionDiffY = 32;
    static readonly Color DefaultDisableColor = Color.Parse("5A5A5A"), PressedColor = DefaultDisableColor;

    [Ui] Button _button;
    [Ui(Optional = true)] MenuEventPop? _eventPop;
    [Ui(Optional = true)] SceneObject? _subMenuBase;

    FooterSubMenu? _footerSubMenu;
    SceneObject? _parent;
    string _discriminantValue = "";

    public Collider? GetButtonCollider() => _button.Get<Collider>();
    public FooterSubMenu? GetSubMenu() => _footerSubMenu;
    public bool IsThereSubMenu() => _footerSubMenu;

    public static void Leave(string scene, bool keepsMusic = false)
    {
        Sfx.Play("SE_FIX");
        // Menu music that is already playing goes on into the next scene; other music fades out
        // unless the caller keeps it.
        if (!keepsMusic && !SoundManager.GetBgmPlayer().IsPlayingMenuBgm())
            SoundManager.GetBgmPlayer().FadeOut(0.5f);
        // The lottery's mode is set apart from the change of scene, and a vignette's link may have
        // left it on a place or on rings.
        if (scene == "Lottery")
            SeqLottery.SetGlobalMode();
        SequenceManager.ChangeSequence(scene, scene is "SearchMaterial" or "Alchemy" ? TransitionType.FadeWait : TransitionType.Fade);
    }

    public void Initialize(SceneObject parent, string value)
    {
        (_parent, _discriminantValue) = (parent, value);
        _button.DisabledColor = DefaultDisableColor;
        // Created once, so calling Initialize again keeps the menu that exists.
        if (_subMenuBase && !_footerSubMenu)
            (_footerSubMenu = Resources.Instantiate<FooterSubMenu>("2D/Prefab/Map/Null_FooterSubMenu", _subMenuBase))?.Initialize(parent);
        SetEventPopActive(false);
    }

    public void SetButtonEnable(bool enable) => _button.IsEnabled = enable;
    public bool IsEventPop() => _eventPop is { IsLive: true };
    public bool IsSubMenuOpen() => _subMenuBase is { Active: true };
    public void OpenSubMenu() => ShowSubMenu(true);
    public void CloseSubMenu() => ShowSubMenu(false);

    public void SetEventPopActive(bool active, string text = "")
    {
        _eventPop?.Show(active, text);
        // The balloon needs room: the menu sits at 120 without it and at 120 + 32 = 152 with it.
        _subMenuBase?.LocalY = BaseSubMenuPositionY + (active ? EventPopSubMenuPositionDiffY : 0);
    }

    void ShowSubMenu(bool show)
    {
        // The menu is only ever created under _subMenuBase, so past this check that node is known
        // to be set.
        if (!IsThereSubMenu())
            return;
        // It looks pressed, but stays enabled: a second tap folds the menu again.
        (_subMenuBase!.Active, _button.NormalColor) = (show, show ? PressedColor : Color.White);
        _button.UpdateColor();
        _parent?.Send("CheckAndSetSubMenuFilterEnable", show);
    }

    void OnTapMenu()
    {
        if (_discriminantValue is not ("Information" or "Party"))
        {
            Leave(_discriminantValue);
            return;
        }
        Sfx.Play("SE_TOUCH");
        if (_discriminantValue == "Party")
            ShowSubMenu(!IsSubMenuOpen());
        else
            _parent?.Send("ShowWebByMessageMenu", required: true);
    }
}

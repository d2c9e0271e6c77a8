/*
 * Moves the extra entries in and out with one clip, played forwards or backwards, and follows it
 * through the states None, In, Show, Out and back to None. Initialize must run first, since it
 * makes the entries and the version button. Taps on entries go straight to the given callback,
 * while a tap on the version button is passed on to the owner as a message.
 */
using static Veylorn.CommonMenuItem;

namespace Veylorn;

/// <summary>What comes in beside the menu's entries: the stories, and the way to another part's map.</summary>
public sealed class PanelCommonExtraMenu : Component
{
    enum State { None, In, Show, Out }

    const string Clip = "CommonMenu_in";
    const string VersionTemplate = "2D/Prefab/Common/Ver3/Panel_SelectVersionButton";
    const int VersionDepth = 602;

    static readonly CommonMenuType[] _menuList = [CommonMenuType.Scenario];

    [Ui] ClipPlayer _menuAnim;
    [Ui] Grid _gridMenuItem;

    readonly List<CommonMenuItem> _menuItemList = new(_menuList.Length);
    PanelSelectVersionButton? _btnSelVersion;
    SceneObject? _owner;
    State _state;

    /// <summary>
    /// Still true while the clip runs backwards, so the menu keeps the back key until this panel is
    /// gone.
    /// </summary>
    public bool IsShow => _state != State.None;

    public void Initialize(SceneObject owner, Action<CommonMenuItem> tapCallback)
    {
        _owner = owner;
        foreach (var type in _menuList)
            if (Create(_gridMenuItem.Object, _menuItemList.Count, owner, type, tapCallback) is { } item)
                _menuItemList.Add(item);
        _btnSelVersion = Resources.Instantiate<PanelSelectVersionButton>(VersionTemplate, _gridMenuItem.Object);
        if (_btnSelVersion)
        {
            // The number follows those of the entries: with one entry made, the name begins with
            // 001.
            _btnSelVersion.Object.Name = $"{_menuItemList.Count:D3}_SelectVersionButton";
            _btnSelVersion.Get<Panel>()?.Depth = VersionDepth;
            _btnSelVersion.Initialize(Object);
        }
        _gridMenuItem.Reposition();
    }

    public void BringIn()
    {
        _menuAnim.Restart(Clip);
        _state = State.In;
    }

    public void Dismiss()
    {
        _menuAnim.Restart(Clip, backwards: true);
        _state = State.Out;
    }

    public void OnTouchSelectVersion() => _owner?.Send("OnTouchSelectVersion", required: true);

    public void SetVersionButtonEffect() => _btnSelVersion?.SetJumpVersionEffect();

    // It goes with the menu, whose movement may be the shorter one.
    protected override void OnDisable() => _state = State.None;

    protected override void OnFrame()
    {
        // The "or" belongs to the pattern, so In and Out both wait until the clip has stopped.
        if (_state is State.In or State.Out && !_menuAnim.IsPlaying())
            _state = _state == State.In ? State.Show : State.None;
    }
}

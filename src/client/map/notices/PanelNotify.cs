using static Veylorn.PanelCommonDialog;

namespace Veylorn;

/// <summary>
/// Shows a map's notices one after another, in the order of <see cref="NotifyMode"/>. It keeps all touches and keys from the map meanwhile,
/// so each notice ends in a further step, also when its window can't be made or its request fails.
/// </summary>
public sealed partial class PanelNotify : Component, IWindow
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/Panel_Notify";

    [Ui] SceneObject _touchBlock, _nullCommonDialog, _nullLoginBonus, _nullVipLoginBonus, _nullExpUpDialog;
    [Ui] CardResourceManager _cardResourceManager;

    readonly ScreenDialog _commonDialog;
    NotifyMode _notifyMode;
    bool _resetNotifyMode, _isPause, _bAfterLoginBonus;
    SceneObject? _rootDrama;
    PanelCommonMenu? _commonMenu;

    public PanelNotify() => _commonDialog = new(this);

    /// <summary>For the owner. A run is never interrupted: what is written during one only asks for another from the beginning.</summary>
    public NotifyMode notifyMode
    {
        get => _notifyMode;
        set
        {
            if (IsRunning)
                _resetNotifyMode = true;
            else
                _notifyMode = value;
        }
    }

    public bool IsRunning => _notifyMode is not (NotifyMode.CheckEntry or NotifyMode.None);

    static ClientData Client => DataManager.clientData;
    static PlayerInfo? Player => DataManager.user.player;
    static daSession Session => DataManager.session;
    static daBattleEarning? Earning => DataManager.battle.earning;
    static int Now => DataManager.getServerTime();
    static int Generation => SequenceManager.GetPrefsSequenceMap(0);

    public static PanelNotify? Create(SceneObject parent) => Resources.Instantiate<PanelNotify>(TemplatePath, parent);

    public void Initialize(SceneObject owner, SceneObject rootDrama, PanelCommonMenu? commonMenu)
    {
        (_rootDrama, _commonMenu) = (rootDrama, commonMenu);
        NoteFinishedSearches();
        if (!SeqMap.IsEnableTotalWarCutInDate())
            (DataManager.totalwar.clientData.cutin, DataManager.totalwar.clientData.unixTime) = (false, 0);
    }

    public bool IsOpen() => IsRunning;
    public bool IsWaitMode() => _notifyMode == NotifyMode.None;

    /// <summary>No further notice opens meanwhile.</summary>
    public void SetPause(bool pause) => _isPause = pause;

    /// <summary>Goes on to the next notice that is due. The owner calls it each frame in which its screen is idle.</summary>
    public void CheckNotification()
    {
        if (!_isPause && _notifyMode == NotifyMode.PurchaseCheckShow)
            waitPurchaseCheck();
        while (!_isPause && !_commonDialog.IsOpen && !PanelMissionWindow.IsShown && Steps.TryGetValue(_notifyMode, out var step))
        {
            if (step.NeedsOpenScreen && !SequenceManager.IsTransitionStateNone())
                break;
            if (!FirstDays.IsTooEarly(step.FromDay) && step.IsDue(this))
            {
                FetchUserProgress();
                Next();
                step.Show(this);
                continue;
            }
            _notifyMode = step.Otherwise;
            step.Passed?.Invoke(this);
        }
        _touchBlock.Active = IsRunning;
    }

    protected override void OnCreate() => _commonDialog.Holder = _nullCommonDialog;

    protected override void OnFrame()
    {
        // The owner starts the new run, so it can't begin over a screen that is busy.
        if (_resetNotifyMode && IsWaitMode())
            (_resetNotifyMode, _notifyMode) = (false, NotifyMode.CheckEntry);
        _touchBlock.Active = IsRunning;
    }

    /// <summary>In the tutorial a run ends with its first notice.</summary>
    NotifyMode NextNotifyMode => SequenceManager.IsTutorial() ? NotifyMode.None : _notifyMode + 1;

    void Next() => _notifyMode = NextNotifyMode;

    Action ThenNext(Action first) => () =>
    {
        first();
        Next();
    };

    /// <summary>Back to a step's own test while it has more to tell.</summary>
    void Repeat(NotifyMode check, bool hasMore)
    {
        if (hasMore)
            _notifyMode = check;
        else
            Next();
    }

    void Tell(string message, Action closed, string title = "", TitleType kind = TitleType.CommonBase, string sound = "SE_FIX", bool closeAnywhere = false,
        string ok = "OK") => OpenDialog(message, title, kind, ok, null, closeAnywhere, _ =>
    {
        _commonDialog.Dismiss(sound);
        closed();
    });

    /// <param name="answered">Dismisses the dialog, unless it is to stay. A dialog that can't be made counts as declined.</param>
    void OpenDialog(string message, string title, TitleType kind, string ok, string? cancel, bool closeAnywhere, Action<bool> answered)
    {
        if (_commonDialog.Create() is not { } dialog)
        {
            answered(false);
            return;
        }
        dialog.SetCommonDialog(WhileAlive(answered), title == "" ? TitleType.None : kind, title, message, true, cancel is not null, closeAnywhere);
        dialog.SetOKButtonTxt(ok);
        if (cancel is not null)
            dialog.SetCancelButtonTxt(cancel);
    }

    T? Make<T>(string template) where T : Component => Resources.Instantiate<T>("2D/Prefab/" + template, _nullCommonDialog);

    /// <param name="unmade">What follows when there is no window; else the notice is passed over.</param>
    void Open<T>(T? window, Action<T>? prepare, Action<bool> answered, Action? unmade = null) where T : Component, IAnsweringWindow
    {
        if (window is null)
        {
            (unmade ?? Next)();
            return;
        }
        prepare?.Invoke(window);
        window.BringIn(WhileAlive<bool>(answer =>
        {
            window.Dismiss(destroy: true);
            answered(answer);
        }));
    }

    Action<T> WhileAlive<T>(Action<T> action) => value =>
    {
        if (this)
            action(value);
    };

    static bool IsUnset(string key) => LocalSettings.GetInt(key) == 0;

    static void Remember(string key, int value = 1)
    {
        LocalSettings.Set(key, value);
        LocalSettings.Save();
    }
}

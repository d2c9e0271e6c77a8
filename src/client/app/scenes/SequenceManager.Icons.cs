namespace Veylorn;

// What stands above the scenes while they wait, and what they may hear of the player meanwhile.
public static partial class SequenceManager
{
    static bool _onNonBlock, _onBlock, _onScene, _androidBackFlag;
    static int _backKeyTakenIn = -1;

    /// <summary>Makes the one cover of all scene changes; it stays.</summary>
    public static void CreateLoadingTransition()
    {
        if (!_loadingTransition)
            _loadingTransition = SystemLayer.Create<LoadingTransition>("2D/Prefab/Common/LoadingTransition");
    }

    public static LoadingTransition? getLoadingTransition() => _loadingTransition;

    /// <summary>The icon of a wait during which nothing may be touched. The screen stays awake as long.</summary>
    public static void ShowProgressIcon(bool show)
    {
        _onBlock = show;
        ShowConnecting();
        NativePlugin.AvoidIdleTimer(show);
    }

    /// <summary>The same icon for a wait that leaves the player free.</summary>
    public static void ShowProgressIconNonBlock(bool show)
    {
        _onNonBlock = show;
        ShowConnecting();
    }

    /// <summary>The indicator of a scene that loads its own things. A desktop has none of its own, so the game's icon serves; it goes with the scene.</summary>
    public static void ShowOSProgressIcon(bool show)
    {
        _onScene = show;
        ShowConnecting();
    }

    static void ShowConnecting() => _loadingTransition?.ShowConnecting(_onBlock || _onNonBlock || _onScene, connectBlock: _onBlock);

    public static void ShowLoadingIcon(bool show) => _loadingTransition?.ShowLoading(show);
    public static void SetProgressText(LoadingTransition.ProgressTxtType type) => _loadingTransition?.SetProgressText(type);
    public static void ShowTouchPlease(bool show) => _loadingTransition?.ShowTouchPlease(show);

    /// <summary>Lets the player touch the scene, or only the windows above it.</summary>
    public static void EnableInput(bool enable) => _loadingTransition?.EnableInput(enable);

    /// <summary>Something stands above the scene that the player must see to first.</summary>
    public static bool GetBlockFlag() => SystemWindow.isWindowExist() || _onBlock;

    /// <summary>The back key was pressed in the last frame. Asking does not use it up, so look at open child windows first.</summary>
    public static bool PollBackButton(bool ignoreBlockFlag = false) => _androidBackFlag && (ignoreBlockFlag || !GetBlockFlag());

    /// <summary>
    /// The same for whoever lies on top: under an open <see cref="IWindow"/> the key is not heard. A scene's controller lies under all of them.
    /// This uses the press up, so ask it last.
    /// </summary>
    public static bool PollBackButton(Component asker)
    {
        if (!PollBackButton() || _backKeyTakenIn == Time.Frame)
            return false;
        var own = asker.Object.GetAbove<Panel>();
        foreach (var window in World.FindAll<IWindow>())
            if (window.IsOpen() && window is Component { Object: var at } && !asker.Object.IsBelow(at) && (at.IsBelow(asker.Object) || Panel.Compare(at.GetAbove<Panel>(), own) > 0))
                return false;
        // A window that goes at once must not leave the same press to the one under it.
        _backKeyTakenIn = Time.Frame;
        return true;
    }

    public static bool IsAndroidBack() => _androidBackFlag;
    public static void SetAndroidBack(bool flag) => _androidBackFlag = flag;

    public static bool IsTutorial() => TutorialManager.IsTutorial();

    /// <summary>Asks above all scenes; the callback learns whether OK was chosen.</summary>
    public static void SetErrorWindow(Action<bool>? callback, string message, string okButton, string cancelButton = "", bool isGCThrough = false) =>
        SystemWindow.SetErrorWindow(callback, message, okButton, cancelButton, isGCThrough);

    /// <summary>The same with a title and a button that opens a web page.</summary>
    public static void SetErrorWindow(
        Action<bool>? callback, string message, string okButton, string cancelButton, string title, string web, string url, bool isGCThrough = false) =>
        SystemWindow.SetErrorWindow(callback, message, okButton, cancelButton, title, web, url, isGCThrough);
}

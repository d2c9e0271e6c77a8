/*
 * Runs a dialog from opening to the player's answer and closing, with _state deciding what is
 * allowed at each point. Create builds it from a template and calls Initialize, which opens it or,
 * with ManualOpen, hides it until Open. One tween serves both ways, and its end makes the dialog
 * Active or Finished. An answer goes through OnResult, where ResultCallback may keep the dialog
 * from closing; FinishCallback gets the answer after the closing tween.
 */
namespace Veylorn;

/// <summary>Announces an item that the player got in an event, and asks whether to go on with it.</summary>
public sealed class PanelEventItemGotDialog : Component
{
    public const string DefaultPrefabPath = "2D/Prefab/Common/Ver3/Panel_EventItemGotDialog";

    public enum Result { None, Decide, Cancel }

    enum State { NotInitialized, Initialized, Opening, Active, Inactive, Closing, Finished }

    /// <summary>Empty texts leave the template's.</summary>
    public sealed class CreationInfo
    {
        public string PrefabPath = "", IconBundlePath = "", IconBundleName = "", Title = "", Message = "", ItemText = "", TotalText = "";
        /// <summary>It waits for <see cref="Open"/>, and stays when it has closed.</summary>
        public bool ManualOpen, ManualDestroy;
        /// <summary>Says whether the dialog closes; without one it does.</summary>
        public Func<Result, bool>? ResultCallback;
        public Action<Result>? FinishCallback;

        /// <summary>
        /// With 3 got and 12 held, the item's text ends in "×3" and the total reads "（持有數：12）".
        /// </summary>
        public void SetItemText(string itemName, int getNum, int haveNum) => (ItemText, TotalText) = ($"{itemName}×{getNum}", $"（持有數：{haveNum}）");

        /// <summary>The player's yes leads to another scene; until that comes, the dialog stays.</summary>
        public void SetTransition(string sceneName, TransitionType transition) => ResultCallback = result =>
        {
            // A cancel changes no scene, so the dialog closes in the usual way.
            if (result != Result.Decide)
                return true;
            SequenceManager.ChangeSequence(sceneName, transition);
            // False makes OnResult keep the dialog on the screen with its buttons off.
            return false;
        };
    }

    SceneObjectBinder _binder;
    Button? _decideButton, _cancelButton;
    Tween? _openTweener;

    CreationInfo? _creationInfo;
    State _state;
    Result _result;

    public static PanelEventItemGotDialog? Create(SceneObject parent, CreationInfo info)
    {
        var dialog = Templates.Create(info.PrefabPath.Length > 0 ? info.PrefabPath : DefaultPrefabPath, parent)?.Add<PanelEventItemGotDialog>();
        dialog?.Initialize(info);
        return dialog;
    }

    public bool IsFinished() => _state == State.Finished;

    protected override void OnCreate()
    {
        _binder = Get<SceneObjectBinder>()!;
        _decideButton = _binder.Require<Button>("Button_Decide");
        _cancelButton = _binder.Require<Button>("Button_Cancel");
        _openTweener = _binder.Require<Tween>("Tween_Open");
    }

    public void Initialize(CreationInfo info)
    {
        // The handlers below are added on each call, so a second one would make every click count
        // twice.
        DebugUtils.Assert(_state == State.NotInitialized);
        (_creationInfo, _state) = (info, State.Initialized);
        _binder.SetText("Label_Title", info.Title);
        _binder.SetText("Label_Message", info.Message);
        _binder.SetText("Label_Item", info.ItemText);
        _binder.SetText("Label_Total", info.TotalText);
        _binder.RequireWith<Collider>("Trigger_Barrier", barrier => barrier.Clicked += OnClick_Cancel);
        _decideButton?.Clicks.Add(OnClick_Decide);
        _cancelButton?.Clicks.Add(OnClick_Cancel);
        _openTweener?.Finished.Add(OnTweenFinished_OpenOrClose);
        // The buttons stay off until the opening tween has ended.
        EnableInput(false);
        if (info.ManualOpen)
            Object.Active = false;
        else
            Open();
    }

    public void Open()
    {
        DebugUtils.Assert(_state == State.Initialized);
        _state = State.Opening;
        Object.Active = true;
        _openTweener?.Restart();
        _binder.LoadPicture("Texture_Item", _creationInfo!.IconBundlePath, _creationInfo.IconBundleName);
    }

    public void Close()
    {
        // Only an Active dialog can close; during the opening the tween is still running forward.
        DebugUtils.Assert(_state == State.Active);
        _state = State.Closing;
        EnableInput(false);
        _openTweener?.PlayReverse();
    }

    void OnClick_Decide() => OnResult(Result.Decide, "SE_FIX");
    void OnClick_Cancel() => OnResult(Result.Cancel, "SE_CANCEL");

    void OnResult(Result result, string sound)
    {
        // EnableInput leaves the barrier's collider alone, so its taps can arrive in any state and
        // are dropped here. The check of _result lets only the first answer through.
        if (_state != State.Active || _result != Result.None)
            return;
        _result = result;
        Sfx.Play(sound);
        // Without a callback the value is null, which is also not false, so the dialog closes.
        if (_creationInfo!.ResultCallback?.Invoke(result) != false)
        {
            Close();
            return;
        }
        EnableInput(false);
        _state = State.Inactive;
    }

    void OnTweenFinished_OpenOrClose()
    {
        // The same handler hears both ends, and only the tween's direction tells them apart.
        if (_openTweener!.Direction == TweenDirection.Forward)
        {
            _state = State.Active;
            EnableInput(true);
            return;
        }
        _state = State.Finished;
        // The result is None if the owner called Close without an answer from the player. The call
        // comes before Destroy, so the dialog still exists during it.
        _creationInfo!.FinishCallback?.Invoke(_result);
        if (!_creationInfo.ManualDestroy)
            Object.Destroy();
    }

    void EnableInput(bool enable)
    {
        _decideButton?.IsEnabled = enable;
        _cancelButton?.IsEnabled = enable;
    }
}

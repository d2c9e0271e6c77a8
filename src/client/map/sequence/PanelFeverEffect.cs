/*
 * Plays a fever's opening clip, stays in a loop until FinishEffect is called, then plays the
 * closing clip, runs the caller's callback and destroys itself. Initialize has to come first:
 * until then the state is Max and OnFrame changes nothing. OnFrame moves on from In and Out when
 * their clip has stopped, whereas FinishEffect alone ends Loop.
 */
namespace Veylorn;

/// <summary>The banner with which an event's fever begins. It stays until it is touched, and then removes itself.</summary>
public sealed class PanelFeverEffect : Component
{
    public const string TemplatePath = "2D/Prefab/NetEvent/Touha/Ver3/Panel_Travel_Fever";

    enum AnimState { In, Loop, Out, Max }

    [Ui] SceneObject _nullNormalFever, _nullGreatFever;
    [Ui] Collider _fadeBG;
    [Ui] Label _infoMsg;
    [Ui] ClipPlayer _animation;

    Action? _finishCallback;
    AnimState _animState = AnimState.Max;

    protected override void OnCreate() => _fadeBG.Enabled = false;

    public void Initialize(FeverType type, string? msg, SceneObject? seqObj, string funcName) => Initialize(type, msg, () => seqObj?.Send(funcName));

    public void Initialize(FeverType type, string? msg, Action? finishCallback)
    {
        _finishCallback = finishCallback;
        _nullGreatFever.Active = type == FeverType.GreatFever;
        _nullNormalFever.Active = type != FeverType.GreatFever;
        // A message may hold a line break as two characters, a backslash and an n, which are
        // turned into a real one here.
        _infoMsg.Text = msg.IsNullOrEmpty() ? "FIVER TIME 開始！\n恭喜！！" : msg.Replace("\\n", "\n");
        _fadeBG.Enabled = true;
        Play("Fever_start", AnimState.In);
    }

    public void FinishEffect()
    {
        // Calls during the opening or closing clip are ignored, so the closing clip is not started
        // over and the touch prompt is hidden only after it was shown.
        if (_animState != AnimState.Loop)
            return;
        SequenceManager.ShowTouchPlease(false);
        Play("Fever_end", AnimState.Out);
    }

    protected override void OnFrame()
    {
        if (_animation.IsPlaying())
            return;
        if (_animState == AnimState.In)
        {
            Play("Fever_roop", AnimState.Loop);
            SequenceManager.ShowTouchPlease(true);
        }
        else if (_animState == AnimState.Out)
        {
            (_animState, Object.Active) = (AnimState.Max, false);
            // The state is already Max here, so a further frame cannot run the callback again.
            _finishCallback?.Invoke();
            Object.Destroy();
        }
    }

    void Play(string clip, AnimState state)
    {
        _animation.Play(clip);
        _animState = state;
    }
}

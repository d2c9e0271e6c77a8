namespace Veylorn;

/// <summary>The cloud that hides a vignette while it is exchanged. It stays until it is told to finish.</summary>
public sealed class PanelVignetteChange : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/Home/Panel_VignetteChange";
    const string Idle = "VignetteChange_idle01", Out = "VignetteChange_out01";

    [Ui] ClipPlayer _animation;

    Action? _transitionAction;
    bool _destroy;

    public bool IsIdle() => _animation[Idle]?.IsPlaying == true;

    /// <param name="action">Runs once, when all is hidden.</param>
    public void StartTransition(Action? action)
    {
        _transitionAction = action;
        _animation.Play("VignetteChange_in01");
        _animation.Queue(Idle);
    }

    public void Finish()
    {
        RunAction();
        _destroy = true;
        _animation.Play(Out);
    }

    protected override void OnFrame()
    {
        if (_destroy && !_animation.IsPlaying(Out))
            Object.Destroy();
        else if (IsIdle())
            RunAction();
    }

    void RunAction()
    {
        (var action, _transitionAction) = (_transitionAction, null);
        action?.Invoke();
    }
}

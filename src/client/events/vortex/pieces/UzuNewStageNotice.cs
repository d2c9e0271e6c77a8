namespace Veylorn;

/// <summary>The band that announces a new stage. It goes by itself.</summary>
public sealed class UzuNewStageNotice : Component
{
    [Ui] ClipPlayer _animation;

    public void Show()
    {
        _animation.Play("UzuNewStageNotice");
        Sfx.Play("SE_UZU_STAGE_OPEN_TEXT");
    }

    public void Dismiss() => Object.Destroy();

    protected override void OnFrame()
    {
        if (!_animation.IsPlaying())
            Dismiss();
    }
}

/*
 * Borrows the caller's model for a large picture: CreateWindow keeps the model and the callback,
 * Close starts the dismissal, and TweenFinishClose undoes the player's turning before the callback
 * tells the caller that the model is free again.
 */
namespace Veylorn;

/// <summary>The character with his weapon, large. Any tap closes it.</summary>
public sealed class PanelWeaponSkinCharaModelDialog : DialogBase
{
    [Ui] TurningModelPicture _modelTexture;

    CharaModelWithRenderTexture? _charaModel;
    Action? _closed;

    public void CreateWindow(CharaModelWithRenderTexture model, Action closed)
    {
        _modelTexture.Show(_charaModel = model);
        _closed = closed;
        BringIn();
    }

    protected override bool TakesBackKey => true;
    protected override void OnBackKey() => Close();

    protected override void Close()
    {
        // A tap or back key during a tween is dropped.
        if (!IsPlayingTween)
            Dismiss(destroy: true);
    }

    protected override void TweenFinishClose()
    {
        _charaModel?.ResetRotate();
        _closed?.Invoke();
        base.TweenFinishClose();
    }
}

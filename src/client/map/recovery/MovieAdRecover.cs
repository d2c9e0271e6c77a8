namespace Veylorn;

/// <summary>The row of the recovery window that offers AP for watching a video.</summary>
public sealed class MovieAdRecover : Component
{
    [Ui] Button _movieAdButton;
    [Ui] SceneObject _nullDisable;
    [Ui] Label _countLabel;

    Action? _tapCallback;

    public void Initialize(Action? callback) => _tapCallback = callback;
    public void SetActive(bool active) => Object.Active = active;

    public void SetParam(int restNum, int maxNum) =>
        (_countLabel.Text, _movieAdButton.IsEnabled, _nullDisable.Active) = ($"本日剩餘：{restNum}/{maxNum}", restNum > 0, restNum < 1);

    void OnTap()
    {
        Sfx.Play("SE_TOUCH");
        _tapCallback?.Invoke();
    }
}

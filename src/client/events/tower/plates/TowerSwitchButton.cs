using static Veylorn.daTower;

namespace Veylorn;

/// <summary>Leads from either tower to the other.</summary>
public sealed class TowerSwitchButton : Component
{
    [Ui] ClipPlayer _animation;
    [Ui] SceneObject _goHardButton, _goNormalButton;

    Action<TowerType>? _callback;

    public void Initialize(Action<TowerType> callback) => _callback = callback;

    /// <param name="towerType">The tower that is shown; none while there is only one.</param>
    public void ShowButton(TowerType? towerType) => (_goHardButton.Active, _goNormalButton.Active) = (towerType == TowerType.Normal, towerType == TowerType.Hard);

    public void PlayExReleaseAnimation() => _animation.Restart("TowerEXBtnopen");
    public bool IsAnimationPlaying() => _animation.IsPlaying();

    void PlayAppearSe() => Sfx.Play("SE_CHART_OPEN");
    void OnTapGoHard() => _callback?.Invoke(TowerType.Hard);
    void OnTapGoNormal() => _callback?.Invoke(TowerType.Normal);
}

namespace Veylorn;

/// <summary>A movement over the whole tower, which its screen waits for.</summary>
public abstract class TowerCutIn : Component
{
    [Ui] protected ClipPlayer _animation;

    public bool IsPlaying() => _animation.IsPlaying();
}

/// <summary>Celebrates a cleared floor, or the summit.</summary>
public sealed class TowerClearCutIn : TowerCutIn
{
    public const int Summit = -1;

    [Ui] Label _towerNameLabel;
    [Ui] Grid _numbers;

    public void PlayAnimation(daTower.TowerType towerType, int floorNo)
    {
        _towerNameLabel.Text = towerType == daTower.TowerType.Hard ? $"{daTower.TowerName} {daTower.TowerHardStageName}" : daTower.TowerName;
        this.SetTypeColors(towerType);
        _numbers.ShowNumber(floorNo + 1);
        _animation.Restart(floorNo == Summit ? "TowerClearCutin_00" : "TowerClearCutin_01");
    }
}

/// <summary>Names the floor that the player is climbing to.</summary>
public sealed class TowerUpCutIn : TowerCutIn
{
    const string AnimationName = "Tower_UpCutin";

    [Ui] TowerTitlePlate _titlePlate;
    [Ui] Grid _numbers;

    public void PlayAnimation(daTower.TowerType towerType, int floorNo)
    {
        this.SetTypeColors(towerType);
        _titlePlate.SetTitle(towerType);
        _numbers.ShowNumber(floorNo + 1);
        _animation.Restart(AnimationName);
    }
}

/// <summary>Announces the hard tower.</summary>
public sealed class TowerExReleaseCutIn : TowerCutIn
{
    public void PlayAnimation() => _animation.Restart("TowerEXOpenCutin");
}

/// <summary>The flash behind which the screen jumps to a higher floor.</summary>
public sealed class TowerSkipEffect : TowerCutIn
{
    public void Play() => _animation.Restart("TowerSkip");
}

namespace Veylorn;

/// <summary>The tower behind its screen: layers of pictures, along which the view climbs from floor to floor.</summary>
public sealed class PanelTower3DBG : Component
{
    /// <summary>For each height of a ladder: its floors, the climbs between them, and the summit.</summary>
    public enum AnimMode
    {
        None, Start,
        Floor01_Max03, Floor02_Max03, Floor03_Max03, Clear01_Max03, Clear02_Max03, Complete_Max03,
        Floor01_Max04, Floor02_Max04, Floor03_Max04, Floor04_Max04, Clear01_Max04, Clear02_Max04, Clear03_Max04, Complete_Max04,
        Floor01_Max05, Floor02_Max05, Floor03_Max05, Floor04_Max05, Floor05_Max05, Clear01_Max05, Clear02_Max05, Clear03_Max05, Clear04_Max05, Complete_Max05,
        Max,
    }

    const int Lowest = 3, Highest = 5;

    static readonly AnimMode[] FirstFloors = [AnimMode.Floor01_Max03, AnimMode.Floor01_Max04, AnimMode.Floor01_Max05];

    /// <summary>In the order of the modes.</summary>
    static readonly string[] Clips =
    [
        "", "Tower_Begin",
        .. from floors in Enumerable.Range(Lowest, FirstFloors.Length)
           from kind in new[] { "Again", "Clear" }
           from floor in Enumerable.Range(1, floors)
           select $"Tower_P{floors}_{kind}{floor:D2}",
    ];

    [Ui] ClipPlayer _3DBgAnimation;
    [Ui] Picture _sky, _tower;

    /// <param name="floors">A ladder higher than the tower spends its middle floors on the last but one.</param>
    /// <param name="cleared">The floor has just been reached from the one below.</param>
    public static AnimMode GetAnimMode(int floors, int floor, bool cleared, bool complete)
    {
        if (floors < Lowest || floor < 0 || floor >= floors)
            return AnimMode.None;
        var height = Math.Min(floors, Highest);
        var (first, shown) = (FirstFloors[height - Lowest], floor == floors - 1 ? height - 1 : Math.Min(floor, height - 2));
        return complete ? first + 2 * height - 1
            : !cleared ? first + shown
            : shown > 0 ? first + height + shown - 1
            : AnimMode.None;
    }

    /// <param name="pose">The view stands where this movement begins.</param>
    public void Initialize(daTower.TowerType type, AnimMode pose)
    {
        _sky.LoadTextureFromBundle("Tower", $"Tower_Sky_{(int)type + 1:D2}", Object);
        _tower.LoadTextureFromBundle("Tower", $"Tower_Body_{(int)type + 1:D2}", Object);
        if (pose != AnimMode.None)
            _3DBgAnimation.Sample(Clips[(int)pose], 0);
    }

    public void PlayAnimation(AnimMode mode)
    {
        if (mode != AnimMode.None)
            _3DBgAnimation.Restart(Clips[(int)mode]);
    }

    public bool IsPlayAnimation() => _3DBgAnimation.IsPlaying();
}

using System.Numerics;
using eAnimDir = Veylorn.PanelCharaInfo.eAnimDir;

namespace Veylorn;

// A flick on the face in the unit panel leafs through the party.
public sealed partial class DragMarker
{
    public enum eFaceFlickCommand { kRight, kLeft, kDown, kUp, kDoubleClick }

    public enum eFaceFlickMode : byte
    {
        kNone, kNextArcana, kNextSameType, kNextOtherType, kNext_WARRIOR, kNext_SHIELD, kNext_WIZARD, kNext_ARCHERY, kNext_HEALER,
        kPrevArcana, kPrevSameType, kPrevOtherType, kPrev_WARRIOR, kPrev_SHIELD, kPrev_WIZARD, kPrev_ARCHERY, kPrev_HEALER, kSelectArcana,
    }

    [Flags]
    public enum eFaceCommandDirBit { kDown = 1, kRight = 2, kUp = 4, kLeft = 8 }

    /// <summary>Which directions count, and what each chooses.</summary>
    public record struct FaceFlickSetting(eFaceCommandDirBit Directions, eFaceFlickMode Right, eFaceFlickMode Left, eFaceFlickMode Up, eFaceFlickMode Down);

    const string FlickCollider = "FlickCollider";
    const float FlickReach = 35;
    const int ModesEachWay = eFaceFlickMode.kPrevArcana - eFaceFlickMode.kNextArcana;

    /// <summary>In the order of the modes that name a job.</summary>
    static readonly JOB_TYPE[] FlickJobs = [JOB_TYPE.WARRIOR, JOB_TYPE.SHIELD, JOB_TYPE.WIZARD, JOB_TYPE.ARCHERY, JOB_TYPE.HEALER];

    /// <summary>None unless the finger came down on the face and may still flick.</summary>
    Vector2? _PlayerFlickStartPos;

    public FaceFlickSetting FaceFlick { get; set; } = new(eFaceCommandDirBit.kRight | eFaceCommandDirBit.kLeft,
        eFaceFlickMode.kNextArcana, eFaceFlickMode.kPrevArcana, eFaceFlickMode.kNext_HEALER, eFaceFlickMode.kNextSameType);

    /// <summary>The present press has been a flick.</summary>
    public bool HasFlicked { get; private set; }

    void Flick(Vector2 way)
    {
        var across = Try(way.X, eFaceCommandDirBit.kRight, FaceFlick.Right, eAnimDir.kDIR_RIGHT)
            ?? Try(-way.X, eFaceCommandDirBit.kLeft, FaceFlick.Left, eAnimDir.kDIR_LEFT);
        var along = Try(way.Y, eFaceCommandDirBit.kUp, FaceFlick.Up, eAnimDir.kDIR_UP)
            ?? Try(-way.Y, eFaceCommandDirBit.kDown, FaceFlick.Down, eAnimDir.kDIR_DOWN);
        if ((MathF.Abs(way.X) < MathF.Abs(way.Y) ? along ?? across : across ?? along) is not var (mode, dir) || UnitPanel.GetCurrentChara() is not { } now)
            return;
        (_PlayerFlickStartPos, HasFlicked) = (null, true);
        var next = faceFlickMode(now, mode);
        if (next)
            SelectPlayerCharacter(next);
        else
            BattleManager.Get()?.Mission_incTapCount();
        UnitPanel.setChangeAnimation(now, next, dir);

        (eFaceFlickMode, eAnimDir)? Try(float reach, eFaceCommandDirBit bit, eFaceFlickMode its, eAnimDir turn) =>
            reach > FlickReach && FaceFlick.Directions.HasFlag(bit) ? (its, turn) : null;
    }

    static CharaBehavior? faceFlickMode(CharaBehavior now, eFaceFlickMode mode)
    {
        var units = Hud.Fighters(eCharaType.PLAYER);
        var at = units.IndexOf(now);
        if (at < 0 || mode is eFaceFlickMode.kNone or eFaceFlickMode.kSelectArcana)
            return null;
        var isBack = mode >= eFaceFlickMode.kPrevArcana;
        var kind = isBack ? mode - ModesEachWay : mode;
        var jobs = units.Select(static unit => unit._param.jobType).Distinct().ToList();
        if (kind == eFaceFlickMode.kNextOtherType && jobs.Count < 2)
            return null;
        JOB_TYPE? wanted = kind switch
        {
            eFaceFlickMode.kNextArcana => null,
            eFaceFlickMode.kNextSameType => now._param.jobType,
            eFaceFlickMode.kNextOtherType => jobs[(jobs.IndexOf(now._param.jobType) + (isBack ? jobs.Count - 1 : 1)) % jobs.Count],
            _ => FlickJobs[kind - eFaceFlickMode.kNext_WARRIOR],
        };
        var others = units[(at + 1)..].Concat(units[..at]);
        if (isBack && kind is not (eFaceFlickMode.kNextSameType or eFaceFlickMode.kNextOtherType))
            others = others.Reverse();
        return others.FirstOrDefault(unit => CanPick(unit) && (wanted ?? unit._param.jobType) == unit._param.jobType);
    }
}

/*
 * Turns a flick into the selection of another party member. OnFingerMove passes Flick the way gone
 * since the finger came down, in units of the interface, until DirectionOf accepts it. Each
 * direction has a mode, set by setFaceFlickSetting, and faceFlickMode looks for the unit that
 * fits. The found unit is selected before the panel plays its turn. _bPlayerFlickStart is cleared
 * at that point, so one press gives one flick.
 */
using System.Numerics;
using eAnimDir = Veylorn.PanelCharaInfo.eAnimDir;

namespace Veylorn;

// A flick on the face in the unit panel leafs through the party.
public sealed partial class DragMarker
{
    public enum eFaceFlickCommand { kRight, kLeft, kDown, kUp, kDoubleClick }

    /// <summary>
    /// The order matters. The kPrev modes repeat the kNext modes in the same sequence, and the five
    /// jobs follow FlickJobs, because faceFlickMode calculates with these values.
    /// </summary>
    public enum eFaceFlickMode : byte
    {
        kNone, kNextArcana, kNextSameType, kNextOtherType, kNext_WARRIOR, kNext_SHIELD, kNext_WIZARD, kNext_ARCHERY, kNext_HEALER,
        kPrevArcana, kPrevSameType, kPrevOtherType, kPrev_WARRIOR, kPrev_SHIELD, kPrev_WIZARD, kPrev_ARCHERY, kPrev_HEALER, kSelectArcana,
    }

    [Flags]
    public enum eFaceCommandDirBit { kDown = 1, kRight = 2, kUp = 4, kLeft = 8 }

    enum eFaceCommandInputDir { kNone, kDown, kRight, kUp, kLeft }

    const string FlickCollider = "FlickCollider";
    const float FlickReach = 35;
    /// <summary>
    /// Distance between a kPrev mode and its kNext twin, which is 8: kPrev_SHIELD is 13 and
    /// kNext_SHIELD is 5.
    /// </summary>
    const int ModesEachWay = eFaceFlickMode.kPrevArcana - eFaceFlickMode.kNextArcana;

    /// <summary>In the order of the modes that name a job.</summary>
    static readonly JOB_TYPE[] FlickJobs = [JOB_TYPE.WARRIOR, JOB_TYPE.SHIELD, JOB_TYPE.WIZARD, JOB_TYPE.ARCHERY, JOB_TYPE.HEALER];

    /// <summary>The finger came down on the face and may still flick.</summary>
    bool _bPlayerFlickStart;
    Vector2 _PlayerFlickStartPos;

    /// <summary>
    /// Only sideways flicks count at first, so the modes for up and down have no effect until
    /// setFaceFlickSetting lets them in.
    /// </summary>
    eFaceCommandDirBit _UseFaceCommandDirBit = eFaceCommandDirBit.kRight | eFaceCommandDirBit.kLeft;
    eFaceFlickMode _flickMode_right = eFaceFlickMode.kNextArcana, _flickMode_left = eFaceFlickMode.kPrevArcana;
    eFaceFlickMode _flickMode_up = eFaceFlickMode.kNext_HEALER, _flickMode_down = eFaceFlickMode.kNextSameType;

    /// <summary>The present press has been a flick.</summary>
    public bool _bPlayerFlicking { get; private set; }

    /// <summary>Which directions count, and what each chooses.</summary>
    public void setFaceFlickSetting(eFaceCommandDirBit directions, eFaceFlickMode right, eFaceFlickMode left, eFaceFlickMode up, eFaceFlickMode down)
    {
        _UseFaceCommandDirBit = directions;
        _flickMode_right = right;
        _flickMode_left = left;
        _flickMode_up = up;
        _flickMode_down = down;
    }

    void Flick(Vector2 way)
    {
        var dir = DirectionOf(way);
        // Leaving here keeps _bPlayerFlickStart set, so a finger that has not gone far enough can
        // still complete its flick.
        if (dir == eFaceCommandInputDir.kNone || UnitPanel.GetCurrentChara() is not { } now)
            return;
        (_bPlayerFlickStart, _bPlayerFlicking) = (false, true);
        // The preview belongs to the unit shown so far and must go before the selection changes.
        if (_dragMode == DragMode.SkillRange)
            subSkillRangeReset();
        var (mode, turn) = dir switch
        {
            eFaceCommandInputDir.kRight => (_flickMode_right, eAnimDir.kDIR_RIGHT),
            eFaceCommandInputDir.kLeft => (_flickMode_left, eAnimDir.kDIR_LEFT),
            eFaceCommandInputDir.kUp => (_flickMode_up, eAnimDir.kDIR_UP),
            _ => (_flickMode_down, eAnimDir.kDIR_DOWN),
        };
        // Null when nobody fits. The selection then stays, but the flick still counts as a tap;
        // SelectPlayerCharacter counts it in the other case. The panel is told either way.
        var next = faceFlickMode(now, mode);
        if (next)
            SelectPlayerCharacter(next);
        else
            BattleManager.Get()?.Mission_incTapCount();
        UnitPanel.setChangeAnimation(now, next, turn);
    }

    /// <summary>The longer axis decides, unless its direction doesn't count.</summary>
    eFaceCommandInputDir DirectionOf(Vector2 way)
    {
        var across = Try(way.X, eFaceCommandDirBit.kRight, eFaceCommandInputDir.kRight) ?? Try(-way.X, eFaceCommandDirBit.kLeft, eFaceCommandInputDir.kLeft);
        var along = Try(way.Y, eFaceCommandDirBit.kUp, eFaceCommandInputDir.kUp) ?? Try(-way.Y, eFaceCommandDirBit.kDown, eFaceCommandInputDir.kDown);
        // With only left and right allowed, a way of (40, 60) is a flick to the right, as up gives
        // null. With up allowed it is up. On a tie the sideways direction wins, and (20, 30) is
        // none, since a reach must be above 35.
        return (MathF.Abs(way.X) < MathF.Abs(way.Y) ? along ?? across : across ?? along) ?? eFaceCommandInputDir.kNone;

        eFaceCommandInputDir? Try(float reach, eFaceCommandDirBit bit, eFaceCommandInputDir dir) => reach > FlickReach && _UseFaceCommandDirBit.HasFlag(bit) ? dir : null;
    }

    static CharaBehavior? faceFlickMode(CharaBehavior now, eFaceFlickMode mode)
    {
        var units = Arena.Present(eCharaType.PLAYER);
        var at = units.IndexOf(now);
        // A unit that has left the party's present members has no neighbours to leaf to.
        if (at < 0 || mode is eFaceFlickMode.kNone or eFaceFlickMode.kSelectArcana)
            return null;
        var isBack = mode >= eFaceFlickMode.kPrevArcana;
        // Backward modes are mapped to their forward twins, so the choice below handles each kind
        // once; isBack keeps the direction.
        var kind = isBack ? mode - ModesEachWay : mode;
        var jobs = units.Select(static unit => unit._param.jobType).Distinct().ToList();
        // With a single job in the party the step below would come back to the unit's own job.
        if (kind == eFaceFlickMode.kNextOtherType && jobs.Count < 2)
            return null;
        // For another type the jobs form a ring in the party's order. With warrior, shield and
        // healer, going back from warrior gives (0 + 2) % 3 = 2, the healer. Null accepts any job.
        JOB_TYPE? wanted = kind switch
        {
            eFaceFlickMode.kNextArcana => null,
            eFaceFlickMode.kNextSameType => now._param.jobType,
            eFaceFlickMode.kNextOtherType => jobs[(jobs.IndexOf(now._param.jobType) + (isBack ? jobs.Count - 1 : 1)) % jobs.Count],
            _ => FlickJobs[kind - eFaceFlickMode.kNext_WARRIOR],
        };
        // The others in ring order, without the unit itself: from B in A, B, C, D that is C, D, A.
        var others = units[(at + 1)..].Concat(units[..at]);
        // Going back reads the ring as A, D, C. The two type modes keep the forward order; for
        // another type the step back has been taken in the choice of job.
        if (isBack && kind is not (eFaceFlickMode.kNextSameType or eFaceFlickMode.kNextOtherType))
            others = others.Reverse();
        // Takes the first living, selectable unit with the wanted job. With wanted null the job is
        // compared with itself and always matches.
        return others.FirstOrDefault(unit => CanPick(unit) && (wanted ?? unit._param.jobType) == unit._param.jobType);
    }
}

/*
 * Answers two kinds of question by scanning the character lists afresh on each call. The Find
 * methods filter one side through CanBeFound, add their own test of place, and return the hits
 * sorted by Nearest. The colour and job methods scan _aChara_Player and share GivesColor as their
 * filter. Overloads that take a list or buffer write into the caller's storage.
 */
using System.Numerics;

namespace Veylorn;

// Who stands near a place or in a lane, the nearest first; and which jobs and colours the party has.
public sealed partial class BattleManager
{
    public List<NearEnemy> FindNear(CharaBehavior source, eCharaType side, float length) => FindNearPosition(source, side, source.Position, length);

    /// <summary>Those whose bodies reach to within that length of the point.</summary>
    public List<NearEnemy> FindNearPosition(CharaBehavior? source, eCharaType side, Vector3 point, float length) =>
        FindNearPosition([], source, side, point, length);

    /// <summary>The same, appended to a list of the caller's.</summary>
    public List<NearEnemy> FindNearPosition(List<NearEnemy> found, CharaBehavior? source, eCharaType side, Vector3 point, float length)
    {
        // The body radius is added to the reach: with a radius of 0.6 and a length of 2, a unit at
        // 2.5 is found and one at 2.6 is not.
        foreach (var unit in GetAllCharaList(side))
            if (CanBeFound(unit, source) && Vector3.Distance(unit.Position, point) is var distance && distance < RadiusOf(unit) + length)
                found.Add(new(unit, distance));
        // The whole list is sorted, including what the caller had in it, and a unit already there
        // is added a second time.
        return Nearest(found);
    }

    public List<NearEnemy> FindLine(CharaBehavior source, eCharaType side, float length, bool checkRight, bool checkLeft) =>
        FindLine([], source, side, source.Position, length, checkRight, checkLeft);

    public List<NearEnemy> FindLine(CharaBehavior? source, eCharaType side, Vector3 point, float length, bool checkRight, bool checkLeft) =>
        FindLine([], source, side, point, length, checkRight, checkLeft);

    public List<NearEnemy> FindLine(List<NearEnemy> found, CharaBehavior source, eCharaType side, float length, bool checkRight, bool checkLeft) =>
        FindLine(found, source, side, source.Position, length, checkRight, checkLeft);

    /// <summary>Appends those in the point's lane. A big boss stands in every lane that its body reaches.</summary>
    public List<NearEnemy> FindLine(List<NearEnemy> found, CharaBehavior? source, eCharaType side, Vector3 point, float length, bool checkRight, bool checkLeft)
    {
        var lane = GroundManager.GetGroundZ(point.Z);
        foreach (var unit in GetAllCharaList(side))
        {
            var at = unit.Position;
            // The two flags shut out one side each; a unit at exactly the point's X passes
            // whatever they say.
            if (!CanBeFound(unit, source) || !GroundManager.isInboundX(at) || at.X > point.X && !checkRight || at.X < point.X && !checkLeft)
                continue;
            // A big boss with a radius of 1.5 is hit from up to 1.6 away across the lanes. The
            // radius counts only for this test; the length below is measured to the unit's centre.
            var isInLane = unit._param.isBigBossType ? MathF.Abs(point.Z - at.Z) <= RadiusOf(unit) + 0.1f : unit.GroundZ == lane;
            if (isInLane && Vector3.Distance(at, point) is var distance && distance < length)
                found.Add(new(unit, distance));
        }
        return Nearest(found);
    }

    /// <summary>Those in the source's column.</summary>
    public List<NearEnemy> FindLineX(CharaBehavior source, eCharaType side, float length) =>
        FindOnField(source, side, (unit, distance) => unit.GroundX == source.GroundX && distance < length);

    /// <summary>Those in the source's lane; if any have got past the source, only these.</summary>
    public List<NearEnemy> FindMagicTarget(CharaBehavior source, eCharaType side)
    {
        var inLane = FindOnField(source, side, (unit, _) => unit.GroundZ == source.GroundZ);
        // The sign turns with the side: past the source means a greater X for enemies and a
        // smaller X for the others. FindAll keeps the order, so the nearest still comes first.
        var behind = inLane.FindAll(near => (near.Chara.Position.X - source.Position.X) * (side == eCharaType.ENEMY ? 1 : -1) > 0);
        return behind.Count > 0 ? behind : inLane;
    }

    /// <summary>
    /// One slot for each character, the most colours that the Span overload of GetActiveManaList
    /// can need.
    /// </summary>
    public int GetActiveManaListMaxSize() => _aChara_Player.Count;

    /// <summary>The party's colours, each once.</summary>
    /// <param name="containSub">The reserve counts, too.</param>
    public List<ELEMENT_TYPE> GetActiveManaList(bool containSub) => GetActiveManaList(new List<ELEMENT_TYPE>(), containSub);

    public List<ELEMENT_TYPE> GetActiveManaList(List<ELEMENT_TYPE> colors, bool containSub)
    {
        foreach (var unit in _aChara_Player)
            if (GivesColor(unit, containSub))
                AddOnce(colors, Constants.GetJobMana(unit._param.jobType));
        return colors;
    }

    /// <summary>
    /// The result is a slice of the buffer and lives only as long as it does. A buffer with fewer
    /// slots than there are distinct colours throws.
    /// </summary>
    public Span<ELEMENT_TYPE> GetActiveManaList(Span<ELEMENT_TYPE> buffer, bool containSub)
    {
        var count = 0;
        foreach (var unit in _aChara_Player)
            if (GivesColor(unit, containSub) && Constants.GetJobMana(unit._param.jobType) is var color && !buffer[..count].Contains(color))
                buffer[count++] = color;
        return buffer[..count];
    }

    /// <summary>
    /// The range leaves out enum values that lie outside BLUE to NATURE.
    /// </summary>
    public List<ELEMENT_TYPE> GetNoActiveManaList(bool containSub) =>
        [.. Enum.GetValues<ELEMENT_TYPE>().Where(static color => color is >= ELEMENT_TYPE.BLUE and <= ELEMENT_TYPE.NATURE).Except(GetActiveManaList(containSub))];

    public List<JOB_TYPE> GetActiveJobList(bool containSub) =>
        [.. _aChara_Player.Where(unit => GivesColor(unit, containSub)).Select(static unit => unit._param.jobType).Distinct()];

    public int GetActiveJobFlag(bool containSub)
    {
        var jobs = 0;
        // One bit for each job, at the position of its enum value: jobs 1 and 3 give 2 + 8 = 10.
        // An int has room for values 0 to 31.
        foreach (var unit in _aChara_Player)
            if (GivesColor(unit, containSub))
                jobs |= 1 << (int)unit._param.jobType;
        return jobs;
    }

    List<NearEnemy> FindOnField(CharaBehavior source, eCharaType side, Func<CharaBehavior, float, bool> takes)
    {
        var found = new List<NearEnemy>();
        foreach (var unit in GetAllCharaList(side))
            if (CanBeFound(unit, source) && GroundManager.isInboundX(unit.Position)
                && Vector3.Distance(unit.Position, source.Position) is var distance && takes(unit, distance))
                found.Add(new(unit, distance));
        return Nearest(found);
    }

    /// <summary>
    /// Sorts in place and returns the same list. The sort is not stable, so units at equal distance
    /// may come in either order.
    /// </summary>
    static List<NearEnemy> Nearest(List<NearEnemy> found)
    {
        found.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return found;
    }

    /// <summary>
    /// The source never finds itself; with a null source nobody is left out on that account.
    /// </summary>
    static bool CanBeFound(CharaBehavior unit, CharaBehavior? source) => unit != source && unit is { _isActive: true, IsAlive: true, isParachuting: false };

    static float RadiusOf(CharaBehavior unit) => unit._param.bodyRadius * unit._param.statusBodyRadius;

    /// <summary>
    /// containSub lifts only the demand to be active; the dead, the unselectable and heroes stay
    /// out either way.
    /// </summary>
    static bool GivesColor(CharaBehavior unit, bool containSub) => (unit._isActive || containSub) && unit is { IsAlive: true, isSelectableChara: true, _param.isHero: false };
}

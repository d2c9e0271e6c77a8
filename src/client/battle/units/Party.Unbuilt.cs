/*
 * Holds calls for the result pose, the party's special skill, buddy places, unit effects and
 * target filters. The void methods change nothing, Execute reports true at its first call, and
 * GetOffset is the zero vector for all pairs of jobs.
 */
using System.Numerics;

namespace Veylorn;

[Unbuilt("the pose of the result")]
public sealed partial class exResult(CharaBehavior chr) : baseBehavior(chr)
{
    public void SetTargetPosition(Vector3 position) { }
}

[Unbuilt("the party's special skill")]
public sealed partial class VeylornSkill
{
    public void Initialize(PlayerManager party, int skillId) { }
    public bool Execute() => true;
}

[Unbuilt("where a buddy stands")]
public sealed partial class bhMoveToBuddy
{
    public static Vector3 GetOffset(JOB_TYPE own, JOB_TYPE main) => default;
}

[Unbuilt("effects on a unit")]
public static partial class BtlEffectUtil
{
    public static void SetEffect_Common(bool highPriority, CharaBehavior? unit, string name) { }
}

public static partial class BtlCharaUtil
{
    /// <summary>
    /// These filters work on the caller's list in place and return nothing; here the list keeps all
    /// its units.
    /// </summary>
    [Unbuilt("filters")] public static void CheckJobFlag(List<CharaBehavior> units, int jobs) { }
    [Unbuilt("filters")] public static void CheckWeaponFlag(List<CharaBehavior> units, long weapons) { }
    [Unbuilt("filters")] public static void CheckHome(List<CharaBehavior> units, int home) { }
}

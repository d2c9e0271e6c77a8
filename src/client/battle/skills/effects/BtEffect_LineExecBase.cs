namespace Veylorn;

/// <summary>What an area does to the units in it. Its supports are filed under a kind of skill, by which they are taken back.</summary>
/// <param name="isAll">The area's maker is served, too.</param>
public abstract class BtEffect_LineExecBase(CharaBehavior attacker, SKILL_TYPE skillType, bool isAll)
{
    /// <summary>A support that is given every second lasts into the next.</summary>
    internal const float ShortSupportTime = 1.3f;

    protected CharaBehavior Attacker => attacker;

    /// <summary>At the area's interval.</summary>
    public abstract void OnExec(List<CharaBehavior> targetList);

    /// <summary>Every second.</summary>
    public virtual void OnExecSub(List<CharaBehavior> targetList) { }

    public void OnEnd(List<CharaBehavior> allTargetList)
    {
        foreach (var unit in allTargetList)
            unit._charaStatus.RemoveSupport2ForSkill(attacker, skillType);
    }

    protected IEnumerable<CharaBehavior> Served(List<CharaBehavior> units) => units.Where(unit => isAll || unit != attacker);

    protected TimePowerUpData? Given(CharaBehavior unit) => unit._charaStatus.GetSupport2(attacker, skillType);

    protected void Give(CharaBehavior unit, TimePowerUpData support, float time) =>
        unit._charaStatus.setSupport2(attacker, null, 0, ABILITY_TYPE.NONE, skillType, support, time, true);
}

namespace Veylorn;

/// <summary>Leads a step of a skill that has stages of its own. The step's runtime holds it, and ends it.</summary>
public abstract class btlSkillCtrlBase
{
    protected CharaBehavior _attacker;
    protected bhSkillUtil SkillUtil;

    public void Begin(CharaBehavior attacker, bhSkillUtil runtime)
    {
        (_attacker, SkillUtil) = (attacker, runtime);
        OnStart();
    }

    public abstract void OnExec(SkillStep step);

    public abstract void OnDestroy();

    protected virtual void OnStart() { }
}

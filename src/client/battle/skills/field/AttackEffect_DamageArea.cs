namespace Veylorn;

/// <summary>Leaves a damage area where a skill first deals damage, or first kills.</summary>
sealed class AttackEffect_DamageArea(CharaBehavior attacker, skillParameter row, float baseAttack)
{
    bool _isCreatedArea;

    // When the area comes, as a row's param8 says.
    public static bool IsSAExecType_DamagedTo(float execType) => (int)execType == 0;
    public static bool IsSAExecType_Killed(float execType) => (int)execType == 1;
    public static bool IsSAExecType_Action(float execType) => (int)execType == 2;

    public void OnDamagedTo(CharaBehavior target) => Offer(IsSAExecType_DamagedTo(row.param8), target);
    public void OnKilled(CharaBehavior target) => Offer(IsSAExecType_Killed(row.param8), target);

    void Offer(bool isItsMoment, CharaBehavior target)
    {
        if (_isCreatedArea || !isItsMoment)
            return;
        _isCreatedArea = true;
        bhSkillUtil.SkillAbility_DamageArae(attacker, target, row, baseAttack);
    }
}

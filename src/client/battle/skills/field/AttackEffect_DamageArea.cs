namespace Veylorn;

/// <summary>Leaves a damage area where a skill first deals damage, or first kills.</summary>
sealed class AttackEffect_DamageArea(CharaBehavior attacker, skillParameter row, float baseAttack)
{
    /// <summary>When the area comes, as the row's param8 says.</summary>
    public enum Moment { DamagedTo, Killed, Action }

    bool _isCreatedArea;

    public void Offer(Moment now, CharaBehavior target)
    {
        if (_isCreatedArea || (Moment)(int)row.param8 != now)
            return;
        _isCreatedArea = true;
        bhSkillUtil.SkillAbility_DamageArae(attacker, target, row, baseAttack);
    }
}

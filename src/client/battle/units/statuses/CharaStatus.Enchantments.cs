/*
 * Holds four boosts that a unit can be given: surviving a lethal hit, a stronger weapon, a lent
 * skill and free uses of its own skill. A setter overwrites what its kind held, getters hand the
 * data to others, and a Clear method ends it. UpdateEnchantments counts down the weapon and the
 * lent skill; the other two get no countdown there. The weapon's mark follows the data, as each
 * update compares the wanted name with the shown one and swaps the effect when they differ.
 */
namespace Veylorn;

// Each enchantment replaces the one of its kind that the unit had.
public sealed partial class CharaStatus
{
    readonly EnchantWeaponParam _enchantWeaponParam = new();
    readonly EnchantUnionSkill _enchantUnionSkillParam = new();
    readonly ExtraResourceParam _extraResourceParam = new();
    /// <summary>
    /// Null means none. The other three kinds keep one object for good and flag it with
    /// _isEnchanted, so their getters return it even when nothing is running; ask the Is method
    /// first.
    /// </summary>
    EnchantGutsParam? _enchantGutsParam;
    SceneObject? _maker;
    string _makerName = "";

    public bool IsEnchantedGuts() => _enchantGutsParam is not null;
    public EnchantGutsParam? GetEnchantedGutsParam() => _enchantGutsParam;
    public void ClearEnchantGuts() => _enchantGutsParam = null;

    public void SetEnchantGuts(int healHp, float invincibilityTime, string effectName, float atk_rate, float move_rate, float def_rate, float time) =>
        _enchantGutsParam = new(healHp, invincibilityTime, effectName, atk_rate, move_rate, def_rate, time);

    public bool IsEnchantedWeapon() => _enchantWeaponParam.IsEffective();
    public EnchantWeaponParam GetEnchantWeaponParam() => _enchantWeaponParam;

    public void SetEnchantWeapon(float damageRate, float effectiveTime, int usableCount, float addEffectRate, long addEffect1, long addEffect2,
        string effectName, string effectName2, string effectName3)
    {
        var weapon = _enchantWeaponParam;
        // Begin picks what ends it by the signs: time 10 with count -1 runs out by time, 10 with 3
        // by time or uses. A 0 in either gives None, which RunsOut never ends.
        weapon.Begin(effectiveTime, usableCount, effectName);
        (weapon._damageRate, weapon._addEffectRate, weapon._addEffect1, weapon._addEffect2) = (damageRate, addEffectRate, addEffect1, addEffect2);
        (weapon._effectName2, weapon._effectName3) = (effectName2, effectName3);
        // The two bit sets have no column in this row and are found only on the enchantment
        // itself.
        weapon._param = new()
        {
            param0 = damageRate, param1 = effectiveTime, param2 = usableCount, param3 = addEffectRate, str0 = effectName, str1 = effectName2, str2 = effectName3,
        };
    }

    public void ClearEnchantWeapon()
    {
        var weapon = _enchantWeaponParam;
        weapon.End();
        weapon._damageRate = 0;
        weapon._addEffectRate = 0;
        weapon._addEffect1 = 0;
        weapon._addEffect2 = 0;
        weapon._effectName2 = "";
        weapon._effectName3 = "";
        // Takes the mark off at once instead of at the next update.
        ShowWeaponMark("");
    }

    public bool IsEnchantedUnionSkill() => _enchantUnionSkillParam.IsEffective();
    public EnchantUnionSkill GetEnchantUnionSkillParam() => _enchantUnionSkillParam;

    /// <summary>Only the pattern acts; the skill beside it is an empty one.</summary>
    public void SetUnionSkill(BattleBossSkill? skillParam, BattleBossPattern skillPattern, float effectiveTime, int usableCount, string effectName,
        List<EnchantUnionSkill.EnchantSkillVoice> voiceList, CharaBehavior? chara)
    {
        var union = _enchantUnionSkillParam;
        union.Begin(effectiveTime, usableCount, effectName);
        (union._skillPattern, union._skillparam, union._voiceList, union._fromCharaBehavior) = (skillPattern, new(), [.. voiceList], chara);
        skillPattern.makeListBattleBossSkill();
    }

    public void ClearEnchantUnionSkill()
    {
        _enchantUnionSkillParam.End();
        // Empties the copy that SetUnionSkill made, so the caller's list keeps its voices.
        _enchantUnionSkillParam._voiceList.Clear();
        _enchantUnionSkillParam._skillPattern = null;
    }

    public bool IsExtraResource() => _extraResourceParam._isEnchanted;
    public ExtraResourceParam GetExtraResourceParam() => _extraResourceParam;

    public void SetExtraResource(int num, string effectName) =>
        (_extraResourceParam._isEnchanted, _extraResourceParam._num, _extraResourceParam._effectName) = (true, num, effectName);

    public void ClearExtraResource() => (_extraResourceParam._isEnchanted, _extraResourceParam._num, _extraResourceParam._effectName) = (false, 0, "");

    void UpdateEnchantments(float dt)
    {
        ShowWeaponMark(_enchantWeaponParam._effectName2);
        if (_enchantWeaponParam.RunsOut(dt))
            ClearEnchantWeapon();
        // A skill that has been asked for still gets its turn, so the time holds until then.
        if (_myBehavior._skillRequest || !_enchantUnionSkillParam.IsEffective() || !_enchantUnionSkillParam.RunsOut(dt))
            return;
        ClearEnchantUnionSkill();
        InterfaceManager.Get()?._panelCharaInfo?.UpdateCharaInfo(_myBehavior);
    }

    void ShowWeaponMark(string name)
    {
        // Every update comes through here, so an unchanged name must stop; otherwise the effect
        // would be released and made anew each time.
        if (name == _makerName)
            return;
        BattleEffectManager.Release(_maker);
        (_makerName, _maker) = (name, string.IsNullOrEmpty(name) ? null : _myBehavior.AttachLastingEffect("Prefab/" + name, GroundManager._vOffsetEffectBack));
    }
}

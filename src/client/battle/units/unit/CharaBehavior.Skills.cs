/*
 * Records requests for a unit's skill and leaves the choice of pattern to the unit's bhSkill.
 * RequestSkill and RequestSkillAtId only set fields; CreateExecSkillList passes a pattern on only
 * while such a request stands. A separate queue holds special patterns, taken out in the order
 * they were added. At the start of a skill, execSkill_ability turns ability rows into orbs broken
 * or thrown at the mana gauge.
 */
namespace Veylorn;

// Nobody starts a unit's skill: it is asked for, and the skill behaviour takes the request up.
public sealed partial class CharaBehavior
{
    bhSkill? SkillBehaviour => Array.Find(_behaviorArray, static behaviour => behaviour is bhSkill) as bhSkill;

    public void RequestSkill(float chainRate, bool isUsedExRes = false, bool isSuperSkill = false, bool isHeroicSkill = false)
    {
        _skillRequest = true;
        _skillUsedExRes = isUsedExRes;
        _skillChainRate = chainRate;
        _superSkillRequest = isSuperSkill;
        _heroicSkillRequest = isHeroicSkill;
        // Union goes before denju: with an enchanted union skill the denju request stays false
        // even if isSelectDenjuSkill is set.
        _unionSkillRequest = _charaStatus.IsEnchantedUnionSkill();
        _denjuSkillRequest = !_unionSkillRequest && _param.isSelectDenjuSkill;
        // Rows multiply one another: a rate of 2 with rows of 1.5 and 1.2 ends as 3.6.
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.ExtraChainRate))
            _skillChainRate *= row.param0;
    }

    /// <summary>Settles which pattern the standing request runs.</summary>
    public void CreateExecSkillList(int patternId, bool isDenju, bool isUnion, bool isHeroic)
    {
        if (_skillRequest)
            SkillBehaviour?.CreateExecSkillList(patternId, isDenju, isUnion, isHeroic);
    }

    public void RequestSkillAtId(int pattern_id, bool isDeadAutoSkill)
    {
        // Without a skill behaviour no field is touched, so no request is left standing.
        if (SkillBehaviour is not { } skill)
            return;
        skill.CreateSkillList_SkillID(pattern_id);
        _skillRequest = true;
        _skillUsedExRes = false;
        _denjuSkillRequest = false;
        _skillChainRate = 1;
        _deadSkillRequest = isDeadAutoSkill;
    }

    public void ClearSkillChain() => _param.ClearSkillChain();
    public void AddSkillSpecialExecList(int bossPattern) => _skillSpecialExecList.Add(bossPattern);
    public bool IsSkillSpecialExist() => _skillSpecialExecList.Count > 0;

    /// <summary>Takes the oldest pattern from the queue; 0 when there is none.</summary>
    public int GetFirstSkillSpecial()
    {
        // A queue of 7, 9 gives 7, then 9, then 0.
        if (_skillSpecialExecList is not [var first, ..])
            return 0;
        _skillSpecialExecList.RemoveAt(0);
        return first;
    }

    /// <summary>The orbs that the start of a skill makes or breaks.</summary>
    public void execSkill_ability(bhSkill skillObj)
    {
        if (Arena.Mana is not { } mana)
            return;
        subExecSkillAbility_AddScrap(mana);
        if (skillObj.SSympathySkill)
            subExecSkillAbility_UniverseMana(mana);
    }

    void subExecSkillAbility_AddScrap(PanelManaGage mana)
    {
        // Gains and losses are summed apart, not netted: passing rows of 3 and -2 break 2 scrap
        // orbs, then throw 3. The cast drops fractions, so 0.9 counts as 0.
        var (broken, scrap) = (0, 0);
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.AddScrap))
            if (Arena.Chance(row.param1))
                (broken, scrap) = (broken + Math.Max(0, -(int)row.param0), scrap + Math.Max(0, (int)row.param0));
        if (broken > 0)
            mana.breakMana(ELEMENT_TYPE.SCRAP, broken);
        ThrowOrbs(mana, ELEMENT_TYPE.SCRAP, scrap, isRemove: false);
    }

    void subExecSkillAbility_UniverseMana(PanelManaGage mana)
    {
        var count = 0;
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.UniverseMana))
            count += (int)row.param0;
        ThrowOrbs(mana, ELEMENT_TYPE.NATURE, count, isRemove: true);
    }

    void ThrowOrbs(PanelManaGage mana, ELEMENT_TYPE colour, int count, bool isRemove)
    {
        // Worked out once, as the orbs of one throw share their starting place; without a camera
        // it is the default position.
        var place = CameraManager.Get()?.GetPositionWorldToGui(Position) ?? default;
        for (var i = 0; i < count; i++)
            mana.ProduceManaFromGUI(ManaIcon.transELEMENT_TYPE_FLAG(colour), place, isBoost: false, isRemove);
    }
}

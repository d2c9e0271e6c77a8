/*
 * Runs the ability rows that are attached to a step. initialize_SkillAbiliry loads the main row
 * and its sub rows, and the behaviour then reports the start, the action and the time after it.
 * RunAbilities looks up each row's kind in the table and acts if its moment has come, with
 * _isSkillAbilityAction holding the first-action kinds to one run. A row's numbered parameters
 * change their meaning with its kind, so each handler has to be read by itself. Kinds without a
 * table entry are passed over there, though the attack factor and flags may still read them.
 */
using static Veylorn.ABILITY_TYPE;
using static Veylorn.SkillScene;

namespace Veylorn;

// Rows that work along with a step. Those that act through its hits travel in its carrier instead.
public sealed partial class bhSkillUtil
{
    /// <summary>
    /// FirstAction is a mark for the table: such rows answer to Action, but only until the first
    /// one has passed.
    /// </summary>
    enum Moment { Start, FirstAction, Action, AfterAction }

    /// <summary>
    /// Each kind has one moment. A step may strike several times, so a kind under Action acts at
    /// each strike, while FirstAction keeps shields, heals and the like to one.
    /// </summary>
    static readonly Dictionary<ABILITY_TYPE, (Moment When, Action<bhSkillUtil, skillParameter> Act)> SkillAbilities = new()
    {
        [SA_AddScrap] = (Moment.Start, (s, row) => s.SkillAbility_AddScrap(row)),
        [SA_ManaGet] = (Moment.Start, (s, row) => s.ProduceMana(Constants.ConvJobFlagToElementFlag(row.iParam0), row.param0)),
        [SA_ScrapConvert] = (Moment.Start, (s, row) => s.SkillAbility_ScrapConvert(row)),
        [SA_DamageArea] = (Moment.FirstAction, (s, row) => s.SkillAbility_CarriedArea(row)),
        [SA_SupportTarget] = (Moment.FirstAction, (s, row) => s.SkillAbility_SupportTarget(row)),
        [SA_Shield] = (Moment.FirstAction, (s, row) => s.SkillAbility_Shield(row)),
        [SA_EnchantGuts] = (Moment.FirstAction, (s, row) => s.SkillAbility_EnchantGuts(row)),
        [SA_HealTarget] = (Moment.FirstAction, (s, row) => s.SkillAbility_HealTarget(row)),
        [SA_UnionSkill] = (Moment.FirstAction, (s, row) => s.SkillAbility_EnchantUnionSkill(row)),
        [SA_Invisible] = (Moment.FirstAction, (s, row) => s._attacker.SetInvibleTime(row)),
        [SA_EnchantWeapon] = (Moment.Action, (s, row) => s.SkillAbility_EnchantWeapon(row)),
        [SA_Damaged] = (Moment.AfterAction, (s, row) => s.SelfDamage_Common(row.param0, row.flag, isEnableDead: row.param1 < 1)),
    };

    skillParameter[] _skillAbility = [];
    /// <summary>
    /// True once an action has passed; from then on the FirstAction rows are silent.
    /// </summary>
    bool _isSkillAbilityAction;

    public void OnStartSkillAbility() => RunAbilities(Moment.Start);
    public void OnActionSkillAbility() => RunAbilities(Moment.Action);
    public void OnPostActionSkillAbility() => RunAbilities(Moment.AfterAction);

    /// <summary>All that the step adds against some kind of foe. Which of it a hit carries is for the carrier to say, who knows the foe.</summary>
    public long CalcSkillAbilityAttackFlag() => _skillAbility.Aggregate(0L, static (flags, row) => flags | CalcSkillAbilityAttackFlag(row));

    public static long CalcSkillAbilityAttackFlag(skillParameter row) => row.ability == SA_TargetCategory ? row.flag : 0;

    /// <summary>For a unit that enters the battle: the row names the one that acts.</summary>
    public void OnEntrySkillAbility(skillParameter? row)
    {
        // The entry row only carries the id of the acting row in param1. Rows other than
        // SA_EntrySkill lead to nothing.
        var acting = row is { ability: SA_EntrySkill } ? DataManager.skill.get((int)row.param1) : null;
        if (acting is { ability: SA_DamageArea })
            SkillAbility_DamageArae(_attacker, null, acting, getBasicSkillAttack());
        else if (acting is { ability: SA_EnchantWeapon })
            SkillAbility_EnchantWeapon(acting);
        // Entering counts as the first action, so FirstAction rows won't run on this runtime
        // later.
        _isSkillAbilityAction = true;
    }

    /// <summary>Lays a damage area that goes with its user, or that stays where a struck unit stands.</summary>
    public static void SkillAbility_DamageArae(CharaBehavior unit, CharaBehavior? target, skillParameter row, float baseAttack)
    {
        // Set before the area is laid, and whether or not laying it succeeds.
        unit._isLastNormalAttack = true;
        var area = AreaCode.Of(row.param2);
        var line = LayArea<BtEffect_DamageLine>(unit, area);
        line?.Initialize(area, row.param4, row.param1, Share(baseAttack, row.param0), row.param5, row.param6, (int)row.param3, row.flag, row.param7,
            isDispel: row.param9 == 1, row.str0, row.str1, unit);
        // Without a target, or with a row of the action type, the area stays with its user.
        if (line is null || !target || AttackEffect_DamageArea.IsSAExecType_Action(row.param8))
            return;
        // The holder stands at the target's present position and the area hangs on it, so it
        // doesn't follow the target when that moves.
        var holder = Place<PutDamageArea>("PutDamageArea", target.Position);
        holder.initialize(unit);
        line.Object.Hang(holder.Object, default);
    }

    /// <summary>
    /// Goes one level deep: sub rows of sub rows are not loaded. Ids of 0 or less and unknown ids
    /// are left out, and without a main row the list is empty, so nothing of the last step remains.
    /// </summary>
    void initialize_SkillAbiliry(int skillAbilityId) => _skillAbility = skillAbilityId > 0 && DataManager.skill.get(skillAbilityId) is { } row
        ? [row, .. (row.sub ?? []).Where(id => id > 0).Select(DataManager.skill.get).OfType<skillParameter>()] : [];

    /// <summary>
    /// Factors multiply: rows of 1.2 and 1.5 give 1.8, and no such row gives 1.
    /// </summary>
    float CalcSkillAbilityAttack()
    {
        var factor = 1f;
        foreach (var row in _skillAbility)
            if (row.ability == SA_ManaAttack)
                factor *= OrbFactor(row);
        return factor;
    }

    void RunAbilities(Moment now)
    {
        foreach (var row in _skillAbility)
            if (SkillAbilities.TryGetValue(row.ability, out var ability)
                && (ability.When == now || (ability.When, now, _isSkillAbilityAction) is (Moment.FirstAction, Moment.Action, false)))
                ability.Act(this, row);
        // Raised after the loop, so that all FirstAction rows of the step get their turn in the
        // same action.
        _isSkillAbilityAction |= now != Moment.Start;
    }

    void ProduceMana(ELEMENT_TYPE_FLAG colours, float count)
    {
        for (var i = 0; i < Things(count); i++)
            Arena.Mana?.ProduceManaFromField((int)colours, Position);
    }

    void SkillAbility_AddScrap(skillParameter row)
    {
        // param1 is the chance: at 0.3 the row acts in about three of ten uses.
        if (Rng.Value > row.param1)
            return;
        // The sign chooses: -2 breaks scrap and 2 produces it. The cast cuts towards 0, so -0.5
        // doesn't count as negative.
        if ((int)row.param0 < 0)
            Arena.Mana?.breakMana(ELEMENT_TYPE.SCRAP, Things(-row.param0));
        else
            ProduceMana(ELEMENT_TYPE_FLAG.SCRAP, row.param0);
    }

    void SkillAbility_ScrapConvert(skillParameter row)
    {
        // param1 is a bonus with the chance param2: 3, 2 and 0.25 give 5 in about a quarter of the
        // uses and 3 otherwise, before Things turns it into a count.
        var count = Things((int)row.param0 + (Rng.Value <= row.param2 ? (int)row.param1 : 0));
        if (count == 0 || Arena.Mana is not { } gauge)
            return;
        // With param3 at 0 the scrap is only broken, and nothing comes in its place.
        if ((int)row.param3 == 0)
        {
            gauge.breakMana(ELEMENT_TYPE.SCRAP, count);
            return;
        }
        // A row that names no jobs at all means every mana job. Either way only jobs active in the
        // battle count, and without a battle there are none.
        var jobs = row.iParam0 != 0 || row.iParam1 != 0 ? row.iParam0 : Constants.sJobFlagAllManaJob;
        var active = (Battle?.GetActiveJobFlag(containSub: false) ?? 0) & Constants.sJobFlagAllManaJob;
        // The colour of iParam1 gets one entry and each active job of the row another, and all
        // entries are equally likely. Two active jobs beside iParam1 make three entries, a third
        // each; a colour entered twice is drawn twice as often.
        List<ELEMENT_TYPE_FLAG> colours = (row.iParam1 & active) != 0 ? [Constants.ConvJobFlagToElementFlag(row.iParam1)] : [];
        colours.AddRange(Enum.GetValues<JOB_TYPE>().Where(job => (jobs & active).Has(job)).Select(Constants.ConvJobTypeToElementFlag));
        for (var i = 0; i < count; i++)
        {
            // With no colour to draw from, the orb takes that of the user's own job. A new colour
            // is drawn for each orb.
            var colour = colours.Count > 0 ? colours[Rng.Range(0, colours.Count)] : (ELEMENT_TYPE_FLAG)PlayerManager.OrbOf(Param.jobType);
            gauge.ConvertScrapManaElementFlag((int)colour, _attacker, Hud.ToGui(Position), isBoost: (int)row.param5 != 0);
        }
    }

    void SkillAbility_CarriedArea(skillParameter row)
    {
        // Rows of other types are not laid here, so they don't appear at the user as well.
        if (AttackEffect_DamageArea.IsSAExecType_Action(row.param8))
            SkillAbility_DamageArae(_attacker, null, row, getBasicSkillAttack());
    }

    void SkillAbility_EnchantWeapon(skillParameter row)
    {
        MarkLastStrike();
        foreach (var ally in Allies(row.param5, out var all).OfJobs(row.iParam0).OfHome(row.param6).Served(all))
        {
            // The chain rate scales param2 alone. This kind acts at each action, so the
            // enchantment is set again with every strike.
            ally._charaStatus.SetEnchantWeapon(row.param1, row.param2 * _attacker._skillChainRate, (int)row.param3, row.param4, row.flag, row.flag1,
                row.str0, row.str1, row.str2);
            ShowOnServed(ally, row.str2, EnchantWeaponObject);
        }
    }

    /// <summary>With a count the first so many, whatever the target type; without one the first, or all.</summary>
    IEnumerable<CharaBehavior> ServedBy(skillParameter row, float targetType, float count)
    {
        MarkLastStrike();
        // A count turns off the all setting, so that it is the limit that decides. With all and 0
        // everybody is served; without all, 0 becomes 1.
        return Allies(targetType, out var all).OfJobs(row.iParam0).Served(all && (int)count <= 0, Math.Max(1, (int)count));
    }

    void SkillAbility_SupportTarget(skillParameter row)
    {
        var chain = _attacker._skillChainRate;
        foreach (var ally in ServedBy(row, row.param8, row.param7))
            SupportByRow(ally, row, row.param0, new()
            {
                _attack = row.param1 * chain, _move = row.param2, _defense = row.param3 * chain,
                _critical = row.param4, _criticalDmgRate = row.param5, _atkSpeedUp = row.param6,
            });
    }

    void SkillAbility_Shield(skillParameter row)
    {
        // The target type is in param4 and the count in param3, other columns than for support.
        foreach (var ally in ServedBy(row, row.param4, row.param3))
            ally._charaStatus.SetShield(row.param1, row.flag, (int)row.param2, isSkillOnly: row.param5 > 0, isAttackOnly: row.param6 > 0, notPushCount: 1);
    }

    void SkillAbility_EnchantGuts(skillParameter row)
    {
        MarkLastStrike();
        foreach (var ally in Allies(row.param0, out var all).Served(all, Math.Max(1, (int)row.param1)))
        {
            ally._charaStatus.SetEnchantGuts((int)row.param2, (int)row.param8, Effect(row.str1), row.param4, row.param5, row.param6, row.param7);
            ShowOnServed(ally, row.str0, EnchantGutsObject);
            // The heal is a separate part of the row, given only from 1 upwards.
            if ((int)row.param3 > 0)
                ally.Heal((int)row.param3, healer: _attacker);
        }
    }

    void SkillAbility_HealTarget(skillParameter row)
    {
        MarkLastStrike();
        // Worked out once from the user, so every ally served starts from the same amount.
        var heal = Damage(row.param0);
        // Here a count below 1 serves all, whatever the target type, unlike in ServedBy, where it
        // may mean one.
        foreach (var ally in Allies(row.param2, out var all).OfJobs(row.iParam0).Served(all || (int)row.param3 < 1, (int)row.param3))
        {
            SupportByRow(ally, row, row.param9,
                new() { _attack = row.param4, _defense = row.param5, _move = row.param6, _critical = row.param7, _criticalDmgRate = row.param8 });
            ShowOnServed(ally, row.str0, "BtEffect_HealTarget");
            // Support and effect come even when the heal is 0, so a row can be used for support
            // alone.
            if (heal > 0)
                ally.Heal(heal, row.flag, row.param1, healer: _attacker);
        }
    }

    void SupportByRow(CharaBehavior ally, skillParameter row, float time, TimePowerUpData support) =>
        ally._charaStatus.setSupport2(_attacker, row, row.skillid, row.ability, SKILL_TYPE.NONE, support, time, true);

    /// <summary>Lends the others of the party a pattern that fits their bodies.</summary>
    void SkillAbility_EnchantUnionSkill(skillParameter row)
    {
        MarkLastStrike();
        // A unit that holds a union skill loses its selection before new ones are lent; the others
        // keep their value.
        foreach (var unit in Battle?.GetAllCharaList(eCharaType.PLAYER) ?? [])
            unit._param.isSelectUnionSkill &= !unit._param.hasUnionSkill;
        foreach (var ally in Arena.Present(eCharaType.PLAYER).OfHome(row.param6).OfJobs(row.iParam0))
        {
            var param = ally._param;
            // The user, heroes and sub characters get nothing. A flag of 0 admits every weapon;
            // otherwise one shared bit is enough.
            if (ally == _attacker || param.isHero || ally._isSubCharacter || ((int)row.flag != 0 && (int)(row.flag & param.weaponTypeAttackFlag) == 0))
                continue;
            // An ally without a pattern for its bone type is passed over and keeps its selections.
            if (DataManager.bossparameter.getBossPattern(AbilityLook.UnionPatternOf(row, DataManager.motionlist.Get(param.motionID)?._boneType)) is not { } pattern)
                continue;
            // Written before the pattern is handed over, because CreateExecSkillList later reads
            // the cost of the union use from it.
            pattern.skillcost = (int)row.param1;
            ally._charaStatus.SetUnionSkill(BtlCharaUtil.CharaParamToBossSkill(ally), pattern, (int)row.param2, (int)row.param0, row.str0, UnionVoices(row), _attacker);
            ShowMinor(Effect(row.str0), ally.Position + GroundManager._vOffsetEffect, ally.BodyScale);
            // A selected taught skill is given up, and a union selection too, now that the unit
            // holds the new one.
            param.isSelectDenjuSkill &= !param.hasDenjuSkill;
            param.isSelectUnionSkill &= !param.hasUnionSkill;
        }
    }

    List<CharaStatus.EnchantUnionSkill.EnchantSkillVoice> UnionVoices(skillParameter row)
    {
        List<CharaStatus.EnchantUnionSkill.EnchantSkillVoice> voices = [];
        // The split stops at the first colon, so "12:Go: now" gives the id 12 and the message "Go:
        // now". An empty column is skipped; a line without a colon is logged and left out, and the
        // other lines still count.
        foreach (var line in (string[])[row.str1, row.str2, row.str3, row.str4, row.str5])
            if (line.Split(':', 2) is [var voice, var message])
                voices.Add(new(message, Param.cid, voice));
            else if (line.Length > 0)
                Log.ErrorOnce($"Skill row {row.skillid}: write a voice line as \"id:message\", not \"{line}\"");
        return voices;
    }
}

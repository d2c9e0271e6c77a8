/*
 * Works out and delivers a single strike on the enemies. Initialize picks the data row, and
 * Execute, called at each step, lets Exec_ATTACK_ALL run once. That method turns the level into
 * damage, push and attack flags, and then starts Strike as a routine on the parent. With onlyInfo
 * set it stops at the numbers, which stay readable in the properties.
 */
namespace Veylorn;

/// <summary>The party's special skill: one strike at every enemy, which grows with the player's power.</summary>
public sealed class VeylornSkill
{
    /// <summary>
    /// The first Initialize wins; an unknown id gets a blank row, so this is not null afterwards.
    /// </summary>
    VeylornSkillParameter? _execSkill;
    PlayerManager? _parent;
    bool _bAttack;

    // As last worked out.
    public int VeySkillDamage { get; private set; }
    public float VeySkillPushPower { get; private set; }
    public long VeySkillAttackFlagValue { get; private set; }

    /// <param name="parent">Null where only the numbers are wanted.</param>
    public void Initialize(PlayerManager? parent, int skillId)
    {
        if (_execSkill is null)
            (_parent, _execSkill) = (parent, DataManager.veylornSkill.get(skillId) ?? new());
    }

    /// <summary>One step; only the first one strikes, or complains.</summary>
    public void Execute()
    {
        // Without a player the level is 0, which brings no gains and leaves the base damage.
        if (_execSkill is { skilltype: VEYLORN_TYPE.C_ATTACK_ALL })
            Exec_ATTACK_ALL(DataManager.user.player?.veylorn_power ?? 0, ref _bAttack, onlyInfo: false);
        else if (_execSkill is not null && !_bAttack)
        {
            _bAttack = true;
            DebugUtils.AssertionFailed("****** Warninig!!! 無効なVeylornSkillコード!!! => \n");
        }
    }

    public void Exec_ATTACK_ALL(int level, ref bool started, bool onlyInfo)
    {
        // The flag belongs to the caller, so asking for numbers with a separate one does not use
        // up the strike that _bAttack guards.
        if (started || _execSkill is not { } row)
            return;
        started = true;
        // Each gain is cut to a whole percent before summing, so 0.125 counts as 12. Gains of 0.5
        // and 0.25 make 175 percent, and a skillparam1 of 1000 becomes 1750.
        var percent = Gains(row.skillparam2, level).Sum(static gain => (int)(gain * 100)) + 100;
        VeySkillDamage = SaturationUtils.CastToInt(row.skillparam1 * (percent / 100f));
        VeySkillPushPower = Gains(row.skillparam3, level).Aggregate(0f, static (sum, gain) => sum + gain);
        (int From, long Flags)[] flags =
        [
            (row.flag_level0, row.flag0), (row.flag_level1, row.flag1), (row.flag_level2, row.flag2), (row.flag_level3, row.flag3), (row.flag_level4, row.flag4),
            (row.flag_level5, row.flag5), (row.flag_level6, row.flag6), (row.flag_level7, row.flag7), (row.flag_level8, row.flag8), (row.flag_level9, row.flag9),
        ];
        // Flags pile up: with thresholds 1, 10 and 20, level 12 carries the first two sets.
        VeySkillAttackFlagValue = flags.Where(entry => entry.From <= level).Aggregate(ATTACK_FLAG.VEYLORN_SKILL.Bit(), static (word, entry) => word | entry.Flags);
        if (!onlyInfo)
            _parent?.StartRoutine(Strike(row, level, Arena.Present(eCharaType.ENEMY)));
    }

    /// <summary>What each level up to this one has added; every fifth and every tenth add more.</summary>
    static IEnumerable<float> Gains(float growthId, int level)
    {
        if (DataManager.veylornSkill.get_level((int)growthId) is not { } row)
            yield break;
        // Level 1 gains nothing. Level 10 collects nine single gains, two fifths and one tenth, if
        // no tier intervenes.
        for (var i = 2; i <= level; i++)
        {
            // A tier level of 0 is never reached and also bars the tiers after it.
            var (each, fifth, tenth) = !Reached(row.add2_level) ? (row.add, row.add_lv5, row.add_lv10)
                : !Reached(row.add3_level) ? (row.add2, row.add2_lv5, row.add2_lv10)
                : !Reached(row.add4_level) ? (row.add3, row.add3_lv5, row.add3_lv10)
                : (row.add4, row.add4_lv5, row.add4_lv10);
            yield return each;
            if (i % 5 == 0)
                yield return fifth;
            if (i % 10 == 0)
                yield return tenth;

            bool Reached(int tier) => tier != 0 && i >= tier;
        }
    }

    /// <summary>
    /// With effect levels 10 and 20, level 5 takes str0, level 15 str1 and level 20 str2.
    /// </summary>
    static (string Effect, int Sound) LookAt(VeylornSkillParameter row, int level) =>
        row.str0 != "" && level < row.effect_level1 ? (row.str0, 1)
        : row.str1 != "" && level < row.effect_level2 ? (row.str1, 2)
        : row.str2 != "" && level >= row.effect_level2 ? (row.str2, 3)
        : ("BtEffect_SP_MagicH_Nml", 1);

    IEnumerator Strike(VeylornSkillParameter row, int level, List<CharaBehavior> targets)
    {
        var (effect, sound) = LookAt(row, level);
        Arena.Effect("Prefab/" + effect, Arena.IsWide ? GroundManager.GetPos(3, 2) : GroundManager.GetPos(2, 1), important: true);
        Sfx.Play($"SE_VEYLORN_HISSATSU_HIT_{sound:D2}");
        if (row.hit_timing > 0)
            yield return Wait.Seconds(row.hit_timing);
        // Checked after the wait, because the party may have fallen meanwhile; then no damage is
        // dealt.
        if (!Arena.Units(eCharaType.PLAYER).Exists(static unit => unit && unit.IsAlive))
            yield break;
        foreach (var target in targets)
            CharaBehavior.AttackOther(eDamageType.Veylorn, target, VeySkillDamage, VeySkillPushPower, VeySkillAttackFlagValue);
    }
}

using static Veylorn.SKILL_TYPE;

namespace Veylorn;

/// <summary>What a skill needs to be seen and heard. Its kind says what its numbers and texts mean, for a character's own skill as for a pattern's step.</summary>
sealed class SkillLook(SKILL_TYPE kind, float[] numbers, string[] texts)
{
    public SKILL_TYPE Kind => kind;
    public bool ChangesForm => kind is CHANGE_FORM or CHANGE_FORM2;

    /// <summary>The other form's body, the id of its motions (0 for the unit's own), and the weapon for each hand.</summary>
    public string FormBody => texts[0];
    public int FormMotionId => (int)numbers[1];
    public (int Main, int Sub) FormWeapons => (Id(texts[3]), Id(texts[4]));

    public bool _isLoadBossSkill => kind == UNION_SKILL;
    public int UnionSkillId => (int)numbers[0];
    public int? Background => kind == FIELD_CHANGE && numbers[4] >= 0 ? (int)numbers[4] : null;

    public int[] CalledCharacters => kind switch
    {
        SUMMON => [(int)numbers[1], (int)numbers[3], (int)numbers[5]],
        CALL_BUDDY => [(int)numbers[1]],
        _ => [],
    };

    public string[] Effects => kind switch
    {
        ATTACK_REPEAT or ATTACK_AREA or SHOOT_NORMAL or SHOOT_BACK or SHOOT_RANDOM or SNIPE_AREA or SHOOT_CURSE or KNUCKLE_RUSH or SHOOT_REPEAT or SHOOT_DOUBLE
            or SHOOT_HEAL or SHOOT_TARGET or MANA_PRESENT or ECHO_AREA or ADD_FUNNEL or FLAG_ATTACK or SHOOT_YOYO or ADD_FUNNEL2 or SHOOT_NORMAL_WARNING
            or RS_ATTACK_DASH or ATTACK_FRONT_REPEAT or ATTACK_AREA_REPEAT or MAGIC_CIRCLE2 or FALL_AREA or FALL_AREA2 => texts[..1],
        SHOOT_FRONT or ARMOR_BREAK or SHOOT_SPREAD or DAMAGE_AREA or SHOOT_LASER or MAGIC_RANDOM or SHOOT_ALERT or INTERVAL_FALL or SHOOT_CHAIN or ENCHANT_GUTS
            or CREATE_FUNNELS or HEAL_AREA or SHOOT_DOUBLE_LASER or INTERVAL_FALL2 or SUPPORT_AREA2 => texts[..2],
        CHANGE_FORM or CHANGE_FORM2 => texts[1..3],
        SHOOT_STICKY or REFLECTION_BARRIER or ENCHANT_WEAPON or SET_AREA => texts[..3],
        SET_AREA2 => texts[..4],
        MODE_LAUNCHER => texts[3..],
        TARGET_ATTACK_REPEAT => texts[2..],
        CHARGE_FRONT => Auras,
        CHARGE_SHOOT => [texts[2], .. Auras],
        CHARGE_SPREAD => [texts[2], texts[3], .. Auras],
        _ => [],
    };

    public string Sound => kind switch
    {
        SHOOT_ALERT or INTERVAL_FALL or INTERVAL_FALL2 => texts[2],
        SET_AREA2 => texts[4],
        _ => "",
    };

    /// <summary>Its clips beyond the skill's own, with the names under which a body plays them.</summary>
    public IEnumerable<(string State, string Clip)> ExtraClips => (kind switch
    {
        SHOOT_LASER => texts[2..5].Select(static clip => (State: CharaBehavior.GetOverWriteNomalMotionName(clip), Clip: clip)),
        CHARGE_SHOOT or CHARGE_FRONT or CHARGE_SPREAD => Numbered("SkillChargeTouch"),
        MODE_LAUNCHER => Numbered("SkillModeLauncher"),
        TARGET_ATTACK_REPEAT => Numbered("SkillTargetAttack"),
        _ => [],
    }).Where(static extra => extra.Clip.Length > 0);

    string[] Auras => [texts[4] is "" ? "BE_Aura_Charge_a" : texts[4], texts[5] is "" ? "BE_Aura_Charge_b" : texts[5]];

    public static SkillLook Of(charaParameter c) => new((SKILL_TYPE)c.skillid.FirstOrDefault(),
        [c.skillparam0, c.skillparam1, c.skillparam2, c.skillparam3, c.skillparam4, c.skillparam5], [c.str0, c.str1, c.str2, c.str3, c.str4, c.str5]);

    public static SkillLook Of(BattleBossSkill s) => new((SKILL_TYPE)s.skillid0,
        [s.skillparam0, s.skillparam1, s.skillparam2, s.skillparam3, s.skillparam4, s.skillparam5], [s.str0, s.str1, s.str2, s.str3, s.str4, s.str5]);

    /// <summary>The steps of a pattern; none for an id that names nothing.</summary>
    public static BattleBossSkill[] StepsOf(int patternId)
    {
        if (patternId == 0 || DataManager.bossparameter.getBossPattern(patternId) is not { } pattern)
            return [];
        pattern.makeListBattleBossSkill();
        return [.. pattern.getListBattleBossSkill()];
    }

    /// <summary>An id that a table writes as text; 0 for any other text.</summary>
    public static int Id(string text) => int.TryParse(text, out var id) ? id : 0;

    IEnumerable<(string State, string Clip)> Numbered(string state) => texts[..2].Select((clip, i) => ($"{state}{i}_{clip}", clip));
}

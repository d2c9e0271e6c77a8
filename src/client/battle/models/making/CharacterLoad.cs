/*
 * Walks from a character through its motions, skills, boss patterns and abilities, and adds a
 * request for each file found to the list given by the caller. LoadCharacter is the main entry;
 * LoadDenjuSkill and LoadCWBonusSkill add what a supporter gives to a member. The walk is
 * recursive, as skills may call characters and steps may carry abilities that lead to more steps.
 * Two sets remember the characters and steps already met, so one instance should serve all the
 * characters that share a list.
 */
using static Veylorn.CharacterFactory;

namespace Veylorn;

/// <summary>Asks for the files of characters and of everything that they can do or call, and keeps the list.</summary>
public sealed partial class CharacterLoad(List<cLoadRequestData> requests, eCharaType side, bool isCacheable, bool isDownloadOnly)
{
    /// <summary>What a character brings along beyond its row in the table.</summary>
    public sealed class Outfit
    {
        /// <summary>-1 for its own.</summary>
        public int WeaponId { get; init; } = -1;
        /// <summary>Set if that is only the look: this weapon's ability is the one that works.</summary>
        public int? RealWeaponId { get; init; }
        /// <summary>Set if it comes as the party's hero.</summary>
        public CardInfo? HeroCard { get; init; }
        public int[]? Runes { get; init; }
        /// <summary>
        /// Counted only for a character whose row says is_enemy.
        /// </summary>
        public int[]? WaveAbilities { get; init; }
    }

    static readonly string[] MopUpMarks = ["BE_Drop_Sweat_a", "BE_Mark_Silver_a", "BE_Mark_Gold_a"];

    /// <summary>Those who call each other are followed only once.</summary>
    readonly HashSet<int> _characters = [];
    /// <summary>
    /// The motion set is part of the key because the same step needs other clips for another side
    /// or other bones.
    /// </summary>
    readonly HashSet<(MotionSet, int)> _steps = [];

    /// <summary>A file may stand in it more than once.</summary>
    public List<cLoadRequestData> Requests => requests;

    public void LoadCharacter(charaParameter? chara, Outfit? outfit = null)
    {
        if (chara is null)
            return;
        outfit ??= new();
        LoadBody(chara.model_name);
        LoadWeapon(outfit.WeaponId < 0 ? chara.weaponid : outfit.WeaponId);
        LoadWeapon(chara.weaponid2);
        // Without motions only the body and the weapons are requested; abilities, skills and
        // voices are left out.
        if (MotionSet.Find(chara.motionid, chara.model_name) is not { } motions)
            return;
        var sets = SetsOf(motions._boneType);
        // SetsOf puts this load's own side first.
        var own = sets[0];
        var heroic = DataManager.heroicSkill.GetActiveHeroicSkill(outfit.HeroCard);
        // Two of a kind may differ in what they carry.
        LoadCharacter_Ability(sets, AbilityIds(chara, outfit));
        // Add runs in either case, so the id is noted for a hero too. A hero goes on even if the
        // id is known, since an earlier visit may have lacked the heroic skill: 5 plain, then 5 as
        // hero passes, and 5 plain again stops. What is requested twice by this does no harm to
        // the list.
        if (!_characters.Add(chara.cid) && heroic is null)
            return;

        var skill = SkillLook.Of(chara);
        int[] patterns = [.. chara.GetBossPatternList(), .. CreateSAutoMotionSkillBossPatternList(chara.cid)];
        foreach (var set in sets)
        {
            LoadClips(set, [.. MotionSet.BaseClips(motions).Select(static one => one.Clip), chara.spmotname]);
            LoadClips(set, MotionSet.OptionalClips(chara, motions, heroic).Select(static one => one.Clip));
            // A SUMMON skill loads the characters it calls only for an enemy; skills of other
            // kinds load theirs for either side.
            LoadSkill(set, skill, mayCall: skill.Kind != SKILL_TYPE.SUMMON || chara.is_enemy);
            foreach (var pattern in patterns)
                LoadCharacter_sub_Boss2LoadMotion_pattern(set, pattern);
            if (heroic is not null)
                subLoadCharacter_LoadHeroic(set, chara, heroic);
        }
        // From here on nothing depends on the further sets, so it is done once, outside the loop.
        _loadBossSkills(own, skill);
        if (chara.movetype == MOVE_TYPE.BOSS)
            LoadClips(own.Dragon, MotionSet.DragonAttacks);
        if (!chara.IsBuddy())
        {
            LoadCardVoices(chara);
            foreach (var pattern in patterns)
                LoadCharacter_sub_Voice_pattern(chara, pattern);
        }
        _loadEffects(IsMopUpTarget(chara) ? MopUpMarks : []);
    }

    /// <summary>A supporter's skill, which the member plays with its own body.</summary>
    public void LoadDenjuSkill(charaParameter member, charaParameter teacher, int limitBreak, CardInfo? teacherCard)
    {
        // The member's bones decide which clips fit, although the clip names below come from the
        // teacher.
        if (MotionSet.Find(member.motionid, member.model_name) is not { } motions)
            return;
        if (DataManager.limitBreakDenju.GetDenju(teacher.cid, limitBreak) is not { } taught)
        {
            DebugUtils.LogError($"denju is NULL. denju id:{teacher.cid}");
            return;
        }
        if (taught.weaponChange)
        {
            // Without a card it is the teacher's own weapon. With one, a skin of 1 or more goes
            // before the card's weapon: skin 0 and weapon 40 give 40.
            LoadWeapon(teacherCard is null ? teacher.weaponid : teacherCard.skin_id >= 1 ? teacherCard.skin_id : teacherCard.weaponid);
            LoadWeapon(teacher.weaponid2);
        }
        var set = new MotionSet(motions._boneType, eCharaType.PLAYER);
        taught.MakePatternList();
        // The list is read only after MakePatternList has run.
        foreach (var pattern in taught.getPatternList())
            LoadCharacter_sub_Boss2LoadMotion_pattern(set, pattern.patternid);
        LoadClips(set, teacher.spmotname, teacher.chargemotion);
        LoadSkill(set, SkillLook.Of(teacher), mayCall: true);
        LoadCharacter_Ability([set], [teacher.s_ability]);
    }

    /// <summary>The ability that a supporter's home gives the member.</summary>
    public void LoadCWBonusSkill(charaParameter member, charaParameter supporter) => LoadCharacter_Ability(
        SetsOf(DataManager.motionlist.Get(member.motionid)?._boneType), [DataManager.crossworldAbility.GetXWRAblity(member.cid, supporter.home)]);

    /// <summary>An enemy may take on the body of anyone in the party.</summary>
    MotionSet[] SetsOf(string? bones) => side == eCharaType.PLAYER ? [new(bones, side), new(bones, eCharaType.ENEMY)] : [new(bones, side)];

    /// <summary>
    /// Called once for each motion set, so the voices and the aura, which don't depend on the set,
    /// may be requested twice.
    /// </summary>
    void subLoadCharacter_LoadHeroic(MotionSet set, charaParameter chara, HeroicSkillParameter heroic)
    {
        foreach (var pattern in (int[])[heroic.boss_pattern, heroic.boss_pattern2, heroic.boss_pattern3])
        {
            LoadCharacter_sub_Voice_pattern(chara, pattern);
            LoadCharacter_sub_Boss2LoadMotion_pattern(set, pattern);
        }
        _loadEffect(heroic.aura_effect);
    }

    /// <summary>A union skill is played as a pattern's step is.</summary>
    void _loadBossSkills(MotionSet set, SkillLook skill)
    {
        if (skill._isLoadBossSkill && DataManager.bossparameter.getBosSkill(skill.UnionSkillId) is { } union)
            LoadCharacter_sub_Boss2_LoadMotion_skill(set, union);
    }

    void _loadSkillExMotions(MotionSet set, SkillLook skill) => LoadClips(set, skill.ExtraClips.Select(static extra => extra.Clip));

    void LoadCharacter_sub_Boss2LoadMotion_pattern(MotionSet set, int patternId)
    {
        foreach (var step in SkillLook.StepsOf(patternId))
            LoadCharacter_sub_Boss2_LoadMotion_skill(set, step);
    }

    void LoadCharacter_sub_Boss2_LoadMotion_skill(MotionSet set, BattleBossSkill step)
    {
        // Noted before anything is loaded, because the step's ability may lead through a pattern
        // back to this same step, which would otherwise never end.
        if (!_steps.Add((set, step.skillid)))
            return;
        LoadClips(set, step.spmotname, step.chargemotion);
        LoadSkill(set, SkillLook.Of(step), mayCall: true);
        LoadCharacter_Ability([set], [step.s_ability]);
    }

    /// <summary>
    /// Used alike for a character's own skill, a supporter's and a pattern's step. mayCall holds
    /// back only the called characters; everything else is requested regardless.
    /// </summary>
    void LoadSkill(MotionSet set, SkillLook skill, bool mayCall)
    {
        _loadSkillExMotions(set, skill);
        _loadEffects(skill.Effects);
        _loadSounds(skill.Sound);
        // The ground manager makes this request itself; it isn't added to the list here.
        if (skill.Background is { } background)
            GroundManager.RequestAssetBundle(background);
        // Called characters come without an outfit, so with their own weapons.
        foreach (var cid in mayCall ? skill.CalledCharacters : [])
            LoadCharacter(DataManager.chara.get(cid));
        if (!skill.ChangesForm)
            return;
        LoadBody(skill.FormBody);
        LoadWeapon(skill.FormWeapons.Main);
        LoadWeapon(skill.FormWeapons.Sub);
        // The form's clip names are looked up in the folder of the character's own set, not by the
        // form's bones; setAnimations binds them in the same way. A motion id of 0 brings no
        // further clips.
        if (skill.FormMotionId != 0 && MotionSet.Find(skill.FormMotionId, skill.FormBody) is { } form)
            LoadClips(set, [.. MotionSet.BaseClips(form).Select(static one => one.Clip), form._escape]);
    }

    void LoadCharacter_sub_Voice_pattern(charaParameter chara, int patternId)
    {
        // The id is padded to five digits: character 123 with voice 4 gives VOICE_00123_4. Pattern
        // 0 and a voiceId of 0 or less have no voice.
        if (patternId != 0 && DataManager.bossparameter.getBossPattern(patternId) is { voiceId: > 0 and var voice })
            LoadCharacter_Voice($"VOICE_{chara.cid:D5}_{voice}");
        foreach (var step in SkillLook.StepsOf(patternId))
            if (DataManager.skill.get(step.s_ability) is { ability: ABILITY_TYPE.SA_UnionSkill } union)
                LoadCharacter_Voice(Enumerable.Range(1, 5).Select(i => union.GetStr(i).Split(':')[0])
                    .Where(static name => name != "").Select(name => $"VOICE_{chara.cid:D5}_{name}"));
    }

    /// <summary>
    /// True if the character is the normal or the rare enemy at the targeted point; without a point
    /// list or a target it is false.
    /// </summary>
    static bool IsMopUpTarget(charaParameter chara) =>
        DataManager.gameinfo.cover?.point_list is { } points && DataManager.battle.mopupTarget is { target_point_id: var point }
        && (points.GetEnemyID(point, TargetInfo.TargetType.Normal) == chara.cid || points.GetEnemyID(point, TargetInfo.TargetType.Rare) == chara.cid);
}

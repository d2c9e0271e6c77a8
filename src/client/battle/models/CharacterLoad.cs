/*
 * Walks the data tables from a character to its body, weapons, clips, effects, sounds and voices,
 * and on to whatever its skills and abilities lead to. Character, Pattern, Step, Skill and
 * Abilities call one another, since a skill can call a character and an ability can name a
 * pattern. Two sets shared by the whole walk, one of characters and one of steps, stop it from
 * going round in circles. Requests are added to the list that the caller passed in, so one list
 * can serve several loads.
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
        /// Ability ids that count only if the character is an enemy; AbilityIds ignores them
        /// otherwise.
        /// </summary>
        public int[]? WaveAbilities { get; init; }
    }

    static readonly string[] MopUpMarks = ["BE_Drop_Sweat_a", "BE_Mark_Silver_a", "BE_Mark_Gold_a"];

    /// <summary>Those who call each other are followed only once.</summary>
    readonly HashSet<int> _characters = [];
    /// <summary>
    /// The motion set is part of the key because the same step needs other clip files for other
    /// bones or the other side.
    /// </summary>
    readonly HashSet<(MotionSet, int)> _steps = [];

    /// <summary>A file may stand in it more than once.</summary>
    public List<cLoadRequestData> Requests => requests;

    public void Character(charaParameter? chara, Outfit? outfit = null)
    {
        if (chara is null)
            return;
        outfit ??= new();
        Body(chara.model_name);
        Weapon(outfit.WeaponId < 0 ? chara.weaponid : outfit.WeaponId);
        Weapon(chara.weaponid2);
        // Body and weapons are already requested here, so a character without a motion set still
        // gets its model, but no clips, skills or abilities.
        if (MotionSet.Find(chara.motionid, chara.model_name) is not { } motions)
            return;
        var own = new MotionSet(motions._boneType, side);
        var heroic = DataManager.heroicSkill.GetActiveHeroicSkill(outfit.HeroCard);
        // Two of a kind may differ in what they carry.
        Abilities(own, AbilityIds(chara, outfit));
        // A character seen before ends here, unless a heroic skill is active: its patterns and
        // clips may have been missing from the earlier visit.
        if (!_characters.Add(chara.cid) && heroic is null)
            return;

        var skill = SkillLook.Of(chara);
        // A missing heroic pattern becomes 0, which PatternVoices filters out.
        int[] patterns = [.. chara.GetBossPatternList(), .. CreateSAutoMotionSkillBossPatternList(chara.cid), heroic?.boss_pattern ?? 0, heroic?.boss_pattern2 ?? 0, heroic?.boss_pattern3 ?? 0];
        // An enemy may take on the body of anyone in the party.
        foreach (var set in side == eCharaType.PLAYER ? [own, own with { Side = eCharaType.ENEMY }] : (MotionSet[])[own])
        {
            Clips(set, [.. MotionSet.BaseClips(motions).Select(static one => one.Clip), chara.spmotname]);
            Clips(set, MotionSet.OptionalClips(chara, motions, heroic).Select(static one => one.Clip));
            // A summoning skill of a character that is not an enemy still gets its clips and
            // effects, but not the characters it calls.
            Skill(set, skill, mayCall: skill.Kind != SKILL_TYPE.SUMMON || chara.is_enemy);
            foreach (var pattern in patterns)
                Pattern(set, pattern);
        }
        if (skill.Kind == SKILL_TYPE.UNION_SKILL && DataManager.bossparameter.getBosSkill(skill.UnionSkillId) is { } union)
            Step(own, union);
        if (chara.movetype == MOVE_TYPE.BOSS)
            Clips(own.Dragon, MotionSet.DragonAttacks);
        if (!chara.IsBuddy())
        {
            CardVoices(chara);
            PatternVoices(chara, patterns);
        }
        Effects(IsMopUpTarget(chara) ? MopUpMarks : []);
        Effects(heroic?.aura_effect);
    }

    /// <summary>A supporter's skill, which the member plays with its own body.</summary>
    public void TaughtSkill(charaParameter member, charaParameter teacher, int limitBreak, CardInfo? teacherCard)
    {
        if (MotionSet.Find(member.motionid, member.model_name) is not { } motions)
            return;
        if (DataManager.limitBreakDenju.GetDenju(teacher.cid, limitBreak) is not { } taught)
        {
            DebugUtils.LogError($"denju is NULL. denju id:{teacher.cid}");
            return;
        }
        if (taught.weaponChange)
        {
            // With a card, a skin_id of 1 or more wins over the card's weaponid; without one, the
            // teacher's own weapon is taken.
            Weapon(teacherCard is null ? teacher.weaponid : teacherCard.skin_id >= 1 ? teacherCard.skin_id : teacherCard.weaponid);
            Weapon(teacher.weaponid2);
        }
        var set = new MotionSet(motions._boneType, eCharaType.PLAYER);
        taught.MakePatternList();
        foreach (var pattern in taught.getPatternList())
            Pattern(set, pattern.patternid);
        // The clip names are the teacher's, but the set has the member's bones, so the files fit
        // the body that plays them. The side is PLAYER whatever this loader was made for.
        Clips(set, teacher.spmotname, teacher.chargemotion);
        Skill(set, SkillLook.Of(teacher), mayCall: true);
        Abilities(set, [teacher.s_ability]);
    }

    /// <summary>The ability that a supporter's home gives the member.</summary>
    public void CrossworldSkill(charaParameter member, charaParameter supporter) => Abilities(
        new(DataManager.motionlist.Get(member.motionid)?._boneType, side), [DataManager.crossworldAbility.GetXWRAblity(member.cid, supporter.home)]);

    void Pattern(MotionSet set, int patternId)
    {
        foreach (var step in SkillLook.StepsOf(patternId))
            Step(set, step);
    }

    void Step(MotionSet set, BattleBossSkill step)
    {
        // Marked before it is followed: a step whose ability leads back to its own pattern would
        // otherwise never end.
        if (!_steps.Add((set, step.skillid)))
            return;
        Clips(set, step.spmotname, step.chargemotion);
        Skill(set, SkillLook.Of(step), mayCall: true);
        Abilities(set, [step.s_ability]);
    }

    /// <summary>
    /// mayCall holds back only the called characters; a change of form is loaded either way.
    /// </summary>
    void Skill(MotionSet set, SkillLook skill, bool mayCall)
    {
        Clips(set, skill.ExtraClips.Select(static extra => extra.Clip));
        Effects(skill.Effects);
        Sounds(skill.Sound);
        if (skill.Background is { } background)
            GroundManager.RequestAssetBundle(background);
        // They come without an outfit, so with their own weapons, and on this loader's side.
        foreach (var cid in mayCall ? skill.CalledCharacters : [])
            Character(DataManager.chara.get(cid));
        if (!skill.ChangesForm)
            return;
        Body(skill.FormBody);
        Weapon(skill.FormWeapons.Main);
        Weapon(skill.FormWeapons.Sub);
        if (skill.FormMotionId != 0 && MotionSet.Find(skill.FormMotionId, skill.FormBody) is { } form)
            Clips(set, [.. MotionSet.BaseClips(form).Select(static one => one.Clip), form._escape]);
    }

    void Abilities(MotionSet set, int[] ids)
    {
        // WithCompanions drops ids of 0 or less, so callers may pass 0 for "no ability".
        foreach (var row in AbilityLook.WithCompanions(ids))
        {
            var (effects, sounds) = AbilityLook.AssetsOf(row);
            Effects(effects);
            Sounds(sounds);
            Clips(set, AbilityLook.ClipOf(row).Clip);
            foreach (var pattern in AbilityLook.PatternsOf(row))
                Pattern(set, pattern);
            // Here param0 holds the id of another character, which is loaded in full.
            if (row.ability == ABILITY_TYPE.Division)
                Character(DataManager.chara.get((int)row.param0));
            if (row.ability != ABILITY_TYPE.SA_UnionSkill)
                continue;
            Effects(row.str0);
            // The partner's pattern is loaded with the partner's bones: "human" takes its id from
            // param3, "animal" from param4.
            foreach (var partner in (string[])["human", "animal"])
                Pattern(set with { Bones = partner }, AbilityLook.UnionPatternOf(row, partner));
        }
    }

    /// <summary>
    /// The first entry of skillid is left out. RealWeaponId goes before WeaponId: with WeaponId 50
    /// and RealWeaponId 70, Character loads the model of 50 while the ability comes from 70.
    /// </summary>
    static int[] AbilityIds(charaParameter chara, Outfit outfit) =>
    [
        .. chara.skillid.Skip(1), chara.s_ability, DataManager.weapon.get(outfit.RealWeaponId ?? outfit.WeaponId)?.skill ?? 0,
        .. (outfit.Runes ?? []).Select(static rune => DataManager.rune.GetRuneData(rune)?.AbilityId ?? 0),
        .. chara.is_enemy ? outfit.WaveAbilities ?? [] : [],
        .. outfit.HeroCard is { } hero ? DataManager.heroicSkill.GetHeroicPowerUp(new int[3], hero) : [],
    ];

    /// <summary>
    /// Names are built from the id padded to five digits: character 123 with voiceId 4 gives
    /// "VOICE_00123_4". For a union skill, texts 1 to 5 are cut at the first colon, so "7:x" gives
    /// "VOICE_00123_7", and empty ones are skipped.
    /// </summary>
    void PatternVoices(charaParameter chara, int[] patterns)
    {
        foreach (var id in patterns.Where(static id => id != 0))
        {
            if (DataManager.bossparameter.getBossPattern(id) is { voiceId: > 0 and var voice })
                Voices($"VOICE_{chara.cid:D5}_{voice}");
            foreach (var step in SkillLook.StepsOf(id))
                if (DataManager.skill.get(step.s_ability) is { ability: ABILITY_TYPE.SA_UnionSkill } union)
                    Voices(Enumerable.Range(1, 5).Select(i => union.GetStr(i).Split(':')[0]).Where(static name => name != "").Select(name => $"VOICE_{chara.cid:D5}_{name}"));
        }
    }

    /// <summary>
    /// True if the character is the normal or the rare enemy at the targeted point; false when
    /// there is no point list or no target.
    /// </summary>
    static bool IsMopUpTarget(charaParameter chara) =>
        DataManager.gameinfo.cover?.point_list is { } points && DataManager.battle.mopupTarget is { target_point_id: var point }
        && (points.GetEnemyID(point, TargetInfo.TargetType.Normal) == chara.cid || points.GetEnemyID(point, TargetInfo.TargetType.Rare) == chara.cid);
}

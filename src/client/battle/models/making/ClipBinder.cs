/*
 * Binds to one body the clips it can play, each under a state name. Character takes base clips
 * first, then optional, pattern, skill, ability, form, teacher, heroic and union clips. They all
 * end in the three-argument Bind, which hands folder, file name and state to
 * CharacterFactory.SetAnimation. The order matters because _formMotionId carries over from one
 * form change to the next.
 */
using static Veylorn.eCharaMotionState;

namespace Veylorn;

/// <summary>Gives a body its loaded clips, under the names by which it plays them.</summary>
sealed class ClipBinder(ClipPlayer player, MotionSet set, int motionId = 0)
{
    /// <summary>
    /// Taken from the player's own object, so the second binder that Character makes for the same
    /// player asks the same object for it.
    /// </summary>
    readonly AnimationFileData _files = player.Object.GetOrAdd<AnimationFileData>();

    /// <summary>Whose attacks a changed form uses; a skill that names none goes on with the last one's.</summary>
    int _formMotionId = motionId;

    /// <summary>
    /// Does not filter: a null clip still reaches SetAnimation, as the bare prefix "r_" or "l_".
    /// Use BindIfNamed where a clip may be absent.
    /// </summary>
    public void Bind(string state, string? clip) => Bind(state, clip, set);

    public void BindIfNamed(string state, string? clip)
    {
        if (!string.IsNullOrEmpty(clip))
            Bind(state, clip);
    }

    /// <param name="others">The abilities of the rest of the party, whose union skills it may have to join.</param>
    public void Character(charaParameter chara, CharaMotionList motions, BattleParam? param, IEnumerable<skillParameter>? others)
    {
        var heroic = param is { isHero: true } ? DataManager.heroicSkill.GetActiveHeroicSkill(daExpansion.GetCardInfoBattle(param)) : null;
        foreach (var (state, clip) in MotionSet.BaseClips(motions))
            Bind($"{state}", clip);
        Bind(nameof(MotionSkill), chara.spmotname);
        BindAll(MotionSet.OptionalClips(chara, motions, heroic));
        foreach (var attack in chara.movetype == MOVE_TYPE.BOSS ? MotionSet.DragonAttacks : [])
            Bind(attack, attack, set.Dragon);
        // Must run before the unit's own skill below: a step that names form 12 leaves 12 behind,
        // and an own skill with 0 then takes its attacks.
        setAnimations_sub_Boss2LoadMotion_pattern([.. chara.GetBossPatternList(), .. param?.GetSAutoMotionSkillBossPatternList() ?? []]);

        var skill = SkillLook.Of(chara);
        _setSkillExMotions(skill);
        SetAnimation_AbilityExMotion(param);
        if (skill.Kind == SKILL_TYPE.CHANGE_FORM || CharacterFactory.hasMutateSkill(param))
            FormAttacks(skill.ChangesForm ? skill.FormMotionId : 0);
        if (param is { hasDenjuSkill: true } && DataManager.chara.get(param.supporterCID) is { } teacher)
        {
            setAnimations_sub_Boss2LoadMotion_pattern(param.denjuListPattern.Select(static taught => taught._pattern.patternid));
            Bind(nameof(MotionDenju), teacher.spmotname);
            BindIfNamed(nameof(MotionDenjuAccumulate), teacher.chargemotion);
            _setSkillExMotions(SkillLook.Of(teacher));
        }
        if (heroic is not null)
            setAnimations_sub_Boss2LoadMotion_pattern([heroic.boss_pattern, heroic.boss_pattern2, heroic.boss_pattern3]);
        // "human_bow" joins as "human" does.
        var partner = new ClipBinder(player, set with { Bones = set.Bones?.Split('_')[0] }, _formMotionId);
        // Runs last with its own copy of the form id, so a partner's form change does not flow
        // back. The pattern is still chosen by the full, unshortened bones.
        partner.setAnimations_sub_Boss2LoadMotion_pattern((others ?? []).Select(row => AbilityLook.UnionPatternOf(row, set.Bones)));
    }

    void setAnimations_sub_Boss2LoadMotion_pattern(IEnumerable<int> ids)
    {
        foreach (var step in ids.SelectMany(SkillLook.StepsOf))
            setAnimations_sub_Boss2LoadMotion_skill(step);
    }

    void setAnimations_sub_Boss2LoadMotion_skill(BattleBossSkill step)
    {
        // A step with skillid 305 is bound as "ExSkill305" and "ExCharge305".
        BindIfNamed($"ExSkill{step.skillid}", step.spmotname);
        BindIfNamed($"ExCharge{step.skillid}", step.chargemotion);
        var skill = SkillLook.Of(step);
        _setSkillExMotions(skill);
        if (skill.ChangesForm)
            FormAttacks(skill.FormMotionId);
    }

    void _setSkillExMotions(SkillLook skill) => BindAll(skill.ExtraClips);

    void SetAnimation_AbilityExMotion(BattleParam? param) => BindAll((param?.getListSkill() ?? []).Select(AbilityLook.ClipOf));

    void FormAttacks(int formMotionId)
    {
        if (formMotionId != 0)
            _formMotionId = formMotionId;
        // The range compares enum values, so reordering eCharaMotionState changes which attacks
        // get an "Ex" name. An unknown id binds nothing, yet stays remembered.
        if (MotionSet.Find(_formMotionId, player.Name) is { } form)
            foreach (var (state, clip) in MotionSet.BaseClips(form).Where(static one => one.State is >= MotionAttack and <= MotionSpShot))
                Bind($"{state}Ex", clip);
    }

    void BindAll(IEnumerable<(string State, string Clip)> clips)
    {
        foreach (var (state, clip) in clips)
            BindIfNamed(state, clip);
    }

    void Bind(string state, string? clip, MotionSet from) => CharacterFactory.SetAnimation(player, from.Folder, from.FileOf(clip), state, _files);
}

/*
 * Follows a list of ability ids to the files they need. Each row, companions included, has its
 * effects and sounds requested once, but its clips and boss patterns once for every motion set.
 * Patterns lead back into the steps of CharacterLoad, whose skills may carry abilities of their
 * own, and a Division ability loads a whole further character.
 */
namespace Veylorn;

// What abilities show, play and call, from whatever source a character has them.
public sealed partial class CharacterLoad
{
    void LoadCharacter_Ability(MotionSet[] sets, int[] ids)
    {
        foreach (var row in AbilityLook.WithCompanions(ids))
        {
            LoadCharacter_Ability_sub(row);
            foreach (var set in sets)
            {
                _LoadAbilityExMotion(set, row);
                LoadCharacter_AbilityBossPattern(set, row);
            }
            subLoadCharacter_LoadSearchAbilityDivision(row);
        }
    }

    void LoadCharacter_Ability_sub(skillParameter row)
    {
        var (effects, sounds) = AbilityLook.AssetsOf(row);
        _loadEffects(effects);
        _loadSounds(sounds);
    }

    void _LoadAbilityExMotion(MotionSet set, skillParameter row) => LoadClips(set, AbilityLook.ClipOf(row).Clip);

    void LoadCharacter_AbilityBossPattern(MotionSet set, skillParameter row)
    {
        foreach (var pattern in AbilityLook.PatternsOf(row))
            LoadCharacter_sub_Boss2LoadMotion_pattern(set, pattern);
        // Only a union skill goes on from here. Its partners move on other bones, so the set is
        // copied with the bones exchanged and the side kept.
        if (row.ability != ABILITY_TYPE.SA_UnionSkill)
            return;
        _loadEffect(row.str0);
        foreach (var partner in (string[])["human", "animal"])
            LoadCharacter_sub_Boss2LoadMotion_pattern(set with { Bones = partner }, AbilityLook.UnionPatternOf(row, partner));
    }

    /// <summary>
    /// Here param0 holds a character id. LoadCharacter ignores an id without a row.
    /// </summary>
    void subLoadCharacter_LoadSearchAbilityDivision(skillParameter row)
    {
        if (row.ability == ABILITY_TYPE.Division)
            LoadCharacter(DataManager.chara.get((int)row.param0));
    }

    /// <summary>
    /// The weapon that works counts, not the one shown: with WeaponId 3 and RealWeaponId 7 the
    /// ability comes from 7, while LoadCharacter requests the model of 3. A weapon or rune without
    /// a row leaves a 0 in the list.
    /// </summary>
    static int[] AbilityIds(charaParameter chara, Outfit outfit) =>
    [
        .. chara.skillid.Skip(1), chara.s_ability, DataManager.weapon.get(outfit.RealWeaponId ?? outfit.WeaponId)?.skill ?? 0,
        .. (outfit.Runes ?? []).Select(static rune => DataManager.rune.GetRuneData(rune)?.AbilityId ?? 0),
        .. chara.is_enemy ? outfit.WaveAbilities ?? [] : [],
        .. outfit.HeroCard is { } hero ? DataManager.heroicSkill.GetHeroicPowerUp(new int[3], hero) : [],
    ];
}

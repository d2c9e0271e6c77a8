namespace Veylorn;

public static partial class Constants
{
    public static bool IsSympathyAbility(ABILITY_TYPE type) => type is >= ABILITY_TYPE.SAutoMotion and <= ABILITY_TYPE.SAutoMotionManaGet;

    /// <summary>Also a skill counts that has a sympathy ability among its sub skills.</summary>
    public static bool IsSympathyAbility(skillParameter? skill) =>
        skill is not null && (IsSympathyAbility(skill.ability)
            || (skill.sub ?? []).Any(id => DataManager.skill.get(id) is { } sub && IsSympathyAbility(sub.ability)));
}

using static Veylorn.ABILITY_TYPE;
using static Veylorn.FoldColumns;

namespace Veylorn;

/// <summary>How a kind changes its own unit's stats. A kind that only does that needs one line of the table.</summary>
internal sealed class AbilityFold(FoldColumns columns, AbilityFold.Rule by = AbilityFold.Rule.Condition)
{
    public enum Rule
    {
        /// <summary>The value as it stands, while the row's condition holds.</summary>
        Condition,
        /// <summary>The same, with enough comrades or with enough orbs.</summary>
        Comrades,
        HeldMana,
        /// <summary>The value for each orb, or for a full hyper gauge.</summary>
        PerOrb,
        PerGauge,
        // These have formulas of their own.
        ManaRamp,
        Hunt,
        ManaHealer,
    }

    static readonly Dictionary<ABILITY_TYPE, AbilityFold> Table = new()
    {
        //                         attack, move, defence, critical rate, critical damage, attack speed, heal
        [LowHP] = new(new(1, 2, 3, 4, 5)),
        [FullHP] = new(new(1, 2, 3, 4, 5)),
        [HighHP] = new(new(1, 2, 3, 4, 5)),
        [BossBattle] = new(new(1, 2, 3, 6, 7)),
        [FlagUp] = new(new(1, 2, 3, 6)),
        [TargetCID] = new(new(1, None, 3)),
        [TargetCategory] = new(new(1, None, 3, 5, 6)),
        [FlagKiller] = new(new(1, None, 3)),
        [TargetStage] = new(new(1, 2, 3, 5, 6, 7)),
        [TargetEneset] = new(new(1, 2, 3)),
        [TargetRaidID] = new(new(1, 2, 3)),
        [Always] = new(new(1, 2, 3)),
        [Always3] = new(new(1, 2, 3)),
        [ChangeFormUp] = new(new(1, 2, 3, 4, 5, 6)),
        [SuperSkillFull] = new(new(1, 2, 3, 4, 5, 6, 7)),
        [AwakeningFull] = new(new(1, 2, 3, 4, 5, 6, 7)),
        [HyperModeUp] = new(new(1, 2, 3, 4, 5, 6, 7), Rule.PerGauge),
        [HeroOne] = new(new(1, 2, 3, 6, 7), Rule.Comrades),
        [HoldMana] = new(new(1, 2, 3, 7, 8), Rule.HeldMana),
        [ManaCountUp] = new(new(2, 4, 5, 6, 7, Skill: 3), Rule.PerOrb),
        [BugManaAttack] = new(new(1, None, None), Rule.ManaRamp),
        [ManaAttack] = new(new(1, None, None), Rule.ManaRamp),
        [Hunt] = new(new(1, None, None, Skill: 3), Rule.Hunt),
        [ManaHealer] = new(new(None, None, None, Heal: 4), Rule.ManaHealer),
    };

    public FoldColumns Columns => columns;
    public Rule By => by;

    public static AbilityFold? Of(ABILITY_TYPE kind) => Table.GetValueOrDefault(kind);
}

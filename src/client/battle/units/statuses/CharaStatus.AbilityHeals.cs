/*
 * Runs the repeated heals that come from ability rows. StartAbilityHeals sorts them once:
 * conditional kinds go to setTimeHeal, periodic ones into _abilityHeals, which UpdateAbilityHeals
 * then counts down. Calling the start twice would enter the periodic rows twice. All amounts are
 * shares of HP, and periodic ones reach the units through CharaBehavior.Heal with this unit as
 * healer.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// The heals that a unit's own abilities give it all through the battle.
public sealed partial class CharaStatus
{
    const float DefaultHealInterval = 3;

    /// <summary>The numbers of the parameters that hold the share of HP and the seconds.</summary>
    readonly record struct HealKind(ABILITY_TYPE Kind, int Share, int Interval);

    /// <summary>
    /// Timer begins at zero, which makes the first counted update heal at once.
    /// </summary>
    sealed record AbilityHeal(HealKind Columns, skillParameter Row)
    {
        public float Timer;
    }

    /// <summary>These wait one interval whenever their condition begins to hold.</summary>
    static readonly HealKind[] ConditionalHeals = [new(BossBattle, 4, 5), new(ChangeFormUp, 8, 7), new(TargetStage, 8, 9)];

    /// <summary>These begin with a heal.</summary>
    static readonly HealKind[] PeriodicHeals = [new(Heal, 0, 1), new(HeroOne, 4, 5), new(HoldMana, 4, 5), new(CountUpAll, 6, 7)];

    readonly List<AbilityHeal> _abilityHeals = [];
    /// <summary>
    /// Refilled on each call of LivingAllies, so a list from an earlier call must not be kept.
    /// </summary>
    readonly List<CharaBehavior> _partyMemberBuffer = new(10);

    void StartAbilityHeals()
    {
        foreach (var (kind, share, interval) in PeriodicHeals)
            foreach (var row in Param.GetAbilityList(kind))
                if (kind == Heal || row.GetParam(share) != 0)
                    _abilityHeals.Add(new(new(kind, share, interval), row));
        // The points are worked out here once, whereas periodic heals take their share anew each
        // time.
        foreach (var (kind, share, interval) in ConditionalHeals)
            foreach (var row in Param.GetAbilityListNotEnableCheck(kind))
                if (row.GetParam(share) != 0)
                    setTimeHeal(_myBehavior, row, row.skillid, kind, SKILL_TYPE.NONE, Param.HpShare(row.GetParam(share)), row.GetParam(interval), 0, false);
    }

    void UpdateAbilityHeals(float dt)
    {
        foreach (var heal in _abilityHeals)
        {
            // While the condition fails the timer stands still and later goes on from where it
            // stopped.
            if (!IsCounting(heal.Row))
                continue;
            heal.Timer -= dt;
            if (heal.Timer > 0)
                continue;
            // Adding keeps the overshoot: a timer of -0.03 with an interval of 3 becomes 2.97. One
            // update gives one heal per row at most.
            heal.Timer += heal.Row.GetParam(heal.Columns.Interval) is > 0 and var interval ? interval : DefaultHealInterval;
            var share = heal.Row.GetParam(heal.Columns.Share);
            // CountUpAll multiplies: a share of 0.02 and a count of 3 heal the side by 0.06. A
            // count of zero heals nobody, but the interval is spent.
            if (heal.Columns.Kind != CountUpAll)
                _myBehavior.Heal(Param.HpShare(share), healer: _myBehavior);
            else if (BattleParam.GetAbilityTargetNum_CountUpAll(heal.Row, Arena.Units(_myBehavior._type)) is > 0 and var count)
                HealSide(share * count);
        }
    }

    void HealSide(float share)
    {
        // Works on a copy, as a reversed heal deals damage and the list of units could change
        // meanwhile.
        foreach (var member in Arena.Units(_myBehavior._type).ToArray())
            if (member && member._isActive)
                member.Heal(member._param.HpShare(share), healer: _myBehavior);
    }

    bool IsCounting(skillParameter row) => row.ability switch
    {
        HeroOne => BattleParam.CalcCharaNum(_myBehavior._type, row.iParam0, row.flag, (int)row.param8, LivingAllies()) >= (int)row.param0,
        HoldMana => Arena.HoldsMana(row.iParam0, (int)row.param0, ofEach: (int)row.param6 != 0),
        _ => true,
    };

    List<CharaBehavior> LivingAllies()
    {
        _partyMemberBuffer.Clear();
        foreach (var unit in Arena.Units(_myBehavior._type))
            if (unit && unit.IsAlive)
                _partyMemberBuffer.Add(unit);
        return _partyMemberBuffer;
    }
}

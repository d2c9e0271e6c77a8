/*
 * Folds the ability rows of the whole party into one number for one stat of one unit. Of starts
 * from the stat's neutral value and runs each living member's rows through a table, FromField or
 * FromReserve; then come the PartyUp factor, the Unions table and the HeroicSetUp rows. A table
 * entry, a Line, names an ability kind, the columns to read, a condition and an optional
 * multiplier, and Apply joins the holder's matching rows to the total. A new kind of row usually
 * needs just a new Line, as the ability lists are derived from the tables.
 */
using static Veylorn.ABILITY_TYPE;
using static Veylorn.FoldColumns;

namespace Veylorn;

/// <summary>What the rows of the whole party do to one member's stats. Every hit asks, so nothing here allocates.</summary>
internal static class PartyFolds
{
    /// <summary>
    /// Tells whether the holder's row gives anything to the unit. Apply asks it after it has made
    /// sure that the holder has the kind and that the stat has a column.
    /// </summary>
    delegate bool Reach(skillParameter row, BattleParam holder, BattleParam unit);

    /// <param name="Times">The value counts that many times, on top of 1 where it is a factor. Without it the value counts as it stands.</param>
    /// <param name="BestOnly">Of a holder's rows only the one with the highest value counts.</param>
    /// <param name="Apart">A holder's rows are joined among themselves first, which fixes the last digit.</param>
    sealed record Line(ABILITY_TYPE Kind, FoldColumns Columns, Reach Reaches,
        Func<skillParameter, BattleParam, float>? Times = null, bool BestOnly = false, bool Apart = false);

    /// <summary>
    /// Static fields are set from top to bottom, so these must stay above the tables that use them.
    /// EventAttack reads only param3, for attack, which is why StrengthTower has two entries in
    /// FromField: one for move and defence, one for attack.
    /// </summary>
    static readonly FoldColumns Usual = new(1, 2, 3, 4, 5), EventAttack = new(3, None, None);

    // Columns: attack, move, defence, critical rate, critical damage.
    static readonly Line[] FromField =
    [
        new(StrengthJob, new(1, 2, 3), (row, holder, unit) => holder != unit && unit.HasJob(row.iParam0), BestOnly: true),
        new(StrengthWeapon, new(1, 2, 3, 4, 7), ReachesByWeapon),
        new(StrengthHome, new(1, 2, 3, 4, 8), (row, _, unit) => BattleParam.IsEnablePTAbility_StrengthHome(row, unit)),
        new(TargetStageAll, Usual, (row, _, _) => BattleParam.IsTargetStage((int)row.param0)),
        new(ManaSlotUp, Usual, ReachesByCode, (row, _) => BattleParam.GetManaSlotUpRate(row.param6, row.param7)),
        new(StrengthJob2, Usual, (row, holder, unit) => (holder != unit || (int)row.param0 != 0) && unit.HasJob(row.iParam0)),
        new(BossBattleAll, new(1, 2, 3, 6, 7), (_, _, _) => true),
        new(HeroicElapsedTime, new(2, 4, 5, 6, 7, Skill: 3), (row, holder, unit) => IsShared(row, holder, unit, row.param9), HeroSteps),
        new(OverHP, Usual, (row, holder, unit) => IsShared(row, holder, unit, row.param6) && unit.overHpRate > 0),
        new(HoldManaAll, new(1, 2, 3, 7, 8), (row, _, unit) =>
            unit.Matches(row.iParam1, row.flag, row.param9) && BattleParam.HoldsMana(row, everyJob: (int)row.param6 != 0)),
        new(PositionAll, new(1, 2, 3, 7, 8), (row, _, unit) =>
            unit.Matches(row.iParam0, row.flag, row.param9) && BattleParam.IsInPositionAbility(row.param0 == 0, row.param6, unit.myCharaBehavior.Position)),
        new(StrengthTower, new(None, 6, 7), (row, holder, unit) => DataManager.battle.lastMode == BattleMode.Tower
            && (holder == unit || (int)row.param5 != 0) && holder.ServesInTower(row, (int)row.param1 != 0) && unit.Matches(row.iParam0, 0, row.param2)),
        new(SelectCharacter, new(1, 2, 3, 6, 7), ReachesWhileSelected),
        new(ManaExtendUp, Usual, ReachesByCode, ExtraSlots),
        new(ManaCountUp2, new(2, 4, 5, 6, 7, Skill: 3), (row, _, unit) => IsAlive(unit) && unit.Matches(row.iParam1, row.flag, row.param8),
            (row, _) => BattleParam.CountedMana(row), Apart: true),
        new(CountUpAll, Usual, (_, _, unit) => IsAlive(unit),
            (row, holder) => BattleParam.GetAbilityTargetNum_CountUpAll(row, Arena.Units(holder._CharaType)), Apart: true),
        new(HighHPAll, Usual, ReachesTheHealthy, Apart: true),
        new(ToubatsuID, EventAttack, RaisesEventAttack),
        new(RaidIDPlus, EventAttack, RaisesEventAttack),
        new(StrengthTower, EventAttack, RaisesEventAttack),
    ];

    /// <summary>
    /// Used for living members who are not active, except heroes, whose rows count from here only
    /// once they are on the field.
    /// </summary>
    static readonly Line[] FromReserve =
    [
        new(Backup, Usual, (row, _, unit) => IsAlive(unit) && BattleParam.IsEnablePTAbility_Backup(row, unit), Apart: true),
        new(BackUpTargetStage, Usual, (row, _, unit) => BattleParam.IsTargetStage((int)row.param0) && unit.Matches(row.iParam0, row.flag)),
    ];

    // That the side has enough of the right members is these rows' own condition; here it is only asked who gains.
    static readonly Line[] Unions =
    [
        new(UnionJob, Usual, (row, _, unit) => unit.HasJob(row.iParam0) && (row.iParam0 & ~Members.FieldJobs(eCharaType.PLAYER)) == 0, BestOnly: true),
        new(UnionWeapon, Usual, (row, _, unit) => unit.HasWeapon(row.flag) && (row.flag & ~PlayerManager.Get()!.FieldWeaponType) == 0, BestOnly: true),
        new(UnionHome, Usual, (row, _, unit) => unit.MatchesAny(0, 0, row.param8), BestOnly: true),
        new(UnionCount, Usual, (row, _, unit) => unit.MatchesAny(row.iParam1, row.flag1, IsHomeOnField((int)row.param9) ? row.param9 : 0)),
        new(UnionNewGeneration, Usual, (row, _, unit) => BattleParam.IsOfNewGenerationUnion(row, unit), BestOnly: true),
    ];

    /// <summary>
    /// These two serve PartyUpRate and subGetPartyAbility_HeroicSetUp, whose rows stand in no
    /// table.
    /// </summary>
    static readonly FoldColumns PartyUpColumns = new(1, 2, 3), HeroColumns = new(1, 2, 3, 6, 7);

    /// <summary>The kinds that can change attack, move or defence, and those that can change criticals.</summary>
    public static readonly AbilityKinds s_paramUpAbilityList = KindsOf(FoldStat.Attack) | AbilityKinds.AbilityType2BitArray(PartyUp),
        s_criticalUpAbilityList = KindsOf(FoldStat.CriRate);

    /// <summary>
    /// The damage type only helps to choose the column, for lines such as HeroicElapsedTime that
    /// name a separate one for skills.
    /// </summary>
    public static float Of(BattleParam unit, FoldStat stat, eDamageType damageType = eDamageType.Normal)
    {
        var total = Neutral(stat);
        // The ability list tested here is the gate for every stat, criticals too. It is built from
        // the attack columns, so a kind that has no attack column in any line would be passed over
        // for members who hold nothing else from the list.
        foreach (var member in Members.Living(eCharaType.PLAYER))
            if (member._param.haveAbilityFlags(s_paramUpAbilityList))
                foreach (var line in member._isActive ? FromField : member._param.isHero ? [] : FromReserve)
                    total = Apply(total, line, member._param, unit, stat, damageType);
        // PartyUpRate answers 1 for "nothing", which is neutral only in a product, so stats that
        // are summed must skip it.
        if (!IsSum(stat))
            total *= PartyUpRate(unit, PartyUpColumns.Of(stat));
        // Only members on the field give unions, and each holder of a fitting row adds to the
        // total, so two holders count twice.
        foreach (var line in Unions)
            foreach (var member in Members.OnField(eCharaType.PLAYER))
                total = Apply(total, line, member._param, unit, stat, damageType);
        return Join(stat, total, subGetPartyAbility_HeroicSetUp(unit, stat));
    }

    /// <summary>
    /// A param0 of 1 lets the holder gain from its own row as well.
    /// </summary>
    public static bool ReachesByWeapon(skillParameter row, BattleParam holder, BattleParam unit) =>
        (holder != unit || (int)row.param0 == 1) && unit.HasWeapon(row.flag);

    /// <summary>
    /// Without a panel the left side is null, which equals no existing holder, so the row then
    /// gives nothing.
    /// </summary>
    public static bool ReachesWhileSelected(skillParameter row, BattleParam holder, BattleParam unit) =>
        InterfaceManager.Get()?._panelCharaInfo?.GetCurrentChara() == holder.myCharaBehavior && IsShared(row, holder, unit, row.param8);

    public static bool ReachesTheHealthy(skillParameter row, BattleParam holder, BattleParam unit) => IsAlive(unit) && unit.hpRate >= row.param0;

    /// <summary>Whether a row for a conquest, a raid or the tower is for this very battle, and for this unit.</summary>
    public static bool ReachesInEvent(skillParameter row, BattleParam holder, BattleParam unit)
    {
        // The kind must fit the mode of the battle: a raid row gives nothing in the tower. When
        // there is no raid, its id is null and the comparison is false.
        var isForThisBattle = (row.ability, DataManager.battle.lastMode) switch
        {
            (ToubatsuID, BattleMode.Conquest) => (int)row.param0 == DataManager.conquest.getCurrentSuicideId(),
            (RaidIDPlus, BattleMode.RaidBoss) => (int)row.param0 == DataManager.gameinfo.raid?.raid_id,
            (StrengthTower, BattleMode.Tower) => holder.ServesInTower(row, row.param1 != 0),
            _ => false,
        };
        // A param5 of 0 keeps the row to the holder. Otherwise the weapon flag is asked only when
        // no job is named, and param2 only for tower rows.
        return isForThisBattle && ((int)row.param5 == 0
            ? holder == unit
            : unit.Matches(row.iParam0, row.iParam0 == 0 ? row.flag : 0, row.ability == StrengthTower ? row.param2 : 0));
    }

    static float Apply(float total, Line line, BattleParam holder, BattleParam unit, FoldStat stat, eDamageType damageType)
    {
        // Once this test is passed, column is certain to hold a real column number for the stat.
        if (!holder.haveAbility(line.Kind) || line.Columns.Of(stat, damageType) is not (not None and var column))
            return total;
        // Only the holder's highest row is tried. If that one does not reach the unit, a lower row
        // that would have reached it is not used instead.
        var best = line.BestOnly ? holder.GetAbility_ParamN(line.Kind, column, high: true) : null;
        if (line.BestOnly)
            return best is not null && line.Reaches(best, holder, unit) ? Join(stat, total, best.GetParam(column)) : total;

        // An Apart line starts afresh and joins its result to the total at the end; if no row
        // reaches the unit, that result is neutral and changes nothing.
        var joined = line.Apart ? Neutral(stat) : total;
        foreach (var row in holder.GetAbilityList(line.Kind))
            if (line.Reaches(row, holder, unit))
                joined = Join(stat, joined, line.Times is null ? row.GetParam(column) : Neutral(stat) + line.Times(row, holder) * row.GetParam(column));
        // With Times, a value of 0.1 counted twice gives 1 + 2 * 0.1 = 1.2 for a factor and 0.2
        // for a sum, and a count of 0 changes nothing. Without Times, a factor's column must
        // already hold the full factor, such as 1.2.
        return line.Apart ? Join(stat, total, joined) : joined;
    }

    /// <summary>The unit's own row, once, when a comrade on the field has the same.</summary>
    static float PartyUpRate(BattleParam unit, int column)
    {
        // Each side offers only its highest PartyUp row for the column, and the two must have the
        // same skillid. The first match returns, so more comrades with the row add nothing.
        if (unit.GetAbility_ParamN(PartyUp, column, high: true) is { } own)
            foreach (var member in Members.OnField(eCharaType.PLAYER))
                if (member._param != unit && member._param.GetAbility_ParamN(PartyUp, column, high: true)?.skillid == own.skillid)
                    return own.GetParam(column);
        return 1;
    }

    /// <summary>A hero gives this by being in the party: also before entering, and after falling.</summary>
    static float subGetPartyAbility_HeroicSetUp(BattleParam unit, FoldStat stat)
    {
        var (total, party) = (Neutral(stat), Arena.Units(eCharaType.PLAYER));
        // Slots of the party can be null. The column is not tested for None here, so HeroColumns
        // must name one for each stat that Of is asked for.
        for (var i = 0; i < party.Count; i++)
            if (party[i] is var member && member != null && member._param.isHero && member._param.GetAbility(HeroicSetUp) is { } row
                && unit.Matches(row.iParam0, 0, row.param8))
                total = Join(stat, total, row.GetParam(HeroColumns.Of(stat)));
        return total;
    }

    /// <summary>
    /// Reads the three tables, so the fields built from it must stay below them.
    /// </summary>
    static AbilityKinds KindsOf(FoldStat stat) =>
        AbilityKinds.AbilityType2BitArray([HeroicSetUp, .. FromField.Concat(FromReserve).Concat(Unions)
            .Where(line => line.Columns.Of(stat) != None).Select(line => line.Kind)]);

    static bool IsAlive(BattleParam unit) => unit.myCharaBehavior.IsAlive;
    /// <summary>
    /// A code below 1 names no home and is turned down before its bits are asked for.
    /// </summary>
    static bool IsHomeOnField(int code) => code >= 1 && (BattleParam.BitsOf(code) & PlayerManager.Get()!.FieldHomeType) != 0;
    /// <summary>
    /// In a stat that is a factor, a param3 of 0 would wipe out the total, so such a row is left
    /// out.
    /// </summary>
    static bool RaisesEventAttack(skillParameter row, BattleParam holder, BattleParam unit) => row.param3 > 0 && ReachesInEvent(row, holder, unit);

    /// <summary>
    /// The unit that gains comes first and the holder second.
    /// </summary>
    static bool ReachesByCode(skillParameter row, BattleParam holder, BattleParam unit) =>
        BattleParam.IsAbilityTarget((int)row.param0, unit.myCharaBehavior, holder.myCharaBehavior);

    /// <summary>With a param0 of 0 the holder keeps the row to itself.</summary>
    static bool IsShared(skillParameter row, BattleParam holder, BattleParam unit, float home) =>
        (holder == unit || (int)row.param0 != 0) && unit.Matches(row.iParam0, row.flag, home);

    /// <summary>
    /// Full spans of param8 since the hero entered, at most param1 of them: with 10 and 3, a time
    /// of 25 gives 2 and a time of 45 gives 3. A param8 of 0 is caught before the division, and
    /// without a living hero on the field there are no steps.
    /// </summary>
    static float HeroSteps(skillParameter row, BattleParam holder) =>
        row.param8 > 0 && BattleManager.Get()?.GetHeroicChara(eCharaType.PLAYER) is { IsAlive: true, _isActive: true } hero
            ? Math.Max(Math.Min((int)(hero.GetHeroPassTime() / row.param8), (int)row.param1), 0)
            : 0;

    /// <summary>
    /// Counts the slots beyond the gauge's basic number. Two with a param6 of 1.5 count as 3; from
    /// three on it stays at 3 * param7. Without a gauge the difference is null and falls to the
    /// last case, 0.
    /// </summary>
    static float ExtraSlots(skillParameter row, BattleParam holder) => (Arena.Mana?._manaGageNowMaxNum - PanelManaGage._manaGageBasicNum) switch
    {
        1 => 1,
        2 => 2 * row.param6,
        > 2 => 3 * row.param7,
        _ => 0,
    };
}

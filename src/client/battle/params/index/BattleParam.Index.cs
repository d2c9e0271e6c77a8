/*
 * Answers which ability rows a unit has and which of them count now. setListSkill only stores the
 * rows; setupAbilityFlag then rebuilds _rowsByKind and _abilityHaveFlag from them, and until it
 * has run the queries answer for the earlier rows. The have queries look at presence alone, while
 * Find, GetAbility_ParamN and EnabledAbilities also put rows to IsEnableAbility.
 * AddAdditionalAbility and RemoveAdditionalAbility go through ChangeRows, which keeps the list and
 * the index in step.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// The unit's ability rows, sorted by kind so that a hit finds its few at once.
public sealed partial class BattleParam
{
    /// <summary>The most rows of one kind that count.</summary>
    public const int _abilityGetBufferSize = 64;

    static readonly AbilityKinds s_listSetupAlwaysAbility =
        AbilityKinds.AbilityType2BitArray(AlwaysLvUp, TargetStage, TargetEneset, TargetRaidID, Always, Always2, Always3);
    static readonly AbilityKinds s_addHealerParamAbilityList = AbilityKinds.AbilityType2BitArray(ChangeFormHeal, HeroOneHeal);
    static readonly AbilityKinds s_entryAbilityList = AbilityKinds.AbilityType2BitArray(EntryBarrier, EntrySkill, AutoSkill);
    static readonly AbilityKinds s_additionalAbilityList = AbilityKinds.AbilityType2BitArray(AddAbilityLowHP, StPartyAbility);
    static readonly AbilityKinds s_listPartyAbility = AbilityKinds.AbilityType2BitArray(ChainManaGet, BuddyKillUp, Awakening, HyperModeGauge, ChainManaGet2);

    // Replaced, never edited: a walk that is under way keeps the rows that it began with.
    public skillParameter[] _listSkill = [];
    /// <summary>
    /// An entry stays null until its kind has a row; RowsOf turns that into an empty array, so
    /// callers need no null check.
    /// </summary>
    readonly skillParameter[]?[] _rowsByKind = new skillParameter[AbilityKinds.ABILITY_TYPE_ENUM_ARRAY.Length][];
    AbilityKinds _abilityHaveFlag;

    public skillParameter[] getListSkill() => _listSkill;
    public void setListSkill(IEnumerable<skillParameter>? list) => _listSkill = [.. list ?? []];
    /// <summary>
    /// The cast turns a negative index into a huge number, so one comparison rejects both ends.
    /// </summary>
    public skillParameter? AtListSkill(int index) => (uint)index < _listSkill.Length ? _listSkill[index] : null;

    public void setupAbilityFlag()
    {
        // Rows are appended below, so without this a second call would list each of them twice and
        // keep those that were removed.
        Array.Clear(_rowsByKind);
        (_abilityHaveFlag, damageSE) = (default, "");
        foreach (var row in _listSkill)
        {
            // Appending builds a new array and leaves the old one whole, so a walk that holds it
            // is not disturbed. Rows keep their order from _listSkill, which decides what first
            // and last mean in the queries.
            if (AbilityKinds.AbilityType2FlagIndex(row.ability) is >= 0 and var index)
                _rowsByKind[index] = [.. _rowsByKind[index] ?? [], row];
            _abilityHaveFlag |= AbilityKinds.AbilityType2BitArray(row.ability);
            if (row is { ability: AddSound, str0: not "" })
                damageSE = row.str0;
        }
        IndexFolds();
    }

    /// <summary>Whatever the rows' conditions.</summary>
    public bool haveAbility(ABILITY_TYPE kind) => RowsOf(kind).Length > 0;
    public bool haveAbilitys(params ReadOnlySpan<ABILITY_TYPE> kinds) => haveAbilityFlags(AbilityKinds.AbilityType2BitArray(kinds));
    public bool haveAbilityFlags(in AbilityKinds kinds) => _abilityHaveFlag.Overlaps(kinds);

    public bool haveAddHealerParamAbility() => haveAbilityFlags(s_addHealerParamAbilityList);
    public bool haveEntryAbility() => haveAbilityFlags(s_entryAbilityList);
    public bool haveAdditionalAbility() => haveAbilityFlags(s_additionalAbilityList);
    public bool havePartyAbility() => haveAbilityFlags(s_listPartyAbility);
    public bool haveWaveBonusAbility() => haveAbility(WaveManaGet) || haveAbility(WaveManaGet2);

    /// <summary>
    /// Conditions are tested as the walk reaches each row, and without a target, so TargetCID,
    /// TargetCategory and FlagKiller rows do not come up here. Ask for those through GetAbility
    /// with a target.
    /// </summary>
    public EnabledAbilities GetAbilityList(ABILITY_TYPE kind) => new(this, RowsOf(kind));
    public ReadOnlySpan<skillParameter> GetAbilityListNotEnableCheck(ABILITY_TYPE kind) => RowsOf(kind);

    public skillParameter? GetAbility(ABILITY_TYPE kind, CharaBehavior? target = null) => Find(kind, target, -1, last: false);
    public skillParameter? GetAbilityLast(ABILITY_TYPE kind, CharaBehavior? target = null) => Find(kind, target, -1, last: true);
    /// <summary>
    /// The flag is used as a bit number, not as a mask: a value of 3 asks for rows whose flag has
    /// bit 3, which is worth 8.
    /// </summary>
    public skillParameter? GetAbility(ABILITY_TYPE kind, ATTACK_FLAG flag) => Find(kind, null, (int)flag, last: false);
    public skillParameter? GetAbilityLast(ABILITY_TYPE kind, ATTACK_FLAG flag) => Find(kind, null, (int)flag, last: true);

    /// <summary>The row with the highest value of a parameter (the last of equals), or with the lowest (the first of equals).</summary>
    public skillParameter? GetAbility_ParamN(ABILITY_TYPE kind, int param, bool high, CharaBehavior? target = null, int flagBit = -1)
    {
        // The comparison below reads as (row < best) != high. For values 5, 8, 8, 3 a high search
        // replaces best whenever the row is not lower and ends on the second 8; a low search
        // replaces it only when the row is lower and ends on 3.
        skillParameter? best = null;
        foreach (var row in RowsOf(kind))
            if (Passes(row, target, flagBit) && (best is null || row.GetParam(param) < best.GetParam(param) != high))
                best = row;
        return best;
    }

    /// <summary>That text of the last row that has it.</summary>
    public string? GetLastAbility_StrN(ABILITY_TYPE kind, int text)
    {
        string? last = null;
        foreach (var row in GetAbilityList(kind))
            if (row.GetStr(text) is { Length: > 0 } found)
                last = found;
        return last;
    }

    /// <summary>A row that joins during the battle counts in every query, but gets no timers or counters.</summary>
    public void AddAdditionalAbility(skillParameter? row)
    {
        if (row is not null && Array.IndexOf(_listSkill, row) < 0)
            ChangeRows([.. _listSkill, row]);
    }

    public void RemoveAdditionalAbility(skillParameter? row)
    {
        if (Array.IndexOf(_listSkill, row) is >= 0 and var at)
            ChangeRows([.. _listSkill[..at], .. _listSkill[(at + 1)..]]);
    }

    /// <summary>Puts each row's sub-abilities behind it. Theirs are not followed.</summary>
    public static void addSubAbility(ref List<skillParameter> list) =>
        list = [.. list.SelectMany(row => ValidRows(row.sub).Prepend(row))];

    static skillParameter? ValidRow(int id) => id != 0 && DataManager.skill.get(id) is { ability: not NONE } row ? row : null;
    /// <summary>
    /// ValidRow gives null for id 0, for an unknown id and for a row of kind NONE, and OfType drops
    /// those nulls.
    /// </summary>
    static IEnumerable<skillParameter> ValidRows(IEnumerable<int>? ids) => (ids ?? []).Select(ValidRow).OfType<skillParameter>();

    /// <summary>
    /// The order matters: setupAbilityFlag reads _listSkill, and ability_upskilling should find the
    /// index already rebuilt.
    /// </summary>
    void ChangeRows(skillParameter[] rows)
    {
        _listSkill = rows;
        setupAbilityFlag();
        ability_upskilling(0);
    }

    skillParameter[] RowsOf(ABILITY_TYPE kind) => (AbilityKinds.AbilityType2FlagIndex(kind) is >= 0 and var index ? _rowsByKind[index] : null) ?? [];

    /// <summary>
    /// A negative flagBit skips the flag test. The flag goes first because it is cheaper than a
    /// condition that may have to walk the field.
    /// </summary>
    bool Passes(skillParameter row, CharaBehavior? target, int flagBit) =>
        (flagBit < 0 || (row.flag >> flagBit & 1) != 0) && IsEnableAbility(row, target);

    /// <summary>
    /// Stops at the first row that passes, from the end if last is set: with three rows it then
    /// tries indexes 2, 1 and 0.
    /// </summary>
    skillParameter? Find(ABILITY_TYPE kind, CharaBehavior? target, int flagBit, bool last)
    {
        var rows = RowsOf(kind);
        for (var i = 0; i < rows.Length; i++)
            if (rows[last ? rows.Length - 1 - i : i] is var row && Passes(row, target, flagBit))
                return row;
        return null;
    }
}

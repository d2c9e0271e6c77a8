/*
 * Counts what happens in a battle and writes it as one JSON text. Mission_CountJobWeapon notes the
 * party, and the other Mission methods are called as things happen: they raise a counter, add to a
 * list or overwrite a last value. Skills and whole patterns are both reduced to marks that
 * CountSkill adds up. makeMissionBattle reads all this at the end, turns the lists into counts per
 * key, and changes nothing itself.
 */
namespace Veylorn;

// What the player and the party did, for the server to judge missions by. The fields are named after the keys that it knows.
public sealed partial class BattleManager
{
    /// <summary>
    /// Jobs 0 to 4 have a key in the report; others are noted but not written.
    /// </summary>
    const int CountedJobs = 5;
    /// <summary>
    /// The kinds have gaps, so this list serves both as the test and as the keys of the report.
    /// </summary>
    static readonly int[] CountedWeapons = [0, 1, 2, 3, 4, 5, 8, 9, 10];

    readonly List<int> _Mission_CIDList = [], _Mission_SIDList = [], _Mission_FIDList = [], _Mission_HIDList = [];
    /// <summary>
    /// Raw values, one entry per event or unit; they are counted per key when the report is
    /// written.
    /// </summary>
    readonly List<int> _Mission_uh = [], _Mission_job = [], _Mission_weapon = [], _Mission_sc = [], _Mission_um = [];
    /// <summary>Skills that attack, heal, dance, put up a barrier and buff.</summary>
    int _Mission_at, _Mission_he, _Mission_da, _Mission_ba, _Mission_bu;
    int _Mission_tp, _Mission_stp, _Mission_auto, _Mission_gma, _Mission_ms, _Mission_gmr, _Mission_gmp, _Mission_md, _Mission_sdmg, _Mission_udj;
    /// <summary>
    /// -1 means that no counted job or weapon has been noted for the finish.
    /// </summary>
    int _Mission_fj = -1, _Mission_fw = -1, _Mission_fo, _Mission_mlv, _Mission_mbl, _Mission_es;

    public void Mission_incTapCount() => _Mission_tp++;
    public void Mission_incPauseCount() => _Mission_stp++;
    public void Mission_setAuto() => _Mission_auto = 1;
    public void Mission_incManaSum() => _Mission_gma++;
    public void Mission_incManaSlot() => _Mission_ms++;
    public void Mission_sumManaSlot(int count) => _Mission_gmr += count;
    public void Mission_incManaTofla() => _Mission_gmp++;
    /// <summary>
    /// Keeps the greatest single hit and the sum of them all. The sum goes through
    /// SaturationUtils.Add, because a plain addition could overflow an int.
    /// </summary>
    public void Mission_damageValue(int damage) => (_Mission_md, _Mission_sdmg) = (Math.Max(_Mission_md, damage), SaturationUtils.Add(_Mission_sdmg, damage));
    /// <param name="chain">The skill's place in its chain, from 0.</param>
    public void Mission_countChain(int chain) => _Mission_sc.Add(chain);
    /// <summary>
    /// The cast turns a negative number into a huge one, so a single comparison checks both ends: 3
    /// stays 3, while 5 and -2 become -1. A later call replaces the value.
    /// </summary>
    public void Mission_FinishJob(JOB_TYPE job) => _Mission_fj = (uint)job < CountedJobs ? (int)job : -1;
    public void Mission_FinishWeapon(WeaponKind kind) => _Mission_fw = CountedWeapons.Contains((int)kind) ? (int)kind : -1;
    public void Mission_FinishPoison(bool isPoison) => _Mission_fo = isPoison ? 1 : 0;

    public void Mission_execSkill(SKILL_TYPE type, int skillAbility, int cost, bool isDenju, bool isBuddy) =>
        CountSkill(SkillMarksTable.Of(type, skillAbility), cost, isDenju, isBuddy);

    /// <summary>A pattern counts once, as all that its steps are.</summary>
    public void Mission_execSkillPattern(CharaBehavior unit, BattleBossPattern pattern, int cost, bool isDenju, bool isBuddy)
    {
        // An empty pattern counts nothing at all, neither its cost nor isDenju.
        if (pattern.getListBattleBossSkill().IsEmpty)
            return;
        // Marks are joined, not added up: two attacking steps and a healing one raise _Mission_at
        // by 1 and _Mission_he by 1.
        var marks = SkillMarks.None;
        foreach (var step in pattern.getListBattleBossSkill())
            if (step.skillid != 0 && step.skillid0 != (int)SKILL_TYPE.NONE)
                marks |= SkillMarksTable.Of((SKILL_TYPE)step.skillid0, step.s_ability);
        // The pattern's own cost goes before the given one only if it has a name and the cost is
        // above 0.
        CountSkill(marks, pattern is { skillname.Length: > 0, skillcost: > 0 } ? pattern.skillcost : cost, isDenju, isBuddy);
    }

    /// <summary>Notes of whom the party consists at the start.</summary>
    void Mission_CountJobWeapon()
    {
        foreach (var param in _aChara_Player.Select(static unit => unit._param))
        {
            _Mission_job.Add((int)param.jobType);
            // The weapon the unit carries goes before the table's; if neither is there, the unit
            // adds no weapon.
            if ((param.WeaponParam ?? DataManager.weapon.get(param.weaponID)) is { } weapon)
                _Mission_weapon.Add((int)weapon.type);
            _Mission_uh.Add(DataManager.chara.get(param.cid)?.home ?? 0);
            // Helpers and friends count towards jobs, weapons and homes, but leave here, so they
            // don't raise the highest level or favour and stand in a list of their own.
            if (param.isHelper || param.isFriend)
            {
                _Mission_FIDList.Add(param.cid);
                continue;
            }
            (param.isHero ? _Mission_HIDList : _Mission_CIDList).Add(param.cid);
            // Runs in step with _Mission_CIDList: the entry at an index there belongs to the
            // supporter at the same index here.
            if (!param.isHero)
                _Mission_SIDList.Add(param.supporterCID);
            _Mission_mlv = Math.Max(_Mission_mlv, param.lv);
            _Mission_mbl = Math.Max(_Mission_mbl, DataManager.charaFavorLv.GetCharaFavorLv(param.cid));
        }
    }

    public string makeMissionBattle()
    {
        // May be null, and then the three bf_ keys are 0.
        var rule = Entry.rule;
        return JsonObject(
            ("cid", JsonList(_Mission_CIDList)), ("sid", JsonList(_Mission_SIDList)), ("fid", JsonList(_Mission_FIDList)), ("hrid", JsonList(_Mission_HIDList)),
            ("ms", _Mission_ms), ("md", _Mission_md), ("sc", Tally(_Mission_sc, Enumerable.Range(0, Constants.MAX_SKILL_CHAIN))), ("es", _Mission_es),
            ("at", _Mission_at), ("he", _Mission_he), ("da", _Mission_da), ("ba", _Mission_ba), ("bu", _Mission_bu),
            ("job", Tally(_Mission_job, Enumerable.Range(0, CountedJobs))), ("weapon", Tally(_Mission_weapon, CountedWeapons)),
            ("box", _treasureNum), ("um", Tally(_Mission_um, [1, 2, 3])), ("fj", _Mission_fj), ("fw", _Mission_fw), ("fo", _Mission_fo),
            ("mlv", _Mission_mlv), ("mbl", _Mission_mbl), ("udj", _Mission_udj), ("sdmg", _Mission_sdmg), ("tp", _Mission_tp),
            ("gma", _Mission_gma), ("gmr", _Mission_gmr), ("gmp", _Mission_gmp), ("stp", _Mission_stp), ("auto", _Mission_auto),
            ("uh", Tally(_Mission_uh, _Mission_uh.Distinct())), ("cc", _nNumTry + 1),
            ("bf_atk", IsSet(rule?.limited_atk_rate)), ("bf_hp", IsSet(rule?.limited_hp_val)), ("bf_spd", IsSet(rule?.limited_spd_rate)));

        static int IsSet(float? value) => value is null or 0 ? 0 : 1;
        // Every key is written, even with 0, and values without a key are dropped: 1, 1, 3 and 7
        // over the keys 1 to 3 give {"1":2,"2":0,"3":1}. The text goes into the outer object
        // without quotes, as a nested object.
        static string Tally(List<int> seen, IEnumerable<int> keys) => JsonObject([.. keys.Select(key => ($"{key}", (object)seen.Count(one => one == key)))]);
    }

    /// <summary>
    /// One call stands for one use, though it may raise several of the five counters.
    /// </summary>
    void CountSkill(SkillMarks marks, int cost, bool isDenju, bool isBuddy)
    {
        _Mission_at += Counts(SkillMarks.Attack);
        _Mission_he += Counts(SkillMarks.Heal);
        _Mission_da += Counts(SkillMarks.Dance);
        _Mission_ba += Counts(SkillMarks.Barrier);
        _Mission_bu += Counts(SkillMarks.Buff);
        if (isDenju)
            _Mission_udj++;
        // What a buddy's skill costs is not noted, though its marks count like any other.
        if (!isBuddy)
            _Mission_um.Add(cost);

        int Counts(SkillMarks mark) => marks.HasFlag(mark) ? 1 : 0;
    }

    // Written by hand: the server expects this order of keys, and no blanks.
    static string JsonObject(params (string Key, object Value)[] entries) =>
        "{" + string.Join(',', entries.Select(static entry => FormattableString.Invariant($"\"{entry.Key}\":{entry.Value}"))) + "}";

    /// <summary>
    /// Items are written without quotes or escapes, so it suits numbers but not text.
    /// </summary>
    static string JsonList<T>(IEnumerable<T> items) => $"[{string.Join(',', items)}]";
}

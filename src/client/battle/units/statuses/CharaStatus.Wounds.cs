/*
 * Keeps the wounds of one unit and lets them run out. Poison and crack-up are two Ticks filled by
 * SetTicks with count, damage and rhythm; Ticks.Update then deals their damage by itself. SetCurse
 * and SetWeakPoint add to lists whose totals are read through the getters. UpdateParameter drives
 * ticks and weak points with the time step while a battle is fought, whereas curses know no time
 * and lose a hit with each call of decCurse.
 */
using static Veylorn.ATTACK_FLAG;

namespace Veylorn;

// Statuses that cost HP: poison and crack-up by themselves, curses and weak points with every hit.
public sealed partial class CharaStatus
{
    sealed class Ticks(ATTACK_FLAG status, eStatusType word, ATTACK_FLAG mark)
    {
        public readonly ATTACK_FLAG Status = status;
        public readonly eStatusType Word = word;
        public int Num, Damage;
        public float Time, Interval;

        public void Update(CharaBehavior unit, float dt)
        {
            if (Num <= 0)
                return;
            // Brings at most one hit per call, and the next wait starts afresh: with 0.01 left and
            // a step of 0.03, the 0.02 too much are dropped.
            Time -= dt;
            if (Time > 0)
                return;
            // Num is read again after the hit. Should the hit itself end the status and set Num to
            // 0, Math.Max keeps it from going to -1.
            CharaBehavior.AttackOther(eDamageType.Force, unit, Damage, 0, mark.Bit());
            (Time, Num) = (Interval, Math.Max(0, Num - 1));
        }
    }

    readonly record struct CurseData(int Num, int Damage);

    /// <param name="Time">Below 0 for no end.</param>
    readonly record struct WeakPoint(CharaBehavior? Chara, int AbilityId, float Time, float Rate);

    readonly Ticks _poison = new(POISON, eStatusType.Poison, ISPOISON), _crackup = new(CRACKUP, eStatusType.Crackup, ISCRACKUP);
    readonly List<CurseData> _curseList = [];
    readonly List<WeakPoint> _weakFireParamList = [], _weakIceParamList = [];

    public bool isPoison => _poison.Num > 0;
    public bool isCrackup => _crackup.Num > 0;
    public bool isCurse => _curseList.Count > 0;
    public bool isWeakFire => _weakFireParamList.Count > 0;
    public bool isWeakIce => _weakIceParamList.Count > 0;

    /// <summary>
    /// Sums up the hits of all curses, while getCurseMaxNum tells after how many calls of decCurse
    /// the last one is gone. Curses of 3 and 5 hits give 8 here and 5 there.
    /// </summary>
    public int getCurseNum() => _curseList.Sum(static curse => curse.Num);
    public int getCurseMaxNum() => isCurse ? _curseList.Max(static curse => curse.Num) : 0;
    /// <summary>
    /// Added up as long because Sum over int throws on overflow: two curses of 2,000,000,000 make
    /// 4,000,000,000 before the cast.
    /// </summary>
    public int getCurseDamage() => SaturationUtils.CastToInt(_curseList.Sum(static curse => (long)curse.Damage));
    public float GetFireWeakRate() => HighestRate(_weakFireParamList);
    public float GetIceWeakRate() => HighestRate(_weakIceParamList);
    public int GetAddWeakFlag() => (isWeakFire ? WEAK_FLAG.FIRE.Bit() : 0) | (isWeakIce ? WEAK_FLAG.ICE.Bit() : 0);

    /// <summary>So many ticks of that share of the full HP, one after each <paramref name="time"/>.</summary>
    public void SetPoison(CharaBehavior? attacker, int num, float dmgRate, float time, long resistFlag, bool forceEffect) =>
        SetTicks(_poison, attacker, num, dmgRate, time, resistFlag, forceEffect);

    public void SetCrackup(CharaBehavior? attacker, int num, float dmgRate, float time, long resistFlag, bool forceEffect) =>
        SetTicks(_crackup, attacker, num, dmgRate, time, resistFlag, forceEffect);

    /// <summary>Adds its damage to so many hits. Curses stack; a count of 0 lifts them all.</summary>
    public void SetCurse(CharaBehavior? attacker, int num, float damage, long resistFlag)
    {
        if (num < 1)
        {
            _curseList.Clear();
            return;
        }
        if (!resistFlag.Has(CURSE))
        {
            _myBehavior.AttachEffect(SickEffect);
            var rates = getAbilityFlagAdvanceParam(CURSE, attacker);
            // With a Num rate of 2, 3 hits become 6; a damage of 0.4 at rates of 1 is raised to 1.
            _curseList.Add(new(AtLeastOne(num * rates.Num), AtLeastOne(damage * rates.Damage * getAbilityLowStatusTimeRate(CURSE))));
            checkAbilityBadStatusFlag(CURSE);
        }
        Say(eStatusType.Curse, resistFlag.Has(CURSE));
    }

    /// <param name="bMulti">It adds to one of the same attacker and ability instead of replacing it.</param>
    public void SetWeakPoint(CharaBehavior? attacker, int abilityId, WEAK_FLAG flag, float time, float rate, long resistFlag, bool bMulti)
    {
        if (Constants.GetWeakFlagByAttackFlag(resistFlag, flag))
            return;
        if (flag is WEAK_FLAG.FIRE or WEAK_FLAG.ICE)
        {
            var (points, word) = flag == WEAK_FLAG.FIRE ? (_weakFireParamList, eStatusType.WeakFire) : (_weakIceParamList, eStatusType.WeakIce);
            BatStatusParam_Add(points, new(attacker, abilityId, time, rate), bMulti);
            Say(word);
        }
        _myBehavior.AttachEffect(SickEffect);
    }

    internal void decCurse()
    {
        // Each curse loses one hit, not just the newest. Going backwards keeps the indexes right
        // after RemoveAt, and the struct must be written back whole.
        for (var i = _curseList.Count - 1; i >= 0; i--)
            if (_curseList[i].Num <= 1)
                _curseList.RemoveAt(i);
            else
                _curseList[i] = _curseList[i] with { Num = _curseList[i].Num - 1 };
    }

    static int AtLeastOne(float value) => Math.Max(1, SaturationUtils.CastToInt(value));

    static float HighestRate(List<WeakPoint> points)
    {
        var rate = 0f;
        foreach (var point in points)
            rate = Math.Max(rate, point.Rate);
        return rate;
    }

    static void BatStatusParam_Add(List<WeakPoint> points, WeakPoint point, bool multi)
    {
        // Replacing needs an ability id other than 0 and an attacker to compare; without them the
        // point is added beside the others. Only the first match goes.
        if (!multi && point.AbilityId != 0 && point.Chara && points.FindIndex(old => old.Chara == point.Chara && old.AbilityId == point.AbilityId) is >= 0 and var at)
            points.RemoveAt(at);
        points.Add(point);
    }

    static void BatStatusParam_Update(List<WeakPoint> points, float dt)
    {
        // Compares before it subtracts, since a time that fell below 0 would count as endless. At
        // a step of 0.03, 0.05 becomes 0.02, 0.02 is removed and -1 stays.
        for (var i = points.Count - 1; i >= 0; i--)
            if (points[i].Time > dt)
                points[i] = points[i] with { Time = points[i].Time - dt };
            else if (points[i].Time >= 0)
                points.RemoveAt(i);
    }

    /// <summary>On a unit that has it already the count is replaced, the greater damage holds, and the rhythm goes on.</summary>
    void SetTicks(Ticks ticks, CharaBehavior? attacker, int num, float dmgRate, float time, long resistFlag, bool forceEffect)
    {
        // Ends the status before resistance is asked. A time of 0 or less would hit in every step.
        if (num < 1 || time <= 0)
        {
            ticks.Num = 0;
            checkAbilityBadStatusFlag(ticks.Status);
            return;
        }
        var (isNew, resisted) = (ticks.Num < 1, resistFlag.Has(ticks.Status));
        if (forceEffect || isNew)
        {
            if (!resisted)
                _myBehavior.AttachEffect(SickEffect);
            Say(ticks.Word, resisted);
        }
        if (resisted)
            return;
        var rates = getAbilityFlagAdvanceParam(ticks.Status, attacker);
        // Damage goes back to 0 so that a run that is over can't win the comparison below.
        if (isNew)
            (ticks.Time, ticks.Interval, ticks.Damage) = (time, time, 0);
        // At rates of 1, a dmgRate of 0.25 and 2000 HP make 500 a tick; a later 0.125 leaves the
        // 500 in place but still sets the count.
        ticks.Damage = Math.Max(ticks.Damage, AtLeastOne(rates.Damage * getAbilityLowStatusTimeRate(ticks.Status) * dmgRate * Param.hpMax));
        ticks.Num = AtLeastOne(num * rates.Num);
        checkAbilityBadStatusFlag(ticks.Status);
    }

    void ResetStatus_BatStatus()
    {
        _weakFireParamList.Clear();
        _weakIceParamList.Clear();
    }

    void BatStatusUpdate(float dt)
    {
        _healRevTime = Math.Max(0, _healRevTime - dt);
        _healCutTime = Math.Max(0, _healCutTime - dt);
        BatStatusParam_Update(_weakFireParamList, dt);
        BatStatusParam_Update(_weakIceParamList, dt);
    }
}

/*
 * Holds the supports of one slot and the limited totals drawn from them. Each entry knows its
 * source, its changes and what ends it: time, a status or its Alive. ParamsUpdate works the totals
 * out anew from the whole list, and Refresh, Clear and the removals call it; nothing here adds an
 * entry, so whoever adds to _supportList must call it too. SupportUpdate, run by CharaStatus in
 * every fighting step, drops what has ended.
 */
namespace Veylorn;

/// <summary>A slot of supports whose values add up, within limits.</summary>
/// <param name="leastDefense">The smallest share of damage that the slot lets through.</param>
public sealed class SupportType2CtrlData(float leastDefense)
{
    internal sealed class SupportData2
    {
        public SupportSource Source;
        public TimePowerUpData Data;
        /// <summary>Below 0 for no end.</summary>
        public float Time;
        /// <summary>It lasts while the unit has any of these statuses; 0 for no such tie.</summary>
        public long BadStatus;
        public CharaStatus.SupportAliveFuncter? Alive;
    }

    internal readonly List<SupportData2> _supportList = new(10);

    /// <summary>The totals.</summary>
    public readonly TimePowerUpData _supprotTimePowerUp = new() { _attack = 1, _attackNormal = 1, _attackSkill = 1, _move = 1, _defense = 1, _atkSpeedUp = 1 };

    public TimePowerUpData? GetSupport(CharaBehavior? supportChara, SKILL_TYPE supportSkill)
    {
        foreach (var entry in _supportList)
            if (entry.Source.Is(supportChara, supportSkill))
                return entry.Data;
        return null;
    }

    /// <summary>
    /// Two supports without a row count as the same, since null equals null.
    /// </summary>
    public bool CheckSame(TimePowerUpData data)
    {
        foreach (var entry in _supportList)
            if (entry.Data._sparam == data._sparam)
                return true;
        return false;
    }

    public void RemoveSupportForSkill(CharaBehavior? supportChara, SKILL_TYPE supportSkill)
    {
        if (_supportList.RemoveAll(entry => entry.Source.Is(supportChara, supportSkill)) > 0)
            ParamsUpdate();
    }

    /// <summary>Gives the support of that source new values and a new time; false when there is none.</summary>
    internal bool Refresh(SupportSource source, TimePowerUpData data, float time)
    {
        foreach (var entry in _supportList)
            if (entry.Source == source)
            {
                (entry.Data, entry.Time) = (data, time);
                ParamsUpdate();
                return true;
            }
        return false;
    }

    internal void Clear()
    {
        _supportList.Clear();
        ParamsUpdate();
    }

    internal void SupportUpdate(CharaStatus status, float dt)
    {
        var count = _supportList.Count;
        for (var i = count - 1; i >= 0; i--)
        {
            var entry = _supportList[i];
            // A time of 0 or below isn't counted down, so only the status or Alive ends such an
            // entry here.
            if ((entry.Time > 0 && (entry.Time -= dt) <= 0) || status.HasOutlived(entry.BadStatus) || entry.Alive?.IsAlive() == false)
                _supportList.RemoveAt(i);
        }
        // The values of those that stay haven't changed, so without a removal the totals still
        // hold.
        if (_supportList.Count != count)
            ParamsUpdate();
    }

    /// <summary>
    /// Limits the sum, not the entries: attack changes of 0.7 and 0.6 make 2.3, given as 2, and
    /// once the 0.7 ends the result is 1.6. The same totals object is refilled, so references to it
    /// stay good. Its own _attack remains 1, being counted into the normal and skill attack.
    /// </summary>
    public void ParamsUpdate()
    {
        var sum = _supprotTimePowerUp;
        sum._attackNormal = Math.Clamp(Sum(1, static data => data._attack + data._attackNormal), 0.5f, 2);
        sum._attackSkill = Math.Clamp(Sum(1, static data => data._attack + data._attackSkill), 0.5f, 2);
        sum._move = Math.Clamp(Sum(1, static data => data._move), 0.5f, 1.5f);
        // leastDefense must not be above 2, or Math.Clamp throws.
        sum._defense = Math.Clamp(Sum(1, static data => data._defense), leastDefense, 2);
        sum._critical = Math.Clamp(Sum(0, static data => data._critical), 0, 0.5f);
        sum._criticalDmgRate = Math.Clamp(Sum(0, static data => data._criticalDmgRate), -1.5f, 1);
        sum._atkSpeedUp = Math.Clamp(Sum(1, static data => data._atkSpeedUp), 0.5f, 2);
        sum._nearAtkRange = Sum(0, static data => data._nearAtkRange);
        sum._flagUp = sum._powupFlag = 0;
        foreach (var entry in _supportList)
        {
            sum._flagUp |= entry.Data._flagUp;
            sum._powupFlag |= entry.Data._powupFlag;
        }
    }

    float Sum(float sum, Func<TimePowerUpData, float> value)
    {
        foreach (var entry in _supportList)
            sum += value(entry.Data);
        return sum;
    }
}

/*
 * Holds the list of orbs, the size of the row and the place of each slot. Changes to the list or
 * the size only note the lowest slot affected through Unsort; OnFrame then sends the orbs to their
 * slots once, however many changes came before it. The same pass refreshes the spending marks for
 * the unit on the info panel. List index 0 is the oldest orb, and the counting methods work on the
 * flag words of the orbs.
 */
using System.Numerics;
using static Veylorn.ELEMENT_TYPE;

namespace Veylorn;

/// <summary>The row of mana orbs that skills are paid with. The oldest stands rightmost.</summary>
public sealed partial class PanelManaGage : Component
{
    public const int _manaGageBasicNum = 8, _manaGageMaxNum = 11, _manaGageMinNum = 1;

    /// <summary>
    /// JobManaMask holds every element bit below MAX except scrap, so special orbs count as well.
    /// </summary>
    const int SlotWidth = 54, PlateMargin = 28, ScrapBit = 1 << (int)SCRAP, JobManaMask = (1 << (int)MAX) - 1 - ScrapBit;
    const float FlightGap = 0.3f;

    [Ui] SceneObject _nullManaIcon, _nullManaGageObj, _manaLeftBasePos, _manaStartPlace;
    [Ui] public Widget _gageBasePlate;
    [Ui] SceneObject[] _manaBaseList;

    public int _manaGageNowMaxNum = _manaGageBasicNum;

    readonly List<ManaIcon> _manaList = new(_manaGageMaxNum);
    /// <summary>
    /// Collects changes for the battle start and does nothing until InitManaGageMaxNum. It may
    /// leave the allowed range, since SettingManaGage clamps it.
    /// </summary>
    int _manaGageReqMaxNum = _manaGageBasicNum;

    /// <summary>The first orb that has not been sent to its present slot; none when all have.</summary>
    int? _firstUnsorted;
    Vector3 _manaGageDefPos;
    float _shakeTime, _shakeTimeMax, _shakePower;

    /// <summary>The clock that keeps all pulsing orbs in step.</summary>
    public float ManaAnimTimer { get; private set; }

    public float DefaultZ => _defaultPos.Z;

    /// <summary>Where orbs appear that come from nowhere on the field.</summary>
    Vector3 _defaultPos => _manaStartPlace.Position;

    protected override void OnCreate()
    {
        // The resting place has to be read before any shake moves the row.
        _manaGageDefPos = _nullManaGageObj.LocalPosition;
        SettingManaGage(_manaGageNowMaxNum);
    }

    public void SettingManaGage(int num)
    {
        _manaGageNowMaxNum = Math.Clamp(num, _manaGageMinNum, _manaGageMaxNum);
        // Eight slots give 8 * 54 + 28 = 460.
        _gageBasePlate.Width = _manaGageNowMaxNum * SlotWidth + PlateMargin;
        for (var i = 0; i < _manaBaseList.Length; i++)
            _manaBaseList[i].Active = i < _manaGageNowMaxNum;
        // A longer row would reach under the unit panel.
        var scale = Math.Min(1, (float)_manaGageBasicNum / _manaGageNowMaxNum);
        // Eleven slots shrink to 8/11, so their 594 units take the 432 of eight. Rows of eight or
        // fewer keep full size.
        _nullManaGageObj.LocalScale = new(scale, scale, 1);
        // Slot positions count from the right end, so a new size moves every orb.
        Unsort(0);
    }

    public void AddManaGageMaxNum_BattleStart() => _manaGageReqMaxNum++;
    public void SubManaGageMaxNum_BattleStart() => _manaGageReqMaxNum--;
    public void InitManaGageMaxNum() => SettingManaGage(_manaGageReqMaxNum);
    public int GetMaxManaNum() => _manaGageNowMaxNum;
    /// <summary>
    /// SettingManaGage drops no orbs, so a shrunken row can hold more than its size.
    /// </summary>
    public bool IsFull => _manaList.Count >= _manaGageNowMaxNum;
    public void dispManaGage(bool show) => _nullManaGageObj.Active = show;

    /// <summary>
    /// In a row of eight, index 0 lies 7 * 54 = 378 right of the base and index 7 on it.
    /// </summary>
    public Vector3 GetManaPos(int index) => _manaLeftBasePos.LocalPosition + new Vector3((_manaGageNowMaxNum - 1 - index) * SlotWidth, 0, 0);

    public int GetCurrentManaNum() => _manaList.Count;
    public int GetCurrentJobManaNum() => GetCurrentManaNum(JobManaMask);
    public int GetCurrentScrapManaNum() => Count(SCRAP);
    public int GetCurrentTenmaManaNum() => Count(TENMA);
    public int GetCurrentMajinManaNum() => Count(MAJIN);
    public int GetCurrentBoostManaNum() => _manaList.Count(static orb => orb.IsBoostMana());
    /// <summary>
    /// The cast to int? makes Min return null instead of throwing when no orb is boosted; the
    /// result is then 0. Special orbs count as one colour.
    /// </summary>
    public int GetCurrentBoostManaColorMin() => _manaList.Where(static orb => orb.IsBoostMana()).Min(static orb => (int?)orb.getManaFlagNum()) ?? 0;
    public int GetManaType(int index) => _manaList[index]._ManasFlag;
    public bool HasTenmaNatureMana() => Count(TENMA) + Count(NATURE) > 0;

    /// <summary>
    /// An orb counts once however many bits match, but a blue and green orb counts in both single
    /// colours, so sums over colours can exceed the row.
    /// </summary>
    public int GetCurrentManaNum(int mask)
    {
        var count = 0;
        foreach (var orb in _manaList)
            if ((orb._ManasFlag & mask) != 0)
                count++;
        return count;
    }

    public bool HasBoostMana(ELEMENT_TYPE type)
    {
        foreach (var orb in _manaList)
            if (orb.IsBoostMana() && orb.isElementType(type))
                return true;
        return false;
    }

    int Count(ELEMENT_TYPE type) => GetCurrentManaNum(1 << (int)type);

    /// <summary>Whether there are so many orbs of each job's colour, or so many in all when no job is named.</summary>
    public bool isCurrentManaJob_and(int jobFlag, int num) => jobFlag == 0 ? _manaList.Count >= num : JobsWith(jobFlag, num) == (jobFlag & AllJobs);

    /// <summary>
    /// With num 2 and both jobs 0 and 1 named, 3 orbs for job 0 and 1 for job 1 satisfy this test
    /// but not the one for all jobs.
    /// </summary>
    public bool isCurrentManaJob_or(int jobFlag, int num) => jobFlag == 0 ? _manaList.Count >= num : JobsWith(jobFlag, num) != 0;

    const int Jobs = 5, AllJobs = (1 << Jobs) - 1;

    /// <summary>Those of the jobs that have so many orbs.</summary>
    int JobsWith(int jobFlag, int num)
    {
        var found = 0;
        for (var job = 0; job < Jobs; job++)
            if (Count(Constants.GetJobMana((JOB_TYPE)job)) >= num)
                found |= 1 << job;
        return found & jobFlag;
    }

    public void shakeManaPanel(float time, float power) => (_shakeTime, _shakeTimeMax, _shakePower) = (time, time, power);

    protected override void OnFrame()
    {
        ManaAnimTimer += Time.Delta;
        // Stands before the shake, whose early return would skip it.
        if (_firstUnsorted is { } first)
            SortIcons(first);
        if (_shakeTime <= 0)
            return;
        // Falls from 1 to 0. The last step gives exactly 0, which puts the row back at rest; the
        // check above also keeps a shake of zero length from dividing by zero.
        var left = Math.Max(0, _shakeTime -= Time.Delta) / _shakeTimeMax;
        _nullManaGageObj.LocalY = _manaGageDefPos.Y + left * MathF.Sin(left * 7 * MathF.Tau) * _shakePower;
    }

    /// <summary>
    /// Keeps the lowest index: after 5, a call with 2 gives 2 and one with 6 changes nothing. Orbs
    /// before it stay where they are.
    /// </summary>
    void Unsort(int index) => _firstUnsorted = Math.Min(index, _firstUnsorted ?? index);

    void SortIcons(int first)
    {
        // Cleared first, so a change made during this pass asks for another.
        _firstUnsorted = null;
        var wait = 0f;
        for (var i = first; i < _manaList.Count; i++)
        {
            _manaList[i].MoveTo(GetManaPos(i), i, wait);
            // Only orbs in flight delay those after them, so new orbs arrive one by one while a
            // mere shift costs no time.
            if (_manaList[i].IsMoveAnim())
                wait += FlightGap;
        }
        if (InterfaceManager.Get()?._panelCharaInfo is not { } panel || !panel.IsPanelIn() || panel.GetCurrentChara() is not { } unit)
            return;
        panel.checkManaAbility(this);
        if (IsExistEnoughMana(unit, panel.GetSpSkillMana(), panel.GetSpSkillManaNum()))
            SetActiveEffect(unit, panel.GetSpSkillMana(), panel.GetSpSkillManaNum());
    }

    /// <summary>Takes an orb off the row; its end is the caller's matter.</summary>
    ManaIcon TakeOut(int index)
    {
        var orb = _manaList[index];
        _manaList.RemoveAt(index);
        // The orbs behind have each moved down one index, so sorting starts at the gap.
        Unsort(index);
        return orb;
    }
}

/*
 * Presents the old weapon, then counts the new one's gauges up. ShowOld collects values and limits
 * of both, marks what has risen and returns the name for the result's logo. ShowNew fixes the
 * number of steps, and OnFrame takes them through SetGauges until _animateCnt reaches _animateNum.
 * ShowOld has to run first, because ShowNew and SetGauges read the arrays it fills.
 */
namespace Veylorn;

/// <summary>A weapon has been strengthened, has evolved or has got its runes: its three gauges count up from what they were.</summary>
public sealed class PanelWeaponEffect : WeaponResultEffect
{
    const float GaugeWidth = 253, StepSeconds = 0.1f;
    const int MostSteps = 10, SkillTag = 3;
    const string _logoEvo = "Reward_gui_WeaponEvo_01", _logoRein = "Reward_gui_WeaponUp_01";

    [Ui(Optional = true)] Sprite? _effectLogo;
    [Ui] SceneObject _effectWeaponName;
    [Ui] SceneObject[] _nullParaTag;
    [Ui] WeaponStrength[] _weaponStrengths;
    [Ui] WeaponSpecialty _weaponSpecialty;

    readonly List<SceneObject> _paraEffect = [];
    weaponParameter _before, _after;

    /// <summary>Attack, critical and guard.</summary>
    int[] _preParaVal = [], _upParaVal = [], _preMaxVal = [], _upMaxVal = [];
    /// <summary>
    /// Steps taken and steps to take. Both begin at 0, so OnFrame counts nothing before ShowNew.
    /// </summary>
    int _animateCnt, _animateNum;
    float _counter;

    /// <summary>The new weapon has another scale, on which its gauges begin at nothing.</summary>
    bool _gaugeReset;

    public override bool IsEffectDone() => base.IsEffectDone() && _animateCnt >= _animateNum;

    public override void StopResult()
    {
        base.StopResult();
        foreach (var mark in _paraEffect.Append(_effectWeaponName))
            mark.Active = false;
        // Ends the count in OnFrame; SetGauges with share 1 then shows the final values that the
        // missing steps would have reached.
        _animateCnt = _animateNum;
        SetGauges(_after, 1);
        _weaponSpecialty.SkipRuneAnimation();
    }

    protected override string ShowOld()
    {
        (_before, _after) = (DataManager.weapon.get(Prev.weaponid) ?? new(), DataManager.weapon.get(Now.weaponid) ?? new());
        (_preParaVal, _upParaVal, _preMaxVal, _upMaxVal) = (ValuesOf(Prev), ValuesOf(Now), CapsOf(_before), CapsOf(_after));
        var evolves = _effectWeaponName.Active = _before.id != _after.id;
        // The bands decide, not the ids: a weapon that evolves within its band goes on counting
        // from its old values.
        _gaugeReset = BandOf(_before) != BandOf(_after);
        _effectLogo?.SpriteName = evolves ? _logoEvo : _logoRein;
        // Tags 0 to 2 follow the order of the value arrays, and tag 3 is the skill, which is
        // marked when it differs, not when it is greater.
        for (var i = 0; i < _nullParaTag.Length; i++)
            if (i == SkillTag ? _before.skill != _after.skill : _upParaVal[i] > _preParaVal[i])
                _paraEffect.Add(Templates.Create("2D/Prefab/Compose/eff_square_add", _nullParaTag[i])!);
        ShowName(_before);
        SetGauges(_before, 0);
        _weaponSpecialty.Initialize(_resourceManager);
        _weaponSpecialty.SetSpecialty(Prev, _before, WeaponSpecialty.Mode.Result);
        return evolves ? "Result_LogoResultWeapon01" : SeqComposeResult.IsGetRuneSuccess(_composeResult) ? "Result_LogoResultWeapon_Rune" : "Result_LogoResultWeapon00";
    }

    protected override void ShowNew()
    {
        // Values and limits both start from zeros, so the new scale is counted up from nothing.
        if (_gaugeReset)
            _preParaVal = _preMaxVal = new int[_weaponStrengths.Length];
        // One step for each point of the longest way, but at most ten: a rise of 6 takes six
        // steps, a rise of 30 takes ten steps of 3. Without any difference there are no steps.
        _animateNum = _gaugeReset ? MostSteps : Math.Min(MostSteps, Math.Max(LongestWay(_preParaVal, _upParaVal), LongestWay(_preMaxVal, _upMaxVal)));
        ShowName(_after);
        SetGauges(_after, 0);
        var hasNewRunes = _composeResult.IsChangeRunes();
        _weaponSpecialty.SetSpecialty(Now, _after, hasNewRunes ? WeaponSpecialty.Mode.ResultEffect : WeaponSpecialty.Mode.Result);
        if (hasNewRunes)
            _weaponSpecialty.PlayRuneAnimation();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_animateCnt >= _animateNum)
            return;
        _counter -= Time.Delta;
        if (_counter > 0)
            return;
        // Set afresh, with no time carried over, so a slow frame delays the count and does not
        // bunch steps together.
        _counter = StepSeconds;
        SetGauges(_after, (float)++_animateCnt / _animateNum);
        Sfx.Play("SE_EXP_UP");
    }

    static WeaponGaugeParam BandOf(weaponParameter weapon) => daWeapon.GetGaugeColor(weapon.GetParameterMax());

    static int[] ValuesOf(CharaLvInfo info) => [info.attackOpt, info.criticalOpt, info.guardOpt];
    static int[] CapsOf(weaponParameter weapon) => [weapon.attackMax, weapon.criticalMax, weapon.guardMax];
    static int LongestWay(int[] from, int[] to) => from.Zip(to, (a, b) => Math.Abs(b - a)).Max();
    /// <summary>
    /// Cuts fractions off: from 10 to 15 at share 0.5 gives 12. Share 1 gives the target itself.
    /// </summary>
    static int Between(int from, int to, float share) => (int)(from + (to - from) * share);

    /// <param name="share">How far the count has come.</param>
    void SetGauges(weaponParameter weapon, float share)
    {
        var band = BandOf(weapon);
        var unit = GaugeWidth / band.value;
        foreach (var (i, (category, _)) in WeaponStatus.StrengthsOf(weapon).Index())
        {
            var (row, value, max) = (_weaponStrengths[i], Between(_preParaVal[i], _upParaVal[i], share), Between(_preMaxVal[i], _upMaxVal[i], share));
            // Divides the bar into old and gained parts: from 100 to 120 at half way, 100 is kept
            // and the growth reaches to 110. A falling value shows no growth. After a reset the
            // start is 0, so without the first case the whole bar would show as growth.
            var kept = _gaugeReset ? value : Math.Min(value, _preParaVal[i]);
            row.SetCategory(category, WeaponInfo.ParamDisp.Info);
            row.SetGaugeCurrentColor(band.colorTop, band.colorBottom);
            row.SetGauge(kept, max, unit);
            row.SetGaugeGrowth(value > kept ? value : 0, WeaponStrength.Correct(unit, max));
            row.SetValueCurrent(value);
            row.SetValueMax(max, isSlash: true);
        }
    }
}

/*
 * Initialize takes the combo last seen from the raid store as the start and the new RaidInfo as
 * the goal. DamageWindowIn then shows the damage, and when that closes, WindowIn opens the dialog,
 * lists the attackers and counts the numbers up. The OK button is enabled at the end, and its tap
 * runs the callback once. Initialize must therefore come before DamageWindowIn.
 */
namespace Veylorn;

/// <summary>After a battle that a raging boss has survived: the damage dealt, then the combo counted up from what the player last saw.</summary>
public sealed class PanelCoopRaidPlayEnd : DialogBase
{
    const int FramesForCombo = 3;

    [Ui] AngerBossDamageCutIn _damageWindow;
    [Ui] RaidBossHead _head;
    [Ui] PanelCoopRaidMessageItemList _messageList;
    [Ui] Label _labelComboNum, _labelComboEffect;
    [Ui] Button _okButton;

    RaidInfo _raidInfo;
    Action? _callback;
    /// <summary>
    /// The current values are what the labels show, and the dist values are where the counting
    /// stops.
    /// </summary>
    int _currentComboNum, _currentComboAtk, _currentComboMana, _distComboNum, _distComboAtk, _distComboMana;

    public bool IsOkButtonEnabled => _okButton.IsEnabled;

    public void Initialize(RaidInfo raidInfo)
    {
        // The last seen values are only read here; storing the new ones is left to others.
        var last = DataManager.raid.clientData;
        (_raidInfo, _currentComboNum, _currentComboAtk, _currentComboMana) = (raidInfo, last.last_combo_num, last.last_anger_strength, last.last_present_mana_cnt);
        (_distComboNum, _distComboAtk, _distComboMana) = (raidInfo.combo_num, raidInfo.anger_strength, raidInfo.anger_preset_mana_num);
        _head.SetBossInfo(raidInfo);
        SetComboInfo();
    }

    public void DamageWindowIn(Action callback)
    {
        _callback = callback;
        _damageWindow.BringIn("", $"{DataManager.raid.clientData.angerBossDamage} ダメージ", () => StartRoutine(WindowIn()));
    }

    public void OnTapOK()
    {
        if (!IsOkButtonEnabled || _callback is not { } callback)
            return;
        // Cleared before the call, so a second tap finds nothing to run.
        _callback = null;
        Sfx.Play("SE_TOUCH");
        callback();
    }

    /// <summary>
    /// The back key follows the button, so it can't skip the counting.
    /// </summary>
    protected override bool TakesBackKey => IsOkButtonEnabled;
    protected override void OnBackKey() => OnTapOK();

    void SetComboInfo() => (_labelComboNum.Text, _labelComboEffect.Text) = ($"{_currentComboNum}", $"我方攻擊力+{_currentComboAtk}％\n開始時法珠＋{_currentComboMana}");

    IEnumerator WindowIn()
    {
        BringIn();
        _messageList.Initialize(_raidInfo);
        yield return Wait.Seconds(1);
        // The combo number finishes before its effects begin. If neither bonus has grown, the
        // second label doesn't swell at all.
        yield return Stressed(_labelComboNum, CountComboNumWait());
        if (IsBonusBehind)
            yield return Stressed(_labelComboEffect, CountComboEffectWait());
        _okButton.IsEnabled = true;
    }

    /// <summary>
    /// True while at least one of the two bonuses is below its goal; it both starts the counting
    /// and ends its loop.
    /// </summary>
    bool IsBonusBehind => _currentComboAtk < _distComboAtk || _currentComboMana < _distComboMana;

    /// <summary>The label swells while it counts.</summary>
    static IEnumerator Stressed(Label label, IEnumerator counting)
    {
        // The label needs at least one tween, because the first one stands for all of them when
        // waiting for the swelling to end.
        var tweens = label.Object.GetAllBelow<Tween>();
        tweens.ForEach(tween => tween.PlayForward());
        yield return Wait.For(() => !tweens[0].Enabled);
        yield return counting;
        tweens.ForEach(tween => tween.PlayReverse());
        yield return Wait.For(() => !tweens[0].Enabled);
    }

    IEnumerator CountComboNumWait()
    {
        // Each step lasts three frames: from 4 to 7 takes nine. A number already at or above its
        // goal stays as it is.
        while (_currentComboNum < _distComboNum)
        {
            _currentComboNum++;
            SetComboInfo();
            Sfx.Play("SE_PUNCH23");
            for (var i = 0; i < FramesForCombo; i++)
                yield return null;
        }
    }

    IEnumerator CountComboEffectWait()
    {
        // The sound loops, so it needs the Stop after the loop.
        SoundManager.GetSePlayer().PlaySE("SE_EXP_UP", loop: true);
        while (IsBonusBehind)
        {
            // Each bonus stops at its own goal. Attack from 10 to 13 and mana from 2 to 3 take
            // three frames, the mana standing still for the last two.
            _currentComboAtk += _currentComboAtk < _distComboAtk ? 1 : 0;
            _currentComboMana += _currentComboMana < _distComboMana ? 1 : 0;
            SetComboInfo();
            yield return null;
        }
        SoundManager.GetSePlayer().Stop("SE_EXP_UP");
    }
}

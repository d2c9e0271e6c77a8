/*
 * Runs three drums from spin to payout. OnCreate gathers the orbs, InitializeDrum hands that one
 * list to the drums, and OnFrame steps through the states once the arena is fighting. The result
 * is drawn when the spin starts, as a Target for each drum; the drums then stop one after another,
 * by timer or by the player's tap. GenerateBonus reads what the drums show, so it belongs after
 * they have stopped.
 */
namespace Veylorn;

/// <summary>The slot machine that gives up to three orbs at the start of a wave.</summary>
public sealed class PanelWaveBonus : Component
{
    public enum eSlotState : byte { Appear, Rotate, WaitStop, Decide, Finish }

    const int _slotNum = 3;
    const float SpinSeconds = 2, DecideSeconds = 0.5f;

    [Ui] SlotDrumItem[] _drum;

    /// <summary>What the drums run through; the miss comes last.</summary>
    readonly List<SlotDrumItem.DrumElement> _flagList = new(8);
    eSlotState _state;
    bool _tapStop;
    float _counter, _fManaSpeedRate = 1;
    int _step;
    SePlayer.SEPoolCtrl? _spinAudio;

    public bool IsFinish() => _state == eSlotState.Finish || !Arena.IsFighting;

    protected override void OnCreate()
    {
        var colors = BattleManager.Get()?.GetActiveManaList(false) ?? [];
        foreach (var color in colors)
            _flagList.Add(new(ManaIcon.transELEMENT_TYPE_FLAG(color), false));
        PlayerManager.Get()?.getMultiMana(_flagList, colors);
        PlayerManager.Get()?.getMajinManaSlot(_flagList);
        // With the miss added the list is not empty, even when no colour is active; the drums
        // index into it and take a remainder by its count.
        _flagList.Add(default);
    }

    protected override void OnDisable() => StopSpinSound();

    public void InitializeDrum(SceneObject? effect)
    {
        foreach (var drum in _drum)
        {
            drum.setPanelWaveBonusEffectPrefab(effect);
            drum.Initialize(_flagList, Rng.Range(0, _flagList.Count));
        }
    }

    public void setManaSpeedRate(float rate)
    {
        // The rate divides the spin time in Spin, hence the floor above zero. A rate of 2 halves
        // the spin to one second if it is set before the spin begins.
        _fManaSpeedRate = Math.Max(0.01f, rate);
        foreach (var drum in _drum)
            drum.setSpeedRate(_fManaSpeedRate);
    }

    protected override void OnFrame()
    {
        switch (_state)
        {
            case eSlotState.Appear:
                Spin();
                break;
            // The guard itself does the counting, and runs only while its state is current.
            case eSlotState.Rotate when (_counter -= Time.Delta) <= 0:
                _drum[0].ReqStop(true);
                AwaitStops();
                break;
            // _step is the drum being waited for; the next is asked to stop only when this one has
            // landed.
            case eSlotState.WaitStop when _drum[_step].IsStop():
                _step++;
                if (_step < _slotNum)
                {
                    _drum[_step].ReqStop(true);
                    break;
                }
                (_state, _counter) = (eSlotState.Decide, DecideSeconds);
                StopSpinSound();
                break;
            case eSlotState.Decide when (_counter -= Time.Delta) <= 0:
                _state = eSlotState.Finish;
                break;
        }
    }

    void Spin()
    {
        if (!Arena.IsFighting)
            return;
        (_state, _counter) = (eSlotState.Rotate, SpinSeconds / _fManaSpeedRate);
        foreach (var drum in _drum)
            drum.ReqRotate();
        LotSlot();
        SoundManager.GetSePlayer().PlaySE("SE_SLOT_SPIN", 1, true, _fManaSpeedRate, out _spinAudio);
        // The handle is kept so that StopSpinSound can end the sound; it clears the field, so a
        // second call from OnDisable does nothing.
        _spinAudio?.bAutoDestroy = false;
        if (Hud.IsPaused)
            _spinAudio?.Pause();
    }

    void LotSlot()
    {
        float one = 0.55f, two = 0.4f, three = 0.05f;
        PlayerManager.Get()?.GetAbilityManaLotRate(ref one, ref two, ref three);
        var lot = Rng.Value;
        // With the starting rates, a draw up to 0.55 gives one hit, up to 0.95 two, and above that
        // three.
        var hits = lot <= one ? 1 : lot <= one + two ? 2 : _slotNum;
        // The one drum that hits, or the one that does not.
        var odd = hits < _slotNum ? Rng.Range(0, _slotNum) : -1;
        for (var i = 0; i < _slotNum && _flagList.Count > 1; i++)
            if ((i == odd) == (hits == 1))
                _drum[i].Target = _flagList[Rng.Range(0, _flagList.Count - 1)];
    }

    void AwaitStops()
    {
        _state = eSlotState.WaitStop;
        // The drums still to stop return to normal speed, while the first keeps the rate it was
        // given.
        foreach (var drum in _drum.AsSpan(1))
            drum.setSpeedRate(1);
    }

    void StopSpinSound()
    {
        _spinAudio?.Stop();
        _spinAudio?.ReqDestroy();
        _spinAudio = null;
    }

    /// <summary>The player may aim for the first orb's colour, but can't win more orbs than were drawn.</summary>
    public void OnClickStop()
    {
        if (_tapStop || _state is not (eSlotState.Rotate or eSlotState.WaitStop))
            return;
        if (!_drum[0].IsStop())
            Sfx.Play("SE_TOUCH");
        _drum[0].ForceStop();
        // If the tap catches an orb on a drum drawn as a miss, another drum gives up its hit, so
        // the total stays as drawn. That drum is still turning, since the first must land before
        // the others are asked to stop.
        if (_drum[0].Target._flag == 0 && _drum[0].GetValue() != 0)
            Array.Find(_drum, static drum => drum.Target._flag != 0)?.Target = default;
        _tapStop = true;
        AwaitStops();
    }

    public void GenerateBonus()
    {
        if (BattleManager.Get() is not { } battle || InterfaceManager.Get()?._panelManaGage is not { } gauge)
            return;
        var hits = Array.FindAll(_drum, static drum => drum.GetValue() != 0);
        if (hits.Length == _slotNum)
            battle.Mission_incManaSlot();
        battle.ManaNumFromManaSlot = hits.Length;
        // Only the room left in the gauge is paid out: at 9 of 10, two hits yield one orb, from
        // the earlier drum. ManaNumFromManaSlot still records both.
        var gained = Math.Clamp(gauge.GetMaxManaNum() - gauge.GetCurrentManaNum(), 0, hits.Length);
        battle.Mission_sumManaSlot(gained);
        for (var i = gained - 1; i >= 0; i--)
            gauge.ProduceManaFromGUI(hits[i].GetValue(), hits[i].Object.Position, hits[i].GetBoost(), false);
    }
}

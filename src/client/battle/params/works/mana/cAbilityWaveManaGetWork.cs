/*
 * Counts waves on the target stage and pays param0 orbs on every param1-th, param2 times at most.
 */
namespace Veylorn;

/// <summary>Gives orbs every few waves, a limited number of times.</summary>
internal sealed class cAbilityWaveManaGetWork(BattleParam owner, skillParameter row) : AbilityWork(owner, row)
{
    int _waveNum, _getCount = (int)row.param2;

    public void OnWave()
    {
        // A param1 of 0 must stop here, or the remainder below would divide by zero.
        if (_getCount <= 0 || !BattleParam.IsTargetStage((int)Row.param3) || (int)Row.param1 == 0)
            return;
        _waveNum++;
        if (_waveNum % (int)Row.param1 != 0)
            return;
        _getCount--;
        Owner.PayMana(Row, (int)Row.param0, Row.ability == ABILITY_TYPE.WaveManaGet2 ? Row.param4 : null);
    }
}

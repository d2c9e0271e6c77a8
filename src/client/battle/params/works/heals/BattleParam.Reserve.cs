/*
 * Lets a unit in reserve heal chosen members by a share of its normalAtk, once for each period of
 * a row that ended within dt.
 */
namespace Veylorn;

// The heals of a unit that waits in reserve.
public sealed partial class BattleParam
{
    float _timeCount_BackupHeal, _timeCount_BackupBackUpTargetStage;

    void UpdateSubAbilityBackupHeal(float dt)
    {
        foreach (var row in GetAbilityList(ABILITY_TYPE.BackupHeal))
            if (PeriodsEnded(_timeCount_BackupHeal, dt, row.param1) is > 0 and var times)
                HealFromReserve(Members.Chosen(this, row.param2, row.iParam0, (int)row.param3), row.param0, row.flag, times);
        // Advances only after the loop, because the rows share this clock and must measure the
        // same span.
        _timeCount_BackupHeal += dt;
    }

    void UpdateSubAbilityBackupTargetStage(float dt)
    {
        foreach (var row in GetAbilityList(ABILITY_TYPE.BackUpTargetStage))
            if (PeriodsEnded(_timeCount_BackupBackUpTargetStage, dt, row.param7) is > 0 and var times && IsTargetStage((int)row.param0))
                HealFromReserve(Members.Chosen(this, row.param8, limit: (int)row.param9), row.param6, 0, times);
        // The clock also runs off the target stage, so periods that end there are lost, not saved
        // up.
        _timeCount_BackupBackUpTargetStage += dt;
    }

    /// <summary>
    /// With time 9, dt 2 and period 5 this is 2 - 1 = 1; a dt of 12 gives 4 - 1 = 3.
    /// </summary>
    static int PeriodsEnded(float time, float dt, float period) => period > 0 ? (int)((time + dt) / period) - (int)(time / period) : 0;

    void HealFromReserve(List<CharaBehavior> units, float attackShare, long flags, int times)
    {
        foreach (var unit in units)
            for (var i = 0; i < times; i++)
                unit.Heal(SaturationUtils.CastToInt(attackShare * normalAtk), flags, healer: myCharaBehavior);
    }
}

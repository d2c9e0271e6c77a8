using static Veylorn.ATTACK_FLAG;

namespace Veylorn;

// The bad statuses that a heal can cure, and the resistance that a cure leaves behind.
public sealed partial class CharaStatus
{
    sealed record BadStatus(ATTACK_FLAG Flag, Func<CharaStatus, bool> IsActive, Action<CharaStatus> End);

    /// <summary>In the order in which a heal cures them.</summary>
    static readonly BadStatus[] BadStatuses =
    [
        new(DOWN, s => s.isDown, s => s.SetDown(null, 0, 0, true)),
        new(SLOW, s => s.isSlow, s => s.SetSlow(null, 1, 0, 0, true)),
        new(FREEZE, s => s.isStop, s => s.SetStop(null, 0, 0, true)),
        new(BONE, s => s.isBone, s => s.SetBone(null, 0, 0, true)),
        new(BLIND, s => s.isBlind, s => s.SetBlind(null, 0, 0, true)),
        new(POISON, s => s.isPoison, s => s.SetPoison(null, 0, 0, 0, 0, true)),
        new(CRACKUP, s => s.isCrackup, s => s.SetCrackup(null, 0, 0, 0, 0, true)),
        new(SILENT, s => s.isSilent, s => s.SetSilent(null, 0, 0, true)),
        new(CURSE, s => s.isCurse, s => s.SetCurse(null, 0, 0, 0)),
        new(MINIMUM, s => s.isMinimum, s => s.SetMinimum(null, 0, 0)),
        new(MAXIMUM, s => s.isMaximum, s => s.SetMaximum(null, 0, 0)),
    ];

    readonly float[] _healRegistTime = new float[BadStatuses.Length];
    long _healRefistFlag;
    float _healRegistTimeMax;

    /// <summary>The bits that the unit resists after a cure.</summary>
    public long GetHealRegist() => _healRefistFlag;

    /// <summary>Seconds until the last resistance of a cure is gone.</summary>
    public float GetHealRegistTimeMax() => _healRegistTimeMax;

    /// <summary>The bits of all bad statuses that the unit has.</summary>
    public long getCharaStatusAttackFlag() => CurableStatuses() | (isHealReverse ? HEAL_REVERSE.Bit() : 0) | (isHealCut ? HEAL_CUT.Bit() : 0);

    /// <param name="attackFlag">0 asks for any.</param>
    public bool isBadState(long attackFlag) => (getCharaStatusAttackFlag() & (attackFlag == 0 ? -1 : attackFlag)) != 0;

    /// <summary>Whether something that is tied to statuses has seen the last of them end.</summary>
    internal bool HasOutlived(long tie) => tie != 0 && (CurableStatuses() & tie) == 0;

    /// <summary>Cures the statuses that the flags name, and keeps those away for so many seconds.</summary>
    public void CalcHeal(long attackFlag, float regTime)
    {
        for (var i = 0; i < BadStatuses.Length; i++)
        {
            if (!attackFlag.Has(BadStatuses[i].Flag) || !BadStatuses[i].IsActive(this))
                continue;
            BadStatuses[i].End(this);
            _healRegistTime[i] = Math.Max(_healRegistTime[i], regTime);
        }
    }

    long CurableStatuses()
    {
        var word = 0L;
        foreach (var status in BadStatuses)
            if (status.IsActive(this))
                word |= status.Flag.Bit();
        return word;
    }

    void update_HealRegist(float dt)
    {
        (_healRefistFlag, _healRegistTimeMax) = (0, 0);
        for (var i = 0; i < _healRegistTime.Length; i++)
        {
            if (_healRegistTime[i] <= 0)
                continue;
            _healRegistTime[i] = Math.Max(0, _healRegistTime[i] - dt);
            _healRegistTimeMax = Math.Max(_healRegistTimeMax, _healRegistTime[i]);
            _healRefistFlag |= BadStatuses[i].Flag.Bit();
        }
    }
}

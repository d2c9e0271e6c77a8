namespace Veylorn;

/// <summary>The timed support that comes with a healer's heals.</summary>
public sealed class cHealerBuffParam(skillParameter row)
{
    public readonly skillParameter _skillParam = row;
    public readonly float _buffTime = row.param0;
    public readonly float _atkRate = row.param1, _movRate = row.param2, _defRate = row.param3, _criRate = row.param4, _criDmgRate = row.param5;
    /// <summary>0 for the healer's side, 1 for the other, 2 for both.</summary>
    public readonly int _target = (int)row.param6;

    public bool IsPowerUp => _atkRate > 0 || _movRate > 0 || _defRate > 0 || _criRate > 0 || _criDmgRate > 0;
    public bool IsPowerDown => _atkRate < 0 || _movRate < 0 || _defRate < 0 || _criRate < 0 || _criDmgRate < 0;
}

namespace Veylorn;

/// <summary>Whom a healer reaches, how much and how often.</summary>
public struct sHealerParam()
{
    public float _healRadius = Constants.HEALER_RADIUS;
    /// <summary>Factors of the wait after a heal, and of its amount.</summary>
    public float _healSpeed = 1, _healRate = 1;
    public long _healFlag;
    public float _healAdd;
    /// <summary>With <see cref="_healLengthFlag"/>, the factors at the healer's feet and at the edge of the reach.</summary>
    public float _healNearRate = 1, _healFarRate = 1;
    public bool _healLengthFlag;
    public HEAL_RANGE_TYPE _healRangeType;
    public float _healRangeWidth, _healRangeDepth, _healRangeOffsetX;
    public bool _isShortWaitTime;

    /// <param name="radius">Rows give a whole radius; what it has more than the usual one is added.</param>
    internal void Strengthen(float radius, float rate, float speed, long flag, bool isShortWait)
    {
        _healRadius += radius - Constants.HEALER_RADIUS;
        _healRate *= rate;
        _healSpeed *= speed;
        _healFlag |= flag;
        _isShortWaitTime |= isShortWait;
    }

    /// <param name="code">Width, depth and offset as pairs of digits, in tenths; 0 leaves the shape as it is.</param>
    internal void SetRectangle(int type, int code, float weaponArea)
    {
        if (code == 0)
            return;
        _healRangeType = (HEAL_RANGE_TYPE)type;
        _healRangeOffsetX = code % 100 * 0.1f;
        _healRangeWidth = Math.Abs(code / 10000 % 100 * 0.1f);
        _healRangeDepth = Math.Abs(code / 100 % 100 * 0.1f);
        Widen(weaponArea);
    }

    internal void Widen(float weaponArea)
    {
        var sum = _healRangeWidth + _healRangeDepth;
        if (sum <= 0)
            return;
        _healRangeWidth += _healRangeWidth / sum * weaponArea * 2;
        _healRangeDepth += _healRangeDepth / sum * weaponArea * 2;
    }
}

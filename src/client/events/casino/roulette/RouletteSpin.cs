namespace Veylorn;

/// <summary>How the wheel turns clockwise, slows down, and comes to rest with the pointer in the drawn sector. Angles are degrees.</summary>
public sealed class RouletteSpin
{
    public const int _firstSpeedMax = 720, _firstSpeedMiddle = 540, _firstSpeedLow = 360, _firstSpeedMin = 120;
    const int _baseNum = 32, Margin = 2;
    const float FullSpeedFrame = 0.033f, SkipRate = 0.1f;

    /// <summary>How a start speed dies away. A rate is the share of the speed that is lost.</summary>
    /// <param name="Passes">More sectors than these go by at full speed.</param>
    /// <param name="Ahead">Slowing begins so many sectors past the drawn one, or one more.</param>
    /// <param name="Growth">Of the rate in a second: below 0.4, 0.8, 0.9, and from there on.</param>
    sealed record Pace(int Passes, int Ahead, float[] Growth, float CapOnHit, float Cap, float StopsFrom, float CutInFrom);

    static readonly Dictionary<int, Pace> Paces = new()
    {
        [_firstSpeedMax] = new(10, 1, [0.5f, 1 / 7f, 1 / 15f, 0.01f], 0.98f, 0.97f, 0.93f, 0.95f),
        [_firstSpeedMiddle] = new(10, 5, [0.25f, 1 / 9f, 0.025f, 0.025f], 0.95f, 0.95f, 0.9f, 0.92f),
        [_firstSpeedLow] = new(8, 6, [0.125f, 0.05f, 0.05f, 0.05f], 0.95f, 0.93f, 0.8f, 0.85f),
        [_firstSpeedMin] = new(8, 3, [0.1f, 0.1f, 0.1f, 0.1f], 0.9f, 0.8f, 0.5f, 0.62f),
    };

    readonly int _hit;
    Pace _pace = Paces[_firstSpeedMiddle];
    int _speed, _stopSector, _stopAngle, _sectorChanges;
    float _reduceRate;

    public RouletteSpin(int[] slots, int hit) =>
        (_hit, SectorEnds) = (hit, [.. slots.Select((_, index) => slots.Take(index + 1).Sum() * 360f / _baseNum)]);

    /// <summary>On the board, anticlockwise from its top.</summary>
    public float[] SectorEnds { get; }

    public float Angle { get; private set; }

    /// <summary>The one under the pointer.</summary>
    public int Sector { get; private set; }

    public bool IsStarted => _speed > 0;
    public bool IsSlowing { get; private set; }
    public bool IsStopped { get; private set; }
    public bool IsSkipped { get; set; }

    /// <summary>Below 0 until the wheel is slow enough for the dealer to cut in.</summary>
    public float Suspense => _reduceRate - _pace.CutInFrom;

    /// <param name="pixels">Of the flick, the way the wheel turns.</param>
    public static int SpeedOf(int pixels) => (10 * pixels) switch { >= 540 => _firstSpeedMax, >= 360 => _firstSpeedMiddle, >= 240 => _firstSpeedLow, _ => _firstSpeedMin };

    public void Start(int speed)
    {
        if (IsStarted)
            return;
        (_speed, _pace) = (speed, Paces[speed]);
        _stopSector = (_hit + _pace.Ahead + (speed == _firstSpeedMin ? 0 : Rng.Range(0, 2))) % SectorEnds.Length;
        _stopAngle = Rng.Range(LineAngle(_hit) + Margin, LineAngle(_hit - 1) - Margin);
    }

    public void Advance(float seconds)
    {
        if (!IsStarted || IsStopped)
            return;
        IsSlowing |= IsSkipped || _sectorChanges > _pace.Passes && Sector == _stopSector;
        if (!IsSlowing)
        {
            TurnTo(Angle - FullSpeedFrame * _speed);
            return;
        }
        var growth = _pace.Growth[_reduceRate switch { < 0.4f => 0, < 0.8f => 1, < 0.9f => 2, _ => 3 }];
        _reduceRate = IsSkipped ? SkipRate : Math.Min(_reduceRate + seconds * growth, Sector == _hit ? _pace.CapOnHit : _pace.Cap);
        var step = seconds * (IsSkipped ? _firstSpeedMax : _speed) * (1 - _reduceRate);
        // A long frame would step over the angle itself.
        IsStopped = (IsSkipped || _reduceRate >= _pace.StopsFrom) && (Angle - _stopAngle + 360) % 360 <= step;
        TurnTo(IsStopped ? _stopAngle : Angle - step);
    }

    /// <summary>The wheel's angle at which a sector's end is under the pointer.</summary>
    int LineAngle(int sector) => sector < 0 ? 360 : 360 - (int)SectorEnds[sector];

    void TurnTo(float angle)
    {
        Angle = (angle % 360 + 360) % 360;
        var sector = 0;
        while (sector < SectorEnds.Length && SectorEnds[sector] <= 360 - Angle)
            sector++;
        sector %= SectorEnds.Length;
        _sectorChanges += sector == Sector ? 0 : 1;
        Sector = sector;
    }
}

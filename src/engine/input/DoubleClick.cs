namespace Veylorn.Engine;

/// <summary>
/// Many people click twice on everything. The second click shall neither undo what the first has done, nor use what it has uncovered.
/// While frames are slow it is heard late, so it is told by frames, too.
/// </summary>
public struct DoubleClick
{
    const double Seconds = 0.3;

    /// <summary>By then the second click has been heard, however long a frame takes.</summary>
    internal const int Frames = 4;

    double? _first;
    int _frame;

    public void Begin() => (_first, _frame) = (Time.RealNow, Time.Frame);

    public readonly bool IsSecond => Time.RealNow - _first < Seconds || _first is not null && Time.Frame < _frame + Frames;
}

namespace Veylorn;

/// <summary>Many people click twice on everything. The second click shall neither undo what the first has done, nor use what it has uncovered.</summary>
public struct DoubleClick
{
    const double Seconds = 0.3;

    double? _first;

    /// <summary>The first click has changed what lies under the mouse.</summary>
    public void Begin() => _first = Time.RealNow;

    public readonly bool IsSecond => Time.RealNow - _first < Seconds;

    /// <summary>Asked once for each click.</summary>
    public bool IsFirst()
    {
        if (IsSecond)
            return false;
        Begin();
        return true;
    }
}

namespace Veylorn;

/// <summary>Whose entries in lists, and whose lines in the home room, wait for a release.</summary>
public sealed class CharaTimingMaster(CharaTiming[]? charaTimings)
{
    public CharaTiming[] charaTimings { get; } = charaTimings ?? [];

    public bool IsHideFrame(int charaId, int time) => charaTimings.Any(timing => timing.IsHideFrame(charaId, time));
    public bool IsHideTalk(int charaId, int time) => charaTimings.Any(timing => timing.IsHideTalk(charaId, time));
}

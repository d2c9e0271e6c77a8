namespace Veylorn;

/// <summary>Counts down to a vortex's end.</summary>
[Unbuilt("the countdown")]
public sealed partial class UzuTimeLeft : Component
{
    public int StartTime { get; set; }
    public int EndTime { get; set; }

    public void exec() => Log.Unbuilt();
}

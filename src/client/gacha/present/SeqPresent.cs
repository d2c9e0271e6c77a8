namespace Veylorn;

/// <summary>The scene of the present box.</summary>
public sealed partial class SeqPresent
{
    [Unbuilt("the scene")]
    public static void ClearPresentCounts() => Log.Unbuilt();

    [Unbuilt("the scene")]
    public static void ClearFilterList() => Log.Unbuilt();
}

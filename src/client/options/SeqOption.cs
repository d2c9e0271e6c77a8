namespace Veylorn;

/// <summary>The scene of the settings.</summary>
public sealed partial class SeqOption
{
    [Unbuilt("the scene")]
    public static void ClearStaticValues() => Log.Unbuilt();
}

namespace Veylorn;

/// <summary>The scene of the characters' biographies.</summary>
[Unbuilt("the scene")]
public sealed partial class SeqBiographies
{
    public static int CidToShow;
    public static bool StartDispGroupExpansion;
}

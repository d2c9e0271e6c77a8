namespace Veylorn;

/// <summary>The scene of the sortie.</summary>
[Unbuilt("the scene")]
public sealed partial class SeqSortie : Component
{
    public static bool isBackFromReward;
}

namespace Veylorn;

/// <summary>Keeps a town's badge of the AP boost.</summary>
[Unbuilt("the badge's rules and its dialog")]
public sealed partial class RoyalPlanVipTownUtil
{
    public bool IsDispWindow => false;

    public void InitVipTown(RoyalPlanVipBadge? badge, SceneObject dialogParent) => Log.Unbuilt();
}

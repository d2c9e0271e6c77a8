namespace Veylorn;

/// <summary>Celebrates that a route has opened, with the reward of the place at its end.</summary>
public sealed class RouteOpenEffect : Component
{
    const float DefaultSeconds = 1.4f;

    [Ui] PlaceRewardIcon _nullRewardItem;
    [Ui] ClipPlayer _animEffect;

    public void SetReward(MapTextureManager texManager, TreasureKind kind, int item_id, int val) => _nullRewardItem.Show(texManager, kind, item_id, val);
    public void StartEffect(bool existReward) => _animEffect.Play(ClipOf(existReward));
    public float GetAnimationLength(bool existReward) => _animEffect[ClipOf(existReward)]?.Length ?? DefaultSeconds;

    static string ClipOf(bool existReward) => existReward ? "MapRouteOpen_effect_01" : "MapRouteOpen_effect_00";
}

namespace Veylorn;

/// <summary>Marks what players with a plan have more of.</summary>
public sealed class RoyalPlanVipBadge : Component
{
    [Ui] ClipPlayer _anim;

    bool _isShown;

    /// <summary>Whoever shows the badge may have done so before its panel came.</summary>
    protected override void OnCreate() => Object.Active = _isShown;

    public void SetEnable(bool enable) => Object.Active = _isShown = enable;

    public void SetAnimation(bool enable)
    {
        if (enable)
            _anim.Play();
        else
            _anim.Stop();
    }
}

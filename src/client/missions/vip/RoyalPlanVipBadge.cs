namespace Veylorn;

/// <summary>Marks what players with a plan have more of.</summary>
public sealed class RoyalPlanVipBadge : Component
{
    [Ui] ClipPlayer _anim;

    protected override void OnCreate() => Object.Active = false;

    public void SetEnable(bool enable) => Object.Active = enable;

    public void SetAnimation(bool enable)
    {
        if (enable)
            _anim.Play();
        else
            _anim.Stop();
    }
}

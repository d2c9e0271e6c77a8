/*
 * Runs one endless routine that turns to the next plan every three seconds; Initialize stops a
 * running one first, so that two do not take turns on the same label.
 */
namespace Veylorn;

/// <summary>The home's strip that names the running plans in turn, each on its colour.</summary>
public sealed class HomeVipLoginBonusInfo : Component
{
    const float SecondsEach = 3;

    [Ui] Label _label;
    [Ui] Sprite _bgSprite;

    Routine? _switching;

    public static HomeVipLoginBonusInfo? Create(SceneObject parent) =>
        Resources.Instantiate<HomeVipLoginBonusInfo>("2D/Prefab/Common/Ver3/HomeVipLoginBonusInfo", parent);

    public void Initialize()
    {
        _switching?.Stop();
        _switching = StartRoutine(Switch());
    }

    IEnumerator Switch()
    {
        _bgSprite.Object.Active = false;
        for (var turn = 1; ; turn++)
        {
            // The plans are read afresh each turn. With three of them the indexes run 1, 2, 0, 1;
            // with one it is 0 each time. A plan that is missing or has no days to show leaves the
            // strip as it was.
            if (DataManager.navigation.data?.vip_bonus is { Length: > 0 } plans && plans[turn % plans.Length] is { } plan && plan.IsShowLeftDays())
            {
                _label.Text = $"{plan.bonus_name}  {plan.GetRestTermString(DataManager.getServerTime())}";
                (_bgSprite.Color, _bgSprite.Object.Active) = (plan.bgColor, true);
            }
            yield return Wait.RealSeconds(SecondsEach);
        }
    }
}

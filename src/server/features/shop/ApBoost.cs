namespace Veylorn.Server;

/// <summary>With the VIP pass, a quest can be played for several times its AP, and brings as many times its treasure and gold.</summary>
public sealed class ApBoost : Feature
{
    const int HighestRate = 5, PointsPerDay = 300, MostPoints = 600;

    public override void Map(Routes routes) => routes.Reads("/quest/apboost_recheck", Records.TellNavigation);

    public static int Remaining(PlanState pass, int now) =>
        pass.FullDays().Contains(now) ? Math.Min(pass.boostPoints + Math.Max(Calendar.Day(now) - pass.boostDay, 0) * PointsPerDay, MostPoints) : 0;

    /// <summary>Takes the AP of an entry, and the boost's points for those beyond the usual.</summary>
    /// <returns>The rate.</returns>
    public static int Spend(Call call, int stamina)
    {
        var rate = call.Int("abr", 1);
        call.Require(rate is >= 1 and <= HighestRate && (rate == 1 || stamina > 0), Result.QuestInvalidApBoost);
        if (rate > 1)
        {
            var pass = call.Player.plans.GetValueOrDefault(PlanRow.Pass) ?? throw new Refusal(Result.QuestInvalidApBoost);
            call.Require(pass.FullDays().Contains(call.Now), Result.VipExpired);
            (pass.boostPoints, pass.boostDay) = (Remaining(pass, call.Now) - stamina * (rate - 1), Calendar.Day(call.Now));
            call.Require(pass.boostPoints >= 0, Result.QuestInvalidApBoost);
            Records.TellNavigation(call);
        }
        ActionPoints.Spend(call, stamina * rate);
        return rate;
    }

    public override void OnQuit(Call call, Battle battle)
    {
        if (battle.boost > 1 && call.Player.plans.GetValueOrDefault(PlanRow.Pass) is { } pass)
            pass.boostPoints += battle.stamina * (battle.boost - 1);
    }

    /// <summary>A companion is met only once, however hard the party tries.</summary>
    public static List<ItemRef> Multiply(Battle battle, List<ItemRef> treasure) => treasure.ConvertAll(item => item.IsCard ? item : item.Times(battle.boost));
}

namespace Veylorn;

public sealed partial class daHeadquarters
{
    [Unbuilt("the actions that wait today")]
    public int GetBadgeNum() => 0;
}

/// <summary>The coin that the headquarters give once a day.</summary>
[Unbuilt("the daily coin")]
public sealed partial class DailyItemObject : Component
{
    public static bool CheckDailyItemEntitlement_Already() => false;
    public void SetDailyItem() => Log.Unbuilt();
}

namespace Veylorn;

/// <summary>What the player has done for the headquarters, and whether it suffices for a piece of furniture.</summary>
public sealed partial class daUserRecord
{
    public HeadquarterCommunication hqCommunication = new();
    /// <summary>As the server sent them.</summary>
    public Dictionary<string, object?>? conditions = [];

    /// <summary>Whether an offer's condition is met, and how the shop tells of it.</summary>
    public bool IsConditionClear(
        HeadquartersInteriorShop? shop, out string description, out int achievement, out int goal, out string extra)
    {
        (achievement, goal, description, extra) = new Condition(0, 1);
        if (shop is null)
        {
            DebugUtils.LogError("不正なインテリア商品");
            return false;
        }
        if (shop.condition_param1 < 0)
        {
            goal = shop.condition_param1;
            LogBadParameter(shop);
            return false;
        }
        (achievement, goal, description, extra) = Evaluate(shop);
        return achievement >= goal;
    }

    static void LogBadParameter(HeadquartersInteriorShop shop) =>
        DebugUtils.LogError("不正なインテリア購入条件パラメーター：" + shop.condition);
}

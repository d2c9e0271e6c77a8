/*
 * Gives the words for a missing or changed season; the return home borrows the text of the return
 * to the top.
 */
namespace Veylorn;

public static partial class TowerMessage
{
    public const string TowerName = Tower;

    [Unbuilt("the tower's own words")] public static string GetNoTowerNow() => $"現在沒有開放中的{Tower}。";
    [Unbuilt("the tower's own words")] public static string GetChangeTowerReturnTop() => $"{Tower}的賽季已更新。";
    [Unbuilt("the tower's own words")] public static string GetChangeTowerReturnHome() => GetChangeTowerReturnTop();
}

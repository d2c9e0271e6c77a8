namespace Veylorn.Server;

/// <summary>Now and then a battle is announced as a chance, and its drops fall more readily.</summary>
static class LuckyBattles
{
    const int Factor = 2;

    public static void Draw(Call call, Battle battle, BattleRow row, Random lot)
    {
        battle.isLucky = row.lucky > 0 && (!call.Player.finished.Contains(row.quest) || lot.Next(100) < row.lucky);
        if (battle.isLucky)
            call.Answer["chanceCutIn"] = true;
    }

    public static int Raise(Battle battle, int percent) => battle.isLucky ? percent * Factor : percent;
}

public sealed partial class Battle
{
    public bool isLucky;
}

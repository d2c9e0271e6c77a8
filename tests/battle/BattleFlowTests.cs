using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public sealed class BattleFlowTests : BattleTest
{
    [Fact]
    public void ThePartyEntersAndTheReserveWaits()
    {
        Start([Sword, Spear, Bow, Staff, Wand], Wave(Enemy(wait: 1)));
        Stage.WaitUntil(static () => Enemies.Count > 0, Patience);

        Assert.Equal((4, 5, 1), (Battle.GetMemberCount(eCharaType.PLAYER), Party.Count, Enemies.Count));
    }
}

namespace Veylorn;

/// <summary>How often the player has attacked a raging boss.</summary>
public sealed class AngerBossComboRecord : AngerBossRankRecord
{
    protected override List<AngerPointBonusBorder> TableOf(NewRaidEvent raidEvent) => raidEvent.GetAngerComboPtBonusListWithZero();
    protected override long ValueOf(RaidAttacker? score) => score?.combo_cnt ?? 0;
}

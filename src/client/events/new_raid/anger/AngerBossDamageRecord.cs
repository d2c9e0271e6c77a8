namespace Veylorn;

/// <summary>The player's damage to a raging boss.</summary>
public sealed class AngerBossDamageRecord : AngerBossRankRecord
{
    protected override List<AngerPointBonusBorder> TableOf(NewRaidEvent raidEvent) => raidEvent.GetAngerDamagePtBonusListWithZero();
    protected override long ValueOf(RaidAttacker? score) => score?.damage ?? 0;
}

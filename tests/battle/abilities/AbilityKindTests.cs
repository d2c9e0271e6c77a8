using System.Reflection;

namespace Veylorn.Tests;

/// <summary>What every kind of ability does, in numbers. Each property of cases, in whichever file of this class, is played in a battle of its own.</summary>
public sealed partial class AbilityKindTests : AbilityTest
{
    const string Nothing = "1 1 1 0 0";

    static readonly Dictionary<string, PropertyInfo> Tables = typeof(AbilityKindTests).GetProperties(BindingFlags.NonPublic | BindingFlags.Instance)
        .Where(property => property.PropertyType == typeof(Case[])).ToDictionary(property => property.Name);

    public static TheoryData<string> Families => [.. Tables.Keys];

    [Theory, MemberData(nameof(Families))]
    public void EveryRowGivesItsValues(string family) => Check(CasesOf(family));

    [Fact]
    public void NoKindLacksARow() =>
        Assert.Empty(Enum.GetValues<ABILITY_TYPE>().Except(Tables.Keys.SelectMany(CasesOf).SelectMany(one => Rows(one.Rows)).Select(row => row.ability)));

    Case[] CasesOf(string family) => (Case[])Tables[family].GetValue(this)!;

    static object Mine() => Stats(Me);
    static object ScrapCount() => Gauge.GetCurrentScrapManaNum();
    static object Yellow() => Gauge.GetCurrentManaNum((int)ELEMENT_TYPE_FLAG.YELLOW);

    /// <summary>The number of orbs, the colours of the first, and how many are boosted.</summary>
    static object Loot() => (OrbCount(), Gauge.GetManaType(0), Gauge.GetCurrentBoostManaNum());
}

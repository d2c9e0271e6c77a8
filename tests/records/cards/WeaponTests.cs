/*
 * Checks the weapon tables: who may equip a weapon, whether it has runes or an ability, and how
 * ranks, kinds and gauge colours are read. The inherited helpers Weapons() and Skills() take rows
 * as JSON text, and each test then asks DataManager.weapon for the row or calls daWeapon directly.
 */
namespace Veylorn.Tests;

public class WeaponTests : MasterTables
{
    /// <summary>
    /// A list holding just 0 for homes or 5 for jobs sets no rule, but 0 beside 3 does. When nobody
    /// can equip the card, the general rule is not reported although the single ones are. The same
    /// holds for a card marked as material.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("\"usable\":[9999],\"req_rarities\":[5]", "nobody chara rarity")]
    [InlineData("\"usable\":[7]", "rule chara")]
    [InlineData("\"req_homes\":[0]", "")]
    [InlineData("\"req_homes\":[0,3]", "rule home")]
    [InlineData("\"req_jobs\":[5]", "")]
    [InlineData("\"req_jobs\":[\"WIZARD\"]", "rule job")]
    [InlineData("\"req_jobs\":[2],\"material\":1", "job")]
    public void A_weapon_card_says_who_may_equip_it(string members, string rules)
    {
        // The comma is added only when members follow, so the row stays valid JSON.
        Weapons("", evolve: $$"""{"id":1{{(members == "" ? "" : ",")}}{{members}}}""");
        var card = DataManager.weapon.getEvolve(1)!;

        (string, bool)[] found =
        [
            ("rule", card.HaveEquipRule()), ("nobody", card.IsNobodyEquip()), ("chara", card.HaveEquipRuleByChara()),
            ("rarity", card.HaveEquipRuleByRarity()), ("home", card.HaveEquipRuleByHome()), ("job", card.HaveEquipRuleByJob()),
        ];

        Assert.Equal(rules, string.Join(' ', found.Where(one => one.Item2).Select(one => one.Item1)));
    }

    [Fact]
    public void A_rule_list_admits_exactly_what_it_names()
    {
        Weapons("", evolve: """{"id":1,"req_jobs":[5],"req_homes":[],"req_rarities":[4,5]}""");
        var card = DataManager.weapon.getEvolve(1)!;

        // The list [5] is not reported as a rule, yet asking for one job is answered strictly and
        // refuses the warrior. An empty list admits everyone.
        Assert.False(card.IsEquipAbleByJob(JOB_TYPE.WARRIOR));
        Assert.True(card.IsEquipAbleByHome(3));
        Assert.True(card.IsEquipAbleByRarity(4));
        Assert.False(card.IsEquipAbleByRarity(3));
    }

    /// <summary>
    /// Runes come before an ability. Skill 2 has a name of nothing but written line breaks, skill 3
    /// has no ability and skill 4 has no row, so none of them counts.
    /// </summary>
    [Theory]
    [InlineData("\"runeMax\":1,\"skill\":1", weaponParameter.SpecialtyType.Rune)]
    [InlineData("\"skill\":1", weaponParameter.SpecialtyType.Ability)]
    [InlineData("\"skill\":2", weaponParameter.SpecialtyType.NoAbility)]
    [InlineData("\"skill\":3", weaponParameter.SpecialtyType.NoAbility)]
    [InlineData("\"skill\":4", weaponParameter.SpecialtyType.NoAbility)]
    public void A_weapon_has_runes_or_an_ability_or_neither(string members, weaponParameter.SpecialtyType expected)
    {
        Skills("""{"skillid":1,"ability":8,"name":"鋭"},{"skillid":2,"ability":8,"name":"\\n\\n"},{"skillid":3,"name":"鋭"}""");
        Weapons($$"""{"id":1,{{members}}}""");

        Assert.Equal(expected, DataManager.weapon.get(1)!.GetSpecialtyType());
    }

    /// <summary>
    /// Each step includes its upper end: 20 is still in the first and 21 moves on to 50. Strength
    /// beyond the last step keeps the last colour.
    /// </summary>
    [Theory]
    [InlineData(0, 20)]
    [InlineData(20, 20)]
    [InlineData(21, 50)]
    [InlineData(1000, 999)]
    public void A_gauge_takes_the_first_colour_that_holds_the_strength(int strength, int step) =>
        Assert.Equal(step, daWeapon.GetGaugeColor(strength).value);

    [Fact]
    public void A_weapon_without_kinds_raises_attack_critical_and_guard()
    {
        Weapons("""{"id":1,"rank":7,"type":"FIST"}""");
        var weapon = DataManager.weapon.get(1)!;

        // Rank 7 is out of range and reads as 0, and the unknown type name leads to icon 6.
        Assert.Equal((1, 2, 3), (weapon.type_atk, weapon.type_cri, weapon.type_grd));
        Assert.Equal((0, 6), (weapon.GetRank(), weapon.GetWeaponTypeIconID()));
        Assert.Equal(("", "S"), (daWeapon.GetRankName(5), daWeapon.GetRankName(4)));
    }
}

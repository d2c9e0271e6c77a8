/*
 * Checks how runes fit a weapon, which rune table a set of materials leads to, how a rune's
 * picture is named, and how a draw is completed from the player's cards. The constructor fills the
 * shared DataManager with small rune, weapon and reinforce tables before each test, and the ids in
 * the test rows refer to those.
 */
using static Veylorn.daRune;

namespace Veylorn.Tests;

public class RuneTests : MasterTables
{
    public RuneTests()
    {
        DataManager.rune.FromJSONDictionary(Table("""
            {"rune_info":[{"id":1,"grade":0,"type":1},{"id":2,"grade":-1,"type":5},{"id":3,"grade":-1,"type":5},{"id":4,"grade":5,"type":9},{"id":3,"type":1}]}
            """));
        Weapons("""{"id":1},{"id":2,"runeMax":2}""", reinforce: """{"id":5,"type":"ALL","rarity":5},{"id":6,"type":"BOW","rarity":3}""");
    }

    /// <summary>
    /// -1 is an empty slot. Weapon 1 has no runeMax, so a single rune is already too many. The
    /// order of the runes matters: 2 and 3 both have grade -1, so 2, 3, 99 ends as MultiSp before
    /// the unknown 99 counts, while 2, 99, 3 meets 99 first and logs an error.
    /// </summary>
    [Theory]
    [InlineData(1, new[] { -1, -1 }, SetResultType.Ok, false)]
    [InlineData(1, new[] { 1 }, SetResultType.Invalid, true)]
    [InlineData(2, new[] { 1, -1, 2 }, SetResultType.Ok, false)]
    [InlineData(2, new[] { 1, 1, 1 }, SetResultType.Invalid, true)]
    [InlineData(0, new[] { 2, 3, 99 }, SetResultType.MultiSp, false)]
    [InlineData(0, new[] { 2, 99, 3 }, SetResultType.Invalid, true)]
    public void A_weapon_takes_runes_that_fit_together(int weaponId, int[] runes, SetResultType expected, bool isLogged)
    {
        Assert.Equal(expected, CheckCombination(DataManager.weapon.get(weaponId), runes));
        Assert.Equal(isLogged, Errors.Count > 0);
    }

    /// <summary>
    /// Material 6 is of type BOW, so a sword gets no table from it however many are used.
    /// </summary>
    [Theory]
    [InlineData(5, 1, WeaponKind.SWORD, RuneTable.Table1)]
    [InlineData(5, 2, WeaponKind.SWORD, RuneTable.Table2)]
    [InlineData(6, 7, WeaponKind.SWORD, RuneTable.None)]
    [InlineData(6, 7, WeaponKind.BOW, RuneTable.Table3)]
    [InlineData(6, 99, WeaponKind.BOW, RuneTable.Table5)]
    public void Materials_reach_a_rune_table(int material, int count, WeaponKind weapon, RuneTable expected)
    {
        var selection = new PanelArcanaBox.SelectedArcana(new(new CardInfo(material, CardType.WeaponReinforce)), count);

        Assert.Equal(expected, GetRuneTable([selection], weapon));
    }

    [Theory]
    [InlineData(1, IconSize.Size_S, "Party_Rune_A1_02")]
    [InlineData(2, IconSize.Size_M, "Party_Rune_E1_01")]
    [InlineData(4, IconSize.Max, "Party_Rune_5_00")]
    public void A_rune_names_its_picture(int id, IconSize size, string name) =>
        Assert.Equal(name, DataManager.rune.GetRuneData(id)!.GetBundleName(size));

    [Fact]
    public void A_draw_with_one_card_takes_the_other_from_the_player()
    {
        Characters("""{"cid":1}""");
        DataManager.user.player = new() { card = [new CardInfo(1, CardType.Chara) { idx = 7, lv = 3 }] };
        var draw = new RuneCompose();
        // card_list holds one object, not a list. That card, at level 2, becomes PreCardInfo, and
        // the player's card with the same idx 7, at level 3, fills NewCardInfo.
        Json.ToObject(draw, Table("""{"card_list":{"idx":7,"id":1,"lv":2},"lot_rune":[1],"rest_rune":[2,3],"weapon_number":1}"""));
        draw.UpdateCardInfos();
        draw.Adjust();

        Assert.True(draw.IsNeedRuneSet());
        Assert.Equal((2, 3), (draw.PreCardInfo!.lv, draw.NewCardInfo!.lv));
        Assert.Equal([2, 3], draw.CreateCharaResultInfo()!.runeIds!);
    }
}

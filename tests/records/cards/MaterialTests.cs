/*
 * Checks ArcanaItemAccessor, which joins the player's counted items and single material cards into
 * one list per kind, and ArcanaInfo, which wraps either an item or a card. The constructor reads
 * the material tables, then sets the player, then calls CreateAllItemList(), which needs both. The
 * tests afterwards only ask for items, filtered, sorted or searched by name, and compare their ids
 * in order.
 */
using static Veylorn.PartyManager;

namespace Veylorn.Tests;

public class MaterialTests : RecordTest
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so the list is built afresh every
    /// time.
    /// </summary>
    readonly ArcanaItemAccessor _items = new();

    public MaterialTests()
    {
        DataManager.chara.FromJSONDictionary(Table("""
            {"charainfo": [], "chararein": [
                {"id": 11, "name": "b", "rarity": 5, "jobtype": 0, "ring": -1},
                {"id": 12, "name": "a", "rarity": 5, "jobtype": 5, "ring": 7},
                {"id": 13, "name": "c", "rarity": 1, "jobtype": 3}]}
            """));
        DataManager.weapon.FromJSONDictionary(Table("""
            {"weaponlist": [{"id": 1, "type": 3, "rank": 4, "skill": 5}, {"id": 2, "type": 1, "rank": 1, "type_atk": 4}],
             "evolve": [{"id": 31, "name": "ひかりの剣", "rarity": 3, "evol_dst": 1, "material": 1}, {"id": 32, "name": "Axe 2", "rarity": 4, "evol_dst": 2, "req_homes": [3]}],
             "reinforce": [{"id": 21, "type": 7, "rarity": 2}, {"id": 22, "type": 3, "rarity": 2}]}
            """));
        // Item 1 has no material row and must stay out. Material 21 is held both as a count of 3
        // and as two cards, and 22 has a count of 0 but one card.
        DataManager.user.player = new()
        {
            item = [new(1, 9), new(11, 4), new(12, 1), new(13, 2), new(21, 3), new(22, 0)],
            weaponItem = [new(31, 1) { timestamp = 100 }, new(32, 5) { timestamp = 50 }],
            card = [new(21, CardType.WeaponReinforce) { idx = 8 }, new(21, CardType.WeaponReinforce) { idx = 5 }, new(22, CardType.WeaponReinforce) { idx = 9 }],
        };
        _items.CreateAllItemList();
    }

    [Fact]
    public void Counted_materials_and_single_cards_are_one()
    {
        var material = _items.GetArcanaItem(21)!;
        // The number is 3 counted plus 2 cards. The idx is that of the first card in the player's
        // list, 8, not the lowest.
        Assert.Equal((5L, 2, 8L), (material.itemNum, material.cardNum, material.cardIdx));
        Assert.Equal([11, 12, 13], _items.GetArcanaItemList(CardType.CharaReinforce)!.Select(item => item.itemId));
        Assert.Null(_items.GetArcanaItem(1));
        Assert.Null(_items.GetArcanaItemList(CardType.Chara));
        Assert.Equal("cha_2d_icon_00031", _items.GetWeaponEvolve(31)!.GetIconName());
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Healer and Rarity_5 are of different groups, so 13 and 12 shrink to 12, while Warrior and
    /// Healer together find all three. Material 12 with job 5 passes for either job, and material
    /// 21 with type 7 for either weapon type. An evolve material is judged by the weapon it turns
    /// into: 31 leads to weapon 1, with type 3, rank 4 and a skill.
    /// </summary>
    [Theory]
    [InlineData(CardType.CharaReinforce, "", "13 12 11")]
    [InlineData(CardType.CharaReinforce, "Warrior", "12 11")]
    [InlineData(CardType.CharaReinforce, "Warrior Healer", "13 12 11")]
    [InlineData(CardType.CharaReinforce, "Healer Rarity_5", "12")]
    [InlineData(CardType.WeaponReinforce, "Weapon_Type0", "21")]
    [InlineData(CardType.WeaponReinforce, "Weapon_Type3", "22 21")]
    [InlineData(CardType.WeaponEvolve, "Weapon_Type3 WeaponRank_S WeaponAbility_Exist WeaponMaterial_Material", "31")]
    [InlineData(CardType.WeaponEvolve, "WeaponAbility_NotExist WeaponSpParam_Exist WeaponEquipment_Exist", "32")]
    public void Ticks_of_one_group_widen_and_groups_narrow(CardType kind, string ticks, string ids)
    {
        // Without the option to remove empty entries, a case with no ticks would try to parse an
        // empty name and throw.
        var filter = ticks.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<FilterType>).ToArray();
        Assert.Equal(ids, string.Join(' ', _items.GetArcanaItemList(kind, SortType.Default, SortOrder.Ascending, filter)!.Select(item => item.itemId)));
    }

    /// <summary>
    /// Materials 11 and 12 share rarity 5. Descending order is the full reverse of ascending, so
    /// these two change places as well. CardNum goes by the counts 4, 1 and 2.
    /// </summary>
    [Theory]
    [InlineData(SortType.Rarity, SortOrder.Ascending, "13 12 11")]
    [InlineData(SortType.Rarity, SortOrder.Descending, "11 12 13")]
    [InlineData(SortType.Name, SortOrder.Ascending, "12 11 13")]
    [InlineData(SortType.CardNum, SortOrder.Descending, "11 13 12")]
    [InlineData(SortType.ResourceOrg, SortOrder.Descending, "13 12 11")]
    public void Sorted_by(SortType sort, SortOrder order, string ids) =>
        Assert.Equal(ids, string.Join(' ', _items.GetArcanaItemList(CardType.CharaReinforce, sort, order, null)!.Select(item => item.itemId)));

    /// <summary>
    /// An empty word finds everything. A space inside the word does not prevent a match, but upper
    /// and lower case must agree.
    /// </summary>
    [Theory]
    [InlineData("", "32 31")]
    [InlineData("ひかり の", "31")]
    [InlineData("ax", "")]
    [InlineData("Ax", "32")]
    public void Weapons_are_found_by_name(string word, string ids) =>
        Assert.Equal(ids, string.Join(' ', _items.GetArcanaItemList(
            CardType.WeaponEvolve, SortType.Default, SortOrder.Ascending, FilterCategoryType.Filter_TextSearch, null, new(PanelSortFilter.SearchWordType.Chara, word))!.Select(item => item.itemId)));

    [Fact]
    public void A_price_of_its_own_or_that_of_the_rarity()
    {
        DataManager.config.sell_price = [0, 1, 2, 3, 4, 5];
        DataManager.config.sell_ring = new() { chara_rf = [0, 0, 0, 0, 9] };
        // Material 11 has a ring of -1 and so looks up rarity 5, but the list ends at index 4 and
        // gives 0. Material 12 has its own price of 7.
        Assert.Equal((5, 0, 7), (_items.GetArcanaItem(11)!.GetSellPrice(), _items.GetArcanaItem(11)!.GetSellRing(), _items.GetArcanaItem(12)!.GetSellRing()));

        // A wrapped material has no idx and gives -1, and its number is the held count; a card
        // gives its own idx and counts as 1.
        ArcanaInfo material = new(_items.GetArcanaItem(12)!), card = new(DataManager.user.player!.card![0]);
        Assert.Equal((1L, -1L, "a", 7), (material.Num, material.Idx, material.GetArcanaName(), material.GetSellRing()));
        Assert.Equal((1L, 8L, CardType.WeaponReinforce), (card.Num, card.Idx, card.type));
        // A material matches when both id and kind agree. A wrapped card does not match here even
        // with its own id and kind.
        Assert.Equal((true, false, false), (material.CompareID(12, CardType.CharaReinforce), material.CompareID(12, CardType.Chara), card.CompareID(21, CardType.WeaponReinforce)));
    }
}

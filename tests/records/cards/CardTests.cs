/*
 * Checks CardInfo, the player's card, and CharaResultInfo, which compares a card before and after
 * a change. The constructor fills the character and weapon tables first, because a card looks up
 * its level cap, skills, weapon and price there. Tests then make a card in one of two ways: Card()
 * builds a new one from its character, while Received() merges a server table and applies it with
 * update(). Errors, inherited from RecordTest, shows which calls were logged as wrong.
 */
namespace Veylorn.Tests;

public class CardTests : RecordTest
{
    /// <summary>
    /// Red marks a cap that no limit break can raise further, Green one that is raised but not yet
    /// at its end.
    /// </summary>
    const string Red = "[c][FF0000]";
    const string Green = "[c][14F05A]";

    public CardTests()
    {
        // Character 1 has a value for nearly everything and is a variant of 2. The others leave
        // members out on purpose: 2 has no limit breaks and a price of 0, and 3 has 4 as its
        // buddy.
        DataManager.chara.FromJSONDictionary(Table("""
            {"charainfo": [
                {"cid": 1, "rarity": 5, "maxlv": 50, "limit_break": 4, "inihp": 70, "iniap": 80, "skillid": [101, -1, 1005], "weaponid": 20, "jobtype": 2},
                {"cid": 2, "maxlv": 50, "ring": 0},
                {"cid": 3, "skillid": [1002, 1003], "buddyId": 4},
                {"cid": 4, "skillid": [1001, 1004]}],
             "samechara": [{"cid": 1, "src_cid": 2}]}
            """));
        DataManager.weapon.FromJSONDictionary(Table("""
            {"weaponlist": [
                {"id": 20, "attackMax": 5, "criticalMax": 6, "guardMax": 7, "type_cri": 4, "type_grd": 9, "skill": 1006},
                {"id": 21, "runeMax": 2}],
             "evolve": [{"id": 300, "rarity": 3, "ring": 12}]}
            """));
    }

    static CardInfo Card(int limitBreak = 0, int cid = 1) => new(cid, CardType.Chara) { limit_break = limitBreak };

    static CardInfo Received(string json)
    {
        // The merge alone is not enough: update() has to follow before the card is used.
        var card = new CardInfo();
        Json.ToObject(card, Table(json));
        card.update();
        return card;
    }

    [Fact]
    public void A_new_card_has_what_its_character_begins_with()
    {
        var card = Card();
        Assert.Equal((-1L, 1, 0, 10000, 70, 80), (card.idx, card.lv, card.exp, card.next_exp, card.HP, card.ATK));
        Assert.Equal((20, 1, JOB_TYPE.WIZARD), (card.weaponid, card.weaponlv, card.JobType));
        // The levels follow the character's skill ids 101, -1 and 1005: the first starts at 1, the
        // empty slot stays -1 and the last starts at 0. The card's own skillid stays null.
        Assert.Equal([1, -1, 0], card.skilllv!);
        Assert.Null(card.skillid);
        Assert.Empty(Errors);

        // An id without a character still gives a usable card with defaults at level 1, and the
        // failure shows in two logged errors.
        var unknown = new CardInfo(99, CardType.Chara);
        Assert.Equal((1, 0, JOB_TYPE.MAX, 0), (unknown.lv, unknown.rarity, unknown.JobType, unknown.GetRingEquvalent()));
        Assert.Contains(Errors, error => error.Contains("存在しないCardIDです:99"));
        Assert.Contains(Errors, error => error.Contains("カード情報の取得ミス cid:99, Type:Chara"));
    }

    [Fact]
    public void A_merge_changes_only_what_it_names()
    {
        var card = Received("""{"idx": 5, "id": 1, "hp": 100, "atk": 200, "lv": 3, "weapon_bp": [{"bp_id": [4, 5]}], "locked": true}""");
        // createSaveData() comes before the second merge, which names just idx and hp. After
        // update() the attack of 200, level 3 and the weapon kinds are still there, and the id of
        // the table is found in ID while id is 0.
        card.createSaveData();
        Json.ToObject(card, Table("""{"idx": 5, "hp": 111}"""));
        Assert.True(card.needUpdate);
        card.update();
        Assert.Equal((1, 111, 200, 3, 0), (card.ID, card.HP, card.ATK, card.lv, card.id));
        Assert.Equal((WeaponParamType.Atk_BonusPlus, true), (card.getWeaponType0(), card.isSpWeapon()));
        Assert.Empty(Errors);

        // Another update() without a merge before it logs that the character id is already set and
        // leaves the HP at 111.
        card.update();
        Assert.Equal(["CharaIDは既に設定済みですよ！"], Errors);
        Assert.Equal(111, card.HP);

        // The copy has the idx and HP of the card, but locked is false in it although the server
        // sent true.
        var copy = card.DeepCopy();
        Assert.Equal((5L, 111, false), (copy.idx, copy.HP, copy.locked));
    }

    [Fact]
    public void Weapon_slots_say_what_their_values_raise()
    {
        // Kinds that are missing fall back to 1, 2 and 3 by position, so [4, 5] reads as 4, 5, 3.
        // A first value of 0 makes the slot an ordinary one, while an entry without bp_id still
        // counts as special. Slot 3 is past the end of the list and reads as ordinary.
        var card = Received("""{"id": 1, "weapon_bp": [{"bp_id": [0]}, {"bp_id": [4, 5]}, {}]}""");
        var slots = Enumerable.Range(0, 4).Select(i =>
            (card.isSpWeapon(i), (int)card.getWeaponType0(i), (int)card.getWeaponType1(i), (int)card.getWeaponType2(i)));
        Assert.Equal([(false, 1, 2, 3), (true, 4, 5, 3), (true, 1, 2, 3), (false, 1, 2, 3)], slots);
    }

    /// <summary>
    /// Each limit break adds 5 levels to the cap: 50 + 2 * 5 = 60 and 50 + 4 * 5 = 70. Character 2
    /// has no limit breaks, so its first cap of 50 is its last and already red.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "1/50")]
    [InlineData(1, 2, $"1/{Green}60[/c][-]")]
    [InlineData(1, 4, $"1/{Red}70[/c][-]")]
    [InlineData(2, 0, $"1/{Red}50[/c][-]")]
    public void Level_caps_show_their_limit_breaks(int cid, int limitBreak, string text)
    {
        var card = Card(limitBreak, cid);
        Assert.Equal(text, card.LevelPerMaxText(true));
        Assert.Equal(limitBreak < 4 && cid == 1, card.IsAbleLimitBreak());
    }

    [Fact]
    public void Growth_is_previewed_up_to_the_cap()
    {
        var card = Card(2);
        card.lv = 58;
        // Level 58 plus 5 is 63, but the cap after two limit breaks is 60, so the preview stops
        // there. One more limit break lifts the cap to 65 and lets 63 through.
        Assert.Equal((60, 63, 65), (card.GetUpdateLv(5, 0), card.GetUpdateLv(5, 1), card.GetUpdateMaxLv(1)));
        card.GetLevelGrowthLevel(true, 5, 1, out var level, out var cap);
        Assert.Equal(($"{Red}63[/c][-]", $"{Red}65[/c][-]"), (level, cap));

        // Weapon materials have no level, so the text is dashes and the previews are 0.
        var weapon = new CardInfo(300, CardType.WeaponEvolve);
        Assert.Equal(("--/--", 0, 0, JOB_TYPE.MAX), (weapon.LevelPerMaxText(true), weapon.GetUpdateLv(1, 1), weapon.GetUpdateMaxLv(1), weapon.JobType));
    }

    [Fact]
    public void Cards_without_a_price_have_their_raritys()
    {
        DataManager.config.sell_ring = new() { chara = [0, 10, 20, 30, 40, 50] };
        // A character without a ring value takes the entry at its rarity, here index 5 with 50. A
        // ring of 0 is a price of its own and is not replaced.
        Assert.Equal((50, 0, 12), (Card().GetRingEquvalent(), Card(cid: 2).GetRingEquvalent(), new CardInfo(300, CardType.WeaponEvolve).GetRingEquvalent()));
        // This list ends at index 4, so rarity 5 has no entry and the price is 0.
        DataManager.config.sell_ring = new() { chara = [0, 10, 20, 30, 40] };
        Assert.Equal(0, Card().GetRingEquvalent());
    }

    [Fact]
    public void The_characters_own_weapon_stands_in_for_empty_slots()
    {
        var card = Card();
        // Slots 0 to 3 answer with the character's weapon 20 even before a reserve exists; other
        // numbers give null. The attack is still 0 at this point, since the weapon values come
        // with MakeWeaponReserve().
        Assert.Equal((20, 20), (card.WeaponReserve(0)!.weaponid, card.WeaponReserve(3)!.weaponid));
        Assert.Null(card.WeaponReserve(4));
        Assert.Null(card.WeaponReserve(-1));
        Assert.Equal(0, CardInfo.GetWeaponAtk(card));

        card.MakeWeaponReserve();
        Assert.Equal((5, 6, 7, 20), (card.weaponAttack, card.weaponCritical, card.weaponGuard, card.weaponReserve![0]!.skin_id));
        // Attack is 5 * 100 + 6 * 130 = 1280 and HP is 7 * 60 = 420, from the maxima of weapon 20.
        Assert.Equal((5 * 100 + 6 * 130, 7 * 60), (CardInfo.GetWeaponAtk(card), CardInfo.GetWeaponHP(card)));
        Assert.False(card.IsHaveRuneWeapon());
        // One weapon with rune places in any slot is enough; weapon 21 has two.
        card.weaponReserve[2] = new() { weaponid = 21 };
        Assert.True(card.IsHaveRuneWeapon());
    }

    [Fact]
    public void Filters_find_abilities_of_buddies_sub_skills_weapons_and_limit_breaks()
    {
        // Each ability is reached by another way: 1001 and 1004 through buddy 4, 1007 as a sub
        // skill of 1003, 1006 through weapon 20, and 1009 through the str0 of the extra ability
        // 1008. Skill 1002 has no row and must not disturb the search.
        DataManager.skill.FromJSONDictionary(Table("""
            {"skilllist": [
                {"skillid": 1001, "ability": 102},
                {"skillid": 1003, "sub": [1007]}, {"skillid": 1007, "ability": 101},
                {"skillid": 1004, "ability": 100},
                {"skillid": 1006, "ability": 103},
                {"skillid": 1008, "str0": "1009"}, {"skillid": 1009, "ability": 106}]}
            """));
        DataManager.extraAbility.FromJSONDictionary(Table("""{"extra_ability_info": [{"cid": 3, "extra_abilities": [{"skill_ids": [1008]}]}]}"""));
        // Runs once the skill and extra ability tables are both in, and before the first question
        // about an ability.
        DataManager.skill.initSkillParameter();
        // A new card has no skillid and character 3 has no weapon, so both are set by hand.
        var card = Card(cid: 3);
        (card.skillid, card.weaponid) = ([1002, 1003], 20);

        Assert.True(card.IsHavingAbility(skillParameter.eSkillFilterType.TreasureUp, false));
        Assert.True(card.IsHavingAbility(skillParameter.eSkillFilterType.GoldUp, false));
        Assert.False(card.IsHavingAbility(skillParameter.eSkillFilterType.ExpUp, true));
        Assert.False(card.IsHavingAbility(skillParameter.eSkillFilterType.RecoverAp, false));
        // RecoverAp is found only when the second argument is true, unlike the other abilities
        // found here.
        Assert.True(card.IsHavingAbility(skillParameter.eSkillFilterType.RecoverAp, true));
        Assert.True(card.IsHavingAbility(skillParameter.eSkillFilterType.UzuPointUp, false));
        Assert.True(card.IsHavingAbilityType(ABILITY_TYPE.Treasure, false));
    }

    [Fact]
    public void Results_compare_two_moments_of_a_card()
    {
        var before = Received("""
            {"idx": 8, "id": 1, "lv": 40, "disp_exp": 120, "next_exp": 100, "weaponid": 20, "rune_list": [5, 7],
             "weaponReserve": [{"weaponid": 20, "skin_id": 21, "rune_list": [5, 7, 8]}, null]}
            """);
        var after = before.DeepCopy();
        (after.limit_break, after.add_exp, after.next_exp, after.rune_list) = (1, 30, 0, [7, 5]);

        var result = new CharaResultInfo();
        // With slot -1 the card's own weaponid is used, so the model is 20. The rate before is 120
        // / 100 held at 1, and a next_exp of 0 gives 0 instead of a division. It counts as a level
        // up although lv is 40 in both cards.
        result.Create(before, after, -1);
        Assert.Equal((1, 2, 8L, 30), (result.charaID, result.srcCharaID, result.cardIdx, result.addExp));
        Assert.Equal((1f, 0f, 20), (result.prev!.expRate, result.now!.expRate, result.now.ModelID));
        Assert.True(CharaLvInfo.IsCharacterLvUp(result.prev, result.now));
        // The same runes in another order count as a change.
        Assert.True(result.IsChangeRunes());
        result.runeIds = [7, 9];
        Assert.Equal([5, 7, 9], result.GetNoOverlapRuneIds());

        // Without an earlier card the rate starts at 0 and no rune change is reported. Slot 0
        // shows its skin 21 rather than weapon 20; slot 1, which is null, gives weapon 0 and no
        // kinds.
        result.Create(null, before, 0);
        Assert.Equal((0f, 1f, 21), (result.prev!.expRate, result.now!.expRate, result.now.ModelID));
        Assert.False(result.IsChangeRunes());
        result.Create(null, before, 1);
        Assert.Equal((0, WeaponParamType.None), (result.now!.weaponid, result.now.weaponParam[0]));
    }

    /// <summary>
    /// Three runes were set before and none are now. Weapon 21 has rune places, so they must be
    /// chosen anew; weapon 20 has none, so there is nothing to set.
    /// </summary>
    [Theory]
    [InlineData(21, true)]
    [InlineData(20, false)]
    public void Old_runes_that_no_longer_fit_must_be_set_anew(int newWeapon, bool mustSet)
    {
        var result = new CharaResultInfo
        {
            prev = new() { weaponid = 21, runes = [1, 2, 3] },
            now = new() { weaponid = newWeapon },
        };
        Assert.Equal(mustSet, result.IsGoRuneSet());
    }
}

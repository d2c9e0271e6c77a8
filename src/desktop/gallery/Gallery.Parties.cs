/*
 * Shows party windows and card cells, filled from the sample world's tables and the player's own
 * cards. Cells lays out a row of cells, and Member, Item and WeaponCard return the functions that
 * fill them, so one loop can handle cards, items and weapons alike. Windows that look up homes,
 * supporter skills or weapons get those tables loaded first.
 */
using Veylorn.Engine;
using static Veylorn.CardListItem;
using static Veylorn.PartyManager;

namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] Parties =
    [
        new("card-cells", root => Cells(root,
            (Member(1009), CardListDispType.CardList, CardStatusType.Cost), (Member(1005), CardListDispType.Selling, CardStatusType.Lv),
            (Member(1001), CardListDispType.WepComposeBase, CardStatusType.Weapon), (Member(1008), CardListDispType.Reward, CardStatusType.HP_ATK),
            (WeaponCard(), CardListDispType.AlchemyResource, CardStatusType.Weapon),
            (Item(91001, CardType.CharaReinforce), CardListDispType.ComposeResource, CardStatusType.TotalNum))),
        new("weapon-filter", root => PanelSortFilter.Create(root, null, null, ListType.WeaponEvoList)!.Open(new(SortType.Rarity))),
        new("use-item", root =>
        {
            var dialog = PanelUseItemDialog.Create(root)!;
            // A verbatim string, so \n reaches the dialog as a backslash and an n, not as a line
            // break.
            dialog.SetCommonDialog(_ => dialog.Dismiss(), PanelUseItemDialog.TitleType.WithCaution, @"要對璃音使用祝福之神像嗎？\n現在的效果會被取代。", true, true, 1001);
            dialog.SetOKButtonTxt("是");
            dialog.SetCancelButtonTxt("否");
        }),
        new("supporter-window", root =>
        {
            // Both tables are loaded before the window is made, as it shows a supporter together
            // with her skill.
            DataManager.home.FromJSONDictionary(SampleWorld.Table("homelist"));
            DataManager.superterAbility.FromJSONDictionary(SampleWorld.Table("supporterskill"));
            var window = Make<SupporterDetailController>("Party/Ver3/SupporterDetailWindow", root);
            // The sample player has to own card 1036, or Initialize fails on a null supporter.
            // Character 1004 is passed as the one being supported.
            var supporter = DataManager.user.player!.GetCardInfoByCid(1036)!;
            window.Initialize(supporter, supporter.cacheCharaParameter, DataManager.chara.get(1004), isFriend: false);
            window.BringIn();
            var hero = Make<SelectedHeroicSkill>("Map/Ver3/HelperSelect/SelectedHeroicSkill", root);
            hero.Object.LocalY = -230;
            hero.SetHeroicSkillInfo(0);
        }),
        new("fixed-party", root =>
        {
            // Eight members that differ only in cid, all at lv 40. They are wrapped once more
            // below because sp_party holds a list of parties, here just one.
            FixedHelperData[] members = [.. new[] { 1001, 1004, 1005, 1008, 1009, 1019, 1031, 1036 }.Select(cid => new FixedHelperData { cid = cid, lv = 40 })];
            var window = PanelSPPartyWindow.Create(root)!;
            window.Initialize(root, null, new() { is_sp_party = true, sp_party = [members] });
            window.BringIn(_ => window.Dismiss(true), null, null);
        }),
        new("arcana-menu", root =>
        {
            var window = Make<ArcanaMenuWindow>("Party/Ver3/ArcanaMenuWindow", root);
            window.Initialize(root);
            window.BringIn();
        }),
    ];

    /// <summary>
    /// The card is looked up when the cell is filled, not when Member is called. The player must
    /// own the cid.
    /// </summary>
    static Action<CardListItem, CardResourceManager> Member(int cid) =>
        (cell, cache) => cell.Initialize(cache, null, new MemberData(DataManager.user.player!.GetCardInfoByCid(cid), CharacterType.None));

    static Action<CardListItem, CardResourceManager> Item(int id, CardType type) => (cell, cache) => cell.Initialize(cache, null, new ArcanaItem(id, 12, type));

    /// <summary>
    /// Unlike Member and Item, this changes shared data at once, while the arguments for Cells are
    /// still being worked out, so the weapon table is ready before any cell is filled.
    /// </summary>
    static Action<CardListItem, CardResourceManager> WeaponCard()
    {
        var weapons = SampleWorld.Table("weaponlist");
        // Only the evolve rows are replaced; the rest of the sample table stays. The id here must
        // match the 94001 handed to Item below, or the cell would ask for a weapon that the table
        // lacks.
        weapons["evolve"] = SampleWorld.Read("""{"rows":[{"id":94001,"evol_dst":1,"name":"旅人的劍","rarity":3,"usable":[7015]}]}""")["rows"];
        DataManager.weapon.FromJSONDictionary(weapons);
        return Item(94001, CardType.WeaponEvolve);
    }

    static void Cells(SceneObject root, params (Action<CardListItem, CardResourceManager> Fill, CardListDispType Type, CardStatusType Status)[] cells)
    {
        // One manager on the root serves the whole row, so the cells share what it loads.
        var cache = root.Add<CardResourceManager>();
        foreach (var (i, (fill, type, status)) in cells.Index())
        {
            var cell = CardListItem.Create(root);
            // Centres the row for any count: six cells run from -2.5 * 158 = -395 to 395. The 2f
            // keeps the half that whole-number division would drop.
            cell.Object.LocalX = (i - (cells.Length - 1) / 2f) * 158;
            // The content goes in first, then the display type and status that decide how it is
            // shown.
            fill(cell, cache);
            cell.SetItemDispType(type, option: true);
            cell.SetStatusDispType(status);
            cell.EnableItem();
        }
    }
}

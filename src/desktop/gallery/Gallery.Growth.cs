/*
 * Builds growth and sell pieces on the bare root and fills them with the sample player's cards and
 * the sample weapon table. The pieces take a CardResourceManager that the exhibit adds to the
 * root, and are initialized with it before a card, list or amount is set. Exhibits that deal with
 * weapons load the weapon table into DataManager first, since they refer to weapons by id.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

// Pieces of the growth and sell screens that no scene uses.
static partial class Gallery
{
    static readonly Exhibit[] Growths =
    [
        new("sell-strip", root =>
        {
            var box = Make<PanelSellBox>("Sell/Panel_SellBox", root);
            // The box receives its root and card cache here, before InitArcanaList fills it in
            // order of rarity.
            box.Initialize(root, new(), root.Add<CardResourceManager>());
            box.InitArcanaList(new(PartyManager.SortType.Rarity));
        }),
        new("weapon-preview", root =>
        {
            // TargetWeaponInfo is handed just an id and option values, so the table must already
            // be loaded for weapon 42 to be known.
            DataManager.weapon.FromJSONDictionary(SampleWorld.Table("weaponlist"));
            Make<TargetWeaponInfo>("Compose/TargetWeaponInfo", root)
                .Initialize(root.Add<CardResourceManager>(), new() { weaponid = 42, attackOpt = 24, criticalOpt = 30, guardOpt = 9 }, new SceneObject("Root3D"));
        }),
        new("biography-details", root =>
        {
            // The detail panel is laid out in places that belong to the head panel, so the head
            // has to be created first and stay alive beside it.
            var places = Make<CharaInfoHead>("Party/Ver3/Panel_CharaInfo", root).GetCharaInfoObjPlaces()!;
            Make<PanelCharaDetail>("Party/Ver3/Panel_CharaDetail", root)
                .CreateCharaDetails(1007, PanelCharaDetail.DetailDispType.CharaProfile, CharaInfo.SideMenuType.Biographies, places);
        }),
        new("growth-pieces", root =>
        {
            DataManager.weapon.FromJSONDictionary(SampleWorld.Table("weaponlist"));
            // One cache serves all the pieces of this exhibit. Card 1001 must be among the
            // player's cards, because it is used for the limit break, compose and sell pieces.
            var (cache, card) = (root.Add<CardResourceManager>(), DataManager.user.player!.GetCardInfoByCid(1001)!);

            var broken = Place<LimitBreakCharaBase>("LimitBreak/LimitBreakCharaBase", -390, 40);
            broken.Initialize(root, new(), cache);
            broken.SetCharacter(card);
            var mixed = Place<ComposeBase>("Compose/ComposeBase", -160, 40);
            mixed.Initialize(root, new(), cache);
            mixed.SetCardInfo(card);
            mixed.SetLimitBreakNotice(byCharacter: false, byCard: true);
            // Looks up weapon 24 in the table loaded above, so this cannot move ahead of the load.
            mixed.SetWeponUpNotice(DataManager.weapon.get(24), isReinforce: true, 0.75f);

            var fed = Place<PanelComposeCheckItem>("Compose/Panel_ComposeCheckItem", 280, 240);
            fed.Initialize(root, cache, new(new(new ArcanaItem(91001, 12, CardType.CharaReinforce)), 3));
            fed.SetCharaIcon();
            var sold = Place<PanelSellCheckItem>("Sell/Panel_SellCheckItem", 390, 240);
            sold.Initialize(root, cache, new(card));
            sold.SetCharaIcon();
            var (gold, rings) = (Place<PanelSellMoneyInfo>("Sell/Panel_SellMoneyInfo", 340, 130), Place<PanelSellRingInfo>("Sell/Panel_SellRingInfo", 340, 60));
            gold.SetSellGold(300);
            gold.SetCurrentGold(15000);
            rings.SetSellRing(2);
            rings.SetCurrentRing(10);
            var bar = Place<LimitBreakBottomInfo>("LimitBreak/Panel_LimitBreakBottomInfo", 0, -285);
            bar.Initialize(root);
            bar.SetMessage("金幣不足");

            // Creates a piece under root and puts it at x, y relative to that root, with z at 0.
            // Positions are set before the caller initializes the piece, and the coordinates are
            // chosen by hand so that the pieces share one screen.
            T Place<T>(string template, float x, float y) where T : Component
            {
                var piece = Make<T>(template, root);
                piece.Object.LocalPosition = new(x, y, 0);
                return piece;
            }
        }),
    ];
}

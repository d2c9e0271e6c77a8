/*
 * Opens the dialogs that warn or ask before cards, items or money change hands, filled with fixed
 * sample values. Check and Materials hold the setup that several exhibits share: the first puts a
 * CommonStatusCheck on the root and lets the exhibit raise a warning from it, the second pairs a
 * new dialog with a list of selected cards. The materials exhibits read DataManager.user.player,
 * so the sample player and its cards must be loaded before they open.
 */
namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] Checks =
    [
        Check("check-stones", check => check.ErrorStoneShortage()),
        Check("check-storage", check => check.SetCardNumOverWarning(null)),
        new("count-items", root => Make<PanelNumSelectDialog>("Test/Panel_NumSelectDialog", root)
            .CreateDialog(root.Add<CardResourceManager>(), null, 0, 12, 30, 34, "訓練手冊", "")),
        new("count-slices", root => Make<PanelRecoverItemNumSelectDialog>("Common/Panel_RecoverItemNumSelectDialog", root)
            .CreateDialog(null, root, 14, 30, 34)),
        Materials("materials-compose", (dialog, cards) =>
        {
            dialog.CreateComposeDialog(null, dialog.Add<CardResourceManager>(), cards);
            // The base is the player's first card, which Materials skips when it builds the list,
            // so a card is not base and material at once. The player needs at least one card here.
            dialog.CreateBaseItem(null, DataManager.user.player!.card![0]);
            dialog.SetNeedMoney(12345);
            dialog.UpdateExpGauge(9000);
        }),
        Materials("materials-weapon", (dialog, cards) =>
        {
            dialog.CreateDialogWide(null, dialog.Add<CardResourceManager>(), cards);
            dialog.SetNeedMoney(300000);
            dialog.SetRuneTable((int)RuneTable.Table2, isRuneCompose: true);
        }),
        Materials("materials-sale", (dialog, cards) =>
        {
            dialog.CreateScrollDialog(null, dialog.Add<CardResourceManager>(), cards);
            dialog.SetSellMoneyRing(128000, 24, 3, 0);
        }),
        new("exchange", root =>
        {
            var dialog = Make<PanelExchangeCheckDialog>("Common/Ver3/Panel_ExchangeCheckDialog", root);
            dialog.Initialize(null, "交換確認", "", new() { Kind = TreasureKind.item, ItemId = 1, Num = 3, BuyNum = 2 }, "", "", (int)ItemCode.RING, 0, 150, "個");
            dialog.BringIn(_ => dialog.Dismiss(true), null);
        }),
        new("exchange-destiny", root => Make<PanelDestinyShopExchangeCheckDialog>("DestinyShop/Panel_DestinyShopExchangeCheckDialog", root)
            .Initialize(null, root.Add<CardResourceManager>(), null, new() { id = 7015, price = 300 })),
    ];

    static Exhibit Check(string name, Action<CommonStatusCheck> ask) => new(name, root =>
    {
        var check = root.Add<CommonStatusCheck>();
        // Has to be set before ask runs, because ask raises the warning immediately.
        check.NullCommonDialog = root;
        ask(check);
    });

    static Exhibit Materials(string name, Action<PanelArcanaCheckDialog, List<PanelArcanaBox.SelectedArcana>> open) => new(name, root =>
    {
        // Takes the player's cards from the second on, one of each, and appends a reinforcement
        // item that the player need not own. Four cards therefore give 3 + 1 = 4 entries, and a
        // single card still leaves the item.
        List<PanelArcanaBox.SelectedArcana> cards =
            [.. DataManager.user.player!.card!.Skip(1).Select(card => new PanelArcanaBox.SelectedArcana(new(card), 1)), new(new(new ArcanaItem(91001, 9, CardType.CharaReinforce)), 9)];
        open(Make<PanelArcanaCheckDialog>("Common/Panel_ArcanaCheckDialog", root), cards);
    });
}

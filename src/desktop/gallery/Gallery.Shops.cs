/*
 * Lists windows that are opened directly under the exhibit's root, each with fixed sample input
 * and, where an answer is expected, a callback that does nothing. The two interior entries differ
 * only in the mode they hand to SampleFurniture.Open. Nothing here sets Moments or IsReady, so the
 * defaults of Exhibit apply.
 */
namespace Veylorn.Desktop;

static partial class Gallery
{
    /// <summary>Windows to which no road leads.</summary>
    static readonly Exhibit[] Shops =
    [
        new("age-attestation", root => root.Add<ShopAgeAttestation>().setStart(static _ => { })),
        new("age-input", root => PanelAgeAttestation.Create(root)!.SetCommonDrumDialog(static _ => { }, "請輸入出生年月。", (1990, 1))),
        new("gacha-note", root =>
        {
            var dialog = GachaCheckDialog.Create(root, null)!;
            dialog.SetText2("※今天只剩最後一次了。");
            dialog.BringInAdRewardGacha("1", "", 1, null);
        }),
        new("purchase-limit", root => Make<PanelCoinShop>("Shop/Null_CoinShop", root).DispPurchaseLimit()),
        new("settings-combined", root => Make<PanelSoundSetting>("Option/Ver3/PanelSoundSetting", root)),
        new("interior-shop", root => SampleFurniture.Open(root, HeadquartersManager.ModeHeadquarters.Shop)),
        new("interior-owned", root => SampleFurniture.Open(root, HeadquartersManager.ModeHeadquarters.PossessionList)),
    ];
}

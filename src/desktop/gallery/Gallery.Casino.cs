/*
 * Shows three casino pieces by themselves. The menu and the ticket counter need a single call
 * after creation, while the coin panel is initialized with its amount and both buttons before it
 * is brought in.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] Casino =
    [
        new("casino-menu", root => Templates.Create<PanelCasinoMenu>("NetEvent/Casino/Panel_CasinoMenu", root)!.Initialize(root)),
        new("casino-tickets", root => Templates.Create<CasinoState>("NetEvent/Casino/Panel_CasinoState", root)!.SetTicketNum(12)),
        new("casino-top-prize", root =>
        {
            var panel = Templates.Create<PanelCoinGet>("CasinoResult/Panel_CoinGet", root)!;
            panel.Initialize(120, okButton: true, cancelButton: true);
            panel.BringIn();
        }),
    ];
}

/*
 * Shows a party list, a drum roll and a few small controls, each made only when its exhibit's
 * function is called with a root.
 */
namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] Lists =
    [
        new("select-list", root =>
        {
            var list = Make<PanelCommonSelectList>("Common/Ver3/Panel_CommonSelectList", root);
            list.Object.LocalY = 200;
            list.InitSelectPanel(null, "", 400, 100);
            list.CreatePartySelectList(["★第一隊伍★", "遠征隊", "魔神討伐", "塔之挑戰", "活動", "練習"], 1);
            list.BringIn();
        }),
        new("drum", root =>
        {
            var drum = Make<DrumRoll>("Common/Panel_DrumRoll", root);
            // The extra first entry makes position equal quantity: counting from 0, entry 3 reads
            // 3個購買.
            drum.Initialize(["不購買", .. Enumerable.Range(1, 10).Select(n => $"{n}個購買")], 3, _ => drum.Dismiss(destroy: true));
            drum.BringIn();
        }),
        new("small-controls", root =>
        {
            for (var i = 0; i < 3; i++)
            {
                // Covers three states: i=0 is off at x -80, i=1 on at 0, i=2 on but locked at 80.
                var box = Make<CommonCheckBox>("Common/Ver3/CommonCheckBox", root);
                box.Object.LocalX = (i - 1) * 80;
                box.Initialize(i > 0, null);
                box.SetLock(i == 2);
            }
            Make<CommonCloseButton>("Common/Ver3/CommonCloseButton", root).Object.LocalY = -100;
        }),
    ];
}

/*
 * Lists the windows of the total war and the tower, filled with sample texts in place of real
 * events. Windows with a BringIn get their content before that call, and the plain questions go
 * through PanelCommonDialog.Ask with texts from TowerMessage.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

static partial class Gallery
{
    static readonly Exhibit[] TowerAndTotalWar =
    [
        new("total-war-prizes", root => Make<PanelTotalWarPrize>("NetEvent/TotalWar/Panel_TotalWarPrize", root).BringIn()),
        new("total-war-targets", root =>
        {
            var window = Make<PanelTotalWarTargetInfo>("NetEvent/TotalWar/Panel_TotalWarTargetInfo", root);
            // Two targets with two lines each, so that both the list and the line breaks can be
            // judged.
            window.SetTargets([new() { eneset_text = "狼群把霧趕上了小徑。\n腳程很快，會從兩側繞過來。" }, new() { eneset_text = "假路標菇指著五個方向，\n沒有一個是對的。" }]);
            window.BringIn();
        }),
        new("tower-battle", root =>
        {
            ListPictures();
            PanelTowerDetailWindow.Create(root)!
                .Open(new() { title = "第2戰", difficulty = 12, wave = 2, bg = 3, enemy_info = "從高處飛來的蝠。\n小心法珠被咬走。" }, static () => { });
        }),
        new("tower-lost", root => PanelCommonDialog.Ask(root, TowerMessage.GetLoseRetry())),
        new("tower-box-full", root => PanelCommonDialog.Ask(root, TowerMessage.GetPresentBoxFullAttention(), null, "是", "否")),
        new("tower-weapon-rule", root => Make<CommonRuleIcon>("Tower/CommonRuleIcon", new SceneObject("Rule", root).Add<Panel>().Object).SetWeaponTypeIcon(2)),
    ];
}

/*
 * Fills the notice page from the sortie that is open at the current server time; the base class
 * moves the window in and out. InitNextInfo must run before BringIn, and when it returns false it
 * has changed nothing on the page.
 */
namespace Veylorn;

/// <summary>Tells until when the week's sortie runs, whom it favours, and whom it brings.</summary>
public sealed class PanelSortieLoginNext : SortieLoginPage
{
    [Ui] Label _labelBonusTime, _labelRewardCharaTitle, _labelRewardCharaName;
    [Ui] Grid _gridBonusIcon;
    [Ui] HomeIconHandler[] _homeIconHandlers;
    [Ui] Picture _texRewardChara;

    /// <returns>Whether there is a sortie to tell of.</returns>
    public bool InitNextInfo()
    {
        if (DataManager.sortie.GetOpeningSortieInfo(DataManager.getServerTime()) is not { } sortie)
            return false;
        var end = DataManager.getDateTime(sortie.end_time);
        // Minutes are left out on the full hour: 18:00 reads 18時, and 18:30 reads 18時30分.
        _labelBonusTime.Text = $"{end.Month}月{end.Day}日{end.Hour}時{(end.Minute == 0 ? "" : end.Minute + "分")}為止";
        UtilSortie.ShowBonuses(_homeIconHandlers, sortie.currentTheme?.sp_list);
        _gridBonusIcon.Reposition();

        // An id below 1 means no reward character, which empties both labels and hides the
        // picture. The picture depends on the id alone, so it shows even if no character data is
        // found for it.
        var reward = sortie.reward_cid >= 1 ? DataManager.chara.get(sortie.reward_cid) : null;
        (_labelRewardCharaTitle.Text, _labelRewardCharaName.Text, _texRewardChara.Object.Active) = (reward?.title ?? "", reward?.name ?? "", sortie.reward_cid >= 1);
        if (sortie.reward_cid >= 1)
            _texRewardChara.ShowCharaIcon(sortie.reward_cid);
        _texChara.ShowNavigator();
        _labelDialog.Text = UtilSortie.LoginNextInfoComment;
        return true;
    }
}

/*
 * Lets the player choose where a search goes and shows the area's rewards, friends and event
 * period. UpdateAreaIconAll builds the sorted list of areas and calls UpdateAreaInfo, which fills
 * the rest from _curAreaID. A tap on an area chooses it, has the server open those whose condition
 * is met, or explains the condition, and the first two end in a full redraw if the request
 * succeeds. Ok stores the choice and then passes it to the callback.
 */
using System.Globalization;
using static Veylorn.SearchUtil;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Asks where a search is to go, and shows what and who is to be found there.</summary>
public sealed class PanelSelectSearchArea : SearchWindow
{
    const float Dimmed = 0.5f;

    [Ui] UIEndlessGrid _grid;
    [Ui] SearchRewardList _rewardList;
    [Ui] SearchFriendSlot[] _friends;
    [Ui] Label _pickUp, _eventPeriod;
    [Ui] Label[] _headings;
    [Ui] SceneObject _noFriend;
    [Ui] Button _decide;
    Action<int> _execCallback = null!;
    /// <summary>
    /// The areas as last shown, valid ones only and in display order. OpenClosedAreas picks from
    /// it, so an area that is not on display is not sent.
    /// </summary>
    SearchAreaData[] _curAreaDataList = [];
    int _curAreaID;

    /// <param name="areaId">Negative for none.</param>
    public static void Open(SceneObject parent, int areaId, Action<int> chosen)
    {
        var window = Open<PanelSelectSearchArea>("Panel_SearchAreaSelect", parent);
        (window._curAreaID, window._execCallback) = (areaId, chosen);
        ExplainOnce(parent, "SearchAreaSelectFirstIn", "選擇要探索的區域吧！",
            "因為區域不同，\n容易發現的道具也不同。\n好友在探索中的情況下，\n會追加報酬獎勵。\n\n請選擇想派遣探索的區域。");
    }

    /// <summary>
    /// Nothing is filled in until the opening tween has ended.
    /// </summary>
    protected override void TweenFinishOpen() => UpdateAreaIconAll();

    protected override void Ok()
    {
        // A window that is closing already gives no second answer.
        if (!Leave("SE_FIX"))
            return;
        // The store learns the area before the callback runs, so the callback can already read it
        // there.
        Store.setCurAreaID(_curAreaID);
        _execCallback(_curAreaID);
    }

    void UpdateAreaIconAll()
    {
        // Event areas come first, then those that can be opened now, then the rest, each group by
        // location. An event area that can be opened falls into the second group, because that
        // test is made first.
        var areas = _curAreaDataList = [.. (Store.explorer_location ?? []).Where(static area => area.IsValid())
            .OrderBy(static area => SearchAreaItem.CanOpenCharaNum(area) ? 1 : area.isEventArea() ? 0 : 2).ThenBy(static area => area.location)];
        // With an area chosen the list keeps its position, so a redraw after a tap does not move
        // it under the player's finger. With none chosen it is not told to.
        _grid.Show<SearchAreaItem>(areas.Length, (cell, i) => cell.SetAreaData(areas[i], areas[i].location == _curAreaID, () => OnTapAreaIcon(areas[i])),
            keepPosition: _curAreaID >= 0);
        // Takes the first event area in the sorted list. If several events run at once, the period
        // of the others is not shown.
        _eventPeriod.Text = Array.Find(areas, static area => area.isEventArea()) is { } running ? $"活動期間 {Date(running.start)}～{Date(running.end)}" : "";
        UpdateAreaInfo();

        // The slash in the pattern stands for the culture's own date separator, and the year
        // follows its calendar. The invariant culture keeps the form 2000/01/31 on any device.
        static string Date(int time) => DataManager.getDateTime(time).ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
    }

    void UpdateAreaInfo()
    {
        // The note that no friend is there needs a chosen area, so it stays hidden while the
        // player has yet to choose.
        var (isChosen, friends) = (Store.CheckAreaId(_curAreaID), Store.GetSameAreaFriend(_curAreaID));
        (_decide.IsEnabled, _noFriend.Active) = (isChosen, isChosen && friends.Count == 0);
        _rewardList.UpdateArea(_curAreaID);
        // Goes through all slots, not all friends: with one friend and two slots the second gets
        // null, which replaces what it showed before. Friends beyond the last slot are left out.
        foreach (var (index, slot) in _friends.Index())
            slot.Show(friends.ElementAtOrDefault(index));
        foreach (var heading in _headings)
            heading.Alpha = isChosen ? 1 : Dimmed;
        _pickUp.Text = Store.GetPickUpData(_curAreaID)?.text ?? "";
    }

    /// <summary>
    /// Only an open area becomes the chosen one. For a closed area the count of owned characters is
    /// added where its condition is such a number, for example 12/20.
    /// </summary>
    void OnTapAreaIcon(SearchAreaData area)
    {
        if (SearchAreaItem.IsOpen(area))
        {
            _curAreaID = area.location;
            UpdateAreaIconAll();
        }
        else if (SearchAreaItem.CanOpenCharaNum(area))
            OpenClosedAreas();
        else
            PanelCommonDialog.Ask(Object.Parent!, area.text.Replace("\\n", "\n")
                + (SearchAreaItem.IsCharaNumOpenType(area) ? $"\n\n{SearchAreaItem.OwnedCharacters}/{area.open_chara_num}人" : ""),
                title: "開放條件", closeAnywhere: true, titleType: PanelCommonDialog.TitleType.CommonBase);
    }

    void OpenClosedAreas()
    {
        // Sends all areas that can be opened, not just the tapped one. The redraw below replaces
        // _curAreaDataList, so this separate array is what still tells which areas the message
        // must name.
        var areas = Array.FindAll(_curAreaDataList, SearchAreaItem.CanOpenCharaNum);
        this.Request(answer => DataManager.accessor.OpenAreaSearchMaterial(answer, areas.Select(static area => area.location)), result =>
        {
            // After a failure the list stays as it was, and a further tap can send the request
            // again.
            if (result != DP_RESULT.OK)
            {
                ShowError($"發生錯誤({(int)result})");
                return;
            }
            UpdateAreaIconAll();
            var lines = areas.Select(static area => $"・{area.name}{Red($"({area.open_chara_num}人以上開放)")}\n");
            PanelCommonDialog.Ask(Object.Parent!, "已開放達成\n條件的區域。\n\n" + string.Concat(lines), closeAnywhere: true);
        });
    }
}

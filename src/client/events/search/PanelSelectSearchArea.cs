/*
 * Lets the player pick an area for a search and lists its rewards, friends and favoured character.
 * Refresh redraws everything from _curAreaID and runs when the opening tween ends, after a choice,
 * and after areas have been opened. A tap chooses an open area, asks the server to open those
 * whose condition is met, or explains what is lacking. Ok closes the window and passes the chosen
 * location to the callback.
 */
using static Veylorn.SearchUtil;

namespace Veylorn;

/// <summary>Asks where a search is to go, and shows what and who is to be found there.</summary>
[Unbuilt("the friends' faces, the event's period, and the headings and job names in the list of rewards")]
public sealed class PanelSelectSearchArea : SearchWindow
{
    /// <summary>
    /// Matches the two friends that SearchUtil.Depart sends along with a search.
    /// </summary>
    const int ShownFriends = 2;

    [Ui] UIEndlessGrid _grid;
    [Ui] Label _rewards, _friends, _pickUp;
    [Ui] Button _decide;
    Action<int> _execCallback = null!;
    int _curAreaID;

    /// <param name="areaId">Negative for none.</param>
    public static void Open(SceneObject parent, int areaId, Action<int> chosen)
    {
        var window = Open<PanelSelectSearchArea>("Panel_SearchAreaSelect", parent);
        (window._curAreaID, window._execCallback) = (areaId, chosen);
        ExplainOnce(parent, "SearchAreaSelectFirstIn", "選擇要探索的區域吧！",
            "因為區域不同，\n容易發現的道具也不同。\n好友在探索中的情況下，\n會追加報酬獎勵。\n\n請選擇想派遣探索的區域。");
    }

    /// <summary>One line for each thing that an area yields; in an event's area the limited ones come first.</summary>
    public static string RewardsOf(SearchAreaData area) => string.Join('\n', (area.get_item ?? [])
        .OrderBy(item => !(area.isEventArea() && item.limit > 0)).ThenBy(static item => item.priority == 0 ? int.MaxValue : item.priority)
        .Select(item => ItemName(item.type, item.id, item.val) + (item.limit == 0 ? ""
            : item.limit - Store.GetCurSearchLimitItemNum(area.location, item.id, item.type) is > 0 and var left ? $"(限定{left}個)" : "(剩餘0個)"))
        .Distinct());

    /// <summary>
    /// The grid is filled once the opening tween is over.
    /// </summary>
    protected override void TweenFinishOpen() => Refresh();

    protected override void Ok()
    {
        // Leave is false when the window is closing already, so a double tap answers once. Cancel
        // leaves without calling the callback.
        if (Leave("SE_FIX"))
            _execCallback(_curAreaID);
    }

    void Refresh()
    {
        // Sorts by group and then by location. Areas that can now be opened form group 1, even if
        // they belong to an event; other event areas come before them and the rest after. An
        // ordinary area 3, an openable area 7 and an event area 9 thus appear as 9, 7, 3.
        SearchAreaData[] areas = [.. (Store.explorer_location ?? []).Where(static area => area.IsValid())
            .OrderBy(static area => SearchAreaItem.CanOpenCharaNum(area) ? 1 : area.isEventArea() ? 0 : 2).ThenBy(static area => area.location)];
        // The tap handler keeps the array of this call, so a cell still matches its own area after
        // a later Refresh has built a new one.
        _grid.Show<SearchAreaItem>(areas.Length, (cell, i) => cell.SetAreaData(areas[i], areas[i].location == _curAreaID, () => OnTapArea(areas[i])));
        // Null when no area is chosen or the store does not know it. The decide button is then off
        // and the texts ask for a choice.
        var chosen = Store.GetCurrentAreaData(_curAreaID);
        var friends = Store.GetSameAreaFriend(_curAreaID).Take(ShownFriends).Select(static friend => $"{friend.name}　Rank{friend.lv}");
        _decide.IsEnabled = chosen is not null;
        _rewards.Text = chosen is null ? "請選擇區域" : RewardsOf(chosen);
        // DefaultIfEmpty supplies the line that says no friend is there, so an empty list needs no
        // branch of its own.
        _friends.Text = chosen is null ? "" : string.Join('\n', friends.DefaultIfEmpty("沒有好友在這裡探索"));
        _pickUp.Text = Store.GetPickUpData(_curAreaID)?.text ?? "";
    }

    /// <summary>
    /// Three cases in order: an open area is chosen, one that can be opened starts the request, and
    /// a closed one shows its condition. The condition's text carries line breaks as a backslash
    /// and an n, which are turned into real ones, and the count of characters is added when the
    /// area asks for one.
    /// </summary>
    void OnTapArea(SearchAreaData area)
    {
        if (SearchAreaItem.IsOpen(area))
        {
            _curAreaID = area.location;
            Refresh();
        }
        else if (SearchAreaItem.CanOpenCharaNum(area))
            OpenClosedAreas();
        else
            PanelCommonDialog.Ask(Object.Parent!, area.text.Replace("\\n", "\n") + (area.open_chara_num > 0 ? $"\n\n{SearchAreaItem.OwnedCharacters}/{area.open_chara_num}人" : ""),
                title: "開放條件", closeAnywhere: true, titleType: PanelCommonDialog.TitleType.CommonBase);
    }

    void OpenClosedAreas()
    {
        // Takes in every area whose condition is met, not just the tapped one. The array is kept
        // because the message below names the same areas after they have been opened.
        var areas = Array.FindAll(Store.explorer_location!, SearchAreaItem.CanOpenCharaNum);
        this.Request(answer => DataManager.accessor.OpenAreaSearchMaterial(answer, areas.Select(static area => area.location)), result =>
        {
            if (result != DP_RESULT.OK)
            {
                ShowError($"發生錯誤({(int)result})");
                return;
            }
            // Redraws the list before the message covers it. Opening an area does not choose it,
            // so that takes another tap.
            Refresh();
            var lines = areas.Select(static area => $"・{area.name}{Red($"({area.open_chara_num}人以上開放)")}\n");
            PanelCommonDialog.Ask(Object.Parent!, "已開放達成\n條件的區域。\n\n" + string.Concat(lines), closeAnywhere: true);
        });
    }
}

/*
 * Lists what the last search brought back and lets the player send the same character out again.
 * Open checks the stored result, shows picture and grade, and offers the start buttons; the rows
 * are filled in once the opening tween has finished. Every way out ends in the callback: closing
 * and a successful new start both report OK, a refusal reports its code after the message.
 */
using static Veylorn.SearchUtil;

namespace Veylorn;

/// <summary>What a search brought back, and the offer to send the same character there again.</summary>
public sealed class PanelSearchRewardWindow : SearchWindow
{
    [Ui] UIEndlessGrid _list;
    [Ui] Label _time, _grade;
    [Ui] SearchPicture _picture;
    [Ui] SceneObject _lowGold;
    [Ui] SearchStartButton[] _startButtons;
    Action<DP_RESULT> _callback = null!;

    /// <summary>
    /// Read from the store at each use, so the last search must stay there while the window is
    /// open.
    /// </summary>
    static SearchMaterialList Last => Store.GetLastSearchData()!;
    static SearchAreaData? Area => Store.GetCurrentAreaData(Last.location);

    /// <param name="callback">Hears why a new start was refused, or OK.</param>
    public static void Open(SceneObject parent, PanelSearchCharaModel model, Action<DP_RESULT> callback)
    {
        // Without rewards or explorer data no window opens. The player sees an error, and the
        // callback gets -1 once it is closed.
        if (Store.SortedRewards is not { Length: > 0 } || Store.GetExplorerInfo(Last.IntervalId) is null)
        {
            Store._helpData = null;
            ShowError("探索結果無法正常取得。\n請確認通訊環境。\n回到探索主畫面。", () => callback((DP_RESULT)(-1)));
            return;
        }
        var window = Open<PanelSearchRewardWindow>("Panel_SearchReward", parent);
        window._callback = callback;
        (window._time.Text, window._grade.Text) = (Length(Last.IntervalId), PanelSearchResult.GradeTexts[Store.getResultType()]);
        window._picture.Show(Last, model);
        // The hint about gold appears when no button can be tapped. All buttons count as ready
        // here because the character is already settled.
        window._lowGold.Active = !SearchStartButton.Offer(window._startButtons, Area, isReady: true, window.CallSearchStart);
    }

    protected override void TweenFinishOpen()
    {
        List<(SearchMaterialResult Reward, string Note)> rows = [.. Store.SortedRewards!.Select(static reward => (reward, ""))];
        // Items from helping friends follow the search's own rewards, each with its text on a line
        // above. One that is missing or has a value of 0 gets no row: two rewards, a helper item
        // of 3 and no helpee item make three rows.
        if (Store._helpData is { } help)
            foreach (var (item, text) in new[] { (help.helper_item, help.helper_text), (help.helpee_item, help.helpee_text) })
                if (item is { val: > 0 })
                    rows.Add((new() { item_type = item.type, item_id = item.id, item_val = item.val }, text + "\n"));
        // Cleared once copied into the rows, so the next result does not show the same help again.
        Store._helpData = null;
        _list.Show<SearchRewardListItem>(rows.Count, (cell, i) => cell.Initialize(rows[i].Reward, rows[i].Note));
    }

    protected override void Cancel() => Answer(DP_RESULT.OK, "SE_FIX");

    void Answer(DP_RESULT result, string? sound = null)
    {
        if (Leave(sound))
            _callback(result);
    }

    void CallSearchStart(daSearchMaterial.IntervalIdType interval)
    {
        // A tap while the window is closing must not send the character out.
        if (IsClosing)
            return;
        Store.UpdateFriendList();
        this.Depart(Last, interval, result =>
        {
            // Success closes at once, without a message. A refusal is explained first, and the
            // window closes when the player has read it.
            if (result == DP_RESULT.OK)
                Answer(result);
            else
                ShowError((int)result switch
                {
                    2304 => "這探索內有探索的角色。\n 回到探索首頁。",
                    2309 => "此區域探索尚未開放。\n回到探索首頁。",
                    2311 => "已變更活躍角色。\n回到選擇角色。",
                    2313 => "區域資訊更新。\n回到探索首頁。",
                    _ => "連線錯誤。回到探索首頁。",
                }, () => Answer(result));
        });
    }

    void OnTapCheckReward()
    {
        Sfx.Play("SE_TOUCH");
        // The search list is fetched anew before the dialog opens, because the amounts left are
        // worked out from stored data.
        this.Request(DataManager.accessor.getSearchList, result =>
        {
            if (result == DP_RESULT.OK)
                SearchRewardCheckDialog.Open(Object.Parent!, Last.location);
            else
                ShowError($"無法取得剩餘報酬的情報。\n請重新再選擇一次。\n(Err:{(int)result})");
        });
    }
}

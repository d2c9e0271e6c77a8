/*
 * Shows one search slot and keeps its countdown going. SetSearchInfo binds the row to a slot, and
 * OnFrame then updates the time and changes the buttons when the search ends. A tap just reports
 * the slot's number, and the owner of the callback decides what follows.
 */
using static Veylorn.SearchUtil;

namespace Veylorn;

/// <summary>The row of one slot: free, counting down, or finished.</summary>
public sealed class SearchListItem : Component
{
    /// <summary>
    /// Holds the latest end time of a search that the player has seen finished in a row.
    /// </summary>
    const string LastEndKey = "LastSearchEndTime";

    [Ui] Label _number, _areaName, _txtLeftTime;
    [Ui] Picture _charaIcon, _areaBG;
    [Ui] SceneObject _nullBalloon, _btnSetting, _btnDetail, _btnResult, _txtResult;
    SearchMaterialList? _search;
    Action<int>? _selected;
    int _explorerId, _shownSeconds;

    /// <summary>
    /// Can be called again to bind the row anew. The detail and result buttons start hidden, and
    /// the -1 makes the next OnFrame set them for a running or finished search.
    /// </summary>
    public void SetSearchInfo(int explorerId, Action<int> selected)
    {
        (_explorerId, _selected, _search, _shownSeconds) = (explorerId, selected, Store.GetSearchList(explorerId), -1);
        var area = _search is null ? null : Store.GetCurrentAreaData(_search.location);
        (_number.Text, _areaName.Text, _txtLeftTime.Text) = ($"{explorerId}", area?.name ?? "----", "--:--:--");
        _areaBG.ShowAreaGround(area);
        (_charaIcon.Object.Active, _nullBalloon.Active, _btnSetting.Active) = (_search is not null, _search is { pickup: true }, _search is null);
        (_btnDetail.Active, _btnResult.Active, _txtResult.Active, _txtLeftTime.Object.Active) = (false, false, false, true);
        if (_search is not null)
            _charaIcon.ShowCharaIcon(Player.GetCardIDByIndex(_search.card_idx));
    }

    protected override void OnFrame()
    {
        // A free slot stops here and keeps its dashes and its setting button.
        if (_search is null || Remaining(_search) == _shownSeconds)
            return;
        _shownSeconds = Remaining(_search);
        _txtLeftTime.Text = Clock(_shownSeconds);
        // Time and detail button go together, and the result takes their place at zero: with 1
        // second left the details are offered, with 0 the result.
        _btnDetail.Active = _txtLeftTime.Object.Active = _shownSeconds > 0;
        _btnResult.Active = _txtResult.Active = _shownSeconds == 0;
        // The map need not announce what the player has seen here.
        if (_shownSeconds == 0 && LocalSettings.GetInt(LastEndKey) < _search.end_time)
            LocalSettings.Set(LastEndKey, _search.end_time);
    }

    void OnClickPanel()
    {
        Play("SE_FIX");
        // Null until SetSearchInfo has run, and a tap before that does nothing but play the sound.
        _selected?.Invoke(_explorerId);
    }
}

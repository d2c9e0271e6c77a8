/*
 * Shows one search slot and keeps its countdown current. SetSearchInfo fills in what stays fixed
 * and hides the parts that depend on time; OnFrame then sets the clock and the buttons whenever
 * the remaining seconds change. A tap only hands the slot number to the callback, which decides
 * what follows.
 */
using static Veylorn.SearchUtil;
using static Veylorn.VignetteCharaModel;

namespace Veylorn;

/// <summary>The row of one slot: free, counting down, or finished.</summary>
public sealed class SearchListItem : Component
{
    /// <summary>
    /// This row only ever raises the stored time, so a search that ended earlier doesn't overwrite
    /// a later one.
    /// </summary>
    const string LastEndKey = "LastSearchEndTime";
    [Ui] Label _number, _areaName, _txtLeftTime;
    [Ui] Picture _charaIcon, _areaBG, _areaIcon;
    [Ui] SceneObject _areaEdge, _nullBalloon, _btnSetting, _btnDetail, _btnResult, _txtResult, _searchingMark, _baseResult;
    SearchMaterialList? _search;
    PanelSearchCharaModel _model = null!;
    Action<int>? _selected;
    int _explorerId, _shownSeconds;

    public void SetSearchInfo(int explorerId, PanelSearchCharaModel model, Action<int> selected)
    {
        (_explorerId, _model, _selected) = (explorerId, model, selected);
        _search = Store.GetSearchList(explorerId);
        // Differs from any remaining time of zero or more, so the next frame draws the clock and
        // buttons.
        _shownSeconds = -1;
        var area = _search is null ? null : Store.GetCurrentAreaData(_search.location);
        (_number.Text, _areaName.Text, _txtLeftTime.Text) = ($"{explorerId}", _search is null ? "----" : area?.name ?? "", "--:--:--");
        _areaBG.ShowAreaGround(area);
        (_nullBalloon.Active, _btnSetting.Active, _txtLeftTime.Object.Active) = (_search is { pickup: true }, _search is null, true);
        _btnDetail.Active = _btnResult.Active = _txtResult.Active = _searchingMark.Active = _baseResult.Active = false;
        _areaEdge.Active = _charaIcon.Object.Active = _search is not null;
        if (_search is null)
        {
            _areaIcon.ShowBuiltIn(null);
            model.DestroyModel();
            return;
        }
        _areaIcon.ShowAreaIcon(area);
        model.Initialize(Player.GetCardIDByIndex(_search.card_idx), MOTION.tansaku_walk);
        // Read after Initialize, which creates the texture on its first call.
        _charaIcon.Texture = model.RenderTex;
    }

    protected override void OnFrame()
    {
        // Skips frames within the same second, and those after the end once 0 has been shown.
        if (_search is null || Remaining(_search) == _shownSeconds)
            return;
        _shownSeconds = Remaining(_search);
        _txtLeftTime.Text = Clock(_shownSeconds);
        // At 65 seconds the clock, the searching mark and the details button show; at 0 they give
        // way to the result button and its text.
        _btnDetail.Active = _searchingMark.Active = _txtLeftTime.Object.Active = _shownSeconds > 0;
        _btnResult.Active = _txtResult.Active = _baseResult.Active = _shownSeconds == 0;
        if (_shownSeconds > 0)
            return;
        _model.Play(MOTION.tansaku_end);
        // The map need not announce what the player has seen here.
        if (LocalSettings.GetInt(LastEndKey) < _search.end_time)
            LocalSettings.Set(LastEndKey, _search.end_time);
    }

    void OnClickPanel()
    {
        Sfx.Play("SE_FIX");
        _selected?.Invoke(_explorerId);
    }
}

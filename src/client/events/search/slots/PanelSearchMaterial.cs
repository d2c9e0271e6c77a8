/*
 * Leads each search slot from a tap to its reward. ShowSlots fills the rows and slides them in; a
 * tap reaches SelectSlot, which opens the choice of an area, the details, or the claim in
 * GetResultData. A successful claim passes through the effect, if anything was found, to
 * ResultSceneFinish, and ends in a reset list or in the details again. _curExplorerId and
 * _curAreaId carry the choice between these steps. Initialize has to come first, because the rows
 * and windows use the scene, parent and models it stores.
 */
using static Veylorn.SearchUtil;
using static Veylorn.VignetteCharaModel;

namespace Veylorn;

/// <summary>The three slots, and the mascot beside them. A tap on a slot leads to its next step: an area, the details, or the result.</summary>
public sealed class PanelSearchMaterial : Component
{
    const int PickUpChanged = 2311;
    const string _defaultWholeTextureName = "cha_2d_wholeLong_SearchMaterial";

    [Ui] SearchListItem[] _searchList;
    [Ui] Label _message;
    [Ui] Picture _searchCharacter;
    [Ui] SceneObject _eventIcon, _touchBlock;
    [Ui] Tween _tween, _baloon;
    [Ui] ClipPlayer _nullSearchCutIn;

    SeqSearchMaterial _scene = null!;
    SceneObject _nullWindow = null!;
    PanelSearchCharaModel[] _searchCharaModel = [];
    PanelSearchResult? _searchResult;
    PanelSearchDetail? _searchDetail;
    bool _isIn;

    /// <summary>The slot and the area of the step under way; the area is negative while there is none.</summary>
    int _curExplorerId, _curAreaId = -1;

    /// <summary>The slots are in place, and no further step has begun.</summary>
    public bool IsSearchTop => !_touchBlock.Active;

    static bool HasFoundAny => Store.getResultType() != 0;
    /// <summary>
    /// Slots count from 1 and the models from 0, so slot 3 uses index 2. It needs a slot chosen by
    /// SelectSlot, as the initial 0 would give index -1.
    /// </summary>
    PanelSearchCharaModel CurrentModel => _searchCharaModel[_curExplorerId - 1];

    public void Initialize(SeqSearchMaterial scene, SceneObject windows, PanelSearchCharaModel[] models) =>
        (_scene, _nullWindow, _searchCharaModel) = (scene, windows, models);

    public void ShowSlots()
    {
        // The sent picture and text are used only as a pair; if either is empty, both fall back to
        // the defaults.
        var banner = Store._chara is { file.Length: > 0, text.Length: > 0 } sent ? sent : null;
        _message.Text = banner?.text ?? "記得選擇\n探索區域\n跟角色喔！";
        _searchCharacter.LoadTextureFromBundle("Trimmed_WholeLong", banner?.file ?? _defaultWholeTextureName);
        _eventIcon.Active = Store.IsEventOpen();
        foreach (var (index, row) in _searchList.Index())
            row.SetSearchInfo(index + 1, _searchCharaModel[index], SelectSlot);
        // A refresh while the slots are already in place updates the rows without repeating the
        // entrance.
        if (!_isIn)
            StartRoutine(SlideIn());
    }

    public void createDetailWindow()
    {
        SlideOut();
        _searchDetail = PanelSearchDetail.Open(_nullWindow, _scene, _curExplorerId, _curAreaId, CurrentModel, back: ShowSlots, collect: GetResultData);
    }

    /// <summary>Tells the player, and then leaves the details.</summary>
    public void BackToSearchTop() => PanelCommonDialog.Ask(_nullWindow, "回探索畫面", _ => _searchDetail?.OnClickBack(), "是");

    /// <summary>
    /// Goes on at once while the box has room. Otherwise only a yes goes on, and a no leaves things
    /// as they are.
    /// </summary>
    public static void CheckPresentBox(SceneObject parent, Action goOn)
    {
        const PresentCommonUtil.CheckBoxSizeType Kind = PresentCommonUtil.CheckBoxSizeType.Before_SearchMaterial;
        if (!PresentCommonUtil.IsCloseToBoxSizeLimit(Kind))
        {
            goOn();
            return;
        }
        PresentCommonUtil.ShowBoxOverflowWarning(yes =>
        {
            if (yes)
                goOn();
        }, Kind, parent, overWebWindow: false);
    }

    /// <summary>
    /// The touch block also answers IsSearchTop, so enabling the buttons is what marks the slots as
    /// being on top.
    /// </summary>
    void SetListButtonEnable(bool flag) => _touchBlock.Active = !flag;

    void ResetSearchList() => _scene.SearchMaterialListReset();

    IEnumerator SlideIn()
    {
        // Set before the waits, so that a ShowSlots during the entrance doesn't start a second
        // one.
        _isIn = true;
        _tween.PlayForward();
        _nullSearchCutIn.Restart("Search_CutIn_01_Start");
        yield return Wait.For(() => !_nullSearchCutIn.IsPlaying());
        _baloon.PlayForward();
        SetListButtonEnable(true);
    }

    void SlideOut()
    {
        // A claim made from the details gets here a second time through CreateResultGetEffect, and
        // must not replay the exit.
        if (!_isIn)
            return;
        // Stops an entrance that is still waiting; it would otherwise lift the touch block after
        // the slots have left.
        StopAllRoutines();
        _isIn = false;
        SetListButtonEnable(false);
        _tween.PlayReverse();
        _baloon.PlayReverse();
        _nullSearchCutIn.Restart("Search_CutIn_01_End");
    }

    void SelectSlot(int explorerId)
    {
        var search = Store.GetSearchList(explorerId);
        (_curExplorerId, _curAreaId) = (explorerId, search?.location ?? -1);
        // A slot without a search asks for an area first. With 90 seconds left it opens the
        // details, and with 0 it checks the present box before claiming.
        if (search is null)
            PanelSelectSearchArea.Open(_nullWindow, _curAreaId, CallExecSelectArea);
        else if (Remaining(search) > 0)
            createDetailWindow();
        else
            CheckPresentBox(_nullWindow, GetResultData);
    }

    void CallExecSelectArea(int areaId)
    {
        _curAreaId = areaId;
        createDetailWindow();
    }

    void GetResultData()
    {
        // The claim can also come from the details window, so the search is looked up again rather
        // than taken from the tap.
        if (Store.GetSearchList(_curExplorerId) is not { } search)
        {
            DebugUtils.LogError($"index:{_curExplorerId} の探索者が見つからない。");
            ResetSearchList();
            return;
        }
        Store.SetLastSearchData(search);
        // The callback keeps the search fetched above, so the effect can still name its character
        // whatever the store holds by then. Every error ends in a reset list once shown.
        this.Ask(answer => DataManager.accessor.searchResult(answer, _curExplorerId), result =>
        {
            if (result != DP_RESULT.OK)
                ShowError((int)result switch
                {
                    2301 => "無法領取報酬。\n請重新再選擇一次。",
                    2302 => "探索尚未結束。\n請重新再選擇一次。",
                    _ => "發生錯誤。",
                }, ResetSearchList);
            else if (HasFoundAny)
                CreateResultGetEffect(search);
            else
                ResultSceneFinish();
        });
    }

    void CreateResultGetEffect(SearchMaterialList search)
    {
        SlideOut();
        _scene.ShowTitle(false);
        _searchResult = PanelSearchResult.Create(_nullWindow);
        _searchResult.Initialize(Player.GetCardIDByIndex(search.card_idx), (PanelSearchResult.EffectType)Store.getResultType(), ResultSceneFinish);
    }

    /// <summary>
    /// Reached directly when nothing was found, or as the callback of the effect, which is why the
    /// result type is tested again.
    /// </summary>
    void ResultSceneFinish()
    {
        if (HasFoundAny)
            CreateResultWindow();
        else
            PanelCommonDialog.Ask(_nullWindow, "沒有發現任何東西。", _ => ResetSearchList());
    }

    void CreateResultWindow()
    {
        CurrentModel.ForcePlay(MOTION.tansaku_end);
        PanelSearchRewardWindow.Open(_nullWindow, CurrentModel, code =>
        {
            // Set by now, because a result with a find always passes through CreateResultGetEffect
            // first.
            _searchResult!.DestroyWindow();
            _scene.ShowTitle(true);
            if ((int)code == PickUpChanged)
                ToDetailWindow();
            else
                ResetSearchList();
        });
    }

    /// <summary>Other characters are favoured by now, so the player chooses anew.</summary>
    void ToDetailWindow()
    {
        // An area that no longer passes the check becomes -1, the mark for no area.
        if (!Store.CheckAreaId(_curAreaId))
            _curAreaId = -1;
        _scene.SearchMaterialListCreateDetailWindow();
    }
}

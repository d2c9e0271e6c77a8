/*
 * Runs the panel for one slot, in one of two modes fixed when it opens: with a stored search it
 * counts down, without one it lets the player pick a character and an area. Open sets the fields
 * and calls SetInfo, which redraws everything and is called again after each new choice. OnFrame
 * updates the clock and leaves when time is up, unless _decided says that a request, its message
 * or the shop is still in progress. Leaving goes through Leave, and what follows runs only if that
 * returns true.
 */
using static Veylorn.SearchUtil;
using static Veylorn.VignetteCharaModel;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>One slot in full: a search is put together and started here, called off, or finished for a stone.</summary>
public sealed partial class PanelSearchDetail : SearchWindow
{
    const int DefaultBackground = 29;

    [Ui] Label _searcherNumber, _areaName, _txtPickUpInfo, _restTime, _totalGold, _charaName;
    [Ui] Picture _areaBG, _areaIcon, _charaTexture, _face;
    [Ui] SceneObject _searchStart, _searchIn, _nullBalloon, _emptyMember, _nullSearcherItem, _nullArrowEffect;
    [Ui] SearchStartButton[] _startButtons;

    SeqSearchMaterial _scene = null!;
    PanelSearchCharaModel _model = null!;
    Action _back = null!, _collect = null!;
    SearchMaterialList? _search;
    CardInfo? _memdata;
    /// <summary>
    /// -1 matches no real number of seconds, so the first frame writes the clock even if little or
    /// no time is left.
    /// </summary>
    int _explorerId, _areaID, _shownSeconds = -1;

    SceneObject Dialogs => Object.Parent!;
    SearchAreaData? Area => Store.GetCurrentAreaData(_areaID);
    /// <summary>
    /// A running search keeps the flag it was started with; before the start it is worked out from
    /// the chosen character and area.
    /// </summary>
    bool IsPickUp => _search?.pickup ?? PartyManager.IsSearchPickUp(_memdata, _areaID);

    /// <param name="back">The player has left, and nothing has changed.</param>
    /// <param name="collect">Fetches the result of a search that a stone has ended.</param>
    public static PanelSearchDetail Open(SceneObject parent, SeqSearchMaterial scene, int explorerId, int areaId, PanelSearchCharaModel model, Action back, Action collect)
    {
        var window = Open<PanelSearchDetail>("Panel_SearchDetail", parent);
        (window._scene, window._model, window._back, window._collect) = (scene, model, back, collect);
        (window._explorerId, window._search) = (explorerId, Store.GetSearchList(explorerId));
        // _search has to be set before this call, since SetInfo chooses between the start and the
        // running view by it.
        window.SetInfo(areaId, window._search is { } search ? Player.GetCardInfoByIndex(search.card_idx) : null);
        ExplainOnce(parent, "SearchDetailFirstIn", "選擇進行探索的角色吧！", "因角色不同，\n容易發現的道具會產生變化。\n\n區域情報請也確認後再選擇角色。");
        return window;
    }

    protected override void Cancel() => OnClickBack();

    public void OnClickBack()
    {
        // Going back is ignored while a decision is under way, so its answer still finds the panel
        // here.
        if (!_decided && Leave("SE_CANCEL"))
            _back();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_search is null || IsClosing)
            return;
        // The label is rewritten only when the number of seconds changes, not in each frame.
        if (Remaining(_search) != _shownSeconds)
            _restTime.Text = "剩餘 " + Clock(_shownSeconds = Remaining(_search));
        if (_shownSeconds > 0 || _decided)
            return;
        // Both hang under this panel's parent, not under the panel itself, so they would outlive
        // it if they were not closed here.
        _question?.Dismiss(destroy: true);
        _checkWindow?.Close(isPlaySE: false);
        ToSearchHome();
    }

    /// <summary>
    /// Takes area and character together. The fields are set first because Area, IsPickUp and the
    /// child methods called below read them. A null card gives the empty slot, with the start
    /// buttons disabled.
    /// </summary>
    void SetInfo(int areaId, CardInfo? card)
    {
        (_areaID, _memdata) = (areaId, card);
        Store.setCurAreaID(areaId);
        (_searcherNumber.Text, _areaName.Text, _totalGold.Text) = ($"第{_explorerId}部隊", Area?.name ?? "", $"{Gold:#,0}G".Tinted(red, Gold < 0));
        (_searchStart.Active, _searchIn.Active, _nullBalloon.Active) = (_search is null, _search is not null, IsPickUp);
        _txtPickUpInfo.Text = Store.GetPickUpData(areaId)?.text ?? "";
        // Without area data, or without a background of its own, the area gets background 29.
        _areaBG.LoadTextureFromBundle("Event_BG", $"EventBG_{Area?.event_bg ?? DefaultBackground}");
        _areaIcon.ShowAreaIcon(Area);
        SearchStartButton.Offer(_startButtons, Area, card is not null, CallSelectSearchInterval);
        _nullSearcherItem.Active = _charaTexture.Object.Active = _nullArrowEffect.Active = card is not null;
        if (card is null)
            resetCardItem();
        else
            setCardItem(card);
    }

    void setCardItem(CardInfo card)
    {
        (_emptyMember.Active, _charaName.Text) = (false, card.cacheCharaParameter?.name ?? "");
        _face.ShowCharaIcon(card.ID);
        // The model has to be initialized before its render texture is handed to the picture in
        // the next step.
        _model.Initialize(card.ID, MOTION.tansaku_walk);
        _charaTexture.Texture = _model.RenderTex;
    }

    void resetCardItem()
    {
        _emptyMember.Active = true;
        _model.DestroyModel();
    }

    void OnCardTap()
    {
        // The character can be changed only before a search starts, and not while a request is
        // pending.
        if (_search is not null || _decided)
            return;
        Sfx.Play("SE_TOUCH");
        // Keeps the area and replaces the character; OnTapSelectArea does the reverse.
        _scene.BringCardListIn(_memdata, card => SetInfo(_areaID, card));
    }

    void OnButtonSelect()
    {
        Sfx.Play("SE_TOUCH");
        _scene.ShowCardInfo(_memdata!);
    }

    void OnTapSelectArea()
    {
        Sfx.Play("SE_TOUCH");
        PanelSelectSearchArea.Open(Dialogs, _areaID, areaId => SetInfo(areaId, _memdata));
    }

    /// <summary>
    /// The common way out after a start, an abort or the end of the time. The list is reset only if
    /// Leave succeeds, so a second call during closing does not reset it again.
    /// </summary>
    void ToSearchHome()
    {
        if (Leave())
            _scene.SearchMaterialListReset();
    }
}

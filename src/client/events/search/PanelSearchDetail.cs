/*
 * Runs the window of one search slot, which either puts a new search together or counts a running
 * one down. Open reads the slot's search from the store and calls Show, which redraws the view
 * whenever the card or the area changes. AskToStart, OnTapAbort and OnTapNowFinish first ask for a
 * yes through Confirm and then send their request. A start or an abort that succeeds ends in
 * BackToSlots, while a used stone ends in the collect callback, which fetches the result.
 */
using static Veylorn.daSearchMaterial;
using static Veylorn.SearchUtil;

namespace Veylorn;

/// <summary>One slot in full: a search is put together and started here, called off, or finished for a stone.</summary>
[Unbuilt("the departure effect, the pictured confirmation, and the way to the shop when stones lack")]
public sealed class PanelSearchDetail : SearchWindow
{
    [Ui] Label _searcherNumber, _areaName, _txtPickUpInfo, _restTime, _totalGold, _charaName;
    [Ui] Picture _areaBG, _charaTexture;
    [Ui] SceneObject _searchStart, _searchIn, _nullBalloon;
    [Ui] SearchStartButton[] _startButtons;
    SeqSearchMaterial _scene = null!;
    Action _collect = null!;
    /// <summary>
    /// Null means a free slot, in which a search can be put together. It is set once in Open and
    /// does not follow later changes in the store.
    /// </summary>
    SearchMaterialList? _search;
    CardInfo? _card;
    /// <summary>
    /// The -1 differs from whatever Remaining returns, which is at least 0, so the first frame with
    /// a running search writes the time.
    /// </summary>
    int _explorerId, _areaID, _shownSeconds = -1;

    SceneObject Dialogs => Object.Parent!;
    SearchAreaData? Area => Store.GetCurrentAreaData(_areaID);
    /// <summary>
    /// A running search keeps the flag it was started with. For a free slot the flag is worked out
    /// anew from the present card and area.
    /// </summary>
    bool IsPickUp => _search?.pickup ?? PartyManager.IsSearchPickUp(_card, _areaID);

    /// <param name="collect">Fetches the result of a search that a stone has ended.</param>
    public static void Open(SceneObject parent, SeqSearchMaterial scene, int explorerId, int areaId, Action collect)
    {
        var window = Open<PanelSearchDetail>("Panel_SearchDetail", parent);
        (window._scene, window._explorerId, window._collect, window._search) = (scene, explorerId, collect, Store.GetSearchList(explorerId));
        // Show reads the slot number and the search, so both must be set before this call. A free
        // slot starts without a card.
        window.Show(areaId, window._search is { } search ? Player.GetCardInfoByIndex(search.card_idx) : null);
        ExplainOnce(parent, "SearchDetailFirstIn", "選擇進行探索的角色吧！", "因角色不同，\n容易發現的道具會產生變化。\n\n區域情報請也確認後再選擇角色。");
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // The null test has to come first, since Remaining reads the search. The second test skips
        // the frames within one second.
        if (_search is null || Remaining(_search) == _shownSeconds)
            return;
        _restTime.Text = "剩餘 " + Clock(_shownSeconds = Remaining(_search));
        // At zero the window closes itself without collecting. The slot's row then shows its
        // result button, and a tap there fetches the result.
        if (_shownSeconds == 0)
            Leave();
    }

    /// <summary>
    /// Takes area and card together. The card list passes the old area back with a new card, and
    /// the area window the old card with a new area, so neither choice loses the other.
    /// </summary>
    void Show(int areaId, CardInfo? card)
    {
        (_areaID, _card) = (areaId, card);
        Store.setCurAreaID(areaId);
        (_searcherNumber.Text, _areaName.Text, _totalGold.Text) = ($"第{_explorerId}部隊", Area?.name ?? "", $"{Gold:#,0}G");
        (_searchStart.Active, _searchIn.Active, _nullBalloon.Active) = (_search is null, _search is not null, IsPickUp);
        (_txtPickUpInfo.Text, _charaName.Text) = (Store.GetPickUpData(areaId)?.text ?? "", card?.cacheCharaParameter?.name ?? "選擇角色");
        _areaBG.ShowAreaGround(Area);
        _charaTexture.Object.Active = card is not null;
        if (card is not null)
            _charaTexture.ShowCharaIcon(card.ID);
        // AskToStart reads the area and the card without a null test, so a start button may call
        // it only when both are there.
        SearchStartButton.Offer(_startButtons, Area, card is not null, AskToStart);
    }

    void OnCardTap()
    {
        // The character of a running search is fixed. In a free slot the list may hand back null,
        // and Show then displays the slot without a character.
        if (_search is not null)
            return;
        Play("SE_TOUCH");
        _scene.BringCardListIn(_card, card => Show(_areaID, card));
    }

    void OnTapSelectArea()
    {
        Play("SE_TOUCH");
        PanelSelectSearchArea.Open(Dialogs, _areaID, areaId => Show(areaId, _card));
    }

    void Confirm(string text, string ok, Action agreed) => PanelCommonDialog.Ask(Dialogs, text, yes =>
    {
        // The countdown can close this window while the question is still open, so a yes that
        // comes after that does nothing.
        if (yes && !IsDestroyed && !IsClosing)
            agreed();
    }, ok, "取消", okSound: "SE_FIX", cancelSound: "SE_CANCEL");

    void BackToSlots()
    {
        // The window may have been destroyed before the answer came. If it is merely on its way
        // out, Leave does nothing, and the scene reloads in each of these cases.
        if (!IsDestroyed)
            Leave();
        _scene.Reload();
    }

    /// <summary>
    /// The plan is built when the player agrees, from the card, area and flag of that moment. After
    /// codes 2311 and 2313 the player goes back to reloaded slots once the error is read. After the
    /// others the window stays open for another choice.
    /// </summary>
    void AskToStart(IntervalIdType interval) => Confirm($"{Area!.name}　{Length(interval)}\n探索費用：{Area.GetGold(interval):#,0}G", "出發", () =>
        this.Depart(new() { explorer_id = _explorerId, location = _areaID, card_idx = _card!.idx, pickup = IsPickUp }, interval, result =>
        {
            if (result == DP_RESULT.OK)
                BackToSlots();
            else
                ShowError((int)result switch
                {
                    2304 => "該探索欄位已經有探索的角色。\n請再選擇一次。",
                    2309 => "該探索區域還沒有開啟。\n請再選擇一次。",
                    2311 => "區域情報已經更新。\n請再選擇一次。",
                    2313 => "活動還沒有開始。\n請再選擇一次。",
                    _ => " 連線錯誤，無法出發探索。\n請再次重新選擇。",
                }, (int)result is 2311 or 2313 ? BackToSlots : null);
        }));

    /// <summary>
    /// The time in the question is the one shown at the tap and does not run on. If the search ends
    /// before the server gets the request, code 2307 says that there is nothing left to abort.
    /// </summary>
    void OnTapAbort()
    {
        Play("SE_FIX");
        Confirm($"要中止探索嗎？\n中止後不會得到任何報酬。\n\n剩餘 {Clock(_shownSeconds)}", "中止", () =>
            this.Request(answer => DataManager.accessor.searchCancel(answer, _explorerId), result =>
            {
                // The slots reload when the player closes this note, not when the answer arrives.
                if (result == DP_RESULT.OK)
                    PanelCommonDialog.Ask(Dialogs, "探索中止。", _ => BackToSlots(), okSound: "SE_FIX");
                else
                    ShowError((int)result == 2307 ? "由於探索已經結束，\n無法執行探索中止。"
                        : $"[c][D61900]網路連線錯誤[/c][-]\n連線失敗。\n請重新再選擇一次。\n(Err:{(int)result})");
            }));
    }

    /// <summary>
    /// Checks the stones first, then the room in the present box, and asks last. The box matters
    /// here because a used stone leads straight to collecting the rewards.
    /// </summary>
    void OnTapNowFinish()
    {
        Play("SE_FIX");
        if (Player.soulStone < 1)
            PanelCommonDialog.Ask(Dialogs, Red("精靈石不夠！"));
        else
            PanelSearchMaterial.CheckPresentBox(Dialogs, () => Confirm(
                $"[c][00CD00]精靈石[/c][-]使用1個的話\n可以一口氣將剩餘時間歸零喔！\n\n剩餘{Clock(_shownSeconds)}\n（現在持有數{Player.soulStone}個）", "使用", UseStone));
    }

    /// <summary>
    /// The scene sends this request, not the window, which can close itself at zero while the
    /// answer is awaited.
    /// </summary>
    void UseStone() => _scene.Request(answer => DataManager.accessor.searchUseStone(answer, _explorerId), result =>
    {
        if (result != DP_RESULT.OK)
        {
            ShowError((int)result switch
            {
                2307 => "因為探索已經結束，\n所以精靈石不能使用。",
                1404 => "精靈石不夠。\n請再選擇一次。",
                _ => $"[c][D61900]網路連線錯誤[/c][-]\n連線失敗。\n請再選擇一次。\n(Err:{(int)result})",
            });
            return;
        }
        if (!IsDestroyed)
            Leave();
        // Runs even when the window is gone, because the stone is spent by now and the result is
        // still to be fetched.
        _collect();
    });
}

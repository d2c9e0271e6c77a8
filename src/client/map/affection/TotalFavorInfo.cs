/*
 * Lists the total affection rewards and lets the player claim those he has reached. A tap on a row
 * goes through CallTapItem, which may ask first, into the Claim routine: it sends the request,
 * shows the item or the refusal, and rebuilds the list. The server's answer passes between these
 * steps in _requestRewardResult. The touch filter is active for the whole claim, and Open has to
 * be called to take taps again after isSelected was set.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The affection of all characters together, and the rewards that it has earned. Its owner hears "CallUpdateTotalFavor" after each claim.</summary>
public sealed class TotalFavorInfo : Component
{
    const int _dispGroupId = 1, TotalFavorMissionNeedPresentBoxSpaceNum = 10;

    [Ui] Label _totalFavorLabel;
    [Ui] ScrollView _scrollView;
    [Ui] Grid _grid;
    [Ui] SceneObject _touchBlockFilter;

    readonly List<FavorRewardItem> _rewardItemList = [];
    readonly ScreenDialog _commonDialog;
    CardResourceManager? _resourceManager;
    PanelWebDialog? _webDialog;
    SceneObject? _owner, _nullGetEffect;
    DP_RESULT? _requestRewardResult;

    public TotalFavorInfo() => _commonDialog = new(this);

    /// <summary>Its window is closing, and it takes no more taps.</summary>
    public bool isSelected { get; set; }

    /// <summary>
    /// True when nothing is going on: no claim is running and no dialog is open.
    /// </summary>
    public bool IsWait() => !_touchBlockFilter.Active && !_commonDialog.IsOpen;
    public bool IsDispWindow() => _webDialog;

    public void Initialize(SceneObject owner, CardResourceManager? resourceManager, SceneObject dialogs, SceneObject effects) =>
        (_owner, _resourceManager, _commonDialog.Holder, _nullGetEffect) = (owner, resourceManager, dialogs, effects);

    public void Open()
    {
        isSelected = false;
        UpdateList();
    }

    public void UpdateList()
    {
        var (store, total) = (DataManager.totalFavor, DataManager.charaFavorLv.GetTotalFavorLv());
        _totalFavorLabel.Text = $"{total:#,0}";
        foreach (var (i, reward) in (store.GetTotalFavorMissions(_dispGroupId) ?? []).Index())
        {
            // Rows are created only when the list outgrows them, and are otherwise filled again by
            // position.
            if (i == _rewardItemList.Count)
                _rewardItemList.Add(Resources.Instantiate<FavorRewardItem>("2D/Prefab/Map/Ver3/FavorRewardItem", _grid.Object)!);
            // Finished is tested first, since a claimed reward has its border reached too. With a
            // total of 500, an unclaimed border of 300 is Cleared and one of 800 is Active.
            var (type, rank) = store.IsFinished(reward.id) ? (FavorRewardItem.DispType.Finished, 3)
                : total >= reward.border ? (FavorRewardItem.DispType.Cleared, 1) : (FavorRewardItem.DispType.Active, 2);
            // Sorted by name, claimable rewards come first, then unreached, then finished ones,
            // each by id. The two digits keep that order for ids up to 99.
            _rewardItemList[i].Object.Name = $"{rank:D2}_{reward.id:D2}_FavorRewardItem";
            _rewardItemList[i].Show(reward, type, _resourceManager, CallTapItem);
        }
        _grid.Reposition();
        _scrollView.ResetPosition();
    }

    void CallTapItem(FavorRewardItem row)
    {
        if (isSelected)
            return;
        // Comparing with false lets a missing player through to the claim; only a present box
        // known to lack the space leads to the question.
        if (DataManager.user.player?.IsAvailablePresentBox(TotalFavorMissionNeedPresentBoxSpaceNum) != false)
            StartRoutine(Claim(row));
        else
            _commonDialog.Ask($"{red}禮物箱已滿！{end}\n\n取得總親愛度達成報酬\n有可能使過去獲得的物品遺失。\n\n不整理禮物箱\n直接取得總親愛度報酬嗎？", "是", "否", yes =>
            {
                if (yes)
                    StartRoutine(Claim(row));
            });
    }

    IEnumerator Claim(FavorRewardItem row)
    {
        _touchBlockFilter.Active = true;
        yield return RequestGet(row);
        yield return _requestRewardResult == DP_RESULT.OK ? GetEffect(row.Reward.reward) : TellOfRefusal();
        // Counted again before the owner is told, and after a refusal as well, since the reward
        // may have been claimed already.
        DataManager.totalFavor.CalcClearedMissionNum();
        UpdateList();
        _owner?.Send("CallUpdateTotalFavor");
        _touchBlockFilter.Active = false;
    }

    /// <summary>The row's mark plays while the server is asked.</summary>
    IEnumerator RequestGet(FavorRewardItem row)
    {
        var mark = row.PlayClearEffect();
        // Has to be cleared before the request, or the last claim's answer would end the wait
        // below.
        _requestRewardResult = null;
        MapCommonUtil.Request(answer => DataManager.accessor.SetTotalFavorMissionRecord(answer, row.Reward.id), result => _requestRewardResult = result);
        // Waits for both the answer and the end of the mark; if no mark was created, the answer
        // alone is enough.
        yield return Wait.For(() => _requestRewardResult is not null && !mark);
    }

    IEnumerator GetEffect(ItemDetail? item)
    {
        // Without an item or a panel the claim simply goes on with no display.
        if (item is null || PanelGetItem.Create(_nullGetEffect, PanelGetItem.Type.Get1, isMultiple: false) is not { } effect)
            yield break;
        effect.InitEffect(item, "總親愛度報酬已送至禮物箱！", _resourceManager);
        effect.SetEffect();
        yield return Wait.For(effect.IsEffectEnd);
        effect.DestroyEffect();
    }

    IEnumerator TellOfRefusal()
    {
        var wasTaken = _requestRewardResult == DP_RESULT.ERR_TOTALFAVOR_REWARD_ALREADY_RECEIVED;
        _commonDialog.Tell(wasTaken ? "已領取了達成報酬。" : $"發生錯誤\n無法取得達成報酬。\n(Err: {(int)_requestRewardResult!})", sound: "SE_FIX");
        yield return Wait.For(() => !_commonDialog.IsOpen);
    }

    void OnTapHelp()
    {
        // One help page at a time; once it is destroyed, _webDialog tests false and help can be
        // opened again.
        if (isSelected || _webDialog)
            return;
        _webDialog = this.OpenHelp("help/about_total_favor.html");
    }
}

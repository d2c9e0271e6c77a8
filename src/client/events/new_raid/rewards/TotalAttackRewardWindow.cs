/*
 * Lists what a drop box may hold and opens the player's boxes through the server. BringIn fills
 * the window and marks it as open in the shared client data. A tap sends the request; its answer
 * refreshes the count, informs the owner and shows the rewards in a separate panel. While that
 * panel exists, the window does not close.
 */
namespace Veylorn;

/// <summary>What the raging bosses' box may hold, and the button that opens it. It comes back after the scene of new cards.</summary>
public sealed class TotalAttackRewardWindow : NewRaidDialog<bool>
{
    [Ui] ScrollView _scrollView;
    [Ui] Grid _grid;
    [Ui] Label _rewardNum;
    [Ui] Button _execButton;

    PanelCoopNewRaidResult? _panelCoopNewRaidResult;
    Action _execCallback;

    public static TotalAttackRewardWindow? Create(SceneObject? parent) => Create<TotalAttackRewardWindow>(PanelNewRaid.Folder + "TotalAttackRewardWindow", parent);

    public void BringIn(CardResourceManager resourceManager, int dropId, Action execCallback)
    {
        // Kept in a local so that the closing callback clears the flag on the same object that was
        // marked.
        var client = DataManager.newRaid._client;
        (_execCallback, client._isOpenAttackRewardWindow) = (execCallback, true);
        Open(_ => client._isOpenAttackRewardWindow = false);
        foreach (var item in DataManager.randomDropBox.GetRandomDropBoxItemList(dropId, containChildren: true) ?? [])
            Resources.Instantiate<DropItemDetailsIcon>(DropItemDetailsIcon.TemplatePath, _grid.Object)?.Initialize(item, resourceManager, resourceManager.GetDummyIconTex());
        _grid.Reposition();
        _scrollView.ResetPosition();
        UpdateUserParameters();
    }

    protected override void Close()
    {
        if (!IsPlayingTween && !_panelCoopNewRaidResult)
            Answer(false, "SE_CANCEL");
    }

    void UpdateUserParameters()
    {
        var boxes = 0;
        // Without user data the count stays 0, which disables the button.
        DataManager.newRaid._userData?.GetAngerBoxOpenParameters(out boxes, out _);
        (_rewardNum.Text, _rewardNum.Color, _execButton.IsEnabled) = ($"{boxes}", boxes < 1 ? new(0, 0, 0) : WkitFontColorTag.TagColorRed, boxes > 0);
    }

    void OnTapExec()
    {
        // Taps are ignored during a tween and after the window has been answered.
        if (IsPlayingTween || IsAnswered || DataManager.newRaid._userData is not { } user)
            return;
        Sfx.Play("SE_ITEM_GET");
        ReceiveAngerBoxRewards(user.GetReceivableAngerBoxRewardNum());
    }

    void ReceiveAngerBoxRewards(int count)
    {
        // The request's answer carries only a result, so the rewards travel through this captured
        // variable. It must be set before answer is called, because the second callback reads it.
        RewardTresureData[]? rewards = null;
        this.Request(answer => DataManager.accessor.ReceiveNewRaidAngerRewards((result, opened) =>
        {
            rewards = opened;
            answer(result);
        }, count), result =>
        {
            // Count and owner are refreshed on failure too, before the result is looked at.
            UpdateUserParameters();
            _execCallback();
            if (result != DP_RESULT.OK)
                SequenceManager.SetErrorWindow(null, MapCommonUtil.WithCode("因發生錯誤，無法領取。", result), "OK");
            else if (RewardTresureData.RewardTresureDataArray2ItemDetailArray(rewards) is { } items)
                CreateCoopNewRaidResult(items);
        });
    }

    void CreateCoopNewRaidResult(ItemDetail[] items)
    {
        // The panel hangs beside this window, under the same parent, not inside it.
        _panelCoopNewRaidResult = Resources.Instantiate<PanelCoopNewRaidResult>(PanelNewRaid.Folder + "Panel_CoopNewRaidResult", Object.Parent)!;
        _panelCoopNewRaidResult.Initialize(items);
        // Clearing the field at the end lets Close work again.
        _panelCoopNewRaidResult.BringIn(null, () => _panelCoopNewRaidResult = null);
    }
}

/*
 * Shows the player's points, next reward, time limit and stamina fruit count for the cover event.
 * Initialize sets the fixed parts, and SetVictoryPoint takes in new points. The setters for the
 * links and the info button only store flags, which OnFrame applies along with the prologue state,
 * the fruit count and the clock. Cached values let both update paths skip texts that need no
 * change.
 */
namespace Veylorn;

/// <summary>The player's standing in the cover event, over its area and its towns.</summary>
public sealed class PanelTouha : Component
{
    [Ui] SceneObject _btnInfo, _nullNextEnable, _nullNextDisable, _nullLimitCnt, _nullPanelLinkIconList;
    [Ui] Label _eventName, _winPoint, _rewardRestPt, _txtLimitCnt, _labelTimeLimit, _txtSpStaminaNum;
    [Ui] Button _btnSpStamina;
    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] PanelTouhaBanner _panelTouhaBanner;
    [Ui] PanelLinkIconList _panelLinkIconList;
    [Ui] CardResourceManager _texManager;
    [Ui] CommonStatusCheck _commonStatusCheck;

    readonly ScreenDialog _commonDialog;
    PanelWebDialog? _infoPage;
    /// <summary>
    /// Starting at -1 makes the first real value differ, so that even a count of 0 is drawn.
    /// </summary>
    long _point = -1, _rewardPt = -1, _fruits = -1;
    int _second;
    bool _hidesInfo, _showsLinks;

    public PanelTouha() => _commonDialog = new(this);

    public bool IsDispWindow() => _commonDialog.IsOpen || _commonStatusCheck.IsDispWindow() || _infoPage;
    public void SetLinkIconListEnable(bool enable) => _showsLinks = enable;
    public void HideInfoButton(bool hide) => _hidesInfo = hide;

    public void Initialize()
    {
        _eventName.Text = CoverTexts.Name("踏破型活動");
        _panelTouhaBanner.Initialize(isTouha: true);
        _panelLinkIconList.Initialize(Object, PanelLinkIconList.EventType.Touha, "");
    }

    public void SetVictoryPoint(long point, long rewardPt)
    {
        if ((point, rewardPt) == (_point, _rewardPt))
            return;
        var cover = DataManager.cover;
        (_point, _rewardPt, _winPoint.Text, _rewardRestPt.Text) = (point, rewardPt, $"{Math.Max(point, 0)}pt", $"{rewardPt - point}pt");
        // A further reward exists only if its threshold is above the points: 300 of 500 leaves
        // 200pt, while 500 of 500 shows the disabled part.
        _nullNextDisable.Active = !(_nullNextEnable.Active = rewardPt >= 1 && rewardPt > point);
        // With a null or empty item_list the icon keeps its earlier picture.
        if (_nullNextEnable.Active && cover.next_reward?.item_list is [var first, ..])
            _commonItemIcon.Initialize(first.type, first.id, _texManager, _texManager.GetDummyIconTex(), false);
        (_nullLimitCnt.Active, _txtLimitCnt.Text) = (cover.limited > 0, $"還有{cover.limited}次");
    }

    protected override void OnFrame()
    {
        var isPrologue = _panelTouhaBanner.Object.Active = DataManager.gameinfo.cover?.isPrologue() == true;
        // A fruit begins a fever, which there is none of before the points.
        (_btnInfo.Active, _btnSpStamina.Object.Active, _nullPanelLinkIconList.Active) = (!isPrologue && !_hidesInfo, !isPrologue, _showsLinks);
        // Without a player the pattern fails, and the last count stays on screen.
        if (DataManager.user.player?.GetItemNum((int)ItemCode.STAMINA_02) is { } fruits && fruits != _fruits)
            (_fruits, _txtSpStaminaNum.Text, _btnSpStamina.IsEnabled) = (fruits, $"×{fruits}", fruits > 0);
        if (_second != DataManager.getServerTime())
            (_second, _labelTimeLimit.Text) = (DataManager.getServerTime(), CoverTexts.TimeLimit());
    }

    void OnTapInfo()
    {
        // One page at a time: further taps are ignored while it lives.
        if (_infoPage)
            return;
        Sfx.Play("SE_TOUCH");
        _infoPage = MapCommonUtil.CreateWeb(Object, "【踏破型活動資訊！】", DataAccessor.getWebURL("web/cover"), DataManager.session.setNewsShown, false);
    }

    void OnTapUseSpStaminaItem()
    {
        Sfx.Play("SE_TOUCH");
        _commonDialog.Ask(PanelV3QuickInfo.GetItemUseText((int)ItemCode.STAMINA_02, 1), "使用", "取消", uses =>
        {
            // Only a confirmed dialog sends the request. The count is not lowered here, as OnFrame
            // reads it from the player.
            if (uses)
                Object.Send("UseStrengthItem", (int)ItemCode.STAMINA_02, required: true);
        });
    }
}

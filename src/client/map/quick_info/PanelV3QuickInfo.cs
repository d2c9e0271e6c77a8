/*
 * Shows one of three pages at a time under a row of tabs and passes their news on to the owner.
 * Initialize or InitializeFavorInfo builds the pages, then BringIn opens the dialog. Closing
 * happens in two steps: Close locks everything and reports through the callback, and the opener
 * then calls Dismiss. The flag _isClose, which BringIn clears, blocks tabs, the back button and a
 * second Close in between.
 */
namespace Veylorn;

/// <summary>The player's profile, items and affection, each on a tab. Its owner hears "UpdateData" and "CallUpdateTotalFavor".</summary>
public sealed partial class PanelV3QuickInfo : DialogBase
{
    public enum PanelType { PlayerInfo, ItemInfo, FavorInfo }

    [Ui] SceneObject _nullPlayerInfo, _nullItemInfo, _nullFavorInfo, _nullCommonDialog, _nullGetEffect;
    [Ui] PlayerInfoToggleTab[] _tabs;
    [Ui] CardResourceManager _cardResourceManager;

    PanelV3PlayerInfo? _panelV3PlayerInfo;
    PanelV3ItemInfo? _panelV3ItemInfo;
    TotalFavorInfo? _totalFavorInfo;
    Action<bool>? _callback;
    PanelType _nowPanelType;
    bool _isClose;

    /// <summary>
    /// The affection page also counts as busy while it is live and its IsWait says no, even with no
    /// window open.
    /// </summary>
    bool IsBusy => _feverEffect || _commonDialog.IsOpen || _recoverItemNumSelectDialog || _panelV3PlayerInfo is { IsDispWindow: true }
        || _panelV3ItemInfo is { IsDispWindow: true } || _totalFavorInfo is { IsLive: true } favor && (!favor.IsWait() || favor.IsDispWindow());

    /// <summary>
    /// Pages that exist are kept and initialized again, so repeated calls don't stack copies. The
    /// first tab is chosen through SelectPanelType because CallSelectTab ignores the page held in
    /// _nowPanelType, which starts as PlayerInfo.
    /// </summary>
    public void Initialize(SceneObject owner, int tabId)
    {
        (_panelV3PlayerInfo ??= Make<PanelV3PlayerInfo>("Panel_V3PlayerInfo", _nullPlayerInfo))?.Initialize(Object, _nullCommonDialog);
        (_panelV3ItemInfo ??= Make<PanelV3ItemInfo>("Panel_V3ItemInfo", _nullItemInfo))?.Initialize(Object, CallSelectUseItem);
        CreateFavorInfo(owner);
        foreach (var tab in _tabs)
            tab.Initialize(CallSelectTab);
        SetFavorBadge();
        SelectPanelType((PanelType)tabId);
    }

    /// <summary>Only the affection, without the tabs.</summary>
    public void InitializeFavorInfo(SceneObject owner)
    {
        CreateFavorInfo(owner);
        foreach (var tab in _tabs)
            tab.Object.Active = false;
        SelectPanelType(PanelType.FavorInfo);
    }

    /// <param name="closeCallback">The player is done with it; whoever opened it dismisses it.</param>
    public void BringIn(Action<bool>? closeCallback)
    {
        (_callback, _isClose) = (closeCallback, false);
        BringIn();
    }

    /// <summary>
    /// Locks first, so that the pages take no more taps while the dialog goes away, also when the
    /// opener dismisses it without Close.
    /// </summary>
    public override void Dismiss(bool destroy)
    {
        Lock();
        base.Dismiss(destroy);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _commonDialog.Holder = _nullCommonDialog;
    }

    protected override void OnFrame()
    {
        // Evaluated left to right: the poll in this dialog's name is made only when none of its
        // own windows is up.
        if (!_isClose && SequenceManager.PollBackButton() && !IsBusy && SequenceManager.PollBackButton(this))
            OnTapBack();
    }

    protected override void Close()
    {
        // Keeps the callback to one call for each BringIn.
        if (_isClose)
            return;
        Lock();
        _callback?.Invoke(false);
    }

    static T? Make<T>(string template, SceneObject holder) where T : Component => Resources.Instantiate<T>("2D/Prefab/Map/Ver3/" + template, holder);

    void CreateFavorInfo(SceneObject owner)
    {
        // Both ways of initializing set the owner here; until then the messages below go nowhere.
        _owner = owner;
        (_totalFavorInfo ??= Make<TotalFavorInfo>("Panel_V3FavorInfo", _nullFavorInfo))?.Initialize(Object, _cardResourceManager, _nullCommonDialog, _nullGetEffect);
    }

    /// <summary>
    /// Pages that were not created are skipped, as when just the affection is shown.
    /// </summary>
    void Lock()
    {
        _isClose = true;
        _panelV3PlayerInfo?.Selected = true;
        _panelV3ItemInfo?.selected = true;
        _totalFavorInfo?.isSelected = true;
    }

    void CallSelectTab(PanelType type)
    {
        if (_isClose || type == _nowPanelType)
            return;
        Sfx.Play("SE_TOUCH");
        SelectPanelType(type);
    }

    void SelectPanelType(PanelType type)
    {
        _nowPanelType = type;
        foreach (var tab in _tabs)
            tab.SetSelected(tab.PanelType == type);
        (_nullPlayerInfo.Active, _nullItemInfo.Active, _nullFavorInfo.Active) = (type == PanelType.PlayerInfo, type == PanelType.ItemInfo, type == PanelType.FavorInfo);
        if (type == PanelType.FavorInfo)
            _totalFavorInfo?.Open();
    }

    void SetFavorBadge() => Array.Find(_tabs, tab => tab.PanelType == PanelType.FavorInfo)?.SetBadge(DataManager.totalFavor.GetClearedMissionNum());

    void OnTapBack()
    {
        Sfx.Play("SE_CANCEL");
        Close();
    }

    /// <summary>
    /// The method's name is also the message's name, so renaming it changes what the owner must
    /// listen for.
    /// </summary>
    void UpdateData() => _owner?.Send(nameof(UpdateData));

    void CallUpdateTotalFavor()
    {
        SetFavorBadge();
        _owner?.Send(nameof(CallUpdateTotalFavor));
    }
}

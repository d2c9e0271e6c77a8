namespace Veylorn;

/// <summary>Carries the maps' status bar on a screen that has no map, and opens the player's window for it.</summary>
public class GameInfoBase : Component
{
    [Ui] protected SceneObject _nullGameInfo, _nullQuickInfo;

    protected PanelV3GameInfo? _gameInfo;
    protected PanelV3QuickInfo? _quickInfo;

    public void CreateGameInfo(EventBannerManager? banners = null)
    {
        _gameInfo ??= Resources.Instantiate<PanelV3GameInfo>(PanelV3GameInfo.TemplatePath, _nullGameInfo);
        _gameInfo?.Initialize(Object, banners);
    }

    /// <summary>A second tap closes it.</summary>
    public void ShowQuickInfo(int tabId)
    {
        bool wasOpen = _quickInfo;
        _gameInfo?.CloseWindowCommonAccessBar();
        CloseQuickInfo();
        if (wasOpen)
            return;
        _quickInfo = Resources.Instantiate<PanelV3QuickInfo>("2D/Prefab/Map/Ver3/Panel_V3QuickInfo", _nullQuickInfo);
        _quickInfo?.Initialize(Object, tabId);
        _quickInfo?.BringIn(_ => CloseQuickInfo());
    }

    public void CloseQuickInfo()
    {
        _quickInfo?.Dismiss(true);
        _quickInfo = null;
    }

    public virtual void CloseAllWindow() => CloseQuickInfo();
    public void CallUpdateTotalFavor() => _gameInfo?.SetFavorMissionClearNum();
}

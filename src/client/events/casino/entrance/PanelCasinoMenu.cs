namespace Veylorn;

/// <summary>A short menu in front of the list of games, with the way to the casino's page.</summary>
public sealed class PanelCasinoMenu : Component
{
    [Ui] CasinoMenuTop _menuTop;
    [Ui] SceneObject _nullGameList;

    SceneObject? _parent;
    PanelCasinoGameList? _gameList;
    PanelWebDialog? _page;

    public void Initialize(SceneObject parent)
    {
        _parent = parent;
        _menuTop.Initialize(Object);
        _menuTop.BringIn();
    }

    public void Dissmiss()
    {
        _menuTop.Dismiss();
        _gameList?.Dismiss();
    }

    // The list destroys itself when it is closed, and the menu comes back.
    protected override void OnFrame()
    {
        if (_gameList is not { IsDestroyed: true })
            return;
        _gameList = null;
        _menuTop.BringIn();
    }

    void SelectGame()
    {
        Sfx.Play("SE_TOUCH");
        _menuTop.Dismiss();
        _gameList = PanelCasinoGameList.Create(_nullGameList);
        _gameList.Initialize(_parent ?? Object, null);
    }

    void TradeShop() => RuleInfo();
    void Close() => Dissmiss();

    void RuleInfo()
    {
        if (!_page)
            _page = CasinoUtil.OpenPage(this, DataAccessor.getWebURL("web/casino"), DataManager.session.setNewsShown);
    }
}

namespace Veylorn;

/// <summary>What every shop's scene has: the bar of what pays, the menu, and the way back to the map.</summary>
public abstract class ShopScene : Component
{
    [Ui] protected SceneObject _nullCommonMonney, _nullAccessBar, _nullCommonDialog, _touchFilter;

    PanelCommonMoney? _panelCommonMoney;
    PanelCommonAccessBar? _panelCommonAccessBar;

    /// <summary>A window of the shop's own has the back key.</summary>
    protected abstract bool IsDispWindow { get; }

    public void UpdatePlayerData() => _panelCommonMoney?.UpdateData();

    public void SetTouchFilter(bool active) => _touchFilter.Active = active;

    /// <summary>A page of the server lies over everything, so it makes way for the bars' windows.</summary>
    protected virtual void ShowPage(bool show) { }

    void SendCommonAccessBarActive(bool active) => ShowPage(!active);
    void OpenStoneStore() => ShowPage(false);
    void OpenStorageExpansionDialog() => ShowPage(false);
    void CloseStoneStore(bool update) => CloseBarWindow(update);
    void CloseStorageExpansionDialog(bool update) => CloseBarWindow(update);

    void CloseBarWindow(bool update)
    {
        if (update)
            UpdatePlayerData();
        ShowPage(true);
    }

    public void OnTouchBackButton()
    {
        Sfx.Play("SE_FIX");
        SequenceManager.ChangeSequence("Map");
    }

    protected override void OnFrame()
    {
        if (SequenceManager.PollBackButton() && !_touchFilter.Active && !IsDispWindow && !World.Find("Panel_Web")
            && _panelCommonMoney is { IsDispWindow: false } && _panelCommonAccessBar is { IsProtectedBackKey: false } && SequenceManager.PollBackButton(this))
            OnTouchBackButton();
    }

    protected void CreateBars(PanelCommonMoney.CommonMoneyType money)
    {
        _panelCommonMoney = PanelCommonMoney.Create(_nullCommonMonney);
        _panelCommonMoney?.Initialize(Object, money);
        var bar = _panelCommonAccessBar = Resources.Instantiate<PanelCommonAccessBar>("2D/Prefab/Common/Ver3/Panel_CommonAccessBar", _nullAccessBar)!;
        bar.Initialize(Object, null);
        bar.SetObjectActive(PanelCommonAccessBar.ObjectType.Event, false);
        bar.SetObjectActive(PanelCommonAccessBar.ObjectType.Mission, false);
    }

    /// <summary>A picture that the server doesn't list is not waited for.</summary>
    protected static IEnumerator Load(Picture picture, string folder, string name)
    {
        if (picture.LoadTextureFromBundle(folder, name))
            yield return new AssetWait<Texture>(folder, name);
    }
}

/*
 * Builds the money display and the access bar of the present box in OnStart, and answers whether
 * one of their windows is open. UpdateData and the two Close methods refresh the money display.
 */
namespace Veylorn;

/// <summary>The frame of the present box: what the player owns, the menu, and the keeper of the box.</summary>
public sealed class PanelPresent : Component
{
    [Ui] SceneObject _nullMoney, _nullAccessBar;
    [Ui] Picture _bgTexture;

    PanelCommonMoney? _money;
    PanelCommonAccessBar? _accessBar;

    /// <summary>
    /// A bar that is missing gives null, which is not equal to true, so it counts as closed.
    /// </summary>
    public bool IsDispWindow => _accessBar?.IsProtectedBackKey == true || _money?.IsDispWindow == true;
    public bool IsShowOthers => _money?.IsOpenCoinShop == true || IsDispWindow;

    protected override void OnStart()
    {
        (_money = PanelCommonMoney.Create(_nullMoney))?.Initialize(Object, PanelCommonMoney.CommonMoneyType.Present);
        (_accessBar = Resources.Instantiate<PanelCommonAccessBar>("2D/Prefab/Common/Ver3/Panel_CommonAccessBar", _nullAccessBar))?.Initialize(Object, null);
        // Steps through the enum by value from Event on; Max is the end mark and is not touched.
        for (var button = PanelCommonAccessBar.ObjectType.Event; button < PanelCommonAccessBar.ObjectType.Max; button++)
            _accessBar?.SetObjectActive(button, false);
        _bgTexture.LoadTextureFromBundle("Trimmed_WholeLong", "cha_2d_wholeLong_00322", Object);
    }

    public void UpdateData() => _money?.UpdateData();

    public void CloseStoneStore(bool update) => UpdateData();
    public void CloseStorageExpansionDialog(bool update) => UpdateData();
}

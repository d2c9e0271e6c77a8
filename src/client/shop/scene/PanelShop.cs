/*
 * Builds the scene step by step in the Open routine: music, character and background first, then
 * the bars and the tab panel, and the touch filter is lifted last. Until the tab panel exists,
 * IsDispWindow is false and ShowPage does nothing.
 */
namespace Veylorn;

/// <summary>The scene of the item, ring and sphere shops.</summary>
public sealed class PanelShop : ShopScene
{
    [Ui] Picture _bgTexture;
    [Ui] CommonCharacter _character;
    [Ui] SceneObject _nullShopBase;

    PanelShopBase? _panelShopBase;

    protected override bool IsDispWindow => _panelShopBase is { IsDispWindow: true };

    protected override void OnStart() => StartRoutine(Open());

    IEnumerator Open()
    {
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        _character.Initialize(Object, "cha_2d_wholeLong_09201");
        yield return Load(_bgTexture, "Event_BG", "EventBG_515");
        yield return Wait.For(() => _character.IsReady);
        CreateBars(PanelCommonMoney.CommonMoneyType.Shop);
        _panelShopBase = Resources.Instantiate<PanelShopBase>("2D/Prefab/Shop/Ver3/Panel_ShopBase", _nullShopBase)!;
        _panelShopBase.Initialize(Object);
        SetTouchFilter(false);
    }

    void AppearCharacter()
    {
        // The tab panel sends this on each tap of the ring or sphere tab, so a character already
        // on display must not enter again.
        if (!_character.IsDisp)
            _character.BringIn(skipAnimation: false);
    }

    protected override void ShowPage(bool show) => _panelShopBase?.SetRingShopActive(show);
}

/*
 * Shows a button for each kind of points and gives the type of the tapped one to the opener, then
 * destroys itself. If the box is ticked, the current cover's id is stored, and PanelExchangeShop
 * skips the question while that id matches.
 */
namespace Veylorn;

/// <summary>Asks which kind of points to spend first. The player can do without the question for the rest of the event.</summary>
public sealed class ExchangeSelectDialog : DialogBase
{
    [Ui] Grid _selectItems;
    [Ui] CommonCheckBox _checkbox;
    [Ui] CommonCharacter _character;

    Action<int>? _chosen;

    public static ExchangeSelectDialog? Create(SceneObject? parent) => Create<ExchangeSelectDialog>("2D/Prefab/ExchangeShop/Panel_SelectShopDialog", parent);

    public void BringIn(Action<int> chosen)
    {
        _chosen = chosen;
        BringIn();
        foreach (var shop in DataManager.exchangeShop.shop_setting ?? [])
            Resources.Instantiate<ExchangeSelectItem>("2D/Prefab/ExchangeShop/ExchangeSelectItem", _selectItems.Object)!.Initialize(shop, OnTapSelect);
        _selectItems.Reposition();
        _checkbox.Initialize(false, null);
        PanelExchangeShop.ShowKeeper(_character, Object);
        _character.BringIn(skipAnimation: true);
    }

    protected override bool TakesBackKey => true;
    /// <summary>
    /// Back doesn't close the question, since the scene waits for a choice; it is passed on as the
    /// scene's own back button.
    /// </summary>
    protected override void OnBackKey() => Object.GetAbove<ShopScene>()?.OnTouchBackButton();

    void OnTapSelect(int pointType)
    {
        if (_chosen is not { } chosen)
            return;
        // Cleared first, so that a second tap can't choose again.
        _chosen = null;
        Sfx.Play("SE_TOUCH");
        if (_checkbox.IsChecked() && DataManager.gameinfo.cover is { } cover)
            LocalSettings.Set(PanelExchangeShop.ExchangeSelectPrefName, cover.cover_id);
        _character.Dismiss();
        Dismiss(destroy: true);
        chosen(pointType);
    }
}

/*
 * Guards the limit of the card box and leads to its remedies. CheckCardNum opens the warning,
 * whose choice either goes to the sale of cards or on to ExpandCardMaxNum for more room. Each
 * panel's field is emptied by its callback, since IsDispWindow reads them.
 */
namespace Veylorn;

// Room for new cards.
public sealed partial class CommonStatusCheck
{
    /// <summary>Warns when the card box holds more than it may.</summary>
    public bool CheckCardNum()
    {
        // A full box still passes: 100 cards of 100 are fine, 101 bring the warning. Without a
        // card list the comparison is false, so nothing is over.
        var isOver = Player.card?.Length > Player.cardMax;
        if (isOver)
            SetCardNumOverWarning(null);
        return !isOver;
    }

    /// <param name="onExpandCardMaxSuccessed">Called when the sale of room has closed, whatever came of it.</param>
    public void SetCardNumOverWarning(Action? onExpandCardMaxSuccessed)
    {
        ForgetBoost();
        if (!_panelCardNumOver)
            _panelCardNumOver = Resources.Instantiate<PanelCardNumOver>("2D/Prefab/Common/Panel_CardNumOver", _nullCommonDialog);
        if (!_panelCardNumOver)
            return;
        _panelCardNumOver.Initialize();
        _panelCardNumOver.BringIn(choice =>
        {
            if (this.IsDestroyedWithAssert())
                return;
            if (choice == PanelCardNumOver.ExecType.Expand)
            {
                _expendCardMaxSuccessedCallback = onExpandCardMaxSuccessed;
                ExpandCardMaxNum();
            }
            else if (choice == PanelCardNumOver.ExecType.Sell)
            {
                PanelSell.StartShowType = CardType.Chara;
                SequenceManager.ChangeSequence("Sell");
            }
            _panelCardNumOver?.Dismiss();
        }, _ => _panelCardNumOver = null);
    }

    /// <summary>
    /// CoinShop also passes this method by name, to be called when the shop closes in
    /// MODE_CARD_EXPAND.
    /// </summary>
    void ExpandCardMaxNum()
    {
        if (!_panelStorageExpansion)
            _panelStorageExpansion = Resources.Instantiate<PanelStorageExpansionSelect>(PanelStorageExpansionSelect.TemplatePath, _nullCommonDialog);
        _panelStorageExpansion?.ShowStorageExpansionDialog(_ =>
        {
            if (this.IsDestroyedWithAssert())
                return;
            _panelStorageExpansion = null;
            _expendCardMaxSuccessedCallback?.Invoke();
        });
    }
}

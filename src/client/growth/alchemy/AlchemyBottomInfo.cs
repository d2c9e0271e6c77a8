namespace Veylorn;

/// <summary>The forge's lower bar: the price, the player's gold, and the one button that fits what lies in the slots.</summary>
public sealed class AlchemyBottomInfo : Component
{
    const int Slots = daAlchemy.AlchemyMaterialNum;

    [Ui] PanelMoneyInfo _moneyInfo;
    [Ui] SceneObject _execButton, _lessMoneyButton, _lessMaterialButton, _resetButton;
    [Ui] Label _lessMaterialText;

    long _needMoney, _currentMoney;

    /// <param name="priceTag">The colour of the price.</param>
    public void UpdateMoneyValue(long needMoney, long currentMoney, string? priceTag)
    {
        (_needMoney, _currentMoney) = (needMoney, currentMoney);
        _moneyInfo.SetCaption("必要金額", "所持金幣");
        _moneyInfo.SetUpperMoney(needMoney, priceTag, plus: false);
        _moneyInfo.SetUnderMoney(currentMoney, currentMoney < needMoney ? WkitFontColorTag.red : null);
    }

    /// <param name="preSetFlag">The last alchemy's materials are owned once more.</param>
    public void SetButtons(int materialNum, bool preSetFlag)
    {
        var isFull = materialNum == Slots;
        (_execButton.Active, _lessMoneyButton.Active) = (isFull && _currentMoney >= _needMoney, isFull && _currentMoney < _needMoney);
        _resetButton.Active = materialNum == 0 && preSetFlag;
        (_lessMaterialButton.Active, _lessMaterialText.Text) = (!isFull && !_resetButton.Active, $"還需要{Slots - materialNum}張");
    }
}

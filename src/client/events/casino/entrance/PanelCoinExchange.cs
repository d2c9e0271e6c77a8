using static Veylorn.CasinoUtil;

namespace Veylorn;

/// <summary>Asks how many coins to buy: the arrows choose a digit, and plus and minus count on it while they are held.</summary>
public sealed class PanelCoinExchange : DialogBase
{
    /// <summary>A click may last longer than the time between two steps, and must count once.</summary>
    const float HoldSeconds = 0.4f;

    const float _countTiming = 0.1f, _cellSize = 44, _defaultPosition_X = 144;
    const int HighestFigure = 4;

    [Ui] Label _labelInfomation, _labelCurrentCoinNum, _labelCurrentGold, _labelPurchaseGold, _labelTradeRate;
    [Ui] Label[] _labelPurchaseCoinNum;
    [Ui] Button _buttonOK, _buttonPlus, _buttonMinus;
    [Ui] Button[] _arrows;
    [Ui] SceneObject _currentBase;

    Action<bool>? _callback;
    bool _selected;
    int _addDirection, _currentFigure;
    long _purchaseCoinNum;
    float _pressTime;

    /// <summary>So many more may be bought.</summary>
    static long Room => Math.Max(DataManager.config.casino_coin_exchange_limit - Coins, 0);

    /// <summary>The five cells, parted by spaces. The first takes all that is above it.</summary>
    public static string GetDispCoinNum(long num) => $"{num / 10000} {num % 10000 / 1000} {num % 1000 / 100} {num % 100 / 10} {num % 10}";

    public long GetCurrentCoinNum() => _purchaseCoinNum;
    public long GetCurrentGoldNum() => _purchaseCoinNum * DataManager.config.casino_coin_price;
    public void SetSelected(bool flag) => _selected = flag;

    public void Initialize()
    {
        _labelInfomation.Text = $"※所持有的賭場金幣超過{DataManager.config.casino_coin_exchange_limit}枚時將無法進行購入。";
        (_labelCurrentCoinNum.Text, _labelTradeRate.Text) = (CoinText(Coins), $"{DataManager.config.casino_coin_price:#,0}G");
        SetFigure(0);
        SetAmount(0);
    }

    public void BringIn(Action<bool> callback)
    {
        (_callback, _selected) = (callback, false);
        BringIn();
    }

    protected override void Ok() => Answer(true);
    protected override void Cancel() => Answer(false);

    protected override void OnFrame()
    {
        if (!_selected && SequenceManager.PollBackButton(this))
            Cancel();
        if (_addDirection != 0)
        {
            _pressTime += Time.Delta;
            if (_pressTime > _countTiming)
                Count();
        }
    }

    void Answer(bool buys)
    {
        if (_selected)
            return;
        _selected = true;
        Sfx.Play(buys ? "SE_TOUCH" : "SE_CANCEL");
        _callback?.Invoke(buys);
    }

    void OnClickArrow(SceneObject arrow)
    {
        Sfx.Play("SE_TOUCH");
        SetFigure(_currentFigure + (arrow.Name == "ButtnArrow_L" ? 1 : -1));
    }

    void OnPressPlus() => OnPressCoin(_buttonPlus);
    void OnPressMinus() => OnPressCoin(_buttonMinus);

    void OnPressCoin(Button button)
    {
        if (!button.IsEnabled)
            return;
        _addDirection = button == _buttonMinus ? -1 : 1;
        Count();
        _pressTime = _countTiming - HoldSeconds;
    }

    void OnReleaseCoin() => _addDirection = 0;

    void Count()
    {
        _pressTime = 0;
        Sfx.Play(_addDirection > 0 ? "SE_TOUCH" : "SE_CANCEL");
        SetAmount(_purchaseCoinNum + _addDirection * (long)Math.Pow(10, _currentFigure));
        if (!(_addDirection > 0 ? _buttonPlus : _buttonMinus).IsEnabled)
            _addDirection = 0;
    }

    void SetFigure(int figure)
    {
        _currentFigure = Math.Clamp(figure, 0, HighestFigure);
        (_arrows[0].IsEnabled, _arrows[1].IsEnabled) = (_currentFigure < HighestFigure, _currentFigure > 0);
        _currentBase.LocalX = _defaultPosition_X - _cellSize * _currentFigure;
    }

    void SetAmount(long coins)
    {
        _purchaseCoinNum = Math.Clamp(coins, 0, Room);
        _buttonOK.IsEnabled = _buttonMinus.IsEnabled = _purchaseCoinNum > 0;
        _buttonPlus.IsEnabled = _purchaseCoinNum < Room;
        foreach (var (cell, digit) in _labelPurchaseCoinNum.Zip(GetDispCoinNum(_purchaseCoinNum).Split(' ')))
            (cell.Text, cell.Color) = (digit, _buttonPlus.IsEnabled ? Color.White : _maxColor);
        var gold = DataManager.user.player?.money ?? 0;
        _labelCurrentGold.Text = $"{gold:#,0}G".Tinted(WkitFontColorTag.red, gold < GetCurrentGoldNum());
        _labelPurchaseGold.Text = $"{GetCurrentGoldNum():#,0}G";
    }
}

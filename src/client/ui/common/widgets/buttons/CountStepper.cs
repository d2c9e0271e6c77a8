namespace Veylorn;

/// <summary>The buttons that choose a count from 1 up: those that lead nowhere are disabled. Its window shows the count.</summary>
public sealed class CountStepper : Component
{
    [Ui] Button[] _lessButtons, _moreButtons;

    Func<bool> _listens;
    Action<int> _changed;
    int _maxCnt;

    public int Count { get; private set; }
    public bool IsAtMost => Count >= _maxCnt;

    /// <param name="listens">False while its window opens or closes.</param>
    /// <param name="changed">Also hears of the first count.</param>
    public void Begin(int most, Func<bool> listens, Action<int> changed)
    {
        (_maxCnt, _listens, _changed) = (most, listens, changed);
        Show(1);
    }

    void OnTouchInc() => Step(Count + 1);
    void OnTouchDec() => Step(Count - 1);
    void OnTouchMax() => Step(_maxCnt);
    void OnTouchReset() => Step(1);

    void Step(int count)
    {
        if (count < 1 || count > _maxCnt || !_listens())
            return;
        Sfx.Play("SE_TOUCH");
        Show(count);
    }

    void Show(int count)
    {
        Count = count;
        Array.ForEach(_lessButtons, button => button.IsEnabled = count > 1);
        Array.ForEach(_moreButtons, button => button.IsEnabled = !IsAtMost);
        _changed(count);
    }
}

/*
 * Counts a banner's points from _preBattleMedal up to the present number. That field must be set
 * before init, which claims the effect for one banner and fixes the range and duration. The banner
 * then calls update in each frame: the old number stands for a second, then Count raises it. On
 * reaching the end, Count frees the effect for the next banner.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>Counts an event's points up from what they were before the last battle. One kind of banner shares one, so only one counts at a time.</summary>
public sealed class PointAddEffect<T> where T : class
{
    const float Delay = 1, SecondsForEach = 0.015f, Shortest = 0.3f, Longest = 3;

    /// <summary>The points when the last battle began; -1 when there is nothing to count.</summary>
    public long _preBattleMedal = -1;

    float _animTimeMax = 2, _animTimeCount, _animDelayCount;
    long _startMedalNum = -1, _endMedalNum = -1;
    int _maxItemCountDigits = 9;
    T? _banner;
    SePlayer.SEPoolCtrl? _seCtrl;

    /// <summary>
    /// Caps the number at what the digits can show: 1500 with 3 digits gives "999".
    /// </summary>
    public static string GetItemCountText(long num, int digits) =>
        Math.Min(num, (long)Math.Round(Math.Pow(10, digits)) - 1).ToString("#,0", CultureInfo.InvariantCulture);

    /// <returns>Whether there is something to count.</returns>
    public bool init(T? banner, Label? animLabel, Label? label, string preText, long nowMedal, int maxItemCountDigits)
    {
        // A refusal also forgets the old points, even while another banner counts; that count goes
        // on, as it uses its own start and end.
        if (banner is null || _banner is not null || !animLabel || _preBattleMedal < 0 || _preBattleMedal >= nowMedal)
        {
            _preBattleMedal = -1;
            return false;
        }
        (_banner, _startMedalNum, _endMedalNum, _maxItemCountDigits) = (banner, _preBattleMedal, nowMedal, maxItemCountDigits);
        _animTimeCount = _animDelayCount = 0;
        // 10 points would take 0.15 seconds and are raised to 0.3; 100 take 1.5; from 200 on it
        // stays at 3.
        _animTimeMax = Math.Clamp((nowMedal - _preBattleMedal) * SecondsForEach, Shortest, Longest);
        animLabel.Text = "+" + StringUtil.LongToString(nowMedal - _preBattleMedal);
        label?.Text = preText + GetItemCountText(_startMedalNum, _maxItemCountDigits);
        return true;
    }

    /// <returns>False once it is through, and the gain has been seen.</returns>
    public bool update(T? banner, Label? label, string preText)
    {
        if (banner is null || !ReferenceEquals(banner, _banner))
            return false;
        _animDelayCount += Time.Delta;
        var shown = _animDelayCount < Delay ? _startMedalNum : Count();
        label?.Text = preText + GetItemCountText(shown, _maxItemCountDigits);
        // Count clears _banner in its last step, so the call that writes the final number returns
        // false.
        return _banner is not null;
    }

    public void SetEndMedal(T? banner, Label? label)
    {
        // The end is -1 unless a count is under way, so a finished one writes nothing here.
        if (ReferenceEquals(banner, _banner) && _endMedalNum >= 0)
            label?.Text = GetItemCountText(_endMedalNum, _maxItemCountDigits);
    }

    public void StopSE()
    {
        _seCtrl?.bAutoDestroy = true;
        _seCtrl?.Fade(0, 0.2f, stops: true);
        _seCtrl = null;
    }

    /// <summary>
    /// Leaves _preBattleMedal alone, so an interrupted count can be started again by init. The
    /// sound's controller is dropped without a fade; StopSE has to come before this for that.
    /// </summary>
    public void reset()
    {
        _animDelayCount = 0;
        _animTimeCount = 0;
        _startMedalNum = -1;
        _endMedalNum = -1;
        _maxItemCountDigits = 9;
        _animTimeMax = 2;
        _banner = null;
        _seCtrl = null;
    }

    long Count()
    {
        if (_seCtrl is null)
        {
            SoundManager.GetSePlayer().PlaySE2D("SE_MONEY_COUNT", 1, true, 1, out _seCtrl);
            _seCtrl?.Fade(1, _animTimeMax, stops: true);
        }
        _animTimeCount += Time.Delta;
        // The fraction is cut off: from 100 to 200, halfway through the time shows 150.
        if (_animTimeCount < _animTimeMax)
            return _startMedalNum + (long)((_endMedalNum - _startMedalNum) * (double)(_animTimeCount / _animTimeMax));
        // Saved first, because the reset below overwrites it.
        var end = _endMedalNum;
        _preBattleMedal = -1;
        _startMedalNum = -1;
        _endMedalNum = -1;
        _banner = null;
        _seCtrl = null;
        return end;
    }
}

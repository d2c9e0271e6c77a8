/*
 * Shows or hides the cover over a shop product together with the reason, and adds a countdown when
 * a sold-out product will be restocked.
 */
namespace Veylorn;

/// <summary>Dims a product that can't be bought, and says why.</summary>
public sealed class CoinItemFilter : Component
{
    public enum DispType { None, EndOver, Limitation, ResetSoldout, ResetTimeout, Other }

    /// <summary>
    /// Indexed by the number of the DispType, so both must keep the same order and length.
    /// </summary>
    static readonly string[] Reasons = ["", "已逾購買期限，無法購買", "已達課金上限，無法購買", "已達購買上限", "已重置。請刷新商店", "無法購買"];

    [Ui] Label _reason;

    int _resetTime, _endTime;

    public static string Duration(int seconds) => DataManager.GetTimeText3(seconds, sec: true, ato: false);

    public void Initialize(int resetTime, int endTime) => (_resetTime, _endTime) = (resetTime, endTime);

    public void SetText(DispType type)
    {
        Object.Active = type != DispType.None;
        _reason.Text = Reasons[(int)type];
        // The reset must come before the sale ends; an end time of 0 sets no such bound.
        if (type == DispType.ResetSoldout && (_endTime == 0 || _resetTime < _endTime))
            UpdateResetText();
    }

    /// <summary>A second line, for a product that will be back.</summary>
    void UpdateResetText()
    {
        var left = _resetTime - DataManager.getServerTime();
        _reason.Text += left > 0 ? $"\n還剩{Duration(left)}重置" : "\n請刷新商店";
    }
}

/*
 * Writes a party's cost, its limit and the time left of a boost into three labels. Show compares
 * the new values with those last shown and returns early when nothing changed, which keeps a call
 * in each frame cheap.
 */
namespace Veylorn;

/// <summary>A party's cost against its limit, and for how long a boost of that limit still lasts.</summary>
public sealed class PartyCostView : Component
{
    const string Warned = $"'[c][FF5050]'0'{WkitFontColorTag.end}'";
    const int Minute = 60, Hour = 3600, Day = 86400;

    [Ui] Label _txtCost, _txtCostMax, _txtCostUpTime;
    [Ui] SceneObject _nullCostInfo, _nullCostInifinity;

    (int Total, int Max, int Seconds) _shown = (-1, -1, -1);

    /// <summary>The screens word the time differently.</summary>
    public (string Left, string Days) Words { get; set; } = ("剩餘", "天");

    public void SetUnlimited(bool isUnlimited) => (_nullCostInfo.Active, _nullCostInifinity.Active) = (!isUnlimited, isUnlimited);

    /// <summary>May be called in every frame.</summary>
    public void Show(int total, int max)
    {
        var player = DataManager.user.player!;
        var seconds = player.onCostUpAffect ? player.CostUpAffectTime : 0;
        // The seconds belong to the comparison, so a running boost redraws as its time changes.
        // The starting values of -1 let the first call through.
        if (_shown == (total, max, seconds))
            return;
        _shown = (total, max, seconds);
        _txtCost.Text = StringUtil.IntToString(total, total > max ? Warned : "");
        _txtCostMax.Text = "/ " + StringUtil.IntToString(max, seconds > 0 ? Warned : "");
        _txtCostUpTime.Text = seconds > 0 ? TimeText(seconds, Words.Left, Words.Days) : "";
    }

    /// <summary>
    /// The switch binds tighter than the plus, so left precedes each form. 90000 gives 1 and the
    /// word for days, 3725 gives " 1: 2:05", and 65 gives " 1: 5".
    /// </summary>
    public static string TimeText(int seconds, string left, string days) => left + seconds switch
    {
        >= Day => $"{seconds / Day}{days}",
        >= Hour => $"{seconds / Hour,2}:{seconds % Hour / Minute,2}:{seconds % Minute:D2}",
        _ => $"{seconds / Minute,2}:{seconds % Minute,2}",
    };
}

/*
 * Leads the player from an explanation through the date drums and a confirmation to the server
 * call. Saying no to the confirmation returns to Input, which opens with the date just entered
 * because _birth keeps it. Cancelling the drums or a failed call ends in Finish(false), a
 * registered date in Finish(true).
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Registers the player's year and month of birth, on which the monthly allowance depends.</summary>
public sealed class ShopAgeAttestation : Component
{
    const int YEAR_INIT = 1990;

    (int Year, int Month) _birth = (YEAR_INIT, 1);
    Action<bool>? _finished;

    /// <summary>
    /// The pending callback doubles as the busy flag; the coin shop ignores the back button while
    /// it is set.
    /// </summary>
    public bool IsNone => _finished is null;

    /// <param name="finished">Learns whether the date is registered.</param>
    public void setStart(Action<bool> finished)
    {
        _finished = finished;
        PanelCommonDialog.Confirm(Object, "年齡認證",
            $"購買付費道具需要進行年齡認證。\n每個月的額度是{red}13歲以下{end}是{red}5,000元{end}。\n{red}20歲以下{end}是{red}20,000元{end}。\n\n"
            + "未成年者需要經過監護人的同意喔。\n這個登錄動作僅需進行一次。\n另外、登錄資訊僅會使用在年齡認證中。", _ => Input(), "OK");
    }

    void Input() => PanelAgeAttestation.Create(Object)!.SetCommonDrumDialog(birth =>
    {
        if (birth is null)
        {
            Finish(false);
            return;
        }
        _birth = birth.Value;
        PanelCommonDialog.Confirm(Object, "年齢認證確認", $"{red}{_birth.Year}{end}年 {red}{_birth.Month}{end}月\n沒有問題嗎？", yes => (yes ? (Action)Verify : Input)(), "是", "否");
    }, $"{red}請輸入出生年月。{end}", _birth);

    void Verify()
    {
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.setBirthday(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            // If this component was destroyed during the call, neither a dialog nor the callback
            // follows.
            if (this && result == DP_RESULT.OK)
                PanelCommonDialog.Confirm(Object, "年齡認證完成", "非常感謝您。\n完成年齡認證。\n請繼續愉快的\n體驗Brasswyn。", _ => Finish(true), "OK");
            else if (this)
                Finish(false);
        }, $"{_birth.Year}", $"{_birth.Month}");
    }

    /// <summary>
    /// The field is emptied before the call, so the callback already sees IsNone as true and may
    /// start a new round.
    /// </summary>
    void Finish(bool isRegistered)
    {
        (var finished, _finished) = (_finished, null);
        finished?.Invoke(isRegistered);
    }
}

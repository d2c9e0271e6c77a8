/*
 * Lets a player pick a year and month of birth and hands the pair to a callback.
 * SetCommonDrumDialog has to run first, since it fills the two lists and the current date that
 * Show reads. Each button opens a DrumRoll through Pick, and the chosen index comes back to Show,
 * which keeps the indices and the button texts in step. Ok and Cancel both end in Answer, which
 * closes the panel.
 */
namespace Veylorn;

/// <summary>Asks for a year and a month, each on a drum. None can be chosen that is yet to come.</summary>
public sealed class PanelAgeAttestation : DialogBase
{
    const int YEAR_START = 1900, MONTH_START = 1, MONTH_END = 12;

    [Ui] Label _txtMessage, _txtButtonSelect1, _txtButtonSelect2;

    Action<(int Year, int Month)?>? _callback;
    DrumRoll? _drum;
    List<string> _yearList = [], _monthList = [];
    int _nowYear, _nowMonth, _curYearIdx, _curMonthIdx;

    public static PanelAgeAttestation? Create(SceneObject? parent) => Create<PanelAgeAttestation>("2D/Prefab/Common/Panel_AgeAttestation", parent);

    /// <param name="callback">Gets the date, or null when the dialog is called off.</param>
    public void SetCommonDrumDialog(Action<(int Year, int Month)?> callback, string message, (int Year, int Month) birth)
    {
        (_callback, _txtMessage.Text) = (callback, message);
        (_nowYear, _nowMonth, _) = DataManager.getDateTime(DataManager.getServerTime());
        (_yearList, _monthList) = (Choices(YEAR_START, _nowYear, "年"), Choices(MONTH_START, MONTH_END, "月"));
        Show(birth.Year - YEAR_START, birth.Month - MONTH_START);
        BringIn();
    }

    protected override void Ok() => Answer((YEAR_START + _curYearIdx, MONTH_START + _curMonthIdx), "SE_FIX");
    protected override void Cancel() => Answer(null, "SE_CANCEL");

    protected override bool TakesBackKey => !_isPlayingTween && !_drum;
    protected override void OnBackKey() => Ok();

    void Answer((int, int)? birth, string sound)
    {
        // The callback is cleared before anything else, so a second press while the panel is
        // closing does nothing and the caller hears one answer.
        if (_callback is not { } callback)
            return;
        _callback = null;
        Sfx.Play(sound);
        Dismiss(destroy: true);
        callback(birth);
    }

    /// <summary>
    /// The last number is included: 1900 to 2024 gives 125 entries, and index 124 is 2024.
    /// </summary>
    static List<string> Choices(int first, int last, string unit) => [.. Enumerable.Range(first, last - first + 1).Select(number => $"{number}{unit}")];

    /// <summary>
    /// In the current year the month is capped at the current one. With December chosen and May as
    /// the present month, a change to this year gives Min(11, 4) = 4, which is May.
    /// </summary>
    void Show(int yearIdx, int monthIdx)
    {
        (_curYearIdx, _curMonthIdx) = (yearIdx, YEAR_START + yearIdx == _nowYear ? Math.Min(monthIdx, _nowMonth - MONTH_START) : monthIdx);
        (_txtButtonSelect1.Text, _txtButtonSelect2.Text) = (_yearList[_curYearIdx], _monthList[_curMonthIdx]);
    }

    void InputAgeAttestationYear() => Pick(_yearList, _curYearIdx, CallSelectDrumYear);
    void InputAgeAttestationMonth() => Pick(_monthList, _curMonthIdx, CallSelectDrumMonth);
    void CallSelectDrumYear(int index) => Show(index, _curMonthIdx);
    void CallSelectDrumMonth(int index) => Show(_curYearIdx, index);

    void Pick(List<string> choices, int chosen, Action<int> picked)
    {
        Sfx.Play("SE_TOUCH");
        // The callback below keeps its own drum in a local, so it closes that one whatever the
        // field holds by then.
        var drum = _drum = Resources.Instantiate<DrumRoll>("2D/Prefab/Common/Panel_DrumRoll", Object)!;
        drum.Initialize([.. choices], chosen, item =>
        {
            Sfx.Play(item ? "SE_TOUCH" : "SE_CANCEL");
            drum.Dismiss(destroy: true);
            if (item)
                picked(item.GetIndex());
        });
        drum.BringIn();
    }
}

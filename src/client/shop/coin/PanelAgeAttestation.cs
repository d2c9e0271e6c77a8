namespace Veylorn;

/// <summary>Asks for a year and a month, each on a drum. None can be chosen that is yet to come.</summary>
public sealed class PanelAgeAttestation : DialogBase
{
    const int YEAR_START = 1900, Months = 12;

    [Ui] Label _txtMessage, _txtButtonSelect1, _txtButtonSelect2;

    Action<(int Year, int Month)?>? _callback;
    DrumRoll? _drum;
    int _year, _month;

    static DateTime Today => DataManager.getDateTime(DataManager.getServerTime());

    public static PanelAgeAttestation? Create(SceneObject? parent) => Create<PanelAgeAttestation>("2D/Prefab/Common/Panel_AgeAttestation", parent);

    /// <param name="callback">Gets the date, or null when the dialog is called off.</param>
    public void SetCommonDrumDialog(Action<(int Year, int Month)?> callback, string message, (int Year, int Month) birth)
    {
        (_callback, _txtMessage.Text) = (callback, message);
        Show(birth.Year, birth.Month);
        BringIn();
    }

    protected override void Ok() => Answer((_year, _month), "SE_FIX");
    protected override void Cancel() => Answer(null, "SE_CANCEL");

    protected override bool TakesBackKey => !_isPlayingTween && !_drum;
    protected override void OnBackKey() => Ok();

    void Answer((int, int)? birth, string sound)
    {
        if (_callback is not { } callback)
            return;
        _callback = null;
        SoundManager.GetSePlayer().PlaySE(sound);
        Dismiss(destroy: true);
        callback(birth);
    }

    void Show(int year, int month)
    {
        (_year, _month) = (year, year == Today.Year ? Math.Min(month, Today.Month) : month);
        (_txtButtonSelect1.Text, _txtButtonSelect2.Text) = ($"{_year}年", $"{_month}月");
    }

    void InputAgeAttestationYear() => Pick(YEAR_START, Today.Year, "年", _year, year => Show(year, _month));
    void InputAgeAttestationMonth() => Pick(1, Months, "月", _month, month => Show(_year, month));

    void Pick(int first, int last, string unit, int chosen, Action<int> picked)
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        var drum = _drum = Resources.Instantiate<DrumRoll>("2D/Prefab/Common/Panel_DrumRoll", Object)!;
        drum.Initialize([.. Enumerable.Range(first, last - first + 1).Select(number => $"{number}{unit}")], chosen - first, item =>
        {
            SoundManager.GetSePlayer().PlaySE(item ? "SE_TOUCH" : "SE_CANCEL");
            drum.Dismiss(destroy: true);
            if (item)
                picked(first + item.GetIndex());
        });
        drum.BringIn();
    }
}

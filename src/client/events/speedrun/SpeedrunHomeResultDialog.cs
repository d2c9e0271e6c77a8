/*
 * Shows up to two result windows in turn, with one navigator beside them. Initialize notes which
 * results the session holds, and StartDialog then starts Run, which waits for the navigator, shows
 * the weekly window, then the one for the whole event, and reports back at the end. The dialog
 * doesn't remove itself: that is left to whoever calls Dismiss.
 */
namespace Veylorn;

/// <summary>Tells at the login how the player did in the speedrun's last week, and then in the whole event, if that has ended too.</summary>
public sealed class SpeedrunHomeResultDialog : Component, IWindow
{
    [Ui] CommonCharacter _leftCharacter;
    [Ui] SpeedrunHomeWeekly _weekly;
    [Ui] SpeedrunHomeMonthly _monthly;

    Action<bool>? _finishCallback;
    bool _isThereWeekly, _isThereMonthly;

    /// <summary>The login has brought a result that was not shown yet.</summary>
    public static bool IsDue =>
        !DataManager.session.clientData.speedrun_result_done && DataManager.session is { period_rank_info: not null } or { ta_rank_data: not null };

    bool IWindow.IsOpen() => true;

    /// <summary>
    /// Must come before StartDialog, as Run goes by these two flags.
    /// </summary>
    public void Initialize()
    {
        (_isThereWeekly, _isThereMonthly) = (DataManager.session.period_rank_info is not null, DataManager.session.ta_rank_data is not null);
        _weekly.Object.Active = _monthly.Object.Active = false;
    }

    public void StartDialog(Action<bool>? finishCallback)
    {
        _finishCallback = finishCallback;
        _leftCharacter.Initialize(Object, UtilSpeedrun.SpeedrunHomeCharaBundleName);
        StartRoutine(Run());
    }

    public void Dismiss()
    {
        Object.Active = false;
        Object.Destroy();
    }

    IEnumerator Run()
    {
        yield return Wait.For(() => _leftCharacter.IsReady);
        if (_isThereWeekly || _isThereMonthly)
            _leftCharacter.BringIn(skipAnimation: false);
        if (_isThereWeekly)
            BringInWeekly();
        // Also reached without a weekly result, so a window that was never brought in has to count
        // as closed.
        yield return Wait.For(() => _weekly.IsClosed);
        if (_isThereMonthly)
            BringInMonthly();
        // The navigator must have left as well, or the callback would come while she is still on
        // the screen.
        yield return Wait.For(() => _monthly.IsClosed && !_leftCharacter.IsDisp);
        _finishCallback?.Invoke(true);
    }

    /// <summary>
    /// Reads the session again, so the result must still be there when its turn comes.
    /// </summary>
    void BringInWeekly()
    {
        (_weekly.Object.Active, _monthly.Object.Active) = (true, false);
        // The navigator leaves with the last window: she stays after the weekly one if the event's
        // result follows.
        _weekly.Initialize(Object, DataManager.session.period_rank_info!, charaExit: !_isThereMonthly);
        _weekly.BringIn();
    }

    void BringInMonthly()
    {
        (_weekly.Object.Active, _monthly.Object.Active) = (false, true);
        _monthly.Initialize(Object, DataManager.session.ta_rank_data!, charaExit: true);
        _monthly.BringIn();
    }

    void CallPlayCharacterExit() => _leftCharacter.Dismiss();
}

namespace Veylorn;

/// <summary>The button of a mode that opens and closes with the clock. It shows how long that stays open.</summary>
public abstract class HomeTimedButton : Component
{
    const float Interval = 0.5f;

    [Ui] protected HomeUzuTimeLeft _timeLeft;
    [Ui] protected SceneObject _nullMark;

    protected SceneObject? _owner;
    protected int _updateTime;
    float _timer = Interval;

    /// <summary>What the owner hears of a tap.</summary>
    protected abstract string Message { get; }

    public void Initialize(SceneObject owner)
    {
        _owner = owner;
        UpdateDispInfo();
    }

    public (string Unit, string Time)? GetRestTimeInfo() => _timeLeft.GetRestTimeInfo();

    public abstract void UpdateDispInfo();

    protected virtual bool IsOutdated(int now) => _updateTime < now;

    protected void ShowOpenUntil(int? end)
    {
        (_updateTime, _nullMark.Active) = (end ?? 0, end is not null);
        _timeLeft.Show(end);
    }

    protected override void OnFrame()
    {
        if (!_owner)
            return;
        _timer -= Time.Delta;
        if (_timer > 0)
            return;
        _timer = Interval;
        if (IsOutdated(DataManager.getServerTime()))
            UpdateDispInfo();
    }

    protected virtual void OnTouch()
    {
        Sfx.Play("SE_TOUCH");
        _owner?.Send(Message);
    }
}

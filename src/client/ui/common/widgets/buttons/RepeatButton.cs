namespace Veylorn;

/// <summary>
/// Clicks again and again, ever faster, while it is held. It counts real time, so it works while the game stands still.
/// Beside a button it repeats what that does.
/// </summary>
public sealed class RepeatButton : Component
{
    public float _beginInterval = 0.5f, _intervalAccel = 0.05f, _interval = 0.2f, _minInterval = 0.05f;

    Button? _button;
    bool _IsPressed;
    double _NextClick;
    int _count;

    public List<Action> onClick { get; set; } = [];

    protected override void OnCreate()
    {
        if (Get<Collider>() is not { } collider)
            return;
        // A copy of a live one brings its listener along.
        collider.Pressed -= OnPress;
        collider.Pressed += OnPress;
    }

    protected override void OnStart()
    {
        _button = Get<Button>();
        if (_button is null)
            return;
        // It would click once more when the finger leaves.
        onClick.AddRange(_button.Clicks);
        _button.Clicks.Clear();
    }

    void OnPress(bool down)
    {
        if (down)
            OnRepeatPress();
        else
            OnRepeatRelease();
    }

    public void OnRepeatPress()
    {
        if (_IsPressed || _button is { IsEnabled: false })
            return;
        _IsPressed = true;
        _count = 0;
        Click(_beginInterval);
    }

    public void OnRepeatRelease() => _IsPressed = false;

    protected override void OnDisable() => _IsPressed = false;

    protected override void OnFrame()
    {
        _IsPressed &= _button is not { IsEnabled: false };
        if (_IsPressed && Time.RealNow > _NextClick)
            Click(Math.Max(_interval - _intervalAccel * _count++, _minInterval));
    }

    void Click(float pause)
    {
        _NextClick = Time.RealNow + pause;
        for (var i = 0; i < onClick.Count; i++)
            onClick[i]();
    }
}

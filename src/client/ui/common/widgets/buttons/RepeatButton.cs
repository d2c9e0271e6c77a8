namespace Veylorn;

/// <summary>Clicks again and again, ever faster, while it is held. It counts real time, so it works while the game stands still.</summary>
public sealed class RepeatButton : Component
{
    public float _beginInterval = 0.5f, _intervalAccel = 0.05f, _interval = 0.2f, _minInterval = 0.05f;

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

    void OnPress(bool down)
    {
        if (down)
            OnRepeatPress();
        else
            OnRepeatRelease();
    }

    public void OnRepeatPress()
    {
        if (_IsPressed)
            return;
        _IsPressed = true;
        _count = 0;
        Click(_beginInterval);
    }

    public void OnRepeatRelease() => _IsPressed = false;

    protected override void OnDisable() => _IsPressed = false;

    protected override void OnFrame()
    {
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

using System.Numerics;

namespace Veylorn;

/// <summary>Scrolls a list by itself, so far within such a time.</summary>
public sealed class MoveScrollView : Component
{
    ScrollView? _scrollView;
    Vector3 _way;
    float _moveTime, _timer;
    bool _playing;

    public void Initialize(SceneObject? owner, ScrollView? scrollView) => _scrollView = scrollView;

    public void SetTarget(Vector3 offset, float moveTime)
    {
        if (_scrollView)
            (_way, _moveTime, _timer) = (offset, moveTime, moveTime);
    }

    public void Play() => _playing = true;
    public bool IsPlaying() => _playing;

    protected override void OnFrame()
    {
        if (!_playing)
            return;
        _timer -= Time.Delta;
        if (_timer > 0)
            UpdatePlaying(Time.Delta);
        else
            _playing = false;
    }

    /// <summary>Makes the step that belongs to so many seconds.</summary>
    public void UpdatePlaying(float delta) => UpdateEffectScroll(new Vector3(_way.X, _way.Y, 0) * (delta / _moveTime));

    /// <summary>A list that fits its view stays where it is.</summary>
    public void UpdateEffectScroll(Vector3 step)
    {
        if (_scrollView is { ShouldMoveVertically: true } view)
            view.MoveRelative(step);
    }
}

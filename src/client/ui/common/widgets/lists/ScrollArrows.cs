namespace Veylorn;

/// <summary>Two buttons that scroll a list while they are held. Each shows only while there is more on its side; the list needs a bar.</summary>
public sealed class ScrollArrows : Component
{
    [Ui] ScrollView _scrollView;
    [Ui] SceneObject _toStart, _toEnd;

    /// <summary>In notches of the wheel for each frame.</summary>
    float _speed = 0.2f;
    bool _sounds;
    int _direction;

    protected override void OnDisable() => _direction = 0;

    protected override void OnFrame()
    {
        var startsAbove = _scrollView.Movement == ScrollMovement.Vertical;
        var (hasBefore, hasAfter) = (_scrollView.IsScroll(startsAbove), _scrollView.IsScroll(!startsAbove));
        if (_direction == 0)
            (_toStart.Active, _toEnd.Active) = (hasBefore, hasAfter);
        else if (_direction < 0 ? hasBefore : hasAfter)
            _scrollView.Roll(-_direction * _speed);
    }

    void OnPressToStart() => Hold(-1);
    void OnPressToEnd() => Hold(1);
    void OnReleaseScroll() => _direction = 0;

    void Hold(int direction)
    {
        if (_sounds && _direction == 0)
            Sfx.Play("SE_TOUCH");
        _direction = direction;
    }
}

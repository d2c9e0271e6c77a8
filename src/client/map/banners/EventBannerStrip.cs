namespace Veylorn;

/// <summary>The running events' banners on a home, one at a time. Those that wait are parked below the screen.</summary>
public sealed class EventBannerStrip : Component
{
    const float BannerWidth = 550, ParkedY = -600, RemovedY = -800, AutoTime = 5, ScrollTime = 0.2f;

    [Ui] SceneObject _nullArrows;
    [Ui] Flick _flickArea;

    readonly List<SceneObject> _eventBannerList = [];
    int _dispIndex, _direction;
    float _timer;

    bool IsSliding => _direction != 0;
    int NextIndex => (_dispIndex + _direction + _eventBannerList.Count) % _eventBannerList.Count;

    public void Add(SceneObject banner)
    {
        _eventBannerList.Add(banner);
        Rest();
    }

    public void Remove(SceneObject banner)
    {
        if (!_eventBannerList.Remove(banner))
            return;
        banner.LocalY = RemovedY;
        Rest();
    }

    protected override void OnCreate() => _flickArea.Flicked += way => Slide(SelectV3BannerItem.StepOf(way));

    protected override void OnFrame()
    {
        if (_eventBannerList.Count < 2)
            return;
        _timer += Time.Delta;
        if (!IsSliding && _timer >= AutoTime)
            Slide(1);
        if (!IsSliding)
            return;
        var done = _timer / ScrollTime;
        _eventBannerList[_dispIndex].LocalPosition = new(-done * _direction * BannerWidth, 0, 0);
        _eventBannerList[NextIndex].LocalPosition = new((1 - done) * _direction * BannerWidth, 0, 0);
        if (done < 1)
            return;
        _dispIndex = NextIndex;
        Rest();
    }

    void Slide(int direction)
    {
        if (!IsSliding && _eventBannerList.Count > 1)
            (_direction, _timer) = (direction, 0);
    }

    void Rest()
    {
        (_dispIndex, _direction, _timer, _nullArrows.Active) = (_dispIndex < _eventBannerList.Count ? _dispIndex : 0, 0, 0, _eventBannerList.Count > 1);
        for (var i = 0; i < _eventBannerList.Count; i++)
            _eventBannerList[i].LocalPosition = i == _dispIndex ? default : new(BannerWidth * i, ParkedY, 0);
    }

    void OnTapHomeEventBannerLeft() => OnTapArrow(-1);
    void OnTapHomeEventBannerRight() => OnTapArrow(1);

    void OnTapArrow(int direction)
    {
        if (!IsSliding)
            SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        Slide(direction);
    }
}

/*
 * Slides banners sideways, by flick, arrow or clock. A change starts in HomeEventBannerFlickList,
 * OnFrame moves the old and the new banner together, and InitHomeEventBannerScroll ends it by
 * putting each banner in its resting place. Adding or removing a banner ends a running slide at
 * once, as the indexes may no longer fit.
 */
namespace Veylorn;

/// <summary>The running events' banners on a home, one at a time. Those that wait are parked below the screen.</summary>
public sealed class EventBannerStrip : Component, ITurning
{
    const float _bannerWidth = 550, _eventBannerAutoTimeMax = 5, _eventBannerScrollTimeMax = 0.2f, ParkedY = -600, RemovedY = -800;

    [Ui] SceneObject _nullArrows, _slideArea;
    [Ui] Flick _flickArea;

    readonly List<SceneObject> _eventBannerList = [];
    readonly BannerClock _clock = new(_eventBannerAutoTimeMax);
    int _dispIndex, _nextIndex, _eventBannerDirection;
    float _eventBannerScrollTimer;
    bool _eventBannerScrollAnim;

    public void Add(SceneObject banner)
    {
        _eventBannerList.Add(banner);
        InitHomeEventBannerScroll();
    }

    public void Remove(SceneObject banner)
    {
        if (!_eventBannerList.Remove(banner))
            return;
        banner.LocalY = RemovedY;
        _clock.Restart();
        InitHomeEventBannerScroll();
    }

    protected override void OnCreate() => _flickArea.Flicked += way => HomeEventBannerFlickList(-way);

    protected override void OnFrame()
    {
        // The clock runs only between slides and with at least two banners, so the slide itself
        // doesn't count towards the five seconds.
        if (!_eventBannerScrollAnim && _eventBannerList.Count > 1 && _clock.IsDue(Object))
            HomeEventBannerFlickList(1, byItself: true);
        if (!_eventBannerScrollAnim)
            return;
        // At 0.25 with direction 1 the old banner is at -137.5 and the new one at 412.5, one width
        // apart throughout.
        var done = (_eventBannerScrollTimer += Time.Delta) / _eventBannerScrollTimeMax;
        _eventBannerList[_dispIndex].LocalPosition = new(-done * _eventBannerDirection * _bannerWidth, 0, 0);
        _eventBannerList[_nextIndex].LocalPosition = new((1 - done) * _eventBannerDirection * _bannerWidth, 0, 0);
        if (done < 1)
            return;
        _dispIndex = _nextIndex;
        InitHomeEventBannerScroll();
    }

    bool ITurning.IsUnseen => _clock.IsUnseen;

    void ITurning.TurnBack()
    {
        // In mid-slide _dispIndex is still the old banner, so ending the slide is enough;
        // otherwise it steps back, from 0 to the last one.
        if (!_eventBannerScrollAnim)
            _dispIndex = (_dispIndex - 1 + _eventBannerList.Count) % _eventBannerList.Count;
        _clock.Restart();
        InitHomeEventBannerScroll();
    }

    /// <summary>
    /// Ignored during a slide. Adding the count keeps the index from going negative: with three
    /// banners, one back from 0 gives 2.
    /// </summary>
    void HomeEventBannerFlickList(int direction, bool byItself = false)
    {
        var count = _eventBannerList.Count;
        if (_eventBannerScrollAnim || count < 2)
            return;
        _clock.Restart(byItself);
        (_eventBannerScrollAnim, _eventBannerScrollTimer, _slideArea.Active) = (true, 0, true);
        (_eventBannerDirection, _nextIndex) = (direction, (_dispIndex + direction + count) % count);
    }

    void InitHomeEventBannerScroll()
    {
        (_eventBannerScrollAnim, _slideArea.Active, _nullArrows.Active) = (false, false, _eventBannerList.Count > 1);
        // After a removal the index may lie past the end.
        if (_dispIndex >= _eventBannerList.Count)
            _dispIndex = 0;
        for (var i = 0; i < _eventBannerList.Count; i++)
            _eventBannerList[i].LocalPosition = i == _dispIndex ? default : new(_bannerWidth * i, ParkedY, 0);
    }

    void OnTapHomeEventBannerLeft() => OnTapArrow(-1);
    void OnTapHomeEventBannerRight() => OnTapArrow(1);

    void OnTapArrow(int direction)
    {
        if (!_eventBannerScrollAnim)
            Sfx.Play("SE_TOUCH");
        HomeEventBannerFlickList(direction);
    }
}

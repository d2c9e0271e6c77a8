/*
 * Draws one route as a base line under a gauge whose fill is the share still to walk, so opening
 * the route shrinks the gauge. Initialize sets the ends and length and must come first.
 * SetOpenPathRatio then sets a target, which OnFrame approaches at a steady speed or which is
 * taken at once. Callers poll IsAnimating and GetCurrentEdgePos to keep the party at the gauge's
 * edge.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A route on an area's map. A gauge lies over the part that the party hasn't walked yet.</summary>
public sealed class MapPath : Component
{
    /// <summary>So much at each end belongs to the places.</summary>
    const float _margin = 50;

    const float _animSpeed = 175;

    static readonly Color _openColor = new(0.9f, 0.8f, 0);

    [Ui] Sprite _pathGage, _pathBase;

    daRouteInfo _routeInfo;
    Vector3 _fromPos, _toPos;
    /// <summary>
    /// _curRatio is the fill the gauge is heading for, so it runs against _openRatio: 0 means fully
    /// open.
    /// </summary>
    float _dist, _openRatio, _curRatio = -1;
    bool _isAnimating;

    public daRouteInfo GetRouteInfo() => _routeInfo;
    public int GetFromID() => _routeInfo.from;
    public int GetToID() => _routeInfo.to;
    public Vector3 GetFromPos() => _fromPos;
    public Vector3 GetToPos() => _toPos;
    public float GetDistance() => _dist;
    public float GetOpenPathRatio() => _openRatio;
    public bool IsAnimating() => _isAnimating;
    public bool isMatch(int from, int to) => (_routeInfo.from, _routeInfo.to) == (from, to);
    public Vector3 GetPositionOnPath(float ratio) => At(Shown(ratio));

    /// <summary>Where the gauge begins; the party follows it.</summary>
    public Vector3 GetCurrentEdgePos() => At(1 - _pathGage.FillAmount);

    /// <summary>Lays itself between the route's places.</summary>
    public void Initialize(daRouteInfo route)
    {
        route.getPathInfo(out var start, out var end, out var dist, out var rot);
        (Object.LocalPosition, Object.LocalAngles) = (start with { Z = 0 }, new(0, 0, rot));
        Initialize(route, start, end, dist);
    }

    public void Initialize(daRouteInfo route, Vector3 fromPos, Vector3 toPos, float dist)
    {
        _routeInfo = route;
        (_fromPos, _toPos, _dist) = (fromPos, toPos, dist);
        _isAnimating = false;
        _pathBase.Width = _pathGage.Width = (int)dist;
        // A full gauge means nothing walked; the first opening starts from here.
        _pathGage.FillAmount = _curRatio = 1;
    }

    /// <summary>It only ever opens with a movement; it closes at once.</summary>
    public void SetOpenPathRatio(float ratio, bool animate = true)
    {
        (_openRatio, _curRatio) = (ratio, 1 - Shown(ratio));
        // Movement needs a gauge that has to shrink, and a length above 0, since OnFrame divides
        // by it.
        _isAnimating = animate && _dist > 0 && _curRatio < _pathGage.FillAmount;
        if (!_isAnimating)
            _pathGage.FillAmount = _curRatio;
        ShowState();
    }

    /// <summary>Without margins, movement or colour.</summary>
    public void SetOpenPathRatioV4(float ratio)
    {
        _openRatio = ratio;
        _pathGage.FillAmount = _curRatio = Math.Clamp(1 - ratio, 0, 1);
        (_pathBase.Enabled, _pathGage.Enabled) = (true, ratio < 1);
    }

    public void SetOpenEffect()
    {
        Sfx.Play("SE_ROUTE_OPEN");
        if (Templates.Create("2D/Prefab/Map/MapPath_effect", Object) is not { } effect)
            return;
        effect.GetBelow<Sprite>()?.Width = (int)_dist;
        // The effect lasts as long as its first clip, or goes at once without a player.
        effect.Destroy(effect.Get<ClipPlayer>()?.States[0].Length ?? 0);
    }

    protected override void OnFrame()
    {
        if (!_isAnimating)
            return;
        // Dividing by the length keeps the speed at 175 units a second: a path of 350 loses half
        // its gauge per second. Max stops it exactly at the target, which ends the movement below.
        _pathGage.FillAmount = Math.Max(_pathGage.FillAmount - Time.Delta * _animSpeed / _dist, _curRatio);
        _isAnimating = _pathGage.FillAmount > _curRatio;
        ShowState();
    }

    void ShowState()
    {
        // The open colour waits for the end of the movement. At ratio 0 both sprites are hidden.
        var isOpen = _openRatio >= 1 && !_isAnimating;
        (_pathBase.Enabled, _pathBase.Color, _pathGage.Enabled) = (_openRatio > 0, isOpen ? _openColor : Color.White, _openRatio > 0 && !isOpen);
    }

    /// <summary>
    /// Maps a ratio onto the part between the margins: at length 300, 0.25 becomes (200 * 0.25 +
    /// 50) / 300 = 0.33. The ends 0 and 1 stay exact, and paths of 100 or less, which have no room
    /// between the margins, use the plain ratio.
    /// </summary>
    float Shown(float ratio) => ratio is <= 0 or >= 1 || _dist <= 2 * _margin ? Math.Clamp(ratio, 0, 1) : ((_dist - 2 * _margin) * ratio + _margin) / _dist;
    Vector3 At(float share) => Vector3.Lerp(_fromPos, _toPos, Math.Clamp(share, 0, 1)) with { Z = 0 };
}

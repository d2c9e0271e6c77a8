/*
 * Shows an area's map in a clipped view that can be dragged and zoomed, and plays the opening of
 * the next town. Initialize must run first, since it fills the map data and sets the clip from
 * which offsets are reckoned. PlayNextTownEffect picks the two towns and enters LoadWait; from
 * there OnFrame leads through the walk, the route's effect, the town's opening, a possible notice
 * of a new bar and the next mark. Max stands for rest, and callers watch IsPlayingEffect and
 * IsPlayingTween to learn when the map is done.
 */
using System.Numerics;
using static Veylorn.PanelV4AreaMap.TownOpenEffectState;

namespace Veylorn;

/// <summary>The map of an area, which is dragged and pinched, and the walk to a town that has just opened.</summary>
public sealed class PanelV4AreaMap : Component
{
    /// <summary>
    /// NewBarOpen has no arm in OnFrame, so only the dialog's callback leads out of it.
    /// </summary>
    public enum TownOpenEffectState { LoadWait, MapCharaMoving, RouteEffect, RouteOpenEffect, FocusTween, NewBarOpen, ShowNext, Max }

    const float SecondsPerUnit = 0.002f, NextMarkSeconds = 0.7f;

    static readonly Vector2 ClipCentre = new(0, 25), ClipMargin = new(50, 100);

    /// <summary>The frame hides this much more than the buttons over it.</summary>
    static readonly Vector2 FrameEdges = new(0, 24);

    [Ui] SceneObject _nullDragObj, _nullEffect, _nullQuestListPanel;
    [Ui] DragHandle _dragObj;
    [Ui] PinchZoom _pinchZoom;
    [Ui] V4AreaMapData _areaMapData;
    [Ui] Widget _areaMapSize, _frame;
    [Ui] Panel _panelMap;
    [Ui] PositionTween _slide;

    daAreaInfo _areaInfo;
    PanelQuestDigest? _panelQuestDigest;
    TownOpenEffectState _effectState = Max;
    QuestDigest? _clearedQuest;
    int _fromTownId = -1, _toTownId = -1;
    /// <summary>
    /// Seconds left in RouteEffect, RouteOpenEffect or ShowNext. It runs down in the other states
    /// too, so whoever enters one of these three must set it anew.
    /// </summary>
    float _effectCounter;

    public bool IsReady => _areaMapData.IsReady;
    public bool IsPlayingEffect => _effectState != Max;
    public bool IsPlayingTween { get; private set; }

    /// <summary>
    /// A quest of another type can still open a route, but gets no slide in place of the walk and
    /// no next mark.
    /// </summary>
    bool FollowsMainQuest => _clearedQuest?.type == QuestType.Main;

    public void Initialize(daAreaInfo area, int centerTownId)
    {
        _areaInfo = area;
        // Comes before the loop over the icons and before ViewOf, which both read this data.
        _areaMapData.Initialize(area, centerTownId, _nullDragObj);
        _areaMapSize.SetSize(area.sx, area.sy);
        foreach (var icon in _areaMapData.Icons)
            _pinchZoom.AddColliderObject(icon.Object);
        (_pinchZoom._nullScaleObject, _pinchZoom._transClip, _pinchZoom._panelClip) = (_nullDragObj, _nullDragObj, _panelMap);
        (_pinchZoom._dragObject, _pinchZoom._collider, _dragObj.Bounds) = (_dragObj, _areaMapSize.Get<Collider>(), _panelMap);
        var view = ScreenCover.Visible(Object) - ClipMargin;
        (_panelMap.ClipCenter, _panelMap.ClipSize) = (ClipCentre, view);
        _frame.SetSize((int)view.X + 12, (int)view.Y + 12);
        // ViewOf reads the clip's size, so the view can be placed only after the clip is set.
        _nullDragObj.LocalPosition = ViewOf(centerTownId);
    }

    void UpdatePos(Vector3 centre) => _nullDragObj.LocalPosition = OffsetFor(centre);

    /// <summary>
    /// Gives the offset that brings a point of the map to the origin, held so that the map's edge
    /// does not come inside the clip. With a map 1000 wide at scale 1 and a clip of 600 the reach
    /// is 200, so a point at x 350 asks for -350 and gets -200. A map smaller than the clip has
    /// reach 0 and rests on ClipCentre.
    /// </summary>
    Vector3 OffsetFor(Vector3 centre)
    {
        var scale = _nullDragObj.LocalScale.X;
        var reach = Vector2.Max((_areaMapSize.Size * scale - _panelMap.ClipSize) / 2, Vector2.Zero);
        return new(Vector2.Clamp(-centre.AsVector2() * scale, ClipCentre - reach, ClipCentre + reach), 0);
    }

    /// <summary>
    /// Unlike OffsetFor, this weighs the other towns in as well, so the chosen town need not end up
    /// in the middle. Initialize uses it for the first view and PlayTweenPos for the end of a
    /// slide.
    /// </summary>
    Vector3 ViewOf(int townId)
    {
        var scale = _nullDragObj.LocalScale.X;
        Vector2 OnScreen(Vector3 place) => place.AsVector2() * scale + ClipCentre;
        var reach = Vector2.Max((_areaMapSize.Size * scale - _panelMap.ClipSize) / 2, Vector2.Zero);
        var town = OnScreen(_areaMapData.GetPosition(townId));
        // The town that the player comes for counts as much as three others.
        Vector2[] places = [town, town, .. _areaMapData.Icons.Select(icon => OnScreen(icon.Object.LocalPosition))];
        return new(ClipCentre - RestingView.Near(town, places, reach, ScreenCover.Visible(Object) - FrameEdges), 0);
    }

    public void PlayTweenPos(int townId)
    {
        (_slide.From, _slide.To) = (_nullDragObj.LocalPosition, ViewOf(townId));
        // A way of 500 units takes 1 second; the lower bound keeps the duration above zero when
        // the view is already there.
        _slide.Duration = Math.Max(Vector3.Distance(_slide.From, _slide.To) * SecondsPerUnit, 0.01f);
        _slide.ResetToStart();
        _slide.PlayForward();
        IsPlayingTween = true;
    }

    /// <summary>
    /// FocusTween waits for this flag to fall, and PanelV4Map counts the area as busy until then.
    /// </summary>
    void OnFinishedTween() => IsPlayingTween = false;

    public void OnSelectTown(int townId)
    {
        // A touch on an icon during a pinch belongs to the zoom and must not choose a town.
        if (_pinchZoom.IsPinchZoom())
            return;
        var map = V4MapManager.Instance!;
        var isOpen = _areaMapData.IsTownActive(townId);
        Sfx.Play(isOpen ? "SE_FIX" : "SE_TOUCH");
        // An open town is entered. A closed one brings in its digest, or gives no more than the
        // sound if the area has no such place.
        if (isOpen)
            map.ChangeSequence(V4MapManager.SequenceType.Town, townId);
        else if (_areaInfo.getPlace(townId) is { } place)
        {
            // Made at the first tap on a closed town and filled anew for each later one.
            _panelQuestDigest ??= PanelQuestDigest.Create(_nullQuestListPanel);
            _panelQuestDigest?.InitDigest(map.MapTexManager, place);
            _panelQuestDigest?.BringIn();
        }
    }

    /// <returns>Whether a town's digest was open.</returns>
    public bool CloseDigest()
    {
        // Covers both a digest that was not made yet and one that is not in view.
        if (_panelQuestDigest?.IsPanelIn() != true)
            return false;
        _panelQuestDigest.Close();
        return true;
    }

    public void PlayNextTownEffect()
    {
        _clearedQuest = DataManager.quest.lastPlayedQuest;
        // Without a next quest the state stays Max, so a flow that waits for IsPlayingEffect goes
        // on at once.
        if (_clearedQuest is null || V4MapManager.NextOnRoute(_clearedQuest.quest_id) is not { } next)
            return;
        (_fromTownId, _toTownId, _effectState) = (_clearedQuest.place_id, next.place_id, LoadWait);
    }

    protected override void OnFrame()
    {
        // The view follows before the state is judged, so in the frame where the walk ends Arrive
        // starts its slide from the figure's last place.
        if (_effectState == MapCharaMoving)
            UpdatePos(_areaMapData.Figure.Object.LocalPosition);
        _effectCounter -= Time.Delta;
        _effectState = _effectState switch
        {
            LoadWait when IsReady => CheckNextTownState(),
            MapCharaMoving when !_areaMapData.Figure.IsWalking => Arrive(),
            RouteEffect when _effectCounter <= 0 => PlayRouteEffect(),
            TownOpenEffectState.RouteOpenEffect when _effectCounter <= 0 => CheckNewGacha(),
            FocusTween when !IsPlayingTween => CheckNext(),
            ShowNext when _effectCounter <= 0 => Max,
            _ => _effectState,
        };
    }

    TownOpenEffectState CheckNextTownState()
    {
        // Taken away now, so that PlayNextEffect can bring the mark out at the end.
        if (FollowsMainQuest)
            _areaMapData.Icon(_toTownId)?.SetNextActive(false);
        // The route must run from the cleared town to the next; one stored the other way round
        // does not match. Without a walk, a main quest still gets the slide and any other ends
        // here.
        if (!V4MapManager.NextV4QuestPlaceEnableState && _areaInfo.routes.Find(route => route.from == _fromTownId && route.to == _toTownId) is { } route)
            return StartRouteOpenEffect(route);
        if (!FollowsMainQuest)
            return Max;
        PlayTweenPos(_toTownId);
        return FocusTween;
    }

    TownOpenEffectState StartRouteOpenEffect(daRouteInfo route)
    {
        _areaMapData.Icon(_fromTownId)?.SetSelectedEffectActive(false);
        _areaMapData.StartWalkingChara(route);
        return MapCharaMoving;
    }

    TownOpenEffectState Arrive()
    {
        PlayTweenPos(_toTownId);
        // The slide and the route's effect run side by side, and the state waits only for the
        // length of the effect.
        _effectCounter = _areaMapData.SetRouteEffect();
        return RouteEffect;
    }

    TownOpenEffectState PlayRouteEffect()
    {
        _areaMapData.SetTownOpenState(_toTownId, true);
        var effect = Resources.Instantiate<RouteOpenEffect>("2D/Prefab/Map/Effect_RouteOpen", _nullEffect)!;
        effect.StartEffect(existReward: false);
        effect.Object.Destroy(3);
        // The flow goes on after the animation's length, whatever delay the effect's object has
        // before it is destroyed.
        _effectCounter = effect.GetAnimationLength(existReward: false);
        return TownOpenEffectState.RouteOpenEffect;
    }

    TownOpenEffectState CheckNewGacha()
    {
        // A missing place and one whose gacha is 0 both skip the notice.
        if (_areaInfo.getPlace(_toTownId) is not { gacha: > 0 })
            return CheckNext();
        V4MapManager.Instance!.V4CommonContents.Dialog.Tell("可以前往新的酒場了。\n去相遇新的夥伴吧！", () => _effectState = CheckNext(), PanelCommonDialog.OpenNewBarTitlePrefab);
        return NewBarOpen;
    }

    TownOpenEffectState CheckNext()
    {
        if (!FollowsMainQuest)
            return Max;
        _areaMapData.Icon(_toTownId)?.PlayNextEffect();
        _effectCounter = NextMarkSeconds;
        return ShowNext;
    }
}

using System.Numerics;

namespace Veylorn;

/// <summary>The map of an area, which is dragged and pinched, and the walk to a town that has just opened.</summary>
public sealed class PanelV4AreaMap : Component
{
    public enum TownOpenEffectState { LoadWait, MapCharaMoving, RouteEffect, RouteOpenEffect, FocusTween, NewBarOpen, ShowNext, Max }

    const float SecondsPerUnit = 0.002f, NextMarkSeconds = 0.7f;

    static readonly Vector2 ClipCentre = new(0, 25), ClipMargin = new(50, 100);

    [Ui] SceneObject _nullDragObj, _nullEffect, _nullQuestListPanel;
    [Ui] DragHandle _dragObj;
    [Ui] PinchZoom _pinchZoom;
    [Ui] V4AreaMapData _areaMapData;
    [Ui] Widget _areaMapSize, _frame;
    [Ui] Panel _panelMap;
    [Ui] PositionTween _slide;

    daAreaInfo _areaInfo;
    PanelQuestDigest? _panelQuestDigest;
    TownOpenEffectState _effectState = TownOpenEffectState.Max;
    QuestDigest? _clearedQuest;
    int _fromTownId = -1, _toTownId = -1;

    public bool IsReady => _areaMapData.IsReady;
    public bool IsPlayingEffect => _effectState != TownOpenEffectState.Max;
    public bool IsPlayingTween { get; private set; }

    bool FollowsMainQuest => _clearedQuest?.type == QuestType.Main;

    public void Initialize(daAreaInfo area, int centerTownId)
    {
        _areaInfo = area;
        _areaMapData.Initialize(area, centerTownId, _nullDragObj);
        _areaMapSize.SetSize(area.sx, area.sy);
        foreach (var icon in _areaMapData.Icons)
            _pinchZoom.AddColliderObject(icon.Object);
        (_pinchZoom._nullScaleObject, _pinchZoom._transClip, _pinchZoom._panelClip) = (_nullDragObj, _nullDragObj, _panelMap);
        (_pinchZoom._dragObject, _pinchZoom._collider, _dragObj.Bounds) = (_dragObj, _areaMapSize.Get<Collider>(), _panelMap);
        var view = ScreenCover.Visible(Object) - ClipMargin;
        (_panelMap.ClipCenter, _panelMap.ClipSize) = (ClipCentre, view);
        _frame.SetSize((int)view.X + 12, (int)view.Y + 12);
        UpdatePos(_areaMapData.GetPosition(centerTownId));
    }

    void UpdatePos(Vector3 centre) => _nullDragObj.LocalPosition = OffsetFor(centre);

    Vector3 OffsetFor(Vector3 centre)
    {
        var scale = _nullDragObj.LocalScale.X;
        var reach = Vector2.Max((_areaMapSize.Size * scale - _panelMap.ClipSize) / 2, Vector2.Zero);
        return new(Vector2.Clamp(-centre.AsVector2() * scale, ClipCentre - reach, ClipCentre + reach), 0);
    }

    public void PlayTweenPos(int townId)
    {
        (_slide.From, _slide.To) = (_nullDragObj.LocalPosition, OffsetFor(_areaMapData.GetPosition(townId)));
        _slide.Duration = Math.Max(Vector3.Distance(_slide.From, _slide.To) * SecondsPerUnit, 0.01f);
        _slide.ResetToStart();
        _slide.PlayForward();
        IsPlayingTween = true;
    }

    void OnFinishedTween() => IsPlayingTween = false;

    public void OnSelectTown(int townId)
    {
        if (_pinchZoom.IsPinchZoom())
            return;
        var map = V4MapManager.Instance!;
        var isOpen = _areaMapData.IsTownActive(townId);
        SoundManager.GetSePlayer().PlaySE(isOpen ? "SE_FIX" : "SE_TOUCH");
        if (isOpen)
            map.ChangeSequence(V4MapManager.SequenceType.Town, townId);
        else if (_areaInfo.getPlace(townId) is { } place && (_panelQuestDigest ??= PanelQuestDigest.Create(_nullQuestListPanel)) is { } digest)
        {
            digest.InitDigest(map.MapTexManager, place);
            digest.BringIn();
        }
    }

    /// <returns>Whether a town's digest was open.</returns>
    public bool CloseDigest()
    {
        if (_panelQuestDigest?.IsPanelIn() != true)
            return false;
        _panelQuestDigest.Close();
        return true;
    }

    public void PlayNextTownEffect()
    {
        if ((_clearedQuest = DataManager.quest.lastPlayedQuest) is null || V4MapManager.NextOnRoute(_clearedQuest.quest_id) is not { } next)
            return;
        (_fromTownId, _toTownId) = (_clearedQuest.place_id, next.place_id);
        StartRoutine(LeadToTown());
    }

    Wait Until(TownOpenEffectState state, Wait wait)
    {
        _effectState = state;
        return wait;
    }

    IEnumerator LeadToTown()
    {
        yield return Until(TownOpenEffectState.LoadWait, Wait.For(() => IsReady));
        yield return CheckNextTownState();
        yield return CheckNext();
        _effectState = TownOpenEffectState.Max;
    }

    IEnumerator CheckNextTownState()
    {
        if (FollowsMainQuest)
            _areaMapData.Icon(_toTownId)?.SetNextActive(false);
        if (!V4MapManager.NextV4QuestPlaceEnableState && _areaInfo.routes.Find(route => route.from == _fromTownId && route.to == _toTownId) is { } route)
        {
            yield return StartRouteOpenEffect(route);
            yield return CheckNewGacha();
        }
        else if (FollowsMainQuest)
        {
            PlayTweenPos(_toTownId);
            yield return Until(TownOpenEffectState.FocusTween, Wait.For(() => !IsPlayingTween));
        }
    }

    IEnumerator StartRouteOpenEffect(daRouteInfo route)
    {
        _areaMapData.Icon(_fromTownId)?.SetSelectedEffectActive(false);
        _areaMapData.StartWalkingChara(route);
        _effectState = TownOpenEffectState.MapCharaMoving;
        for (var figure = _areaMapData.Figure; figure.IsWalking;)
        {
            UpdatePos(figure.Object.LocalPosition);
            yield return null;
        }
        UpdatePos(_areaMapData.GetPosition(_toTownId));
        yield return Until(TownOpenEffectState.RouteEffect, Wait.Seconds(_areaMapData.SetRouteEffect()));
        _areaMapData.SetTownOpenState(_toTownId, true);
        yield return Until(TownOpenEffectState.RouteOpenEffect, Wait.Seconds(PlayRouteEffect()));
    }

    /// <returns>How long it lasts, in seconds.</returns>
    float PlayRouteEffect()
    {
        var effect = Resources.Instantiate<RouteOpenEffect>("2D/Prefab/Map/Effect_RouteOpen", _nullEffect)!;
        effect.StartEffect(existReward: false);
        effect.Object.Destroy(3);
        return effect.GetAnimationLength(existReward: false);
    }

    IEnumerator CheckNewGacha()
    {
        if (_areaInfo.getPlace(_toTownId) is not { gacha: > 0 })
            yield break;
        var isRead = false;
        V4MapManager.Instance!.V4CommonContents.Dialog.Tell("可以前往新的酒場了。\n去相遇新的夥伴吧！", () => isRead = true, PanelCommonDialog.OpenNewBarTitlePrefab);
        yield return Until(TownOpenEffectState.NewBarOpen, Wait.For(() => isRead));
    }

    IEnumerator CheckNext()
    {
        if (!FollowsMainQuest)
            yield break;
        _areaMapData.Icon(_toTownId)?.PlayNextEffect();
        yield return Until(TownOpenEffectState.ShowNext, Wait.Seconds(NextMarkSeconds));
    }
}

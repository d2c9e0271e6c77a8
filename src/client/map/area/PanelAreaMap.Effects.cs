/*
 * Runs the sequence after a point is chosen or a route completed, one step at a time through
 * _effectState. ExecTarget or Walk starts it, StepEffect advances it, and FollowPath moves party
 * and view while the path opens. _setRouteOpenEffect decides how a walk ends: at a point, with its
 * logo and then a treasure or battle, or at the route's end, with the opening effect and perhaps a
 * reward. EndEffects closes the sequence and clears the selection.
 */
using System.Numerics;

namespace Veylorn;

// The party walks to a point or to the end of its route; the point says what waits there, or the route opens.
public sealed partial class PanelAreaMap
{
    public enum EffectState { CharaMoving, TargetEffect, TargetInfo, RouteEffect, RouteOpenEffect, MoveFocus, NewBarOpen, RouteReward, CheckTown, Max }

    const float RouteGlowSeconds = 0.5f, OpenEffectLife = 3;

    /// <summary>The share of its distance to the walking party that the view makes up in a second.</summary>
    const float FollowRate = 2.5f;

    /// <summary>By the kind of step.</summary>
    static readonly string[] TargetInfoTexes = ["Main_MapArea_Logo02_03", "Main_MapArea_Logo02_01", "Main_MapArea_Logo02_02"];

    [Ui] ClipPlayer _nullEffectEvent;
    [Ui] Sprite _eventEffectSprite;

    EffectState _effectState = EffectState.Max;
    /// <summary>
    /// Counts down through the route effects but up while the view slides to a focus, so each start
    /// has to set it.
    /// </summary>
    float _counter;
    bool _bInformNewGacha;

    /// <summary>Plays the chosen point.</summary>
    public void ExecTarget()
    {
        if (!_currentTarget)
            return;
        var point = _currentTarget;
        var path = point.GetPath();
        point.SetState(TargetIcon.TargetState.Done);
        SetPartyPlace(path.GetFromID(), path.GetToID());
        // FollowPath would otherwise take the end of this walk for the end of the route.
        _setRouteOpenEffect = false;
        // A point past the open part has to be walked to. One within it was reached before, so the
        // party is put there and the point's effect starts at once.
        if (point.GetRatio() > path.GetOpenPathRatio())
        {
            Walk(path, point.GetRatio());
            return;
        }
        PutParty(OnRoad(path, path.GetPositionOnPath(point.GetRatio())));
        (_state, _effectState) = (AreaMapState.PlayingEffects, EffectState.TargetEffect);
    }

    void Walk(MapPath path, float ratio)
    {
        // FollowPath moves the view every frame, so a drag still running must not compete with it.
        _dragObj.Stop();
        path.SetOpenPathRatio(ratio, animate: true);
        _charaIcon.AnimateCharacter();
        (_state, _effectState) = (AreaMapState.PlayingEffects, EffectState.CharaMoving);
    }

    void StepEffect()
    {
        // A case whose condition fails does nothing this frame and is tried again on the next.
        switch (_effectState)
        {
            case EffectState.CharaMoving when _currentTarget:
                FollowPath(_currentTarget.GetPath());
                break;
            case EffectState.TargetEffect:
                Sfx.Play("SE_MAP_POINT");
                // A negative type falls back to the first logo instead of indexing before the
                // array.
                _eventEffectSprite.SpriteName = TargetInfoTexes[Math.Max((int)GetTargetType(), 0)];
                (_nullEffectEvent.Object.Active, _effectState) = (true, EffectState.TargetInfo);
                break;
            case EffectState.TargetInfo when !_nullEffectEvent.IsPlaying():
                (_nullEffectEvent.Object.Active, _effectState) = (false, EffectState.Max);
                // _effectState is already Max, so nothing advances while the treasure request is
                // on its way.
                if (GetTargetType() == RouteStepType.Treasure)
                    RequestTreasure();
                else
                    _state = AreaMapState.SelectBattleTarget;
                break;
            case EffectState.RouteEffect when (_counter -= Time.Delta) <= 0:
                ShowRouteOpenEffect();
                break;
            // _openLandmark is still set only if the place has a reward; without one the sequence
            // skips to CheckTown.
            case EffectState.RouteOpenEffect when (_counter -= Time.Delta) <= 0:
                (_setRouteOpenEffect, _setRouteOpenReward) = (false, _openLandmark);
                (_state, _effectState) = _openLandmark ? (AreaMapState.RouteRewardGet, EffectState.RouteReward) : (AreaMapState.CheckInfo, EffectState.CheckTown);
                break;
            case EffectState.MoveFocus:
                UpdateFocus();
                break;
            case EffectState.CheckTown when _bInformNewGacha:
                // NewBarOpen has no case of its own: the sequence waits until the dialog calls
                // EndEffects.
                _effectState = EffectState.NewBarOpen;
                _commonDialog.Tell("可以去新酒館了。\n尋找與新夥伴的邂逅吧！", EndEffects, PanelCommonDialog.OpenNewBarTitlePrefab);
                break;
            case EffectState.CheckTown:
                EndEffects();
                break;
        }
    }

    void EndEffects()
    {
        _state = AreaMapState.Max;
        ClearSelectedState();
    }

    void FollowPath(MapPath path)
    {
        PutParty(OnRoad(path, path.GetCurrentEdgePos()));
        _charaIcon.SetCharaDirection(path.GetFromPos().X < path.GetToPos().X ? 1 : -1);
        // Each frame covers a share of the remaining distance, so the view slows as it nears the
        // party: 0.1 seconds cover a quarter. The cap at 1 keeps a long frame from overshooting.
        AdjustMapPos(Vector3.Lerp(ViewCentre, WithinPicture(_charaIcon.GetLocalPosition()), Math.Min(FollowRate * Time.Delta, 1)));
        if (path.IsAnimating())
            return;
        if (!_setRouteOpenEffect)
        {
            _effectState = EffectState.TargetEffect;
            return;
        }
        SetPartyPlace(path.GetToID());
        OpenEndOf(path);
        // The list is copied because the loop removes points from _targetList.
        foreach (var point in PointsOn(path).ToList())
        {
            point.DestroyItem();
            _targetList.Remove(point);
        }
        path.SetOpenEffect();
        (_currentTarget, _counter, _effectState) = (null, RouteGlowSeconds, EffectState.RouteEffect);
    }

    void OpenEndOf(MapPath path)
    {
        _openLandmark = GetLandmarkIcon(path.GetToID());
        _openLandmark?.SetState(LandmarkIcon.OpenState.Open);
    }

    void ShowRouteOpenEffect()
    {
        var reward = GetPlaceReward();
        _openLandmark?.HideReward();
        // Clearing the landmark tells the RouteOpenEffect step that there is nothing to hand over.
        if (reward is null)
            _openLandmark = null;
        var effect = Resources.Instantiate<RouteOpenEffect>("2D/Prefab/Map/Effect_RouteOpen", _nullEffect)!;
        if (reward is not null)
            effect.SetReward(MapTexManager, reward.type, reward.id, reward.val);
        effect.StartEffect(reward is not null);
        effect.Object.Destroy(OpenEffectLife);
        (_counter, _effectState) = (effect.GetAnimationLength(reward is not null), EffectState.RouteOpenEffect);
    }

    void RequestTreasure()
    {
        var quest = GetSelectedQuest()!;
        DataManager.map.lastRouteTreasure = null;
        MapCommonUtil.Request(answer => DataManager.accessor.getTreasure(answer, quest.type, quest.quest_id), result =>
        {
            // The panel may have been destroyed before the answer came.
            if (this.IsDestroyedWithAssert())
                return;
            // An OK without an item counts as failure too: the target is taken back, the party
            // returns and the sequence ends.
            if (result == DP_RESULT.OK && GetEarnedItem() is not null)
            {
                (_state, _setRouteOpenEffect) = (AreaMapState.TreasureGet, true);
                DataManager.quest.updateMap();
                return;
            }
            TakeBackTarget();
            RestoreCharaPos();
            EndEffects();
        });
    }

    /// <summary>After a treasure the route's next point waits, or the route is complete.</summary>
    void EnableNextTarget()
    {
        var (route, path) = (_currentTarget!.GetRouteInfo()!, _currentTarget.GetPath());
        // A route without steps is complete as soon as it is enabled; others also need every step
        // played.
        var isComplete = route.enable && (route.steps == 0 || route.stepNow == route.steps);
        // CheckRouteOpen itself requires _setRouteOpenEffect, which RequestTreasure has set, so
        // the old value must survive until this call.
        _setRouteOpenEffect = isComplete && CheckRouteOpen(route);
        if (_setRouteOpenEffect)
            Walk(path, 1);
        else if (isComplete)
        {
            OpenEndOf(path);
            // Complete, but not to be presented as newly opened: the place and path open without a
            // walk.
            path.SetOpenPathRatio(1, animate: false);
        }
        else
            foreach (var point in PointsOn(path))
                point.SetState(StateOfStep(point.GetIndex(), route.stepNow));
    }
}

/*
 * Shows one area and turns taps on its places and route points into a state, which the scene reads
 * through the getters and ends with ClearSelectedState. CreateAreaMap sets up the area and asks
 * for its picture; OnFrame polls for that picture, ends the transition when it arrives, and only
 * then advances the opening effects. Taps on places and points count only in the Update state, so
 * one selection must be cleared before another can begin. DestroyMapItems empties the panel, after
 * which CreateAreaMap builds afresh.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>
/// An area of the first map: its places, the routes between them with their points, and the party. It says what the player chose by
/// its state; the scene acts on it.
/// </summary>
public sealed partial class PanelAreaMap : Component
{
    public enum AreaMapState { PlayingEffects, Update, SelectLandmark, CardNumOver, CheckAP, SelectItem, SelectBattleTarget, TreasureGet, RouteRewardGet, CheckInfo, Max }

    /// <summary>A quest or a treasure was just played, so the route on which it lies may open.</summary>
    public static bool _setRouteOpenEffect = true;

    /// <summary>The reward of a place that has just opened is still to be shown.</summary>
    public static bool _setRouteOpenReward;

    [Ui] Picture _mapTex;
    [Ui] Label _areaName;
    [Ui] SceneObject _nullAreaName, _mapDragRoot, _rootPath, _rootLandmark, _rootMapItems, _nullEffect, _nullTouchBlock;
    [Ui] CharaIcon _charaIcon;
    [Ui] DragHandle _dragObj;
    [Ui] Collider _mapCollider;

    readonly ScreenDialog _commonDialog;
    readonly List<LandmarkIcon> _landmarkList = [];
    readonly List<MapPath> _pathList = [];
    readonly List<TargetIcon> _targetList = [];
    daAreaInfo? _areaInfo;
    PanelQuestDigest? _digestPanel;
    PanelCommonDialog? _presentFullDialog;
    LandmarkIcon? _openLandmark;
    TargetIcon? _currentTarget;
    AreaMapState _state = AreaMapState.Max;
    int _areaID = -1, _selectedTownID = -1;
    bool _isLoadingTexture;

    public PanelAreaMap() => _commonDialog = new(this);

    MapTextureManager MapTexManager { get => field ??= MapTextureManager.Find()!; }

    public AreaMapState GetCurrentState() => _state;
    public bool IsLoadingTexture() => _isLoadingTexture;
    public int GetSelectedLandmark() => _selectedTownID;
    public QuestDigest? GetSelectedQuest() => _currentTarget?.GetRouteInfo()?.getQuest();
    public RouteStepType GetTargetType() => _currentTarget?.GetTargetType() ?? RouteStepType.None;
    public ItemDetail? GetEarnedItem() => DataManager.map.lastRouteTreasure;
    public daPlaceReward? GetPlaceReward() => _openLandmark?.GetPlaceInfo().place_reward;
    public SceneObject? GetActiveTargetIcon() => _targetList.Find(point => point.GetState() == TargetIcon.TargetState.Active)?.Object;
    public LandmarkIcon? GetLandmarkIcon(int placeId) => _landmarkList.Find(landmark => landmark.GetID() == placeId);
    public bool IsDigestPanelIn() => _digestPanel?.IsPanelIn() == true;
    public bool IsPresentFullDialogOpen() => _presentFullDialog || _commonDialog.IsOpen;

    public void BringIn() => Object.Active = true;
    public void Dismiss() => Object.Active = false;
    public void HideAreaName(bool hide) => _nullAreaName.Active = !hide;
    public void DismissDigestPanel() => _digestPanel?.Dismiss();
    public void SelectItem() => _state = AreaMapState.SelectItem;

    /// <summary>Vortices open only on the newer maps, so there is none to put up again here.</summary>
    public void RecreateUzuIcon() { }

    public void SetTotalWarEventEffect(bool enable)
    {
        if (_areaID == SeqMap._totalWarAreaID)
            GetLandmarkIcon(SeqMap._totalWarTownID)?.SetEventEffect(enable);
    }

    /// <summary>For the area that stands already, only the party is placed again.</summary>
    public void CreateAreaMap(int id)
    {
        BringIn();
        DismissDigestPanel();
        if (DataManager.map.getAreaInfo(id) is not { } area)
        {
            // Even an unknown area has to end the transition, and Update leaves the panel open to
            // taps.
            DebugUtils.LogError($"There is no area {id}");
            SequenceManager.FinishTransition();
            _state = AreaMapState.Update;
            return;
        }
        _areaInfo = area;
        _dragObj.Enabled = !SequenceManager.IsTutorial();
        // The same picture is kept and the transition ends at once; with another one, OnFrame ends
        // it when the load is done.
        _isLoadingTexture = _mapTex.Texture?.Name != area.tex;
        if (_isLoadingTexture)
            MapTexManager.LoadAreaMapTex(area.tex);
        else
            SequenceManager.FinishTransition();

        // An area that already stands isn't built again. In the raid towns the party is not moved,
        // here as in SelectTown.
        if (id != _areaID)
            Build(area);
        else if (!SeqMap.isRaidTown && !SeqMap.isNewRaidTown)
            RestoreCharaPos();
    }

    public void DestroyMapItems()
    {
        Dismiss();
        DismissDigestPanel();
        _digestPanel?.DestroyItems();
        // Without a texture the name compared in CreateAreaMap can't match, so the picture is
        // asked for again; the area id of -1 set below likewise forces a new build.
        _mapTex.Texture = null;
        RemovePieces();
        (_selectedTownID, _areaID, _state, _effectState) = (-1, -1, AreaMapState.Max, EffectState.Max);
    }

    protected override void OnFrame()
    {
        // The flag drops as the picture arrives, so the transition is ended once per load.
        if (_isLoadingTexture && MapTexManager.GetAreaMapTex() is { } picture)
        {
            (_mapTex.Texture, _isLoadingTexture) = (picture, false);
            SequenceManager.FinishTransition();
        }
        // The window may have changed its shape.
        AdjustMapPos(ViewCentre);
        // Set before StepEffect runs, so a change of state made there shows in the block on the
        // next frame.
        _nullTouchBlock.Active = _state is AreaMapState.PlayingEffects or AreaMapState.TreasureGet || _effectState != EffectState.Max;
        if (!_isLoadingTexture)
            StepEffect();
    }

    public void SelectTown(LandmarkIcon landmark)
    {
        // Cleared even when the tap is then refused, so an earlier choice doesn't outlive a tap on
        // a place.
        DataManager.Uzu.MapSelectedUzuId = DataManager.Uzu.MapSelectedScheduleId = DataManager.Uzu.MapSelectedAreaId = -1;
        if (_state != AreaMapState.Update || !CoverEventGate.Admits(_commonDialog))
            return;
        // A glance leaves the state at Update, so the player can go on tapping; only an open place
        // becomes a selection.
        if (landmark.GetState() == LandmarkIcon.OpenState.InfoOnly)
        {
            _digestPanel ??= PanelQuestDigest.Create(World.Find("Null_QuestDigest") ?? Object);
            _digestPanel?.InitDigest(MapTexManager, landmark.GetPlaceInfo());
            _digestPanel?.BringIn();
        }
        else if (landmark.GetState() == LandmarkIcon.OpenState.Open)
        {
            (_state, _selectedTownID, _setRouteOpenEffect) = (AreaMapState.SelectLandmark, landmark.GetID(), false);
            if (!SeqMap.isRaidTown && !SeqMap.isNewRaidTown)
                SetPartyPlace(_selectedTownID);
        }
    }

    /// <summary>The point has switched its own touches off.</summary>
    public void SelectTarget(TargetIcon target)
    {
        if (_state != AreaMapState.Update || !CoverEventGate.Admits(_commonDialog))
        {
            // A refused point must get its touches back here, or it could not be tapped again.
            target.EnableCollider(true);
            return;
        }
        DismissDigestPanel();
        _currentTarget = target;
        // Only more cards than the limit stop the player: with a cardMax of 100, 100 cards pass
        // and 101 give CardNumOver. Without player data or a card list the test is false and play
        // goes on. This comes first, so it stops a treasure too, while a treasure skips the
        // present box and AP checks.
        if (DataManager.user.player is { } player && player.card?.Length > player.cardMax)
            _state = AreaMapState.CardNumOver;
        else if (target.GetTargetType() == RouteStepType.Treasure)
            ExecTarget();
        else if (CoverEventGate.IsPresentBoxTight)
            _presentFullDialog = CoverEventGate.WarnOfPresentBox(_commonDialog, goOn =>
            {
                (_presentFullDialog, _currentTarget, _state) = (null, goOn ? target : null, goOn ? AreaMapState.CheckAP : _state);
                // Declining forgets the target and gives the point its touches back; going on
                // leaves them off for the AP check.
                target.EnableCollider(!goOn);
            });
        else
            _state = AreaMapState.CheckAP;
    }

    /// <summary>The end of a selection, or of what the scene showed for this panel.</summary>
    public void ClearSelectedState()
    {
        PanelMissionBase._selectedQuestMission = _selectedTownID = -1;
        // When a relogin check is due the map sequence starts over, but not while a route opening
        // or a place's reward is still pending.
        if (SeqMap._checkReloginAfter && !_setRouteOpenEffect && !_setRouteOpenReward)
        {
            (_state, _effectState) = (AreaMapState.Max, EffectState.Max);
            SequenceManager.ChangeSequence("Map");
            return;
        }
        DataManager.quest.updateMap();
        switch (_state)
        {
            case AreaMapState.CardNumOver or AreaMapState.SelectItem:
                // The point switched its touches off when it was tapped, and has to take them
                // again.
                _currentTarget?.EnableCollider(true);
                break;
            case AreaMapState.RouteRewardGet:
                (_setRouteOpenReward, _openLandmark) = (false, null);
                (_state, _effectState) = (AreaMapState.CheckInfo, EffectState.CheckTown);
                break;
            case AreaMapState.TreasureGet:
                EnableNextTarget();
                break;
            case AreaMapState.SelectBattleTarget:
                TakeBackTarget();
                break;
        }
        // A flag still up keeps the state and the target as they are. After RouteRewardGet the
        // reward flag is already down, and the next test spares CheckInfo, so that check goes on
        // instead of ending in Update.
        if (_setRouteOpenEffect || _setRouteOpenReward)
            return;
        if (_state != AreaMapState.CheckInfo)
            (_state, _effectState) = (AreaMapState.Update, EffectState.Max);
        _currentTarget = null;
    }

    /// <summary>The point was not played after all: it waits again, and the party is back before it.</summary>
    void TakeBackTarget()
    {
        if (!_currentTarget)
            return;
        var point = _currentTarget;
        var path = point.GetPath();
        point.SetState(TargetIcon.TargetState.Active);
        point.EnableCollider(true);
        // A route not yet fully open is drawn back to the point before this one, or to its start:
        // with points at 0.3 and 0.6, taking back the second gives 0.3 and the first gives 0. This
        // relies on the list holding a route's points in ascending order.
        if (path.GetOpenPathRatio() < 1)
            path.SetOpenPathRatio(PointsOn(path).LastOrDefault(other => other.GetIndex() < point.GetIndex())?.GetRatio() ?? 0, animate: false);
        SetPartyPlace(path.GetFromID(), path.GetToID());
    }

    IEnumerable<TargetIcon> PointsOn(MapPath path) => _targetList.Where(point => point.GetPath() == path);

    static Vector3 Flat(Vector3 point) => point with { Z = 0 };
}

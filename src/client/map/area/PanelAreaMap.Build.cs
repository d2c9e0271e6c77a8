/*
 * Rebuilds the map for an area: clears the old pieces, adds a landmark for each visible place,
 * lays the routes between them with their points, and puts the party back. The order matters,
 * since routes look up landmarks and the party looks up routes. If the last quest has just
 * completed a route, AddPath first shows it as it was before and sets _currentTarget; Build then
 * starts the walk along the rest. Other routes appear in their present state without movement.
 */
namespace Veylorn;

// Puts up the places, the routes and their points.
public sealed partial class PanelAreaMap
{
    /// <summary>A secret lottery, which is on the map only once something leads there.</summary>
    const int _spLotteryAreaId = 4, _spLotteryPlaceId = 9;

    void Build(daAreaInfo area)
    {
        RemovePieces();
        (_areaID, _areaName.Text, _state) = (area.areaId, area.name, AreaMapState.Update);
        (_lastFromId, _lastToId) = SeqMap.LoadPartyPlace(_areaID);
        _mapTex.SetSize(area.sx, area.sy);
        _mapCollider.Size = new(area.sx, area.sy, 1);

        var goals = Goals();
        foreach (var place in area.places.Where(place => !IsHidden(area, place)))
            AddLandmark(place, goals.Contains(place.placeId));
        // A route needs landmarks at both ends, so one that leads to a hidden place is left out.
        foreach (var route in area.routes.Where(route => GetLandmarkIcon(route.from) && GetLandmarkIcon(route.to)))
            AddPath(route);
        RestoreCharaPos();

        if (_currentTarget)
        {
            // This follows RestoreCharaPos because it replaces any state set there, such as a
            // slide to a focus.
            Walk(_currentTarget.GetPath(), 1);
            return;
        }
        // The place's reward was a character, whose scene has come between.
        if (_setRouteOpenReward)
        {
            CheckNewGachaOpen();
            (_state, _effectState) = (AreaMapState.CheckInfo, EffectState.CheckTown);
        }
        _setRouteOpenEffect = _setRouteOpenReward = false;
    }

    void RemovePieces()
    {
        // Points and landmarks clean up while their objects still exist; the "next" marks sit
        // under another root and would outlive the landmarks.
        _targetList.ForEach(point => point.DestroyItem());
        _landmarkList.ForEach(landmark => landmark.DestroyIcon());
        foreach (var piece in _landmarkList.Concat<Component>(_pathList))
            piece.Object.DestroyNow();
        _targetList.Clear();
        _landmarkList.Clear();
        _pathList.Clear();
        (_currentTarget, _openLandmark) = (null, null);
    }

    /// <summary>The places that get the mark "next": those of the event's story, or else that of the main story.</summary>
    List<int> Goals()
    {
        var quests = DataManager.quest;
        // Event quests count only in these event areas, and only with at least two chapters, kind
        // 0 and a place in this area.
        List<int> goals = !SeqMap.isCoverOrMopupEventArea ? [] :
        [
            .. quests.getAllQuest(QuestType.Event).Select(current => quests.findDigest(current.id))
                .Where(quest => quest is { chapter_cnt: >= 2, kind: 0 } && quest.area_id == _areaID).Select(quest => quest!.place_id),
        ];
        var showsMain = !SequenceManager.IsTutorial() || TutorialManager._tutorialStep >= TutorialManager.TutorialStep.TownEvent_HelperActive;
        // The main story steps in when no event goal was found. A route quest marks the place it
        // leads to.
        if (goals.Count == 0 && showsMain && quests.nextMainQuest is { } next && next.area_id == _areaID)
            goals.Add(next.isRouteQuest ? next.to : next.place_id);
        return goals;
    }

    /// <summary>
    /// The lottery is hidden while it is disabled and no event route starts or ends there.
    /// </summary>
    static bool IsHidden(daAreaInfo area, daPlaceInfo place) => place is { areaId: _spLotteryAreaId, placeId: _spLotteryPlaceId, enable: false }
        && !area.routes.Exists(route => route.events && (route.from == place.placeId || route.to == place.placeId));

    void AddLandmark(daPlaceInfo place, bool isGoal)
    {
        var landmark = Resources.Instantiate<LandmarkIcon>(LandmarkIcon.TemplatePath, _rootLandmark)!;
        (landmark.Object.Name, landmark.Object.LocalPosition) = ($"Landmark_{place.placeId}", Flat(place.getPos()));
        landmark.Initialize(Object, place, null, LandmarkIcon.InvalidUzuId, LandmarkIcon.InvalidScheduleId);
        // The mark copies its position from the landmark, so this waits until that is placed and
        // initialized.
        landmark.SetNextIcon(isGoal, _rootMapItems);
        // Initialize hides the reward, so it is shown afterwards, and just for places not yet
        // enabled.
        if (!place.enable)
            ShowReward(landmark);
        landmark.SetEventEffect(!SequenceManager.IsTutorial() && HasEvent(place));
        _landmarkList.Add(landmark);
    }

    void ShowReward(LandmarkIcon? landmark)
    {
        if (landmark?.GetPlaceInfo().place_reward is { } reward)
            landmark.SetReward(MapTexManager, reward.type, reward.id, reward.val);
    }

    /// <summary>
    /// Casinos depend on their opening alone. The total war place lights up for open requests or a
    /// pending war before it expires; if that fails, it falls through to the quest check like an
    /// ordinary place.
    /// </summary>
    static bool HasEvent(daPlaceInfo place) => (place.areaId, place.placeId) switch
    {
        (SeqMap._casinoAreaID, SeqMap._casinoTownID) => DataManager.casino.isCasinoOpen(CasinoType.Normal),
        (SeqMap._prisonCasinoAreaID, SeqMap._prisonCasinoTownID) => DataManager.casino.isCasinoOpen(CasinoType.Preson),
        (SeqMap._totalWarAreaID, SeqMap._totalWarTownID) when DataManager.gameinfo.totalWar?.isOpen() == true
            && DataManager.totalwar.data is { } war && (war.request_cnt > 0 || war.pending) && war.expired_at > DataManager.getServerTime() => true,
        _ => (place.getQuests() ?? []).Any(quest => quest is { type: QuestType.Other, isTimeExecutable: true }
            || SeqMap.isCoverOrMopupEventArea && quest.ShowTouhaEventIcon(DataManager.cover.point?.point0 ?? 0)),
    };

    void AddPath(daRouteInfo route)
    {
        var path = Resources.Instantiate<MapPath>("2D/Prefab/Map/MapPath", _rootPath)!;
        path.Object.Name = $"Path_{route.from}_{route.to}";
        path.Initialize(route);
        _pathList.Add(path);

        var ratio = route.enable ? 1f : 0;
        // Event routes show their points whenever the map is built, and an enabled one stays at 1
        // however few steps are played. Another route gets points only if it was just completed
        // and no target is chosen yet.
        if (route.events)
            ratio = Math.Max(ratio, AddPoints(route, path, route.steps, route.stepNow));
        else if (route.enable && !_currentTarget && CheckRouteOpen(route) && DataManager.quest.lastPlayedQuest is { stepMax: >= 1 and var steps })
        {
            // As it was before the last step: the party is still on its way, and the place closed.
            ratio = AddPoints(null, path, steps, steps);
            // All steps count as played, so the last point is where the party starts its final
            // stretch.
            _currentTarget = _targetList[^1];
            (_lastFromId, _lastToId) = (route.from, route.to);
            GetLandmarkIcon(route.to)?.SetState(LandmarkIcon.OpenState.InfoOnly);
            ShowReward(GetLandmarkIcon(route.to));
        }
        path.SetOpenPathRatio(ratio, animate: false);
    }

    /// <returns>How far along the path the last played one lies.</returns>
    float AddPoints(daRouteInfo? route, MapPath path, int count, int played)
    {
        for (var i = 0; i < count; i++)
        {
            var point = Resources.Instantiate<TargetIcon>("2D/Prefab/Map/TargetIcon", _rootMapItems)!;
            point.Object.Name = $"TargetIcon_{path.GetFromID()}_{path.GetToID()}_{i}";
            // Points divide the path evenly and keep off its ends: three of them lie at 0.25, 0.5
            // and 0.75.
            point.Initialize(Object, route, path, (i + 1f) / (count + 1), i, StateOfStep(i, played));
            _targetList.Add(point);
        }
        // Matches the position of the last played point: two played of three give 0.5. None played
        // gives 0.
        return Math.Min(played, count) / (count + 1f);
    }

    /// <summary>
    /// With one of three played the states are Done, Active, Waiting. Once all are played, no point
    /// is Active.
    /// </summary>
    static TargetIcon.TargetState StateOfStep(int index, int played) =>
        index < played ? TargetIcon.TargetState.Done : index == played ? TargetIcon.TargetState.Active : TargetIcon.TargetState.Waiting;

    /// <summary>The last quest has completed this route, and the player hasn't seen it open yet.</summary>
    bool CheckRouteOpen(daRouteInfo route)
    {
        var opens = SeqMap._currentTownID < 0 && DataManager.quest.isRouteOpenQuest && _setRouteOpenEffect
            && DataManager.quest.lastPlayedQuest is { } played && (played.area_id, played.from, played.to) == (route.areaId, route.from, route.to);
        // The check also has an effect: a match may set the flag for the new tavern message.
        if (opens)
            CheckNewGachaOpen();
        return opens;
    }

    /// <summary>
    /// A flag once set stays set here; a missing quest, area or place counts as no gacha.
    /// </summary>
    void CheckNewGachaOpen() => _bInformNewGacha |= !SequenceManager.IsTutorial()
        && DataManager.quest.lastPlayedQuest is { } played && DataManager.map.getAreaInfo(played.area_id)?.getPlace(played.to)?.gacha > 0;
}

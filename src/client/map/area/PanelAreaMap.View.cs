using System.Numerics;

namespace Veylorn;

// Where the party stands, and which part of the picture is seen.
public sealed partial class PanelAreaMap
{
    const float _slideTime = 1;

    /// <summary>So the party doesn't hide where it is, and on a road uphill isn't hidden by the next point. A ship needs more room: most of its places have one, too.</summary>
    Vector3 Beside => new(_areaInfo?.chara == (int)CharaIcon.CharaType.Ship ? 90 : 54, -8, 0);

    /// <summary>So far from a place the party has come back to the road.</summary>
    const float BackOnRoad = 50;

    /// <summary>The party is at the first place, or with the second on the way between them.</summary>
    int _lastFromId = -1, _lastToId = -1;

    Vector3? _focusPosition;
    Vector3 _startPosition;

    Vector3 ViewCentre => -_mapDragRoot.LocalPosition;

    /// <summary>The view slides there when the area is shown next.</summary>
    public void SetFocus(Vector3 focus_pos) => _focusPosition = focus_pos;

    void SetPartyPlace(int from, int to = -1)
    {
        (_lastFromId, _lastToId) = (from, to);
        SeqMap.SavePartyPlace(_areaID, from, to);
    }

    void RestoreCharaPos()
    {
        var area = _areaInfo!;
        var path = _pathList.Find(path => path.isMatch(_lastFromId, _lastToId));
        if (path?.GetOpenPathRatio() > 0)
        {
            PutParty(OnRoad(path, path.GetCurrentEdgePos()));
            _charaIcon.SetCharaDirection(path.GetCurrentEdgePos().X < path.GetToPos().X ? 1 : -1);
        }
        else
        {
            // Wherever the stored place leads nowhere, the party waits at the area's first open one.
            var place = area.getPlace(_lastFromId) is { enable: true } stored ? stored : area.places.OrderBy(other => !other.enable).ThenBy(other => other.placeId).FirstOrDefault();
            if (place is null)
                return;
            (_lastFromId, _lastToId) = (place.placeId, place.placeId == _lastFromId && path ? _lastToId : -1);
            PutParty(place.getPos() + Beside);
            _charaIcon.SetCharaDirection(-1);
        }
        SetPartyPlace(_lastFromId, _lastToId);

        _dragObj.Stop();
        if (_focusPosition is not { } focus)
            AdjustMapPos(RestNear(_charaIcon.GetLocalPosition()));
        else
            (_startPosition, _focusPosition, _counter, _state, _effectState) = (ViewCentre, RestNear(focus), 0, AreaMapState.PlayingEffects, EffectState.MoveFocus);
    }

    void PutParty(Vector3 at) => _charaIcon.SetCharacter((CharaIcon.CharaType)_areaInfo!.chara, Flat(at));

    Vector3 OnRoad(MapPath path, Vector3 at)
    {
        var (from, to) = (path.GetFromPos(), path.GetToPos());
        var isUphill = to.Y - from.Y > Math.Abs(to.X - from.X);
        var toPlace = Math.Min(Vector3.Distance(at, Flat(from)), Vector3.Distance(at, Flat(to)));
        return at + Beside * (isUphill ? 1 : Math.Max(1 - toPlace / BackOnRoad, 0));
    }

    void UpdateFocus()
    {
        _counter += Time.Delta;
        AdjustMapPos(Vector3.Lerp(_startPosition, _focusPosition ?? _startPosition, Math.Min(_counter / _slideTime, 1)));
        if (_counter >= _slideTime)
            (_focusPosition, _state, _effectState) = (null, AreaMapState.Update, EffectState.Max);
    }

    void AdjustMapPos(Vector3 centre)
    {
        var reach = Reach;
        _dragObj.Area = new(-reach.X, -reach.Y, reach.X, reach.Y);
        _mapDragRoot.LocalPosition = -WithinPicture(centre);
    }

    Vector3 RestNear(Vector3 centre) =>
        new(RestingView.Near(centre.AsVector2(), PointsOf(_landmarkList), Reach, ScreenCover.Visible(Object), PointsOf(_landmarkList.Where(static place => place.IsNextMainPlace()))), 0);

    static Vector2[] PointsOf(IEnumerable<LandmarkIcon> places) => [.. places.Select(static place => place.Object.LocalPosition.AsVector2())];

    /// <summary>How far the view may leave the picture's middle without passing an edge.</summary>
    Vector2 Reach => Vector2.Max((_mapTex.Size - ScreenCover.Visible(Object)) / 2, Vector2.Zero);

    Vector3 WithinPicture(Vector3 centre) => new(Vector2.Clamp(centre.AsVector2(), -Reach, Reach), 0);
}

/*
 * Shows one step of a route as a button on a circle, and reports a tap to its parent. Initialize
 * must come first: it sets the path, the position and the look, then SetState decides what can be
 * seen and touched. Going from Active to Done plays a clip, and OnFrame hides the button when it
 * ends. The circle is a separate object that stays visible and is destroyed along with the icon.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>One step of the quest that lies on a route: a chapter, a battle or a treasure.</summary>
public sealed class TargetIcon : Component
{
    public enum TargetState { Active, Waiting, Disabled, Done, Max }

    const string DoneClip = "Done";

    static readonly Color _txtColBonus = new(1, 0.5f, 0.5f), Grey = new(0.5f, 0.5f, 0.5f);
    static readonly Vector3 _disabledSize = new(0.5f, 0.5f, 1);

    [Ui] Button _button;
    [Ui] Collider _collider;
    [Ui] Sprite _baseIcon, _typeIcon, _marker;
    [Ui] SceneObject _targetInfo;
    [Ui] Label _apLabel;
    [Ui] ClipPlayer _animation;

    SceneObject? _parentObj;
    MapPath _myPath;
    daRouteInfo? _myRoute;
    Sprite? _circle;
    float _ratio;
    int _myIndex;
    RouteStepType _targetType = RouteStepType.None;
    /// <summary>
    /// Max until the first SetState, so a point created as Done skips the clip.
    /// </summary>
    TargetState _state = TargetState.Max;
    bool _isAnimating;

    public daRouteInfo? GetRouteInfo() => _myRoute;
    public MapPath GetPath() => _myPath;
    public float GetRatio() => _ratio;
    public TargetState GetState() => _state;
    public RouteStepType GetTargetType() => _targetType;
    public int GetIndex() => _myIndex;
    public Vector3 GetLocalPosition() => Object.LocalPosition;
    public bool IsAnimating() => _isAnimating;
    public void EnableCollider(bool enable) => _collider.Enabled = enable;

    /// <param name="parent">Hears "SelectTarget".</param>
    /// <param name="route">None for the points of a route that has just opened.</param>
    public void Initialize(SceneObject parent, daRouteInfo? route, MapPath path, float ratio, int index, TargetState state)
    {
        _parentObj = parent;
        _myRoute = route;
        _myPath = path;
        _ratio = ratio;
        _myIndex = index;
        _circle = Resources.Instantiate<Sprite>("2D/Prefab/Map/RoutePoint", path.Object.Parent)!;
        _circle.Object.Name = $"RoutePoint_{index}";
        Object.LocalPosition = _circle.Object.LocalPosition = path.GetPositionOnPath(ratio);
        // The direction of the whole route decides the side: a way of (100, 40) puts the info
        // above, at 54, and (40, 100) to the right, at 88.
        _targetInfo.LocalPosition = PlaceOfInfo(path.GetPositionOnPath(1) - path.GetPositionOnPath(0));
        // Points that are done or disabled hide their button, so they get no look and their type
        // stays None.
        if (route is not null && state is TargetState.Active or TargetState.Waiting)
        {
            _targetType = route.getStepType(index);
            var look = _targetType switch { RouteStepType.Chapter => 3, RouteStepType.Treasure => 2, _ => 1 };
            (_baseIcon.SpriteName, _typeIcon.SpriteName) = ($"Main_MapArea_MapButtonBase{look:D2}", $"Main_MapArea_MapIcon{look:D2}");
        }
        SetState(state);
    }

    public void SetState(TargetState state)
    {
        if (state == TargetState.Done && _state == TargetState.Done)
            return;
        // The right side is worked out before either field changes, so the comparison still sees
        // the old state.
        var isActive = state == TargetState.Active;
        (_isAnimating, _state) = (state == TargetState.Done && _state == TargetState.Active, state);
        EnableCollider(isActive);
        // The button must stay visible while the clip runs, so the rest is left to DisableTarget.
        if (_isAnimating)
        {
            _animation.Restart(DoneClip);
            return;
        }
        _animation.Stop();
        // Back to the clip's first frame, so a point taken back after Done doesn't keep what the
        // clip left on it.
        _animation.Sample(DoneClip, 0);
        _button.Object.Active = isActive || state == TargetState.Waiting;
        _button.Object.LocalScale = isActive ? Vector3.One : _disabledSize;
        _marker.Object.Active = isActive;
        _circle?.Color = isActive || state == TargetState.Done ? Color.White : Grey;
        _targetInfo.Active = isActive && _targetType != RouteStepType.Treasure;
        if (_targetInfo.Active)
            SetTargetInfo();
    }

    public void DisableTarget()
    {
        _button.Object.Active = _targetInfo.Active = _isAnimating = false;
        _circle?.Color = Color.White;
    }

    public void DestroyItem()
    {
        // The circle hangs under the path's parent, not under this object, and would be left
        // behind.
        _circle?.Object.DestroyNow();
        Object.DestroyNow();
    }

    public void Tap()
    {
        Sfx.Play("SE_TOUCH");
        // Off before the message goes out, so a second tap can't follow; the receiver turns
        // touches on again if the point is not played.
        EnableCollider(false);
        _parentObj?.Send("SelectTarget", this);
    }

    protected override void OnFrame()
    {
        if (_isAnimating && !_animation.IsPlaying())
            DisableTarget();
    }

    /// <summary>Above a step of a steep route lies the next one, and on its left a tavern's sign.</summary>
    static Vector3 PlaceOfInfo(Vector3 way) => MathF.Abs(way.Y) < MathF.Abs(way.X) ? new(0, 54, 0) : new(88, 0, 0);

    void SetTargetInfo()
    {
        var quest = _myRoute?.getQuest();
        _apLabel.Text = StringUtil.IntToString(SeqMap.ApOf(quest));
        _apLabel.Color = quest is not null && DataManager.various.GetAPBonus(quest.quest_id) < 1 ? _txtColBonus : Color.White;
    }
}

using System.Numerics;

namespace Veylorn;

/// <summary>Turns touches on the field into orders: a tap selects a unit, and where the finger leaves, that unit goes or strikes.</summary>
public sealed partial class DragMarker : Component
{
    public enum DragMode { None, PlayerSelect, PlayerDrag, PlayerReSelect, SkillRange }

    /// <summary>Whether a drag onto a fellow swaps places: always, not in the enemy's half, or never.</summary>
    public enum ePlayerSwapMode { kUse, kNoUse_EnemyPos, kNoUse }

    const string SwapKey = "BST_SWAP";

    /// <summary>A finger that moved less, in units of the interface, has stayed on its unit.</summary>
    const float TapReach = 15;
    const float RangeDelay = 0.3f, RangeSeconds = 1;

    CharaBehavior? _targetChara;
    DragMode _dragMode;
    float _targetCount;
    Vector2 _dragFingerPos;

    /// <summary>Where the finger came down; none when that was on a control, or before the field took touches.</summary>
    Vector2? _dragPushPos;

    public ePlayerSwapMode PlayerSwapMode { get; set; }

    static PanelCharaInfo UnitPanel => InterfaceManager.Get()!._panelCharaInfo;
    static Camera _BattleCamera => CameraManager.Get()!.m_Camera;
    static bool CanPick(CharaBehavior? unit) => unit && unit.IsAlive && unit.isSelectableChara;

    public static ePlayerSwapMode loadBattleSetting() => (ePlayerSwapMode)LocalSettings.GetInt(SwapKey) is var mode && Enum.IsDefined(mode) ? mode : default;
    public void saveBattleSetting() => LocalSettings.Set(SwapKey, (int)PlayerSwapMode);

    protected override void OnCreate() => PlayerSwapMode = loadBattleSetting();

    protected override void OnEnable()
    {
        Gestures.Listen(this, fingerDown: OnFingerDown, dragMove: OnFingerMove, fingerUp: OnFingerUp);
        // A finger that has stayed down through a cut-in or the end of a wave still gives its order.
        if (!Input.Fingers.Any(finger => finger.IsDown && finger.Start == _dragPushPos))
            _dragPushPos = null;
    }

    protected override void OnDisable() => (_bPlayerFlickStart, _bPlayerFlicking) = (false, false);

    void OnFingerDown(int finger, Vector2 at)
    {
        // The second of two fingers, as the wheel and the right button make them, calls the order off.
        var isAlone = Input.Fingers.Count == 1 && Arena.IsFighting;
        var control = UiCamera.LastHit;
        (_dragPushPos, _bPlayerFlicking) = (isAlone && !control ? at : null, false);
        (_bPlayerFlickStart, _PlayerFlickStartPos) = (isAlone && control?.Name == FlickCollider, at);
        if (_bPlayerFlickStart && !UnitPanel.IsPanelIn() && Arena.Present(eCharaType.PLAYER) is [var first, ..])
            SelectPlayerCharacter(first);
        if (_dragPushPos is not null)
            Touch(_BattleCamera.ScreenRay(at));
        else if (_dragMode == DragMode.PlayerDrag)
            EndDrag();
    }

    void OnFingerMove(int finger, Vector2 at, Vector2 way)
    {
        if (_bPlayerFlickStart)
            Flick((at - _PlayerFlickStartPos) * Input.UnitsPerPixel);
        else if (_dragPushPos is not null && _targetChara && _dragMode != DragMode.SkillRange)
            (_dragMode, _dragFingerPos) = (DragMode.PlayerDrag, at);
    }

    void OnFingerUp(int finger, Vector2 at, float held)
    {
        var start = _dragPushPos;
        (_dragPushPos, _bPlayerFlickStart) = (null, false);
        if (start is null || !Arena.IsFighting)
            return;
        if (!IsOverControl(at))
            subDragMarker_OnFingerUp_main(start.Value, at);
        EndDrag();
    }

    /// <summary>A drag that ends on the buttons or the orbs is called off, although the field goes on behind them.</summary>
    static bool IsOverControl(Vector2 at) => Ui.HitTest(at)?.Object.IsBelow(InterfaceManager.Get()!._panelBattleGUI._BattlePanel) == true;

    void subDragMarker_OnFingerUp_main(Vector2 start, Vector2 at)
    {
        var (ray, hasMoved) = (_BattleCamera.ScreenRay(at), Vector2.Distance(at, start) * Input.UnitsPerPixel >= TapReach);
        RayHit? target = null;
        if (_dragMode == DragMode.SkillRange)
            subSkillRangeReset();
        else if (_targetChara is { IsAlive: true, _isActive: true } unit && (hasMoved || !BattleManager.Get()!.TakesClicks))
        {
            target = FindTarget(ray, hasMoved ? unit : null, remembers: true);
            if (target is { } hit)
                Command(unit, hit, ray);
        }
        if (_targetChara is { IsAlive: true, _isActive: true })
            _targetChara.chara_OnFingerUp(target is { } met ? UnitOf(met) : null, ray);
    }

    void Command(CharaBehavior unit, RayHit hit, Ray ray)
    {
        var other = UnitOf(hit);
        if (other is null)
        {
            if (!GroundManager.isEnemyOutbound(hit.Point))
                Move(unit, hit.Point);
        }
        else if (other is { IsPlayer: false, _isActive: true })
        {
            SelectCharacterSub(other);
            unit.RequestEnemyTarget(other, true, false);
            Confirm(unit, other.Position);
        }
        else if (other == unit)
            return;
        else if (!other.IsPlayer || other._isMoveReq)
        {
            if (ray.Meets(new(Vector3.UnitY, 0), out var distance))
                Move(unit, ray.At(distance));
        }
        else if (_dragMode == DragMode.PlayerDrag)
        {
            SelectCharacterSub(other);
            unit.RequestMoveTarget(CellOf(other.Position), true, false);
            other.RequestMoveTarget(CellOf(unit.Position), true, false);
            CheckExistingTargetMarker(other);
            Confirm(unit, other.Position);
        }
    }

    static Vector3 CellOf(Vector3 point) => GroundManager.GetGroundPos(point with { X = GroundManager.ClampPosX(point.X) });

    void Move(CharaBehavior unit, Vector3 point)
    {
        var cell = CellOf(point);
        unit.RequestMoveTarget(cell, true, false);
        Confirm(unit, cell);
        _targetPt.Add((unit, CreateCellMark("Destination", cell)));
    }

    void Confirm(CharaBehavior unit, Vector3 at)
    {
        CheckExistingTargetMarker(unit);
        Sfx.Play("SE_CHARA_MOVE_OK", at);
    }

    public void SelectPlayerCharacter(CharaBehavior unit)
    {
        Select(unit);
        _targetCount = RangeDelay;
        SetBlinking(unit, true);
        Sfx.Play("SE_CHARA_SELECT", unit.Position);
        BattleManager.Get()?.Mission_incTapCount();
    }

    /// <summary>The unit that the battle begins with, without any ado.</summary>
    public void SelectCharacterDefault(CharaBehavior unit)
    {
        Select(unit);
        unit._marker?.SetDefaultBlink();
    }

    void Select(CharaBehavior unit)
    {
        UnselectCharacter();
        (_targetChara, _dragMode) = (unit, DragMode.PlayerSelect);
        UnitPanel.BringPanelIn(unit);
    }

    static void SetBlinking(CharaBehavior? unit, bool blinks)
    {
        if (!unit)
            return;
        unit.SetMarkerBlink(blinks);
        unit.SetCharaBlink(blinks);
    }

    public void UnselectCharacter()
    {
        ResetDrag();
        SetBlinking(_targetChara, false);
        (_targetChara, _dragMode, _targetCount) = (null, DragMode.None, 0);
    }

    /// <summary>Ends a drag or a preview. The selection stays, and so does its frame's blinking, which is all that shows it on the field.</summary>
    public void ResetDrag()
    {
        if (_dragMode == DragMode.SkillRange)
            subSkillRangeReset();
        EndDrag();
        _TargetCursor?.Object.Active = false;
        _targetCollisionNode = null;
        if (_targetChara)
            _targetChara.SetCharaBlink(false);
    }

    /// <summary>Clears the field at the end of a battle.</summary>
    public void resetMarker()
    {
        UnselectCharacter();
        _targetPt.ForEach(static goal => goal.Mark.Object.Destroy());
        _targetPt.Clear();
    }

    /// <summary>Switches the preview of the skill's reach on or off.</summary>
    public void DispSkillRange()
    {
        if (UnitPanel.GetCurrentChara() is not { } unit || _dragMode == DragMode.PlayerDrag)
            return;
        if (_dragMode == DragMode.SkillRange)
        {
            subSkillRangeReset();
            return;
        }
        (_dragMode, _targetCount) = (DragMode.SkillRange, 0);
        CharaMarker.ClearRangeMarkAllChara();
        var buddy = unit._param is { hasDenjuSkill: true, isSelectDenjuSkill: true } ? null : unit.buddyChara;
        unit._marker?.DispSkillRange();
        buddy?._marker?.DispSkillRange();
        GroundManager.Get()?.SetColorMode(eBgColorMode.SkillDisp, unit, buddy, Hud.DarkField, Hud.DarkUnits, 0);
    }

    void subSkillRangeReset()
    {
        GroundManager.Get()?.ResetBGColor();
        CharaMarker.ClearRangeMarkAllChara();
        _dragMode = _targetChara ? DragMode.PlayerSelect : DragMode.None;
    }

    protected override void OnFrame()
    {
        if (!Arena.IsFighting)
            return;
        UpdateMarks();
        if (_targetChara is null)
            return;
        if (!_targetChara || !_targetChara.IsAlive || !_targetChara._isActive)
            UnselectCharacter();
        else if (_dragMode == DragMode.PlayerDrag)
            FollowFinger(_targetChara);
        else if (_dragMode == DragMode.SkillRange)
        {
            _targetChara._marker?.DispSkillRange_Update();
            _targetChara.buddyChara?._marker?.DispSkillRange_Update();
        }
        else if (_targetCount > 0)
        {
            _targetCount -= Time.Delta;
            if (_targetCount <= 0)
                ShowJobRange(_targetChara, null, RangeSeconds);
        }
    }
}

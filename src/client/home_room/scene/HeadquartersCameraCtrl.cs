using System.Numerics;

namespace Veylorn;

/// <summary>The room's camera. It circles a point above a pivot, which slides over the floor or follows a resident.</summary>
public sealed partial class HeadquartersCameraCtrl : Component
{
    public enum Mode : byte { BirdsEye, Chara }

    /// <param name="AngleH">Degrees about the vertical; at 0 it looks from the room's open side.</param>
    /// <param name="AngleV">Degrees above the floor.</param>
    public readonly record struct CamPosition(float AngleH, float AngleV, float Length, Vector3 WatchPoint);

    const float _freeCameraMaxLen = 23, _freeCameraMinLen = 10, _freeCharaCameraMaxLen = 23, _freeCharaCameraMinLen = 7, _speed = 4;
    const float WideAspect = 1.775f, MostAngleH = 45, MostAngleV = 85, LiftTime = 0.3f, WallMargin = 0.3f;

    /// <summary>By mode.</summary>
    static readonly CamPosition[] _camPosTbl = [new(0, 24, 20, new(0, 1.55f, 0.3f)), new(0, 24, 9, new(0, 1.4f, 0))];

    /// <summary>Read at the clock itself, so it must be nearly over when a lift ends.</summary>
    static readonly Curve _curve = Curve.Parse("0:0 0.3:0.95 1:1");

    [Ui] SceneObject _nullCamera;
    [Ui] Camera _camera, _outsideCamera;

    HeadquartersManager _parentManager;
    CamPosition _nowPosition, _startPosition, _cameraAnimTarget;
    float _camerAnimTime, _camerAnimTimeMax;
    Mode _mode;
    int _charaIndex;

    public (int X, int Y) RoomSize { get; private set; }

    /// <summary>Not above 0 while there is no room.</summary>
    public float MasuLength { get; private set; } = -1;

    public Camera GetCamera() => _camera;
    public Camera GetInCamera() => _camera;
    public Camera GetOutCamera() => _outsideCamera;
    public float GetDistanceToWatchPoint() => _nowPosition.Length;

    float MinLength => _mode == Mode.Chara ? _freeCharaCameraMinLen : _freeCameraMinLen;
    float MaxLength => _mode == Mode.Chara ? _freeCharaCameraMaxLen : _freeCameraMaxLen;

    public void InitializeCameraCtrl(HeadquartersManager manager)
    {
        _parentManager = manager;

        // One camera draws it all, since its passes must see all edges. The other one only tells mirrors what lies outside.
        (_camera.Layers, _outsideCamera.Layers) = (Layers.Mask("Player", "Effect", "Hung", "BackGround"), Layers.Mask("BackGround"));
        _outsideCamera.Enabled = false;

        // A narrow screen shows the room from wall to wall, too.
        _camera.FieldOfView *= Math.Max(1, WideAspect / Screen.Aspect);
        InitPosition();
    }

    public void InitPosition()
    {
        (_mode, _camerAnimTime, _nullCamera.Position) = (Mode.BirdsEye, _camerAnimTimeMax, Vector3.Zero);
        SetNowPosition(_camPosTbl[(int)_mode]);
    }

    public void SetRoomValue((int X, int Y) roomSize, float mlength) => (RoomSize, MasuLength) = (roomSize, mlength);
    public void ClearRoomValue() => SetRoomValue((0, 0), -1);

    public void SetStartPosition(CamPosition tgt, float animTime) =>
        (_startPosition, _cameraAnimTarget, _camerAnimTime, _camerAnimTimeMax) = (_nowPosition, tgt, 0, animTime);

    /// <summary>To the next resident, and after the last one back to the whole room.</summary>
    public void ChangeCharaCamera()
    {
        if (_parentManager.Charas.GetActiveCharaNum() == 0)
            return;
        _charaIndex = _parentManager.Charas.GetNextIndex(_mode == Mode.Chara ? _charaIndex : -1);
        if (_charaIndex >= 0)
            _mode = Mode.Chara;
        else
            StopCharaCamera();
        SetStartPosition(_camPosTbl[(int)_mode], 1);
    }

    public void StopCharaCamera()
    {
        if (_mode != Mode.Chara)
            return;
        (_mode, _camerAnimTime, _nullCamera.Position) = (Mode.BirdsEye, _camerAnimTimeMax, Vector3.Zero);
        AdjustCameraLength(_nowPosition.Length);
    }

    protected override void OnFrame()
    {
        CameraMove2();
        if (_mode != Mode.Chara || SeqHeadquarters.Instance!.IsItemPresentState() || _parentManager.Charas.GetCharaFromIndex(_charaIndex) is not { } chara)
            return;
        _nullCamera.Position = chara.Object.Position;
        Pose(_nowPosition);
    }

    void CameraMove2()
    {
        if (_camerAnimTime >= _camerAnimTimeMax)
            return;
        _camerAnimTime += _speed * Time.Delta;
        var (a, b, e) = (_startPosition, _cameraAnimTarget, _camerAnimTime >= _camerAnimTimeMax ? 1 : _curve.At(_camerAnimTime));
        Pose(new(float.Lerp(a.AngleH, b.AngleH, e), float.Lerp(a.AngleV, b.AngleV, e), float.Lerp(a.Length, b.Length, e), Vector3.Lerp(a.WatchPoint, b.WatchPoint, e)));
    }

    void AdjustCameraLength(float length) => Pose(_nowPosition with { Length = Math.Clamp(length, MinLength, MaxLength) });

    void Pose(CamPosition position)
    {
        SetNowPosition(position);
        CameraAngleVUpdate();
    }

    void SetNowPosition(CamPosition position)
    {
        _nowPosition = position;
        var eye = _camera.Object;
        eye.LocalAngles = new(position.AngleV, position.AngleH + 180, 0);
        eye.LocalPosition = position.WatchPoint - Vector3.Transform(Vector3.UnitZ, eye.LocalRotation) * position.Length;
        CameraWallCtrl();
    }

    /// <summary>A flat view from inside the room would look through the furniture. A move under way gets there first.</summary>
    void CameraAngleVUpdate()
    {
        var usual = _camPosTbl[(int)Mode.BirdsEye].AngleV;
        if (_camerAnimTime >= _camerAnimTimeMax && isCameraOnFloor() && usual - _nowPosition.AngleV > 0.1f)
            SetStartPosition(_nowPosition with { AngleV = usual }, LiftTime);
    }

    bool isCameraOnFloor() => MasuLength <= 0
        || MathF.Abs(_camera.Object.Position.X) < MasuLength * (RoomSize.X * 0.5f + 1) && MathF.Abs(_camera.Object.Position.Z) < MasuLength * (RoomSize.Y * 0.5f + 1);

    float GetAngleMinV() => isCameraOnFloor() ? 15 : 5;

    /// <summary>The wall behind which the camera stands is left out.</summary>
    void CameraWallCtrl()
    {
        if (MasuLength <= 0)
            return;
        var (x, wall) = (_camera.Object.Position.X, MasuLength * RoomSize.X * 0.5f - WallMargin);
        _parentManager.SetEnableLeftWall(x < wall);
        _parentManager.SetEnableRightWall(x > -wall);
    }
}

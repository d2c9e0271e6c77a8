using System.Numerics;

namespace Veylorn;

/// <summary>The field: a grid of lanes with a picture behind it. Enemies come from low x, and the party defends the high end.</summary>
public sealed partial class GroundManager : Component
{
    public const float boxWidth = 1.5f, boxDepth = 1.5f, marginDepth = 0.1f;
    const float CellsPerUnit = 0.6666667f, BackDistance = 20;

    public static int _groundWidth = 6, _groundDepth = 3, _playerAreaWidth = 3, _playerAreaDepth = 4, _frontLine = 3;

    // Bodies and what is shown on them hang towards the camera, clear of the ground and of each other.
    public static readonly Vector3 _vOffsetChara = new(0, 2, -2.2f), _vOffsetBoss = new(0, 2, -2.9f);
    public static readonly Vector3 _vOffsetEffect = new(0, 3, -2.5f), _vOffsetEffectBack = new(0, 0.8f, -0.5f);
    public static readonly Vector3 _vOffsetMarker = new(0, 4, -3), _vOffsetFieldObject = new(0, 2, -1.5f);

    static GroundManager? _mgr;
    static bool[]? _playerAreaFlag;

    public eBattleFieldType _kBattleFieldType;
    [Ui] SceneObject _bgGrid, _bgEndLine;
    Vector3 _endlineStartPos, _endlineStartScale;

    static GroundManager() => FieldShaders.Add();

    public static int groundWidth => _groundWidth;
    public static int groundDepth => _groundDepth;
    public static int playerAreaWidth => _playerAreaWidth;
    public static int playerAreaDepth => _playerAreaDepth;
    public static int frontLine => _frontLine;
    public static int enemyAreaWidth => _groundWidth - _playerAreaWidth;
    public static float StatesGageOffsetRate => 1;
    public static bool IsLargeField => Get()?._kBattleFieldType == eBattleFieldType.kBattle0508C;
    public eBattleFieldType kBattleFieldType => _kBattleFieldType;

    static float Length => _groundWidth * boxWidth;
    static float Depth => _groundDepth * boxDepth;

    public static GroundManager? Get() => _mgr ? _mgr : null;

    /// <summary>The middle of a cell. Units enter one column beyond each end, so those count as cells.</summary>
    public static Vector3 GetPos(int x, int z) => new(GetPosX(x), 0, GetPosZ(z));
    public static Vector3 GetPosNoClamp(int x, int z) => new((x + 0.5f) * boxWidth, 0, (z + 0.5f) * boxDepth);
    public static float GetPosX(int x) => (Math.Clamp(x, -1, _groundWidth) + 0.5f) * boxWidth;
    public static float GetPosZ(int z) => (Math.Clamp(z, 0, _groundDepth - 1) + 0.5f) * boxDepth;
    public static float GetPosXMin() => GetPosX(0);
    public static float GetPosZMin() => GetPosZ(0);
    public static float GetPosXMax() => GetPosX(GetGroundXMax());
    public static float GetPosZMax() => GetPosZ(GetGroundZMax());

    public static float ClampPosX(float x) => Math.Clamp(x, GetPosXMin(), GetPosXMax());
    /// <summary>The middle of something so wide that stays inside the field.</summary>
    public static float ClampPosX(float x, float width) => KeepInside(x, width, Length);
    public static float ClampPosZ(float z, float depth) => KeepInside(z, depth, Depth);

    /// <summary>Cuts towards zero: the first step outside the field still counts as its first column.</summary>
    public static int GetGroundX(float x) => (int)(x * CellsPerUnit);
    public static int GetGroundZ(float z) => (int)(z * CellsPerUnit);
    public static int GetGroundXMin() => 0;
    public static int GetGroundZMin() => 0;
    public static int GetGroundXMax() => _groundWidth - 1;
    public static int GetGroundZMax() => _groundDepth - 1;
    public static Vector3 GetGroundPos(Vector3 position) => GetPos(GetGroundX(position.X), GetGroundZ(position.Z));

    public static bool isInboundX(float x) => x >= 0 && x <= Length;
    public static bool isInboundX(Vector3 position) => isInboundX(position.X);
    public static bool isInboundZ(float z) => z > 0 && z < Depth;
    public static bool isInboundZ(Vector3 position) => isInboundZ(position.Z);
    public static bool isInbound(Vector3 position) => position.X > 0 && position.X < Length && isInboundZ(position.Z);
    public static bool isEnemyOutbound(Vector3 position) => position.X > Length;

    /// <summary>Where units may move; the rectangle's y is the field's z.</summary>
    public static System.Drawing.RectangleF GetInboundRect() => new(0, 0, Length, Depth - marginDepth);

    public static bool isPlayerArea(int x, int z) => _playerAreaFlag is { } cells && (uint)(x + z * _groundWidth) < cells.Length && cells[x + z * _groundWidth];

    /// <summary>Lends the party a cell of the enemies' side, or takes it back.</summary>
    public static void setPlayerArea(int x, int z, bool flag)
    {
        if (x < _frontLine && _playerAreaFlag is { } cells && (uint)(x + z * _groundWidth) < cells.Length)
            cells[x + z * _groundWidth] = flag;
    }

    /// <summary>Another lane within reach of the current one; any lane without a current one.</summary>
    public static int GetRandomLine(int currentLine = -1, int diffMax = 0)
    {
        if (currentLine < 0)
            return Rng.Range(0, _groundDepth);
        var last = Math.Min(currentLine + diffMax, _groundDepth - 1);
        var line = Rng.Range(Math.Max(0, currentLine - diffMax), last);
        return line == currentLine ? last : line;
    }

    public static Vector3 GetOffsetChara() => _vOffsetChara;
    public static Vector3 GetOffsetBoss() => _vOffsetBoss;
    public static Vector3 GetOffsetEffect() => _vOffsetEffect;
    public static Vector3 GetOffsetEffectBack() => _vOffsetEffectBack;
    public static Vector3 GetOffsetMarker() => _vOffsetMarker;
    public static Vector3 GetOffsetFieldObject() => _vOffsetFieldObject;

    public void DispEndLine(bool show) => _bgEndLine.Active = show;
    public void DispGridLine(bool show) => _bgGrid.Active = show;

    public void UpdateEndline(Vector3 cameraPosition) => CalcMoveBackGround(_bgEndLine, _endlineStartPos, _endlineStartScale, cameraPosition, BackDistance);

    /// <summary>Pushes something away from the camera without a change of its place and size on the screen.</summary>
    public static void CalcMoveBackGround(SceneObject what, Vector3 startPosition, Vector3 startScale, Vector3 cameraPosition, float length)
    {
        var distance = Vector3.Distance(startPosition, cameraPosition);
        if (distance <= 0.00001f)
            return;
        var growth = (distance + length) / distance;
        what.Position = Vector3.Lerp(cameraPosition, startPosition, growth);
        what.LocalScale = startScale * growth;
    }

    protected override void OnCreate()
    {
        if (_mgr)
            return;
        _mgr = this;
        SetGrid(_kBattleFieldType);
        _playerAreaFlag = [.. Enumerable.Range(0, _groundWidth * _groundDepth).Select(static cell => cell % _groundWidth >= _frontLine)];
        LayGrid();
        InitEndlineParam();
    }

    protected override void OnStart() => StartBackground();

    protected override void OnDestroy()
    {
        if (!ReferenceEquals(_mgr, this))
            return;
        (_mgr, _playerAreaFlag) = (null, null);
        SetGrid(eBattleFieldType.kBattle0306);
    }

    static void SetGrid(eBattleFieldType type)
    {
        (_groundWidth, _groundDepth, _frontLine) = type == eBattleFieldType.kBattle0508C ? (8, 5, 5) : (6, 3, 3);
        _playerAreaDepth = _groundDepth;
    }

    void LayGrid()
    {
        _bgGrid.Position = new(Length / 2, -0.01f, Depth / 2);
        _bgGrid.LocalScale = new(Length, 1, Depth);
        _bgGrid.Get<Renderer>()!.Material!.Set("_Grid", new Vector4(_groundWidth, _groundDepth, _frontLine, boxWidth));
        _bgEndLine.Position = new(Length, 0, Depth / 2);
        _bgEndLine.LocalScale = new(1, 1, Depth + 0.3f);
    }

    /// <summary>From this place on the ground it is pushed back whenever the camera moves.</summary>
    void InitEndlineParam() => (_endlineStartPos, _endlineStartScale) = (_bgEndLine.Position, _bgEndLine.LocalScale);

    static float KeepInside(float middle, float size, float room) => size >= room ? room / 2 : Math.Clamp(middle, size / 2, room - size / 2);
}

using System.Numerics;

namespace Veylorn;

/// <summary>
/// A runner's live portrait for the odds board: a small camera that follows it through the paddock. Of a person it shows the face, of
/// a creature everything, since that has its face anywhere.
/// </summary>
public sealed class RaceCharacterImage
{
    static readonly Vector3 FromTarget = new(0, 34.97191f, -30.89468f);
    static readonly Quaternion Down = Angles.About(Vector3.UnitX, float.RadiansToDegrees(MathF.Atan2(FromTarget.Y, -FromTarget.Z)));

    /// <summary>How far the camera goes round the runner towards the face: bodies on the field stand half turned to their goal.</summary>
    const float Aside = 28;

    /// <summary>How much of the field it shows, in half heights of the runner: some hover, and all hop.</summary>
    const float Room = 2.8f;

    /// <summary>From a person's neck to the middle of the head, and how much it shows around that.</summary>
    const float HeadMiddle = 0.27f, HeadRoom = 0.84f;

    readonly Camera _camera;

    public RaceCharacterImage(int lane, SceneObject parent)
    {
        var size = Screen.Width < 960 ? 64 : Math.Min(Screen.Width / 12 / 8 * 8, 160);
        _tex = new(size, size, $"RacerTex{lane}");
        _camera = new SceneObject($"RacerImage{lane}", parent).Add<Camera>();
        _camera.Target = _tex;
        _camera.Near = 30;
        _camera.Far = 80;
        _camera.Depth = -2;
        _camera.Enabled = false;
        _camera.Layers &= ~Layers.Mask("Hud");
    }

    public RenderTexture _tex { get; }

    public void Show(bool show) => _camera.Enabled = show;

    public void Follow(RaceCharaBehavior runner)
    {
        var body = runner.BodyTransform ?? runner.Object;
        var round = Angles.About(body.Up, Aside * (2 * (runner.charaMat?.GetCurrentDirection() ?? 0.5f) - 1));
        var (middle, room) = runner.Head is { } head ? (head.Position + body.Up * HeadMiddle * head.Scale.Y, HeadRoom * head.Scale.Y)
            : (body.Position + body.Up * runner.HalfHeight, Room * runner.HalfHeight);
        _camera.Object.Position = middle + Vector3.Transform(FromTarget, round);
        _camera.Object.Rotation = round * Down;
        _camera.FieldOfView = CameraManager.calcFov(_camera.Object, runner.Object, room);
    }

    public void Release()
    {
        _camera.Target = null;
        _tex.Release();
    }
}

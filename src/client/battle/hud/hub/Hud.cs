using System.Numerics;

namespace Veylorn;

/// <summary>What all parts of the battle's interface ask of their surroundings.</summary>
static class Hud
{
    public static readonly Color Red = new(1, 0, 0), Yellow = new(1, 0.92156863f, 0.015686275f);

    /// <summary>What the field and the bystanders turn to while a skill has the stage.</summary>
    public static readonly Color DarkField = new(0.1f, 0.1f, 0.1f), DarkUnits = new(0.4f, 0.4f, 0.4f);

    public static bool IsPaused => BattleManager.Get() is { isGamePaused: true };

    /// <summary>The width of the screen in units of the interface.</summary>
    public static float Width => UiRoot.Current?.Size.X ?? Screen.Width;

    public static void Loop(string cue) => SoundManager.GetSePlayer().PlaySE(cue, loop: true);
    public static void Stop(string cue) => SoundManager.GetSePlayerNoMake()?.Stop(cue);

    /// <summary>The jolt of something that lands in its place.</summary>
    public static void Jolt() => CameraManager.Get()?.SetShake(0.2f, 0.5f);

    /// <summary>Where the interface's camera sees a point of the field.</summary>
    public static Vector3 ToGui(Vector3 field) => (CameraManager.Get()?.GetPositionWorldToGui(field) ?? default) with { Z = 0 };

    /// <summary>Lets sparks play out where they are, whatever becomes of the one that set them off.</summary>
    public static void LeaveBehind(SceneObject? effect, SceneObject? under)
    {
        effect?.SetParent(under, keepPlace: true);
        effect?.Destroy(effect.GetBelow<ParticleSystem>() is { } sparks ? sparks.Duration + sparks.LifeFactor : 1);
    }

    /// <summary>Shows the last moment of a clip that plays; it stops with the next frame.</summary>
    /// <returns>Whether it was playing.</returns>
    public static bool SkipToEnd(this ClipPlayer player, string? name = null)
    {
        var skipped = false;
        foreach (var state in player.States)
            if (state.IsPlaying && (name is null || state.Name == name))
                (state.Time, skipped) = (state.Length, true);
        player.Sample();
        return skipped;
    }

    /// <summary>Gives a widget a whole-body picture, now or when it has come. Nothing waits for it.</summary>
    public static void LoadPortrait(this Picture picture, string name) => AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/Trimmed_Whole", name,
        AssetBundleManager.ePriority.High, (_, asset) => picture.Texture = asset.assetObject as Texture, ignoreErr: true);

    public static void SetScaleX(this SceneObject node, float x) => node.LocalScale = node.LocalScale with { X = x };

    /// <summary>Hundredths of a second as seconds.</summary>
    public static string Seconds(int hundredths) => $"{hundredths / 100}.{hundredths % 100:D2}";

    /// <summary>The next value of a number that counts up: at least one more in each frame.</summary>
    public static long CountUp(long value, long target, float perSecond) => Math.Min(target, value + Math.Max(1, (long)(perSecond * Time.Delta)));

    /// <summary>A point on the arc in which loot flies: slow at first, bowed to the left, largest in the middle.</summary>
    /// <param name="share">How much of the time has passed.</param>
    public static (Vector3 Place, float Scale) Arc(Vector3 from, Vector3 to, float share)
    {
        var (swell, rest) = (MathF.Sin(share * share * MathF.PI), MathF.Cos(share * share * MathF.PI / 2));
        var bow = 0.1f * new Vector3(from.Y - to.Y, to.X - from.X, 0);
        return (Vector3.Lerp(to, from, rest) + bow * swell, 1 + 2 * swell);
    }
}

using System.Numerics;

namespace Veylorn;

/// <summary>What skills and their objects put on the field, and how they choose among units. Whatever is missing makes an operation do nothing.</summary>
static class SkillScene
{
    /// <summary>The most things that one number of a row may make. A stray area code in its place would stall the battle.</summary>
    const int MostThings = 64;

    public const string Prefab = "Prefab/";

    public static BattleManager? Battle => BattleManager.Get();
    public static Vector3 CameraPosition => CameraManager.Get()?.Object.Position ?? CameraManager.basic_camera_pos;

    public static int Things(float count) => Math.Clamp((int)count, 0, MostThings);
    public static bool IsSet(float value) => MathF.Abs(value) > float.Epsilon;
    public static Vector3 Direction(Vector3 way) => way.Length() > 0.00001f ? Vector3.Normalize(way) : Vector3.Zero;

    public static List<CharaBehavior> Near(CharaBehavior asker, float length) =>
        Battle?.FindNear(asker, asker.OtherSide, length).ConvertAll(static near => near.Chara) ?? [];

    public static List<CharaBehavior> Near(CharaBehavior asker, Vector3 point, float length) =>
        Battle?.FindNearPosition(asker, asker.OtherSide, point, length).ConvertAll(static near => near.Chara) ?? [];

    public static List<CharaBehavior> OfJobs(this List<CharaBehavior> units, int jobs)
    {
        BtlCharaUtil.CheckJobFlag(units, jobs);
        return units;
    }

    public static List<CharaBehavior> OfHome(this List<CharaBehavior> units, float home)
    {
        BtlCharaUtil.CheckHome(units, (int)home);
        return units;
    }

    public static List<CharaBehavior> OfWeapons(this List<CharaBehavior> units, long flags)
    {
        BtlCharaUtil.CheckWeaponFlag(units, flags);
        return units;
    }

    /// <summary>The first so many, unless all are meant.</summary>
    public static IEnumerable<CharaBehavior> Served(this List<CharaBehavior> units, bool all, int count = 1) => all ? units : units.Take(count);

    /// <summary>The marked cells of a field area, row by row.</summary>
    public static IEnumerable<(int X, int Z)> Cells(bool[][] area)
    {
        for (var z = 0; z < area.Length; z++)
            for (var x = 0; x < area[z].Length; x++)
                if (area[z][x])
                    yield return (x, z);
    }

    /// <summary>An effect's name as a row gives it, with its folder; the usual one for an empty name.</summary>
    public static string Effect(string name, string usual = "") => BtlEffectUtil.CheckOverwriteEffectName(usual, name);

    public static string Or(this string name, string usual) => name.Length > 0 ? name : usual;

    /// <summary>An effect that ends by itself, and that the limit spares.</summary>
    public static SceneObject? Show(string effect, Vector3 position, bool forward = true, float startTime = 0) =>
        BattleEffectManager.Get()?.SetParticleSystem(true, effect, position, Vector3.One, forward, startTime);

    public static SceneObject? ShowOver(string effect, Vector3 position, bool forward = true) => Show(effect, position + GroundManager._vOffsetEffect, forward);

    /// <summary>An effect that the limit may take.</summary>
    public static SceneObject? ShowMinor(string effect, Vector3 position, Vector3? scale = null) =>
        BattleEffectManager.Get()?.SetParticleSystem(effect, position, scale ?? Vector3.One);

    /// <summary>An effect that stays until its holder ends it.</summary>
    public static SceneObject? MakeEffect(string effect) => BattleEffectManager.Get()?.CreateEffectObject(effect);

    public static SceneObject? Hang(this SceneObject? effect, SceneObject parent, Vector3 localPosition)
    {
        effect?.SetParent(parent);
        effect?.LocalPosition = localPosition;
        return effect;
    }

    /// <summary>A new object among the things on the field.</summary>
    public static T Place<T>(string name, Vector3 position) where T : Component, new() => new SceneObject(name, Battle?._Group_Other) { Position = position }.Add<T>();

    /// <summary>Its end waits for the frame's end, and a frame has several steps: what is done must not act in them.</summary>
    public static void Vanish(this Component thing)
    {
        thing.Enabled = false;
        thing.Object.Recycle();
    }

    /// <summary>A landing shakes the camera less when it has met nobody.</summary>
    public static void Quake(bool struck) => CameraManager.Get()?.SetShake(1, struck ? 1 : 0.2f);
}

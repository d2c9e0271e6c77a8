using System.Numerics;

namespace Veylorn;

/// <summary>Finds the battle's effects by name, shows them, and holds their number to what the player has chosen.</summary>
public sealed partial class BattleEffectManager : Component
{
    public const int m_EffectMaxDefault = 150;
    const string LocalFolder = "Effect", BundleFolder = "BattleEffect";

    /// <summary>A template, and its uses since the last wave began.</summary>
    sealed class EffectCacheWork(SceneObject obj)
    {
        public readonly SceneObject _obj = obj;
        public int _ref;
    }

    static BattleEffectManager? _mgr;

    /// <summary>The oldest first. The limit counts both lists, and takes only from the first.</summary>
    readonly List<Held<SceneObject>> m_EffectList = [], m_EffectList_HighPriority = [];
    readonly Dictionary<string, EffectCacheWork> _effectHashTable = [];
    int m_EffectMax;

    public int m_NowEffectNum { get; private set; }
    public int m_ExecEffectMax { get; private set; }

    public static BattleEffectManager? Get() => _mgr ? _mgr : null;

    /// <summary>Whether the server has an effect of that name, which then comes before the game's own.</summary>
    public static bool IsInBundle(string name, string bundleFolder = BundleFolder) => Path.GetFileNameWithoutExtension(name) is { Length: > 0 } asset
        && (BattleManager.Get()?.isAssetBundleLoadEffect(asset) == true || DataManager.file.isServerFileExists(bundleFolder, asset));

    public SceneObject? SetParticleSystem(string name, Vector3 position, Vector3 scale, bool bDirForward = true) =>
        SetParticleSystem(false, name, position, scale, bDirForward);

    /// <param name="highPriority">The limit never takes it.</param>
    /// <param name="bDirForward">It faces as the party does; else it is turned about.</param>
    /// <param name="bSetTime">It ends by itself, a second after its last particles have come.</param>
    /// <returns>Null for an empty name; null and a line in the log for an unknown one. Beyond this frame keep it as a <see cref="Held{T}"/>.</returns>
    public SceneObject? SetParticleSystem(bool highPriority, string name, Vector3 position, Vector3 scale,
        bool bDirForward = true, float startTime = 0, bool bSetTime = true, bool flipTexture = true, float speed = 1)
    {
        const float FirstMoment = 0.001f;
        if (CreateEffectObject(name) is not { } effect)
            return null;
        effect.SetParent(BattleManager.Get()?._Group_Effect);
        (effect.Position, effect.LocalScale) = (position, scale);
        if (!bDirForward)
            effect.LocalRotation *= HalfTurn;
        var systems = SystemsOf(effect);
        var life = 1f;
        foreach (var system in systems)
        {
            // One that keeps to a plane mirrors itself.
            if (!bDirForward && flipTexture && system is { Plane: ParticlePlane.None, Picture: not null })
                system.Material!.SetScale("_MainTex", new(1, -1));
            life = MathF.Max(life, system.Delay + system.Duration + 1);
            system.SpeedFactor *= speed;
            system.Simulate(MathF.Max(startTime, FirstMoment));
            system.Play(withChildren: false);
        }
        if (bSetTime && systems.Count > 0)
            effect.GetOrAdd<BattleEffectParticleLifeCtrl>().Begin(systems[0], life / speed);
        (highPriority ? m_EffectList_HighPriority : m_EffectList).Add(effect);
        return effect;
    }

    public SceneObject? SetPrefabModel(string name, string localFolder, string bundleFolder)
    {
        var model = Instantiate(LoadPrefab(name, localFolder, bundleFolder));
        if (model is not null)
            m_EffectList_HighPriority.Add(model);
        return model;
    }

    /// <summary>An effect that neither ends by itself nor counts for the limit.</summary>
    public SceneObject? CreateEffectObject(string name)
    {
        try
        {
            return Instantiate(LoadPrefab(name, LocalFolder, BundleFolder));
        }
        catch (Exception e)
        {
            Log.Error($"CreateEffectObject {name} Exception {e}..");
            return null;
        }
    }

    public SceneObject? ResourcesLoadEffect(string name)
    {
        try
        {
            return LoadPrefab(name, LocalFolder, BundleFolder);
        }
        catch (Exception e)
        {
            Log.Error($"ResourcesLoadEffect {name} Exception {e}..");
            return null;
        }
    }

    /// <param name="localFolder">Empty for what only a bundle has.</param>
    public SceneObject? LoadPrefab(string name, string localFolder, string bundleFolder)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        if (!_effectHashTable.TryGetValue(name, out var cached) || !cached._obj)
        {
            var template = localFolder.Length == 0 || IsInBundle(name, bundleFolder)
                ? AssetBundleManager.Get().GetObjectImmediate<SceneObject>(Path.GetFileNameWithoutExtension(name), "Bundle/" + bundleFolder)
                : Resources.Load<SceneObject>($"{localFolder}/{name}");
            if (template is null)
            {
                Log.ErrorOnce($"Effect Data not found : 「{localFolder}/{name}」");
                return null;
            }
            _effectHashTable[name] = cached = new(template);
        }
        cached._ref++;
        return cached._obj;
    }

    /// <summary>At a wave's start: forgets what the last wave didn't use.</summary>
    public void checkEffectRef()
    {
        foreach (var (name, cached) in _effectHashTable)
            if (cached._ref > 0)
                cached._ref = 0;
            else
                Forget(name, cached._obj);
    }

    public void clearEffectRef()
    {
        foreach (var (name, cached) in _effectHashTable)
            Forget(name, cached._obj);
    }

    internal static Quaternion HalfTurn { get; } = Angles.About(Vector3.UnitY, 180);

    protected override void OnCreate()
    {
        if (!_mgr)
            _mgr = this;
        m_EffectMax = LocalSettings.GetInt("BEffectNum", m_EffectMaxDefault);
    }

    protected override void OnFrame()
    {
        m_NowEffectNum = m_EffectList.Count + m_EffectList_HighPriority.Count;
        m_ExecEffectMax = Math.Max(m_ExecEffectMax, m_NowEffectNum);
        m_EffectList_HighPriority.RemoveAll(static effect => effect.Value is not { IsLive: true });
        m_EffectList.RemoveAll(static effect => effect.Value is not { IsLive: true });
        var excess = Math.Clamp(m_EffectList.Count + m_EffectList_HighPriority.Count - m_EffectMax, 0, m_EffectList.Count);
        for (var i = 0; i < excess; i++)
            Release(m_EffectList[i].Value);
        m_EffectList.RemoveRange(0, excess);
    }
}

using System.Numerics;

namespace Veylorn;

/// <summary>
/// Builds characters in two steps: the load side asks for all files, and when the bundle manager has nothing left to do,
/// the creation side puts them together.
/// </summary>
public static partial class CharacterFactory
{
    public const string BodyPath = "Bundle/Character", WeaponPath = "Bundle/Weapon", EffectPath = "Bundle/BattleEffect", MotionPath = "Bundle/Motion/";
    public const string AppearState = "Appear";

    /// <summary>Stands in for a missing clip. It has a length, since whatever a unit does lasts as long as its clip.</summary>
    static readonly Clip DummyClip = new("dummy", 0.8f);

    static readonly ABILITY_TYPE[] s_mutateList = [ABILITY_TYPE.Mutate, ABILITY_TYPE.MutateAutoskill, ABILITY_TYPE.AttackMutate];

    /// <returns>The body, the weapon in the main hand and the one in the other hand; each may be missing.</returns>
    /// <param name="weaponid">-1 for the character's own, as for the other hand.</param>
    /// <param name="param">None outside a battle.</param>
    public static SceneObject?[] CreateCharacter(
        eCharaType type, int charaid, int weaponid, BattleParam? param = null, IEnumerable<skillParameter>? otherAbilities = null, int subweaponid = -1)
    {
        var chara = DataManager.chara.get(charaid);
        DebugUtils.Assert(chara is not null, $"[CharacterFactory] chara is null:{charaid}");
        if (chara is null || CreateBody(chara) is not { } player)
            return [null, null, null];
        setAnimations(chara, type, player, param, -1, otherAbilities);
        player.Play(nameof(eCharaMotionState.MotionWait));
        return Arm(type, player.Object, weaponid < 0 ? chara.weaponid : weaponid, subweaponid < 0 ? chara.weaponid2 : subweaponid);
    }

    /// <summary>Null when the weapon is not in the table or its model isn't loaded.</summary>
    public static SceneObject? CreateWeapon(int weaponid) => DataManager.weapon.get(weaponid) is { } weapon ? CreateWeapon(weapon.model) : null;
    public static SceneObject? CreateWeapon(string model) => Clone(model);

    /// <summary>Binds all that the character may have to play.</summary>
    /// <param name="motionId">Below 1 for the character's own motions.</param>
    public static void setAnimations(charaParameter chara, eCharaType type, ClipPlayer bodyanim, BattleParam? param, int motionId, IEnumerable<skillParameter>? otherAbilities)
    {
        param?.myCharaBehavior?.AnimFileData = bodyanim.Object.GetOrAdd<AnimationFileData>();
        var id = motionId < 1 ? chara.motionid : motionId;
        var motions = MotionSet.Find(id, chara.model_name) ?? new();
        // Another form's clips lie with the character's own.
        var bones = DataManager.motionlist.Get(chara.motionid)?._boneType;
        new ClipBinder(bodyanim, new(bones, type), id).Character(chara, motions, param, otherAbilities);
    }

    public static void setAnimationAtBossSkill(CharaBehavior unit, BattleBossSkill bossSkill)
    {
        if (unit.charaAnim is { } player)
            new ClipBinder(player, new(unit._param.boneType, unit._type)).BindIfNamed($"ExSkill{bossSkill.skillid}", bossSkill.spmotname);
    }

    public static bool hasMutateSkill(BattleParam? param) =>
        param is not null && (param.battleType == BATTLE_TYPE.MUTATE || param.haveAbilitys(s_mutateList));

    /// <summary>Adds a loaded clip under a name. The name is there afterwards, even if the clip was not.</summary>
    public static void SetAnimation(ClipPlayer player, string path, string file, string name, AnimationFileData? files = null)
    {
        var clip = AssetBundleManager.Get().GetObject<Clip>(file, path);
        // A file that is only its side's letter was never named.
        if (clip is null && file.Length > 2)
            DebugUtils.LogError($"[CharacterFactory] **** WARNING!!! AnimationClip [{name}] (path:{path})(file:{file}) が見つかりません");
        player.AddClip(clip is { Length: > 0 } ? clip : DummyClip, name);
        if (clip is not null)
            files?.setAnimationData(name, file, path, clip.Wrap, clip.Length);
    }

    /// <summary>Puts a weapon into a hand; without the hand it goes.</summary>
    public static SceneObject? Hold(SceneObject? weapon, SceneObject? hand)
    {
        if (hand is null)
        {
            weapon?.Destroy();
            return null;
        }
        weapon?.SetParent(hand);
        weapon?.ResetLocal();
        return weapon;
    }

    /// <summary>Draws a model's surfaces another way, and answers the first material.</summary>
    /// <param name="renderQueue">Below 0 it stays.</param>
    public static Material? resetMaterialValue(SceneObject model, string? shaderName = null, int renderQueue = -1)
    {
        // Each copy of a model has materials of its own already.
        var materials = model.Children.SelectMany(static child => child.Get<Renderer>()?.Materials ?? []).OfType<Material>().ToList();
        foreach (var material in materials)
            (material.Shader, material.Queue) = (Shader.Find(shaderName ?? "")?.Name ?? material.Shader, renderQueue < 0 ? material.Queue : renderQueue);
        return materials.FirstOrDefault();
    }

    public static void SetCharaParticle(SceneObject body)
    {
        if (!body.Get<CharaParticleSystems>() && body.GetAllBelow<ParticleSystem>() is { Count: > 0 } particles)
            body.Add<CharaParticleSystems>().SetParticleList(particles);
    }

    static ClipPlayer? CreateBody(charaParameter chara)
    {
        var body = Clone(chara.model_name);
        DebugUtils.Assert(body is not null, $"[CharacterFactory] model is null:{chara.cid}:{chara.model_name}");
        body?.LocalScale = new Vector3(chara.modelscale);
        var player = body?.GetOrAdd<ClipPlayer>();
        player?.PlayAutomatically = false;
        body?.Add<LooseEnds>();
        return player;
    }

    static SceneObject?[] Arm(eCharaType type, SceneObject body, int weaponid, int subweaponid)
    {
        getMainSubWeaponNode(type, body, out var main, out var sub);
        return [body, Hold(CreateWeapon(weaponid), main), Hold(CreateWeapon(subweaponid), sub)];
    }

    static SceneObject? Clone(string model) => AssetBundleManager.Get().GetObject<SceneObject>(model)?.Clone();
}

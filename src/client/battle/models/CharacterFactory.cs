namespace Veylorn;

/// <summary>
/// Builds characters in two steps: the load side asks for all files, and when the bundle manager has nothing left to do,
/// the creation side puts them together.
/// </summary>
[Unbuilt("what only battles need: skills, patterns, voices, effects")]
public static partial class CharacterFactory
{
    const string BodyPath = "Bundle/Character", WeaponPath = "Bundle/Weapon";

    /// <summary>The clips that models in menus play.</summary>
    static readonly (eCharaMotionState State, Func<CharaMotionList, string?> Name)[] Motions =
    [
        (eCharaMotionState.MotionWait, motion => motion._wait),
        (eCharaMotionState.MotionWalk, motion => motion._walk),
        (eCharaMotionState.MotionAttack, motion => motion._atk),
        (eCharaMotionState.MotionWin, motion => motion._win),
    ];

    /// <summary>Asks for the body, its weapons and its clips.</summary>
    /// <param name="weaponid">-1 for the character's own.</param>
    public static void LoadCharacter(int charaid, int weaponid, bool isCacheable, eCharaType motionType, bool isDownloadOnly)
    {
        if (DataManager.chara.get(charaid) is not { } chara)
            return;
        Load(typeof(SceneObject), BodyPath, chara.model_name, isCacheable, isDownloadOnly);
        LoadWeapon(weaponid < 0 ? chara.weaponid : weaponid, isCacheable, isDownloadOnly);
        LoadWeapon(chara.weaponid2, isCacheable, isDownloadOnly);
        foreach (var (_, path, file) in ClipsOf(chara, motionType))
            Load(typeof(Clip), path, file, isCacheable, isDownloadOnly);
    }

    /// <returns>The path of the model; null for a weapon that is not in the table.</returns>
    public static string? LoadWeapon(int weaponid, bool isCacheable, bool isDownloadOnly) =>
        DataManager.weapon.get(weaponid) is { } weapon ? Load(typeof(SceneObject), WeaponPath, weapon.model, isCacheable, isDownloadOnly) : null;

    /// <returns>The body, the weapon in the main hand and the one in the other hand; each may be missing.</returns>
    /// <param name="weaponid">-1 for the character's own.</param>
    public static SceneObject?[] CreateCharacter(eCharaType type, int charaid, int weaponid)
    {
        var chara = DataManager.chara.get(charaid);
        DebugUtils.Assert(chara is not null, $"[CharacterFactory] chara is null:{charaid}");
        if (chara is null)
            return [null, null, null];
        var body = Clone(chara.model_name);
        DebugUtils.Assert(body is not null, $"[CharacterFactory] model is null:{charaid}:{chara.model_name}");
        if (body is null)
            return [null, null, null];
        body.LocalScale = new(chara.modelscale);
        var player = body.GetOrAdd<ClipPlayer>();
        player.PlayAutomatically = false;
        foreach (var (state, path, file) in ClipsOf(chara, type))
            SetAnimation(player, path, file, $"{state}", body.GetOrAdd<AnimationFileData>());
        player.Play(nameof(eCharaMotionState.MotionWait));
        return
        [
            body,
            Hold(CreateWeapon(weaponid < 0 ? chara.weaponid : weaponid), getMainWeaponNode(type, body)),
            Hold(CreateWeapon(chara.weaponid2), getSubWeaponNode(type, body)),
        ];
    }

    /// <summary>Null when the weapon is not in the table or its model isn't loaded.</summary>
    public static SceneObject? CreateWeapon(int weaponid) => DataManager.weapon.get(weaponid) is { } weapon ? Clone(weapon.model) : null;

    public static SceneObject? getMainWeaponNode(eCharaType type, SceneObject body) => getNodeFromName(type == eCharaType.PLAYER ? "r_weapon_pos" : "l_weapon_pos", body);
    public static SceneObject? getSubWeaponNode(eCharaType type, SceneObject body) => getNodeFromName(type == eCharaType.PLAYER ? "l_weapon_pos" : "r_weapon_pos", body);

    /// <summary>The first node whose name ends so, in any case; parents before their children.</summary>
    public static SceneObject? getNodeFromName(string ending, SceneObject from)
    {
        if (from.Name.EndsWith(ending, StringComparison.OrdinalIgnoreCase))
            return from;
        foreach (var child in from.Children)
            if (getNodeFromName(ending, child) is { } found)
                return found;
        return null;
    }

    /// <summary>Puts a weapon into a hand; without the hand it goes.</summary>
    public static SceneObject? Hold(SceneObject? weapon, SceneObject? hand)
    {
        if (weapon is null)
            return null;
        if (hand is null)
        {
            weapon.Destroy();
            return null;
        }
        weapon.SetParent(hand);
        (weapon.LocalPosition, weapon.LocalRotation, weapon.LocalScale) = (default, System.Numerics.Quaternion.Identity, System.Numerics.Vector3.One);
        return weapon;
    }

    static void SetAnimation(ClipPlayer player, string path, string file, string name, AnimationFileData files)
    {
        if (AssetBundleManager.Get().GetObject<Clip>(file, path) is not { } clip)
        {
            DebugUtils.LogError($"[CharacterFactory] **** WARNING!!! AnimationClip [{name}] (path:{path})(file:{file}) が見つかりません");
            return;
        }
        player.AddClip(clip, name);
        files.setAnimationData(name, file, path, clip.Wrap, clip.Length);
    }

    static IEnumerable<(eCharaMotionState State, string Path, string File)> ClipsOf(charaParameter chara, eCharaType type)
    {
        var side = type == eCharaType.PLAYER ? "r" : "l";
        return DataManager.motionlist.Get(chara.motionid) is not { } motion ? []
            : Motions.Select(clip => (clip.State, $"Bundle/Motion/{motion._boneType}_{side}", $"{side}_{clip.Name(motion)}"));
    }

    static string Load(Type type, string path, string name, bool isCacheable, bool isDownloadOnly)
    {
        if (isDownloadOnly)
            AssetBundleManager.Get().DownloadRequest(type, path, name);
        else
            AssetBundleManager.Get().LoadRequest(type, path, name, isStatic: isCacheable);
        return $"{path}/{name}";
    }

    static SceneObject? Clone(string model) => AssetBundleManager.Get().GetObject<SceneObject>(model)?.Clone();
}

/*
 * Pairs a loading method with a creating one for the vignette, headquarters and duel gate
 * characters; the race has only a creating one. The loading methods go through LoadVariant and
 * return the requests, which must be finished before the creating method is called, since
 * CreateBody takes only a model that is already loaded. Both halves of a pair take their clips
 * from the same table method (VignetteClips, RoomClips or GateClips), so a clip added there is
 * both asked for and bound. The race character is built by the battle's CreateCharacter instead,
 * and then fitted to its runner.
 */
using System.Diagnostics.CodeAnalysis;
using static Veylorn.eCharaMotionState;

namespace Veylorn;

// Characters outside the battle: at home, in the room, at the duel gate and in the race. Each needs only a few clips.
public static partial class CharacterFactory
{
    public static List<cLoadRequestData> LoadVignetteCharacter(charaParameter? chara, int vmotionId, bool isCacheable, bool isDownloadOnly)
    {
        // A null character passes through: LoadVariant gives back a load without requests, and the
        // voice test below fails on null too.
        var load = LoadVariant(chara, VignetteClips(chara, vmotionId), isCacheable, isDownloadOnly);
        if (chara is { v_voice: > 0 })
            load.LoadCharacter_VignetteVoice(chara.cid, chara.vmotionid);
        return load.Requests;
    }

    /// <returns>The body, and no weapons.</returns>
    public static SceneObject?[] CreateVignetteCharacter(charaParameter? chara, int vmotionId)
    {
        // Fails for a null character and for a model that isn't loaded. The caller still gets
        // three places, as from CreateCharacter, and must check the first.
        if (!CreateVariant(chara, out var player))
            return [null, null, null];
        setVignetteAnimations(chara, vmotionId, player);
        return [player.Object, null, null];
    }

    /// <summary>
    /// Takes the motion row itself, while CreateHeadquartersCharacter takes its id and looks the
    /// row up. Both must mean the same row, or clips are bound that nobody asked for.
    /// </summary>
    public static List<cLoadRequestData> LoadHeadquartersCharacter(charaParameter? chara, HeadquartersMotionData? motions, bool isCacheable, bool isDownloadOnly)
    {
        var load = LoadVariant(chara, RoomClips(chara, motions), isCacheable, isDownloadOnly);
        if (chara is not null)
            load.LoadCardVoices(chara);
        return load.Requests;
    }

    /// <returns>The body, and no weapons.</returns>
    public static SceneObject?[] CreateHeadquartersCharacter(charaParameter? chara, int vmotionId)
    {
        if (!CreateVariant(chara, out var player))
            return [null, null, null];
        setHeadquartersAnimations(chara, vmotionId, player);
        SetCharaParticle(player.Object);
        return [player.Object, null, null];
    }

    /// <param name="weaponid">-1 for the character's own.</param>
    public static List<cLoadRequestData> LoadDuelGateCharacter(charaParameter? chara, int weaponid)
    {
        // This has to come first, because GateClips and the weapon lines below read the character
        // without a null check.
        if (chara is null)
            return [];
        var load = LoadVariant(chara, GateClips(chara), isCacheable: false, isDownloadOnly: false);
        // The same rule as in CreateDuelGateCharacter: below 0 means the character's own weapon.
        // If the two differ, the weapon to be held was not requested. The other hand has no choice
        // and takes weaponid2.
        load.LoadWeapon(weaponid < 0 ? chara.weaponid : weaponid);
        load.LoadWeapon(chara.weaponid2);
        return load.Requests;
    }

    /// <summary>The owner is handed the receiver of the body's events.</summary>
    public static SceneObject?[] CreateDuelGateCharacter(ICharaMotionEvent owner, int charaid, int weaponid)
    {
        // An unknown id ends here before CreateVariant runs, so it doesn't set off the assertion
        // there.
        if (DataManager.chara.get(charaid) is not { } chara || !CreateVariant(chara, out var player))
            return [null, null, null];
        SetDuelGateAnimations(chara, player);
        player.Object.Add<CharaMotionEvent>().Initialize(owner, RightSideOf(chara).Bones, 0, eCharaType.PLAYER);
        return Arm(eCharaType.PLAYER, player.Object, weaponid < 0 ? chara.weaponid : weaponid, chara.weaponid2);
    }

    /// <summary>Gives a runner of the race a body as in battle, with its weapons in the runner's holders.</summary>
    /// <param name="runner">Its top node has a child "Scope".</param>
    /// <returns>None without the character's model.</returns>
    public static CharaBehavior.charaBodyData? CreateRaceCharacter(eCharaType type, charaParameter chara, ICharaMotionEvent runner)
    {
        // Matches only if there is a body; either weapon may still be null.
        if (CreateCharacter(type, chara.cid, -1) is not [{ } body, var weapon, var subWeapon])
            return null;
        // CreateCharacter has already put each weapon into its hand, so the weapon's parent is the
        // hand node that the holder needs. Without a weapon the holder is given null for both.
        foreach (var (holder, held) in new[] { (runner.WeaponModelCtrl1, weapon), (runner.WeaponModelCtrl2, subWeapon) })
        {
            holder?.SetParentNode(held?.Parent);
            holder?.SetWeapon(held);
        }
        runner.getTransform().Child("Scope")?.Active = !chara.Aparam.Has(ACTION_FLAG.NOTASHADOW);
        return CharaBodySettingRacer(type, runner, chara, body);
    }

    /// <summary>
    /// Shares FitBody with the units of a battle, but the owner is the runner's top node and the
    /// offset is that of ordinary characters, even for a boss.
    /// </summary>
    static CharaBehavior.charaBodyData CharaBodySettingRacer(eCharaType type, ICharaMotionEvent runner, charaParameter chara, SceneObject body)
    {
        var (material, player, sphere) = FitBody(type, runner.getTransform(), body, GroundManager._vOffsetChara);
        body.Add<CharaMotionEvent>().Initialize(runner, RightSideOf(chara).Bones, chara.effectid, eCharaType.ENEMY);
        return new() { body = body, charaMat = material, charaAnim = player, sphereCollider = sphere };
    }

    /// <summary>
    /// The clips are asked for on the player's side only, as RightSideOf gives them. Null or empty
    /// clip names may stand in the list, since LoadClips drops them.
    /// </summary>
    static CharacterLoad LoadVariant(charaParameter? chara, (string State, string? Clip)[] clips, bool isCacheable, bool isDownloadOnly)
    {
        var load = new CharacterLoad([], eCharaType.PLAYER, isCacheable, isDownloadOnly);
        if (chara is null)
            return load;
        load.LoadBody(chara.model_name);
        load.LoadClips(RightSideOf(chara), clips.Select(static one => one.Clip));
        return load;
    }

    /// <summary>
    /// The attributes let callers use both values without a null check once this has returned true.
    /// </summary>
    static bool CreateVariant([NotNullWhen(true)] charaParameter? chara, [NotNullWhen(true)] out ClipPlayer? player)
    {
        DebugUtils.Assert(chara is not null, "[CharacterFactory] chara is null.");
        return (player = chara is null ? null : CreateBody(chara)) is not null;
    }

    static void setVignetteAnimations(charaParameter chara, int vmotionId, ClipPlayer player) => BindVariant(chara, player, VignetteClips(chara, vmotionId));

    /// <summary>
    /// An id without a row gives null, for which RoomClips asserts and returns no clips; the body
    /// is still made.
    /// </summary>
    static void setHeadquartersAnimations(charaParameter chara, int vmotionId, ClipPlayer player) =>
        BindVariant(chara, player, RoomClips(chara, DataManager.headquarters.hq_motion?.FirstOrDefault(row => row.hq_motionid == vmotionId)));

    static void SetDuelGateAnimations(charaParameter chara, ClipPlayer player) => BindVariant(chara, player, GateClips(chara));

    static void BindVariant(charaParameter chara, ClipPlayer player, (string State, string? Clip)[] clips)
    {
        var binder = new ClipBinder(player, RightSideOf(chara));
        foreach (var (state, clip) in clips)
            binder.Bind(state, clip);
    }

    /// <summary>
    /// Without a motion row the bone type is null, but the side is still the player's.
    /// </summary>
    static MotionSet RightSideOf(charaParameter chara) => new(MotionSet.Find(chara.motionid, chara.model_name)?._boneType, eCharaType.PLAYER);

    /// <summary>
    /// The states are named after members of eCharaMotionState, so renaming one there renames the
    /// state here. Without a motion row the list is empty, and no assertion tells of it.
    /// </summary>
    static (string, string?)[] GateClips(charaParameter chara) => DataManager.motionlist.Get(chara.motionid) is { } m
        ? [(nameof(MotionWait), m._wait), (nameof(MotionWalk), m._walk), (nameof(MotionWin), m._win)] : [];

    /// <summary>
    /// The clips depend on vmotionId alone. The character serves only the assertion, which keeps
    /// quiet when there is none, as LoadVignetteCharacter allows.
    /// </summary>
    static (string, string?)[] VignetteClips(charaParameter? chara, int vmotionId)
    {
        var m = DataManager.vignette.masterData?.GetVignetteMotionData(vmotionId);
        DebugUtils.Assert(chara is null || m is not null, $"[CharacterFactory] Vignette Motion List Not Found -> VMotionID:{chara?.vmotionid}:{chara?.model_name}");
        return m is null ? [] :
        [
            ("home_idle", m.home_idle), ("home_01", m.home_01), ("home_02", m.home_02), ("home_03", m.home_03), ("home_04", m.home_04),
            ("home_05", m.home_05), ("home_06", m.home_06), ("tansaku_walk", m.tansaku_walk), ("tansaku_end", m.tansaku_end),
        ];
    }

    static (string, string?)[] RoomClips(charaParameter? chara, HeadquartersMotionData? m)
    {
        DebugUtils.Assert(chara is null || m is not null, $"[CharacterFactory] Headquarters Motion List Not Found -> VMotionID:{chara?.vmotionid}:{chara?.model_name}");
        (string State, string? Clip)[] clips = m is null ? [] :
        [
            ("idle", m.idle), ("walk", m.walk), ("belovedidle", m.tap_action_idle), ("belovedwalk", m.tap_action_walk), ("belovedaction", m.tap_action_reaction),
            ("itemidle", m.item_action_idle), ("itemwalk", m.item_action_walk), ("talk", m.motion_talk), ("linsten", m.motion_listen),
            .. Numbered("staymotion", m.motion), .. Numbered("itemactionA", m.item_reaction_small), .. Numbered("itemactionB", m.item_reaction_big),
        ];
        // Clips are numbered before the empty ones go, so the others keep their numbers: "a", "",
        // "c" in m.motion become staymotion_1 and staymotion_3.
        return Array.FindAll(clips, static one => !string.IsNullOrEmpty(one.Clip));

        // Counts from 1, and takes a missing array for an empty one.
        static IEnumerable<(string, string?)> Numbered(string state, string[]? clips) => (clips ?? []).Select((clip, i) => ($"{state}_{i + 1}", (string?)clip));
    }
}

/*
 * Gathers the files of a battle in two rounds. RequestAssets asks for what the party, the enemies,
 * the interface and the ground need, and notes in _motionLoadList the clips whose events may name
 * more. LoadRest is to be called until it answers true: when the loader is idle it opens those
 * clips, and their callbacks ask for the sounds and effects named there. The effects collect in
 * _loadListBuffer, and at the end their names pass into _loadBattleEffectName, which
 * isAssetBundleLoadEffect looks up.
 */
using static Veylorn.CharacterFactory;

namespace Veylorn;

// Everything that a battle needs is asked for before it begins, down to what the events in its clips name.
public sealed partial class BattleManager
{
    const int DefaultBackground = 10;

    static readonly string[] _mopUpSEList = ["SE_ENEMY_COUNT", "SE_KYUSHU_01"];

    /// <summary>By the beginning of an event's name, where what it names is found.</summary>
    static readonly (string Event, string Folder)[] EventFolders =
    [
        ("AttachWeaponModel", "Weapon"), ("ExecEffect", "BattleEffect"), ("ExecDeadEffect", "BattleEffect"), ("AttachEffect", "BattleEffect"),
        ("AttachModel", "BattleEffect"), ("ExecSound", "SE"), ("ExecVoice", "Voice"),
    ];

    /// <summary>A clip whose events are to be looked through.</summary>
    public sealed record MotionLoadRequestData(cLoadRequestData _orgData, bool _bPlayerLoad);

    /// <summary>
    /// Filled by RequestAssets and emptied by loadEffectfromMotin, so a later pass of LoadRest
    /// doesn't open the same clips again.
    /// </summary>
    readonly List<MotionLoadRequestData> _motionLoadList = [];
    /// <summary>
    /// Callbacks go on adding here after loadEffectfromMotin has returned, so it may be read and
    /// emptied only when the loader is idle.
    /// </summary>
    readonly List<cLoadRequestData> _loadListBuffer = [];
    readonly HashSet<string> _loadBattleEffectName = [];

    /// <summary>The effect is named by a clip and comes in a bundle.</summary>
    public bool isAssetBundleLoadEffect(string name) => _loadBattleEffectName.Contains(name);

    /// <summary>Leaves each file once, in the order of the paths.</summary>
    public static void FixLoadRequestData(List<cLoadRequestData> requests)
    {
        // ToList has to run before Clear, since the query is lazy and reads the very list that is
        // emptied. Of several requests with one path the first stays.
        var kept = requests.DistinctBy(static request => request._fullPath).OrderBy(static request => request._fullPath, StringComparer.Ordinal).ToList();
        requests.Clear();
        requests.AddRange(kept);
    }

    public static void listupCharaMotionEventData(List<MotionLoadRequestData> motions, List<cLoadRequestData> requests, bool isPlayer)
    {
        // A name needs r or l, an underscore and at least one more character: "r_x" passes, "r_"
        // doesn't. A clip that is already listed keeps its first entry, so one that both sides use
        // stays marked as the player's, whose list comes first.
        foreach (var request in requests)
            if (request._type == typeof(Clip) && request._path.Contains(MotionPath) && request._name is ['r' or 'l', '_', _, ..]
                && !motions.Exists(listed => listed._orgData._fullPath == request._fullPath))
                motions.Add(new(request, isPlayer));
    }

    /// <summary>Asks for the clips, and as each comes for what its events name. The models among that are added to the list.</summary>
    public static List<cLoadRequestData> loadEffectfromMotin(List<cLoadRequestData> found, List<MotionLoadRequestData> motions, bool downloadOnly)
    {
        var assets = AssetBundleManager.Get();
        foreach (var (clip, _) in motions)
        {
            // Has to be asked before the request, which itself brings the clip into memory. A clip
            // marked as download only is opened just for its events and released afterwards,
            // unless it was in memory already.
            var isWanted = !clip._isDownloadOnly || assets.IsAssetInMemory(clip._type, clip._name, clip._path);
            assets.LoadRequest(clip._type, clip._path, clip._name, AssetBundleManager.ePriority.Normal, (_, loaded) =>
            {
                foreach (var happening in (loaded.assetObject as Clip)?.Events ?? [])
                    RequestEventAssets(happening, found, clip._isCacheable, downloadOnly);
                if (!isWanted)
                    assets.ReleaseObject(loaded);
            });
        }
        motions.Clear();
        return found;
    }

    static void RequestEventAssets(ClipEvent happening, List<cLoadRequestData> found, bool isCacheable, bool downloadOnly)
    {
        // When no row fits, Find gives the default tuple, whose Folder is null.
        var folder = Array.Find(EventFolders, row => happening.Method.StartsWith(row.Event, StringComparison.Ordinal)).Folder;
        // "a:b" names two files, while "a:b:c" gives "a" and "b:c". An argument that is no string,
        // or whose first name is empty, asks for nothing.
        if (folder is null || (happening.Argument as string)?.Split(':', 2) is not [not "", ..] names)
            return;
        var isSound = folder is "SE" or "Voice";
        // Of a sound's argument the first name alone counts, of an effect's or model's both; a
        // name that the server doesn't have is passed over.
        foreach (var name in names.Take(isSound ? 1 : 2).Where(name => DataManager.file.isServerFileExists(folder, name)))
            if (isSound)
                LoadObject_loadData(typeof(AudioClip), "Bundle/" + folder, name, isCacheable, downloadOnly);
            else
                subMotionEventEffectLoad(folder, name, found, isCacheable, downloadOnly);
    }

    static void subMotionEventEffectLoad(string folder, string name, List<cLoadRequestData> found, bool isCacheable, bool downloadOnly)
    {
        var request = LoadObject_loadData(typeof(SceneObject), "Bundle/" + folder, name, isCacheable, downloadOnly);
        // The same effect may be named by many events. It is requested each time but listed once,
        // by its path.
        if (!found.Exists(known => known._fullPath == request._fullPath))
            found.Add(request);
    }

    void loadEffectAssetBundleList(List<cLoadRequestData> requests) => _loadBattleEffectName.UnionWith(requests.Select(static request => request._name));

    /// <summary>A battle without a background of its own looks like the place where the quest began.</summary>
    static void CheckBackground()
    {
        if (Entry.bg != -1)
            return;
        var quest = DataManager.quest.findDigest(DataManager.quest.lastPlayedQuest?.quest_id ?? 0);
        var area = quest is null ? null : DataManager.map.getAreaInfo(quest.area_id);
        // Without a known quest the area is null too, so getPlace isn't called and quest! isn't
        // read. An unknown quest, area, route or place all end at the default.
        Entry.bg = (quest is { isRouteQuest: true } ? area?.getRoute(quest.from, quest.to)?.battleBg : area?.getPlace(quest!.place_id)?.battleBg) ?? DefaultBackground;
    }

    void RequestAssets()
    {
        // The party goes first because the enemies' request is handed its list. Doubles leave each
        // list before its clips are looked through.
        var party = _playerManager.RequestAssetBundle();
        FixLoadRequestData(party);
        listupCharaMotionEventData(_motionLoadList, party, isPlayer: true);
        var enemies = _enemyManager.RequestAssetBundle(party);
        FixLoadRequestData(enemies);
        listupCharaMotionEventData(_motionLoadList, enemies, isPlayer: false);
        // Without a player the comparison with null is false, and these effects are left out.
        if (DataManager.user.player?.veylorn_power > 0)
        {
            var skill = DataManager.veylornSkill.get(1);
            foreach (var effect in (string?[])["BtEffect_SP_MagicH_Nml", skill?.str0, skill?.str1, skill?.str2])
                LoadVeylornEffect(effect);
        }
        CharacterFactory.PrepareSkeleton();
        loadReqBattleUITexture();
        _interfaceManager._charaTexMgr.LoadBattleCharaTexture();
        _groundManager.RequestAssetBundleMainData(Entry.bg);
    }

    static void LoadVeylornEffect(string? path)
    {
        // A null path gives a null name and is skipped, which covers a missing skill row;
        // "a/b.prefab" gives "b".
        if (Path.GetFileNameWithoutExtension(path) is { } name && IsListedEffect(name))
            AssetBundleManager.Get().LoadRequest(typeof(SceneObject), EffectPath, name, AssetBundleManager.ePriority.High);
    }

    static void loadReqBattleUITexture()
    {
        var assets = AssetBundleManager.Get();
        for (var heart = 1; heart <= 4; heart++)
            assets.DownloadRequest(typeof(Texture), "Bundle/Common", $"Reward_gui_dear_heart_{heart:D2}");
        assets.DownloadRequest(typeof(Texture), "Bundle/Trimmed_Whole", "cha_2d_whole_Tofla_EX");
        if (Mode == BattleMode.NewRaidAngerBoss)
            assets.DownloadRequest(typeof(Texture), "Bundle/NewRaid", "AngerBossKOText_00");
    }

    static void RequestEventSounds()
    {
        if (DataManager.quest.lastPlayedQuest?.type == QuestType.Event)
            foreach (var cue in _mopUpSEList.Where(static cue => DataManager.file.isServerFileExists("SE", cue)))
                AssetBundleManager.Get().DownloadRequest(typeof(AudioClip), "Bundle/SE", cue, ignoreErr: true);
    }

    /// <summary>Asks for what could only be known once the first files were there; true when all is in.</summary>
    bool LoadRest()
    {
        var assets = AssetBundleManager.Get();
        // Either step may put new requests in the queue, so the loader is asked again before the
        // next step and before the end. Each call starts from the top, so divBattleLoad runs again
        // on every idle pass.
        if (!assets.isLoadRequestFile())
            _enemyManager.divBattleLoad();
        if (!assets.isLoadRequestFile())
            loadEffectfromMotin(_loadListBuffer, _motionLoadList, downloadOnly: true);
        if (assets.isLoadRequestFile())
            return false;
        loadEffectAssetBundleList(_loadListBuffer);
        _loadListBuffer.Clear();
        return true;
    }
}

/*
 * Turns the ids and names that panels ask for into wishes, and hands out the textures once they
 * are there. The Create methods replace a family's wishes and the Add methods extend them; pieces
 * then poll the getter of the same family with the same name. Pictures of which one is shown at a
 * time go through a Load method and its getter instead. Asking for icons can first unload what
 * earlier screens left behind.
 */
namespace Veylorn;

/// <summary>
/// The pictures of a map's scene. A panel names what it wants once; its pieces show a placeholder and ask by name until theirs is
/// there. Each picture arrives by itself, so a slow one holds back no other.
/// </summary>
public sealed partial class MapTextureManager : Component
{
    public const string ObjectName = "MapTextureManager";
    const string CharaIcons = "Card_Icon", Town = "Town", WholeFigures = "Trimmed_Whole";

    /// <summary>
    /// Request takes these names from the game's resources instead of a bundle, whatever folder the
    /// wish names.
    /// </summary>
    static readonly string[] BuiltInIcons =
    [
        "main_gui_icon_free_01", "main_gui_icon_main_01", "main_gui_icon_chain_01", "main_gui_icon_event_01", "main_gui_icon_sp_quest",
        "main_gui_icon_challenge_01", "main_gui_icon_Gaiden_01", "main_gui_icon_casino_01", "main_gui_icon_gentei_01",
    ];

    static Texture? _questIconTex;

    readonly Family _icons = new(), _portraits = new(), _uzuIcons = new(), _eventPoints = new(), _items = new(), _towerIcons = new(), _newRaidIcons = new();
    readonly Slot _areaMap = new("Map"), _townBG = new(Town), _raidBanner = new("RaidBanner"), _casinoChara = new(WholeFigures);
    readonly Slot _conquestBanner = new(Town), _favoriteChara = new(WholeFigures), _uzuChara = new(WholeFigures);
    /// <summary>
    /// Loaded when first asked for and then kept, because pieces may ask for a placeholder again
    /// and again.
    /// </summary>
    Texture? _dummyIcon, _emptyIcon, _dummyLongTex, _emptyLongTex;

    /// <summary>The one of the running scene.</summary>
    public static MapTextureManager? Find() => World.Find(ObjectName)?.Get<MapTextureManager>();

    /// <summary>Wants these icons of characters and quests in place of the ones before.</summary>
    public void CreateIconTextures(IEnumerable<int>? idList, IEnumerable<string>? spIconList, bool unloadResources = true)
    {
        // Unloading must come first: it empties the family, so that Replace requests the names
        // anew. Afterwards it would throw away the wishes just made.
        if (unloadResources)
            UnloadResources();
        _icons.Replace(Icons(idList, spIconList));
    }

    public void AddIconTextures(IEnumerable<int>? idList, IEnumerable<string>? spIconList, bool unloadResources)
    {
        // When the unloading goes through, the icons wanted before are gone too, and this works
        // like CreateIconTextures.
        if (unloadResources)
            UnloadResources();
        _icons.Add(Icons(idList, spIconList));
    }

    public void CreateLongIconTextures(IEnumerable<int>? idList) => _portraits.Replace(Portraits(idList));
    public void AddLongIconTextures(IEnumerable<int>? idList) => _portraits.Add(Portraits(idList));
    public void CreateUzuIconTextures(IEnumerable<string>? iconNameList) => _uzuIcons.Replace(Offered("Uzu", iconNameList));
    public void CreateBundleItemIconTextures(IEnumerable<string>? iconNameList) => _items.Replace(Offered("Item", iconNameList));
    public void CreateNewRaidIconTextures(IEnumerable<string>? bellItemIconNameList) => _newRaidIcons.Replace(Offered("NewRaid", bellItemIconNameList));

    /// <summary>
    /// Both folders share one family that is keyed by name alone. A name offered in both is taken
    /// from the character icons, which come first.
    /// </summary>
    public void CreateTowerIconTextures(IEnumerable<string>? charaIconNameList, IEnumerable<string>? townIconNameList) =>
        _towerIcons.Replace(Offered(CharaIcons, charaIconNameList).Concat(Offered(Town, townIconNameList)));

    /// <summary>
    /// Without a running cover event or a point list there are no wishes and nothing is requested.
    /// Repeated calls request just the names that are new.
    /// </summary>
    public void CreateEventPointIconTextures() => _eventPoints.Add(
        (DataManager.gameinfo.cover?.point_list?.GetCoverPointList() ?? []).OfType<CoverPoint>()
            .Select(point => new Wish("MopUp", point.GetIcon(CoverPoint.IconSize.Size_S))),
        AssetBundleManager.ePriority.High);

    /// <summary>
    /// Null means not wanted, still loading or arrived without a texture; callers can't tell these
    /// apart here.
    /// </summary>
    public Texture? GetIconTexture(string name) => _icons.Find(name);
    public Texture? GetLongIconTexture(string name) => _portraits.Find(name);
    public Texture? GetUzuIconTexture(string name) => _uzuIcons.Find(name);
    public Texture? GetEventPointIconTexture(string name) => _eventPoints.Find(name);
    public Texture? GetBundleItemIconTexture(string name) => _items.Find(name);
    public Texture? GetTowerIconTexture(string name) => _towerIcons.Find(name);
    public Texture? GetNewRaidIconTexture(string name) => _newRaidIcons.Find(name);

    public bool IsIconTextureExists(string name) => GetIconTexture(name) is not null;
    public bool IsLongIconTextureExists(string name) => GetLongIconTexture(name) is not null;
    public bool IsUzuIconTextureExists(string name) => GetUzuIconTexture(name) is not null;
    public bool IsBundleItemTextureExists(string name) => GetBundleItemIconTexture(name) is not null;
    public bool IsTowerIconTextureExists(string name) => GetTowerIconTexture(name) is not null;
    public bool IsNewRaidIconTextureExists(string name) => GetNewRaidIconTexture(name) is not null;

    // A name that the server doesn't offer is never wanted; rows then take their default picture.
    public bool IsUzuIconTextureName(string name) => _uzuIcons.Wants(name);
    /// <summary>
    /// True as soon as the name is wanted, before its texture is there, so a row can tell a picture
    /// on its way from one that won't come.
    /// </summary>
    public bool IsTowerIconTextureName(string name) => _towerIcons.Wants(name);
    public bool IsNewRaidIconTextureName(string name) => _newRaidIcons.Wants(name);

    /// <summary>
    /// The old map is dropped at once, so GetAreaMapTex gives null until the new one arrives.
    /// Asking for the map already shown changes nothing.
    /// </summary>
    public void LoadAreaMapTex(string texName) => _areaMap.Load(texName);
    public void LoadTownBGTex(string texName) => _townBG.Load(texName);
    public void LoadRaidBannerTex(string texName) => _raidBanner.Load(texName);
    public void LoadCasinoCharaTex(string texName) => _casinoChara.Load(texName);
    public void LoadConquestBannerTex(string texName) => _conquestBanner.Load(texName);
    public void LoadFaviriteCharaTex(string texName) => _favoriteChara.Load(texName);
    public void LoadUzuCharacterTex(string texName) => _uzuChara.Load(texName);

    public Texture? GetAreaMapTex() => _areaMap.Texture;
    public Texture? GetTownBGTex() => _townBG.Texture;
    public Texture? GetRaidBannerTex() => _raidBanner.Texture;
    /// <summary>
    /// Gives what LoadCasinoCharaTex has loaded, despite the different name.
    /// </summary>
    public Texture? GetCasinoBannerTex() => _casinoChara.Texture;
    public Texture? GetConquestBannerTex() => _conquestBanner.Texture;
    public Texture? GetFavoriteCharaTex() => _favoriteChara.Texture;
    public Texture? GetUzuCharacterTex() => _uzuChara.Texture;

    public Texture? GetDummyIconTex() => _dummyIcon ??= Resources.Load<Texture>("2D/Texture/Common/cha_2d_icon_Blank");
    public Texture? GetEmptyIconTex() => _emptyIcon ??= Resources.Load<Texture>("2D/Texture/Card/cha_2d_icon_empty");
    public Texture? GetDummyLongTex() => _dummyLongTex ??= Resources.Load<Texture>("2D/Texture/Common/cha_2d_tanz_Blank");
    public Texture? GetEmptyLongTex() => _emptyLongTex ??= Resources.Load<Texture>("2D/Texture/Card/cha_2d_tanz_s_empty");

    /// <summary>The icon of the quest that the player chose last; it outlives the scene.</summary>
    public static void SetSelectedQuestIcon(Texture? iconTex) => _questIconTex = iconTex;
    public static Texture? GetSelectedQuestIcon() => _questIconTex;

    /// <summary>Gives back the memory of the screens before, unless somebody is waiting for a picture.</summary>
    void UnloadResources()
    {
        var assets = AssetBundleManager.Get();
        // One pending request anywhere cancels the whole unloading, clearing included. The
        // families then keep their names, and a following Replace may find nothing new to load.
        if (assets.isLoadRequestFile())
            return;
        assets.ReleaseAll(force: false, bGC: false);
        // A name that is still held counts as wanted and would not be requested again, so the
        // entries go together with the released assets. Event points, bundle items and the other
        // four slots keep theirs.
        foreach (var family in (ReadOnlySpan<Family>)[_icons, _portraits, _uzuIcons, _towerIcons, _newRaidIcons])
            family.Clear();
        foreach (var slot in (ReadOnlySpan<Slot>)[_areaMap, _townBG, _raidBanner])
            slot.Clear();
    }

    /// <summary>
    /// Ids are resolved with subId 0, so the tower's Ex icon has to be asked for by name. Null
    /// lists count as empty.
    /// </summary>
    static IEnumerable<Wish> Icons(IEnumerable<int>? ids, IEnumerable<string>? names) =>
        (ids ?? []).Select(id => GetIconTexNameImpl(id, 0)).Concat(names ?? []).Select(name => new Wish(FolderOf(name), name));

    /// <summary>
    /// The name's beginning alone decides the folder, so a character icon named otherwise would be
    /// looked for in Town.
    /// </summary>
    static string FolderOf(string iconName) => iconName.StartsWith("cha_2d_icon_", StringComparison.Ordinal) ? CharaIcons : Town;

    /// <summary>
    /// Ids below 1 are kinds of quests and have no portrait, so they are left out.
    /// </summary>
    IEnumerable<Wish> Portraits(IEnumerable<int>? ids) => (ids ?? []).Where(id => id >= 1).Select(id => new Wish("Card_LongVer3", GetLongTexName(id)));

    static IEnumerable<Wish> Offered(string folder, IEnumerable<string>? names) =>
        (names ?? []).Where(name => DataManager.file.isServerFileExists(folder, name)).Select(name => new Wish(folder, name));
}

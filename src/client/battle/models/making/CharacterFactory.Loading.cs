namespace Veylorn;

// Asks for the files of characters and weapons, and knows their names.
public static partial class CharacterFactory
{
    /// <summary>A file that was asked for.</summary>
    /// <param name="_isCacheable">It stays in memory when the scene ends.</param>
    /// <param name="_isDownloadOnly">It is only brought onto the device.</param>
    public sealed record cLoadRequestData(Type _type, string _path, string _name, bool _isCacheable, bool _isDownloadOnly)
    {
        public string _fullPath { get; } = $"{_path}/{_name}";
    }

    public static string GetCharaTextureNameFaceBustUp(int cid) => CharaPicture.Face(cid);
    public static string GetCharaTextureNameWhole(int cid) => CharaPicture.Whole(cid);
    public static string GetCharaTextureNameIcon(int cid) => CharaPicture.Icon(cid);
    public static string GetCharaTextureNameSortieAttack(int cid) => $"cha_2d_attack01_{cid:D5}";

    public static List<string> getFullPathList(List<cLoadRequestData> requests) => requests.ConvertAll(static request => request._fullPath);

    /// <summary>The server has a bundle for the effect; all others are the game's own.</summary>
    public static bool IsListedEffect(string? name) => !string.IsNullOrEmpty(name) && DataManager.file.isServerFileExists("BattleEffect", name);

    /// <summary>For a file that nobody will ask after.</summary>
    internal static void LoadObject(Type type, string path, string name, bool isCacheable, bool isDownloadOnly)
    {
        if (isDownloadOnly)
            AssetBundleManager.Get().DownloadRequest(type, path, name);
        else
            AssetBundleManager.Get().LoadRequest(type, path, name, isStatic: isCacheable);
    }

    public static cLoadRequestData LoadObject_loadData(Type type, string path, string name, bool isCacheable, bool isDownloadOnly)
    {
        LoadObject(type, path, name, isCacheable, isDownloadOnly);
        return new(type, path, name, isCacheable, isDownloadOnly);
    }

    /// <param name="weaponid">-1 for the character's own.</param>
    /// <param name="heroCard">Set if it comes as the party's hero.</param>
    public static List<cLoadRequestData> LoadCharacter(
        int charaid, int weaponid, bool isCacheable, eCharaType motionType, bool isDownloadOnly, CardInfo? heroCard = null, int[]? runes = null)
    {
        var load = new CharacterLoad([], motionType, isCacheable, isDownloadOnly);
        load.LoadCharacter(DataManager.chara.get(charaid), new() { WeaponId = weaponid, HeroCard = heroCard, Runes = runes });
        return load.Requests;
    }

    /// <returns>The path of the model; null for a weapon that is not in the table.</returns>
    public static string? LoadWeapon(int weaponid, bool isCacheable, bool isDownloadOnly) => LoadWeapon_loadData(weaponid, isCacheable, isDownloadOnly)?._fullPath;

    public static cLoadRequestData? LoadWeapon_loadData(int weaponid, bool isCacheable, bool isDownloadOnly) =>
        DataManager.weapon.get(weaponid) is { model: { Length: > 0 } model } ? LoadObject_loadData(typeof(SceneObject), WeaponPath, model, isCacheable, isDownloadOnly) : null;

    /// <param name="cardInfo">The supporter's card; none for a helper's supporter.</param>
    public static void LoadDenjuSkill(
        List<cLoadRequestData> nameList, int baseCharaid, int denjuCharaid, int limitBreak, CardInfo? cardInfo, bool isCacheable, bool isDownloadOnly)
    {
        if (DataManager.chara.get(baseCharaid) is { } member && DataManager.chara.get(denjuCharaid) is { } teacher)
            new CharacterLoad(nameList, eCharaType.PLAYER, isCacheable, isDownloadOnly).LoadDenjuSkill(member, teacher, limitBreak, cardInfo);
    }

    /// <summary>Brings everyone in any of the player's parties onto the device.</summary>
    public static void LoadParty()
    {
        foreach (var card in (DataManager.user.player?.forms ?? []).SelectMany(static form => form.GetMembers()).Select(static member => member.Card).Distinct())
        {
            LoadCharacter(card.ID, card.skin_id >= 1 ? card.skin_id : card.weaponid, isCacheable: true, eCharaType.PLAYER, isDownloadOnly: true);
            LoadObject(typeof(Texture), "Bundle/Trimmed_BustUp", GetCharaTextureNameFaceBustUp(card.ID), isCacheable: true, isDownloadOnly: true);
            LoadObject(typeof(Texture), "Bundle/Trimmed_Whole", GetCharaTextureNameWhole(card.ID), isCacheable: true, isDownloadOnly: true);
            LoadObject(typeof(Texture), "Bundle/Card_Icon", GetCharaTextureNameIcon(card.ID), isCacheable: true, isDownloadOnly: true);
        }
    }

    /// <summary>The patterns with which a character answers the skills of others.</summary>
    public static int[] CreateSAutoMotionSkillBossPatternList(int cid) =>
    [
        .. DataManager.sympathyAbility.getSympathyAbilityList(cid)
            .Where(static row => row.ability == ABILITY_TYPE.SAutoMotionSkill).Select(static row => SkillLook.Id(row.str0)).Where(static id => id != 0),
    ];
}

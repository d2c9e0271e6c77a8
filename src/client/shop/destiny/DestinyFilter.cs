/*
 * Holds the player's ticks for the destiny shop, stores them in LocalSettings and picks the offers
 * that match. Load builds a filter from three saved keys and Save writes them back. ExecuteFiliter
 * asks Passes about each offer, which checks four groups: owned or new, job, weapon and home.
 * Ticks within a group widen the choice, while a character has to satisfy all the groups.
 */
namespace Veylorn;

/// <summary>Which of the destiny shop's characters the player wants to see. It stays from visit to visit.</summary>
/// <param name="ticks">Values of <see cref="FilterType"/>.</param>
public sealed class DestinyFilter(List<int> ticks, List<int> homes, bool withBattleHome)
{
    /// <summary>
    /// The numbers are saved in the settings, and Group counts from the first member of each block.
    /// Moving or inserting a member would change the meaning of saved ticks and break the match
    /// with Jobs and the weapon order.
    /// </summary>
    public enum FilterType
    {
        Type_NotNewCharacter, Type_NewCharacter, Job_Warrior, Job_Knight, Job_Archer, Job_Wizard, Job_Healer,
        Weapon_Zan, Weapon_Da, Weapon_Totsu, Weapon_Yumi, Weapon_Ma, Weapon_Sei, Weapon_Kobushi, Weapon_Ju, Weapon_So,
    }

    const string PrefsDestinyShopFilterArcana = "DestinyShopFilter_Arcana", PrefsDestinyShopFilterHome = "DestinyShopFilter_Home";
    const string PrefsDestinyShopFilterBattleHome = "DestinyShopFilter_BattleHome";

    /// <summary>In the order of their ticks.</summary>
    static readonly JOB_TYPE[] Jobs = [JOB_TYPE.WARRIOR, JOB_TYPE.SHIELD, JOB_TYPE.ARCHERY, JOB_TYPE.WIZARD, JOB_TYPE.HEALER];

    /// <summary>
    /// The caller's lists are kept, not copied, so later changes to them change this filter.
    /// </summary>
    readonly List<int> _filterArcana = ticks, _filterHome = homes;
    readonly bool _filterBattleHome = withBattleHome;

    public bool HasAnyFilterApplied => _filterArcana.Count > 0 || _filterHome.Count > 0 || _filterBattleHome;

    public static DestinyFilter Load() => new(LoadArcanaFilterSetting(), LoadHomeFilterSetting(), LoadBattleHomeFilterSetting());

    public static List<int> LoadArcanaFilterSetting() => Read(PrefsDestinyShopFilterArcana);
    public static List<int> LoadHomeFilterSetting() => Read(PrefsDestinyShopFilterHome);
    public static bool LoadBattleHomeFilterSetting() => LocalSettings.GetInt(PrefsDestinyShopFilterBattleHome) > 0;

    public static void DeletePlayerPrefs()
    {
        LocalSettings.Delete(PrefsDestinyShopFilterArcana);
        LocalSettings.Delete(PrefsDestinyShopFilterHome);
        LocalSettings.Delete(PrefsDestinyShopFilterBattleHome);
    }

    public void Save()
    {
        // No ticks are saved as an empty text, which Read turns back into an empty list; 3 and 7
        // are saved as "3,7".
        LocalSettings.Set(PrefsDestinyShopFilterArcana, string.Join(',', _filterArcana));
        LocalSettings.Set(PrefsDestinyShopFilterHome, string.Join(',', _filterHome));
        LocalSettings.Set(PrefsDestinyShopFilterBattleHome, _filterBattleHome ? 1 : 0);
        LocalSettings.Save();
    }

    public DestinyShopItemInfo[] ExecuteFiliter(DestinyShopItemInfo[] offers) => Array.FindAll(offers, offer => Passes(offer.id));

    bool Passes(int cid)
    {
        var chara = DataManager.chara.get(cid);
        // The weapon's distance from Weapon_Type0 is its place in the block: 3 leads to 7 + 3 =
        // 10, Weapon_Yumi.
        var weapon = PartyManager.GetCharaWeaponFilter(cid) - PartyManager.FilterType.Weapon_Type0;
        // For jobs, ARCHERY stands at 2 in Jobs, which gives 2 + 2 = 4, Job_Archer. A job that is
        // not in the table, or a character without data, gives -1 and fails as soon as any job is
        // ticked. The battle home widens the home group and has no effect while no home is ticked.
        return Group(FilterType.Type_NotNewCharacter, FilterType.Type_NewCharacter, DataManager.user.player?.IsOwnedCard(cid) == true ? 0 : 1)
            && Group(FilterType.Job_Warrior, FilterType.Job_Healer, chara is null ? -1 : Array.IndexOf(Jobs, chara.jobtype))
            && Group(FilterType.Weapon_Zan, FilterType.Weapon_So, weapon)
            && (_filterHome.Count == 0 || chara is not null && (_filterHome.Contains(chara.home) || _filterBattleHome && _filterHome.Contains(chara.battle_home)));
    }

    /// <summary>A group without a tick lets all pass.</summary>
    /// <param name="place">Which of its ticks stands for the character; negative for none.</param>
    bool Group(FilterType first, FilterType last, int place) =>
        !_filterArcana.Exists(tick => tick >= (int)first && tick <= (int)last) || place >= 0 && _filterArcana.Contains((int)first + place);

    static List<int> Read(string key) =>
        LocalSettings.GetText(key) is { Length: > 0 } text ? [.. text.Split(',').Select(static piece => int.TryParse(piece, out var number) ? number : 0)] : [];
}

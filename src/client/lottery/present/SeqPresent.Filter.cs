/*
 * Narrows the present list by kind, job, rarity and weapon. OnSort opens PanelPresentFilter with
 * the current choice, and ExecFilterSort saves the new one and rebuilds the list. CheckFilter
 * judges a single present, asking Matches about each chosen button. With Type_Item chosen, an item
 * that is no card passes whatever the other groups say.
 */
using System.Globalization;
using static Veylorn.PanelPresentFilter;

namespace Veylorn;

// The filter lasts for one visit, which includes the trip to the reward scene and back.
public sealed partial class SeqPresent
{
    const string PREF_FILTER = "PresentFilter_v300";
    const int AnyWeapon = 7;

    static readonly JOB_TYPE[] FilterJobs = [JOB_TYPE.WARRIOR, JOB_TYPE.SHIELD, JOB_TYPE.ARCHERY, JOB_TYPE.WIZARD, JOB_TYPE.HEALER];
    /// <summary>
    /// In the order of the weapon buttons: Weapon_Kobushi has offset 6 and so asks for weapon type
    /// 8.
    /// </summary>
    static readonly int[] FilterWeapons = [0, 1, 2, 3, 4, 5, 8, 9, 10];

    List<FilterType> _curFilter = [];

    public static void ClearFilterList() => LocalSettings.Delete(PREF_FILTER);

    /// <summary>What is damaged is left out.</summary>
    public static List<FilterType> LoadFilterList() => [.. LocalSettings.GetText(PREF_FILTER).Split(',').Skip(1)
        .Select(static part => (FilterType)(int.TryParse(part, CultureInfo.InvariantCulture, out var value) ? value : -1)).Where(Enum.IsDefined)];

    /// <summary>
    /// Each number follows a comma, so 2 and 5 give ",2,5" and LoadFilterList skips the empty part
    /// in front. An empty filter loads as an empty list.
    /// </summary>
    static void SaveFilterList(List<FilterType> filter) => LocalSettings.Set(PREF_FILTER, string.Concat(filter.Select(static type => $",{(int)type}")));

    public void OnSort()
    {
        if (_state != PresentMenuState.Selecting || Box.Length == 0)
            return;
        ClearCheckBox();
        Sfx.Play("SE_TOUCH");
        PanelPresentFilter.Create(_nullDialog)?.BringIn(_curFilter, ExecFilterSort);
    }

    void ExecFilterSort(List<FilterType> filter)
    {
        SaveFilterList(_curFilter = filter);
        CreatePresentList();
    }

    /// <summary>A present must match one chosen button of each group in which any is chosen.</summary>
    public static bool CheckFilter(PresentInfo present, List<FilterType> filter) => filter.Count == 0 || present.data is { } item
        && (filter.Contains(FilterType.Type_Item) && !item.isCardType() || filter.GroupBy(GroupOf).All(group => group.Any(type => Matches(item, type))));

    /// <summary>
    /// The cases lean on the enum's order: what is left below Rarity_5 is a job, and below
    /// Weapon_Zan a rarity. Rarity_4 has offset 1, so it asks for 5 - 1 = 4.
    /// </summary>
    static bool Matches(ItemDetail item, FilterType type) => type switch
    {
        FilterType.Type_Character => item.isCharaCard(),
        FilterType.Type_CharaReinforce => item.type == TreasureKind.chara_rf,
        FilterType.Type_WeaponReinforce => item.type == TreasureKind.weapon_rf,
        FilterType.Type_WeaponEvolve => item.type == TreasureKind.weapon_ev,
        FilterType.Type_Item => !item.isCardType(),
        < FilterType.Rarity_5 => daCharacter.GetJobType(item) is var job && (job == JOB_TYPE.ALMIGHTY || job == FilterJobs[type - FilterType.Job_Warrior]),
        < FilterType.Weapon_Zan => daCharacter.GetRarity(item) == 5 - (type - FilterType.Rarity_5),
        _ => daCharacter.GetWeaponType(item) is var weapon && (weapon == AnyWeapon || weapon == FilterWeapons[type - FilterType.Weapon_Zan]),
    };
}

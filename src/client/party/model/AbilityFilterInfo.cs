/*
 * Keeps the union filter of one card list as three lists of numbers, indexed by FilterUnionGroup,
 * and converts them to and from the text in LocalSettings. Convert2String makes the text and
 * LoadFromSettings reads it back under PrefKey. Weapons are held as button positions and become
 * kinds only in GetFilterIdList, while jobs and homes are handed out as they are held.
 */
using System.Globalization;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>The jobs, weapons and homes for which the player looks for union abilities in one card list.</summary>
public sealed class AbilityFilterInfo
{
    const string Tab = nameof(FilterCategoryType.Filter_Union);

    readonly List<int>[] m_filterList = [[], [], []];

    public AbilityFilterInfo(ListType listType, bool load)
    {
        this.listType = listType;
        // A load that fails halfway leaves the numbers read so far in the lists, so they are
        // emptied here.
        if (load && !LoadFromSettings())
            Clear();
    }

    public ListType listType { get; }
    public string PrefKey => SettingsKey(listType);

    /// <summary>The buttons of a group; homes come as the player meets them.</summary>
    public static int GetParamTypeNum(FilterUnionGroup group) => group switch
    {
        FilterUnionGroup.UnionJob => (int)JOB_TYPE.ALMIGHTY,
        FilterUnionGroup.UnionWeapon => FilterWeaponKinds.Length,
        _ => 0,
    };

    public void Clear() => Array.ForEach(m_filterList, list => list.Clear());
    public bool IsFiltered() => Array.Exists(m_filterList, list => list.Count > 0);
    public bool IsSelected(FilterUnionGroup group, int value) => m_filterList[(int)group].Contains(value);
    public List<int> GetSelectedHomeIdInfo() => m_filterList[(int)FilterUnionGroup.UnionHome];
    /// <summary>
    /// The caller's list itself is stored, not a copy, so a later Assign or Clear changes that same
    /// list.
    /// </summary>
    public void SetSelectedHomeIdInfo(List<int> selectedHomeIdList) => m_filterList[(int)FilterUnionGroup.UnionHome] = selectedHomeIdList;

    public bool Assign(FilterUnionGroup group, int value)
    {
        if (IsSelected(group, value))
            return false;
        m_filterList[(int)group].Add(value);
        return true;
    }

    /// <summary>Jobs, kinds of weapon or homes, as the tables number them.</summary>
    public List<int> GetFilterIdList(FilterUnionGroup group) => group == FilterUnionGroup.UnionWeapon
        ? [.. m_filterList[(int)group].Select(button => (int)FilterWeaponKinds[button]).Reverse()]
        : m_filterList[(int)group];

    /// <summary>
    /// Groups holding [1, 3], [] and [12], in that order, give "1-3==12" after the tab name and
    /// comma; an empty group keeps its place between the signs.
    /// </summary>
    public string Convert2String() => $"{Tab},{string.Join('=', m_filterList.Select(list => string.Join('-', list)))}";

    /// <returns>False when nothing is stored, or something damaged.</returns>
    public bool LoadFromSettings()
    {
        Clear();
        var stored = LocalSettings.GetText(PrefKey).Split(',');
        // Text that begins with another tab's name counts as loaded with nothing chosen, provided
        // that the key exists.
        if (stored[0] != Tab)
            return LocalSettings.Has(PrefKey);
        if (stored is not [_, var text] || text.Split('=') is not { Length: (int)FilterUnionGroup.Max } groups)
            return false;
        for (FilterUnionGroup group = 0; group < FilterUnionGroup.Max; group++)
            foreach (var number in groups[(int)group].Split('-', StringSplitOptions.RemoveEmptyEntries))
            {
                // Jobs and weapons must lie below their number of buttons. Homes are exempt
                // because GetParamTypeNum gives 0 for them, which would refuse every one. No lower
                // bound is needed, as the minus sign is the separator and is split away.
                if (!int.TryParse(number, CultureInfo.InvariantCulture, out var value) || group != FilterUnionGroup.UnionHome && value >= GetParamTypeNum(group))
                {
                    DebugUtils.LogWarning("Convert Error : " + number);
                    return false;
                }
                Assign(group, value);
            }
        return true;
    }
}

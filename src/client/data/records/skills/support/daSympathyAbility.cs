namespace Veylorn;

/// <summary>The attacks that characters join in when party members use their skills.</summary>
public sealed class daSympathyAbility
{
    readonly MasterList<sympathyAbilityData> _rows = new(row => row.id);

    // Replaced as a whole, so lookups from several threads need no lock.
    volatile Dictionary<int, skillParameter?[]>? _sympashyAbilityDataDic;

    public sympathyAbilityData[]? sympathyAbilityDataList => _rows.Rows;

    public void clear()
    {
        _rows.Clear();
        _sympashyAbilityDataDic = null;
    }

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        _rows.Publish(Json.ReadRows<sympathyAbilityData>(dic, "sympathy_skill_info"));

    /// <summary>Ties the characters to their skill rows; needed whenever either table is new.</summary>
    public void initSympathyAbility() =>
        _sympashyAbilityDataDic = (sympathyAbilityDataList ?? [])
            .GroupBy(row => row.id)
            .ToDictionary(rows => rows.Key, rows => rows.Select(row => DataManager.skill.get(row.ability)).ToArray());

    public skillParameter? getSympathyAbility(int id) =>
        getAbilityList(id)?.FirstOrDefault(Constants.IsSympathyAbility);

    public skillParameter[] getSympathyAbilityList(int id) =>
        [.. (getAbilityList(id) ?? []).Where(Constants.IsSympathyAbility).OfType<skillParameter>()];

    /// <summary>All of the character's rows, also those of other kinds; null where a skill is unknown.</summary>
    public skillParameter?[]? getAbilityList(int id) => _sympashyAbilityDataDic?.GetValueOrDefault(id);
}

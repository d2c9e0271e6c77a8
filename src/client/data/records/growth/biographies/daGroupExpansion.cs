namespace Veylorn;

/// <summary>
/// Six colour powers that a character and its variants share. They rise level by level for two kinds of ink,
/// and each level gives a skill.
/// </summary>
public sealed partial class daGroupExpansion
{
    public enum AbilityType { Blue, White, Purple, Yelllow, Green, Red, Max }

    public enum ItemKind { Normal, Large }

    public static readonly string[] AbilityNames = ["青之力", "白之力", "紫之力", "黃之力", "綠之力", "赤之力"];

    /// <summary>What one raise costs, by kind of ink: the item of each colour, and how many each level takes.</summary>
    sealed record Price(ItemCode[] Items, int[]?[] Counts);

    sealed record Table(SkillList[] Groups, Price Normal, Price Large);

    volatile Table? _table;

    public SkillList[]? group_expansion => _table?.Groups;

    public void Clear() => _table = null;

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        if (Json.ReadRows<SkillList>(dic, "group_expansion") is { } groups)
            _table = new(groups, ReadPrice("req_inkid", "req_table"), ReadPrice("req_large_inkid", "req_large_table"));

        Price ReadPrice(string items, string counts) => new(
            PerColour(dic.GetValueOrDefault(items), id => (ItemCode)Json.ToConvertInt32(id)),
            PerColour(dic.GetValueOrDefault(counts), Json.ToConvertArrayInt32));
    }

    public ItemCode GetItemCode(int type, ItemKind kind) => PriceOf(kind)?.Items.ElementAtOrDefault(type) ?? default;

    /// <summary>How many of the item each level takes, from level 0 on.</summary>
    public int[]? GetNeedNumTable(int type, ItemKind kind) => PriceOf(kind)?.Counts.ElementAtOrDefault(type);

    public SkillList? GetCharaGroupExpansion(int charaId) =>
        group_expansion?.FirstOrDefault(group => group.cid_list?.Contains(charaId) ?? false);

    public int[]? GetGroupExpansionMaxLvs(int charaId)
    {
        if (GetCharaGroupExpansion(charaId) is not { expansion: { } expansion } group)
            return null;
        if (expansion.Count(ids => ids is not null) is var count && count != expansion.Length)
            DebugUtils.LogError($"色データと個数が合っていません！ expansion.size={count}");
        return group.GetGroupExpansionMaxLvs();
    }

    Price? PriceOf(ItemKind kind) => kind switch
    {
        ItemKind.Normal => _table?.Normal,
        ItemKind.Large => _table?.Large,
        _ => null,
    };

    // The tables write what belongs to a colour under its number: {"0": …, "5": …}.
    static T[] PerColour<T>(object? value, Func<object?, T> convert)
    {
        var colours = new T[(int)AbilityType.Max];
        if (value is Dictionary<string, object?> members)
            for (var i = 0; i < colours.Length; i++)
                if (members.TryGetValue($"{i}", out var member))
                    colours[i] = convert(member);
        return colours;
    }
}

namespace Veylorn;

/// <summary>The abilities that characters gain from supporters of other homes.</summary>
public sealed class daCrossworldAbility
{
    volatile ILookup<int, XWRAbility>? _byCharacter;

    public void Clear() => _byCharacter = null;

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        if (Json.ReadRows<XWRAbility>(dic, "crossworld_ability_info") is { } rows)
            _byCharacter = rows.ToLookup(row => row.CID);
    }

    /// <summary>The skill gained from a supporter of that home, 0 for none. A negative home, here or in the table, means any.</summary>
    public int GetXWRAblity(int charaId, int home = -1) =>
        _byCharacter?[charaId].FirstOrDefault(row => home < 0 || row.CrossworldID < 0 || row.CrossworldID == home)?.AbilityID ?? 0;

    public bool IsXWRAblity(int charaId) => _byCharacter?.Contains(charaId) ?? false;
}

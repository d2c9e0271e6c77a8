namespace Veylorn;

/// <summary>The passives that characters lend to whole parties, and which of them the player has released.</summary>
public sealed class daUnionPassive
{
    public const int InvalidReleasedLv = -1;

    readonly MasterList<UnionPassiveInfo> _passives = new(row => row.CharaId);

    public ReleasedUnionPassive Released { get; } = new();

    public void clear() => _passives.Clear();

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        _passives.Publish(Json.ReadRows<UnionPassiveInfo>(dic, "passive_info"));

    public bool IsUnionPassiveHolder(int charaId) => GetUnionPassiveInfo(charaId) is not null;
    public UnionPassiveInfo? GetUnionPassiveInfo(int charaId) => _passives.Find(charaId);
    public List<UnionPassiveInfo> GetAllUnionPassiveData() => [.. _passives.Rows ?? []];
    public int GetUnionPassiveReleaseLv(int charaId) => Released.GetUnionPassiveReleaseLv(charaId);

    /// <summary>Whether the server has sent the player's passives, if only an empty list.</summary>
    public bool IsReleased() => Released.card_list is not null;
}

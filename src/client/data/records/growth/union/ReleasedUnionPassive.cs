namespace Veylorn;

/// <summary>The union passives that the player has released, as the server sends them.</summary>
public sealed class ReleasedUnionPassive
{
    public ReleaseUnionPassiveCharacter?[]? card_list;

    public ReleaseUnionPassiveCharacter?[]? UnionPassiveCharas => card_list;

    public void Clear() => card_list = null;

    public ReleaseUnionPassiveCharacter[]? GetSortedUnionPassiveCharas() => Select(_ => true);

    /// <summary>Those that reach at least one of the characters.</summary>
    public ReleaseUnionPassiveCharacter[]? GetValidUnionPassiveCharas(IReadOnlyCollection<int>? charaIds) =>
        charaIds is null ? null : Select(info => info is not null && charaIds.Any(id => id >= 0 && info.IsTarget(id)));

    public ReleaseUnionPassiveCharacter[]? GetValidUnionPassiveCharas(charaParameter? chara) =>
        chara is null ? null : Select(info => info is not null && chara.cid >= 0 && info.IsTarget(chara));

    public int GetUnionPassiveReleaseLv(int charaId) =>
        charaId <= 0 ? daUnionPassive.InvalidReleasedLv
        : card_list?.FirstOrDefault(one => one?.cid == charaId)?.lb ?? daUnionPassive.InvalidReleasedLv;

    // In the order of the table; characters that it doesn't know come last.
    ReleaseUnionPassiveCharacter[]? Select(Func<UnionPassiveInfo?, bool> isWanted) =>
        card_list?.OfType<ReleaseUnionPassiveCharacter>()
            .Select(one => (one, info: one.GetUnionPassiveInfo()))
            .Where(pair => isWanted(pair.info))
            .OrderBy(pair => pair.info is null)
            .ThenBy(pair => pair.info?.SortId)
            .Select(pair => pair.one)
            .ToArray();
}

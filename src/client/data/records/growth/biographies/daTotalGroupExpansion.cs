/*
 * Keeps the reward missions and the ids of received rewards as two separate sets, each filled by
 * its own load call, so reloading one leaves the other as it was.
 */
namespace Veylorn;

/// <summary>The rewards for raising colour powers, and which of them the player has received.</summary>
public sealed class daTotalGroupExpansion
{
    readonly MasterList<TotalGroupExpansionMission> _missions = new(mission => mission.border);
    HashSet<int> _bonusGetIdList = [];

    public int TotalGroupExpansionMissionCount => _missions.Count;

    /// <summary>
    /// Empties the missions only; the received ids stay.
    /// </summary>
    public void Clear() => _missions.Clear();

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        _missions.Publish(Json.ReadRows<TotalGroupExpansionMission>(dic, "missions"));

    public void BonusGetListFromJSONDictionary(Dictionary<string, object?>? dic)
    {
        // A non-null result replaces the whole set, so an id absent from it no longer counts as
        // received.
        if (Json.ReadRows<ReceivedBonus>(dic, "is_bonus_get") is { } received)
            _bonusGetIdList = [.. received.Select(bonus => bonus.id)];
    }

    public bool IsGetBonus(int id) => _bonusGetIdList.Contains(id);

    /// <summary>By rising border.</summary>
    public ReadOnlySpan<TotalGroupExpansionMission> GetTotalGroupExpansionMissionSpan() => _missions.Rows;
    /// <summary>
    /// The index is a place in border order, not a mission id.
    /// </summary>
    public TotalGroupExpansionMission? GetTotalGroupExpansionMissionAt(int index) => _missions.Rows?.ElementAtOrDefault(index);

    sealed class ReceivedBonus
    {
        public int id;
    }
}

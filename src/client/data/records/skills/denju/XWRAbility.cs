namespace Veylorn;

/// <summary>The ability that a character gains from a supporter of a certain home.</summary>
public sealed class XWRAbility
{
    [JsonKey("_id")] public int CID;

    /// <summary>The supporter's home.</summary>
    [JsonKey("crossworld_id")] public int CrossworldID;

    /// <summary>The skill row.</summary>
    [JsonKey("ability0")] public int AbilityID;
}

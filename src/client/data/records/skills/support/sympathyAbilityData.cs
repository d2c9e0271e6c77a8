namespace Veylorn;

/// <summary>One sympathy ability of a character; a character with several has several rows.</summary>
public sealed class sympathyAbilityData
{
    /// <summary>The character.</summary>
    [JsonKey("_id")] public int id;

    /// <summary>The skill row.</summary>
    [JsonKey("ability0")] public int ability;
}

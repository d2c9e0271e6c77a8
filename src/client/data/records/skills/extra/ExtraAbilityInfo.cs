namespace Veylorn;

/// <summary>A character's extra abilities, one for each number of limit breaks.</summary>
public sealed class ExtraAbilityInfo
{
    [JsonKey("cid")] public int CharaId;
    [JsonKey("extra_abilities")] public ExtraAbility?[]? ExtraAbilities;

    public int ExtraAbilityNum => ExtraAbilities?.Length ?? 0;

    /// <summary>Null where the character has none at that number of limit breaks, or one without skills.</summary>
    public ExtraAbility? GetExtraAbility(int releaseLv) =>
        ExtraAbilities?.ElementAtOrDefault(releaseLv) is { SkillNum: > 0 } ability ? ability : null;
}

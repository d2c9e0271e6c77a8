namespace Veylorn;

/// <summary>A passive ability that a character has at one number of limit breaks.</summary>
public sealed class ExtraAbility
{
    [JsonKey("name")] public string Name = "";
    [JsonKey("text")] public string Text = "";

    /// <summary>Level label without its prefix: a number or MAX.</summary>
    [JsonKey("lv")] public string Level = "";
    [JsonKey("skill_ids")] public int[]? SkillIds;

    ExtraAbilityParam?[]? _params;

    public int SkillNum => SkillIds?.Length ?? 0;
    public string GetName() => Name.WithLineBreaks();
    public string GetText() => Text.WithLineBreaks();

    /// <summary>One effect for each skill id, null where the id names none.</summary>
    public ExtraAbilityParam?[] GetAbilityParams() =>
        _params ??= [.. (SkillIds ?? []).Select(id => id < 1 ? null : new ExtraAbilityParam(id))];

    public ExtraAbilityParam? GetAbilityParam(int extraAbiId) =>
        GetAbilityParams().FirstOrDefault(param => param?.ExtraAbiId == extraAbiId);

    public ExtraAbilityParam? GetAbilityParamByIndex(int index) => GetAbilityParams().ElementAtOrDefault(index);
}

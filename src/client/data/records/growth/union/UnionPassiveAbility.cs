namespace Veylorn;

/// <summary>A union passive at one release level.</summary>
public sealed class UnionPassiveAbility
{
    [JsonKey("name")] public string Name = "";
    [JsonKey("text")] public string Text = "";

    /// <summary>The skill rows that make up the passive.</summary>
    [JsonKey("skill_ids")] public int[]? SkillIds;

    public string GetName() => Name.WithLineBreaks();
    public string GetText() => Text.WithLineBreaks();
}

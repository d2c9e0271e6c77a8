namespace Veylorn;

/// <summary>One level of an entry's skill, or dashes where there is none.</summary>
public sealed class ExpansionAbilityInfo : Component
{
    [Ui] Label _name, _lv, _description;

    public void SetInfo(CharaExpansion entry, int level) =>
        (_name.Text, _lv.Text, _description.Text) = DispExpansionAbility.SkillOf(entry, level - 1) is { } skill
            ? (skill.Name, $"Lv.{$"{level}".Tinted(WkitFontColorTag.red, level == entry.GetMaxLevel())}/{entry.GetMaxLevel()}", skill.Text)
            : ("-", "Lv. -", "-");
}

/*
 * Turns the raw grade and type numbers of a rune row into enum values that stay in range, and from
 * these gets the picture name through daRune.
 */
namespace Veylorn;

/// <summary>A rune: set into a rune weapon, it gives one ability.</summary>
public sealed class RuneData
{
    const int SpecialGrade = -1;

    [JsonKey("id")] public int Id;

    /// <summary>The skill row whose ability the rune gives.</summary>
    [JsonKey("ability_id")] public int AbilityId;
    [JsonKey("name")] public string Name = "";
    [JsonKey("s_name")] public string ShortName = "";
    [JsonKey("grade")] int _grade;
    [JsonKey("type")] int _type;

    /// <summary>
    /// Raw grades count from 1 but the enum from 0, so 3 becomes 2, which is Grade_3; 0, 1 or 6
    /// give Grade_1.
    /// </summary>
    public daRune.Grade Grade => _grade switch
    {
        SpecialGrade => daRune.Grade.Grade_SP,
        >= 2 and <= 5 => (daRune.Grade)(_grade - 1),
        _ => daRune.Grade.Grade_1,
    };

    public daRune.RuneType Type => _type is > 0 and < (int)daRune.RuneType.Max ? (daRune.RuneType)_type : daRune.RuneType.Invalid;

    public string GetName(bool isShort) => isShort ? ShortName : Name;
    public string GetAbilityText() => DataManager.skill.get(AbilityId)?.text ?? "";
    public bool IsValid() => Id > 0;
    /// <summary>
    /// Goes by the raw grade, whereas CheckCombination counts special runes by type.
    /// </summary>
    public bool IsSpecial() => _grade == SpecialGrade;
    public string GetBundleName(daRune.IconSize iconSize) => daRune.GetRuneBundleName(Type, Grade, iconSize);
}

using System.Text.RegularExpressions;

namespace Veylorn;

// The search for a word. Both sides are compared in full width and without blanks.
public sealed partial class PartyManager
{
    /// <param name="limit">At most so many letters; 0 for all.</param>
    public static string ConvertTextSearchFormat(string? word, int limit = 0)
    {
        var text = (word.ToZenkaku() ?? "").Replace("\u3000", "");
        return limit > 0 && text.Length > limit ? text[..limit] : text;
    }

    /// <param name="convertedWord">Its word in the form of <see cref="ConvertTextSearchFormat"/>.</param>
    public static bool IsWeaponTextContains(weaponEvolve? evolve, PanelSortFilter.SearchWordData convertedWord) =>
        evolve is not null && (convertedWord._word == "" || convertedWord._type switch
        {
            PanelSortFilter.SearchWordType.WAbility => CheckSearchWord_WeaponAbility(convertedWord._word, evolve.evol_dst),
            PanelSortFilter.SearchWordType.Chara => evolve.name.ToZenkaku()?.Contains(convertedWord._word, StringComparison.CurrentCulture) ?? false,
            _ => false,
        });

    public static bool CheckSearchWord_WeaponAbility(string searchWord, int weaponID) =>
        DataManager.weapon.get(weaponID) is { skill: not 0 and var skill } && CheckSearchWord_Ability(searchWord, DataManager.skill.get(skill));

    public static bool CheckSearchWord_Ability(string searchWord, skillParameter? sk_param) =>
        sk_param is { ability: not ABILITY_TYPE.NONE } && CheckSearchWord(sk_param.text, searchWord);

    /// <summary>Whether a text with its marks and line breaks holds the word.</summary>
    public static bool CheckSearchWord(string? targetWord, string searchWord) =>
        !string.IsNullOrEmpty(targetWord)
        && ConvertTextSearchFormat(Marks.Replace(targetWord, "")).Contains(searchWord, StringComparison.OrdinalIgnoreCase);

    [GeneratedRegex(@"\n|\\n|\[[^\]]+\]")]
    private static partial Regex Marks { get; }
}

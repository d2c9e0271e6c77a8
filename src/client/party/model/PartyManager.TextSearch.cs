/*
 * Finds cards, characters and weapons whose texts hold a typed word. The filters convert the word
 * once, TextsOf picks the texts that belong to the search type, and each text is brought into the
 * same form by ConvertTextSearchFormat before it is compared. The public methods that take a
 * convertedWord don't convert it themselves, so a caller must do so first or matches are missed.
 * In the list filters a null or empty word means no filtering.
 */
using System.Text.RegularExpressions;
using static Veylorn.PanelSortFilter;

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

    /// <summary>Cards that are no characters are found by their names, wherever the word is looked for.</summary>
    public static List<MemberData> FilterTextSearch(List<MemberData> list, SearchWordData searchWord)
    {
        // The caller gets its own list back here, not a copy, so changing the result changes the
        // source.
        if (string.IsNullOrEmpty(searchWord._word))
            return list;
        var word = Converted(searchWord);
        // Reading a text is slow, and a full box holds each many times over.
        var known = new Dictionary<object, bool>();
        return list.FindAll(member => member.cardInfo is { type: CardType.Chara } card
            ? IsCharaTextContains(card.cacheCharaParameter, card, word, known)
            : NameContains(member._cardName, word._word));
    }

    /// <summary>
    /// An id without a character is dropped, but only when there is a word; otherwise the same
    /// array is returned.
    /// </summary>
    public static int[] FilterCharaTextSearch(int[] charaIds, SearchWordData searchWord)
    {
        var word = Converted(searchWord);
        return string.IsNullOrEmpty(searchWord._word) ? charaIds : Array.FindAll(charaIds, id => IsCharaTextContains(DataManager.chara.get(id), null, word));
    }

    public static List<charaParameter> FilterCharaTextSearch(List<charaParameter> charaList, SearchWordData searchWord)
    {
        var word = Converted(searchWord);
        return string.IsNullOrEmpty(searchWord._word) ? charaList : charaList.FindAll(chara => IsCharaTextContains(chara, null, word));
    }

    public static bool IsCharaTextContains(CardInfo? cardInfo, SearchWordData convertedWord) =>
        IsCharaTextContains(cardInfo?.cacheCharaParameter, cardInfo, convertedWord);

    /// <summary>Without a card, abilities and taught skills are not looked at.</summary>
    public static bool IsCharaTextContains(charaParameter? charaParam, CardInfo? cardInfo, SearchWordData convertedWord) =>
        IsCharaTextContains(charaParam, cardInfo, convertedWord, []);

    /// <summary>
    /// The dictionary keeps the outcome per text for one word and one search type, so it must not
    /// be passed on to a search with another. Strings are equal by value even as object keys, so
    /// two cards with the same text share one entry.
    /// </summary>
    static bool IsCharaTextContains(charaParameter? chara, CardInfo? card, SearchWordData word, Dictionary<object, bool> known)
    {
        if (chara is null)
            return false;
        foreach (var text in TextsOf(chara, card, word._type))
        {
            // TextsOf leaves nulls in place of texts that don't exist, and a null key would make
            // the dictionary throw.
            if (text is null)
                continue;
            // Names are compared as they are, while other texts first lose their marks and line
            // breaks.
            if (!known.TryGetValue(text, out var isFound))
                known[text] = isFound = word._type == SearchWordType.Chara ? NameContains(text, word._word) : CheckSearchWord(text, word._word);
            if (isFound)
                return true;
        }
        return false;
    }

    static SearchWordData Converted(SearchWordData word) => word with { _word = ConvertTextSearchFormat(word._word) };

    /// <summary>
    /// Ordinal comparison makes names sensitive to case, unlike CheckSearchWord. The empty name is
    /// ruled out because Contains would accept an empty word in it.
    /// </summary>
    static bool NameContains(string name, string word) => name != "" && ConvertTextSearchFormat(name).Contains(word, StringComparison.Ordinal);

    /// <summary>
    /// A search for skills covers the character's own, the card's current taught skill and those of
    /// the buddy. An ability search without a card falls to the last case and finds nothing.
    /// </summary>
    static IEnumerable<string?> TextsOf(charaParameter chara, CardInfo? card, SearchWordType type) => type switch
    {
        SearchWordType.Chara => [chara.title, chara.GetName(isFriend: false), chara.IsMainHero() ? chara.GetName(isFriend: true) : null],
        SearchWordType.Skill => [.. SkillTexts(chara), card?.GetCurrentDenju()?.skilltext, .. SkillTexts(BuddyOf(chara))],
        SearchWordType.Denju => [card?.GetCurrentDenju()?.skilltext],
        SearchWordType.Ability when card is not null => AbilityTexts(chara, card),
        SearchWordType.KAbility => [DataManager.superterAbility.get(chara.sup1)?.text, DataManager.superterAbility.get(chara.sup2)?.text],
        _ => [],
    };

    static charaParameter? BuddyOf(charaParameter chara) => chara.buddyId >= 1 ? DataManager.chara.get(chara.buddyId) : null;

    /// <summary>
    /// The character's main skill text comes first, followed by the texts of its boss patterns.
    /// </summary>
    static IEnumerable<string?> SkillTexts(charaParameter? chara) =>
        chara is null ? [] : PatternsOf(chara).Select(pattern => pattern.skillinfo).Prepend(chara.skilltext);

    /// <summary>
    /// OfType drops the nulls left by ids that have no pattern.
    /// </summary>
    static IEnumerable<BattleBossPattern> PatternsOf(charaParameter chara) =>
        chara.GetBossPatternList().Where(id => id > 0).Select(DataManager.bossparameter.getBossPattern).OfType<BattleBossPattern>();

    static IEnumerable<string?> AbilityTexts(charaParameter chara, CardInfo card)
    {
        // A card without a weapon adds a 0, which the test for positive ids below removes. The
        // buddy's first skill is left out, the card's own is not.
        int[] ids =
        [
            .. card.skillid ?? [], DataManager.crossworldAbility.GetXWRAblity(chara.cid), DataManager.weapon.get(card.weaponid)?.skill ?? 0,
            .. BuddyOf(chara)?.skillid.Skip(1) ?? [],
        ];
        // An entry without an ability becomes null, which the caller skips. That test covers
        // skills and sympathy abilities alike; the extra and expansion texts are appended after it
        // and don't pass through it.
        return ids.Where(id => id > 0).Select(DataManager.skill.get).Concat(DataManager.sympathyAbility.getSympathyAbilityList(chara.cid))
            .Select(skill => skill is { ability: not ABILITY_TYPE.NONE } ? skill.text : null)
            .Append(DataManager.extraAbility.GetExtraAbility(chara.cid, card.limit_break)?.GetText())
            .Concat(daExpansion.GetCurrentExpansionAbility(card)?.Select(released => released.GetSkillTxt()) ?? []);
    }

    /// <param name="convertedWord">Its word in the form of <see cref="ConvertTextSearchFormat"/>.</param>
    public static bool IsWeaponTextContains(weaponEvolve? evolve, SearchWordData convertedWord) =>
        evolve is not null && (convertedWord._word == "" || convertedWord._type switch
        {
            SearchWordType.WAbility => CheckSearchWord_WeaponAbility(convertedWord._word, evolve.evol_dst),
            SearchWordType.Chara => evolve.name.ToZenkaku()?.Contains(convertedWord._word, StringComparison.CurrentCulture) ?? false,
            _ => false,
        });

    /// <summary>
    /// A skill of 0 means that the weapon has no ability, so the skill table isn't asked.
    /// </summary>
    public static bool CheckSearchWord_WeaponAbility(string searchWord, int weaponID) =>
        DataManager.weapon.get(weaponID) is { skill: not 0 and var skill } && CheckSearchWord_Ability(searchWord, DataManager.skill.get(skill));

    public static bool CheckSearchWord_Ability(string searchWord, skillParameter? sk_param) =>
        sk_param is { ability: not ABILITY_TYPE.NONE } && CheckSearchWord(sk_param.text, searchWord);

    /// <summary>Whether a text with its marks and line breaks holds the word.</summary>
    public static bool CheckSearchWord(string? targetWord, string searchWord) =>
        !string.IsNullOrEmpty(targetWord)
        && ConvertTextSearchFormat(s_regex.Replace(targetWord, "")).Contains(searchWord, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Matches real line breaks, a backslash followed by n, and brackets with at least one
    /// character inside: "[b]攻撃[/b]" becomes "攻撃", while "[]" stays. It has to run before the text
    /// is widened, since it knows only half-width brackets. A word split by a line break is found
    /// as well.
    /// </summary>
    [GeneratedRegex(@"\n|\\n|\[[^\]]+\]")]
    private static partial Regex s_regex { get; }
}

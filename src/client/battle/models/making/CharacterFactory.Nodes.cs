using System.Text.RegularExpressions;

namespace Veylorn;

// Nodes of a body are found by patterns for their names, in any case; parents come before their children.
public static partial class CharacterFactory
{
    static readonly Regex s_regexRoot = NodePattern("root$"), s_regexWeaponR = NodePattern("r_weapon_pos$"), s_regexWeaponL = NodePattern("l_weapon_pos$");

    public static Regex NodePattern(string pattern) => new(pattern, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);

    public static SceneObject? getRootNode(SceneObject body) => getNodeFromRegex(s_regexRoot, body);
    public static SceneObject? getMainWeaponNode(eCharaType type, SceneObject body) => getNodeFromRegex(HandsOf(type).Main, body);
    public static SceneObject? getSubWeaponNode(eCharaType type, SceneObject body) => getNodeFromRegex(HandsOf(type).Sub, body);
    public static SceneObject? getNodeFromName(string pattern, SceneObject from) => getNodeFromRegex(NodePattern(pattern), from);

    public static void getMainSubWeaponNode(eCharaType type, SceneObject body, out SceneObject? main, out SceneObject? sub) =>
        (main, sub) = (getMainWeaponNode(type, body), getSubWeaponNode(type, body));

    public static SceneObject? getNodeFromRegex(Regex pattern, SceneObject from)
    {
        Span<SceneObject?> found = [null];
        getNodeFromRegexList([pattern], from, found);
        return found[0];
    }

    /// <summary>Fills each empty slot with the first node that fits its pattern, all in one walk.</summary>
    /// <returns>Whether any is still empty.</returns>
    public static bool getNodeFromRegexList(ReadOnlySpan<Regex> patterns, SceneObject from, Span<SceneObject?> found)
    {
        var isMissing = false;
        for (var i = 0; i < patterns.Length; i++)
            isMissing |= (found[i] ??= patterns[i].IsMatch(from.Name) ? from : null) is null;
        for (var i = 0; isMissing && i < from.Children.Count; i++)
            isMissing = getNodeFromRegexList(patterns, from.Children[i], found);
        return isMissing;
    }

    // The enemies' clips are mirrored, so they fight with the left hand.
    static (Regex Main, Regex Sub) HandsOf(eCharaType type) => type == eCharaType.PLAYER ? (s_regexWeaponR, s_regexWeaponL) : (s_regexWeaponL, s_regexWeaponR);
}

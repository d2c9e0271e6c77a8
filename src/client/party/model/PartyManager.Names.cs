/*
 * Gives cards and parties their display names and keeps the player's own party names in
 * LocalSettings. SetPartyName and GetPartyName meet in NameKey, which decides whether a party type
 * has stored names at all. The Base64 pair below them also encodes the names inside stored card
 * filters.
 */
using System.Buffers.Text;
using System.Text;

namespace Veylorn;

public sealed partial class PartyManager
{
    /// <summary>A card's name by its kind; empty when it has none.</summary>
    public static string getNameFromMemberData(CardInfo? card) => card?.type switch
    {
        CardType.Chara => card.cacheCharaParameter?.name,
        CardType.WeaponEvolve => card.GetCacheWeaponEvolve()?.name,
        CardType.WeaponReinforce => card.GetCacheWeaponReinforce()?.name,
        CardType.CharaReinforce => card.GetCacheCharaReinParam()?.name,
        CardType.CharaLimitBreak => card.GetCacheCharaLimitBreakParam()?.name,
        _ => null,
    } ?? "";

    /// <summary>Party names are kept on the device only.</summary>
    public static void SetPartyName(PartyType type, int partyIndex, string str)
    {
        if (NameKey(type, partyIndex) is { } key)
            LocalSettings.Set(key, ToBase64(str));
        LocalSettings.Save();
    }

    /// <summary>
    /// A type without a key shows its bare number. One with a key falls back to the 隊伍 form when
    /// the stored text is missing, empty or damaged.
    /// </summary>
    public static string GetPartyName(PartyType type, int partyIndex) =>
        NameKey(type, partyIndex) is not { } key ? $"{partyIndex + 1}".ToZenkaku()!
        : FromBase64(LocalSettings.GetText(key)) is { Length: > 0 } name ? name
        : $"隊伍{partyIndex + 1}".ToZenkaku()!;

    public static string GetPartyNo(int partyIndex)
    {
        var number = partyIndex + 1;
        // The teens are tested before the last digit: index 10 gives 11th, but index 20 gives
        // 21st.
        return number + (number is 11 or 12 or 13 ? "th" : (number % 10) switch { 1 => "st", 2 => "nd", 3 => "rd", _ => "th" });
    }

    /// <summary>
    /// Base64 contains no comma, so encoded names can be joined with commas and split again.
    /// </summary>
    public static string ToBase64(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));

    /// <returns>An empty text for a damaged one.</returns>
    public static string FromBase64(string text) => Base64.IsValid(text) ? Encoding.UTF8.GetString(Convert.FromBase64String(text)) : "";

    static string? NameKey(PartyType type, int partyIndex) => type switch
    {
        PartyType.Normal => $"PartyName{partyIndex}",
        PartyType.Tower => $"TowerPartyName{partyIndex}",
        _ => null,
    };
}

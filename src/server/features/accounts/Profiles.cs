/*
 * Serves the requests by which players edit what they show of themselves: names, comment,
 * favourite, honor words and plate, flags and birth date. Map binds each route to a static
 * handler, which reads its fields from the Call and writes them into the player's user record. A
 * value that fails its check is refused with a Result that tells the client why. Names and comment
 * share one filter, Checked, while honor parts are compared with what the player or the world
 * holds.
 */
using System.Globalization;
using System.Text;

namespace Veylorn.Server;

/// <summary>What players say of themselves.</summary>
public sealed partial class Profiles : Feature
{
    const int NameLength = 6, CommentLength = 60;

    public override void Map(Routes routes)
    {
        routes.Changes("/user/set_flag", SetFlags);
        routes.Changes("/user/set_option", SetOptions);
        routes.Changes("/user/rename", Rename);
        routes.Changes("/user/recomment", SetComment);
        routes.Changes("/user/set_favorite_chara", SetFavorite);
        routes.Changes("/user/set_honor", SetHonor);
        routes.Changes("/user/verify_age", SetBirthday);
    }

    /// <summary>
    /// Either field may be missing, and a missing one leaves its name as it was.
    /// </summary>
    public static void Rename(Call call)
    {
        var user = call.Player.user;
        if (call.Text("name") is { } name)
            user.name = Checked(name, NameLength, Result.InvalidName);
        if (call.Text("hero") is { } hero)
            user.heroName = Checked(hero, NameLength, Result.InvalidName);
    }

    /// <summary>
    /// A missing comment counts as an empty one, so it clears the old text.
    /// </summary>
    public static void SetComment(Call call) =>
        call.Player.user.comment = Checked(call.Text("comment") ?? "", CommentLength, Result.InvalidComment, mayBeEmpty: true);

    public static void SetFavorite(Call call)
    {
        var cid = call.Int("cid", -1);
        // Any number below 1 skips the test of ownership and is stored as sent, so readers of
        // favorite must expect values that name no character.
        call.Require(cid < 1 || call.Player.ownedCard.Contains(cid), Result.NotHaveCards);
        call.Player.user.favorite = cid;
    }

    public static void SetHonor(Call call)
    {
        // Words for the middle need not be earned.
        const int CenterWord = 2;
        var (player, honor) = (call.Player, call.Player.user.honor);
        Set(honor.top_word, "topid", "topgp", IsOwnPhrase);
        Set(honor.center_word, "cenid", "cengp", (id, group) => call.World.Phrases.GetValueOrDefault(id) is { type: CenterWord } word && word.group_id == group);
        Set(honor.tail_word, "tailid", "tailgp", IsOwnPhrase);
        Set(honor.plate, "pltid", "pltgp", (id, group) => player.plates.Exists(plate => plate.plate_id == id && plate.group_id == group));

        bool IsOwnPhrase(int id, int group) => player.phrases.Exists(phrase => phrase.phrase_id == id && phrase.group_id == group);

        // Each part is set on its own: without its id field it stays as it is, and id 0 needs no
        // ownership, so a part can be emptied.
        void Set(HonorPart part, string id, string group, Func<int, int, bool> isOwned)
        {
            if (call.Text(id) is null)
                return;
            call.Require(call.Int(id) == 0 || isOwned(call.Int(id), call.Int(group)), Result.WrongFormat);
            (part.id, part.group) = (call.Int(id), call.Int(group));
        }
    }

    /// <summary>The client owns these two words and always sends them whole.</summary>
    public static void SetFlags(Call call) => call.Player.user.clientFlag = call.Int("flag");

    public static void SetOptions(Call call) => call.Player.user.optionFlag = call.Int("flag");

    public static void SetBirthday(Call call)
    {
        var user = call.Player.user;
        // The birth date can be given only once, and a year that is no longer null is the mark of
        // it.
        call.Require(user.birth_year is null, Result.AlreadyBirthdateSet);
        var (year, month) = (call.Int("birth_year"), call.Int("birth_month"));
        call.Require(year >= 1900 && month is >= 1 and <= 12 && year <= DateTimeOffset.FromUnixTimeSeconds(call.Now).Year, Result.InvalidBirthdate);
        (user.birth_year, user.birth_month) = ($"{year}", $"{month}");
    }

    /// <summary>Texts that every screen can show: no symbols of phones, and no brackets, which would colour the text around them.</summary>
    static string Checked(string text, int length, Result refusal, bool mayBeEmpty = false)
    {
        // Length counts UTF-16 units, so a character beyond the basic plane uses two of a name's
        // six. Categories are tested by rune, because half of a surrogate pair would not show what
        // the whole character is. Blank text passes only with mayBeEmpty.
        if (text.Length > length || string.IsNullOrWhiteSpace(text) && !mayBeEmpty || text.Contains('[')
            || text.EnumerateRunes().Any(rune => Rune.GetUnicodeCategory(rune) is UnicodeCategory.Control or UnicodeCategory.OtherSymbol or UnicodeCategory.Format))
            throw new Refusal(refusal);
        return text;
    }
}

namespace Veylorn;

/// <summary>The rules for the names and the comment that players give themselves, wherever they are typed.</summary>
static class ProfileTexts
{
    public const int NameMax = 6, MessageMax = 10;
    public const string InvalidName = "輸入的名字無法使用。\n※名字最多６個字。圖文字等\n特殊文字無法使用。", Failed = "發生錯誤。\n請重新設定。";

    public static PlayerInfo Player => DataManager.user.player!;

    /// <summary>What was typed, in full width and on one line; an emptied field gets its last text back.</summary>
    public static string Take(InputField input, string? last) =>
        input.Value = input.Value.ReplaceLineEndings("") is { Length: > 0 } typed ? typed.ToZenkaku()! : last ?? "";

    /// <summary>The player's record changes only when the server has agreed. A hero's name from other days may stay as it is.</summary>
    /// <param name="refused">Learns whether the text itself is at fault.</param>
    public static void Rename(Component asker, string name, string hero, Action changed, Action<bool> refused) =>
        Send(asker, IsValid(name, NameMax) && (hero == Player.heroName || IsValid(hero, NameMax)), answer => DataManager.accessor.playerRename(answer, name, hero), DP_RESULT.ERR_USER_INVALID_NAME, () =>
        {
            (Player.name, Player.heroName) = (name, hero);
            changed();
        }, refused);

    public static void Comment(Component asker, string comment, Action changed, Action<bool> refused) =>
        Send(asker, isValidMessage(comment), answer => DataManager.accessor.updateComment(answer, comment), DP_RESULT.ERR_USER_INVALID_COMMENT, () =>
        {
            Player.comment = comment;
            changed();
        }, refused);

    public static bool IsValid(string text, int most) => text.Length <= most && text.AsSpan().ContainsAnyExcept(' ', '\u3000');

    static bool isValidMessage(string text) => IsValid(text, MessageMax);

    static void Send(Component asker, bool isValid, Action<Action<DP_RESULT>> send, DP_RESULT invalid, Action changed, Action<bool> refused)
    {
        Sfx.Play("SE_FIX");
        if (!isValid)
        {
            refused(true);
            return;
        }
        MapCommonUtil.Request(send, result =>
        {
            if (asker && result == DP_RESULT.OK)
                changed();
            else if (asker)
                refused(result == invalid);
        });
    }
}

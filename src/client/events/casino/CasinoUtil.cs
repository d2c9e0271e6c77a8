/*
 * Serves the casino's screens with coin counts read afresh from the user's data, ready-made texts,
 * and windows for help pages and errors. It keeps no state of its own, so a count can differ
 * between two calls once the user's data changes.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>What all screens of the casino share: the coins, their texts and the pages.</summary>
static class CasinoUtil
{
    public const string Folder = "Casino", HighAndLowRules = "help/about_high_and_low_rule.html", RaceRules = "help/about_doll_race_rule.html";
    public const string GaugeFullTitle = "ミニルーレット発生！";
    public static readonly string GaugeFullText = "ミニルーレットゲージがたまりました！\nカジノトップ画面のボタンから\nミニルーレットを回しましょう！\n\n"
        + Red("※ゲージが上限までたまった状態では\nミニルーレットを回すまでポイントが加算されません。");

    const long MostShown = 9999999;

    /// <summary>Of a count at its limit.</summary>
    public static readonly Color _maxColor = new(1, 0.65f, 0);

    /// <summary>
    /// Without a player the count is 0.
    /// </summary>
    public static long Coins => DataManager.user.player?.GetItemNum((int)ItemCode.CASINO_COIN) ?? 0;
    public static bool HasTooManyCoins => Coins >= DataManager.config.casino_coin_limit;

    /// <summary>
    /// Caps the text and not the count: 12345678 coins read as 9999999.
    /// </summary>
    public static string CoinText(long count) => $"{Math.Min(count, MostShown)}";
    /// <summary>
    /// Callers use this to tell a closed game from other failures.
    /// </summary>
    public static bool IsGameClosed(DP_RESULT result) => result is DP_RESULT.ERR_NON_EXIST_HAL_USER_DATA or DP_RESULT.ERR_NON_EXIST_HAL_ID;
    public static string FailureText(DP_RESULT result) => $"{Red("連線失敗")}\n請稍候再試\n(Err:{(int)result})";

    /// <param name="closed">Not called for an owner that is gone.</param>
    public static PanelWebDialog? OpenPage(Component owner, string url, Action? closed = null, string title = "")
    {
        Sfx.Play("SE_TOUCH");
        return MapCommonUtil.CreateWeb(owner.Object, title, url, closed, alwaysHideGoBackButton: false);
    }

    /// <summary>
    /// The owner may be gone by the time the player presses OK, and then the callback is left out.
    /// </summary>
    public static void ShowError(Component owner, string text, Action read) => SequenceManager.SetErrorWindow(_ =>
    {
        if (owner)
            read();
    }, text, "OK");
}

namespace Veylorn.Server;

/// <summary>
/// Battles teach twice as much for a beginner's first days, and while the welcome for a returning player lasts, which also opens a lottery.
/// </summary>
public sealed class ExpBonuses : Feature
{
    const int ExpRate = 2, BeginnerBonus = 1, ComebackBonus = 2;
    const int BeginnerDays = 3, BeginnerRank = 20;

    public static int RaiseExp(Call call, int exp) => IsWelcome(call) || IsBeginner(call) ? exp * ExpRate : exp;

    /// <summary>The first day has notices enough, so it begins with the second.</summary>
    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        if (isNewDay && call.Player is { loginDays: 2, user.lv: < BeginnerRank })
            call.Player.beginnerUntil = Calendar.Day(call.Now) + BeginnerDays - 1;
    }

    public override void TellNavigation(Call call, Dictionary<string, object?> navigation)
    {
        if (IsWelcome(call) && EndOf(call.Player.loginBonus.welcomeUntil) is var end)
            navigation["exp_bonus"] = new { flg = ComebackBonus, rank_exp = ExpRate, chara_exp = ExpRate, end, gacha_end = end };
        else if (IsBeginner(call))
            navigation["exp_bonus"] = new { flg = BeginnerBonus, rank_exp = ExpRate, chara_exp = ExpRate, end = EndOf(call.Player.beginnerUntil) };
    }

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns) =>
        (earns["is_comeback_exp_up"], earns["is_newcomer_exp_up"]) = (IsWelcome(call), !IsWelcome(call) && IsBeginner(call));

    static bool IsWelcome(Call call) => call.Player.loginBonus.IsWelcome(Calendar.Day(call.Now));
    static bool IsBeginner(Call call) => Calendar.Day(call.Now) <= call.Player.beginnerUntil;
    static int EndOf(int day) => Calendar.StartOf(day + 1) - 1;
}

public sealed partial class Player
{
    /// <summary>The last day of the beginner's bonus.</summary>
    public int beginnerUntil;
}

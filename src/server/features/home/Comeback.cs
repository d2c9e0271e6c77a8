namespace Veylorn.Server;

/// <summary>While the welcome for a returning player lasts, battles teach twice as much and a lottery is open.</summary>
public sealed class Comeback : Feature
{
    const int ExpRate = 2, ComebackBonus = 2;

    public static int RaiseExp(Call call, int exp) => IsWelcome(call) ? exp * ExpRate : exp;

    public override void TellNavigation(Call call, Dictionary<string, object?> navigation)
    {
        var end = Calendar.StartOf(call.Player.loginBonus.welcomeUntil + 1) - 1;
        if (IsWelcome(call))
            navigation["exp_bonus"] = new { flg = ComebackBonus, rank_exp = ExpRate, chara_exp = ExpRate, end, gacha_end = end };
    }

    static bool IsWelcome(Call call) => Calendar.Day(call.Now) <= call.Player.loginBonus.welcomeUntil;
}

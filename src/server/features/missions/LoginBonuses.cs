namespace Veylorn.Server;

/// <summary>The first login of a day brings that day's present; the week's sheet shows what is to come.</summary>
public sealed class LoginBonuses : Feature
{
    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        if (!isNewDay)
            return;
        var (player, sheet) = (call.Player, call.World.LoginBonus);
        var at = (player.loginDays - 1) % sheet.Length;
        foreach (var item in sheet[at])
            Rewards.Send(player, item, "每日登入獎勵");
        login["login_bonus"] = new
        {
            bonus_idx = at,
            total_bonus_cnt = player.loginDays,
            week_end_time = call.Now + (sheet.Length - 1 - at) * Calendar.DaySeconds,
            crnt_week_items = sheet,
            next_week_items = sheet,
        };
    }
}

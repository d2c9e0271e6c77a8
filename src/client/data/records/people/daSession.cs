/*
 * Keeps what the current login brought in instance fields, while the static methods keep the web
 * view cache time and the accepted terms in LocalSettings, outside any session object. Each notice
 * has a question and most have an answer to it: a has method says whether it is still to be shown,
 * and the matching Shown method ends it. News and help bonus end by dropping their text; the old
 * login bonus keeps its text and raises a flag in clientData.
 */
namespace Veylorn;

/// <summary>The login session: who plays, the server's clock, and what the login answer has to tell.</summary>
public sealed class daSession
{
    public const string LatestWebViewCacheTimePrefs = "LatestWebViewCacheTimePrefs";
    public const string AgreementPrefsName = "ReadRegulations";
    public const string VipLoginBonusVipName = "VIP通行證";

    /// <summary>The session id while there is no session.</summary>
    public const string InvalidSid = "INVALID";

    public string sid = InvalidSid;
    public int uid, svrtime;
    public string? news;
    public OldLoginBonus? old_login_bonus;
    public LoginBonus? login_bonus;
    public VipLoginBonus[]? vip_login_bonus_list;
    public string? day_to_bonus, help_bonus;
    /// <summary>Seconds after midnight at which the server's day begins.</summary>
    public int offset_sec;
    public int continuous_total;
    public CountdownLoginBonus? countdown_login_bonus;
    public SpeedrunPeriodLogin? period_rank_info;
    public SpeedrunHonor? ta_rank_data;
    public readonly SessionClientData clientData = new();

    public int LatestWebViewCacheTime { get; set; }
    public int LatestRegulationUpdateTime { get; set; }

    public void setSID(string value) => sid = value;

    public string getSID() => sid;

    /// <summary>
    /// The marker is not hexadecimal, so it has to be caught before decoding. Each pair of digits
    /// becomes one byte, "0AFF" giving 10 and 255; an odd length or another character throws a
    /// FormatException.
    /// </summary>
    public byte[]? getSIDArray() => sid == InvalidSid ? null : Convert.FromHexString(sid);

    public int GetContinuousTotal() => continuous_total;

    // The server alone counts the days in a row; screens may call these two without effect.
    public void SetContinuousTotal(int value) { }

    public void ClearContinuousTotal() { }

    public bool hasNews() => !string.IsNullOrEmpty(news);

    public void setNewsShown() => news = null;

    /// <summary>
    /// A missing bonus and an empty text both count as nothing to show. The flag stays raised when
    /// a new bonus is assigned, because it lives in clientData and not in the bonus.
    /// </summary>
    public bool hasLoginBonus() =>
        !string.IsNullOrEmpty(old_login_bonus?.text) && !clientData.old_login_bonus_done;

    public void setLoginBonusShown() => clientData.old_login_bonus_done = true;

    public bool hasHelpBonus() => !string.IsNullOrEmpty(help_bonus);

    public void setHelpBonusShown() => help_bonus = null;

    public bool IsShowCountdownLoginBonus() => countdown_login_bonus is not null && !clientData.countdown_loginbonus_done;

    /// <summary>Whether today is the last day of the stamp sheet.</summary>
    public static bool IsLastDay() =>
        DataManager.session.login_bonus is { } bonus
        && DataManager.getDateTime(DataManager.getServerTime()).Date == DataManager.getDateTime(bonus.week_end_time).Date;

    /// <summary>
    /// A serverSide of -1 demands a clear whatever is stored. Otherwise only a later time does:
    /// with 200 stored, 200 answers false and 201 true.
    /// </summary>
    public static bool IsNeedWebViewCacheClear(int serverSide) =>
        serverSide == -1 || LocalSettings.GetInt(LatestWebViewCacheTimePrefs) < serverSide;

    public static void SaveWebViewCacheClearTime(int clearTime)
    {
        // Here -1 is a command and not a time, so the last real time stays stored.
        if (clearTime == -1)
            return;
        LocalSettings.Set(LatestWebViewCacheTimePrefs, clearTime);
        LocalSettings.Save();
    }

    public static void DeleteWebViewCacheClearTime() => LocalSettings.Delete(LatestWebViewCacheTimePrefs);

    public static void SaveAgreementPrefs(int value) => LocalSettings.Set(AgreementPrefsName, value);

    public static void DeleteAgreementPrefs() => LocalSettings.Delete(AgreementPrefsName);

    /// <summary>
    /// A stored 0 asks for agreement even if value is 0 too, which the comparison alone would let
    /// pass. With 5 stored, 5 is enough and 6 asks again.
    /// </summary>
    public static bool IsNeedAgreement(int value) =>
        LocalSettings.GetInt(AgreementPrefsName) is var agreed && (agreed == 0 || agreed < value);
}

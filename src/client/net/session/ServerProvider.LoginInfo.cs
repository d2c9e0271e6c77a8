/*
 * Turns the login section of a server answer into session state. checkLogin hands it to
 * CheckLoginInfo, which fills DataManager.session first, because TakeNotices and SplitOldBonus
 * then adjust what was filled. TakeNotices also leaves the login time in _lastLoginTime, from
 * which isNeedRelogin tells whether a new day has begun.
 */
using System.Text.RegularExpressions;

namespace Veylorn;

public sealed partial class ServerProvider
{
    /// <summary>Takes the session out of a login answer, and marks its notices as not shown yet.</summary>
    public void CheckLoginInfo(object? result)
    {
        var session = DataManager.session;
        Json.ToObject(session, result);
        _lastLoginTime = 0;
        if (result is Dictionary<string, object?> login)
            TakeNotices(session, login);
        else
            session.vip_login_bonus_list = null;
        // DayOf(0) is (0 + 32400) / 86400 = 0, so a time left at 0 would make isNeedRelogin ask
        // for a login at each check. The clock stands in, as it ran before the next line sets it.
        if (_lastLoginTime < 1)
            _lastLoginTime = DataManager.getServerTime();
        DataManager.setServerTime(session.svrtime);
        SplitOldBonus(session);
    }

    void TakeNotices(daSession session, Dictionary<string, object?> login)
    {
        var shown = session.clientData;
        if (login.GetValueOrDefault("login_bonus") is Dictionary<string, object?> bonus)
        {
            session.login_bonus?.SetData(bonus);
            shown.login_bonus_done = false;
            // With &= a flag can only fall: it stays true unless the answer brings that notice. A
            // key with a null value counts here; the countdown and old bonus below need an object.
            shown.event_bonus_done &= !bonus.ContainsKey("event_bonus");
            shown.return_bonus_done &= !bonus.ContainsKey("return_bonus");
        }
        shown.countdown_loginbonus_done &= login.GetValueOrDefault("countdown_login_bonus") is not Dictionary<string, object?>;
        shown.old_login_bonus_done &= login.GetValueOrDefault("old_login_bonus") is not Dictionary<string, object?>;
        shown.speedrun_result_done &= !login.ContainsKey("period_rank_info") && !login.ContainsKey("ta_rank_data");
        if (login.GetValueOrDefault("vip_login_bonus_list") is null)
            session.vip_login_bonus_list = null;
        if (login.TryGetValue("teacher_disciple", out var mentoring))
            UpdateTeacherDisciple(mentoring);
        _lastLoginTime = Json.ToConvertInt32(login.GetValueOrDefault("svrtime"));
    }

    public static void UpdateTeacherDisciple(object? data)
    {
        if (data is not Dictionary<string, object?> news)
            return;
        var teacher = DataManager.teacher.data;
        // Without the key the flag keeps its value, while the list calls below run even then, with
        // null.
        if (news.TryGetValue("disciple_reward_not_sent", out var isMissing))
            teacher.disciple_reward_not_sent = Answer.FlagOf(isMissing);
        teacher.CreateGetStudentList(news.GetValueOrDefault("established"));
        teacher.CreateLostStudentList(news.GetValueOrDefault("reset"));
        teacher.CreateAchivementDataList(news.GetValueOrDefault("disciple_thanks"));
        teacher.CreateRewardDataList(news.GetValueOrDefault("teacher_rewards"));
        teacher.TakeNotices(news);
    }

    /// <summary>The server writes the bonus and the days that are left into one text; the screen shows them apart.</summary>
    static void SplitOldBonus(daSession session)
    {
        if (session.old_login_bonus is not { } bonus)
            return;
        // "石ゲット！[-]\nあと連続3日、" gives the text "石ゲット！[-]" and the days "あと連続3日". Without a match the
        // text stays whole and the days are null.
        var match = OldBonusText.Match(bonus.text);
        session.day_to_bonus = match.Success ? match.Groups[3].Value : null;
        if (match.Success)
            bonus.text = match.Groups[1].Value;
    }

    [GeneratedRegex(@"(.*ゲット！(\[-\])?)\n+(あと連続.*)、", RegexOptions.Singleline)]
    private static partial Regex OldBonusText { get; }
}

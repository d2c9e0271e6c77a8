namespace Veylorn;

/// <summary>Which notices of the last login were shown already.</summary>
public sealed class SessionClientData
{
    public bool old_login_bonus_done, login_bonus_done, event_bonus_done, return_bonus_done;
    public bool speedrun_result_done, countdown_loginbonus_done;
}

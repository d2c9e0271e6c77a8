using static Veylorn.DataManager;

namespace Veylorn;

// The account on its way to another device, the link with an outside platform, and the end of an account.
public sealed partial class DataAccessor
{
    public void getTransAccount(Action<DP_RESULT> callback) =>
        Send($"/user/get_account", callback, answer => user.account = ReadAccount(answer) ?? user.account, retry: ErrorRetry.Normal);

    public void getPlatformLinkAccount(Action<DP_RESULT> callback) =>
        Send($"/user/get_coordination_account", callback, answer => user.platformlink = ReadAccount(answer) ?? user.platformlink, retry: ErrorRetry.Normal);

    static UserAccount? ReadAccount(Answer answer)
    {
        var account = new UserAccount();
        answer.Fill(account);
        return answer.Has("account") ? account : null;
    }

    public void setTransPassword(Action<DP_RESULT> callback, string passwd) =>
        AskAccount(take => _provider!.transPassword(take, passwd), callback, answer => TakePasswordTime(user.account, answer));

    public void setPlatformLinkPassword(Action<DP_RESULT> callback, string passwd) =>
        AskAccount(take => _provider!.platformLinkPassword(take, passwd), callback, answer => TakePasswordTime(user.platformlink, answer));

    static void TakePasswordTime(UserAccount? account, Answer answer)
    {
        if (answer.Has("pass_validtime"))
            account?.pass_validtime = answer.Number("pass_validtime");
    }

    /// <summary>Takes an account over to this device. The callback also hears whether that has cancelled its deletion.</summary>
    public void transAccount(Action<DP_RESULT, bool> callback, string transferID, string passwd)
    {
        var isDeleteCancelled = false;
        AskAccount(take => _provider!.transAccount(take, transferID, passwd), result => callback(result, isDeleteCancelled),
            answer => isDeleteCancelled = answer.Flag("is_delete_cancel"));
    }

    /// <summary>The callback also gets the time of the deletion.</summary>
    public void deleteAccount(Action<DP_RESULT, int> callback, string transferID, string passwd)
    {
        var time = 0;
        AskAccount(take => _provider!.deleteAccount(take, transferID, passwd), result => callback(result, time), answer => time = answer.Number("delete_time"));
    }

    /// <summary>The callback gets the linked account's hero, player and level.</summary>
    public void PlatformLinkDataCheck(Action<DP_RESULT, string, string, int> callback)
    {
        var (hero, name, lv) = ("", "", 0);
        AskAccount(_provider!.PlatformLinkDataCheck, result => callback(result, hero, name, lv), answer =>
        {
            answer.Dispatch();
            (hero, name, lv) = (answer.Text("heroName"), answer.Text("name"), answer.Number("lv"));
        });
    }

    /// <summary>These answers concern an account that this device may not play yet, so they stay out of the stores.</summary>
    void AskAccount(Func<Action<Dictionary<string, object?>?>, IEnumerator> ask, Action<DP_RESULT> callback, Action<Answer> read) =>
        StartRoutine(ask(data => Take(data, callback, answer =>
        {
            if (answer.IsOk)
                read(answer);
        }, DispatchMode.ByHand)));
}

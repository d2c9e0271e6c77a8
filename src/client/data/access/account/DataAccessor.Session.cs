namespace Veylorn;

// The first steps of a new player, the game's day, and what the player has seen and wants.
public sealed partial class DataAccessor
{
    public void proceedTutorialWithName(Action<DP_RESULT> callback, int step, string? userName, string? heroName) =>
        Send($"/tutorial?tid={step}{userName:name}{heroName:hero}", TellingOfTheEnd(callback), mode: DispatchMode.Always);

    public void proceedTutorial(Action<DP_RESULT> callback, int step, int skip = 0) =>
        Send($"/tutorial?tid={step}&s={skip}", TellingOfTheEnd(callback), mode: DispatchMode.Always);

    /// <summary>The story that was skipped counts as played.</summary>
    public void skipTutorial(Action<DP_RESULT> callback) =>
        Send($"/tutorial/skip", TellingOfTheEnd(callback), TakeFinishedQuests, mode: DispatchMode.Always);

    static Action<DP_RESULT> TellingOfTheEnd(Action<DP_RESULT> callback) => result =>
    {
        TutorialManager.FinishTutorial();
        callback(result);
    };

    /// <summary>Run when a map opens. Answers <see cref="DP_RESULT.ERR_API_NOT_MODIFIED"/> while the day lasts.</summary>
    public void checkDayProceed(Action<DP_RESULT> callback) =>
        StartRoutine(_provider!.checkDayProceed(data => Take(data, callback, null, DispatchMode.Always)));

    public bool isNeedRelogin() => _provider!.isNeedRelogin();

    /// <summary>Fetches all that the server knows of the player.</summary>
    public void updateAllData(Action<DP_RESULT> callback) => Send($"/user/all_data", callback, answer =>
    {
        DataManager.quest.clearNewChampaignQuestList();
        DataManager.missionlist.ClearNewMissions();
        TakeFinishedQuests(answer);
        UpdateTeacherData(answer);
    }, mode: DispatchMode.Always);

    static void TakeFinishedQuests(Answer answer)
    {
        if (answer.Has("finished_quest"))
            DataManager.quest.CheckQuestFinished(answer["finished_quest"]);
    }

    static void UpdateTeacherData(Answer answer)
    {
        DataManager.teacher.data.TakeNotices(answer.Data);
        DataManager.teacher.data.UpdateCard();
    }

    /// <summary>Notes that the player has seen something, here and on the server.</summary>
    public void updateUserFlag(Action<DP_RESULT> callback, int flag)
    {
        var player = DataManager.user.player!;
        player.clientFlag |= flag;
        Tell($"/user/set_flag?flag={player.clientFlag}", callback);
    }

    /// <summary>Tells the server what the player wants to be notified of.</summary>
    public void updateOptionFlag(Action<DP_RESULT> callback) =>
        Tell($"/user/set_option?flag={DataManager.user.player!.optionFlag}", callback);
}

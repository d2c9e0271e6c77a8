using Veylorn.Engine;

namespace Veylorn.Desktop;

// Most roads are about something else than the notices that a map shows on their way.
sealed partial class PlayerSteps
{
    const float LongestNotices = 600;

    bool _isPassingNotices;
    double _lastNotice;

    static bool AreNoticesRunning => World.FindAll<PanelNotify>().Exists(static queue => queue.IsRunning);

    /// <summary>Between two notices the key would reach whatever lies under them.</summary>
    static bool IsNoticeShown => World.FindAll<PanelNotify>().Exists(static queue => queue.notifyMode.ToString().Contains("Show", StringComparison.Ordinal));

    /// <summary>Between two frames of any step; a finger that is down finishes first.</summary>
    public void PassNoticesThatCame()
    {
        if (!_isPassingNotices && Input.Fingers.Count == 0 && AreNoticesRunning)
            PassNotices();
    }

    void Notices(string until)
    {
        stage.WaitUntil(() => World.FindAll<PanelNotify>().Exists(static queue => queue.notifyMode != PanelNotify.NotifyMode.CheckEntry), what: "the map's notices");
        PassNotices(until);
    }

    /// <summary>The back key declines every offer and closes every window; a story wants taps.</summary>
    void PassNotices(string until = "")
    {
        const int FramesBetweenKeys = 4;
        _isPassingNotices = true;
        stage.WaitUntil(() =>
        {
            if (until == "" ? !AreNoticesRunning : stage.Sees(until))
                return true;
            if (stage.TryTap("重試") || stage.TryTap("Select_0") || stage.TryTap("TitleSkip") || stage.TryTap("DramaNext"))
                return false;
            // What teachers and students are asked wants a button. They stay together. The entry of a code holds the queue between two notices.
            if (TryAnswer<PanelSerialCodeEntryDialog>("取消") || TryAnswer<PanelStudentProgress>("_labelButton") || TryAnswer<PanelStudentAchievement>("OK")
                || TryAnswer<PanelReleaseConnection02>("取消") || TryAnswer<PanelReleaseConnection01>("_nullButton01"))
                return false;
            // An error leads back to the title, where the queue ends.
            if (TryAnswer<SystemWindow>("OK"))
                return false;
            if (Time.Frame % FramesBetweenKeys == 0 && IsNoticeShown && !World.FindAll<PanelDrama>().Exists(static drama => drama.IsActive()))
                PressBack();
            return false;
        }, LongestNotices, "the notices to end");
        (_isPassingNotices, _lastNotice) = (false, Time.RealNow);
    }

    bool TryAnswer<T>(string button) where T : Component => World.FindAll<T>().Count > 0 && stage.TryTap(button);

    /// <summary>The queue is held meanwhile: had it just ended, the key would be the map's, and lead to the title.</summary>
    void PressBack()
    {
        var queues = World.FindAll<PanelNotify>();
        queues.ForEach(static queue => queue.SetPause(true));
        stage.Back().Run();
        queues.ForEach(static queue => queue.SetPause(false));
    }
}

/*
 * Gives the windows about teachers and students one common way to answer and close. BringIn
 * answers false at once, and Dismiss destroys the object. Each window adds its own Initialize,
 * which only calls Log.Unbuilt and keeps nothing of its arguments.
 */
namespace Veylorn;

/// <summary>What the notices ask of each window about teachers and students.</summary>
[Unbuilt("the windows and their templates")]
public abstract class MentoringPanelShell : Component, IAnsweringWindow
{
    /// <summary>
    /// The callback runs before BringIn returns, so whatever it relies on must be set before the
    /// call. A null callback is accepted and simply gets no answer.
    /// </summary>
    public void BringIn(Action<bool>? callback) => callback?.Invoke(false);
    /// <summary>
    /// The object is destroyed whichever value the flag has, so a caller cannot keep the window by
    /// passing false.
    /// </summary>
    public void Dismiss(bool destroy) => Object.Destroy();
}

[Unbuilt("the window")]
public sealed partial class PanelTeacherOpenInfo : MentoringPanelShell
{
    public void Initialize() => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelStudentOpenInfo : MentoringPanelShell
{
    public void Initialize() => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelSelectTeacher : MentoringPanelShell
{
    public void Initialize() => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelStudentRequestT : MentoringPanelShell
{
    public void Initialize() => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelLostStudent : MentoringPanelShell
{
    public void Initialize(FriendInfo partner) => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelGetStudent : MentoringPanelShell
{
    public void Initialize(FriendInfo partner) => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelTeacherNotLogin : MentoringPanelShell
{
    public void Initialize(FriendInfo partner) => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelStudentAchievementT : MentoringPanelShell
{
    public void Initialize(TeacherRewardData reward) => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelGetRewaradItem : MentoringPanelShell
{
    public void Initialize(TeacherRewardData reward) => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelReleaseConnection01 : MentoringPanelShell
{
    public void Initialize(FriendInfo partner, bool isTeacher) => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelDiscHisReward : MentoringPanelShell
{
    public void Initialize(RankupReward reward) => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelGetAlcanaCoin : MentoringPanelShell
{
    public void Initialize(string title, long coins, bool withFriendNote) => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelStudentProgress : MentoringPanelShell
{
    /// <summary>
    /// Constant, so calling Initialize does not change it.
    /// </summary>
    public bool isEnableStudent => false;
    /// <summary>
    /// An empty JSON array is valid text, so a parser reads it as a list of zero rewards.
    /// </summary>
    public string GetRewardJSONStr() => "[]";
    public void Initialize() => Log.Unbuilt();
}

[Unbuilt("the window")]
public sealed partial class PanelStudentAchievementS : MentoringPanelShell
{
    public enum Type { Normal, Graduatiton }

    /// <summary>
    /// Neither the type nor the rank changes the outcome: Normal and Graduatiton take the same
    /// path.
    /// </summary>
    public void Initialize(FriendInfo teacher, Type type, int rank) => Log.Unbuilt();
}

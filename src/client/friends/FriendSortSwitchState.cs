namespace Veylorn;

/// <summary>Which of their leaders friend lists show.</summary>
[Unbuilt("all but the kinds of leader")]
public sealed partial class FriendSortSwitchState
{
    public enum LeaderType { Main, Uzu, Tower, Max }
}

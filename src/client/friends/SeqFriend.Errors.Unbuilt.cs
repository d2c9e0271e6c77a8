namespace Veylorn;

/// <summary>The scene of the friends.</summary>
[Unbuilt("the scene")]
public sealed partial class SeqFriend
{
    public static string GetFriendErrMsg(DP_RESULT result, string operation) => $"朋友的{operation}失敗了。\n(Err:{(int)result})";
}

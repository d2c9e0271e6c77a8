namespace Veylorn;

public static partial class SequenceManager
{
    static bool _androidBackFlag;

    /// <summary>The back key was pressed in the last frame. Asking does not use it up, so look at open child windows first.</summary>
    [Unbuilt("waits that block the key")]
    public static bool PollBackButton(bool ignoreBlockFlag = false) => _androidBackFlag;

    public static bool IsAndroidBack() => _androidBackFlag;
    public static void SetAndroidBack(bool flag) => _androidBackFlag = flag;
}

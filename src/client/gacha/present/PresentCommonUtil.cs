namespace Veylorn;

/// <summary>Warns before something is sent to a present box that is nearly full.</summary>
public static partial class PresentCommonUtil
{
    public enum CheckBoxSizeType { Before_EventQuest = 0, Before_MissionReward = 4, before_ExchangeSSR = 15 }

    [Unbuilt("how much room each kind needs")]
    public static bool IsCloseToBoxSizeLimit(CheckBoxSizeType type)
    {
        Log.Unbuilt();
        return false;
    }

    /// <param name="overWebWindow">The warning lies over a web page's window.</param>
    [Unbuilt("the warning")]
    public static PanelCommonDialog? ShowBoxOverflowWarning(Action<bool> callback, CheckBoxSizeType type, SceneObject nullDialog, bool overWebWindow)
    {
        Log.Unbuilt();
        callback(true);
        return null;
    }
}

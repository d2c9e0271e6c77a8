namespace Veylorn;

/// <summary>The map of the fourth story part.</summary>
public static partial class V4MapManager
{
    const string PlayerPrefsForceJumpV4 = "ForceJumpV4";

    /// <summary>Once on each device the newest map comes first; a player in the tutorial stays where he learns.</summary>
    public static void CheckForceJumpV4()
    {
        if (LocalSettings.GetInt(PlayerPrefsForceJumpV4) != 0)
            return;
        if (!SequenceManager.IsTutorial())
            SequenceManager.SetPrefsSequenceMap(2);
        LocalSettings.Set(PlayerPrefsForceJumpV4, 1);
        LocalSettings.Save();
    }
}

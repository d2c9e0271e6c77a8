/*
 * Keeps flags in LocalSettings and decides from them whether an effect, a notice or a jump is due.
 * In each flag 0 stands for nothing recorded yet. Some of the questions asked here also write, so
 * calling them can change the next answer.
 */
namespace Veylorn;

// What the device remembers of the fourth map.
public sealed partial class V4MapManager
{
    public const int StartEffectDue = 1, StartEffectShown = 2;

    public const string PlayerPrefV4MainStartEffect = "V4MainStartEffect", PlayerPrefsHeadquartersOpenInfo = "HeadquartersOpenInfo",
        PlayerPrefsNotInformHQActionMax = "NotInformHQActionMax", PlayerPrefsHQActionDialogState = "HQActionDialogState", PlayerPrefsForceJumpV4 = "ForceJumpV4";

    const int FirstQuestAfterPrologue = 430101;

    /// <summary>
    /// Moves the flag from 0 to due when the prologue is cleared and the first quest after it is
    /// not. Any other stored value is left alone, and the answer stays true for as long as the flag
    /// reads 1.
    /// </summary>
    public static bool ShowV4MainStartEffect()
    {
        if (LocalSettings.GetInt(PlayerPrefV4MainStartEffect) == 0 && DataManager.quest.IsV4PrologueCleared() && !DataManager.quest.IsClearedV4Main(FirstQuestAfterPrologue))
            SetV4MainStartEffectFlg(StartEffectDue);
        return LocalSettings.GetInt(PlayerPrefV4MainStartEffect) == StartEffectDue;
    }

    public static void SetV4MainStartEffectFlg(int value) => Remember(PlayerPrefV4MainStartEffect, value);

    public static bool ShowHeadquartersOpenInfo() => LocalSettings.GetInt(PlayerPrefsHeadquartersOpenInfo) == 0 && daHeadquarters.IsHeadquartersOpen();

    /// <summary>Once for each time that the points fill up, and only after a quest.</summary>
    public static bool ShowNoMoreHQActionDialog()
    {
        if (LocalSettings.GetInt(PlayerPrefsNotInformHQActionMax) == 1)
            return false;
        var wasOffered = LocalSettings.GetInt(PlayerPrefsHQActionDialogState) > 0;
        if (!DataManager.headquarters.IsApMax)
        {
            // Points below the maximum make the notice available again. The check saves a write on
            // calls where nothing has changed.
            if (wasOffered)
                Remember(PlayerPrefsHQActionDialogState, 0);
            return false;
        }
        // With full points after a quest, the first call stores 1 and a second one stops here;
        // once the points have dropped and filled up again, the notice can return.
        if (wasOffered || DataManager.quest.lastPlayedQuest is null)
            return false;
        Remember(PlayerPrefsHQActionDialogState, 1);
        return daHeadquarters.IsHeadquartersOpen();
    }

    /// <summary>Once on each device the newest map comes first; a player in the tutorial stays where he learns.</summary>
    public static void CheckForceJumpV4()
    {
        if (LocalSettings.GetInt(PlayerPrefsForceJumpV4) != 0)
            return;
        if (!SequenceManager.IsTutorial())
            SequenceManager.SetPrefsSequenceMap(2);
        // Recorded for a player in the tutorial too, so the jump is not made up for later.
        Remember(PlayerPrefsForceJumpV4, 1);
    }

    internal static void Remember(string key, int value)
    {
        LocalSettings.Set(key, value);
        // Saved at once, so that the flag does not depend on a later save.
        LocalSettings.Save();
    }
}

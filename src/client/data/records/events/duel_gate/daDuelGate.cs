namespace Veylorn;

/// <summary>The duel gate: who sees its entrance, and whether its opening was announced.</summary>
public sealed class daDuelGate
{
    public enum KizunaMemoryGroup { GroupA, GroupB, GroupC, Max }
    public enum ListViewMode { BasicParam, KizunaMemory, Max }

    public const string DuelGateName = "鬥爭之門";
    /// <summary>The player level from which the entrance shows.</summary>
    const int ShowEntranceRank = 120;
    const string ReleaseDialogPrefsName = "DuelGateReleaseDialogReadPrefs";

    public static bool IsShowDuelGateEntrance() => DataManager.user.player?.lv >= ShowEntranceRank;
    public static bool IsChallengeable() => true;

    public static bool IsReadDuelGateReleasedDialog() => LocalSettings.GetInt(ReleaseDialogPrefsName, -1) > 0;
    public static void SaveDuelGateReleasedDialogRead() => LocalSettings.Set(ReleaseDialogPrefsName, 1);
    public static void ClearDuelGateReleasedDialogRead() => LocalSettings.Delete(ReleaseDialogPrefsName);
}

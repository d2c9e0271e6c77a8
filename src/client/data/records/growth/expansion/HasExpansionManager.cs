namespace Veylorn;

/// <summary>
/// Knows which of the player's characters can awaken, and how many could when the player last looked, so that
/// the menu can say that there is something new.
/// </summary>
public static class HasExpansionManager
{
    public const string SavedExpansionPrefs = "SavedExpansionCharaIds";

    /// <summary>Lives as long as the process, also through a return to the title.</summary>
    public static List<int>? SavedExpnasionCharaIdList { get; private set; }

    public static bool IsHasExpansionChara() => SavedExpnasionCharaIdList is [_, ..];

    public static void AddCharaId(int charaId)
    {
        SavedExpnasionCharaIdList ??= [];
        if (!SavedExpnasionCharaIdList.Contains(charaId))
            SavedExpnasionCharaIdList.Add(charaId);
    }

    public static void LoadCharaIdList()
    {
        if (LocalSettings.GetText(SavedExpansionPrefs) != "")
            SavedExpnasionCharaIdList = SavedIds();
    }

    public static void SaveCharaIdList()
    {
        if (SavedExpnasionCharaIdList is { } ids)
            LocalSettings.Set(SavedExpansionPrefs, IdText.Join(ids));
    }

    /// <summary>Another player plays on this device now: only his own characters stay.</summary>
    public static void ForgetOthers() => SavedExpnasionCharaIdList?.RemoveAll(static id => daExpansion.GetCardInfo(id) is null);

    public static bool IsMoreByPlayerPrefs() => SavedIds().Count < SavedExpnasionCharaIdList?.Count;

    static List<int> SavedIds() => IdText.Parse(LocalSettings.GetText(SavedExpansionPrefs));
}

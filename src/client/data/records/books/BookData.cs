namespace Veylorn;

/// <summary>A book of the story menus: some quests and special dramas to read again.</summary>
public sealed class BookData
{
    public enum ReleaseType { Cleared, Timer, Max }

    public string title = "";
    public string desc = "";
    /// <summary>Server time of the release; negative for never.</summary>
    public int release_time;
    public ReleaseType release_type;
    public int id;
    public bool is_prologue;
    public BookidData[]? quest_list;

    public bool IsCleared() => quest_list?.Any(entry => entry.IsCleared()) ?? false;

    public BookidData[]? GetClearedQuestList() =>
        quest_list?.Where(entry => entry.IsCleared()).ToArray() is { Length: > 0 } cleared ? cleared : null;

    public bool IsReleased(int nowTime) => release_time >= 0 && nowTime >= release_time;

    public int GetReleaseYear() => DataManager.getDateTime(release_time).Year;

    /// <summary>No timer holds the book back.</summary>
    internal bool IsOpen => release_type != ReleaseType.Timer || IsReleased(DataManager.getServerTime());
}

public sealed class BookidData
{
    /// <summary>A quest's id, or a special drama's.</summary>
    public int id;
    public bool is_spdrama;
    public int sort_id;

    public int quest_id => is_spdrama ? -1 : id;

    public bool IsCleared() => is_spdrama
        ? DataManager.user.player?.IsFinishedDrama(id) ?? false
        : DataManager.quest.isCleared(id);

    public void Copy(BookidData other) => (id, is_spdrama, sort_id) = (other.id, other.is_spdrama, other.sort_id);
}

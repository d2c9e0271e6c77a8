namespace Veylorn;

/// <summary>The secret quests that are open, each announced once on this device.</summary>
public sealed class daSecretQuest
{
    public const string _questIconName = "QI_SecretQuest";

    // The values of a quest's mark; none while it never opened.
    const int Opened = 1, Announced = 2;

    public SecretQuestOpenData[]? quest_id;
    /// <summary>The quests that the last battle opened.</summary>
    public SecretQuestOpenData[]? open_quest;

    public void ClearProgress() => quest_id = open_quest = null;

    public bool HaveEnableQuest() => quest_id is { Length: > 0 };

    public bool IsEnableQuest(int id) => quest_id?.Any(quest => quest.id == id) ?? false;

    /// <summary>Marks what the last battle opened as still to be announced.</summary>
    public void SetNewOpen()
    {
        foreach (var quest in open_quest ?? [])
            LocalSettings.Set(MarkOf(quest.id), Opened);
        if (open_quest is { Length: > 0 })
            LocalSettings.Save();
    }

    public SecretQuestOpenData? GetNewOpenQuest() =>
        quest_id?.FirstOrDefault(quest => LocalSettings.GetInt(MarkOf(quest.id)) == Opened);

    public void RemoveOpenQuest(int id)
    {
        if (!IsEnableQuest(id))
            return;
        LocalSettings.Set(MarkOf(id), Announced);
        LocalSettings.Save();
    }

    static string MarkOf(int id) => $"SecretOpen{id}";
}

/// <summary>A secret quest, and the quest whose clearing opened it.</summary>
public sealed class SecretQuestOpenData
{
    public int id, border_id;
}

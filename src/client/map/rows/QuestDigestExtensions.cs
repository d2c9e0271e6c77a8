namespace Veylorn;

/// <summary>What the lists of the first map ask of a quest.</summary>
static class QuestDigestExtensions
{
    /// <summary>An event's quest that is played once, and not for its drops.</summary>
    public static bool IsEventStory(this QuestDigest quest) => quest is { type: QuestType.Event, eneset_treasure: null or [] };

    /// <summary>A character's quest, and the player doesn't have them yet.</summary>
    public static bool IsOfStranger(this QuestDigest quest) =>
        quest.type == QuestType.Chara && DataManager.user.player?.IsOwnedCard(DataManager.episode.getEpisodeDesc(quest.quest_id)?.id ?? 0) != true;

    /// <summary>Where its kind stands in a town's list: the stories first, strangers last.</summary>
    public static int ListRank(this QuestDigest quest) => quest.type switch
    {
        QuestType.Main => 0,
        QuestType.Side => 1,
        QuestType.Campaign => 2,
        _ when quest.IsEventStory() => 3,
        QuestType.Other => 4,
        QuestType.Chara => quest.IsOfStranger() ? 9 : 5,
        _ => quest.is_infinite ? 6 : 7,
    };

    /// <summary>The picture that the server has for just this quest.</summary>
    public static string? OwnIconName(this QuestDigest quest) =>
        new[] { quest.icon.IsNullOrEmpty() ? null : $"QI_{quest.icon}", $"QI_{quest.quest_id:D6}" }
            .FirstOrDefault(name => name is not null && DataManager.file.isServerFileExists("Town", name));
}

using System.Text.Json.Serialization;

namespace Veylorn.Server;

/// <summary>Whoever joins by chance may have to be met first, in a quest of their own. Until it is won no party takes their cards.</summary>
static class Meetings
{
    /// <summary>A player who has met them keeps them, also in new cards.</summary>
    public static bool IsDue(GameWorld world, Player player, int cid) =>
        world.MeetingQuests.TryGetValue(cid, out var quest) && !player.finished.Contains(quest)
        && !player.card.Exists(card => card is { type: 0, IsUnmet: false } && card.id == cid);

    public static void Finish(GameWorld world, Player player, int questId)
    {
        foreach (var card in player.card.Where(card => card.IsUnmet && world.MeetingQuests.GetValueOrDefault(card.id) == questId))
            card.IsUnmet = false;
    }
}

public sealed partial class OwnedCard
{
    /// <summary>1 until the character is met.</summary>
    public int flag;

    [JsonIgnore]
    public bool IsUnmet
    {
        get => flag == 1;
        set => flag = value ? 1 : 0;
    }
}

public sealed partial class GameWorld
{
    /// <summary>By character: the first quest of their own story, for those who must be met.</summary>
    public IReadOnlyDictionary<int, int> MeetingQuests => field ??= Stories
        .Where(story => story.type == QuestRow.Chara && Characters.GetValueOrDefault(story.id) is { meet_chara: true })
        .ToDictionary(story => story.id, story => story.Quests.First());
}

namespace Veylorn;

// When an expansion is open.
public sealed partial class CharaExpansion
{
    public bool IsOpened(CharaExpansion[]? entries, CardInfo? card) =>
        IsOpenedByQuest() && IsOpenedByExpansionAbility(entries, card);

    /// <summary>
    /// A main quest counts as done when it is cleared, and also when the player's next main quest comes after it.
    /// </summary>
    public bool IsOpenedByQuest()
    {
        if (border_quest is not { quest_id: >= 1 } target || target.IsNoTarget())
            return true;
        if (DataManager.quest.findDigest(target.quest_id) is not { } digest)
            return false;
        if (DataManager.quest.IsFinishedQuest(digest))
            return true;
        if (digest.v3 || digest.type != QuestType.Main)
            return false;
        return DataManager.quest.nextMainQuest is not { } next || IsBefore(target.quest_id, next);
    }

    static bool IsBefore(int questId, QuestDigest next)
    {
        if (DataManager.episode.getEpisodeDesc(questId) is not { } episode)
        {
            DebugUtils.LogError($"Episode Not Found. ({questId})");
            return false;
        }
        if (DataManager.episode.getEpisodeDesc(next.quest_id) is not { } reached)
            return episode.index < (DataManager.episode.getMainEpisode()?.Length ?? 0);

        // The last chapter of a route closes its episode: every other quest of it lies behind the player.
        var closesEpisode = questId != next.quest_id && next.isRouteQuest && next.isLastChapter()
            && DataManager.episode.isLastEpisode(next.quest_id);
        var last = closesEpisode ? reached.index + 1 : reached.index;
        return episode.index < last || episode.index == last && episode.step < reached.step;
    }

    /// <summary>Conditions on expansions that the character doesn't have are ignored.</summary>
    public bool IsOpenedByExpansionAbility(CharaExpansion[]? entries, CardInfo? card)
    {
        if (border_skills is null or [])
            return true;
        return entries is not null && border_skills.All(condition =>
            entries.All(entry => entry.id != condition.id) || daExpansion.GetReleasedLvIndex(card, condition.id) >= condition.lv);
    }
}

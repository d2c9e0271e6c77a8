namespace Veylorn;

/// <summary>What can be counted of the player's characters.</summary>
public static class UtilityCharacter
{
    /// <summary>How many quests a character has and how many are cleared; false when the player doesn't own the character.</summary>
    public static bool GetCharaQuestInfo(int cid, out int questNum, out int compNum)
    {
        (questNum, compNum) = (0, 0);
        if (DataManager.user.player?.IsOwnedCard(cid) != true)
            return false;
        (questNum, compNum) = (GetCharaQuestNum(cid), GetCharaQuestClearNum(cid));
        return true;
    }

    public static int GetCharaQuestNum(int cid) =>
        (DataManager.episode.getCharaEpisode(cid) ?? []).Sum(episode => (episode.quest ?? []).Count(id => DataManager.quest.findDigest(id) is not null));

    public static int GetCharaQuestClearNum(int cid) => DataManager.user.player?.GetCardProgress(cid)?.quest?.Length ?? 0;

    public static int GetOwneCardNum() => DataManager.user.player?.ownedCard?.Length ?? 0;
}

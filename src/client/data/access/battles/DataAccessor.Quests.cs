using static Veylorn.DataManager;

namespace Veylorn;

// Quests outside their battles: treasures on the map's routes, the player's lists, the scenes to see again.
public sealed partial class DataAccessor
{
    public void getTreasure(Action<DP_RESULT> callback, QuestType questType, int questID)
    {
        quest.enterQuest(questID, clearFixHelper: true);
        Send($"/quest/treasure?type={questType}&qid={questID}", callback, answer =>
        {
            if (!answer.IsOk)
                return;
            // The map presents them.
            answer.DispatchAndParkCards();
            map.lastRouteTreasure = answer.Read<ItemDetail>("treasure");
            map._campaignGuide = answer.Read<CampaignGuide>("arrive_gacha_campaign");
        }, mode: DispatchMode.ByHand);
    }

    public void UpdateFavoriteQuest(Action<DP_RESULT>? callback, IEnumerable<int>? questIDList) =>
        Send($"/quest/set_favorite{questIDList:qids}", callback, mode: DispatchMode.Always);

    /// <summary>Tells the server of a played quest; it answers with the new list.</summary>
    public void UpdatePlayedQuest(Action<DP_RESULT>? callback, int questID)
    {
        int? known = questID > 0 ? questID : null;
        Send($"/quest/set_history{known:qid}", callback, retry: ErrorRetry.Never, mode: DispatchMode.Always);
    }

    /// <summary>Tells the server that a scene was watched, or skipped.</summary>
    public void reportScenarioPlay(int qid, string dramaName, int skipped) =>
        Tell($"/quest/skip?type={quest.getType(qid)}&qid={qid}&c={dramaName}&b={skipped}", null, mode: DispatchMode.ByHand);

    /// <summary>The scenes of a quest.</summary>
    public void getDramaData(Action<DP_RESULT, List<daDrama>> callback, int qid)
    {
        var dramas = new List<daDrama>();
        Send($"/quest/drama?type={quest.getType(qid)}&qid={qid}", result => callback(result, dramas), answer =>
        {
            if (!answer.IsOk)
                return;
            foreach (var part in (answer["drama_list"] as List<object?> ?? []).OfType<Dictionary<string, object?>>())
            {
                if (!part.ContainsKey("drama") || !part.TryGetValue("chapter", out var chapter))
                    continue;
                var drama = Json.ReadRow<daDrama>(part, "drama")!;
                (drama.dramaID, drama.chapter) = (qid, Json.ToConvertInt32(chapter) - 1);
                dramas.Add(drama);
            }
        }, retry: ErrorRetry.Normal, mode: DispatchMode.ByHand);
    }
}

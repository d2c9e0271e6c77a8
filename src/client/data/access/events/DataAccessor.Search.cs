/*
 * Sends characters out on searches, fetches them back and keeps the answers in the search store.
 * The running searches themselves arrive as nodes and are written by ServerNodes.TakeSearches; the
 * readers here take only the extra keys beside them. An answer that lacks such a key mostly leaves
 * the held value in place.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// Characters that are sent out for materials.
public sealed partial class DataAccessor
{
    public void getSearchList(Action<DP_RESULT> callback) => Send($"/explorer/list", callback, answer =>
    {
        search.pickup = Json.ReadRows<PickUpArea>(answer.Data, "pickup") ?? search.pickup;
        search.limit = Json.ReadRows<SearchLimitItemList>(answer.Data, "limit") ?? search.limit;
        // Unlike the two lists above, the banner is not kept: an answer without chara sets it to
        // null.
        search._chara = answer.Read<SearchBanner>("chara");
    });

    public void searchEntry(Action<DP_RESULT> callback, int listID, int AreaID, long cardIdx, daSearchMaterial.IntervalIdType intervalId, int helper1, int helper2, int pickup)
    {
        // A helper number of 0 or less means no helper and is passed on as null instead of a
        // number.
        int? first = helper1 > 0 ? helper1 : null, second = helper2 > 0 ? helper2 : null;
        Send($"/explorer/entry?explorer_idx={listID}&location_id={AreaID}&card_idx={cardIdx}&pickup={pickup}&interval={intervalId}{first:helper1}{second:helper2}", callback);
    }

    public void searchResult(Action<DP_RESULT> callback, int listID)
    {
        // Card and search are read before sending, because the answer's nodes may change both. The
        // copy in before is what Growth later sets against the card's new state. An empty slot
        // gives -1.
        var cardIdx = search.GetSearchList(listID)?.card_idx ?? -1;
        var before = user.player?.GetCardInfoByIndex(cardIdx)?.DeepCopy();
        Send($"/explorer/result?explorer_idx={listID}", callback, answer =>
        {
            search.explorer_reward = Json.ReadRows<SearchMaterialResult>(answer.Data, "explorer_reward") ?? search.explorer_reward;
            search.SortExplorerRewards();
            search._expData = answer.Read<SearchResultExpData>("earns") ?? search._expData;
            search._helpData = answer.Read<SearchResultFriend>("help_text") ?? search._helpData;
            search._rewardText = answer.Has("result_text") ? answer.Text("result_text") : search._rewardText;
            search._charaResult = checkNewBondQuest(Growth(before, cardIdx));
        });
    }

    /// <summary>Ends a search at once.</summary>
    public void searchUseStone(Action<DP_RESULT> callback, int listID) => Send($"/explorer/finish?explorer_idx={listID}", callback);

    public void searchCancel(Action<DP_RESULT> callback, int listID) => Send($"/explorer/cancel?explorer_idx={listID}", callback);

    public void OpenAreaSearchMaterial(Action<DP_RESULT> callback, IEnumerable<int> areaList) =>
        Send($"/explorer/open_area{areaList:location_id}", callback);
}

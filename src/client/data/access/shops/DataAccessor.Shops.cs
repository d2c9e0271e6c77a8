/*
 * Holds single requests for event shops, the sortie, story buffs and skills, which pass their
 * result from Send to the callback. Two of them handle the answer by hand because the order
 * counts: the exchange shop is filled before the nodes are dispatched, and a sortie clears the new
 * cards before its own arrive.
 */
namespace Veylorn;

// The shops of events, the sortie, and other single requests.
public sealed partial class DataAccessor
{
    public void getExchangeShopData(Action<DP_RESULT>? callback) =>
        Send($"/mopup/list", callback, answer =>
        {
            // The nodes come after the shops, so what they tell of a shop counts.
            answer.Fill(DataManager.exchangeShop);
            answer.Dispatch();
        }, mode: DispatchMode.ByHand);

    public void getMedalHuntShopData(Action<DP_RESULT>? callback) => Send($"/medal/data", callback, mode: DispatchMode.Always);

    public void PurchaseVipLoginBonusTrial(Action<DP_RESULT> callback, string itemId) =>
        Send($"/purchase/trial?trial_id={itemId}", callback, mode: DispatchMode.Always);

    public void PostLogin_Attribution(Action<DP_RESULT> callback) => Send($"/user/post_login?apfid=", callback, mode: DispatchMode.Always);

    public void GetUserSortiePlayData(Action<DP_RESULT> callback) => Send($"/user/sortie", callback);

    public void EntrySortie(Action<DP_RESULT, ResponseSortieEntry?> callback, int sortieId, int damage)
    {
        // Shared by both lambdas; the callback gets null unless a good answer has filled it.
        ResponseSortieEntry? entry = null;
        Send($"/sortie/entry?sortie_id={sortieId}&damage={damage}", result => callback(result, entry), answer =>
        {
            // A refused entry must leave the list of new cards as it was, so this check comes
            // before the clearing.
            if (!answer.IsOk)
                return;
            // Only the cards of this answer are new.
            RewardManager.ClearNewCardList();
            answer.Dispatch();
            entry = answer.Read<ResponseSortieEntry>("sortie");
        }, mode: DispatchMode.ByHand);
    }

    public void GetStoryBuff(Action<DP_RESULT> callback, int quest_id) => Send($"/buff/reward?quest_id={quest_id}", callback);

    public void forgetDenjuSkill(Action<DP_RESULT> callback, int cid) => Send($"/initiation/forget?cid={cid}", callback);
}

namespace Veylorn;

// Smaller events.
public sealed partial class DataAccessor
{
    public void GetUserSortiePlayData(Action<DP_RESULT> callback) => Send($"/user/sortie", callback);

    /// <summary>Reports the damage of a sortie.</summary>
    public void EntrySortie(Action<DP_RESULT, ResponseSortieEntry?> callback, int sortieId, int damage)
    {
        ResponseSortieEntry? entry = null;
        Send($"/sortie/entry?sortie_id={sortieId}&damage={damage}", result => callback(result, entry), answer =>
        {
            if (!answer.IsOk)
                return;
            // Only the cards of this answer are presented.
            RewardManager.ClearNewCardList();
            answer.Dispatch();
            entry = answer.Read<ResponseSortieEntry>("sortie");
        }, mode: DispatchMode.ByHand);
    }

    /// <summary>Receives the boost that a story quest has earned.</summary>
    public void GetStoryBuff(Action<DP_RESULT> callback, int quest_id) => Send($"/buff/reward?quest_id={quest_id}", callback);

    /// <summary>The server expects the field of an advertising service, which this client does not have.</summary>
    public void PostLogin_Attribution(Action<DP_RESULT> callback) => Send($"/user/post_login?apfid=", callback, mode: DispatchMode.Always);
}

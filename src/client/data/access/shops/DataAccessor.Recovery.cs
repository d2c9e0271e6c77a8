using static Veylorn.ITEMUSE_TYPE;

namespace Veylorn;

// What refills with time, refilled at once; and the way on after a defeat.
public sealed partial class DataAccessor
{
    /// <summary>Of this item several can be used at a time.</summary>
    const int SmallApItem = 16;

    public void recoverAP(Action<DP_RESULT> callback, ITEMUSE_TYPE type, int useItemID = 0, int useItemNum = 0)
    {
        int? advert = type switch { USE_ADREWARD => 0, USE_ADREWARDS => 1, _ => null };
        int? count = type == USE_ITEM && useItemID == SmallApItem ? useItemNum : null;
        Send($"/user/recover_ap?type={(type == USE_ADREWARDS ? USE_ADREWARD : type)}{advert:s}{ItemFor(type, useItemID):item_id}{count:use_cnt}", callback);
    }

    public void recoverBP(Action<DP_RESULT> callback, ITEMUSE_TYPE type, int itemId = 0) =>
        Send($"/user/recover_bp?type={type}{ItemFor(type, itemId):item_id}", callback);

    public void recoverCP(Action<DP_RESULT> callback, ITEMUSE_TYPE type, int itemId, int useNum) =>
        Send($"/subjugation/recover_cp?jid={CurrentConquest}&type={type}{ItemFor(type, itemId):item_id}&use_cnt={useNum}", callback);

    public void RecoverNewRaidSoul(Action<DP_RESULT> callback, ITEMUSE_TYPE type, int itemId = 0) =>
        Send($"/new_raid/recover_item?type={type}{ItemFor(type, itemId):item_id}", callback);

    public void recoverChallengeKey(Action<DP_RESULT> callback, ITEMUSE_TYPE type, int itemId = 0) =>
        Send($"/user/recover_uzu?type={type}{ItemFor(type, itemId):item_id}", callback);

    /// <param name="qid">The quest, or -1.</param>
    /// <param name="bid">The raid boss, or -1.</param>
    public void battleContinue(Action<DP_RESULT> callback, int qid, int bid, ITEMUSE_TYPE type) =>
        Send($"/user/continue?type={type}{Known(qid):qid}{Known(bid):bid}", callback, mode: DispatchMode.Always, checkTables: false);

    static int? ItemFor(ITEMUSE_TYPE type, int itemId) => type == USE_ITEM ? itemId : null;

    /// <summary>-1 stands for none, and is not sent.</summary>
    static int? Known(int id) => id == -1 ? null : id;
}

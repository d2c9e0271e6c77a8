/*
 * Opens, refills, leaves and skips the tower. Payments go through TowerItem, which picks the item
 * number for the way of paying. SkipTower dispatches by hand, because it must note a value of the
 * player before the answer's nodes can change it.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// The tower outside its battles.
public sealed partial class DataAccessor
{
    static string TowerPath(daTower.TowerType type) => type == daTower.TowerType.Hard ? "ex_tower" : "tower";

    public void StartTower(Action<DP_RESULT> callback) => Send($"/tower/recheck", callback);

    public void getTowerAccept(Action<DP_RESULT> callback, int towerId) =>
        Send($"/tower/accept?twid={towerId}", callback, mode: DispatchMode.Always);

    /// <summary>
    /// Paying with stones sends item_id=1 whatever itemId holds; other ways of paying leave the
    /// choice to ItemFor.
    /// </summary>
    public void OpenTower(Action<DP_RESULT> callback, int towerId, ITEMUSE_TYPE type, int itemId) =>
        Send($"/tower/open?twid={towerId}&type={type}{TowerItem(type, itemId):item_id}", callback);

    public void RecoverTowerTicket(Action<DP_RESULT> callback, int towerId, ITEMUSE_TYPE type, int itemId) =>
        Send($"/tower/add_ticket?twid={towerId}&type={type}{TowerItem(type, itemId):item_id}", callback);

    public void RetireTowerFloor(Action<DP_RESULT> callback, int towerId, daTower.TowerType towerType) =>
        Send($"/{TowerPath(towerType)}/retire?twid={towerId}", callback);

    /// <summary>Takes the rewards of the floors that the player has long mastered.</summary>
    public void SkipTower(Action<DP_RESULT> callback) => Send($"/tower/skip", callback, answer =>
    {
        if (!answer.IsOk)
            return;
        // The result object is made once and then filled again, so whoever holds it sees the
        // newest skip.
        var skipped = tower._towerSkipResult ??= new();
        answer.Fill(skipped);
        // Noted before the dispatch, since the nodes may raise veylorn_power and the old level
        // would be lost.
        skipped._beforeVeySkillLv = user.player!.veylorn_power;
        answer.Dispatch();
    }, mode: DispatchMode.ByHand);

    // Here the server wants an item for stones, too.
    static int? TowerItem(ITEMUSE_TYPE type, int itemId) => type == ITEMUSE_TYPE.USE_STONE ? 1 : ItemFor(type, itemId);
}

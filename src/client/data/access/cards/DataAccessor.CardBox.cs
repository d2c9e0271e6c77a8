/*
 * Sends changes to the card box: sales, more room, the weapon in use, and locks. Longer choices
 * travel as a form, built by AddCards, SellForm or LockForm, while single values go into the path.
 * Nothing is changed on the client here; the caller learns the outcome through its callback.
 */
using static Veylorn.ITEMUSE_TYPE;

namespace Veylorn;

// The card box: what leaves it, how much it holds, and what the player protects.
public sealed partial class DataAccessor
{
    public void sellCard(Action<DP_RESULT> callback, long[]? cardList)
    {
        var form = new WebForm();
        AddCards(form, "c", cardList);
        Send($"/card/sell", callback, form: form);
    }

    public void sellCard(Action<DP_RESULT> callback, IEnumerable<PanelArcanaBox.SelectedArcana>? cardList) =>
        Send($"/card/sell", callback, form: SellForm(cardList));

    /// <summary>
    /// With USE_STONE the item id goes out as 0, whatever itemId holds. Other use types are sent as
    /// "item" with their id.
    /// </summary>
    public void extendCardBox(Action<DP_RESULT> callback, ITEMUSE_TYPE useType, int itemId, int count) =>
        Send($"/card/extends", callback, form: new()
        {
            { "c", count },
            { "t", useType == USE_STONE ? "stone" : "item" },
            { "ii", useType == USE_STONE ? 0 : itemId },
        });

    public void changeCurrentWeapon(Action<DP_RESULT> callback, long cardIdx, int changeCurWeaponIdx) =>
        Send($"/user/weapons?i={cardIdx}&n={changeCurWeaponIdx}", callback);

    public void changeCardLockState(Action<DP_RESULT> callback, long[]? lockCards, long[]? unlockCards) =>
        Send($"/user/card_lock", callback, form: LockForm(lockCards, unlockCards, "無効なCardIndexが指定されました:"));

    public void changeWeaponLockState(Action<DP_RESULT> callback, long cid, int locked) =>
        Send($"/card/weapon_lock?cidx={cid}&locked={locked}", callback);

    /// <param name="complaint">What the log says of an id below 1, which is not sent.</param>
    static WebForm LockForm(long[]? locked, long[]? unlocked, string complaint)
    {
        // Ids are added one by one under a repeated name, first those to lock, then those to
        // unlock. A null list adds nothing.
        var form = new WebForm();
        foreach (var (name, ids) in new[] { ("lk", locked), ("ul", unlocked) })
            foreach (var id in ids ?? [])
            {
                DebugUtils.Assert(id > 0, $"{complaint}{id}");
                // The assertion only reports, so the check is needed to keep the id out: of 5, 0
                // and 7 only 5 and 7 are sent.
                if (id > 0)
                    form.Add(name, id);
            }
        return form;
    }
}

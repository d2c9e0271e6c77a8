/*
 * Looks up and updates the counts of items and weapon items. The server's totals replace the held
 * counts, and the setters report the difference. An entry that isn't held yet is appended and the
 * list sorted again. Single entries are found by id through FindItem and FindWeaponItem, but
 * GetItemData and GetWeaponItemData take a position in the list.
 */
namespace Veylorn;

// What the player owns in numbers. Both lists stay sorted by id.
public sealed partial class PlayerInfo
{
    public long money => GetItemNum((int)ItemCode.GOLD);
    public long gachaPt => GetItemNum((int)ItemCode.ARCANA_COIN);

    public PlayerItemData? GetItemData(int index) => item?.ElementAtOrDefault(index);
    /// <summary>
    /// An item that isn't held counts as 0; IsHadItem tells it from one held with a count of 0.
    /// </summary>
    public long GetItemNum(int itemCode) => FindItem(itemCode)?.cnt ?? 0;
    public bool IsHadItem(int itemCode) => FindItem(itemCode) is not null;
    public string GetItemNumString(int itemCode) => $"{GetItemNum(itemCode):#,0}";
    public string GetStoneNumString() => $"{soulStone:#,0}";

    /// <summary>Takes the new totals and adds to <paramref name="changes"/> by how much each count changed.</summary>
    public void SetItemNumList(IEnumerable<(int Code, long Count)> totals, List<(int Code, long Change)> changes)
    {
        foreach (var (code, count) in totals)
        {
            // Without a list there is nowhere to keep the total, so the change is reported as 0.
            if (item is null)
            {
                changes.Add((code, 0));
                continue;
            }
            var held = FindItem(code);
            // Must come before the count is overwritten: 30 held and a total of 50 give 20, and a
            // new item with a total of 5 gives 5.
            changes.Add((code, count - (held?.cnt ?? 0)));
            if (held is null)
                item = [.. item, new PlayerItemData(code, count)];
            else
                held.cnt = count;
        }
        // Once after the loop is enough, since FindItem doesn't rely on the order.
        SortItem();
    }

    public void SortItem() => item = item?.OrderBy(i => i?.item_id).ToArray();

    public PlayerWeaponItemData? GetWeaponItemData(int index) => weaponItem?.ElementAtOrDefault(index);
    public int GetWeaponItemNum(int weaponId) => FindWeaponItem(weaponId)?.cnt ?? 0;

    /// <summary>Takes the new total; answers by how much the count changed.</summary>
    public int SetWeaponItemNum(int weaponId, int num, int timestamp)
    {
        if (weaponItem is null)
            return 0;
        var held = FindWeaponItem(weaponId);
        if (held is null)
        {
            // Starting at 0 makes the change below equal the whole new total.
            held = new PlayerWeaponItemData(weaponId, 0);
            weaponItem = [.. weaponItem, held];
            SortWeaponItem();
        }
        // May be negative: 3 held and a new total of 1 give -2.
        var change = num - held.cnt;
        (held.cnt, held.timestamp) = (num, timestamp);
        return change;
    }

    public void SortWeaponItem() => weaponItem = weaponItem?.OrderBy(i => i?.item_id).ToArray();

    /// <summary>Counters ask in every frame.</summary>
    PlayerItemData? FindItem(int itemCode)
    {
        // A plain loop needs no closure for the searched code, as a LINQ search would.
        foreach (var held in item ?? [])
            if (held?.item_id == itemCode)
                return held;
        return null;
    }

    PlayerWeaponItemData? FindWeaponItem(int weaponId) => weaponItem?.FirstOrDefault(i => i?.item_id == weaponId);
}

namespace Veylorn;

/// <summary>How many of one item the player owns.</summary>
public sealed class PlayerItemData
{
    public int item_id;
    public long cnt;

    public PlayerItemData() { }
    public PlayerItemData(int itemCode, long count) => (item_id, cnt) = (itemCode, count);

    public PlayerItemData DeepCopy() => new(item_id, cnt);
}

/// <summary>How many of one weapon the player owns as material.</summary>
public sealed class PlayerWeaponItemData
{
    public int item_id;
    public int cnt;
    public int timestamp;

    public PlayerWeaponItemData() { }
    public PlayerWeaponItemData(int weaponId, int count) => (item_id, cnt) = (weaponId, count);

    public PlayerWeaponItemData DeepCopy() => new(item_id, cnt);
}

namespace Veylorn.Server;

/// <summary>What the id of an item reference counts in.</summary>
public enum ItemKind
{
    Card, CharaMaterial, WeaponMaterial, Weapon, Item, Stone, EventPoint, LimitBreak, TowerPoint, Gold, Box, HonorPhrase, HonorPlate,
}

/// <summary>A counted reference to anything a player can get or pay.</summary>
public sealed class ItemRef
{
    /// <summary>The chest it comes in: 1 wood, 2 silver, 3 gold.</summary>
    public int treasure;
    public ItemKind type;
    public int id;
    public long val = 1;

    public ItemRef Times(long count) => new() { treasure = treasure, type = type, id = id, val = val * count };
    public ItemRef InChest(int chest) => new() { treasure = chest, type = type, id = id, val = val };

    /// <summary>Takes places in the card box.</summary>
    public bool IsCard => type is ItemKind.Card or ItemKind.LimitBreak;
}

namespace Veylorn;

/// <summary>What the id of an item reference counts in.</summary>
public enum TreasureKind
{
    card,
    chara_rf,
    weapon_rf,
    weapon_ev,
    item,
    stone,
    event_point,
    chara_lb,
    tower_point,
    gold,
    box,
    honor_phrase,
    honor_plate,
}

/// <summary>The chest that an item comes in.</summary>
public enum TreasureType
{
    None,
    Normal,
    Silver,
    Gold,
    Max,
}

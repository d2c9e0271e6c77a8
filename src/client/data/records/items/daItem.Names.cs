namespace Veylorn;

public sealed partial class daItem
{
    [Unbuilt("names of cards and honors")]
    public string GetName(TreasureKind itemType, int itemId) => GetName(itemId);

    public string GetUnit(TreasureKind itemType, int itemId) => itemType switch
    {
        TreasureKind.card or TreasureKind.chara_rf or TreasureKind.weapon_rf or TreasureKind.weapon_ev or TreasureKind.chara_lb => "枚",
        TreasureKind.item => GetUnit(itemId),
        TreasureKind.stone or TreasureKind.box => "個",
        TreasureKind.event_point or TreasureKind.tower_point => "pt",
        _ => "",
    };
}

namespace Veylorn;

/// <summary>A material that the player owns in any number and the card box shows like a card.</summary>
[Unbuilt("names, prices and icons")]
public sealed partial class ArcanaItem(int id, long num, CardType type)
{
    public int itemId { get; } = id;
    public long itemNum { get; } = num;
    public CardType cardType { get; } = type;

    /// <summary>Materials for weapons are for every job alike.</summary>
    public JOB_TYPE JobType => cardType == CardType.CharaReinforce && DataManager.chara.getReinforce(itemId) is { } row ? row.jobtype : JOB_TYPE.MAX;

    public string GetName() => cardType switch
    {
        CardType.WeaponEvolve => DataManager.weapon.getEvolve(itemId)?.name,
        CardType.WeaponReinforce => DataManager.weapon.getReinforce(itemId)?.name,
        CardType.CharaReinforce => DataManager.chara.getReinforce(itemId)?.name,
        _ => null,
    } ?? "";

    public int GetRarity() => cardType switch
    {
        CardType.WeaponEvolve => DataManager.weapon.getEvolve(itemId)?.rarity ?? 0,
        CardType.WeaponReinforce => DataManager.weapon.getReinforce(itemId)?.rarity ?? 0,
        CardType.CharaReinforce => DataManager.chara.getReinforce(itemId)?.rarity ?? 0,
        _ => 0,
    };
}

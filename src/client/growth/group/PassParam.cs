namespace Veylorn.Biographies;

/// <summary>What the biographies screen opens with: an ability, its growth, and the items that it took.</summary>
public sealed record PassParam(
    daGroupExpansion.AbilityType AbilityType = default, int BeforeLv = 0, int AfterLv = 0,
    ItemCode ItemA = default, int UseItemANum = 0, ItemCode ItemB = default, int UseItemBNum = 0);

namespace Veylorn;

/// <summary>One colour on its way from its row to the confirmation: its levels, and the inks that it takes.</summary>
public sealed record PassParam(
    daGroupExpansion.AbilityType AbilityType = default, int BeforeLv = 0, int AfterLv = 0,
    ItemCode ItemA = default, int UseItemANum = 0, ItemCode ItemB = default, int UseItemBNum = 0);

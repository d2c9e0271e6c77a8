namespace Veylorn;

public sealed partial class PartyManager
{
    /// <summary>By what card lists are sorted. Not every list knows every key.</summary>
    public enum SortType
    {
        Party, HP, ATK, Lv, Favor, Cost, Rarity, GetOrder, CardNum, Name, WeaponGage, LastPlayed, RestNum, Job, Default, Max,
        Total_Evaluation, ResourceOrg, LimitBreak,
    }

    public enum SortOrder { Ascending, Descending, Max }
}

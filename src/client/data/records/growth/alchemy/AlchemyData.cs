namespace Veylorn;

/// <summary>Alchemy as it is outside of events.</summary>
public sealed class AlchemyData
{
    /// <summary>Gold for each material, see <see cref="GoldOf"/>.</summary>
    public int[]? gold;
    public AlchemyRecipeData?[]? recipe;

    /// <summary>The recipes that are listed now.</summary>
    public AlchemyRecipeData[]? GetAlchemyRecipes()
    {
        var now = DataManager.getServerTime();
        return recipe?.OfType<AlchemyRecipeData>().Where(one => one.IsValid() && one.IsListShowable(now)).ToArray();
    }

    public int GetValidRecipeNum() => GetAlchemyRecipes()?.Length ?? 0;

    /// <summary>A price list starts at rarity 5 and ends at 2; other rarities cost nothing.</summary>
    internal static int GoldOf(int[]? prices, int rarity) => rarity is >= 2 and <= 5 ? prices?.ElementAtOrDefault(5 - rarity) ?? 0 : 0;
}

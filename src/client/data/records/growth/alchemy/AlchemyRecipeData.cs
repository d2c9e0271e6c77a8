/*
 * Wraps a recipe whose data may be absent; it then counts as invalid and unlisted, and can't be
 * created.
 */
namespace Veylorn;

/// <summary>A recipe as the lists hold it.</summary>
public sealed class AlchemyRecipeData
{
    public int target_id;
    public AlchemyRecipe? data;

    /// <summary>
    /// IsCreate asks this before it walks the suite list, which is null when the recipe has no
    /// material array.
    /// </summary>
    public bool IsValid() => data?.IsValid() ?? false;
    public int GetCreateWeaponId() => data?.weapon_id ?? 0;
    public List<AlchemyRecipe.Suite>? GetMaterialSuiteList() => data?.GetMaterialSuiteList();
    public bool IsListShowable(int time) => data?.IsListShowable(time) ?? false;

    /// <summary>Whether the player owns the materials.</summary>
    public bool IsCreate(ArcanaItemAccessor? itemAccessor) =>
        itemAccessor is not null && IsValid()
        && GetMaterialSuiteList()!.All(suite => itemAccessor.GetWeaponEvolve(suite._weaponId)?.itemNum >= suite._num);
}

namespace Veylorn;

/// <summary>Which weapon card comes out of which five.</summary>
public sealed class AlchemyRecipe
{
    /// <summary>A weapon card and how many of it.</summary>
    public sealed record Suite(int _weaponId, int _num);

    /// <summary>The weapon card that the recipe creates.</summary>
    public int weapon_id;

    /// <summary>The weapon cards that it takes; an id that occurs twice is needed twice.</summary>
    public int[]? material;

    /// <summary>Higher ones come first in the recipe list.</summary>
    public int priority;

    /// <summary>Server time from which the recipe is listed; 0 for always.</summary>
    public int disp_time;

    public bool IsValid() => material is [_, ..];
    public List<Suite>? GetMaterialSuiteList() => ConvertMaterialSuiteList(material);
    public bool IsListShowable(int time) => disp_time == 0 || time >= disp_time;

    /// <summary>The materials with their counts, in order of first appearance.</summary>
    public static List<Suite>? ConvertMaterialSuiteList(IEnumerable<int>? materials) =>
        materials?.GroupBy(id => id).Select(group => new Suite(group.Key, group.Count())).ToList();
}

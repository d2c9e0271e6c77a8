/*
 * Describes one plate of the master table and derives from it what the screens need, such as a
 * checked rarity and the name of the picture's bundle.
 */
namespace Veylorn;

/// <summary>The picture that carries the three words of an honor title.</summary>
public sealed class HonorPlate
{
    public int plate_id, group_id, rarity;
    public string name = "", hint = "";

    public int Id => plate_id;
    public int GroupId => group_id;
    public string Name => name;
    /// <summary>
    /// Only 1 to 5 pass; a rarity of 6 or -1 reads as 0.
    /// </summary>
    public int Rarity => rarity is >= 1 and <= 5 ? rarity : 0;
    public string Hint => hint.WithLineBreaks();

    public bool IsInitPlate() => plate_id == PlayerHonorData.InitPlateId;

    public bool IsNeedRarityEffect() => rarity is 4 or 5;

    public static int CompareId(HonorPlate a, HonorPlate b) => a.plate_id.CompareTo(b.plate_id);

    /// <summary>
    /// Pads the id to at least four digits: 12 gives "HonorPlate_0012". Id 0 chooses no plate and
    /// so has no bundle.
    /// </summary>
    public static string GetBundleName(int id) => id == 0 ? "" : $"HonorPlate_{id:D4}";
}

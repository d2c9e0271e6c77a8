/*
 * Turns ids and digits into the names of the sortie's pictures, and fills widgets with them. The
 * name methods only build or look up strings, while the Show methods apply them to pictures,
 * sprites and bonus slots. Most ids without an entry give a fallback or an empty name instead of
 * an exception.
 */
namespace Veylorn;

public static partial class UtilSortie
{
    /// <summary>From this bonus on, in percent, the arrow is the large one.</summary>
    public const int SpRateThreshold = 200;

    const int OtherTown = 20;

    /// <summary>
    /// Indexed by id - 1, so id 1 gives GachaTown_501 and id 4 gives GachaTown_001. An id outside
    /// the table, such as 0 or 22, yields 0 and falls back to GachaTown_020, so 0 must not be used
    /// as an entry.
    /// </summary>
    static readonly int[] Towns = [501, 502, 503, 1, 2, 3, 4, 5, 6, 7, 8, 9, 17, 11, 12, 13, 14, 15, 17, 20, 21];

    /// <summary>The sign of a character's home.</summary>
    public static string GetPlaceIconFileName(int id) => $"GachaTown_{Towns.ElementAtOrDefault(id - 1) switch { 0 => OtherTown, var town => town }:D3}";

    public static string GetEvaluationTextureFileName(SortieEvaluation id) => $"Sortie_Rank_{id}";

    public static string GetJobIconFileName(int id) => PanelPartyMenu._jobIconTableNormal.ElementAtOrDefault(id) ?? "";

    public static string GetWeaponIconFileName(int id) => $"WT_gui_WeaponIconLarge_{weaponParameter.GetWeaponTypeIconID((WeaponKind)id):D2}";

    /// <summary>
    /// Takes single digits only: 7 gives Sortie_gui_num_07, while 10 or -1 gives an empty name.
    /// </summary>
    public static string GetNumberSpriteName(int num) => num is >= 0 and <= 9 ? $"Sortie_gui_num_{num:D2}" : "";

    internal static void ShowEvaluation(this Picture picture, SortieEvaluation eval) => picture.LoadTextureFromBundle(Folder, GetEvaluationTextureFileName(eval));

    internal static void ShowNavigator(this Picture picture) => picture.LoadTextureFromBundle("Trimmed_Whole", CharaPicture.Whole(NaviCharaCid));

    internal static IEnumerator PlaceBackground(SceneObject parent, Action<SceneObject?> placed) => ServedPicture.Place("Town/Prefab", "Panel_TownBG_260", parent, placed);

    /// <summary>Two digits are all there is room for.</summary>
    internal static void ShowChain(int count, Sprite tens, Sprite ones)
    {
        // A count of 7 hides the tens and shows 07 as the ones, 42 shows both digits, and 130 is
        // shown as 99.
        var (ten, one) = Math.DivRem(Math.Clamp(count, 0, 99), 10);
        (tens.Object.Active, tens.SpriteName, ones.SpriteName) = (ten > 0, GetNumberSpriteName(ten), GetNumberSpriteName(one));
    }

    /// <summary>Gives each of the theme's bonuses a slot, and hides the rest.</summary>
    internal static void ShowBonuses(HomeIconHandler[] slots, SortieInfo.SpSetting[]? bonuses, float homeScale = 1)
    {
        foreach (var (i, slot) in slots.Index())
        {
            var bonus = bonuses?.ElementAtOrDefault(i);
            // A missing bonus compares as false, so its slot is hidden like those whose type is
            // ordered before Weapon. The order of the SpType values therefore matters here.
            slot.Object.Active = bonus?.sp_type >= SortieInfo.SpType.Weapon;
            if (bonus is null || !slot.Object.Active)
                continue;
            // A home brings its own icon through SetIcon and may be scaled; weapons and jobs only
            // swap the sprite's name.
            if (bonus.sp_type == SortieInfo.SpType.Home)
            {
                slot.SetIcon(bonus.sp_id);
                slot.GetIconObject()?.LocalScale = new(homeScale, homeScale, 1);
            }
            else
                slot.SpriteIcon!.SpriteName = bonus.sp_type == SortieInfo.SpType.Weapon ? GetWeaponIconFileName(bonus.sp_id) : GetJobIconFileName(bonus.sp_id);
            slot.GetIconObject()?.Active = true;
            slot.SetBonusArrow(bonus.sp_rate);
        }
    }
}

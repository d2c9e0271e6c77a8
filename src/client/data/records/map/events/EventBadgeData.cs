/*
 * Describes one badge by its button, its time and its text, and answers whether it may show.
 * IsValid builds on IsRunning and also asks for a real position and some text.
 */
namespace Veylorn;

/// <summary>A short text that a menu button shows for a while.</summary>
public sealed class EventBadgeData
{
    public enum BadgeNo
    {
        Invalid = 0,
        Alcana = 1, Party = 101, Compose = 102, LimitBreak = 103, Expansion = 106, Biographies = 107, ArcanaList = 104, Sell = 105,
        Weapon = 2, WeaponReinforce = 201, WeaponEvolve = 202, WeaponSkinChange = 206, Alchemy = 203, ArcanaList_Weapon = 204, Sell_Weapon = 205,
        SearchMaterial = 3,
        Sortie = 5151,
        Lottery = 4,
        Friend = 5,
        Shop = 6, NormalShop = 601, DestinyShop = 602,
        Etc = 7,
        Scenario = 8,
        Portal = 1001, V3MainStory = 1002, V4MainStory = 1003, Headquarters = 1004,
    }

    /// <summary>
    /// Decides the button; its default, Invalid, keeps the badge from ever being valid.
    /// </summary>
    public BadgeNo position;
    public int start, end;
    public string? text;

    public bool IsValid(int time) => position != BadgeNo.Invalid && !string.IsNullOrEmpty(text) && IsRunning(time);

    /// <summary>The footer menu's button; <see cref="BadgeNo.Invalid"/> for a badge that stands elsewhere.</summary>
    public BadgeNo GetMenuNo() => (int)position is >= 1 and <= 7 or >= 101 and <= 107 or >= 201 and <= 205 or 601 or 602 ? position : BadgeNo.Invalid;

    /// <summary>
    /// The end second is excluded: with start 100 and end 200, 199 runs and 200 does not.
    /// </summary>
    internal bool IsRunning(int time) => start <= time && time < end;
}

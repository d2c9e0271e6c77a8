/*
 * Builds the bundle names for the three layers of a footer button: base, icon and caption. Base
 * and caption come from the Buttons table by category, except that game entries take their caption
 * by kind. Weekly and daily entries add a day number to their icon name.
 */
namespace Veylorn;

public sealed partial class PortalEvent
{
    public const string IconBaseBundlePath = "Portal";
    public const string IconBundlePath = "Portal";
    public const string IconTextBundlePath = "Portal";
    const string IconBaseBundleNameFormat = "Portal_ButtonBase_";

    /// <summary>The base of the footer button and its caption, by category.</summary>
    static readonly Dictionary<Category, (string Base, string Text)> Buttons = new()
    {
        [Category.collabo_1] = ("03", "Collabo"),
        [Category.collabo_2] = ("03", "Collabo"),
        [Category.legend] = ("03", "Legend"),
        [Category.game] = ("02", ""),
        [Category.sortie] = ("02", "Sortie"),
        [Category.event_area] = ("01", "Event"),
        [Category.week] = ("01", "Weekly"),
        [Category.past] = ("03", "PastStory"),
        [Category.grand_saga] = ("03", "GrandSaga"),
        [Category.daily] = ("01", "Daily"),
        [Category.side_story] = ("02", "SideStory"),
        [Category.anniversary] = ("03", "Anniversary"),
        [Category.favorite_quest] = ("02", "Favorite"),
    };

    /// <summary>The captions of the game events, by kind.</summary>
    static readonly string[] GameTexts = ["Raid", "Touha", "Mopup", "Totalwar", "Trade", "NewRaid"];

    // These have a picture for each weekday, and one for the weekend.
    bool HasDailyIcons => category is Category.week or Category.daily;

    /// <summary>
    /// Lists every name that the entry can use, 01 to 06 for daily icons, whereas GetIconBundleName
    /// picks the one for a given time.
    /// </summary>
    public string[] GetIconBundleNames() => HasDailyIcons ? [.. Enumerable.Range(1, 6).Select(IconOf)] : [icon];

    /// <summary>
    /// Monday to Friday give 1 to 5, and Saturday and Sunday share 6: on a Wednesday the name ends
    /// in 03.
    /// </summary>
    public string GetIconBundleName(int time) =>
        HasDailyIcons ? IconOf(DataManager.getDateTime(time).DayOfWeek is > DayOfWeek.Sunday and < DayOfWeek.Saturday and var day ? (int)day : 6) : icon;

    public string GetIconBaseBundleName() => Buttons.TryGetValue(category, out var button) ? IconBaseBundleNameFormat + button.Base : "";

    public string? GetIconTextBundleName()
    {
        // GameTexts is indexed by the value of Kind, so both must keep the same order: guild is 3
        // and gives Portal_Text_Totalwar_00. A category or kind without a caption gives null.
        var text = category == Category.game ? GameTexts.ElementAtOrDefault((int)kind) : Buttons.GetValueOrDefault(category).Text;
        return text is null ? null : $"Portal_Text_{text}_00";
    }

    string IconOf(int day) => $"{icon}{day:D2}";
}

namespace Veylorn;

/// <summary>One entry of the event portal.</summary>
public sealed partial class PortalEvent
{
    public enum Category
    {
        Invalid = -1,
        collabo_1, collabo_2, legend, game, sortie, event_area, week, past, grand_saga, daily, side_story, anniversary,
        favorite_quest = 80,
        home = 100, misson,
    }

    /// <summary>What an entry of the category <see cref="Category.game"/> leads to.</summary>
    public enum Kind { raid, cover, mopup, guild, medal, new_raid }

    public Category category;
    public Kind kind;
    /// <summary>Decides which category the portal opens on.</summary>
    public int priority;
    public int start, end;
    public string url = "";
    public PortalImage[]? img;
    public string icon = "";
    public BannerInfo[]? banner;

    /// <summary>The priority of the group that the entry came from.</summary>
    public int ParentPriority { get; internal set; }

    public bool IsTimeValid(int time) => start <= time && !IsTimeOver(time);
    public bool IsTimeOver(int time) => end != 0 && end < time;

    /// <summary>News in these categories light the home screen's button, too.</summary>
    public bool IsDisplayHomeNew() => category is >= Category.collabo_1 and <= Category.event_area;

    public List<BannerInfo>? GetPortalBanners(int time) => banner?.Where(info => info?.IsEnable(time) == true).ToList();

    public int GetNewestBannerStartTime(int time) => GetPortalBanners(time)?.Aggregate(0, (newest, info) => Math.Max(newest, info.start)) ?? 0;

    public int GetImportantQuestNum(int time) => GetPortalBanners(time)?.Sum(info => info.GetImportantQuestNum(time)) ?? 0;

    string FooterNewPrefs => $"PortalFooterButtonNewPrefs_{(int)category:D2}";

    public bool IsThereNewBanner(int time) => LocalSettings.GetInt(FooterNewPrefs, -1) < GetNewestBannerStartTime(time);

    public void SavePortalHomeButtonNewPrefs()
    {
        if (GetNewestBannerStartTime(DataManager.getServerTime()) is > 0 and var newest)
            LocalSettings.Set(FooterNewPrefs, newest);
    }

    /// <summary>The entry that every player has: the quests marked as favourites.</summary>
    public static PortalEvent GreateFavoriteQuestPortalEvent()
    {
        var cid = DataManager.user.player?.favorite ?? 0;
        return new()
        {
            category = Category.favorite_quest,
            url = $"{DataAccessor.getWebURL2("help/about_favorite_quest.html")}?v={DataManager.getServerTimeMsec()}",
            img = [new() { chara = cid < 1 ? "" : CharaPicture.Whole(cid), bg_img = "TownBG_6009" }],
            icon = "Portal_Icon_Favorite_00",
        };
    }
}

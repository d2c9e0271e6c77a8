/*
 * Holds what the server last told of the running game and answers questions about banners and the
 * new raid's phase. FromJSONDictionary replaces the held parts, while banners come in one by one
 * through AddBannerInfo and are put in order by SortBannerInfo.
 */
namespace Veylorn;

/// <summary>The server's view of the running game: its switches, events, banners and table versions.</summary>
public sealed partial class daGameInfo
{
    public enum NewRaidPeriod { None, Prologue, MainEvent, EventAfter }

    public GlobalInfo? settings;
    public RaidEvent? raid;
    public CoverEvent? cover;
    public ConquestEvent[]? subjugation;
    public VersionInfo? version;
    public BannerInfo[]? banner;
    public CharaExpUpInfo? expup;
    public SpecialInformation? information;
    public int subjugation_shop_banner;
    public TotalWarInfo? totalWar;
    public AutoPartyOption? party_opt;
    public AlchemyEvent? weaponcompose;
    public NewRaidEvent? new_raid;

    /// <summary>Seconds after which temporary data is asked for again.</summary>
    public int TmpDataRefreshInterval => settings?.tmp_interval ?? 0;

    /// <summary>
    /// Appends at the end whatever the priority, so SortBannerInfo has to follow the last addition.
    /// </summary>
    public void AddBannerInfo(BannerInfo info) => banner = [.. banner ?? [], info];

    /// <summary>
    /// Lowest priority number first; OrderBy is stable, so equal ones keep the order in which they
    /// were added.
    /// </summary>
    public void SortBannerInfo() => banner = banner?.OrderBy(info => info.priority).ToArray();

    public bool IsCoverArea(int area_id) => cover?.area_id == area_id;

    public bool IsExistValidBanner(BannerType bannerType, int time) =>
        banner?.Any(info => info.type == bannerType && info.IsEnable(time)) ?? false;

    /// <summary>
    /// Of several matches the first in the array wins, which after sorting is the one with the
    /// lowest priority number.
    /// </summary>
    public BannerInfo? GetEventMissionBanner(daMission.EventMissionId tabId) =>
        banner?.FirstOrDefault(info => info.type == BannerType.Mission && info.MissionTabId == tabId && info.IsEnable());

    public NewRaidPeriod GetNewRaidPeriod() => GetNewRaidPeriod(DataManager.getServerTime());

    /// <summary>
    /// Each phase includes its first second and excludes its last border: with start 100, main
    /// start 200, main close 300 and end 400, 100 is Prologue, 200 MainEvent, 300 EventAfter and
    /// 400 None.
    /// </summary>
    public NewRaidPeriod GetNewRaidPeriod(int nowTime)
    {
        if (new_raid is not { } raid || nowTime < raid._eventStart || raid._eventEnd <= nowTime)
            return NewRaidPeriod.None;
        if (nowTime < raid._mainStart)
            return NewRaidPeriod.Prologue;
        return nowTime < raid._mainClose ? NewRaidPeriod.MainEvent : NewRaidPeriod.EventAfter;
    }

    public int GetNewRaidMainEventStartTime() => new_raid?._mainStart ?? 0;

    public int GetNewRaidRewardCid() => new_raid?._rewardCid ?? 0;

    public string GetNewRaidTitle() => new_raid?.Name ?? "";
}

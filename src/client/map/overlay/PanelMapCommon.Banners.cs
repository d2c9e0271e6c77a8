/*
 * Creates the banners of running events and keeps them in _eventBanners, so that a repeated call
 * refreshes them instead of making doubles. InitBanner gets from DispSingleBanner the one event
 * that area and town may show, then goes through the kinds. Each kind hands its condition, factory
 * and, where needed, initializer to CreateBanners, which does the common work for the three spots.
 */
using System.Numerics;
using static Veylorn.SingleEventBannerCtrl;

namespace Veylorn;

// The events' banners: all in the strip of the homes, and the most important one on area and town.
public sealed partial class PanelMapCommon
{
    enum BannerSpot { Home, Area, Town }

    /// <summary>From where a town's banners are: beside the exit stands the one who speaks.</summary>
    static readonly Vector3 OverExit = new(-220, 74, 0);

    /// <summary>
    /// Filled only after a successful creation, so a banner that couldn't be made is tried again at
    /// the next call.
    /// </summary>
    readonly Dictionary<(BannerEvent Event, BannerSpot Spot), Component> _eventBanners = [];

    EventBannerStrip HomeStrip => GetEventBannerObj().Get<EventBannerStrip>()!;

    public SceneObject GetEventBannerObj() => SequenceManager.GetPrefsSequenceMap(0) == 0 ? _nullEventBanner_HomeV1 : _nullEventBanner_HomeV3;
    public void AddHomeEventBanner(SceneObject banner) => HomeStrip.Add(banner);
    public void RemoveHomeEventBanner(SceneObject banner) => HomeStrip.Remove(banner);

    /// <summary>The war may begin while the map is open, so the owners ask again at each home.</summary>
    public void CreateTotalWarBanner(BannerEvent single) => CreateBanners(BannerEvent.TotalWar, single,
        runs: DataManager.totalwar.data is not null && DataManager.gameinfo.totalWar?.isOpen() == true,
        From<TotalWarBannerItem>("TotalWar/TotalWarBannerItem"), (banner, isHome) => banner.Initialize(isHome));

    void InitBanner()
    {
        var single = DispSingleBanner();
        CreateMopUpBanner(single);
        CreateTouhaBanner(single);
        CreateMedalHuntBanner(single);
        CreateRaidBanner(single);
        CreateNewRaidBanner(single);
        CreateTotalWarBanner(single);
    }

    /// <summary>
    /// The same cover serves this banner and the Touha one; is_mop_up lets at most one of them
    /// start, and without a cover neither pattern matches.
    /// </summary>
    void CreateMopUpBanner(BannerEvent single) => CreateBanners(BannerEvent.Mopup, single,
        runs: DataManager.gameinfo.cover is { is_mop_up: true } cover && cover.isOpen(),
        From<PanelMopUpBanner>("MopUp/Panel_MopUpMiniBanner"), (banner, _) => banner.Initialize(Object, null, isMopUp: false));

    void CreateTouhaBanner(BannerEvent single) => CreateBanners(BannerEvent.Touha, single,
        runs: DataManager.gameinfo.cover is { is_mop_up: false } cover && cover.isPlayable(),
        From<PanelTouhaBanner>("Touha/Ver3/Panel_TouhaBanner"), (banner, _) => banner.Initialize(isTouha: false));

    /// <summary>
    /// Has no initializer, so later calls leave an existing banner as it is; the spot fixes its
    /// size at creation.
    /// </summary>
    void CreateMedalHuntBanner(BannerEvent single) => CreateBanners(BannerEvent.Medal, single,
        runs: DataManager.medalHunt.IsShopOpen(),
        (holder, spot) => PanelMedalHuntBanner.Create(holder, spot == BannerSpot.Home ? PanelMedalHuntBanner.BannerSize.Normal : PanelMedalHuntBanner.BannerSize.Mini));

    void CreateRaidBanner(BannerEvent single) => CreateBanners(BannerEvent.Raid, single,
        runs: DataManager.gameinfo.raid is { } raid && (raid.isOpen() || raid.isPreOpen()),
        From<RaidBossIcon>("Raid/Ver3/Panel_BossIcon_Home", small: "Raid/Ver3/Button_BossIcon"), (icon, isHome) => icon.Initialize(Object, isHome));

    void CreateNewRaidBanner(BannerEvent single) => CreateBanners(BannerEvent.NewRaid, single,
        runs: DataManager.gameinfo.GetNewRaidPeriod() != daGameInfo.NewRaidPeriod.None,
        From<NewRaidBossIcon>("Raid/NewRaid/Panel_NewBossIcon_Home", small: "Raid/NewRaid/Button_NewBossIcon"),
        (icon, isHome) => icon.Initialize(Object, SelectNewRaidBanner, isHome, false));

    /// <param name="initialize">Is told whether it is the home's.</param>
    void CreateBanners<T>(BannerEvent kind, BannerEvent single, bool runs, Func<SceneObject, BannerSpot, T?> create, Action<T, bool>? initialize = null)
        where T : Component
    {
        // Holds back only new banners in the tutorial; the refresh at the end of the loop doesn't
        // look at runs.
        runs &= !SequenceManager.IsTutorial();
        ReadOnlySpan<(BannerSpot, SceneObject)> holders =
            [(BannerSpot.Home, GetEventBannerObj()), (BannerSpot.Area, _nullEventBanner_Area), (BannerSpot.Town, _nullEventBanner_Town)];
        foreach (var (spot, holder) in holders)
        {
            var isHome = spot == BannerSpot.Home;
            // With raid and medal hunt both running and single set to Raid, the home gets both
            // banners, while area and town get only the raid's.
            if (runs && (isHome || single == kind) && !_eventBanners.ContainsKey((kind, spot)) && create(holder, spot) is { } made)
            {
                _eventBanners[(kind, spot)] = made;
                if (isHome)
                    AddHomeEventBanner(made.Object);
            }
            // Reached for new and old banners alike, also when the event no longer runs. The cast
            // holds as long as each kind is used with one T.
            if (_eventBanners.TryGetValue((kind, spot), out var banner))
                initialize?.Invoke((T)banner, isHome);
        }
    }

    /// <summary>
    /// Given a small template, area and town use it and the town's banner moves to OverExit;
    /// otherwise all spots share one template and keep its position.
    /// </summary>
    static Func<SceneObject, BannerSpot, T?> From<T>(string template, string? small = null) where T : Component => (holder, spot) =>
    {
        var isSmall = small is not null && spot != BannerSpot.Home;
        var banner = Resources.Instantiate<T>("2D/Prefab/NetEvent/" + (isSmall ? small : template), holder);
        if (banner && isSmall && spot == BannerSpot.Town)
            banner.Object.LocalPosition = OverExit;
        return banner;
    };
}

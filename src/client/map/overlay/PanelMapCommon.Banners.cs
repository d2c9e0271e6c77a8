using static Veylorn.SingleEventBannerCtrl;

namespace Veylorn;

// The events' banners: all in the strip of the homes, and the most important one on area and town.
public sealed partial class PanelMapCommon
{
    enum BannerSpot { Home, Area, Town }

    /// <param name="Initialize">Is told whether it is the home's.</param>
    sealed record EventBanner(BannerEvent Event, Func<bool> Runs, Func<SceneObject, BannerSpot, Component?> Create, Action<PanelMapCommon, Component, bool> Initialize);

    static readonly EventBanner TotalWarBanner = Banner<TotalWarBannerItem>(
        BannerEvent.TotalWar, () => DataManager.totalwar.data is not null && DataManager.gameinfo.totalWar?.isOpen() == true,
        "TotalWar/TotalWarBannerItem", null, (_, banner, isHome) => banner.Initialize(isHome));

    static readonly EventBanner[] EventBanners =
    [
        Banner<PanelMopUpBanner>(BannerEvent.Mopup, () => DataManager.gameinfo.cover is { is_mop_up: true } cover && cover.isOpen(),
            "MopUp/Panel_MopUpMiniBanner", null, (map, banner, _) => banner.Initialize(map.Object, null, isMopUp: false)),
        Banner<PanelTouhaBanner>(BannerEvent.Touha, () => DataManager.gameinfo.cover is { is_mop_up: false } cover && cover.isPlayable(),
            "Touha/Ver3/Panel_TouhaBanner", null, (_, banner, _) => banner.Initialize(isTouha: false)),
        new(BannerEvent.Medal, () => DataManager.medalHunt.IsShopOpen(), (holder, spot) => PanelMedalHuntBanner.Create(holder,
            spot == BannerSpot.Home ? PanelMedalHuntBanner.BannerSize.Normal : PanelMedalHuntBanner.BannerSize.Mini), (_, _, _) => { }),
        Banner<RaidBossIcon>(BannerEvent.Raid, () => DataManager.gameinfo.raid is { } raid && (raid.isOpen() || raid.isPreOpen()),
            "Raid/Ver3/Panel_BossIcon_Home", "Raid/Ver3/Button_BossIcon", (map, icon, isHome) => icon.Initialize(map.Object, isHome)),
        Banner<NewRaidBossIcon>(BannerEvent.NewRaid, () => DataManager.gameinfo.GetNewRaidPeriod() != daGameInfo.NewRaidPeriod.None,
            "Raid/NewRaid/Panel_NewBossIcon_Home", "Raid/NewRaid/Button_NewBossIcon", (map, icon, isHome) => icon.Initialize(map.Object, map.SelectNewRaidBanner, isHome, false)),
        TotalWarBanner,
    ];

    readonly Dictionary<(BannerEvent Event, BannerSpot Spot), Component> _eventBanners = [];

    EventBannerStrip HomeStrip => GetEventBannerObj().Get<EventBannerStrip>()!;

    public SceneObject GetEventBannerObj() => SequenceManager.GetPrefsSequenceMap(0) == 0 ? _nullEventBanner_HomeV1 : _nullEventBanner_HomeV3;
    public void AddHomeEventBanner(SceneObject banner) => HomeStrip.Add(banner);
    public void RemoveHomeEventBanner(SceneObject banner) => HomeStrip.Remove(banner);

    /// <summary>The war may begin while the map is open, so the owners ask again at each home.</summary>
    public void CreateTotalWarBanner(BannerEvent single) => CreateBanners(TotalWarBanner, single);

    void InitBanner()
    {
        var single = DispSingleBanner();
        foreach (var kind in EventBanners)
            CreateBanners(kind, single);
    }

    void CreateBanners(EventBanner kind, BannerEvent single)
    {
        var runs = !SequenceManager.IsTutorial() && kind.Runs();
        ReadOnlySpan<(BannerSpot, SceneObject)> holders = [(BannerSpot.Home, GetEventBannerObj()), (BannerSpot.Area, _nullEventBanner_Area), (BannerSpot.Town, _nullEventBanner_Town)];
        foreach (var (spot, holder) in holders)
        {
            var isHome = spot == BannerSpot.Home;
            if (runs && (isHome || single == kind.Event) && !_eventBanners.ContainsKey((kind.Event, spot)) && kind.Create(holder, spot) is { } made)
            {
                _eventBanners[(kind.Event, spot)] = made;
                if (isHome)
                    AddHomeEventBanner(made.Object);
            }
            if (_eventBanners.TryGetValue((kind.Event, spot), out var banner))
                kind.Initialize(this, banner, isHome);
        }
    }

    static EventBanner Banner<T>(BannerEvent kind, Func<bool> runs, string template, string? areaTemplate, Action<PanelMapCommon, T, bool> initialize) where T : Component =>
        new(kind, runs, (holder, spot) => Resources.Instantiate<T>("2D/Prefab/NetEvent/" + (spot == BannerSpot.Area ? areaTemplate ?? template : template), holder),
            (map, banner, isHome) => initialize(map, (T)banner, isHome));
}

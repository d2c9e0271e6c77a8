using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// Where pages lead: scenes, shops and places of the map.
public sealed partial class WebViewer
{
    static readonly Dictionary<string, Action<WebViewer, PageQuery>> Destinations = new()
    {
        ["GoFriend"] = Scene("Friend"),
        ["GoCompose"] = Scene("Compose"),
        ["GoMenu"] = Scene("Option"),
        ["GoParty"] = Scene("Party"),
        ["GoExplorer"] = Scene("SearchMaterial"),
        ["GoPresent"] = Scene("Present"),
        ["GoMedalHuntShop"] = Scene("MedalHuntShop", TransitionType.FadeWait),
        ["GoShop"] = static (_, _) => GoShop(SequenceManager.ChangePattern.Shop, ClientData.ShopToggleType.None),
        ["GoDestinyShop"] = static (_, _) => GoShop(SequenceManager.ChangePattern.DestinyShop, ClientData.ShopToggleType.None),
        ["GoRing"] = static (_, query) => GoRing(query.Int("type", 0)),
        ["GoMopUpShop"] = static (_, query) =>
        {
            DataManager.exchangeShop.ShopStartPointTypeId = query.Int("type", 0);
            SequenceManager.ChangeSequence("ExchangeShop", TransitionType.FadeWait);
        },
        ["GoItemList"] = static (_, query) => GoItemList(query),
        ["CompMapEvent"] = static (_, _) =>
        {
            if (DataManager.clientData.HomeInitOpenType == ClientData.HomeOpenType.Portal)
                DataManager.clientData.HomeInitOpenType = ClientData.HomeOpenType.None;
            daCover.GoCoverArea(-1);
        },
        ["GoScenario"] = static (viewer, query) =>
        {
            SeqOption.ShowSelectedQuest(QuestType.Event, query.Int("id"));
            viewer._closeReq = true;
        },
        ["GoSpeedRun"] = static (_, _) => UtilSpeedrun.GoSpeedrunTownNoCheck(),
        ["GoHornorShop"] = static (_, _) => Say("目前無法前往討伐站商店。\n"),
        ["GoSPQuest"] = static (_, _) => GoSpecifiedAreaOrMap(new("area=1&place=0")),
        ["GoEventArea"] = EventArea,
        ["GoLegendArea"] = EventArea,
        ["GoWeekArea"] = EventArea,
        ["GoCollaboArea"] = EventArea,
        ["GoPastArea"] = EventArea,
        ["GoGrandSagaArea"] = EventArea,
        ["GoMiraEpisodeArea"] = EventArea,
        ["GoAnniversaryArea"] = EventArea,
        ["GoChallengeArea"] = static (viewer, query) =>
        {
            if (PanelHomeBeginnerButton.IsHighLevelQuestEnable())
                JumpEventArea(query);
            else
                viewer.SayAndReload($"挑戰任務是\n{red}Rank{PanelHomeBeginnerButton.BeginnerGuideDispRankMax}以上{end}開放");
        },
        ["GoNewRaidArea"] = static (_, _) =>
        {
            if (DataManager.gameinfo.GetNewRaidPeriod() != 0)
                SequenceManager.StartTransition(TransitionType.FadeWait, static () => SequenceManager.ChangeSequence("NewRaid", TransitionType.FadeWait));
        },
        ["GoRaidArea"] = static (_, _) => GoRaidArea(),
        ["GoSortie"] = static (viewer, _) => viewer.GoSortie(),
        ["GoCasino"] = static (_, _) => GoCasino(),
        ["GoSpecifiedArea"] = static (_, query) => GoSpecifiedArea(query),
        ["GoSpecifiedAreaOrMap"] = static (_, query) => GoSpecifiedAreaOrMap(query),
        ["GoUzuHome"] = static (viewer, _) => viewer.GoUzuHome(),
        ["GoUzu"] = static (viewer, query) => viewer.GoUzu(query),
        ["GoGacha"] = static (_, query) => GoGacha(query),
    };

    static Action<WebViewer, PageQuery> Scene(string name, TransitionType type = TransitionType.Fade) => (_, _) => SequenceManager.ChangeSequence(name, type);

    static void EventArea(WebViewer _, PageQuery query) => JumpEventArea(query);

    /// <summary>Enters an area of an event: "area_id=…&amp;place_id=…&amp;tab_id=…". A place that is still closed gives way to the first one.</summary>
    public static void JumpEventArea(string param) => JumpEventArea(new PageQuery(param));

    static void JumpEventArea(PageQuery query)
    {
        var (area, place) = (query.Int("area_id"), query.Int("place_id"));
        if (AreaOf(area) is { } info)
            SequenceManager.GoToPlaceWithEventAreaID(area, info.getPlace(place) is { enable: true } ? place : 1, query.Int("tab_id"));
    }

    static daAreaInfo? AreaOf(int id)
    {
        var area = DataManager.map.getAreaInfo(id);
        DebugUtils.Assert(area is not null, "エリアの情報が取得できません");
        return area;
    }

    static void GoShop(SequenceManager.ChangePattern shop, ClientData.ShopToggleType tab)
    {
        DataManager.clientData.showShopType = tab;
        SequenceManager.ChangeSequence(shop);
    }

    static void GoRing(int type)
    {
        if (type == 2)
        {
            SeqLottery.SetRingMode(SeqLottery.RingMode.RingGacha);
            GoLottery();
        }
        else
            GoShop(SequenceManager.ChangePattern.Shop, type == 1 ? ClientData.ShopToggleType.Sphere : ClientData.ShopToggleType.Ring);
    }

    static void GoItemList(PageQuery query)
    {
        DataManager.clientData.HomeInitOpenType = ClientData.HomeOpenType.ItemList;
        SequenceManager.ChangeSequence("Map", TransitionType.Fade);
        if (query.Has("id"))
            DataManager.clientData.itemInfoID = query.Int("id");
    }

    static void GoRaidArea()
    {
        var raid = DataManager.gameinfo.raid;
        if (raid is null || !raid.isOpen() && !raid.isPreOpen())
        {
            Say(raid?.isBefore() != false ? "魔神襲來活動即將開放\n還請各位玩家稍候。" : "魔神襲來活動已結束");
            return;
        }
        SequenceManager.StartTransition(TransitionType.FadeWait, static () =>
        {
            SequenceManager.ShowProgressIcon(true);
            DataManager.accessor.updateRaidInfo(static _ =>
            {
                SequenceManager.ShowProgressIcon(false);
                SequenceManager.ChangeSequence("Raid", TransitionType.FadeWait);
            });
        });
    }

    void GoSortie()
    {
        if (DataManager.sortie.GetOpeningSortieInfo(DataManager.getServerTime()) is null)
        {
            if (!PanelCommonMenu.IsAttendSortie(out var reason))
                SayAndReload(reason);
            return;
        }
        var music = SoundManager.GetBgmPlayer();
        if (!music.IsPlayingMenuBgm())
            music.FadeOut(0.5f);
        PanelV3Banner.ClearRaidData();
        PanelV3Banner.ClearNewRaidData();
        SequenceManager.ChangeSequence("Sortie", TransitionType.FadeWait);
    }

    static void GoCasino()
    {
        if (DataManager.map.getAreaInfo(SeqMap._casinoAreaID) is not { } area)
            DebugUtils.AssertionFailed("カジノエリアの情報が取得できません");
        else if (area.getPlace(SeqMap._casinoTownID) is not { } casino)
            DebugUtils.AssertionFailed("カジノタウンの情報が取得できません");
        else if (!casino.enable)
            Say("尚未到達賭場\n繼續完成任務朝著賭場前進吧！");
        else if (casino.getQuests() is not { Length: > 0 })
            Say("現在賭場正在準備中\n請等待下次的開放");
        else
            SequenceManager.GoToPlace(SeqMap._casinoAreaID, SeqMap._casinoTownID);
    }

    static void GoSpecifiedArea(PageQuery query)
    {
        var (area, place) = (query.Int("area"), query.Int("place"));
        if (AreaOf(area) is not { } info)
            return;
        if (info.getPlace(place) is not { } town)
            DebugUtils.AssertionFailed("街の情報が取得できません");
        else if (!town.enable)
            Say("沒有到達指定的場所");
        else
            Leave(area, () => SequenceManager.GoToPlaceWithEventAreaID(area, place, query.Int("event_area_name")));
    }

    static void GoSpecifiedAreaOrMap(PageQuery query)
    {
        var (area, place) = (query.Int("area"), query.Int("place"));
        if (AreaOf(area) is not { } info)
            return;
        if (info.getPlace(place) is { } town)
            Leave(area, () => SequenceManager.GoToPlace(area, town.enable ? place : -1));
        else
            SequenceManager.GoToPlace(area, -1);
    }

    /// <summary>Closes the page's window and goes; before the first way into the third part the player is asked.</summary>
    static void Leave(int area, Action go)
    {
        if (SequenceManager.IsGoFirstVer3Area(area))
            SequenceManager.SetErrorWindow(yes =>
            {
                if (yes)
                    Go();
            }, SequenceManager.GetFirstVer3Text(chara_quest: false), "是", "否");
        else
            Go();

        void Go()
        {
            _parent?.Send("Dismiss");
            go();
        }
    }
}

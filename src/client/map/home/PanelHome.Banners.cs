/*
 * Takes the banner the player touched to its destination: another scene, a web page, a window, or
 * a place on the map. SelectBanner picks the way by the banner's type. Ways onto the map end in
 * GoTo or SelectConquestArea, which put the destination into SeqMap or _selectedArea and set
 * _state for the scene to act on. The conquest and the cover event may ask the server first, so
 * their callbacks check that the panel still exists before they go on.
 */
namespace Veylorn;

// Where each kind of banner leads.
public sealed partial class PanelHome
{
    const BannerTarget targetFlag = BannerTarget.Android;

    /// <summary>
    /// Types outside this list count as enabled without a look at the map; for those in it, a
    /// missing area or place counts as not enabled.
    /// </summary>
    public static bool IsEnablePlace(BannerInfo banner) =>
        banner.type is not (BannerType.SpecialQuest or BannerType.ChainQuest or BannerType.SideStory or BannerType.Casino or BannerType.MainStory)
        || DataManager.map.getAreaInfo(banner.area_id)?.getPlace(banner.place_id) is { enable: true };

    public void SelectBanner(BannerInfo banner)
    {
        // Cleared for every banner; GoTo sets it again when the way leads to an area's map.
        SeqMap._isArea = false;
        Sfx.Play("SE_FIX");
        // A target of 0 suits each platform; otherwise the flag for this one must be among its
        // bits.
        var hasPage = (banner.target == 0 || (banner.target & targetFlag) != 0) && !banner.url.IsNullOrEmpty();
        // The order matters for CompMapEvent: the guarded case takes it while the event is
        // playable, the next one otherwise. A type whose guard fails does nothing after the sound.
        switch (banner.type)
        {
            case BannerType.Gacha: GoToLottery(banner); break;
            case BannerType.CompMapEvent when DataManager.cover.isPlayable: SelectEventArea(); break;
            case BannerType.CompMapEvent: ShowWebDialog("【活動資訊！】", PageOf(banner, "web/cover")); break;
            case BannerType.RaidBoss: GoToRaid(); break;
            case BannerType.SpecialQuest or BannerType.ChainQuest or BannerType.SideStory or BannerType.CollaboStory or BannerType.Casino: GoToPlace(banner); break;
            case BannerType.Information when hasPage: ShowWebDialog("【Information】", banner.url); break;
            case BannerType.InfoExt when hasPage: NativePlugin.OpenPage(banner.url); break;
            case BannerType.Shop: SequenceManager.ChangeSequence(SequenceManager.ChangePattern.Shop); break;
            case BannerType.Compose: SequenceManager.ChangeSequence("Compose"); break;
            case BannerType.Present: SequenceManager.ChangeSequence("Present"); break;
            case BannerType.RingShop:
                // For this type area_id carries the ring mode, which is set before the scene
                // changes.
                SeqLottery.SetRingMode((SeqLottery.RingMode)banner.area_id);
                SequenceManager.ChangeSequence("Lottery", TransitionType.FadeWait);
                break;
            case BannerType.Conquest: GoToConquest(); break;
            case BannerType.MainStory: GoToMainStory(); break;
            case BannerType.ExpUp when DataManager.navigation.data?.exp_bonus is not null:
                if (!_expUpWindow)
                    _expUpWindow = ExpUpWindow.Create(_commonDialog.Holder, Object, isFinish: false);
                break;
            case BannerType.ChainQuestTab: FoldStories(BannerType.ChainQuest, ref _isChainTabOpen); break;
            case BannerType.SideStoryTab: FoldStories(BannerType.SideStory, ref _isSideTabOpen); break;
            case BannerType.CharaQuestJump: SelectCharaQuestJump(); break;
            case BannerType.Uzu: ShowWebDialog(daUzu.WebURLScheduleTitle, PageOf(banner, daUzu.WebURLOnlyHowToUse)); break;
        }
    }

    static string PageOf(BannerInfo banner, string otherwise) => banner.url.IsNullOrEmpty() ? otherwise : banner.url;
    static void ShowError(string message) => SequenceManager.SetErrorWindow(null, message, "OK");

    static void GoToLottery(BannerInfo banner)
    {
        // The lottery opens for the banner's own place when its area is enabled and uncapped and
        // the place is enabled; a missing area or place leads to the global one.
        if (DataManager.map.getAreaInfo(banner.area_id) is { enable: true } area && !area.isCapped() && area.getPlace(banner.place_id) is { enable: true })
            SeqLottery.SetAreaPlaceMode(banner.area_id, banner.place_id);
        else
            SeqLottery.SetGlobalMode();
        SequenceManager.ChangeSequence("Lottery", TransitionType.FadeWait);
    }

    void GoToRaid()
    {
        var raid = DataManager.gameinfo.raid;
        // Without raid data the player is told that the raid is over, since isBefore can't be true
        // then.
        if (raid is not null && (raid.isOpen() || raid.isPreOpen()))
            SequenceManager.StartTransition(TransitionType.FadeWait, MapCommonUtil.JumpToRaid);
        else
            _commonDialog.Tell(raid?.isBefore() == true ? "在魔神討伐活動召開前\n請稍候" : "魔神討伐活動結束");
    }

    void GoToPlace(BannerInfo banner)
    {
        if (FindPlace(banner.area_id, banner.place_id) is not var (area, place))
            return;
        var isCasino = banner.type == BannerType.Casino;
        // The checks run from refusal to travel. A banner for a whole area doesn't need its town
        // reached, and a page, where there is one, wins over the journey. The casino goes by
        // SeqMap's fixed ids in world 1 rather than by the banner's own.
        if (!place.enable && !banner.isArea)
            ShowError(isCasino ? "還未到達賭場\n在「副都」完成「賭場的傳聞」\n以賭場為目標吧！"
                : (banner.area_id, banner.place_id) == (SeqMap._totalWarAreaID, SeqMap._totalWarTownID) ? "還未到達前線基地\n在「起始之村」完成「到前線基地」\n以前線基地為目標吧！"
                : "尚未到達指定場所");
        else if (isCasino && place.getQuests() is null)
            ShowError("現在賭場尚在準備中\n請等待下次開啟");
        else if (!banner.url.IsNullOrEmpty())
            ShowWebDialog("【任務資訊】", banner.url);
        else if (isCasino)
            GoTo(1, SeqMap._casinoAreaID, banner.isArea ? -1 : SeqMap._casinoTownID);
        else
            GoTo(area.worldId, area.areaId, banner.isArea ? -1 : place.placeId);
    }

    void GoToMainStory()
    {
        var next = DataManager.quest.nextMainQuest;
        DebugUtils.Assert(next is not null, "メインクエストの情報が取得できません、または全てクリアしている状態です");
        if (next is null || FindPlace(next.area_id, next.place_id) is not var (area, place))
            return;
        // The party is put on the road between the two places first; GoTo gets -1 below and so
        // leaves that position as it is.
        if (next.isRouteQuest)
            SeqMap.SavePartyPlace(area.areaId, next.from, next.to);
        // If the quest's place isn't enabled yet, the player lands on the area's map instead.
        GoTo(area.worldId, area.areaId, next.isRouteQuest || !place.enable ? -1 : place.placeId);
    }

    static (daAreaInfo Area, daPlaceInfo Place)? FindPlace(int areaId, int placeId)
    {
        var area = DataManager.map.getAreaInfo(areaId);
        if (area?.getPlace(placeId) is { } place)
            return (area, place);
        DebugUtils.AssertionFailed(area is null ? "エリアの情報が取得できません" : "街の情報が取得できません");
        return null;
    }

    /// <param name="townId">-1 leads to the area's map.</param>
    void GoTo(int worldId, int areaId, int townId)
    {
        (SeqMap._currentWorldID, SeqMap._currentAreaID, SeqMap._currentTownID, SeqMap._isArea) = (worldId, areaId, townId, townId < 0);
        SaveWorld();
        // The party moves only for a town within an area. The conquest passes -1 as its area, so
        // the party's saved place stays.
        if (townId >= 0 && areaId >= 0)
            SeqMap.SavePartyPlace(areaId, townId);
        _state = HomeState.SelectBanner;
    }

    void GoToConquest()
    {
        if (!DataManager.conquest.isConquestPlayable())
        {
            _commonDialog.Tell(DataManager.conquest.getCurrentCoquestEventData()?.isBefore() == true ? "討伐戰活動開始為止\n請再稍等一下" : "討伐戰活動已經結束");
            return;
        }
        // The local check above saves a request when the event isn't playable; the server then has
        // the last word.
        MapCommonUtil.Request(DataManager.accessor.conquestCheck, result =>
        {
            if (this.IsDestroyedWithAssert())
                return;
            if (result == DP_RESULT.OK)
                GoTo(SeqMap._currentWorldID, -1, SeqMap._conquestTownID);
            else if (result == DP_RESULT.ERR_SUBJUGATION_EVENT_FINISHED)
                _commonDialog.Tell("現在討伐戰活動沒有舉行。");
            else if (result == DP_RESULT.ERR_SUBJUGATION_BORDER_QUEST_NOT_FINISHED)
                _commonDialog.Tell("沒有滿足參加討伐戰活動的條件。\n請通過指定的任務\n滿足所有參加討伐戰的條件吧。");
        });
    }

    void SelectEventArea()
    {
        // TellIfOver shows its own message, so there is nothing more to say here.
        if (DataManager.gameinfo.cover is not { } cover || TellIfOver(cover))
            return;
        // A negative total makes it fetch the cover data first; zero is already a valid total.
        if (DataManager.cover.total_point >= 0)
        {
            EnterEventArea(cover);
            return;
        }
        _state = HomeState.CoverInfoUpdate;
        MapCommonUtil.Request(DataManager.accessor.updateCoverData, result =>
        {
            // Set before EnterEventArea, which may choose another state that this would overwrite.
            _state = HomeState.Update;
            // The event may have ended during the request, so it is checked again. The order stops
            // at the first failure and shows at most one message.
            if (this && !TellIfOver(cover) && !TellIfFailed(result))
                EnterEventArea(cover);
        });
    }

    void EnterEventArea(CoverEvent cover)
    {
        SeqMap._lastAreaID = -1;
        // With the opening already seen, or the event not playable, the area is selected at once,
        // without the rank check of SelectArea.
        if (!cover.isPlayable() || DataManager.cover.IsReadEventDrama(daCover.EventDrama.Opening, cover.cover_id))
        {
            SelectConquestArea(cover.area_id);
            return;
        }
        _state = HomeState.CoverDramaLoading;
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.getCoverOpeninng((result, drama, title, hero) =>
        {
            SequenceManager.ShowProgressIcon(false);
            _state = HomeState.Update;
            if (TellIfFailed(result))
                return;
            // The opening is marked as read once its data has arrived, so the next visit goes
            // straight to the area.
            DataManager.cover.SaveEventDrama(daCover.EventDrama.Opening, cover.cover_id);
            if (this.IsDestroyedWithAssert())
                return;
            SeqEvent.SetDramaInfo(drama, title, hero, "Map");
            (SeqMap._currentAreaID, SeqMap._currentMapType, _state) = (cover.area_id, SeqMap.MapType.Area, HomeState.CoverOpeningDrama);
        });
    }

    static bool TellIfOver(CoverEvent cover)
    {
        var now = DataManager.getServerTime();
        // Both ends are exclusive: with event_end 100 and dist_end 200, a time of 150 counts as
        // over, while 100 and 200 don't.
        var isOver = cover.event_end < now && now < cover.dist_end;
        if (isOver)
            ShowError("活動結束");
        return isOver;
    }

    static bool TellIfFailed(DP_RESULT result)
    {
        if (result != DP_RESULT.OK)
            ShowError(MapCommonUtil.Failure("網路錯誤", "現在活動無法遊玩", result));
        return result != DP_RESULT.OK;
    }
}

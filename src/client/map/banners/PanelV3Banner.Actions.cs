/*
 * Turns a banner's type into a move: another scene, a web page, a message to the owner or an error
 * window. ExecBanner picks the case and hands the longer ones to GoToLottery, GoToTown, GoToShop
 * or JumpEventArea. Moves through LeaveFor first run PrepareToLeave, which fades the music and
 * resets the raid state in the shared client data, and then change the scene. Lottery banners also
 * set a mode on SeqLottery before that change. When a lottery turns out to be closed, an error
 * window comes up and the player stays.
 */
using static Veylorn.BannerType;

namespace Veylorn;

// Where a banner leads, wherever it is tapped.
public sealed partial class PanelV3Banner
{
    /// <summary>By a banner's kind of lottery: whether the one of an id is open, and how the scene is told to show it.</summary>
    static readonly Dictionary<string, (Func<GachaInfo, int, bool> IsOpen, Action<int> Select)> Lotteries = new()
    {
        ["legend"] = ((info, id) => info.IsLegendFesOpen(id), SeqLottery.SetLegendMode),
        ["event"] = ((info, id) => info.IsEventFesOpen(id), SeqLottery.SetEventMode),
        ["story"] = ((info, id) => info.IsStoryFesOpen(id), SeqLottery.SetStoryMode),
        ["comeback"] = ((info, id) => info.IsComebackFesOpen(id), SeqLottery.SetComebackMode),
        ["adreward"] = ((info, id) => info.IsAdRewardOpen(id), SeqLottery.SetAdRewardMode),
        ["raid"] = ((_, _) => IsRaidOpen, _ => SeqLottery.SetRaidMode()),
        ["raidex"] = ((_, _) => IsRaidOpen, _ => SeqLottery.SetRaidExMode()),
        ["ring"] = ((info, _) => info.IsRingOpen(), _ => SeqLottery.SetRingMode()),
        ["additional"] = ((info, _) => info.IsJewelOpen(), _ => SeqLottery.SetJewelMode()),
        ["free"] = ((info, _) => info.IsFreeOpen(), _ => SeqLottery.SetFreeMode()),
        ["ticket"] = ((info, _) => info.IsCampaignOpen(), _ => SeqLottery.SetCampaignMode()),
        ["normal"] = ((_, _) => true, _ => SeqLottery.SetArcanaMode()),
        ["hNormal"] = ((_, _) => true, _ => SeqLottery.SetChallengeMode()),
    };

    static ClientData Client => DataManager.clientData;
    /// <summary>
    /// With no raid data the comparison with true gives false, so a missing raid counts as closed.
    /// </summary>
    static bool IsRaidOpen => DataManager.gameinfo.raid?.isOpen() == true;

    /// <param name="owner">May hear "ShowFirstVer3WithBannerInfo", "CallBannerClickFailed" and "CallOpenMission".</param>
    public static void ExecBanner(SceneObject? owner, BannerInfo? banner)
    {
        // A null banner, or a type without a matching case, falls through and nothing happens.
        // Cases are tried from top to bottom, so a guarded one must stand before the plain one of
        // the same type.
        switch (banner?.type)
        {
            case Gacha: GoToLottery(banner); break;
            case CompMapEvent: daCover.GoCoverArea(-1); break;
            case BannerType.RaidBoss: SequenceManager.StartTransition(TransitionType.FadeWait, MapCommonUtil.JumpToRaid); break;
            case NewRaidBoss: SequenceManager.StartTransition(TransitionType.FadeWait, MapCommonUtil.JumpToNewRaid); break;
            case SpecialQuest or ChainQuest or SideStory or CollaboStory or Casino: GoToTown(owner, banner); break;
            case Information when banner.url.IsNullOrEmpty(): ShowInformation(); break;
            case Information: ShowWebDialog("", banner.url); break;
            case InfoExt when !banner.url.IsNullOrEmpty(): NativePlugin.OpenPage(banner.url); break;
            case Uzu: ShowWebDialog(daUzu.WebURLScheduleTitle, banner.url); break;
            case Shop: GoToShop(ClientData.ShopToggleType.None); break;
            case RingShop: GoToShop(ClientData.ShopToggleType.Ring); break;
            case Compose: LeaveFor("Compose", TransitionType.Fade); break;
            case Present: LeaveFor("Present", TransitionType.Fade); break;
            case SearchMaterial: LeaveFor("SearchMaterial"); break;
            case Alchemy: LeaveFor("Alchemy"); break;
            case MedalHuntShop: LeaveFor("MedalHuntShop"); break;
            case SpeedRun when UtilSpeedrun.IsOpenSpeedrunTown():
                PrepareToLeave();
                UtilSpeedrun.GoSpeedrunTown();
                break;
            case SpeedRun: ShowError("活動已結束"); break;
            case Sortie when DataManager.sortie.GetOpeningSortieInfo(DataManager.getServerTime()) is not null: LeaveFor("Sortie"); break;
            case Sortie: owner?.Send("CallBannerClickFailed", banner); break;
            case TotalWar: SequenceManager.ChangeSequence(SequenceManager.ChangePattern.TotalWar); break;
            // Must stand before the area jump below, which also takes ChallengeArea; after it,
            // this rank check could not be reached.
            case ChallengeArea when !PanelHomeBeginnerButton.IsHighLevelQuestEnable():
                ShowError($"挑戰任務\n{WkitFontColorTag.red}Rank{PanelHomeBeginnerButton.BeginnerGuideDispRankMax}以上{WkitFontColorTag.end}開放");
                break;
            case Legend1Area or Legend2Area or EventArea or CollaboArea or WeekArea or ChallengeArea or PastArea or GrandSagaArea or MiraEpisode or AnniversaryArea:
                JumpEventArea(banner);
                break;
            case Mission1: ExecBannerPortalMission(owner, daMission.EventMissionId.Event_1); break;
            case Mission2: ExecBannerPortalMission(owner, daMission.EventMissionId.Event_2); break;
            case CharacterQuestList:
                PanelStoryChart.CharaQuestOpenFlag = true;
                SequenceManager.ChangeSequence("StoryChart");
                break;
            case DestinyShop: SequenceManager.ChangeSequence("DestinyShop", TransitionType.FadeWait); break;
        }
    }

    public static void JumpEventArea(BannerInfo banner)
    {
        PrepareToLeave();
        // A place below 1 becomes 1: place_id 0 goes to place 1, while 3 stays 3. GoToTown passes
        // its place on unchanged.
        SequenceManager.GoToPlaceWithEventAreaID(banner.area_id, Math.Max(banner.place_id, 1), banner.tab_id);
    }

    public static void ExecBannerPortalMission(SceneObject? owner, daMission.EventMissionId eventMissionId)
    {
        if (DataManager.missionlist.IsExistEventMission(eventMissionId))
            owner?.Send("CallOpenMission", eventMissionId);
        else
            ShowError("這個任務舉辦時間已經結束了。", isGCThrough: true);
    }

    public static PanelWebDialog? ShowInformation() => ShowWebDialog("【公告】", "web/info");

    /// <summary>
    /// Without a current UiRoot no dialog is made and the result is null, so callers must be ready
    /// for that.
    /// </summary>
    public static PanelWebDialog? ShowWebDialog(string header, string address) => UiRoot.Current is { } root
        ? MapCommonUtil.CreateWeb(root.Object, header, DataAccessor.GetWebURLWithCheck(address), DataManager.session.setNewsShown, alwaysHideGoBackButton: false)
        : null;

    /// <summary>While a raid runs and has bosses, the way back to it stays.</summary>
    public static void ClearRaidData()
    {
        // This branch clears just the flag and leaves the rest of the client's raid data to the
        // running raid; the other calls ResetRaidArea. An open raid whose list is null or empty
        // takes the other one too.
        if (IsRaidOpen && DataManager.raid.raidEventList is { Length: > 0 })
            Client.isRaidArea = false;
        else
            Client.ResetRaidArea();
    }

    public static void ClearNewRaidData() => Client.ResetNewRaidArea();

    static void GoToLottery(BannerInfo banner)
    {
        // The global mode is set before a narrower one is chosen. A gacha_type that Lotteries
        // doesn't hold keeps it and still goes to the lottery.
        SeqLottery.SetGlobalMode();
        // An area_id of 3 with place_id 0 takes this branch and is checked against the map; an
        // area_id of 0 goes by gacha_type instead.
        if (banner is { area_id: >= 1, place_id: >= 0 })
        {
            var area = DataManager.map.getAreaInfo(banner.area_id);
            DebugUtils.Assert(area is not null, $" 無法取得區域資訊 area:{banner.area_id}");
            // The order matters: a null area is sorted out first, then a disabled or capped one,
            // and the place is bound before the gacha data is asked about it.
            if (area is not { enable: true } || area.isCapped() || area.getPlace(banner.place_id) is not { } place || !DataManager.gacha.isOpen(place))
            {
                ShowError("酒場沒有開放。");
                return;
            }
            SeqLottery.SetAreaPlaceMode(banner.area_id, banner.place_id);
        }
        else if (Lotteries.TryGetValue(banner.gacha_type, out var lottery))
        {
            // Missing gacha data becomes an empty GachaInfo, so the check has an object to ask. A
            // closed lottery returns here, before Select sets its mode.
            if (!lottery.IsOpen(DataManager.gacha.gacha_info ?? new(), banner.gacha_id))
            {
                ShowError("本轉蛋目前尚未開放。", isGCThrough: true);
                return;
            }
            lottery.Select(banner.gacha_id);
        }
        LeaveFor("Lottery");
    }

    static void GoToTown(SceneObject? owner, BannerInfo banner)
    {
        // When IsGoFirstVer3Area holds, the owner gets the banner and this method changes no scene
        // itself; otherwise the jump is made here.
        if (SequenceManager.IsGoFirstVer3Area(banner.area_id))
            owner?.Send(nameof(ShowFirstVer3WithBannerInfo), banner, required: true);
        else
            SequenceManager.GoToPlaceWithEventAreaID(banner.area_id, banner.place_id, banner.event_area_name);
    }

    static void GoToShop(ClientData.ShopToggleType page)
    {
        // The shop resets the raid state like LeaveFor but leaves the music alone, so
        // PrepareToLeave isn't used. The page is stored before the scene change starts.
        ResetRaidFlags();
        Client.showShopType = page;
        SequenceManager.ChangeSequence(SequenceManager.ChangePattern.Shop);
    }

    static void LeaveFor(string scene, TransitionType transition = TransitionType.FadeWait)
    {
        PrepareToLeave();
        SequenceManager.ChangeSequence(scene, transition);
    }

    static void PrepareToLeave()
    {
        // Menu music is left playing; other music fades over 0.5 seconds, begun before the scene
        // change.
        if (SoundManager.GetBgmPlayer() is var music && !music.IsPlayingMenuBgm())
            music.FadeOut(0.5f);
        ResetRaidFlags();
    }

    static void ResetRaidFlags()
    {
        ClearRaidData();
        ClearNewRaidData();
    }

    static void ShowError(string message, bool isGCThrough = false) => SequenceManager.SetErrorWindow(null, message, "OK", isGCThrough: isGCThrough);
}

/*
 * Holds the table that decides which notices are due, which test follows which, and what shows
 * each one. A Step joins a NotifyMode value to a test and a show method, and its Otherwise names
 * the value that comes next. Chore, Feature and Drama build the recurring kinds: an action without
 * a window, a feature's pictures shown once, and a story played in a coroutine. Tests are handed
 * the panel because some depend on what earlier steps left in it, as _bAfterLoginBonus, set by
 * showOldLoginBonus or showLoginBonus, is read at VipLoginBonus and CheckFileDownload.
 */
using System.Collections.Frozen;
using static Veylorn.PanelCommonTutorialDialog.Type;
using Area = Veylorn.SeqEventArea.EventAreaType;
using Hero = Veylorn.PanelHeroSystem.HeroSystemOpenState;
using Mode = Veylorn.PanelNotify.NotifyMode;
using Trigger = Veylorn.SpDramaData.Trigger;

namespace Veylorn;

// Which notices there are and when each is due. The values of NotifyMode decide their order, wherever a line stands here; a new notice
// gets two of them, for its test and for its window, in the place where it shall come.
public sealed partial class PanelNotify
{
    /// <param name="Show">Is called at the value after <paramref name="At"/>, and moves on from there when the notice has closed.</param>
    sealed record Step(Mode At, Func<PanelNotify, bool> IsDue, Action<PanelNotify> Show)
    {
        /// <summary>
        /// Two fits a notice with one value for its test and one for its window: ApplicationUpdate
        /// at 3 leads to MasterDataUpdate at 5. HeroSystemOpen_Login at 156 has three values and
        /// must name its successor, as 158 is its own and has no step. Setting this can also change
        /// the order: NewCampaignInfo at 69 leads to ReviewRequestInfo at 78, that back to
        /// TotalWarAdvanceInfo at 74, then come ConquestPtPresent at 76 and SearchEnd at 80. With
        /// the default, ConquestPtPresent would lead to 78 again and the run would go in circles.
        /// </summary>
        public Mode Otherwise { get; init; } = At + 2;

        /// <summary>Done when it isn't due.</summary>
        public Action<PanelNotify>? Passed { get; init; }

        /// <summary>So many days after the tutorial a newcomer hears of it.</summary>
        public int FromDay { get; init; }

        /// <summary>It starts a cover of its own, so the last one must have gone.</summary>
        public bool NeedsOpenScreen { get; init; }
    }

    /// <summary>
    /// At is the key, so each value may stand here once. Some tests change what they look at and
    /// must not be called just to have a look: TakeCampaignText empties the texts it finds, and the
    /// exchange on Client.loginDrama lowers the flag. The order within a test counts too:
    /// NewGachaShopArrival checks Generation first, so in any but 0 the text stays where it is.
    /// Comparisons such as Earning?.recoverAP &gt; 0 are false when Earning is null. The table
    /// leads to FirstCampaginInfo from NewCampaignInfoLoop alone, since NewCampaignInfo jumps past
    /// it when there are no new campaigns.
    /// </summary>
    static readonly FrozenDictionary<Mode, Step> Steps = new Step[]
    {
        new(Mode.CheckEntry, q => q.BeginRun(), q => q.showPurchaseCheck()) { Otherwise = Mode.ApplicationUpdate },
        new(Mode.ApplicationUpdate, _ => AppInit.needSoftUpdate, q => q.showNeedAppUpdate()),
        new(Mode.MasterDataUpdate, _ => !DataManager.MasterDataVersionValid, q => q.TellOfNewMasterData()),

        // What the last battle has brought.
        new(Mode.HeroSystemOpen_AfterQuest, _ => PanelHeroSystem.OpenState == Hero.Waiting && DataManager.quest.IsHeroSystemOpen(), q => q.showHeroSystemOpenInfo()),
        new(Mode.NewSecretQuest, _ => DataManager.secretQuest.GetNewOpenQuest() is not null, q => q.showNewSecretQuest()),
        new(Mode.TotalFavorBonus, _ => daTotalFavor.IsOpenTotalFavorBonusDialog(), q => q.ShowTotalFavorBonus()),
        new(Mode.RaidBossEffect, _ => HasNewRaidBoss, q => q.ShowRaidBossEffect()),
        new(Mode.MopUpCutIn, _ => DataManager.cover.hasRushEffect(), q => q.CreateMopUpCutIn()),
        new(Mode.APRecover, _ => Earning?.recoverAP > 0, q => q.showRecoverAPSkill()),
        new(Mode.RandomDropItem, _ => Earning?.randomDropItem?.val > 0, q => q.showRandomDropItem()),
        new(Mode.NewHeroInfo, _ => Client.newHeroList.Count > 0, q => q.showNewHeroInfo()),
        new(Mode.CoverPtPresent, _ => DataManager.cover.IsShowPointGetDialog(), q => q.ShowCoverPtPresent()),

        // What the login has brought.
        new(Mode.SpecialNews, _ => DataManager.gameinfo.information is { } news && news.time != LocalSettings.GetInt(SpecialNewsKey), q => q.showSpecialNews()) { FromDay = 1 },
        new(Mode.LoginNews, _ => Session.news is not null, q => q.showLoginNews()) { FromDay = 1 },
        new(Mode.CountdownLoginBonus, _ => Session.IsShowCountdownLoginBonus(), q => q.showCountdownLoginBonus()),
        new(Mode.OldLoginBonus, _ => Session.old_login_bonus is not null && !Shown.old_login_bonus_done, q => q.showOldLoginBonus()),
        new(Mode.ReturnLoginBonus, _ => Session.login_bonus?.return_bonus is not null && !Shown.return_bonus_done, q => q.showReturnLoginBonus()),
        new(Mode.EventLoginBonus, _ => Session.login_bonus?.event_bonus is not null && !Shown.event_bonus_done, q => q.showEventLoginBonus()),
        new(Mode.LoginBonus, _ => Session.login_bonus is not null && !Shown.login_bonus_done, q => q.showLoginBonus()),
        new(Mode.VipLoginBonus, q => q._bAfterLoginBonus, q => q.StartRoutine(q.showVipLoginBonus())),
        new(Mode.MultiPicTutorial, _ => IsShowMultiPicTutorial(), q => q.ShowMultiPicTutorialDialog()),
        new(Mode.FirstExpBonusInfo, _ => DataManager.navigation.data?.exp_bonus?.end > LocalSettings.GetInt(ExpBonusKey), q => q.showExpBonusInfo()),
        new(Mode.FirstExpBonusFinishInfo, _ => HasBeginnersBonusEnded, q => q.showExpBonusFinishInfo()),
        new(Mode.HelpBonus, _ => Session.hasHelpBonus(), q => q.showHelpBonus()),

        // What has opened.
        new(Mode.MainStoryCapCheck, _ => isCappedQuestOpened(), q => q.showCappedQuestOpened()),
        Feature(Mode.SupporterOpenInfo, KizunaRelease, "Tutorial/Panel_Tut_DialogKizunaRelease", () => PartyManager.IsSupporterSkillOpen()),
        Feature(Mode.DenjuOpenInfo, DenjuRelease, "Tutorial/Panel_Tut_DialogDenjuRelease", () => PartyManager.IsSupporterSkillOpen()),
        new(Mode.FarSeaOpenInfo, _ => IsUnset(FarSeaKey) && IsFarSeaOpen, q => q.showFarSeaAreaOpenInfo()),
        new(Mode.AlchemyOpenInfo, _ => IsUnset(_playerPrefsAlchemyOpenInfo) && DataManager.alchemy.IsAlchemyOpen(), q => q.showAlchemyOpenInfo()),
        Feature(Mode.ExpansionOpenInfo, OpenExpansion, "Common/Ver3/Panel_ExpansionOpenDialog", daExpansion.IsExpansionEnterable),
        new(Mode.EnableMiraEpisode, _ => Player?.IsMiraEpisodeEnable() == true, q => q.ShowEnableMiraEpisode()),
        Feature(Mode.EnableMiraHelp, MiraHelp, "Common/Ver3/Panel_MiraEpisodeOpenDialog", () => Player?.IsMiraHelpEnable() == true),
        new(Mode.NewMissionInfo, _ => MissionTypes.Any(DataManager.missionlist.IsExistNewMission), q => q.showNewMissionAdded()) { FromDay = 1 },
        new(Mode.CampaignClearPresent, _ => DataManager.quest.hasCampaignPresent, q => q.showCampaignClearPresent()),
        new(Mode.NewCampaignInfo, _ => DataManager.quest.getNewCampaignQuestList().Count > 0, q => q.TakeNewCampaigns()) { Otherwise = Mode.ReviewRequestInfo },
        new(Mode.NewCampaignInfoLoop, q => q._newCampaignQuestList.Count > 0, q => q.showNewCampaignShow())
        {
            Passed = _ => DataManager.quest.clearNewChampaignQuestList(),
        },
        new(Mode.FirstCampaginInfo, _ => !HasFlag(USER_FLAGS.READ_CHAIN_QUEST), q => q.showFirstCampaignInfo()) { Otherwise = Mode.ReviewRequestInfo },
        new(Mode.ReviewRequestInfo, _ => IsReviewDue, q => q.showReviewRequestInfo()) { Otherwise = Mode.TotalWarAdvanceInfo },
        new(Mode.TotalWarAdvanceInfo, _ => IsTotalWarNew, q => q.showTotalWarProgressInfo()) { FromDay = 1 },
        new(Mode.ConquestPtPresent, _ => HasConquestReward, q => q.showConquestPtPresent()) { Otherwise = Mode.SearchEnd },
        new(Mode.SearchEnd, q => q._latestSearchEnd > q._toldSearchEnd, q => q.ShowSearchEndEffect()),

        // Teachers and students.
        new(Mode.TeacherOpenInfo, _ => IsUnset(_playerPrefsTeacherOpenInfo) && Bonds.IsTeacherCandidate(), q => q.showTeacherOpenInfo()),
        new(Mode.StudentOpenInfo, _ => IsUnset(_playerPrefsStudentOpenInfo) && MayFindTeacher, q => q.showStudentOpenInfo()),
        new(Mode.TeacherLostStudent, _ => Bonds.lostStudentList?.Count > 0, q => q.showLostStudent()),
        new(Mode.TeacherGetStudent, _ => Bonds.getStudentList?.Count > 0, q => q.showGetStudent()),
        new(Mode.TeacherStudentAchievementT, _ => Bonds.IsTeacherCandidate() && Bonds.achivementDataList?.Count > 0, q => q.showStudentAchievementT()),
        new(Mode.TeacherReleaseStudent, _ => Bonds is { disciple_reward_not_sent: true, resetableStudentList.Count: > 0 }, q => q.showReleaseStudent()),
        new(Mode.TeacherStudentProgress, _ => Bonds is { disciple_reward_not_sent: true, studentList.Length: > 0 }, q => q.showStudentProgress()),
        new(Mode.TeacherDiscHisReward, _ => Earning?.rankup_reward?.Length > 0, q => q.showRankupReward()),
        new(Mode.TeacherStudentAchievementS, _ => OwesThanks, q => q.showStudentAchievementS()),
        new(Mode.TeacherGetRewardItem, _ => Bonds.rewardDataList?.Count > 0, q => q.showGetRewardItem()),
        new(Mode.TeacherLostTeacher, _ => Bonds.IsLostTeacher(), q => q.showLostTeacher()),
        new(Mode.TeacherTeacherNotLogin, _ => Bonds.not_cheered && Bonds.IsExistTeacher(), q => q.TellOfIdleTeacher()),

        // Events and stories.
        Feature(Mode.UzuOpenInfo, UzuRelease, "Tutorial/Panel_Tut_DialogUzuRelease", () => daUzu.IsUzuOpen() && DataManager.Uzu.IsSomeUzuAppear(Now)),
        new(Mode.TowerSeasonInfo, _ => IsTowerSeasonNew, q => q.showTowerSeasonSwitchInfo()),
        new(Mode.KizunaSortieInfo, _ => NewSortie is not null || SpeedrunHomeResultDialog.IsDue, q => q.SortieLoginDialog()),
        Chore(Mode.DenjuInfo, Mode.HeadquartersActionMaxDialog, _ => Client.executedDenju &= !IsUnset(KeyOf(FirstDenju))),
        new(Mode.HeadquartersActionMaxDialog, _ => V4MapManager.ShowNoMoreHQActionDialog(), q => q.CreateHQActionDialog()),
        new(Mode.TotalWarCutin, _ => DataManager.totalwar.clientData.cutin, q => q.CreateTotalWarCutIn()),
        new(Mode.Ver3Opening, _ => IsOpeningDue(), q => q.showOpening()) { NeedsOpenScreen = true },
        Drama(Mode.SpDrama_Login, Trigger.Login, () => Interlocked.Exchange(ref Client.loginDrama, false)),
        Drama(Mode.SpDrama_Event, Trigger.Event, () => IsIn(Area.Event)),
        Drama(Mode.SpDrama_Challenge, Trigger.Challenge, () => IsIn(Area.Challenge)),
        Drama(Mode.SpDrama_Collabo, Trigger.Collabo, () => IsIn(Area.Collabo)),
        Drama(Mode.SpDrama_Legend1, Trigger.Legend1, () => IsIn(Area.Legend1)),
        Drama(Mode.SpDrama_Legend2, Trigger.Legend2, () => IsIn(Area.Legend2)),
        Drama(Mode.SpDrama_Past, Trigger.Past, () => IsIn(Area.Past)),
        Drama(Mode.SpDrama_GrandSaga, Trigger.GrandSaga, () => IsIn(Area.GrandSaga)),
        Drama(Mode.SpDrama_MiraEpisode, Trigger.MiraEpisode, () => IsIn(Area.MiraEpisode)),
        Drama(Mode.SpDrama_Anniversary, Trigger.Anniversary, () => IsIn(Area.Anniversary)),
        Drama(Mode.SpDrama_NewRaid, Trigger.NewRaid, () => Client.isNewRaidArea),
        Drama(Mode.SpDrama_Tower, Trigger.Tower, () => Client.lastAreaID == TowerAreaID),
        new(Mode.HeroSystemOpen_Login, _ => NeedsUserProgress, q => q.RequestUserProgress())
        {
            Otherwise = Mode.V4MainStart_AfterLogin,
        },
        new(Mode.V4MainStart_AfterLogin, _ => V4MapManager.ShowV4MainStartEffect(), q => q.ShowV4MainStartEffect()),
        new(Mode.HeadquartersOpen, _ => V4MapManager.ShowHeadquartersOpenInfo(), q => q.ShowHeadquartersOpenInfo()),

        // Offers and hints.
        new(Mode.NewGachaOpen, _ => Generation == 1 && Client.newBarOpen, q => q.showNewGachaOpen()),
        new(Mode.NewGachaShopArrival, q => Generation == 0 && q.TakeCampaignText(), q => q.showNewGachaShopArrival()),
        new(Mode.SuggestRoyalPlanInfo, _ => daShop.IsSuggestPlanDialogOpen(), q => q.ShowSuggestRoyalPlan()),
        Chore(Mode.V4JumpBalloonCheck, Mode.CheckFileDownload, q => q.PointToFourthPart()),
        new(Mode.CheckFileDownload, q => q._bAfterLoginBonus && IsDownloadAdviceDue, q => q.showFileDownloadRecommend()),
        Chore(Mode.NotifyFinish, Mode.None, q => q._commonMenu?.BringInBalloon()),
    }.ToFrozenDictionary(step => step.At);

    /// <summary>A step that never waits for the player.</summary>
    static Step Chore(Mode at, Mode next, Action<PanelNotify> chore) => new(at, _ => false, _ => { }) { Otherwise = next, Passed = chore };

    /// <summary>The pictures that explain a feature, once, when it has opened.</summary>
    static Step Feature(Mode at, PanelCommonTutorialDialog.Type feature, string template, Func<bool> isOpen) =>
        new(at, _ => IsUnset(KeyOf(feature)) && isOpen(), q => q.ShowFeature(feature, template));

    /// <summary>
    /// isThere stands first, so DramaOf is asked only when the place or flag is right. For
    /// SpDrama_Login, asking is also what lowers Client.loginDrama: the exchange returns the old
    /// value and writes false, so a raised flag counts for one test, even if no drama is found for
    /// it then. The area tests only look and change nothing. The show method calls DramaOf a second
    /// time and does without a null check, because the test has just found a drama; it must
    /// therefore not be run without that test.
    /// </summary>
    static Step Drama(Mode at, Trigger trigger, Func<bool> isThere) =>
        new(at, _ => isThere() && DramaOf(trigger) is not null, q => q.StartRoutine(q.PlayDrama(DramaOf(trigger)!.drama_id, forbiddenSkip: false)))
        {
            // A drama has three values, for its test, Show and Fade, so the next step is three
            // further on: SpDrama_Login at 120 is followed by 121 and 122 and leads to
            // SpDrama_Event at 123. The default of two would end at 122, which has no step. This
            // holds along the whole row up to SpDrama_Tower at 153, which leads to
            // HeroSystemOpen_Login at 156. A new drama therefore needs all three names side by
            // side in NotifyMode, and nothing may be put between them.
            Otherwise = at + 3, NeedsOpenScreen = true,
        };
}

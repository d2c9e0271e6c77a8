/*
 * Numbers the states of the notice queue, so that the order of declaration gives the order in
 * which notices come, save where a step in Steps names another successor. Steps keys its entries
 * by the test values and finds the next one by adding two, or three for the SpDrama rows. A name
 * that is inserted, removed or moved therefore shifts the numbers of those behind it, up to the
 * one fixed by hand near the end.
 */
namespace Veylorn;

public sealed partial class PanelNotify
{
    /// <summary>Each notice has a value at which it is tested; the values after it are those at which the queue waits for it.</summary>
    public enum NotifyMode
    {
        /// <summary>
        /// PurchaseCheck is a second name for 0, so the first notice takes 0 to 2 and
        /// ApplicationUpdate starts at 3.
        /// </summary>
        CheckEntry, PurchaseCheck = CheckEntry, PurchaseCheckShow, PurchaseCheckShow2,
        ApplicationUpdate, ApplicationUpdateShow, MasterDataUpdate, MasterDataUpdateShow,
        HeroSystemOpen_AfterQuest, HeroSystemOpenShow_AfterQuest, NewSecretQuest, NewSecretQuestShow, TotalFavorBonus, TotalFavorBonusShow,
        RaidBossEffect, RaidBossEffectShow, MopUpCutIn, MopUpCutInShow, APRecover, APRecoverShow,
        RandomDropItem, RandomDropItemShow, NewHeroInfo, NewHeroInfoShow, CoverPtPresent, CoverPtPresentShow,
        SpecialNews, SpecialNewsShow, LoginNews, LoginNewsShow,
        CountdownLoginBonus, CountdownLoginBonusShow, OldLoginBonus, OldLoginBonusShow, ReturnLoginBonus, ReturnLoginBonusShow,
        EventLoginBonus, EventLoginBonusShow, LoginBonus, LoginBonusShow, VipLoginBonus, VipLoginBonusShow,
        MultiPicTutorial, MultiPicTutorialShow, FirstExpBonusInfo, FirstExpBonusInfoShow, FirstExpBonusFinishInfo, FirstExpBonusFinishInfoShow,
        HelpBonus, HelpBonusShow, MainStoryCapCheck, MainStoryCapCheckShow,
        SupporterOpenInfo, SupporterOpenInfoShow, DenjuOpenInfo, DenjuOpenInfoShow, FarSeaOpenInfo, FarSeaOpenInfoShow,
        AlchemyOpenInfo, AlchemyOpenInfoShow, ExpansionOpenInfo, ExpansionOpenInfoShow,
        EnableMiraEpisode, EnableMiraEpisodeShow, EnableMiraHelp, EnableMiraHelpShow,
        NewMissionInfo, NewMissionInfoShow, CampaignClearPresent, CampaignClearPresentShow,
        /// <summary>
        /// NewCampaignInfoLoop is both the value after NewCampaignInfo and the test value of a step
        /// of its own, which is due as long as _newCampaignQuestList holds something.
        /// </summary>
        NewCampaignInfo, NewCampaignInfoLoop, NewCampaginInfoShow, FirstCampaginInfo, FirstCampaginInfoShow,
        /// <summary>
        /// The review's step leads back here, so these two notices come after it in spite of their
        /// lower values.
        /// </summary>
        TotalWarAdvanceInfo, TotalWarAdvanceInfoShow, ConquestPtPresent, ConquestPtPresentShow,
        ReviewRequestInfo, ReviewRequestInfoShow, SearchEnd, SearchEndShow,
        TeacherOpenInfo, TeacherOpenInfoShow, StudentOpenInfo, StudentOpenInfoShow, TeacherLostStudent, TeacherLostStudentShow,
        TeacherGetStudent, TeacherGetStudentShow, TeacherStudentAchievementT, TeacherStudentAchievementTShow,
        TeacherReleaseStudent, TeacherReleaseStudentShow, TeacherStudentProgress, TeacherStudentProgressShow,
        TeacherDiscHisReward, TeacherDiscHisRewardShow, TeacherStudentAchievementS, TeacherStudentAchievementSShow,
        TeacherGetRewardItem, TeacherGetRewardItemShow, TeacherLostTeacher, TeacherLostTeacherShow, TeacherTeacherNotLogin, TeacherTeacherNotLoginShow,
        UzuOpenInfo, UzuOpenInfoShow, TowerSeasonInfo, TowerSeasonInfoShow, KizunaSortieInfo, KizunaSortieInfoShow, DenjuInfo, DenjuInfoShow,
        HeadquartersActionMaxDialog, HeadquartersActionMaxDialogShow, TotalWarCutin, TotalWarCutinShow, Ver3Opening, Ver3OpeningShow,
        SpDrama_Login, SpDramaShow_Login, SpDramaFade_Login,
        SpDrama_Event, SpDramaShow_Event, SpDramaFade_Event,
        SpDrama_Challenge, SpDramaShow_Challenge, SpDramaFade_Challenge,
        SpDrama_Collabo, SpDramaShow_Collabo, SpDramaFade_Collabo,
        SpDrama_Legend1, SpDramaShow_Legend1, SpDramaFade_Legend1,
        SpDrama_Legend2, SpDramaShow_Legend2, SpDramaFade_Legend2,
        SpDrama_Past, SpDramaShow_Past, SpDramaFade_Past,
        SpDrama_GrandSaga, SpDramaShow_GrandSaga, SpDramaFade_GrandSaga,
        SpDrama_MiraEpisode, SpDramaShow_MiraEpisode, SpDramaFade_MiraEpisode,
        SpDrama_Anniversary, SpDramaShow_Anniversary, SpDramaFade_Anniversary,
        SpDrama_NewRaid, SpDramaShow_NewRaid, SpDramaFade_NewRaid,
        SpDrama_Tower, SpDramaShow_Tower, SpDramaFade_Tower,
        HeroSystemOpen_Login, HeroSystemUpdateQuestProgress, HeroSystemOpenShow_Login, V4MainStart_AfterLogin, V4mainStartShow_AfterLogin,
        HeadquartersOpen, HeadquartersOpenShow, NewGachaOpen, NewGachaOpenShow, NewGachaShopArrival, NewGachaShopArrivalShow,
        SuggestRoyalPlanInfo, SuggestRoyalPlanInfoShow, V4JumpBalloonCheck,
        /// <summary>
        /// Fixed by hand: V4JumpBalloonCheck comes out at 169, so 170 and 171 are free. One more
        /// notice with two values fits in above; a second would push names onto 172 and 173, and C#
        /// lets two names share a number without complaint.
        /// </summary>
        CheckFileDownload = 172, CheckFileDownloadShow, NotifyFinish, None,
    }
}

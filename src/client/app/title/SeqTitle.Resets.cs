/*
 * Deletes a player's settings from the device, by lists of key names and by calls to the classes
 * that keep keys of their own. ClearPlayerPref is the full sweep, for a taken-over account and for
 * a tutorial entered at step 0; it includes ClearUserPrefSortFilter, which clearing the cache
 * calls alone. A key that neither the lists nor those classes cover outlives the change of player,
 * so a new per-player setting has to be added to one of them.
 */
namespace Veylorn;

// What this device remembers for one player. Another player, or a new game, begins without it.
public sealed partial class SeqTitle
{
    /// <summary>
    /// Lists are counted from 0 by their ListType value: 0 to 35 lose eleven keys each, 36 to 53
    /// only five, 486 in all. A value put into the middle of that enum would shift the border
    /// between the two groups.
    /// </summary>
    const int SavedLists = 36, OldLists = 54;

    /// <summary>
    /// Split at spaces and line breaks, so the layout is free but no key may hold a space. Each
    /// word must match the stored key letter for letter, odd spellings included; a corrected one
    /// would leave the old value on the device.
    /// </summary>
    static readonly string[] PlayerKeys = """
        WorldId CappedArea SupporterOpen ConquestStageNum SearchAreaOpen SearchMaterialFirstIn FarSeaWorldOpen
        GachaNew HighAndLowFirstIn CasinoRaceFirstIn
        TotalWarTargetSelect MenuTotalWarExpered MenuTotalWarID
        AlchemyOpenInfo TeacherOpenInfo StudentOpenInfo UzuOpenInfo ReleaseDenjuInfo DenjuInfo SelectVersionInfo DenjuOpenInfo TotalWarID
        AlchemyFirstIn AlchemyEventFirstIn WeaponSkinChangeOpenInfo FriendSearchInfo TeacherRegistInfo CasinoRaceDialogFirstIn EventWindowTime
        MainQuestDifficulty ActiveQuestTab SequenceMap LastSequenceMap MasterSpDramaData Ver3Opening DramaSkip StoryButtonDate LastMainQuest
        BSpeed BSpeedUP
        PlayerPrefsToturial_Map PlayerPrefsToturial_LimitBreak PlayerPrefsToturial_Compose PlayerPrefsToturial_WepCompose
        PlayerPrefsToturial_WepEvolve PlayerPrefsToturial_KizunaRelease PlayerPrefsToturial_DenjuRelease PlayerPrefsToturial_FirstDenju
        PlayerPrefsToturial_UzuRelease PlayerPrefsToturial_WhatsUzu PlayerPrefsToturial_WhatsTower PlayerPrefsToturial_OpenExpansion
        PlayerPrefsToturial_SkinChange HeadquartersOpenInfo ViewFlagMiraHelp ViewFlagMiraEpisode ViewFlagDuelGateRelease SkipTutorial TutorialEndDay
        PlayerPrefsNewQuestIcon PlayerPrefsNewCollaboQuest PlayerPrefsNewLegend1Quest PlayerPrefsNewLegend2Quest PlayerPrefsNewDailyQuest
        PlayerPrefsNewChallengeQuest PlayerPrefsNewPastQuest PlayerPrefsNewGrandSagaQuest PlayerPrefsNewMiraEpisodeQuest PlayerPrefsNewOpenSeqQuest
        ExchangeShopSelectPref MopUpHowToPlay MainQuestFilter TowerFirstTutorialReadPrefs TowerNewSeasonDialogReadPrefs NewTowerHelpPrefs
        TowerFirstVisitReadPrefs_Normal TowerFirstVisitReadPrefs_Hard SortieFirstTutRead SortiePreviousTotalPower SpeedrunFirstTransition HeroSystemOpen
        ExpBonusInfoDate SavedExpansionCharaIds EventPrologueDrama EventOpeningDrama PortalHomeButtonNewPrefs
        TutorialStoryReward XwrUniverseQuestConfirmCheckedPrefs UniverseQuestConfirmCheckedPrefs HeadquartersTutorialRead
        V4MainStartEffect NotInformHQActionMax HQActionDialogState V4LastAreaID V4LastTownID LastFocusV4AreaDate JumpedV4Home ShowedV4Balloon
        V4MainNewIconTime ForceJumpV4
        AlreadyCardList GetCardListDispType HeadquatersUniverseWarning MissionNoticeSetting BelovedLvUpSkipSetting AdGachaShowBadgeSetting
        BST_VIPAUTOMOVE FavoriteMissionIdsPlayerPrefs FriendHonorInfoSwitchModePrefs ShownHowToMultiPicDlalogPrefs
        DuelGateReleaseDialogReadPrefs
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Keys that end in a number.</summary>
    static readonly (string Format, int From, int Count)[] NumberedKeys =
    [
        ("PartyName{0}", 0, PartyManager._maxPartySetNum),
        ("ConquestPartyName{0}", 0, PartyManager._maxPartySetNum),
        ("TowerPartyName{0}", 0, PartyManager._maxPartySetNum),
        ("TotalWarFirstIn{0}", 0, 5),
        ("V3LastTownID_{0:D2}", 31, 5),
        ("PortalFooterButtonNewPrefs_{0:D2}", 0, 7),
        ("CheckedUzuReleaseCondition_{0:D2}", 0, 20),
    ];

    /// <summary>Forgets one player. The terms, the device's identity and its version mark stay.</summary>
    public static void ClearPlayerPref()
    {
        foreach (var key in PlayerKeys)
            LocalSettings.Delete(key);
        // V3LastTownID_{0:D2} from 31 with a count of 5 deletes V3LastTownID_31 to
        // V3LastTownID_35; D2 pads small numbers, so the portal buttons run from _00 to _06. The
        // invariant culture keeps the names independent of the device's language.
        foreach (var (format, from, count) in NumberedKeys)
            for (var i = from; i < from + count; i++)
                LocalSettings.Delete(string.Format(System.Globalization.CultureInfo.InvariantCulture, format, i));
        SelectedPartyIndexManager.DeleteAll();
        // These keys end in an area's id, so the areas must be loaded to find them: area 7 has
        // LastFrom7, LastTo7 and LastRatio7. Without areas the loop does nothing and such keys
        // stay.
        foreach (var area in DataManager.map.getAreas() ?? [])
            foreach (var key in new[] { "LastFrom", "LastTo", "LastRatio" })
                LocalSettings.Delete(key + area.areaId);
        V4MainStorySelectManager.DeletePlayedAreaPlayerPrefs();
        PanelCoopRaidCutIn.DeleteAllPrefs();
        PanelCoopNewRaidCutIn.DeleteAllPrefs();
        CommonMenuItem.ClearAllGoneScene();
        ClearUserPrefSortFilter();
        // The volume goes back to its default, away from the saved one that OnStart applied.
        SoundManager.SetDefaultVolume();
        DataManager.session.ClearContinuousTotal();
        HasExpansionManager.ForgetOthers();
        daQuest.ClearLastV3MainQuestTime();
        BiographiesUtils.ClearReadHowToPlayPrefs();
        daFile.ClearPrefsAdviceBundleDownload();
        daRune.ClearRuneReleaseDialogPlayerPrefs();
        UtilLoginBonus.ClearAllVipAlertInfo();
        PanelV3HelperSelect.ClearHonorInfoSwitchPrefs();
        AdRewardUtil.DeleteAdTime();
    }

    /// <summary>Card lists, friends and shops are sorted and filtered as at first.</summary>
    public static void ClearUserPrefSortFilter()
    {
        for (var list = 0; list < OldLists; list++)
        {
            // The cast doesn't check for a named ListType, so SettingsKey has to answer for every
            // number from 0 to 53.
            var key = PartyManager.SettingsKey((PartyManager.ListType)list);
            // The empty ending deletes the bare key itself.
            Delete(key, "", "_Home", "_Kizuna", "_Ability", "_PItem");
            if (list < SavedLists)
                Delete(key, "_CardSort", "_CardSortOrder", "_IsBattleHomeIncluded", "_SearchWord", "_SearchType", "_IsWeaponAbilityIncluded");
        }
        // Six keys, from FriendSort_Manage_SortType to FriendSort_Notice_LeaderType.
        foreach (var page in new[] { "Manage", "Notice" })
            Delete("FriendSort_" + page, "_SortType", "_OrderType", "_LeaderType");
        DestinyFilter.DeletePlayerPrefs();
        PanelSell.DeletePlayerPrefs();

        // Inside this method the local function hides the class's own Delete, which works on paths
        // and reports failure; this one joins start and ending into a settings key.
        static void Delete(string start, params ReadOnlySpan<string> ends)
        {
            foreach (var end in ends)
                LocalSettings.Delete(start + end);
        }
    }
}

namespace Veylorn;

/// <summary>Steps that all maps share: the way into a quest, and the ways from one map to another.</summary>
public static partial class MapCommonUtil
{
    public enum HomeType { None, Home_V1V2, Home_V3, Home_V4, Max }

    public static readonly string[] HomeNameList = ["", "Map", "V3Map", "V4Map"];

    static ClientData Client => DataManager.clientData;

    /// <summary>After the AP gauge has gone down.</summary>
    public static void JumpToBattleAndDrama() => JumpToBattleAndDrama(withParty: true);

    /// <param name="withParty">The drama may show the party's members.</param>
    internal static void JumpToBattleAndDrama(bool withParty)
    {
        var battle = DataManager.battle;
        if (!battle.hasDrama())
        {
            SequenceManager.ChangeSequence(SequenceManager.ChangePattern.Battle);
            return;
        }
        SeqEvent.SetDramaInfo(battle.drama!.dramaID, battle.drama.chapter, false, battle.drama, null);
        if (withParty)
            SeqEvent.SetPtCharacter(DataManager.user.player?.GetPartyCharaID(battle.partyIdx));
        SequenceManager.ChangeSequence("Event", TransitionType.FadeWait);
    }

    public static void JumpToHome(HomeType homeType, bool resetQuestData, TransitionType transType)
    {
        if (resetQuestData)
            Client.BeginJourney();
        else
            Client.Arrive(-1, -1);
        SeqMap.SetWorldMap();
        SetGeneration(homeType);
        SequenceManager.ChangeSequence(HomeNameList[(int)homeType], transType);
    }

    /// <summary>At a home there is no place and no quest to come back to.</summary>
    public static void SaveHomeSettings()
    {
        if (DataManager.isInitialize)
            Client.BeginJourney();
    }

    /// <param name="targetQuest">While it is active, its town is opened whatever the other arguments say.</param>
    public static void JumpToV4Map(int areaId, int townId, bool goToTown, QuestDigest? targetQuest, TransitionType type)
    {
        var toQuest = targetQuest is not null && DataManager.quest.isActive(targetQuest);
        if (toQuest)
            (areaId, townId) = (targetQuest!.area_id, targetQuest.place_id);
        var opensTown = (toQuest || goToTown) && DataManager.map.getAreaInfo(areaId) is { } area && area.getPlace(townId) is { enable: true }
            && (areaId != V4QuestRouteData.V4LastAreaID || area.enable);
        if (opensTown && toQuest)
            Client.selectedQuestDigest = targetQuest;

        if (Client.goTouhaArea > 1)
        {
            SeqMap._lastAreaID = -1;
            SeqMap.SetWorldMap();
        }
        Client.BeginJourney(areaId, opensTown ? townId : -1);
        if (!opensTown && townId >= 0)
            PanelV4Map.SaveLastV4TownID(areaId, townId);
        SetGeneration(HomeType.Home_V4);
        LocalSettings.Save();
        SequenceManager.ChangeSequence("V4Map", type);
    }

    public static void JumpToEventArea(SeqEventArea.EventAreaType type = SeqEventArea.EventAreaType.Event, TransitionType transition = TransitionType.FadeWait)
    {
        Client.BeginJourney();
        Client.SetEventArea(1);
        SeqEventArea._eventAreaType = type;
        SequenceManager.ChangeSequence("EventArea", transition);
    }

    // The raids ask again by themselves, so they are entered whatever the answer.
    public static void JumpToRaid() => Request(DataManager.accessor.updateRaidInfo, _ => SequenceManager.ChangeSequence("Raid", TransitionType.FadeWait));
    public static void JumpToNewRaid() => Request(DataManager.accessor.UpdateNewRaidInfo, _ => SequenceManager.ChangeSequence("NewRaid", TransitionType.FadeWait));

    /// <summary>The day has turned, and the player isn't in the middle of preparing a quest.</summary>
    public static bool NeedRelogin() => DataManager.accessor.isNeedRelogin()
        && Client.lastQuestID == -1 && DataManager.totalwar.clientData.selected_target_id == -1 && !PanelHelperSelect._isHelperSelected;

    public static bool IsExistQuestEffect(QuestDigest? digest) => digest?.GetQuestListType() switch
    {
        QuestDigest.ListType.Main => Client.questUpdateMain,
        QuestDigest.ListType.Wave => Client.questUpdateWave,
        QuestDigest.ListType.Clear => Client.questUpdateClear,
        QuestDigest.ListType.Treasure => Client.questUpdateTreasure.Count > 0,
        _ => false,
    };

    /// <summary>Asks the server while the player waits.</summary>
    internal static void Request(Action<Action<DP_RESULT>> send, Action<DP_RESULT> answered)
    {
        SequenceManager.ShowProgressIcon(true);
        send(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            answered(result);
        });
    }

    static void SetGeneration(HomeType home)
    {
        SequenceManager.SetPrefsLastSequenceMap(SequenceManager.GetPrefsSequenceMap(0));
        SequenceManager.SetPrefsSequenceMap((int)home - 1);
    }

    static void ClearResumeData()
    {
        (Client.lastPlayedRaidInfo, Client.lastQuestID) = (null, -1);
        Client.SelectNewRaidQuestInfo = Client.PlayedNewRaidQuestInfo = null;
    }
}

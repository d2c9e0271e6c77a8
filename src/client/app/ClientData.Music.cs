/*
 * Chooses the background music from the place last visited and the destination flags. PlayBGM
 * picks the chain for the first or for later maps; the first branch that fits wins, and every
 * named cue ends in PlayPair.
 */
namespace Veylorn;

public sealed partial class ClientData
{
    const string FieldBgm = "BGM_FIELD_QX3", MenuBgm = "BGM_MENU";

    /// <summary>The music of an event, open-sea, speedrun or collaboration town.</summary>
    public void PlayCollaboBGM(int areaId, int townId)
    {
        // No loop found means field music, even if an intro was given.
        var (intro, loop) = TownMusic(areaId, townId);
        if (string.IsNullOrEmpty(loop))
            Play(FieldBgm);
        else
            PlayPair(intro, loop);
    }

    /// <summary>
    /// The branches exclude each other: an event town without a last record stays empty and is not
    /// tried as a collaboration town. Missing master data, however, fails the condition itself and
    /// lets the later branches try.
    /// </summary>
    static (string? Intro, string? Loop) TownMusic(int areaId, int townId)
    {
        string intro = "", loop = "";
        var town = DataManager.map.getAreaInfo(areaId)?.getPlace(townId);
        if (town is not null && town.IsEventArea() && town.IsEventTown() && DataManager.eventAreaInfo.masterData is { } events)
        {
            if (events.GetLastEventID(areaId) != None)
                events.GetEventAreaInfo(areaId)?.GetRandomBGM(out intro, out loop);
        }
        else if (areaId == OpenSeaArea && townId == 1 && DataManager.openSeaAreaInfo.masterData is { } seas)
        {
            if (seas.GetLastEventID() is not None and var id)
                seas.GetOpenSeaAreaInfo(id)?.GetRandomBGM(out intro, out loop);
        }
        else if (areaId == SpeedrunArea && townId == None)
        {
            loop = UtilSpeedrun.BGM_SPEEDRUN;
        }
        else if (DataManager.collabo.isCollaboTown(areaId, townId))
        {
            DataManager.collabo.getRandomBGM(areaId, townId, out intro, out loop);
        }
        return (intro, loop);
    }

    /// <summary>The music of the map to which the player returns.</summary>
    public void PlayBGM()
    {
        // && binds first, so an event destination leads to the later chain even at generation 0.
        if (MapGeneration >= 1 && goTouhaArea == 0 || goEventArea != 0)
            PlayLaterMapBgm();
        else
            PlayFirstMapBgm();
    }

    void PlayLaterMapBgm()
    {
        // Order matters: area 39 with a quest but no town reaches TownMusic and gets the speedrun
        // cue; with neither, it falls to the tower's music.
        if (goNewRaidArea >= 1)
            NewRaidTownManager.PlayRaidAreaBgm();
        else if (lastQuestID != None || lastTownID != None)
            PlayCollaboBGM(lastAreaID, lastTownID);
        else if (lastAreaID is TowerArea or SpeedrunArea)
            DataManager.tower.PlayTowerBgm();
        else if (lastAreaID == NewRaidArea)
            NewRaidTownManager.PlayRaidAreaBgm();
        else if (lastAreaID != None || lastPlayedRaidInfo is not null)
            Play(FieldBgm);
        else if (goEventArea >= 1)
            PlayCollaboBGM(GetLastEventAreaID(), 1);
        else
            Play(MenuBgm);
    }

    void PlayFirstMapBgm()
    {
        // Only world 1 has an intro here; the other worlds loop one cue.
        if (lastAreaID == NewRaidArea || goNewRaidArea >= 1)
            NewRaidTownManager.PlayRaidAreaBgm();
        else if (SeqMap._selectedQuestId != None || SeqMap._currentTownID != None || SeqMap._currentAreaID != None)
            PlayPair(SeqMap._currentWorldID == 1 ? "BGM_FIELD_01_INTRO" : null, SeqMap._currentWorldID == 1 ? "BGM_FIELD_01_LOOP" : "BGM_FIELD_02");
        else if (lastAreaID is SpeedrunArea or TowerArea)
            DataManager.tower.PlayTowerBgm();
        else
            Play(MenuBgm);
    }

    static void Play(string cue) => PlayPair(null, cue);

    /// <summary>
    /// A null or empty intro starts the loop directly.
    /// </summary>
    static void PlayPair(string? intro, string loop)
    {
        var player = SoundManager.GetBgmPlayer();
        if (string.IsNullOrEmpty(intro))
            player.Play(loop);
        else
            player.PlayIntroLoop(intro, loop);
    }
}

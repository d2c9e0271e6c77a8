/*
 * Holds the tower's master data beside the player's progress in it. FromJSONDictionary fills the
 * master data, the lookups by time and floor read it, and ClearProgress drops the progress while
 * leaving the master data in place.
 */
namespace Veylorn;

/// <summary>The tower event, climbed floor by floor.</summary>
public sealed partial class daTower
{
    public enum TowerType { Normal, Hard }

    public TowerConstInfo? info { get; private set; }
    public TowerMaster[]? tower { get; private set; }
    public TowerFloorMaster[]? stage { get; private set; }

    public TowerPlayerInfo? player;
    public TowerPartyDeck? deck;

    public int NowTowerId { get; set; }
    /// <summary>The floor that the player is on.</summary>
    public int NowFloorNo { get; set; }
    public int NextQuestNo { get; set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        // A read that gives null keeps the earlier value, so this can be called again with part of
        // the data.
        info = Json.ReadRow<TowerConstInfo>(dic, "info") ?? info;
        stage = Json.ReadRows<TowerFloorMaster>(dic, "stage") ?? stage;
        tower = Json.ReadRows<TowerMaster>(dic, "tower") ?? tower;
    }

    /// <summary>
    /// Where seasons overlap, the first in array order wins.
    /// </summary>
    public TowerMaster? GetTowerMasterByTime(int time) => tower?.FirstOrDefault(season => season.IsEnable(time));

    public void ClearProgress()
    {
        NowTowerId = NowFloorNo = NextQuestNo = 0;
        deck = null;
        player = null;
        _selectedInfo = null;
        _towerResultInfo = null;
        _towerSkipResult = null;
        IsTowerBattleBack = false;
    }

    public void PlayTowerBgm()
    {
        // A type that is neither ladder gives no cue, and the music stays as it is.
        if (Pick(NowTowerType, "BGM_FIELD_VEYLORN", "BGM_FIELD_VEYLORN_EX") is { } cue)
            SoundManager.GetBgmPlayer().Play(cue);
    }

    public enum TowerDispMode { Top, Floor }

    public TowerDispMode NowTowerDispMode { get; set; }

    public bool IsTowerPlayable() => DataManager.user.player is { } user && IsTowerPlayable(user.lv);
    /// <summary>
    /// Without info the comparison is with null, which is false, so the tower counts as not
    /// playable.
    /// </summary>
    public bool IsTowerPlayable(int userRank) => userRank >= info?.GetTowerOpenUserRank();
}

namespace Veylorn;

// The quest being played, and what the last answers brought.
public sealed partial class daTower
{
    public TowerSelectedInfo? _selectedInfo;
    public TowerResultInfo? _towerResultInfo;
    public TowerSkipResult? _towerSkipResult;

    /// <summary>A result has come that the tower's screen has not shown yet.</summary>
    public bool IsTowerBattleBack { get; set; }

    /// <summary>The top was reached, and the tower begins again.</summary>
    public bool IsCompleted { get; set; }

    /// <summary>A reward has led into another scene, from which the tower is coming back.</summary>
    public bool IsQuestRewardJump, IsFloorRewardJump;
    public PanelTower3DBG.AnimMode Play3DBgAnimMode { get; set; }

    public TowerMaster? GetTowerMaster(int towerId) => tower?.FirstOrDefault(master => master.tower_id == towerId);

    /// <summary>Notes the progress before a battle's answer is taken over.</summary>
    public void BeginResult(TowerBattleResultData? result)
    {
        DataManager.clientData.add_veyskill = 0;
        var info = _towerResultInfo ??= new();
        info.TowerType = _selectedInfo?._towerType ?? default;
        info.tower_result = result ?? info.tower_result;
        info.PreResultTowerUser = player?.DeepCopy();
        info.PreResultTowerUser?.SetStatus(info.TowerType, TowerPlayerInfo.PlayStatus.Continued);
    }

    /// <summary>Notes the progress once the answer was taken over.</summary>
    public void EndResult(BattleResult result)
    {
        if (_towerResultInfo is not { } info)
            return;
        info.NewResultTowerUser = player;
        info.BattleResult = result;
        IsTowerBattleBack = true;
    }
}

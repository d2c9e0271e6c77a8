using static Veylorn.PanelQuestResult.SequenceType;

namespace Veylorn;

// The tower plays its own effects, and waits between them for the rewards that are shown here.
public sealed partial class PanelQuestResult
{
    const float TowerEffectSeconds = 0.3f;

    static daTower Tower => DataManager.tower;

    /// <summary>None unless the player has just come back into the tower.</summary>
    TowerResultInfo? TowerResult => _panelV3Map.HasTower && Tower.IsTowerBattleBack ? Tower._towerResultInfo : null;

    bool IsExistTowerQuestClearEffect() => _panelV3Map.HasTower && Tower._towerResultInfo?.IsQuestClear() == true;
    bool IsExistTowerQuestReward() => TowerResult?.tower_result is { quest_reward.Length: > 0 };
    bool TowerQuestList_NextEffect_Check() => _panelV3Map.HasTower;
    bool TowerFloorClear_Check() => TowerResult?.IsFloorClear() == true;
    bool TowerFloorUpdate_Check() => TowerResult?.IsUpdated(Tower.NowTowerType) == true;

    IEnumerator TowerQuestList_Effect_Start()
    {
        yield return Pause(TowerQuestList_Fade_Wait, ListPause, IsUncovered);
        _panelV3Map.PlayTowerQuestClearEffect();
        yield return Pause(TowerQuestList_Effect_Wait, TowerEffectSeconds, _panelV3Map.IsFinishTowerQuestClearEffect);
    }

    IEnumerator TowerQuestReward_Box_Start()
    {
        var won = TowerResult!.tower_result!;
        var reward = new Reward(won.quest_reward![0].GetItemDetail(), "獲得任務通關報酬！", () => won.quest_reward = null)
        {
            IsOfQuest = true, Leaving = () => Tower.IsQuestRewardJump = true,
        };
        return Give(reward, TowerQuestReward_Box_Wait, TowerQuestReward_Box_Reward, TowerQuestReward_Get_Wait);
    }

    IEnumerator TowerQuestList_NextEffect_Start()
    {
        _panelV3Map.SetFinishGetTowerQuestReward();
        _panelV3Map.PlayTowerQuestNextEffect();
        return Pause(TowerQuestList_NextEffect_Wait, ListPause, _panelV3Map.IsFinishTowerFloorEffect);
    }

    IEnumerator TowerFloorClear_Start()
    {
        var result = TowerResult!;
        yield return Until(TowerFloorClear_Wait, _panelV3Map.IsFinishTowerFloorClearEffect);
        yield return TowerFloorClear_GetStart(result);
        _panelV3Map.SetFinishGetTowerFloorReward();
    }

    IEnumerator TowerFloorClear_GetStart(TowerResultInfo result)
    {
        if (result.tower_result is not { floor_reward: [var prize, ..] } won)
            yield break;
        yield return ShowItemGet(new(prize.GetItemDetail(), "階層通關報酬入手！", () => won.floor_reward = null, PanelGetItem.Type.Get2), TowerFloorClear_GetWait);
        if (Client.add_veyskill < 1)
            yield break;
        Tower.IsFloorRewardJump = true;
        yield return Leave(TowerFloorClear_Reward, "VeySkill");
    }

    IEnumerator TowerFloorUpdate_Start() => Until(TowerFloorUpdate_Wait, _panelV3Map.IsFinishTowerFloorUpdate);
}

/*
 * Fits the tower's effects in among the rewards. The cleared quest's effect comes before
 * Mission_Check, and later come the tower's own quest reward, the effect of the next quest, the
 * floor's clear effect with its reward, and the floor's update. StepTower waits until the map says
 * that an effect has finished, and the _Check methods pass over what doesn't apply. Outside the
 * tower the flow falls through to ShowQuestDetailWindow_Check.
 */
using static Veylorn.PanelQuestResult.SequenceType;

namespace Veylorn;

// The tower plays its own effects, and waits between them for the rewards that are shown here.
public sealed partial class PanelQuestResult
{
    const float TowerEffectSeconds = 0.3f;

    static daTower Tower => DataManager.tower;

    /// <summary>None unless the player has just come back into the tower.</summary>
    TowerResultInfo? TowerResult => _panelV3Map.HasTower && Tower.IsTowerBattleBack ? Tower._towerResultInfo : null;

    /// <summary>
    /// Takes the first reward, and Forget drops the whole array. It can be read only while
    /// CheckTowerQuestReward would find one.
    /// </summary>
    Reward TowerQuestReward =>
        new(TowerResult!.tower_result!.quest_reward![0].GetItemDetail(), "獲得任務通關報酬！", () => TowerResult?.tower_result?.quest_reward = null);

    SequenceType? StepTower() => currentType switch
    {
        TowerQuestList_Fade_Wait when HasWaited(ListPause) && IsUncovered => TowerQuestList_Effect_Start(),
        TowerQuestList_Effect_Wait when HasWaited(TowerEffectSeconds) && _panelV3Map.IsFinishTowerQuestClearEffect() => Mission_Check(),
        TowerQuestReward_Box_Start when IsUncovered => OpenBox(TowerQuestReward, TowerQuestReward_Box_Wait),
        TowerQuestReward_Box_Wait when IsBoxOpen => IsNewCard(TowerQuestReward.Item) ? PresentTowerCard() : Show(TowerQuestReward, TowerQuestReward_Get_Wait),
        TowerQuestReward_Get_Wait when IsItemTaken => TowerQuestList_NextEffect_Check(),
        TowerQuestList_NextEffect_Wait when HasWaited(ListPause) && _panelV3Map.IsFinishTowerFloorEffect() => TowerFloorClear_Check(),
        TowerFloorClear_Wait when _panelV3Map.IsFinishTowerFloorClearEffect() => TowerFloorClear_GetStart(),
        TowerFloorClear_GetWait when IsItemTaken => Client.add_veyskill >= 1 ? GoToNewPower() : TowerFloorClear_Finish(),
        TowerFloorUpdate_Wait when _panelV3Map.IsFinishTowerFloorUpdate() => ShowQuestDetailWindow_Check(),
        _ => null,
    };

    bool IsExistTowerQuestClearEffect() => _panelV3Map.HasTower && Tower._towerResultInfo?.IsQuestClear() == true;

    SequenceType CheckTowerQuestClear() => IsExistTowerQuestClearEffect() ? TowerQuestList_Fade_Wait : Mission_Check();
    /// <summary>
    /// Also asked after the ordinary quest reward. Without a tower, TowerResult is null and
    /// HasTower false, so the answer of ShowQuestDetailWindow_Check comes back in the same call.
    /// </summary>
    SequenceType CheckTowerQuestReward() => TowerResult?.tower_result is { quest_reward.Length: > 0 } ? TowerQuestReward_Box_Start : TowerQuestList_NextEffect_Check();
    SequenceType TowerQuestList_NextEffect_Check() => _panelV3Map.HasTower ? TowerQuestList_NextEffect_Start() : ShowQuestDetailWindow_Check();
    SequenceType TowerFloorClear_Check() => TowerResult?.IsFloorClear() == true ? TowerFloorClear_Wait : TowerFloorUpdate_Check();
    SequenceType TowerFloorUpdate_Check() => TowerResult?.IsUpdated(Tower.NowTowerType) == true ? TowerFloorUpdate_Wait : ShowQuestDetailWindow_Check();

    SequenceType TowerQuestList_Effect_Start()
    {
        _panelV3Map.PlayTowerQuestClearEffect();
        return TowerQuestList_Effect_Wait;
    }

    SequenceType PresentTowerCard()
    {
        // Set before Present, so that it is there when the card is announced.
        Tower.IsQuestRewardJump = true;
        return Present(TowerQuestReward, TowerQuestReward_Box_Reward);
    }

    SequenceType TowerQuestList_NextEffect_Start()
    {
        // The tower is told that its reward is done before it is asked for the next effect.
        _panelV3Map.SetFinishGetTowerQuestReward();
        _panelV3Map.PlayTowerQuestNextEffect();
        return TowerQuestList_NextEffect_Wait;
    }

    /// <summary>
    /// Keeps the result in won, so that Forget empties that same result. A null or empty
    /// floor_reward goes straight to TowerFloorClear_Finish.
    /// </summary>
    SequenceType TowerFloorClear_GetStart() => TowerResult?.tower_result is { floor_reward: [var prize, ..] } won
        ? Show(new(prize.GetItemDetail(), "階層通關報酬入手！", () => won.floor_reward = null, PanelGetItem.Type.Get2), TowerFloorClear_GetWait)
        : TowerFloorClear_Finish();

    static SequenceType GoToNewPower()
    {
        Tower.IsFloorRewardJump = true;
        SequenceManager.ChangeSequence("VeySkill", TransitionType.Fade);
        // StepTower doesn't move on from this sequence, as another scene takes over.
        return TowerFloorClear_Reward;
    }

    SequenceType TowerFloorClear_Finish()
    {
        _panelV3Map.SetFinishGetTowerFloorReward();
        return TowerFloorUpdate_Check();
    }
}

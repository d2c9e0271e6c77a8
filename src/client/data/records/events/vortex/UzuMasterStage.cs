namespace Veylorn;

/// <summary>One stage of a vortex.</summary>
public sealed class UzuMasterStage
{
    /// <summary>The number within its list, from 1.</summary>
    public int stage;
    public string title = "";
    /// <summary>The player must have cleared this level to enter.</summary>
    public UzuStageLv cleared_lv;
    /// <summary>The stage's own level.</summary>
    public UzuStageLv lv;
    public int battle_point;
    /// <summary>The point rate in percent.</summary>
    public int home_rate;
    public int bg, bgm, field_type, difficulty;
    /// <summary>The key of the boss difficulty labels.</summary>
    public int df_icon;
    public UzuStageReward? reward;
    public bool boss_flag;
}

public sealed class UzuStageReward
{
    public TreasureKind type;
    public int id, val;
}

/*
 * Stands for the main battle panel and opens the result panels. Each SetPanelResult method asks
 * Add for a panel of its own kind and passes none of its arguments on. The remaining display calls
 * are empty, and the queries give fixed answers.
 */
using System.Numerics;

namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class PanelBattleGUI : Component
{
    public Camera _guiCam;
    public SceneObject _parentResult, _BattlePanel;
    public bool _bFastPlayButton;
    /// <summary>
    /// Only this class can read the two wait times; others can just set them.
    /// </summary>
    public float toflaWaitTime { private get; set; }
    public float superToflaWaitTime { private get; set; }
    public void dispButton(bool show) { }
    public void SetHide() { }
    public void DisableGUI() { }
    public void BatleDisableGUI() { }
    public void setManaMax(int most) { }
    public void SetVeylornSkillButton(bool used) { }
    public void SetVeylornSkillButtonEnabled(bool enable) { }
    public void DispKSympathyGauge(bool show) { }
    public void KSympahyGaugeNum(int num) { }
    public void SetBossWarning() { }
    public void SetWaveNum(int wave, int waves) { }
    public void passWave() { }
    public void SetToflaHelp(bool showMessage) { }
    public void PauseGame(bool pause) { }
    public void ProduceTreasureBox(int slot, Vector3 position, TreasureType type, bool isRaid, bool forceQuestion) { }
    public void ProduceTreasureBox_BF(Vector3 position, TreasureType type, bool isRaid, bool forceQuestion) { }
    public void ProduceTargetItem(Vector3 position, TargetInfo.TargetType type) { }
    /// <summary>
    /// True from the start, so a wait for the treasure effect ends at once.
    /// </summary>
    public bool IsEndTreasureEffect() => true;
    /// <summary>
    /// Null rather than an empty array, so a caller must test before indexing.
    /// </summary>
    public int[]? GetTargetDefeatNum() => default;
    public bool DoesPlayingAngerRaidResultWin() => default;
    public void PlayAngerRaidResultWin() { }
    public void StopAngerRaidResultWin() { }
    /// <summary>
    /// The new panel answers true to IsDone immediately, so a flow that polls it moves on without
    /// player input.
    /// </summary>
    public PanelResultWin? SetPanelResultWin(daBattleEarning earning, bool timeUp, bool openTreasure) => Add<PanelResultWin>();
    public PanelResultLose? SetPanelResultLose(bool overLine, long numRevival, int numStone, BattleMode mode, float addTime, bool canContinue) => Add<PanelResultLose>();
    public PanelResultCasino? SetPanelResultCasino(CasinoRewardData? reward, int playTime, int bestTime) => Add<PanelResultCasino>();
    public PanelResultTower? SetPanelResultTower(TowerResultInfo result, bool isWin, bool isExtra) => Add<PanelResultTower>();
    public PanelResultSpeedrun? SetPanelResultSpeedrun(QuestDigest? quest, int playTime, int bestTime) => Add<PanelResultSpeedrun>();
}

namespace Veylorn;

/// <summary>Where a battle stands between the opening of its scene and the next scene.</summary>
public enum eBattleSeq
{
    DebugSelect, DebugSelectWait, BGMTableLoadInit, BGMTableLoadWait, Init, Loading, BattleReadyWait, BattleReady, BattleWait,
    Battle,
    WinWait, ResultWin, ResultLose, ResultTimeUp, ReportWait, NextScene, ResultCasino, ResultTower, ResultSpeedrun, ResultCharacter, BattleCheckLoop,
}

/*
 * Writes the record as one line of text. Floor and quest count from 0 and are raised by one, waves
 * are not: (0, 0, 1, 3) reads 第1層 / 第1戰 / WAVE 1/3.
 */
namespace Veylorn;

/// <summary>The furthest that the player has come this season.</summary>
public sealed class TowerRecordInfo : Component
{
    [Ui] Label _recordLabel;

    public void Initialize(TowerPlayerInfo playerInfo, daTower.TowerType type) => _recordLabel.Text =
        (playerInfo.GetRecordFloor(type), playerInfo.GetRecordQuest(type), playerInfo.GetRecordWave(type), playerInfo.GetRecordMaxWave(type)) switch
        {
            (0, 0, 0, 0) => "第--層 / 第--戰 / WAVE --/--",
            var (floor, quest, wave, waves) => $"第{floor + 1}層 / 第{quest + 1}戰 / WAVE {wave}/{waves}",
        };
}

namespace Veylorn;

/// <summary>A battle's field, and a word about its enemies.</summary>
public sealed class TowerQuestDetail : Component
{
    [Ui] Picture _field;
    [Ui] Label _enemyInfoLabel;

    public void Initialize(TowerFloorQuestSetting questSetting)
    {
        _field.LoadTextureFromBundle("Town", $"Town_BattleMap{Math.Max(questSetting.bg, 0):D4}", Object);
        _enemyInfoLabel.Text = questSetting.enemy_info;
    }
}

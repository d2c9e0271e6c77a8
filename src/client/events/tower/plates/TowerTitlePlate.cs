namespace Veylorn;

/// <summary>The name of the tower that is shown.</summary>
public sealed class TowerTitlePlate : Component
{
    [Ui] Label _titleLabel;

    public void SetTitle(daTower.TowerType type) =>
        _titleLabel.Text = type == daTower.TowerType.Hard ? $"{daTower.TowerName}　{daTower.TowerHardStageName}" : daTower.TowerName;
}

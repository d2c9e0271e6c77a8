namespace Veylorn;

/// <summary>A plate for a boss's name.</summary>
public sealed class PanelBossName : Component
{
    [Ui] public Label _labelName;
}

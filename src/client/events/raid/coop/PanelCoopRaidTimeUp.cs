namespace Veylorn;

/// <summary>The words for a raging boss that has outlasted a battle. Its template is all of it.</summary>
public sealed class PanelCoopRaidTimeUp : Component;

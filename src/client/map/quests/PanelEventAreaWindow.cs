namespace Veylorn;

/// <summary>Lists the events of an area that run now.</summary>
public sealed class PanelEventAreaWindow : SubAreaWindow
{
    protected override bool Lists(QuestGroup subArea) => subArea is EventAreaInfo { enable: true };
}

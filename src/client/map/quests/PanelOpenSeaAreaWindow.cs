namespace Veylorn;

/// <summary>Lists the continents of the open sea, which never close.</summary>
public sealed class PanelOpenSeaAreaWindow : SubAreaWindow;

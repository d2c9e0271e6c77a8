namespace Veylorn;

/// <summary>A secret quest has appeared.</summary>
public sealed class PanelSecretQuestOpenDialog : PanelCommonRichDialog;

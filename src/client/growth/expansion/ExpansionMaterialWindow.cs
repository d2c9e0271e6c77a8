namespace Veylorn;

/// <summary>Explains the inks; all that it says stands in its template.</summary>
public sealed class ExpansionMaterialWindow : ExpansionWindow;

namespace Veylorn;

/// <summary>A label and its shadow as one field of a screen; a template binds "_field._mainLabel". Either may be missing.</summary>
public sealed class DuplicateLabel
{
    public Label? _mainLabel, _shadowLabel;

    public Label? mainLabel => _mainLabel;

    /// <summary>A written "\n" becomes a line break. Without a text nothing changes.</summary>
    public void SetText(string? text)
    {
        if (text is null)
            return;
        foreach (var label in Labels)
            label.Text = text.Replace("\\n", "\n");
    }

    public string GetText() => _mainLabel ? _mainLabel.Text : "";

    /// <summary>Whether all there are have that flag.</summary>
    public bool IsActive(bool flag) => Labels.All(label => label.Object.Active == flag);

    public void SetActive(bool flag)
    {
        foreach (var label in Labels)
            label.Object.Active = flag;
    }

    IEnumerable<Label> Labels => new[] { _mainLabel, _shadowLabel }.Where(static label => label)!;
}

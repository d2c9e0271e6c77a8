namespace Veylorn;

/// <summary>Fills a row of rune slots, which are the children of its holder.</summary>
public sealed class RuneLoader : Component
{
    [Ui] SceneObject _runeRoot;

    /// <param name="runes">One entry for each slot of the weapon; null for an empty one.</param>
    public void SetupRunes(IReadOnlyList<RuneData?>? runes, CardResourceManager? resourceManager, daRune.IconSize iconSize)
    {
        for (var i = 0; runes is not null && i < _runeRoot.Children.Count && _runeRoot.Children[i].Get<RuneIcon>() is { } icon; i++)
        {
            icon.Object.Active = i < runes.Count;
            if (i < runes.Count)
                icon.Show(runes[i], resourceManager, iconSize);
        }
        _runeRoot.Get<Grid>()?.Reposition();
    }

    public void CloseRunes() => SetupRunes([], null, default);
}

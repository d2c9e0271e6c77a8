namespace Veylorn.Art;

/// <summary>How pictures of one form of name are drawn. Their size is in pixels.</summary>
sealed record PictureRule(string Form, int Width, int Height, Action<Ink, NameParts, ArtBook> Paint)
{
    public NamePattern Pattern { get; } = new(Form);

    /// <summary>It fills its whole rectangle, so it can be kept as a photograph is.</summary>
    public bool IsOpaque { get; init; }

    /// <summary>Upright and with a clear ground, as figures are that stand by themselves: who is alone there breathes on the screen.</summary>
    public bool MayLive => !IsOpaque && Width >= 512 && Height >= Width;

    /// <summary>The bundles that the server lists of it: their folder, a colon and their names, as in "Town: TownBG_{1-12} TownBG_269".</summary>
    public string? Served { get; init; }
}

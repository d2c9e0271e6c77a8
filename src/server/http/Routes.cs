namespace Veylorn.Server;

/// <summary>What each path does for a logged-in player. The features say it; this only joins them.</summary>
public sealed class Routes
{
    readonly Dictionary<string, Action<Call>> _readers = [], _changes = [];
    readonly Dictionary<string, Func<Call, string?>> _pages = [];

    /// <summary>What the client knows how to ask, though no player of this world gets to ask it. By the beginning of the paths.</summary>
    static readonly (string Path, Result Refusal)[] Closed =
    [
        // The conquest has no screens, so none is ever announced and its tokens are never earned.
        ("/subjugation/", Result.SubjugationEventFinished),
        ("/sbjtoken", Result.TokenNotOpen),
        // The practice store is the only store: no other sends receipts.
        ("/purchase/ios", Result.PurchaseInvalidProduct),
        // No screen sends these.
        ("/casino/raceselect", Result.TournamentEnded),
        ("/initiation/forget", Result.WrongFormat),
        ("/quest/ready", Result.WrongFormat),
        ("/user/get_coordination_account", Result.PlatformInvalid),
        ("/user/set_coordination_password", Result.PlatformInvalid),
        ("/user/post_login", Result.PlatformInvalid),
    ];

    public Routes()
    {
        foreach (var feature in Feature.All)
            feature.Map(this);
    }

    /// <summary>Every path that works, for whoever wants to know.</summary>
    public IEnumerable<string> Paths => _readers.Keys.Concat(_changes.Keys);

    /// <summary>A path that only tells: what it does to the player is lost.</summary>
    public void Reads(string path, Action<Call> read) => _readers.Add(path, read);

    /// <summary>A path that acts, once however often the client repeats it. What it changes of the player is saved and told.</summary>
    public void Changes(string path, Action<Call> change) => _changes.Add(path, change);

    /// <summary>A web page by its path below "/web/". Without a session it sees a new player.</summary>
    public void Page(string name, Func<Call, string?> write) => _pages.Add(name, write);

    public Action<Call>? FindReader(string path) => _readers.GetValueOrDefault(path);

    public Func<Call, string?>? FindPage(string name) => _pages.GetValueOrDefault(name);

    public Action<Call> Find(string path) => _changes.GetValueOrDefault(path) ?? (_ => throw new Refusal(RefusalOf(path)));

    /// <summary>Why a path that nobody serves is refused; <see cref="Result.NotUsable"/> for one that is unknown.</summary>
    public static Result RefusalOf(string path) =>
        Closed.Where(row => path.StartsWith(row.Path, StringComparison.Ordinal)).Select(row => row.Refusal).FirstOrDefault(Result.NotUsable);
}

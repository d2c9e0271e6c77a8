/*
 * Runs the game's server inside this process, on a local port and with one player held in memory.
 * Begin sets the player, the time and the Random; then requests arrive either over HTTP, through
 * Listen, Serve and Answer, or directly through Ask. Both ways end in Act, which calls the route's
 * handler and adds what changed to the answer. CallOf hands over the current Player, Now and
 * Random, so these must be set before a call is made.
 */
using System.Collections.Specialized;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Web;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>Answers by the server's rules, but from memory: each battle begins with the same player, and the same seed brings the same answers.</summary>
sealed class RuleServer : IDisposable
{
    const string Account = "champion";

    readonly HttpListener _host = new();
    readonly Routes _routes = new();
    readonly DatedTables _tables;
    /// <summary>
    /// The finished player of each day as saved bytes. Reading them gives every battle its own
    /// copy, and spares building the player again.
    /// </summary>
    readonly Dictionary<int, byte[]> _players = [];

    public GameWorld World { get; } = new(Path.Combine(AppContext.BaseDirectory, "world"));
    public string Address { get; }
    public Player Player { get; private set; } = new();
    public int Now { get; private set; }
    public Random Random { get; private set; } = new(0);

    /// <summary>By the last word of its path: the code with which the next such request is refused.</summary>
    public Dictionary<string, Result> Refused { get; } = [];

    /// <summary>What the last battle was reported as; none while it is on.</summary>
    public NameValueCollection? Report { get; private set; }

    public RuleServer()
    {
        _tables = new(World);
        // Port 0 lets the system choose a free port. The probe is closed at the end of this block,
        // before the HTTP listener takes the port over.
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}";
        }
        _host.Prefixes.Add(Address + "/");
        _host.Start();
        // Not awaited: it serves requests until the listener is disposed.
        _ = Listen();
    }

    /// <summary>A player who owns everybody, as on that day's first visit.</summary>
    public void Begin(int now, Random random)
    {
        (Now, Random, Report) = (now, new(0), null);
        Refused.Clear();
        // While the player is built, Random is a fixed new(0), so the saved state doesn't depend
        // on which battle asks for the day first. The caller's Random takes over only afterwards.
        if (!_players.TryGetValue(now, out var state))
        {
            Player = Growth.NewPlayer(World, now);
            World.Prepared(Account).Apply(CallOf("", []));
            foreach (var feature in Feature.All)
                feature.OnLogin(CallOf("", []), [], isNewDay: true);
            Quests.OfferOpened(World, Player, now);
            _players[now] = state = Accounts.Save(Player);
        }
        (Player, Random) = (Accounts.Read(state), random);
    }

    /// <summary>A player who has just left the tutorial.</summary>
    public void BeginAnew(int now, Random random)
    {
        (Now, Random) = (now, random);
        Player = Growth.NewPlayer(World, now);
        World.Prepared("beginner").Apply(CallOf("", []));
    }

    /// <summary>The same player logs in again, at this time.</summary>
    public void LogIn(int now)
    {
        // Comes first, because CallOf reads the time for the new day.
        Now = now;
        Accounts.StartDay(CallOf("", []), []);
    }

    public void Pass(int now) => Now = now;

    /// <summary>Tries a request without its consequences.</summary>
    public bool Admits(string url)
    {
        // The trial works on a copy of the player and with its own Random, so it uses up none of
        // the battle's draws. Only a Refusal means no; other exceptions pass through, after both
        // are put back.
        var (player, random) = (Player, Random);
        (Player, Random) = (Accounts.Read(Accounts.Save(player)), new(0));
        try
        {
            Ask(url);
            return true;
        }
        catch (Refusal)
        {
            return false;
        }
        finally
        {
            (Player, Random) = (player, random);
        }
    }

    /// <summary>The first six that the party's cost and these rules let in together.</summary>
    public Formation Muster(IEnumerable<OwnedCard> cards, EntryLimits.Rule[] rules)
    {
        var (form, count) = (new Formation(), 0);
        // The condition reads count before each card, so it stops as soon as all places are
        // filled. A refused card leaves count as it was, and the next tries the same place.
        foreach (var card in cards.TakeWhile(_ => count < Formation.MainSlots + form.sub.Length))
        {
            ref var slot = ref count < Formation.MainSlots ? ref form.main[count] : ref form.sub[count - Formation.MainSlots];
            slot = card.idx;
            if (Allows(form, rules))
                count++;
            else
                slot = -1;
        }
        return form;
    }

    public bool Allows(Formation form, EntryLimits.Rule[] rules)
    {
        try
        {
            // Both checks speak by throwing a Refusal, which becomes false here.
            Parties.RequireAffordable(CallOf("", []), form);
            EntryLimits.Require(CallOf("", []), rules, form);
            return true;
        }
        catch (Refusal)
        {
            return false;
        }
    }

    /// <summary>Does what the player did before, as far as the coming battle needs it.</summary>
    public void Ask(string url)
    {
        // The address needs a question mark, even without fields, or parts[1] doesn't exist. As
        // this goes around Answer, it neither uses up an entry of Refused nor sets Report, and a
        // Refusal reaches the caller.
        var parts = url.Split('?');
        Act(CallOf(parts[0], HttpUtility.ParseQueryString(parts[1])));
    }

    public Call CallOf(string path, NameValueCollection fields) => new(World, 1, Player, Now, name => fields.GetValues(name), Random) { Path = path };

    /// <summary>
    /// Serve finishes before the next request is accepted, so requests over HTTP are handled one at
    /// a time.
    /// </summary>
    async Task Listen()
    {
        try
        {
            while (true)
                Serve(await _host.GetContextAsync());
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
        {
            // The last battle is over.
        }
    }

    void Serve(HttpListenerContext context)
    {
        using var body = new StreamReader(context.Request.InputStream);
        var fields = HttpUtility.ParseQueryString(body.ReadToEnd());
        // Add appends: a name in both body and query keeps both values, the body's first.
        fields.Add(context.Request.QueryString);
        var answer = Answer(context.Request.Url!.AbsolutePath, fields);
        // These two bytes open every gzip stream, so packed answers are announced as such and
        // plain ones are sent as they are.
        if (answer is [0x1f, 0x8b, ..])
            context.Response.AddHeader("Content-Encoding", "gzip");
        context.Response.ContentType = "application/json";
        context.Response.Close(answer, willBlock: true);
    }

    byte[] Answer(string path, NameValueCollection fields)
    {
        // Tables depend on the current day. A name that isn't among them goes on to the routes.
        if (path.StartsWith("/data/", StringComparison.Ordinal) && _tables.At(Now).TryGetValue(path["/data/".Length..], out var table))
            return table.Packed;
        var call = CallOf(path, fields);
        try
        {
            var word = path.Split('/')[^1];
            // Remove makes each refusal count once, so the same request can succeed when repeated.
            // It is thrown before Act, so the player stays unchanged.
            if (Refused.Remove(word, out var code))
                throw new Refusal(code);
            // Stands after the planned refusal, so a result turned away there isn't taken for
            // reported.
            if (word.EndsWith("result", StringComparison.Ordinal))
                Report = fields;
            Act(call);
        }
        catch (Refusal refusal)
        {
            return Encoding.UTF8.GetBytes($$"""{"res":{{(int)refusal.Result}}}""");
        }
        return call.Answer.ToBytes();
    }

    void Act(Call call)
    {
        // Routes that only read skip the comparison below, as they have no changes to tell.
        if (_routes.FindReader(call.Path) is { } read)
        {
            Records.TellGame(call, Proc.Replace);
            read(call);
            return;
        }
        // Saved and read back to get a separate copy, since the handler changes Player in place.
        var before = Accounts.Read(Accounts.Save(Player));
        _routes.Find(call.Path)(call);
        foreach (var feature in Feature.All)
            feature.OnChange(call, before);
        Quests.OfferOpened(World, Player, Now);
        // Comes last, so that the answer also tells what the features and newly opened quests have
        // changed.
        StateNodes.AddChanges(call.Answer, World, before, Player);
    }

    /// <summary>
    /// Closing the listener makes the waiting GetContextAsync throw, which ends Listen.
    /// </summary>
    public void Dispose() => ((IDisposable)_host).Dispose();
}

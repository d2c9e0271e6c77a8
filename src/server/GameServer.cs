using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Primitives;
using Veylorn.Engine;

namespace Veylorn.Server;

/// <summary>
/// The game's server for one machine. Headers and forms carry passwords and device ids, so neither they
/// nor anything made from them is ever logged.
/// </summary>
public sealed class GameServer : IDisposable
{
    const string LogIn = "/session/login", Contents = "/contents/", Pictures = "/web/pictures/", ApplicationVersion = "4.86";
    /// <summary>A client whose clock is farther off is told the time, which stands among the versions, and asks again.</summary>
    const int ClockTolerance = 300;
    /// <summary>The header "nat" repeats the whole form, and a room's layout is long.</summary>
    const int LongestForm = 1 << 20;

    static readonly FormOptions Forms = new() { ValueCountLimit = 20_000, KeyLengthLimit = 1024 };

    readonly WebApplication _host;
    readonly GameWorld _world;
    readonly Database _data;
    readonly ContentHost _content;
    readonly Accounts _accounts;
    readonly Routes _routes;
    readonly DatedTables _tables;
    readonly Luck _luck;
    readonly Dictionary<string, Func<Func<string, StringValues>, int, Answer>> _doors;

    /// <summary>Where the API host is, without a slash at the end.</summary>
    public string Address { get; }

    /// <summary>How many of the files that it hands out are ready, from 0 to 1. The list of them waits for the last.</summary>
    public float PreparedShare => _content.PreparedShare;

    /// <summary>What the player must know before playing on; null when all is well.</summary>
    public string? Notice => _data.Notice;

    public ServerClock Clock { get; }
    public GameWorld World => _world;
    public FaultScript Faults { get; } = new();
    public IEnumerable<string> Paths => _routes.Paths.Concat(_doors.Keys);

    GameServer(GameServerOptions options)
    {
        _world = new(options.WorldFolder) { HasPracticeStore = options.HasPracticeStore };
        _data = new(options.DataFolder);
        _tables = new(_world);
        _luck = new(options.Seed);
        Clock = new(options.Time);
        _accounts = new(_data, _world, _tables, _luck.For(LogIn));
        _routes = new();
        _routes.Changes("/user/get_account", _accounts.GiveId);
        _routes.Changes("/user/set_password", _accounts.SetPassword);
        if (options.Prepare is var (device, account))
            _accounts.Prepare(device, _world.Prepared(account), Clock.Now);
        var bundles = options.BundleFolder ?? Path.Combine(options.DataFolder, "bundles");
        _content = new(options.Bundles ?? new ArtBundles(_world, bundles), bundles, options.ListsHashes);
        _doors = new()
        {
            [LogIn] = _accounts.LogIn,
            ["/user/takeover"] = _accounts.TakeOver,
            ["/user/remove_user_account"] = _accounts.Remove,
            ["/user/coordination_check"] = _accounts.FindPlayer,
        };

        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Logging.ClearProviders();
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(options.Address, options.Port);
            kestrel.Limits.MaxRequestBodySize = LongestForm;
            kestrel.Limits.MaxRequestHeadersTotalSize = LongestForm;
            kestrel.Limits.MaxRequestLineSize = 1 << 16;
        });
        _host = builder.Build();
        _host.Run(Handle);
        _host.StartAsync().GetAwaiter().GetResult();
        Address = _host.Urls.First();
    }

    public static GameServer Start(GameServerOptions options) => new(options);

    public void Dispose()
    {
        // Who still waits for the list of bundles is answered by this; else the host would wait in turn.
        _content.Dispose();
        using (var patience = new CancellationTokenSource(TimeSpan.FromSeconds(1)))
            _host.StopAsync(patience.Token).GetAwaiter().GetResult();
        ((IDisposable)_host).Dispose();
        _data.Dispose();
    }

    async Task Handle(HttpContext context)
    {
        var path = context.Request.Path.Value ?? "/";
        var fault = Faults.Take(path);
        if (fault is not null)
            await Task.Delay(fault.Delay);
        try
        {
            var (type, body) = fault?.Result is { } result
                ? ("application/json", ResultOnly(result, fault.Text, fault.Url))
                : await Answer(context, path);
            if (fault is null && type == "application/json" && body is not null && Faults.Damage is { } damage)
                body = damage.Spoil(path, body);
            await Send(context, type, body, fault);
        }
        catch (SqliteException e) when (Database.IsDiskAtFault(e))
        {
            Log.ErrorOnce($"The players can't be saved: {e.Message}");
            await Send(context, "application/json", ResultOnly((int)Result.NotSaved, "[c][D61900]遊戲進度無法儲存[/c][-]\n\n請確認磁碟有足夠的空間且可以寫入。"), null);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // The message may hold what the player sent; the trace doesn't.
            Console.Error.WriteLine($"{context.Request.Path.ToUriComponent()}: {e.GetType().Name}\n{new StackTrace(e)}");
            await Send(context, "application/json", ResultOnly(-1), null);
        }
    }

    static async Task Send(HttpContext context, string type, byte[]? body, Fault? fault)
    {
        var response = context.Response;
        if (body is null)
        {
            response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        if (fault is { Damage: true })
            body = "{\"res\":"u8.ToArray();
        if (fault?.Edit is { } edit)
            body = Encoding.UTF8.GetBytes(edit(Encoding.UTF8.GetString(body)));
        if (!response.HasStarted)
        {
            (response.ContentType, response.ContentLength) = (type, body.Length);
            if (body is [0x1f, 0x8b, ..])
                response.Headers.ContentEncoding = "gzip";
        }
        if (fault is { Cut: true })
        {
            await response.Body.WriteAsync(body.AsMemory(0, body.Length / 2));
            await response.Body.FlushAsync();
            context.Abort();
            return;
        }
        await response.Body.WriteAsync(body);
    }

    /// <summary>The first list of bundles may take minutes, and the client gives up when it hears nothing for half a minute. Spaces before the list mean nothing.</summary>
    static async Task<byte[]?> KeepLine(HttpContext context, Task<byte[]?> answer)
    {
        while (await Task.WhenAny(answer, Task.Delay(TimeSpan.FromSeconds(1))) != answer)
        {
            await context.Response.Body.WriteAsync(" "u8.ToArray());
            await context.Response.Body.FlushAsync();
        }
        return await answer;
    }

    async Task<(string Type, byte[]? Body)> Answer(HttpContext context, string path)
    {
        var request = context.Request;
        if (path.StartsWith(Contents, StringComparison.Ordinal))
            return ("application/octet-stream", await KeepLine(context, _content.Get(path[Contents.Length..])));
        if (path is "/web/webview.json" or "/web/regulations_update.json")
            return ("application/json", JsonOf(new() { ["res"] = 0, ["unixtime"] = "1" }));
        if (path.StartsWith(Pictures, StringComparison.Ordinal))
            return await Picture(path[Pictures.Length..]);

        var now = _data.Transact(() => _accounts.TimeOf(FindSession(context), Clock.Now));
        if (path.StartsWith("/data/", StringComparison.Ordinal) && Table(context, path["/data/".Length..], now) is { } table)
            return ("application/json", table.Packed);

        try
        {
            if (IsPage(request, path))
                return ("text/html; charset=utf-8", Encoding.UTF8.GetBytes(Page(context, path, now)));
            var form = request.HasFormContentType ? await request.ReadFormAsync(Forms) : FormCollection.Empty;
            StringValues Field(string name) => form.TryGetValue(name, out var value) ? value : request.Query[name];
            return ("application/json", _doors.TryGetValue(path, out var door) ? LetIn(context, path, door, Field) : Play(context, path, Field, now));
        }
        catch (Refusal refusal)
        {
            return ("application/json", ResultOnly((int)refusal.Result));
        }
        catch (Exception e) when (e is InvalidDataException or IOException or NotSupportedException)
        {
            // Too long, cut off, in an unknown character set, or no form.
            return ("application/json", ResultOnly((int)Result.WrongFormat));
        }
    }

    /// <summary>The total war has pages and calls under one name.</summary>
    static bool IsPage(HttpRequest request, string path) =>
        path.Split('/', StringSplitOptions.RemoveEmptyEntries) is ["web" or "help", ..]
        || path.StartsWith("/totalwar/", StringComparison.Ordinal) && HttpMethods.IsGet(request.Method);

    /// <summary>A page knows the player from the cookie; a browser without one is shown what a new player would see.</summary>
    string Page(HttpContext context, string path, int now)
    {
        var (uid, state) = _data.Transact(() => FindSession(context) is { } known ? (known, _data.Load(known)) : (Database.Nobody, null));
        var player = state is null ? Growth.NewPlayer(_world, now) : Accounts.Read(state);
        return Pages.Get(_routes, path, new(_world, uid, player, now, name => context.Request.Query[name], Random.Shared));
    }

    /// <summary>A picture out of its bundle, for the web pages.</summary>
    async Task<(string Type, byte[]? File)> Picture(string name)
    {
        var file = await _content.Get($"Bdl21_And/{name}.bdl") is { } bundle ? BundleFile.Read(bundle)?.Payload.ToArray() : null;
        return (file is [0x89, ..] ? "image/png" : "image/jpeg", file);
    }

    /// <summary>Serves who has no session yet.</summary>
    byte[] LetIn(HttpContext context, string path, Func<Func<string, StringValues>, int, Answer> door, Func<string, StringValues> fields) =>
        _data.Transact(() => Once(Database.Nobody, path, fields, () =>
        {
            if (path != LogIn)
                return door(fields, Clock.Now);
            var now = _accounts.TimeAtLogin(fields, Clock.Now);
            var answer = door(fields, now);
            answer["ctroot"] = $"{context.Request.Scheme}://{context.Request.Host}{Contents}";
            answer["aVer"] = ApplicationVersion;
            return answer;
        }));

    byte[] Play(HttpContext context, string path, Func<string, StringValues> fields, int now)
    {
        if (long.TryParse(context.Request.Query["timestamp"], out var sent) && Math.Abs(sent / 1000 - now) > ClockTolerance)
            return JsonOf(new() { ["res"] = (int)Result.InvalidTimestamp, ["mVer"] = _tables.Versions(now, PlayerDay(context)) });

        if (_routes.FindReader(path) is { } read)
        {
            var (reader, state) = _data.Transact(() =>
            {
                var uid = FindPlayer(context);
                return (uid, _data.Load(uid));
            });
            // The longest answers are made here, where nobody else waits for them.
            var call = new Call(_world, reader, Accounts.Read(state), now, fields, Random.Shared);
            read(call);
            return call.Answer.ToBytes();
        }
        return _data.Transact(() =>
        {
            var uid = FindPlayer(context);
            return Once(uid, path, fields, () =>
            {
                var state = _data.Load(uid);
                var (call, before) = (new Call(_world, uid, Accounts.Read(state), now, fields, _luck.For(path)) { Path = path }, Accounts.Read(state));
                call.Player.FollowClock(now);
                _routes.Find(path)(call);
                foreach (var feature in Feature.All)
                    feature.OnChange(call, before);
                Quests.OfferOpened(_world, call.Player, now);
                StateNodes.AddChanges(call.Answer, _world, before, call.Player);
                call.Player.latest = now;
                _data.Save(uid, Accounts.Save(call.Player));
                return call.Answer;
            });
        });
    }

    int? FindSession(HttpContext context) => _data.FindSession(context.Request.Cookies["sid"] ?? "");

    int FindPlayer(HttpContext context) => FindSession(context) ?? throw new Refusal(Result.InvalidSession);

    /// <summary>Acts once: the same request again gets the same answer.</summary>
    byte[] Once(int uid, string path, Func<string, StringValues> fields, Func<Answer> act)
    {
        // "nature" lists all that was asked, with the time of the first asking, and stays the same when the client repeats itself.
        if (fields("nature") is not { Count: > 0 } nature)
            return act().ToBytes();
        var request = SHA256.HashData(Encoding.UTF8.GetBytes(path + nature));
        if (_data.FindAnswer(uid, request) is { } kept)
            return kept;
        var answer = act().ToBytes();
        _data.Keep(uid, request, answer, Clock.Now);
        return answer;
    }

    MasterTable? Table(HttpContext context, string name, int now) =>
        _tables.At(now, _world.Tables.GetValueOrDefault(name) is { Grows: true } ? PlayerDay(context) : DatedTables.LastDay).GetValueOrDefault(name);

    int PlayerDay(HttpContext context) =>
        _data.Transact(() => FindSession(context) is { } uid ? Accounts.Read(_data.Load(uid)).DayOfPlaying : DatedTables.LastDay);

    static byte[] ResultOnly(int result, string? text = null, string? url = null) => JsonOf(new() { ["res"] = result, ["text"] = text, ["url"] = url });

    static byte[] JsonOf(Dictionary<string, object?> keys) =>
        System.Text.Json.JsonSerializer.SerializeToUtf8Bytes(keys.Where(key => key.Value is not null).ToDictionary(), Server.Answer.Json);

    /// <summary>Leaves Ctrl+C and the other signals to the program around the server; the usual lifetime would swallow them.</summary>
    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}

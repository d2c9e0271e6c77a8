using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Veylorn.Engine;

namespace Veylorn.Server;

/// <summary>
/// The contents host. Its list names every bundle with its hash, because the client trusts no other, so at its
/// first start the server makes them all; the hashes are kept. Who asks for the list before that is done makes
/// it go faster, and waits: the game would do without whatever the list lacks until the next day.
/// </summary>
public sealed class ContentHost : IDisposable
{
    const string Bundles = "Bdl21_And/", List = Bundles + "files.json", Sum = Bundles + "sum2.json", Tutorial = Bundles + "tutfiles.json";

    const int NominalSize = 100_000;

    readonly IBundleSource _source;
    readonly HashSet<string> _files;
    readonly ConcurrentQueue<string> _unlisted = [];
    readonly ConcurrentDictionary<string, (string Hash, int Size)> _listed = [];
    readonly CancellationTokenSource _closing = new();
    readonly Lazy<Task> _hurry;

    /// <summary>Ends when every bundle is made.</summary>
    public Task Prepared { get; }

    /// <summary>How many of the bundles are made, from 0 to 1.</summary>
    public float PreparedShare => Prepared.IsCompleted ? 1 : (float)_listed.Count / (_listed.Count + _unlisted.Count + 1);

    /// <param name="listsHashes">Else each bundle is made only when it is asked for, and listed without a hash.</param>
    public ContentHost(IBundleSource source, string folder, bool listsHashes)
    {
        _source = source;
        _files = [.. source.Files];
        _hurry = new(MakeWithHalfTheMachine);
        Prepared = listsHashes ? Task.Run(() => MakeAll(folder)) : Task.CompletedTask;
        foreach (var path in _files.Where(path => !listsHashes && path.StartsWith(Bundles, StringComparison.Ordinal)))
            _listed[path] = (Hash([]), NominalSize);
    }

    public void Dispose()
    {
        _closing.Cancel();
        // It may end by the cancellation, which is no news.
        Prepared.ContinueWith(task => _ = task.Exception).Wait();
    }

    /// <summary>A file by its path under the contents root; null when there is none.</summary>
    public async Task<byte[]?> Get(string path) => path switch
    {
        List => await WriteList(),
        Sum => Encoding.UTF8.GetBytes($$"""{"res":0,"files":"{{Hash(await WriteList())}}"}"""),
        Tutorial => Write(ByFolder(_files.Where(file => file.StartsWith(Bundles + "Tutorial/", StringComparison.Ordinal)), names => names)),
        _ => _files.Contains(path) ? _source.Make(path) : null,
    };

    async Task MakeAll(string folder)
    {
        var kept = Path.Combine(folder, $"hashes-{_source.Version}");
        if (ReadKept(kept) is { } entries)
        {
            foreach (var (path, entry) in entries)
                _listed[path] = entry;
            return;
        }
        foreach (var path in _source.Files.Where(path => path.StartsWith(Bundles, StringComparison.Ordinal)))
            _unlisted.Enqueue(path);
        await MakeWithHalfTheMachine();
        // Somebody's last bundles may not be done; without anybody, nothing is left to do.
        await _hurry.Value;
        _closing.Token.ThrowIfCancellationRequested();

        var list = JsonSerializer.SerializeToUtf8Bytes(_listed, Answer.Json);
        SafeFile.Write(kept, [.. Encoding.ASCII.GetBytes(Hash(list)), .. list]);
    }

    /// <summary>A hash that was damaged on the disk would keep its picture out of the game for good, so the file begins with one of its own.</summary>
    static Dictionary<string, (string, int)>? ReadKept(string file)
    {
        const int HashLength = 40;
        try
        {
            var content = File.ReadAllBytes(file);
            return content.Length > HashLength && Encoding.ASCII.GetString(content, 0, HashLength) == Hash(content[HashLength..])
                ? JsonSerializer.Deserialize<Dictionary<string, (string, int)>>(content.AsSpan(HashLength), Answer.Json) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>The other half is for the game, until it has to wait. Threads of their own, so that requests are still answered.</summary>
    Task MakeWithHalfTheMachine() => Task.WhenAll(Enumerable.Range(0, Math.Max(Environment.ProcessorCount / 2, 1)).Select(_ => Task.Factory.StartNew(() =>
    {
        while (!_closing.IsCancellationRequested && _unlisted.TryDequeue(out var path))
        {
            var bytes = _source.Make(path);
            _listed[path] = (Hash(bytes), bytes.Length);
        }
    }, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default)));

    async Task<byte[]> WriteList()
    {
        if (!_unlisted.IsEmpty)
            _ = _hurry.Value;
        // Should it fail, then with what there is.
        await Task.WhenAny(Prepared);
        return Write(ByFolder(_listed.Keys, names => names.ToDictionary(name => name, name =>
        {
            var (hash, size) = _listed[$"{Bundles}{names.Key}/{name}"];
            return new object[] { hash, size };
        })));
    }

    /// <summary>The bundles' names by folder; a folder's name may have several parts.</summary>
    static Dictionary<string, object> ByFolder(IEnumerable<string> bundles, Func<IGrouping<string, string>, object> write) =>
        bundles.Select(path => path[Bundles.Length..]).Order(StringComparer.Ordinal)
            .GroupBy(path => path[..path.LastIndexOf('/')], path => path[(path.LastIndexOf('/') + 1)..]).ToDictionary(folder => folder.Key, write);

    static byte[] Write(Dictionary<string, object> files) => JsonSerializer.SerializeToUtf8Bytes(new { res = 0, files });

    static string Hash(byte[] bytes) => Convert.ToHexStringLower(SHA1.HashData(bytes));
}

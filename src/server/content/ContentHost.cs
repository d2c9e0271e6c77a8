using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Veylorn.Server;

/// <summary>
/// The contents host: files are made when first asked for and then kept on disk. The list names every
/// bundle with its hash, because the client trusts no bundle that isn't listed.
/// </summary>
public sealed class ContentHost : IDisposable
{
    const string Bundles = "Bdl21_And/", List = Bundles + "files.json", Sum = Bundles + "sum2.json", Tutorial = Bundles + "tutfiles.json";

    readonly IBundleSource _source;
    readonly string _folder;
    readonly HashSet<string> _files;
    readonly Lazy<byte[]> _list;
    readonly CancellationTokenSource _closing = new();
    Task _preparing = Task.CompletedTask;

    public ContentHost(IBundleSource source, string folder)
    {
        _source = source;
        _folder = Path.Combine(folder, source.Version);
        _files = [.. source.Files];
        _list = new(MakeList);
    }

    /// <summary>Makes what is missing before anybody waits for it.</summary>
    public void Prepare() => _preparing = Task.Run(() => _list.Value);

    public void Dispose()
    {
        _closing.Cancel();
        // It may end by the cancellation, which is no news.
        _preparing.ContinueWith(task => _ = task.Exception).Wait();
    }

    /// <summary>A file by its path under the contents root; null when there is none.</summary>
    public byte[]? Get(string path) => path switch
    {
        List => _list.Value,
        Sum => Encoding.UTF8.GetBytes($$"""{"res":0,"files":"{{Hash(_list.Value)}}"}"""),
        Tutorial => JsonSerializer.SerializeToUtf8Bytes(new { res = 0, files = Listed(path => path.StartsWith("Tutorial/", StringComparison.Ordinal)).ToDictionary(folder => folder.Key) }),
        _ => _files.Contains(path) ? Load(path) : null,
    };

    byte[] MakeList()
    {
        var kept = Path.Combine(_folder, "files.json");
        if (File.Exists(kept))
            return File.ReadAllBytes(kept);

        var files = Listed(_ => true).AsParallel().WithCancellation(_closing.Token).ToDictionary(folder => folder.Key, folder => folder.ToDictionary(name => name, name =>
        {
            _closing.Token.ThrowIfCancellationRequested();
            var bytes = Load($"{Bundles}{folder.Key}/{name}");
            return new object[] { Hash(bytes), bytes.Length };
        }));
        return Keep(kept, JsonSerializer.SerializeToUtf8Bytes(new { res = 0, files }));
    }

    /// <summary>The bundles' names by folder; a folder's name may have several parts.</summary>
    IEnumerable<IGrouping<string, string>> Listed(Func<string, bool> isWanted) =>
        _files.Where(path => path.StartsWith(Bundles, StringComparison.Ordinal)).Select(path => path[Bundles.Length..]).Where(isWanted)
            .Order(StringComparer.Ordinal).GroupBy(path => path[..path.LastIndexOf('/')], path => path[(path.LastIndexOf('/') + 1)..]);

    byte[] Load(string path)
    {
        var kept = Path.Combine(_folder, path);
        return File.Exists(kept) ? File.ReadAllBytes(kept) : Keep(kept, _source.Make(path));
    }

    /// <summary>The file appears whole or not at all, also when two requests make it at once.</summary>
    static byte[] Keep(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var half = $"{path}.{Guid.NewGuid():N}";
        File.WriteAllBytes(half, bytes);
        File.Move(half, path, overwrite: true);
        return bytes;
    }

    static string Hash(byte[] bytes) => Convert.ToHexStringLower(SHA1.HashData(bytes));
}

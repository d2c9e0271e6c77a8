/*
 * Sends the server the calls listed in CallTableTests.AllSent, as they are and with their values
 * replaced by awkward ones, and looks for results the game couldn't go on from. A second test
 * compares the listed paths with those that Routes serves or closes.
 */
using System.Text.RegularExpressions;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>Whatever the game asks for, and whatever somebody else makes of it, is done or refused.</summary>
public sealed partial class EveryCallTests : IDisposable
{
    /// <summary>These end the session or make the game ask again, so no refusal may have them.</summary>
    static readonly int[] Fatal = [1, 5, 6, 9, 10, 11, 107];

    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// With null the calls go out unchanged; any other value takes the place of each value in the
    /// query and the form.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("-1")]
    [InlineData("0")]
    [InlineData("1")]
    [InlineData("2147483647")]
    [InlineData("9223372036854775807")]
    [InlineData("1e999")]
    [InlineData("[null]")]
    [InlineData("{\"1\":9223372036854775807}")]
    [InlineData("' OR 1=1; --")]
    public void Every_call_is_answered(string? value)
    {
        using var server = GameServer.Start(new() { DataFolder = _folder, WorldFolder = TestWorld.Write(Path.Combine(_folder, "world")), BundleFolder = TestWorld.OwnBundles, ListsHashes = false });
        using var client = new WireClient(server);
        client.LogIn();

        var wrong = new List<string>();
        foreach (var sent in CallTableTests.AllSent.Append("/session/login param={}"))
        {
            var (path, form) = sent.Split(' ', 2) is [var before, var after] ? (before, after) : (sent, "");
            // With "-1", a query of type=6&qid=5 becomes type=-1&qid=-1. The value is escaped, so
            // an & or = inside it can't add fields.
            if (value is not null)
                path = Values.Replace(path, "=" + Uri.EscapeDataString(value));
            var fields = form.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(field => field.Split('=', 2)).Where(pair => pair.Length == 2);
            var result = client.Result(path, [.. fields.Select(pair => (pair[0], value ?? pair[1]))]);
            // An ordinary refusal is fine. Bad results are gathered, so one run names them all.
            if (result < 0 || Fatal.Contains(result))
                wrong.Add($"{result} {path} {form}");
        }
        Assert.Equal("", string.Join('\n', wrong));
        // All calls share one account, which must still load after everything done to it.
        Assert.Equal(0, client.Result("/user/all_data"));
    }

    [Fact]
    public void A_path_is_either_served_or_closed_for_a_reason()
    {
        // Routes doesn't list these paths, so they are added by hand to count as served.
        string[] ofAccounts = ["/user/get_account", "/user/set_password", "/user/takeover", "/user/remove_user_account", "/user/coordination_check"];
        var served = new Routes().Paths.Concat(ofAccounts).ToHashSet();
        var asked = CallTableTests.AllSent.Select(sent => sent.Split(' ', '?')[0])
            // Tables are no paths of a feature, and a story of no kind has no path at all.
            .Where(path => !path.StartsWith("/data/", StringComparison.Ordinal) && path != "/event/");

        // Picks out paths that are served and yet have a reason for refusal, and paths that are
        // neither served nor have one.
        Assert.Equal("", string.Join(' ', asked.Union(served).Where(path => served.Contains(path) == (Routes.RefusalOf(path) != Result.NotUsable))));
    }

    [GeneratedRegex("=[^&]*")]
    private static partial Regex Values { get; }
}

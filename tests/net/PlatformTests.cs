/*
 * Checks three things a platform does for the game: opening web pages, making digests and building
 * signed account addresses. The browser test swaps NativePlugin.Platform for a platform that
 * records each page and then reports that it could not open it, which sends the address to the
 * player's window instead. The account test sets a fixed time and compares the finished addresses
 * piece by piece.
 */
namespace Veylorn.Tests;

public class PlatformTests : RecordTest
{
    sealed class TestPlatform : IPlatform
    {
        public readonly List<string> Opened = [];

        public bool IsOnline => false;
        public void KeepAwake(bool awake) { }
        public Task<bool> OpenInBrowser(Uri page)
        {
            // Pages are recorded before the false goes back, so a test sees what got through to
            // the platform even though no browser opened.
            Opened.Add(page.AbsoluteUri);
            return Task.FromResult(false);
        }
        public void Notify(int id, string title, string text, TimeSpan delay) { }
        public void CancelNotice(int id) { }
    }

    [Fact]
    public void Only_web_pages_reach_the_browser_and_without_one_the_player_gets_the_address()
    {
        using var stage = Stage.Open();
        DataManager.CreateInstance();
        var (usual, platform) = (NativePlugin.Platform, new TestPlatform());
        NativePlugin.Platform = platform;
        foreach (var address in new[] { "https://example.com/?a=1", "file:///bin/sh", "/bin/sh", "javascript:alert(1)", "", null })
            NativePlugin.OpenPage(address);
        // The platform is static, so the usual one returns before the assertions, which may throw.
        NativePlugin.Platform = usual;
        Assert.Equal(["https://example.com/?a=1"], platform.Opened);
        // Five of the six addresses are refused with one error each. The web page adds none,
        // although its browser did not open.
        Assert.Equal(5, Errors.Count);

        // This machine has none, so the player must learn where to look.
        stage.Errors.Clear();
        stage.WaitUntil(() => stage.Sees("*https://example.com/?a=1")).Tap("OK");
    }

    [Fact]
    public void Digests_come_in_base64() =>
        Assert.Equal("3nybhbi3iqa8ino29wqQcBydtNk=", NativePlugin.HMACSHA1("key", "The quick brown fox jumps over the lazy dog"));

    [Fact]
    public void Account_pages_are_signed_with_the_time_in_the_players_zone()
    {
        // 17:30 UTC becomes 01:30 on the next day and in the next year, so a player's zone eight
        // hours ahead shows in every part of the date.
        At(1735666200); // 17:30 UTC on the last day of 2024
        var member = ExternSDKManager.GetMemberUrl("0aff", "7", "天 空", "30");
        Assert.Contains("/InfoAuthPageV5?action=6&gamecd=QX&accttype=0&account=7&clientip=", member);
        Assert.Contains("&datetime=2025-01-01+01%3A30%3A00&token=0aff&param1=7&param2=&param3=&param4=%E5%A4%A9+%E7%A9%BA&param5=30&param6=&page=&signature=", member);
        Assert.EndsWith("&channel=&os=&device=", member);
        // The order counts: the member address ends with an empty channel before this call and
        // with Store after it.
        Assert.EndsWith("&page=38181&channel=Store", ExternSDKManager.GetHTMLUrl("0aff", "7", "天 空", "30"));
        Assert.EndsWith("&channel=Store&os=&device=", ExternSDKManager.GetMemberUrl("0aff", "7", "天 空", "30"));
    }
}

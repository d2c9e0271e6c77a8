/*
 * Pins down what a request looks like on the wire and which server address the client accepts. The
 * first test drives a whole call through the scripted server, lets the first answer fail and
 * compares the resend with the first request. The others call the signature and address helpers
 * directly, without any traffic.
 */
namespace Veylorn.Tests;

public class RequestTests : NetTest
{
    [Fact]
    public void A_call_carries_its_parameters_in_order_and_a_resend_only_renews_the_time()
    {
        DataManager.Clock = new StoppedClock(1700000000);
        Script = _ =>
        {
            // The clock moves on seven seconds while the first request is being answered, so the
            // resend has a later time to carry.
            DataManager.Clock = new StoppedClock(1700000007);
            // The server records a request before it asks the script, so the length is 1 for the
            // first call. Its answer has no "res", which brings up the window that offers the
            // resend.
            return Server.Calls.Length > 1 ? """{"res":0}""" : """{"answer":0}""";
        };
        var call = Run(Provider.callAPI("/user/data?half=1&part=0", _ => { }, new() { { "name", "天 a&b" }, { "No", 5 } }, ErrorRetry.Normal));
        WaitUntil(() => Window != "");
        Press(ok: true);
        WaitUntil(() => call.IsDone);

        // Address and form parameters are sorted together by character code, so "No" precedes
        // "cnt". The joined text is then encoded once more, which turns %E5 into %25E5. The count
        // is 1700000000000 milliseconds in hexadecimal: 18bcfe56800. The timestamp is left out, so
        // the resend can keep this value.
        const string nature = "nature=No%3D5%26cnt%3D18bcfe56800%26half%3D1%26name%3D%25E5%25A4%25A9%2Ba%2526b%26part%3D0";
        var (first, second) = (Server.Calls[0], Server.Calls[1]);
        Assert.Equal("/user/data?half=1&part=0&cnt=18bcfe56800&timestamp=1700000000000", first.Path);
        Assert.Equal("/user/data?half=1&part=0&cnt=18bcfe56800&timestamp=1700000007000", second.Path);
        Assert.Equal("name=%E5%A4%A9+a%26b&No=5&" + nature, first.Form);
        Assert.Equal(first.Form, second.Form);
        // The header covers the form, nature included, and the address with its new timestamp, so
        // it has to be made again for each send.
        Assert.Equal($"No=5&cnt=18bcfe56800&half=1&name=%E5%A4%A9+a%26b&{nature}&part=0&timestamp=1700000007000", second.Headers["nat"]);
        Assert.Equal(("POST", "application/x-www-form-urlencoded", "sid=aa", "4.86", "2", "0", "identity"),
            (first.Method, first.Headers["Content-Type"], first.Headers["Cookie"], first.Headers["AppVersion"], first.Headers["Platform"],
                first.Headers["Device"], first.Headers["Accept-Encoding"]));
    }

    /// <summary>
    /// A part without "=" becomes an empty entry and sorts first, and equal names sort by value.
    /// Text after a second "=" is dropped, so x=1=2 gives x=1. The timestamp is left out on
    /// request, and "pass" does not appear at all.
    /// </summary>
    [Theory]
    [InlineData("/a", "", "cnt=1")]
    [InlineData("/a?b&a=1&cnt=5", "", "&a=1&cnt=5")]
    [InlineData("/a?k=2&k=1&K=3", "", "K=3&k=1&k=2")]
    [InlineData("/a?x=1=2&timestamp=9", "f=0", "f=0&x=1")]
    [InlineData("/a?x=1", "pass=secret", "x=1")]
    public void Signatures_sort_by_name_and_value(string address, string form, string signature) =>
        Assert.Equal(signature, WebClient.CreateSignature(address.Contains('?') ? address : address + "?cnt=1", form, withTimeStamp: false));

    [Theory]
    [InlineData("http://127.0.0.1:8080", "http://127.0.0.1:8080")]
    [InlineData("http://localhost", "http://localhost")]
    [InlineData("http://game.example:81/api", "https://game.example:81/api")]
    [InlineData("http://localhost@game.example", "https://localhost@game.example")]
    [InlineData("https://game.example", "https://game.example")]
    [InlineData("ftp://game.example", null)]
    [InlineData("game.example", null)]
    [InlineData("", null)]
    public void Plain_http_stays_on_this_machine(string address, string? used) => Assert.Equal(used, ServerAddress.Secure(address));

    [Fact]
    public void The_address_is_one_line_of_a_file()
    {
        var file = Path.Combine(FileLoader.GetDocumentsPath(), "server.ini");
        Assert.Null(ServerAddress.FromFile(file));
        // The comment line is skipped, the closing slash is dropped and the address passes through
        // the same change to https.
        File.WriteAllText(file, "; where to play\naddress = http://game.example/\n");
        Assert.Equal("https://game.example", ServerAddress.FromFile(file));
        File.WriteAllText(file, "address = game.example");
        // An address that can't be used throws, whereas a file that does not exist gives null.
        Assert.Throws<ArgumentException>(() => ServerAddress.FromFile(file));
    }
}

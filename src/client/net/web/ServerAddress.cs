namespace Veylorn;

/// <summary>Where the game's server is. Only the setting in server.ini leads away from the server inside the game.</summary>
public static class ServerAddress
{
    /// <summary>The line "address = https://…" of the file; none without it.</summary>
    public static string? FromFile(string path)
    {
        if (!File.Exists(path))
            return null;
        var line = File.ReadLines(path).Select(line => line.Split('=', 2)).FirstOrDefault(pair => pair.Length == 2 && pair[0].Trim() == "address");
        if (line is null)
            return null;
        return Secure(line[1].Trim().TrimEnd('/')) ?? throw new ArgumentException($"{path} names \"{line[1].Trim()}\", which is no address of a server; write https://…");
    }

    /// <summary>
    /// The address as it may be used: passwords and sessions travel there, so plain HTTP goes no farther than this machine.
    /// None for what is no web address.
    /// </summary>
    public static string? Secure(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps)
            return null;
        return uri.Scheme == Uri.UriSchemeHttps || uri.IsLoopback ? address : string.Concat("https", address.AsSpan("http".Length));
    }

    public static bool IsThisMachine(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.IsLoopback;
}

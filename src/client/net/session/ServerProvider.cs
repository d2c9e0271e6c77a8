namespace Veylorn;

/// <summary>Talks to the game's server: the session, the calls, the game tables and the downloads. Every operation is a routine.</summary>
public sealed partial class ServerProvider : Component
{
    static string _serverHost = "";
    string _contentsRoot = "";

    /// <summary>The address of the API, and the one setting that decides to whom the client talks.</summary>
    public static string ServerHost
    {
        get => _serverHost;
        set => _serverHost = ServerAddress.Secure(value) ?? throw new ArgumentException($"\"{value}\" is no address of a server");
    }

    /// <summary>Where files are fetched; the login answer tells it.</summary>
    public string strContentsRoot
    {
        get => _contentsRoot;
        private set => _contentsRoot = ServerAddress.Secure(value) ?? "";
    }
}

namespace Veylorn;

public sealed partial class ServerProvider
{
    /// <summary>The address of the API, and the one setting that decides to whom the client talks.</summary>
    public static string ServerHost { get; set; } = "";
}

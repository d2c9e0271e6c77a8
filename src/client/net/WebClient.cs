namespace Veylorn;

/// <summary>One request to the server.</summary>
[Unbuilt("the request")]
public sealed class WebClient
{
    /// <summary>From 0 to 1.</summary>
    public float progress { get; internal set; }
}

namespace Veylorn;

/// <summary>How often a failed request offers a retry. Any other count will do, too.</summary>
public static class ErrorRetry
{
    public const int Infinite = -1;
    /// <summary>No window: the caller gets the failure at once.</summary>
    public const int Never = 0;
    /// <summary>Two times the player can only retry, from then on also give up.</summary>
    public const int Normal = 3;
    public const int Long = 10;
}

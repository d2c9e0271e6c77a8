namespace Veylorn;

/// <summary>When an operation writes an answer's nodes into the stores and reads its own keys.</summary>
public enum DispatchMode
{
    /// <summary>Only when the server was content.</summary>
    WhenOk,
    /// <summary>Whatever the result.</summary>
    Always,
    /// <summary>The operation's own reader runs whatever the result, and calls <see cref="Answer.Dispatch"/> where it wants.</summary>
    ByHand,
}

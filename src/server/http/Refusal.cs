namespace Veylorn.Server;

/// <summary>Ends a request with a result code; nothing that it has changed is kept.</summary>
public sealed class Refusal(Result result) : Exception($"{result}")
{
    public Result Result => result;
}

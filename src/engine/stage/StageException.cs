namespace Veylorn.Engine;

/// <summary>What a script wanted did not happen. The message shows what the player would see.</summary>
public sealed class StageException(string message) : Exception(message);

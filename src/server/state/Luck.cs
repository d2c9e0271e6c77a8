namespace Veylorn.Server;

/// <summary>
/// What requests draw from. With a seed, the third visit to a lottery always gives the same, whatever else was asked and drawn
/// before it.
/// </summary>
sealed class Luck(int? seed)
{
    readonly Dictionary<string, int> _times = [];

    /// <summary>Only within a transaction: there is one of those at a time.</summary>
    public Random For(string path) =>
        seed is { } first ? new(Engine.Rng.SeedOf(path, first + (_times[path] = _times.GetValueOrDefault(path) + 1))) : Random.Shared;
}

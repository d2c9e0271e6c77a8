namespace Veylorn.Engine;

/// <summary>A recorded movement: values over time for the nodes of a subtree, and methods to call on the way.</summary>
public sealed class Clip(string name, float length)
{
    public string Name { get; } = name;

    /// <summary>Seconds at speed 1.</summary>
    public float Length { get; } = length;
    public ClipWrap Wrap { get; init; }
    public IReadOnlyList<ClipTrack> Tracks { get; init; } = [];

    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>The same the other way round: what nodes named "r_…" did, those named "l_…" do, and left is right.</summary>
    public Clip Mirrored(string name) => new(name, Length) { Wrap = Wrap, Events = Events, Tracks = [.. Tracks.Select(static track => track.Mirrored())] };
}

/// <summary>What follows a clip's end. Hold stays at the last moment and counts as playing.</summary>
public enum ClipWrap { Once, Loop, PingPong, Hold }

/// <summary>Calls a method by name on the player's object, with one text, number or nothing.</summary>
public sealed record ClipEvent(float Time, string Method, object? Argument = null);

using System.Net;

namespace Veylorn.Server;

public sealed record GameServerOptions
{
    /// <summary>Who can reach the server; only this machine unless told otherwise.</summary>
    public IPAddress Address { get; init; } = IPAddress.Loopback;

    /// <summary>0 takes any free port.</summary>
    public int Port { get; init; }

    /// <summary>Where the players are kept.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The world to play in; the sample world unless told otherwise.</summary>
    public string WorldFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "world");

    /// <summary>Where drawn pictures are kept; several servers of one world may share it. By default a folder beside the players.</summary>
    public string? BundleFolder { get; init; }

    public IBundleSource? Bundles { get; init; }

    /// <summary>To list the bundles' hashes the server must draw them all first. A script, whose client compares none, does without.</summary>
    public bool ListsHashes { get; init; } = true;

    /// <summary>Hands out what would cost money, for nothing. Only for a game that runs its own server.</summary>
    public bool HasPracticeStore { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>With one, every draw comes out the same each time.</summary>
    public int? Seed { get; init; }

    /// <summary>A device that begins as one of the world's prepared accounts, unless it has a player already.</summary>
    public (string Device, string Account)? Prepare { get; init; }
}

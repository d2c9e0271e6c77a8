namespace Veylorn.Server;

/// <summary>Makes the files that the client downloads. Members may be called from any thread.</summary>
public interface IBundleSource
{
    /// <summary>Another version means that some file has other bytes.</summary>
    string Version { get; }

    /// <summary>
    /// Every file by its path under the contents root: bundles as "Bdl21_And/folder/name.bdl",
    /// single pictures as "Resource/Card/name.scr". What is needed first comes first.
    /// </summary>
    IReadOnlyCollection<string> Files { get; }

    /// <summary>The bytes of one of <see cref="Files"/>, the same each time. What takes long to make is the source's to keep.</summary>
    byte[] Make(string path);
}

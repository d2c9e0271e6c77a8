namespace Veylorn;

/// <summary>How far a scan of the downloaded files has come. The screen reads it while a worker scans.</summary>
public sealed class FileScan
{
    /// <summary>The screen sets it to end the scan early.</summary>
    public volatile bool IsStopped;
    public volatile int Index, Max;
    long _totalSize;

    /// <summary>The bytes to download.</summary>
    public long TotalSize => Interlocked.Read(ref _totalSize);

    public void Skip() => Interlocked.Decrement(ref Max);

    public void AddSize(int bytes) => Interlocked.Add(ref _totalSize, bytes);
}

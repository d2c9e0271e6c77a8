using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Veylorn;

/// <summary>A computer with a desktop. Notices reach the player while the game runs, minimised or not.</summary>
sealed partial class DesktopPlatform : IPlatform
{
    const uint Continuous = 0x80000000, DisplayRequired = 2;

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    readonly ConcurrentDictionary<int, Timer> _notices = [];
    double _askedAt = double.NegativeInfinity;
    bool _isOnline;

    /// <summary>Asked every frame by every request, so it looks once a second.</summary>
    public bool IsOnline
    {
        get
        {
            if (Time.RealNow < _askedAt || Time.RealNow > _askedAt + 1)
                (_askedAt, _isOnline) = (Time.RealNow, NetworkInterface.GetIsNetworkAvailable());
            return _isOnline;
        }
    }

    public void KeepAwake(bool awake)
    {
        if (OperatingSystem.IsWindows())
            SetThreadExecutionState(Continuous | (awake ? DisplayRequired : 0));
    }

    [LibraryImport("kernel32")]
    private static partial uint SetThreadExecutionState(uint flags);

    public Task<bool> OpenInBrowser(Uri page) => Task.Run(() =>
    {
        try
        {
            using var opener = Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true });
            // On Linux a script looks for the browser. It fails at once, or stays for as long as some browsers are open.
            return !OperatingSystem.IsLinux() || opener is null || !opener.WaitForExit(Patience) || opener.ExitCode == 0;
        }
        catch (Win32Exception)
        {
            return false;
        }
    });

    public void Notify(int id, string title, string text, TimeSpan delay)
    {
        CancelNotice(id);
        // Nobody plays for longer than a timer runs.
        if (OperatingSystem.IsLinux() && delay.TotalDays is > 0 and < 40)
            _notices[id] = new(_ => Start(new("notify-send", ["--", title, text])), null, delay, Timeout.InfiniteTimeSpan);
    }

    public void CancelNotice(int id)
    {
        if (_notices.TryRemove(id, out var timer))
            timer.Dispose();
    }

    static void Start(ProcessStartInfo program)
    {
        try
        {
            Process.Start(program)?.Dispose();
        }
        catch (Win32Exception e)
        {
            Log.ErrorOnce($"{program.FileName} can't be opened here: {e.Message}");
        }
    }
}

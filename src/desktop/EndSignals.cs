using System.Runtime.InteropServices;

namespace Veylorn.Desktop;

/// <summary>
/// Whoever ends the game from outside, by Ctrl+C, with its terminal or when the system shuts down, closes its window: so the settings are
/// saved. A minimised window doesn't hear of it, but has saved them; there the signal ends the process after a while.
/// </summary>
sealed class EndSignals(Action close) : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    readonly PosixSignalRegistration[] _signals = Array.ConvertAll([PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP], signal => PosixSignalRegistration.Create(signal, _ =>
    {
        close();
        Thread.Sleep(Patience);
    }));

    public void Dispose() => Array.ForEach(_signals, static signal => signal.Dispose());
}

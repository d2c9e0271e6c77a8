using System.Diagnostics.Metrics;

namespace Veylorn.Tests;

/// <summary>The requests of this process, so that the game's clock need not run away from a busy machine.</summary>
sealed class HttpTraffic : IDisposable
{
    readonly MeterListener _listener = new();
    int _open, _begun;

    public HttpTraffic()
    {
        _listener.InstrumentPublished = static (instrument, listener) =>
        {
            if (instrument.Name == "http.client.active_requests")
                listener.EnableMeasurementEvents(instrument);
        };
        _listener.SetMeasurementEventCallback<long>((_, change, _, _) =>
        {
            Interlocked.Add(ref _open, (int)change);
            if (change > 0)
                Interlocked.Increment(ref _begun);
        });
        _listener.Start();
    }

    /// <summary>Requests that wait for the head of an answer.</summary>
    public int Open => Volatile.Read(ref _open);
    public int Begun => Volatile.Read(ref _begun);

    /// <summary>A request gives up after thirty seconds of the game's, which may be a blink: from now on the game waits for each answer.</summary>
    public void HoldGame() => World.Input += () => SpinWait.SpinUntil(() => Open <= 0, TimeSpan.FromMinutes(1));

    public void Dispose() => _listener.Dispose();
}

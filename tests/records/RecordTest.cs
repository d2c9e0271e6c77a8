namespace Veylorn.Tests;

/// <summary>Gives a test empty stores and notes what the game logs as an error.</summary>
public abstract class RecordTest : IDisposable
{
    protected readonly List<string> Errors = [];

    protected RecordTest()
    {
        DataManager.Reset();
        LocalSettings.Open(null);
        Log.Written += Note;
    }

    public virtual void Dispose()
    {
        Log.Written -= Note;
        DataManager.Clock = TimeProvider.System;
        DataManager.Reset();
    }

    void Note(string message, string detail) => Errors.Add(message);

    /// <summary>Stops the clock at that server time.</summary>
    protected static void At(int serverTime) => DataManager.Clock = new StoppedClock(serverTime);

    protected static Dictionary<string, object?> Table(string json) =>
        Assert.IsType<Dictionary<string, object?>>(Json.Deserialize(json));
}

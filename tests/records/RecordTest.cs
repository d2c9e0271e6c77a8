namespace Veylorn.Tests;

/// <summary>Gives a test empty stores and notes what the game logs as an error.</summary>
public abstract class RecordTest : IDisposable
{
    protected readonly List<string> Errors = [];

    protected RecordTest()
    {
        DataManager.Reset();
        Log.Written += Note;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        DataManager.Reset();
    }

    void Note(string message, string detail) => Errors.Add(message);

    protected static Dictionary<string, object?> Table(string json) =>
        Assert.IsType<Dictionary<string, object?>>(Json.Deserialize(json));
}

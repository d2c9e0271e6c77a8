namespace Veylorn.Tests;

/// <summary>Empty stores and a stage to open the shared windows on.</summary>
public abstract class WindowTest : MasterTables
{
    protected readonly Stage Stage = Stage.Open();

    // A window that another test left open would keep the back key from these.
    protected WindowTest() => SequenceManager.Reset();

    public override void Dispose()
    {
        base.Dispose();
        Stage.Dispose();
    }

    protected T Make<T>(string path) where T : Component => Resources.Instantiate<T>("2D/Prefab/" + path, Stage.Root)!;
}

/*
 * Opens a stage for each test and resets the game's static state before and after it, so that no
 * test sees what another left behind.
 */
namespace Veylorn.Tests;

/// <summary>The game between its start and its scenes; those of the given names are empty.</summary>
public abstract class ShellTest : IDisposable
{
    /// <summary>
    /// Read before the constructor replaces the builder: names that aren't to be empty still go to
    /// it, and Dispose puts it back.
    /// </summary>
    readonly Func<string, SceneObject?> _scenes = Scenes.Builder;

    protected readonly Stage Stage = Stage.Open();

    protected ShellTest(params string[] emptyScenes)
    {
        DataManager.Reset();
        SequenceManager.Reset();
        LocalSettings.Open(null);
        Scenes.Builder = name => emptyScenes.Contains(name) ? SceneObject.Detached(name) : _scenes(name);
        SequenceManager.CreateLoadingTransition();
    }

    public virtual void Dispose()
    {
        Stage.Dispose();
        Scenes.Builder = _scenes;
        DataManager.Reset();
        SequenceManager.Reset();
        LocalSettings.Open(null);
    }

    protected void WaitForScene(string name) => Stage.WaitUntil(() => Scenes.Current == name && SequenceManager.IsTransitionStateNone(), what: $"the scene {name}");
}

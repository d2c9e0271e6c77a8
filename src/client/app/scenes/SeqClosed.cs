namespace Veylorn;

/// <summary>Stands in for a scene that has a door already: it says so, and leads back to the map.</summary>
[Unbuilt("the scenes that it stands in for")]
public sealed class SeqClosed : Component
{
    static readonly string[] Owed = [];

    [Ui] SceneObject _root;

    public static SceneObject? BuildScene(string name) => Templates.Scene(Owed.Contains(name) && !Templates.Exists("scenes/" + name) ? "Closed" : name);

    protected override void OnStart()
    {
        Log.Unbuilt();
        SequenceManager.FinishTransition();
        PanelCommonDialog.Ask(_root, "這裡還在準備中。", _ => StartRoutine(GoBack()));
    }

    static IEnumerator GoBack()
    {
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        SequenceManager.ChangeSequence("Map");
    }
}

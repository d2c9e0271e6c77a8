namespace Veylorn;

[Unbuilt("the targets on the screen and what the lesson waits for")]
public sealed partial class SeqComposeTutorial : TutorialGuide
{

    public override void StartTutorial() => Log.Unbuilt();
    protected override Spot? Locate(string keyword) => null;
    protected override void SequenceCommand(string command) { }
    protected override bool IsMet(string hold) => true;
    protected override void OnDramaEnd() { }
}

namespace Veylorn;

[Unbuilt("the targets on the screen and what the lesson waits for")]
public sealed partial class SeqMapTutorial : TutorialGuide
{
    public static bool _showQuestList = true;
    public void EnableCurrentCollider(bool setPointer) => Log.Unbuilt();
    public override void StartTutorial() => Log.Unbuilt();
    protected override Spot? Locate(string keyword) => null;
    protected override void SequenceCommand(string command) { }
    protected override bool IsMet(string hold) => true;
    protected override void OnDramaEnd() { }
}

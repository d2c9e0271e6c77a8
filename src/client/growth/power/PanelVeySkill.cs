namespace Veylorn;

/// <summary>The scene "VeySkill": it shows that the party's special power has risen, and goes back to the map.</summary>
public sealed class PanelVeySkill : Component
{
    [Ui] PanelVeySkillCompose _panelVeySkillCompose;

    protected override void OnStart()
    {
        _panelVeySkillCompose.Initialize(() => SequenceManager.ChangeSequence("Map"));
        SequenceManager.FinishTransition();
    }
}

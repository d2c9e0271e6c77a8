namespace Veylorn;

/// <summary>What a node promises: a treasure on top, and below it a tavern and a crossing in turns.</summary>
public sealed class StoryChartRewardIcon : Component
{
    const float TurnSeconds = 1.5f;

    [Ui] SceneObject _pub, _treasure, _destiny;

    public void Initialize(bool pub, bool treasure, bool destiny) =>
        (_pub.Active, _treasure.Active, _destiny.Active, Enabled) = (pub && !destiny, treasure, destiny, pub && destiny);

    protected override void OnFrame() => _pub.Active = !(_destiny.Active = Time.RealNow / TurnSeconds % 2 < 1);
}

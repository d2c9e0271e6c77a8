namespace Veylorn;

/// <summary>A band across the screen that names the hero who has come to a crossing.</summary>
public sealed class PanelClossDestinyArrive : Component
{
    [Ui] Label _labelName;
    [Ui] ClipPlayer _animation;

    public void Initialize(int heroType) => _labelName.Text = daQuest.GetHeroName(heroType) + "的命運開始流轉…";
    public bool IsFinished() => !_animation.IsPlaying();
}

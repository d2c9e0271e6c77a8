namespace Veylorn;

/// <summary>The scene that announces the hero's own story, and then leads home.</summary>
public sealed class SeqHeroStoryOpen : Component
{
    [Ui] PanelHeroGaugeMax _panelMaxEffect;

    protected override void OnStart() => StartRoutine(Run());

    IEnumerator Run()
    {
        PanelHeroSystem.OpenState = PanelHeroSystem.HeroSystemOpenState.HeroQuestOpen;
        yield return _panelMaxEffect.StartEffect();
        PanelV3Map.GoHome(TransitionType.FadeWait);
    }
}

namespace Veylorn;

/// <summary>A page of every character there is, with the marks of their own stories. It keeps its list and filter while the book is open.</summary>
public abstract class CharacterPage : PanelScenarioBase
{
    [Ui] protected PanelArcanaScenarioFilter _arcanaFilter;
    [Ui] protected PanelArcanaScenarioList _arcanaList;
    [Ui] protected Label _txtCardNum;

    public override void SetScenarioPage()
    {
        _panelScenario.SetCategory(PanelScenario.ScenarioType.Character);
        _panelScenario.SetPageType(true);
    }

    public override bool Back() => true;
    public override bool IsShowOthers() => _arcanaFilter.IsShowDrumRolls;

    protected void OnTap_HomeFilterButton() => Tap(_arcanaFilter.BringFilterPanel);
    protected void OnTapLayout() => Tap(_panelScenario.SwitchCharacterPage);

    protected static void Tap(Action act)
    {
        if (PanelCommonEdgeStaticHolder.IsDispWindow())
            return;
        Sfx.Play("SE_TOUCH");
        act();
    }
}

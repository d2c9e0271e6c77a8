namespace Veylorn;

/// <summary>Offers the royal plan. Its answer says whether the player goes to the shop.</summary>
public sealed class SuggestPlanDialog : DecisionDialog
{
    const string _requestTextureName = "Teacher_RoyalPlan01";

    [Ui] Picture _image;

    PanelWebDialog? _webDialog;

    public override void Initialize(SceneObject? owner)
    {
        base.Initialize(owner);
        _image.LoadTextureFromBundle("DramaItem", _requestTextureName, Object);
    }

    protected override void Close()
    {
        if (!_webDialog)
            Decide(false, "SE_CANCEL");
    }

    void OnTapShop() => Decide(true, "SE_FIX");

    void OnTapHelp()
    {
        if (!_webDialog)
            _webDialog = this.OpenHelp(daNavigation.RoyalPlanHelpUrl);
    }
}

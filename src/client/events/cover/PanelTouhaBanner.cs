namespace Veylorn;

/// <summary>The banner of the cover event, which leads to its area.</summary>
public sealed class PanelTouhaBanner : Component
{
    [Ui] HomeBannerBase _homeBannerBase;
    [Ui] SceneObject _nullTitle, _nullPrologue;
    [Ui] Label _labelName;
    [Ui] Button _button;

    /// <param name="isTouha">It stands within the event's own panel, and leads nowhere.</param>
    public void Initialize(bool isTouha)
    {
        _homeBannerBase.Initialize(HomeBannerBase.BannerType.Touha);
        (_labelName.Text, _button.IsEnabled) = (CoverTexts.Name("踏破型活動"), !isTouha);
    }

    protected override void OnFrame() => _nullTitle.Active = !(_nullPrologue.Active = DataManager.gameinfo.cover?.isPrologue() == true);

    void OnTouch()
    {
        Sfx.Play("SE_FIX");
        CoverEventGate.GoToArea();
    }
}

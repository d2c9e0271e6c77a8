namespace Veylorn;

/// <summary>A tab of the quick info.</summary>
public sealed class PlayerInfoToggleTab : Component
{
    [Ui] SceneObject _nullSelected;
    [Ui] PanelNumCrc _badge;

    Action<PanelV3QuickInfo.PanelType>? _callback;

    /// <summary>The tabs share one template, and name their page in their tag.</summary>
    public PanelV3QuickInfo.PanelType PanelType => Enum.Parse<PanelV3QuickInfo.PanelType>(Object.Tag);

    public void Initialize(Action<PanelV3QuickInfo.PanelType> callback) => _callback = callback;
    public void SetSelected(bool selected) => _nullSelected.Active = selected;
    public void SetBadge(int count) => _badge.ShowCount(count);

    void OnTap() => _callback?.Invoke(PanelType);
}

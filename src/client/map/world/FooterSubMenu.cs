namespace Veylorn;

/// <summary>The small menu that unfolds above a button of the footer.</summary>
public sealed class FooterSubMenu : Component
{
    [Ui] FooterSubMenuItem[] _items;

    public IReadOnlyList<FooterSubMenuItem> Items => _items;

    /// <param name="owner">Hears which entry was tapped.</param>
    public void Initialize(SceneObject owner)
    {
        foreach (var item in _items)
        {
            item.Initialize(owner, SceneSwitchButton.LabelColorType.MapSubMenu);
            item.SetEventPopActive(false);
        }
    }

    public void SetButtonEnable(bool enable) => Array.ForEach(_items, item => item.SetEnable(enable));
}

namespace Veylorn;

/// <summary>The level of the party's special skill; a tap tells more.</summary>
public sealed class TowerVeySkillLv : Component
{
    [Ui] Label _lvLabel;

    Action? _tapCallback;

    public void Initialize(Action tapCallback, int lv) => (_tapCallback, _lvLabel.Text) = (tapCallback, $"{lv}");

    void OnTap() => _tapCallback?.Invoke();
}

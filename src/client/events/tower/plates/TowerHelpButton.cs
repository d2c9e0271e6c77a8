namespace Veylorn;

/// <summary>Opens the hints. It wears a mark from the beginning of a season until it is tapped.</summary>
public sealed class TowerHelpButton : Component
{
    [Ui] SceneObject _nullNewIcon;

    Action? _callback;

    public void Initialize(Action callback) => (_callback, _nullNewIcon.Active) = (callback, LocalSettings.GetInt(daTower.PlayerPrefNewTowerHelp) == 1);

    void OnTap()
    {
        _nullNewIcon.Active = false;
        LocalSettings.Set(daTower.PlayerPrefNewTowerHelp, 0);
        LocalSettings.Save();
        _callback?.Invoke();
    }
}

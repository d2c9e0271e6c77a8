namespace Veylorn;

/// <summary>The kaleidoscope that opens the help; it glows red during a special anomaly.</summary>
public sealed class UniverseQuestHowToPlayButton : Component
{
    [Ui] Sprite _gaugeEffect;

    Action? _callback;

    public void Initialize(Action? callback) => _callback = callback;

    public void SetAreaMode(UniverseQuestData.AreaMode areaMode) => _gaugeEffect.Color = areaMode == UniverseQuestData.AreaMode.Universe ? Color.White : new(1, 0, 0);

    void OnTapButton() => _callback?.Invoke();
}

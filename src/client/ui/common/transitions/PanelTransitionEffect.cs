namespace Veylorn;

/// <summary>
/// A picture that covers the screen while the scene behind it changes. Its template's movements lead to the covered
/// screen; played backwards, they uncover it, and the panel destroys itself.
/// </summary>
public sealed class PanelTransitionEffect : Component
{
    public enum EffectMode { Clock, Tower, Cloud, Kaleidoscope, UniverseQuestEnter, UniverseQuestExit, XwrUniverseQuestChange, XwrUniverseQuestExit }

    EffectMode _mode;
    Tween[] _movements = [];
    bool _destroy;

    public EffectMode Mode { get => _mode; set => _mode = value; }

    public void StartTransition()
    {
        if (_mode is EffectMode.UniverseQuestExit or EffectMode.XwrUniverseQuestChange or EffectMode.XwrUniverseQuestExit)
            SoundManager.GetSePlayer().PlaySE("SE_UNIVERSE_LIGHTOUT");
        _movements = [.. Object.GetAllBelow<Tween>().Where(static t => t.Loop == TweenLoop.Once)];
        foreach (var movement in _movements)
            movement.PlayForward();
    }

    /// <summary>The screen is covered.</summary>
    public bool IsIdle() => !Array.Exists(_movements, static m => m.Enabled);

    public void Finish()
    {
        _destroy = true;
        foreach (var movement in _movements)
            movement.PlayReverse();
    }

    protected override void OnFrame()
    {
        if (_destroy && IsIdle())
            Object.Destroy();
    }
}

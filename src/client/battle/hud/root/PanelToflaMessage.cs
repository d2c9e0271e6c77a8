namespace Veylorn;

/// <summary>The mascot's speech bubble.</summary>
public sealed class PanelToflaMessage : Component
{
    [Ui] Label _massage;
    [Ui] Picture _texture;
    [Ui] ClipPlayer _animatin;

    string? _seName;
    float _delayCount;

    /// <param name="speaker">None leaves the picture as it is.</param>
    public void Say(string text, Texture? speaker)
    {
        (_massage.Text, _texture.Texture, Object.Active) = (text, speaker ?? _texture.Texture, true);
        _animatin.Restart(_animatin.Default);
    }

    public void SetDelaySE(string cue, float delay) => (_seName, _delayCount) = (cue, delay);

    protected override void OnFrame()
    {
        if (_seName is not null && (_delayCount -= Time.Delta) <= 0)
        {
            Hud.Play(_seName);
            _seName = null;
        }
        Object.Active = _animatin.IsPlaying();
    }
}

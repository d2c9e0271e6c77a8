/*
 * Shows a line of text with its speaker for as long as the bubble's clip plays. SetDelaySE arms
 * one cue, which OnFrame counts down apart from the clip.
 */
namespace Veylorn;

/// <summary>The mascot's speech bubble.</summary>
public sealed class PanelToflaMessage : Component
{
    [Ui] Label _massage;
    [Ui] Picture _texture;
    [Ui] Sprite _usualSpeaker;
    [Ui] ClipPlayer _animatin;

    string? _seName;
    float _delayCount;

    /// <param name="speaker">None for its usual form.</param>
    public void Say(string text, Texture? speaker)
    {
        (_massage.Text, _texture.Texture, _usualSpeaker.Enabled, Object.Active) = (text, speaker, speaker is null, true);
        _animatin.Restart(_animatin.Default);
    }

    public void SetDelaySE(string cue, float delay) => (_seName, _delayCount) = (cue, delay);

    protected override void OnFrame()
    {
        if (_seName is not null)
        {
            // A delay of zero or less sounds on the next frame. Clearing the name keeps the cue
            // from sounding again.
            _delayCount -= Time.Delta;
            if (_delayCount <= 0)
            {
                Sfx.Play(_seName);
                _seName = null;
            }
        }
        Object.Active = _animatin.IsPlaying();
    }
}

using System.Numerics;

namespace Veylorn;

/// <summary>The opening in nine sections, each with its voice. A tap leads to the next one.</summary>
public sealed class PanelIntroEvent : Component
{
    const string Clip = "Tutorial_A1_01", _fileName = "VOICE_Tutorial_OP_";
    const float ShortestSection = 1;

    /// <summary>Where each section begins, in seconds of the clip.</summary>
    static readonly float[] _timeline = [2, 6, 14.5f, 20, 25.5f, 32.5f, 40, 45.5f, 50.5f];

    public static readonly string[] Voices = [.. Enumerable.Range(1, _timeline.Length).Select(number => _fileName + number)];

    [Ui] ClipPlayer _animation;

    int _curTimeIdx = -1;

    ClipState State => _animation[Clip]!;
    bool HasNext => _curTimeIdx + 1 < _timeline.Length;

    public bool IsOver() => !_animation.IsPlaying();

    protected override void OnFrame()
    {
        if (!HasNext || State.Time < _timeline[_curTimeIdx + 1])
            return;
        if (_curTimeIdx >= 0)
            SoundManager.GetSePlayer().Stop(Voices[_curTimeIdx]);
        SoundManager.GetSePlayer().PlayVoice(Voices[++_curTimeIdx], Vector3.Zero, 1);
    }

    void OnTap()
    {
        if (_curTimeIdx >= 0 && HasNext && State.Time - _timeline[_curTimeIdx] >= ShortestSection)
            State.Time = _timeline[_curTimeIdx + 1];
    }
}

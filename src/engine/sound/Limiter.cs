namespace Veylorn.Engine;

/// <summary>Turns everything down for a moment when many sounds at once would break off at the top. It knows each peak before it is heard.</summary>
public sealed class Limiter
{
    public const float Top = 0.94f;
    /// <summary>Moments between the input and the output: a millisecond and a half.</summary>
    public const int Ahead = 64;
    /// <summary>The share of the way back in each moment: it takes a fifth of a second.</summary>
    const float Rise = 2.5f / (0.2f * Speakers.Rate);

    readonly float[] _soon = new float[Ahead * 2];
    int _at, _rest;
    float _gain = 1, _wanted = 1, _fall;

    /// <param name="sound">Left and right by turns.</param>
    public void Pass(Span<float> sound)
    {
        for (var i = 0; i + 1 < sound.Length; i += 2)
        {
            Follow(Math.Max(MathF.Abs(sound[i]), MathF.Abs(sound[i + 1])));
            (sound[i], _soon[_at]) = (_soon[_at] * _gain, sound[i]);
            (sound[i + 1], _soon[_at + 1]) = (_soon[_at + 1] * _gain, sound[i + 1]);
            _at = (_at + 2) % _soon.Length;
        }
    }

    void Follow(float peak)
    {
        if (peak * _wanted > Top)
        {
            (_wanted, _rest) = (Top / peak, Ahead);
            _fall = Math.Max(_fall, (_gain - _wanted) / Ahead);
        }
        else if (_rest > 0)
            _rest--;

        if (_gain > _wanted)
            _gain = Math.Max(_wanted, _gain - _fall);
        else if (_rest == 0)
            (_gain, _wanted, _fall) = (_wanted + (1 - _wanted) * Rise, _wanted + (1 - _wanted) * Rise, 0);
    }
}

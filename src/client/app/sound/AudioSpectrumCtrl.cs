namespace Veylorn;

/// <summary>Bars that dance to what is heard.</summary>
public sealed class AudioSpectrumCtrl : Component
{
    const int _spNum = 128, _dispNum = 12;

    [Ui] Picture[] _spectrumUI;

    readonly float[] _spectramData = new float[_spNum];

    protected override void OnFrame()
    {
        Speakers.GetSpectrum(_spectramData);
        Span<float> bars = stackalloc float[_dispNum];
        for (var i = 0; i < _spNum; i++)
            bars[Math.Min(i / 10, _dispNum - 1)] += _spectramData[i];
        // Few bars show the upper end.
        var first = _dispNum - _spectrumUI.Length;
        for (var i = 0; i < _spectrumUI.Length; i++)
            _spectrumUI[i].Object.LocalScale = new(1, Height(first + i, bars[first + i]), 1);
    }

    /// <summary>High sounds are weak, so they count for more.</summary>
    static float Height(int bar, float strength)
    {
        const int full = 7, band = Speakers.Rate / _dispNum;
        return MathF.Max(0.1f, full * MathF.Sqrt(MathF.Min((bar + 1) * band / 300f * strength, full) / full));
    }
}

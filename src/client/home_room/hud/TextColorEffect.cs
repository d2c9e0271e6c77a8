/*
 * Rebuilds the label in each frame with a colour code before every letter, so that a crest of
 * _strChangeColor travels through _message.
 */
using System.Text;

namespace Veylorn;

/// <summary>Sends a wave of colour through the letters of a label.</summary>
public sealed class TextColorEffect : Component
{
    public enum AnimType : byte { Liner, Sin, Revliner }

    [Ui] Label _labelName;

    readonly StringBuilder _strBuild = new();
    AnimType _animType;
    float _loadAnimTime = 4.5f, _typeRate = 2, _animTime;

    /// <summary>How many degrees of the wave lie over the whole text.</summary>
    float _colorCycle = 360;
    Color _strNormalColor = Color.White, _strChangeColor = new(0.4f, 0.4f, 0.4f);
    string _message = "房間移動中…";

    protected override void OnEnable() => _animTime = 0;

    protected override void OnFrame()
    {
        // The place in the cycle, from 0 up to 1: after 5.4 seconds of a 4.5 second cycle it is
        // 0.2, and a rate of 2 puts the Liner crest at 0.4.
        var share = (_animTime += Time.Delta) / _loadAnimTime % 1;
        var crest = _animType switch
        {
            AnimType.Sin => MathF.Sin(share * _typeRate * MathF.Tau) * 0.5f + 0.5f,
            AnimType.Revliner => (1 - share) * _typeRate,
            _ => share * _typeRate,
        } % 1;
        _strBuild.Clear();
        for (var i = 0; i < _message.Length; i++)
        {
            // The cosine peaks at the crest. Over 360 degrees with the crest at 0.5, letter 3 of 6
            // gets 1, the full change colour, and letter 0 gets 0.
            var height = MathF.Cos(float.DegreesToRadians((crest - (float)i / _message.Length) * _colorCycle)) * 0.5f + 0.5f;
            var color = Color.Lerp(_strNormalColor, _strChangeColor, height);
            _strBuild.Append($"[{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}]{_message[i]}");
        }
        _labelName.Text = _strBuild.ToString();
    }
}

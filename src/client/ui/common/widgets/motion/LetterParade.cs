using System.Numerics;

namespace Veylorn;

/// <summary>Spells a word letter by letter: each one pops up, and then a wave goes through them. Clips say the word.</summary>
public sealed class LetterParade : Component
{
    const float Interval = 0.045f, PopSeconds = 0.34f, WaveSeconds = 0.42f, WaveHeight = 26;

    static readonly Curve Pop = Curve.Parse("0:0 0.55:1.35 0.8:0.92 1:1"), Hop = Curve.Parse("0:0 0.4:1 1:0");

    /// <summary>How each letter looks.</summary>
    [Ui] Label _letter;

    public void Spell(string word)
    {
        foreach (var old in Object.GetAllBelow<Label>())
            if (old != _letter)
                old.Object.DestroyNow();
        _letter.Object.Active = false;
        Label[] letters = [.. word.Select(Make)];
        var x = -letters.Sum(WidthOf) / 2;
        for (var i = 0; i < letters.Length; i++)
        {
            var (at, width) = (letters[i].Object, WidthOf(letters[i]));
            at.LocalPosition = new(x + width / 2, 0, 0);
            x += width;
            at.Grow(Vector3.Zero, PopSeconds, i * Interval, Pop);
            at.Move(at.LocalPosition, at.LocalPosition + new Vector3(0, WaveHeight, 0), WaveSeconds, PopSeconds + (letters.Length + i) * Interval, Hop);
        }
    }

    Label Make(char letter)
    {
        var label = _letter.Object.Clone(Object).Get<Label>()!;
        label.Text = $"{letter}";
        label.Object.Active = true;
        return label;
    }

    // A blank has no letter to measure.
    float WidthOf(Label letter) => letter.Text == " " ? _letter.FontSize * 0.3f : letter.Width - letter.EffectWidth;
}

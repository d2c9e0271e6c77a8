using System.Numerics;

namespace Veylorn;

/// <summary>What a resident says. The balloon fits its words, and stays on the screen, below the buttons at its top, as long as its tail can reach the speaker.</summary>
public sealed class HeadquartersCharaBalloon : Headquarters2DBase
{
    const int MarginX = 22, MarginY = 14, Corner = 30;

    /// <summary>What is longer breaks into two lines of about the same length: a broad balloon lies over the neighbours.</summary>
    const int LongestLine = 200;

    /// <summary>Where the speaker stands below the balloon: 0 in the middle, -1 at its right end, 1 at its left one.</summary>
    static readonly float[] Sides = [0, -0.5f, 0.5f, -1, 1];

    [Ui] Label _text;
    [Ui] Sprite _base;

    float _side;

    public void Init(string text)
    {
        _text.Text = text;
        if (_text.Width > LongestLine && !text.Contains('\n'))
            _text.MaxWidth = Math.Min(_text.MaxWidth, _text.Width / 2 + _text.FontSize);
        _base.SetSize(_text.Width + 2 * MarginX, _text.Height + 2 * MarginY);
        _text.Object.LocalY = _base.Height / 2;
    }

    /// <summary>Lies over as few of the others' faces as it can.</summary>
    public void GiveWay(Vector3 speaker, List<(Vector3 Top, Vector3 Chin)> heads)
    {
        _side = Sides.MinBy(side => heads.Count(head => Hides(head.Top, head.Chin, side)));
        PointAt(speaker);

        bool Hides(Vector3 top, Vector3 chin, float side)
        {
            var (foot, half) = (FootFor(speaker).Y + _base.Object.LocalY, (top.Y - chin.Y) / 2);
            return chin.Y < foot + _base.Height && top.Y > foot && MathF.Abs(speaker.X + Aside(speaker, side) - top.X) < _base.Width / 2 + half;
        }
    }

    public void PointAt(Vector3 speaker) => (Object.LocalPosition, _base.Object.LocalX) = (FootFor(speaker), Aside(speaker, _side));

    Vector3 FootFor(Vector3 speaker) => BelowButtons(speaker, _base.Width, _base.Object.LocalY + _base.Height);

    /// <summary>How far its middle is from the speaker's.</summary>
    float Aside(Vector3 speaker, float side)
    {
        var (half, play) = (_base.Width / 2, Math.Max(0, _base.Width / 2 - Corner));
        var (left, right) = (half - UiRoot.Current!.Size.X / 2, RightEnd - half);
        return Math.Clamp(Math.Clamp(speaker.X + side * play, left, right) - speaker.X, -play, play);
    }
}

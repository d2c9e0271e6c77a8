using System.Numerics;

namespace Veylorn;

/// <summary>What a resident says. The balloon fits its words, and stays on the screen, below the buttons at its top, as long as its tail can reach the speaker.</summary>
public sealed class HeadquartersCharaBalloon : Headquarters2DBase
{
    const int MarginX = 22, MarginY = 14, Corner = 30;

    /// <summary>A longer one may be broken into two of about the same length.</summary>
    const int LongestLine = 200;

    /// <summary>Of its sides in a second.</summary>
    const float GlideSpeed = 4;

    /// <summary>Where the speaker stands below the balloon: 0 in the middle, -1 at its right end, 1 at its left one.</summary>
    static readonly float[] Sides = [0, -0.5f, 0.5f, -1, 1];

    [Ui] Label _text;
    [Ui] Sprite _base;

    float _side, _goal;
    int _hidden;

    public void Init(string text)
    {
        _text.Text = text;
        FitWords();
    }

    /// <param name="heads">Everybody else's: it hides as few as it can.</param>
    public void PointAt(Vector3 speaker, List<(Vector3 Top, Vector3 Chin)> heads)
    {
        var hidden = GiveWay(speaker, heads);
        if (hidden > _hidden && _text.Width > LongestLine && !_text.Text.Contains('\n'))
            hidden = BreakLine(speaker, heads, hidden);
        _hidden = hidden;
        _side += Math.Clamp(_goal - _side, -GlideSpeed * Time.Delta, GlideSpeed * Time.Delta);
        (Object.LocalPosition, _base.Object.LocalX) = (FootFor(speaker), Aside(speaker, _side));
    }

    /// <returns>How many it hides now: the line stays whole if that helps nobody.</returns>
    int BreakLine(Vector3 speaker, List<(Vector3 Top, Vector3 Chin)> heads, int hidden)
    {
        var room = _text.MaxWidth;
        _text.MaxWidth = _text.Width / 2 + _text.FontSize;
        FitWords();
        if (GiveWay(speaker, heads) is var fewer && fewer < hidden)
            return fewer;
        _text.MaxWidth = room;
        FitWords();
        return hidden;
    }

    void FitWords()
    {
        _base.SetSize(_text.Width + 2 * MarginX, _text.Height + 2 * MarginY);
        _text.Object.LocalY = _base.Height / 2;
    }

    /// <summary>Glides from now on to where it hides the fewest, if that isn't where it is.</summary>
    /// <returns>How many it hides there.</returns>
    int GiveWay(Vector3 speaker, List<(Vector3 Top, Vector3 Chin)> heads)
    {
        var fewest = CountHidden(speaker, _goal, heads);
        foreach (var side in Sides)
            if (CountHidden(speaker, side, heads) is var hidden && hidden < fewest)
                (_goal, fewest) = (side, hidden);
        return fewest;
    }

    int CountHidden(Vector3 speaker, float side, List<(Vector3 Top, Vector3 Chin)> heads)
    {
        var (foot, middle, count) = (FootFor(speaker).Y + _base.Object.LocalY, speaker.X + Aside(speaker, side), 0);
        foreach (var (top, chin) in heads)
            if (chin.Y < foot + _base.Height && top.Y > foot && MathF.Abs(middle - top.X) < (_base.Width + top.Y - chin.Y) / 2)
                count++;
        return count;
    }

    Vector3 FootFor(Vector3 speaker) => BelowButtons(speaker, _base.Width, _base.Object.LocalY + _base.Height);

    /// <summary>How far its middle is from the speaker's.</summary>
    float Aside(Vector3 speaker, float side)
    {
        var (half, play) = (_base.Width / 2, Math.Max(0, _base.Width / 2 - Corner));
        var (left, right) = RoomAt(FootFor(speaker).Y + _base.Object.LocalY + _base.Height);
        return Math.Clamp(Math.Clamp(speaker.X + side * play, left + half, right - half) - speaker.X, -play, play);
    }
}

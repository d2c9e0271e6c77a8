using System.Numerics;

namespace Veylorn;

/// <summary>What a resident says. The balloon fits its words, and stays on the screen, below the buttons at its top, as long as its tail can reach the speaker.</summary>
public sealed class HeadquartersCharaBalloon : Headquarters2DBase
{
    const int MarginX = 22, MarginY = 14, Corner = 30;

    [Ui] Label _text;
    [Ui] Sprite _base;

    public void Init(string text)
    {
        _text.Text = text;
        _base.SetSize(_text.Width + 2 * MarginX, _text.Height + 2 * MarginY);
        _text.Object.LocalY = _base.Height / 2;
    }

    public void PointAt(Vector3 speaker)
    {
        var (room, play) = ((UiRoot.Current!.Size.X - _base.Width) / 2, Math.Max(0, _base.Width / 2 - Corner));
        Object.LocalPosition = BelowButtons(speaker, _base.Object.LocalY + _base.Height);
        _base.Object.LocalX = Math.Clamp(Math.Clamp(speaker.X, -room, room) - speaker.X, -play, play);
    }
}

using System.Numerics;

namespace Veylorn;

/// <summary>An ability's count beside a gauge: "3", or "3/5" when there is a goal.</summary>
public sealed class GetNumLabel : Component
{

    [Ui] Tween _tweenScale;
    [Ui] Label _numeratorText, _denominatorText;

    int _num = -1, _max = -1;

    /// <summary>It has news, and waits for its turn.</summary>
    public bool IsDisp { get; set; } = true;

    /// <summary>It goes after its next turn.</summary>
    public bool IsEnd { get; set; }


    public void SetDepth(int depth) => _numeratorText.Depth = _denominatorText.Depth = depth;

    /// <param name="staysYellow">A goal that was reached once keeps its colour.</param>
    public void Set(int num, int max, bool staysYellow = false)
    {
        if (num != _num || max != _max)
            (_numeratorText.Text, _denominatorText.Text) = ($"{_num = num}", (_max = max) < 1 ? "" : $"/{max}");
        if (num >= max || !staysYellow)
            _numeratorText.Color = num >= max ? Hud.Yellow : Color.White;
    }

    public void ScaleNumber(float scale) => _numeratorText.Object.LocalScale = new(scale);

    public void ShowAtOnce() => (Object.Active, _tweenScale.Enabled, _tweenScale.Object.LocalScale) = (true, false, Vector3.One);

    public void GrowIn()
    {
        Object.Active = true;
        _tweenScale.Restart();
    }

    public void ShrinkOut()
    {
        _tweenScale.PlayReverse();
        _tweenScale.ResetToStart();
    }

}

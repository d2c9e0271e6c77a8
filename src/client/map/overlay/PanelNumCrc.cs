namespace Veylorn;

/// <summary>The round badge with a count or a short text. Its owner shows and hides it.</summary>
public sealed class PanelNumCrc : Component
{
    const int DefaultDepth = 1002;

    [Ui] Label _labelNum;
    [Ui] Sprite _baseSprite;
    [Ui(Optional = true)] Sprite? _effectSprite;

    int _count, _max;
    string _text = "";

    /// <summary>Above the maximum it says so with a plus.</summary>
    public void Initialize(int count, int max)
    {
        if ((_count, _max) == (count, max))
            return;
        (_count, _max) = (count, max);
        _labelNum.Text = count > max ? StringUtil.IntToString(max) + "+" : StringUtil.IntToString(count);
    }

    /// <summary>Seen only with something to count.</summary>
    public void ShowCount(int count)
    {
        Object.Active = count > 0;
        Initialize(count, 99);
    }

    public void Initialize(string text)
    {
        if (_text == text)
            return;
        _labelNum.Text = _text = text;
    }

    public void SetDepth(int depth)
    {
        (_baseSprite.Depth, _labelNum.Depth) = (depth, depth + 2);
        _effectSprite?.Depth = depth + 1;
    }

    public void ResetDepth() => SetDepth(DefaultDepth);

    public void SetAnimationSpeed(float spd)
    {
        foreach (var state in Object.GetBelow<ClipPlayer>()?.States ?? [])
            state.Speed = spd;
    }

    public void SetColor(Color color) => _baseSprite.Color = color;
}

namespace Veylorn;

/// <summary>Colours every visible sprite here and below: when asked, once by itself, or in each frame.</summary>
public sealed class ChildrenColor : Component
{
    public Color _color = Color.White;
    public bool _autoExecute, _continuouslyExecute;

    public void SetColor() => SetColor(_color);

    public void SetColor(Color color)
    {
        foreach (var sprite in Object.GetAllBelow<Sprite>(inactive: false))
            sprite.Color = color;
    }

    protected override void OnFrame()
    {
        if (!_autoExecute && !_continuouslyExecute)
            return;
        SetColor();
        _autoExecute = false;
    }
}

namespace Veylorn;

/// <summary>Lets a clip drive the depth of the widget beside it.</summary>
public sealed class WkitDepthSetter : Component
{
    public float _depth;

    Widget? _widget;
    int _orgDepth;

    protected override void OnCreate()
    {
        _widget = Get<Widget>();
        _orgDepth = _widget?.Depth ?? 0;
    }

    protected override void OnFrame() => SetDepth((int)MathF.Floor(_depth));

    public void ResetDepth() => SetDepth(_orgDepth);

    void SetDepth(int depth)
    {
        if (_widget)
            _widget.Depth = depth;
    }
}

namespace Veylorn;

/// <summary>A character's icon on the fourth map, which can be lifted over the others and put back.</summary>
public class MapCharaIconCommon : Component
{
    public enum IconType { None, Sprite4, Animation }

    IconType _type;
    List<(Widget Widget, int Depth)> _defaultDepthList = [];

    public IconType Type => _type;

    protected override void OnCreate() => _defaultDepthList = Object.GetAllBelow<Widget>().ConvertAll(widget => (widget, widget.Depth));

    public void ResetDepth() => AddDepth(0);

    public void AddDepth(int addDepth)
    {
        foreach (var (widget, depth) in _defaultDepthList)
            widget.Depth = depth + addDepth;
    }
}

namespace Veylorn;

/// <summary>Six gauges around one middle, one for each colour power.</summary>
[Unbuilt("the parts with levels and texts")]
public sealed partial class GroupExpansionHexagon : Component
{
    [Ui] SceneObject[] _lvGauges;
    [Ui(Optional = true)] SceneObject? _nullSupport;

    public void Initialize(bool isShowSupport, bool isShowText, Action<int>? callback) => _nullSupport?.Active = isShowSupport;

    public SceneObject? GaugeTrans(int type) => _lvGauges.ElementAtOrDefault(type);
}

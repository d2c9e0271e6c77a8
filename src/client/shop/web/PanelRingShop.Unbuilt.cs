namespace Veylorn;

/// <summary>A shop that is a page of the server.</summary>
[Unbuilt("the exchange")]
public sealed partial class PanelRingShop : CommonWebArea
{
    public enum ShopMode { Ring, Sphere, Exchange, MedalHunt }

    public bool IsDispWindow => false;

    public void Initialize(SceneObject owner, Widget anchorBase, ShopMode mode) =>
        Initialize(owner, anchorBase, new AnchorOption { _topLeft = new(-19, -21, 23, 25), _bottomRight = new(20, 18, -25, -23) });
}

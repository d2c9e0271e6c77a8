namespace Veylorn;

/// <summary>What a room model or a design says of the grid. Floor cells count row by row from the corner of the left and the centre wall.</summary>
public sealed class HeadquartersBaseData : Component
{
    static readonly string[] OutsideNames = ["_Outside", "_OutsideL", "_OutsideR", "_OutsideC"];

    public (int X, int Y) _roomSize;

    /// <summary>Closed to furniture. The left wall counts from the open front, the others from the left or the back. What a list lacks is open.</summary>
    public bool[] _floorProhibitedZone = [], _wallLeftProhibitedZone = [], _wallCenterProhibitedZone = [], _wallRightProhibitedZone = [];

    public float[] _floorHeight = [];
    public bool[] _floorDeskZone = [];

    public static int LayerEffect => Layers.Of("Effect");
    public static int LayerBG => Layers.Of("BackGround");

    /// <summary>What hangs on a wall throws no shadow on the floor.</summary>
    public static int LayerHung => Layers.Of("Hung");

    /// <summary>What lies outside the walls is for the outside camera.</summary>
    public void SettingLayer()
    {
        Object.Layer = LayerEffect;
        foreach (var child in Object.Children)
            SetLayerSub(child, OutsideNames.Any(name => child.Name.EndsWith(name, StringComparison.OrdinalIgnoreCase)) ? LayerBG : LayerEffect, bForce: false);
    }

    /// <param name="bForce">Else nodes that have a layer of their own keep it.</param>
    public static void SetLayerSub(SceneObject node, int layer, bool bForce)
    {
        if (bForce || node.Layer == Layers.Default)
            node.Layer = layer;
        foreach (var child in node.Children)
            SetLayerSub(child, layer, bForce);
    }

    public static SceneObject? searchNode(SceneObject root, string nodeName) =>
        root.Children.FirstOrDefault(child => child.Name.Equals(nodeName, StringComparison.OrdinalIgnoreCase));
}

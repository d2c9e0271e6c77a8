namespace Veylorn;

/// <summary>Keeps the touch box beside it at its size whatever resizes it.</summary>
public sealed class BoxColliderSizeFix : Component
{
    public bool _fixX, _fixY;
    public float _fixedSizeX, _fixedSizeY;

    Collider? _collider;

    protected override void OnStart() => _collider = Get<Collider>();

    protected override void OnLate()
    {
        if (_collider is not { Enabled: true } box)
            return;
        var size = box.Size;
        box.Size = new(_fixX ? _fixedSizeX : size.X, _fixY ? _fixedSizeY : size.Y, size.Z);
    }
}

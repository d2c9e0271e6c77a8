using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Places: left-handed, y up, z forward. The renderer mirrors once, nobody else does.</summary>
public sealed partial class SceneObject
{
    Vector3 _position;
    Quaternion _rotation = Quaternion.Identity;
    Vector3 _scale = Vector3.One;
    Matrix4x4 _toWorld;
    bool _placeStale = true;

    /// <summary>Grows whenever this object moves in the world, by itself or with a parent.</summary>
    public int PlaceVersion { get; private set; }

    public Vector3 LocalPosition
    {
        get => _position;
        set { if (_position != value) { _position = value; PlaceChanged(); } }
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set { if (_rotation != value) { _rotation = value; PlaceChanged(); } }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set { if (_scale != value) { _scale = value; PlaceChanged(); } }
    }

    /// <summary>Turns about x, y and z in degrees, applied z first, then x, then y.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.From(_rotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public float LocalX { get => _position.X; set => LocalPosition = _position with { X = value }; }
    public float LocalY { get => _position.Y; set => LocalPosition = _position with { Y = value }; }

    /// <summary>From this object's space to its parent's, for row vectors.</summary>
    public Matrix4x4 ToParent =>
        Matrix4x4.CreateScale(_scale) * Matrix4x4.CreateFromQuaternion(_rotation) * Matrix4x4.CreateTranslation(_position);

    /// <summary>
    /// From this object's space to another's, by way of the nearest parent of both: inside a window that is scaled to
    /// nothing, places are as good as ever. Null when the other object itself is scaled to nothing on that way.
    /// </summary>
    public Matrix4x4? PlaceIn(SceneObject other)
    {
        var (up, down) = (Matrix4x4.Identity, Matrix4x4.Identity);
        for (var at = this; at is not null; at = at.Parent)
        {
            if (other.IsBelow(at))
            {
                for (var to = other; !ReferenceEquals(to, at); to = to.Parent!)
                    down *= to.ToParent;
                return down.IsIdentity ? up : Matrix4x4.Invert(down, out var back) ? up * back : null;
            }
            up *= at.ToParent;
        }
        return null;
    }

    /// <summary>From this object's space to the world's, for row vectors.</summary>
    public ref readonly Matrix4x4 ToWorld
    {
        get
        {
            if (_placeStale)
            {
                _toWorld = ToParent;
                if (Parent is not null)
                    _toWorld *= Parent.ToWorld;
                _placeStale = false;
            }
            return ref _toWorld;
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? _rotation : Parent.Rotation * _rotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>The scale in the world, exact as long as no turned parent is stretched.</summary>
    public Vector3 Scale => Parent is null ? _scale : Parent.Scale * _scale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 FromLocal(Vector3 point) => Vector3.Transform(point, ToWorld);

    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(ToWorld, out var inverse) ? Vector3.Transform(point, inverse) : point - Position;

    void PlaceChanged()
    {
        PlaceVersion++;
        // A stale node's children are stale already, but their versions must grow all the same.
        _placeStale = true;
        foreach (var child in _children)
            child.PlaceChanged();
    }
}

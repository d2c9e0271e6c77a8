using System.Numerics;

namespace Veylorn;

/// <summary>The camera and the turntable with which a scene shows a weapon.</summary>
public sealed class ModelCameraInfo : Component
{
    [Ui] Camera _modelCamera;
    [Ui] SceneObject _nullModelRoot, _transModel, _nullWeapon;

    public Camera ModelCamera => _modelCamera;
    public SceneObject NullRoot => _nullModelRoot;
    public SceneObject ModelTransform => _transModel;
    public SceneObject WeaponTransform => _nullWeapon;

    /// <summary>The weapon lies along z and is seen from far above, across the picture's diagonal.</summary>
    public void Initialize()
    {
        (_modelCamera.Object.LocalPosition, _modelCamera.Object.LocalRotation) = (new(0, 30, 0.4f), Angles.About(Vector3.UnitY, 37) * Angles.About(Vector3.UnitX, 90));
        (_modelCamera.FieldOfView, _modelCamera.Near, _modelCamera.Far, _modelCamera.Layers) = (2, 28, 33, 1 << Layers.Of("Player"));
        if (_modelCamera.Passes.Count == 0)
            _modelCamera.Passes.Add(new("SmoothFigure"));
    }

    public void SetActive(bool active) => _nullModelRoot.Active = active;

    public static void SetLayerRecursively(SceneObject model, int layer) => model.SetLayer(layer);

    /// <param name="angle">Degrees.</param>
    public void UpdateRotate(float angle)
    {
        if (_nullModelRoot.IsLive)
            _transModel.LocalRotation *= Angles.About(Vector3.UnitZ, angle);
    }

    /// <summary>Hangs a weapon on the turntable, one unit long; short ones grow a little.</summary>
    public void AdjustWeapon(SceneObject weapon, int weaponId)
    {
        weapon.SetParent(_nullWeapon, keepPlace: true);
        weapon.SetLayer(Layers.Of("Player"));
        weapon.Get<ClipPlayer>()?.Enabled = false;
        if (WeaponLength.Of(weapon, weaponId) is not { } length)
            return;
        var scale = 1 / length.Size;
        _nullWeapon.LocalPosition = new(0, 0, length.Middle + 0.4f - scale * length.Middle);
        weapon.LocalScale = new(MathF.Min(scale, 1.3f));
        weapon.LocalPosition = new(0, 0, -length.Middle);
    }
}

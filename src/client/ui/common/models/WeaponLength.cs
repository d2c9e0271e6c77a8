namespace Veylorn;

/// <summary>How a weapon's mesh lies along its z axis.</summary>
readonly record struct WeaponLength(float Size, float Middle)
{
    /// <summary>None for a weapon without a mesh, which is hidden.</summary>
    public static WeaponLength? Of(SceneObject weapon, int weaponId)
    {
        if (weapon.GetBelow<MeshRenderer>()?.Mesh is { Bounds: { IsEmpty: false } bounds })
            return new(bounds.Size.Z, bounds.Center.Z);
        DebugUtils.LogError($"Weapon MeshFilter == null! weaponId = {weaponId}");
        weapon.Active = false;
        return null;
    }
}

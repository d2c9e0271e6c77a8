namespace Veylorn.Engine;

/// <summary>Where the particles of a system move.</summary>
public enum ParticlePlane
{
    /// <summary>In all three dimensions.</summary>
    None,

    /// <summary>As in a drawing that faces the camera: y is up on the screen, x follows the object's own.</summary>
    Screen,

    /// <summary>Lying flat: y is the world's z.</summary>
    Ground,
}

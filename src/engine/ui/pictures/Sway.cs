namespace Veylorn.Engine;

/// <summary>Hair and capes hang on a spring: in a hop they lag behind, and swing out after it.</summary>
record struct Sway
{
    const float Drag = 0.72f, Inertia = 0.35f, Spring = 0.22f, Quickest = 25, Least = 0.15f;

    float _speed;

    /// <summary>How far they hang below their place, in units.</summary>
    public float Sag { get; private set; }

    /// <param name="rise">How far the figure has moved up since the last frame.</param>
    public void Follow(float rise)
    {
        _speed = Drag * _speed + Inertia * Math.Clamp(rise, -Quickest, Quickest) - Spring * Sag;
        Sag += _speed;
        if (rise == 0 && Math.Abs(Sag) + Math.Abs(_speed) < Least)
            this = default;
    }
}

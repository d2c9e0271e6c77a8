using System.Numerics;

namespace Veylorn.Engine;

/// <summary>What a phone's sensor says of its own position.</summary>
public sealed record Gyroscope(Quaternion Attitude, Vector3 Gravity, Vector3 RotationRate, Vector3 RotationRateUnbiased);

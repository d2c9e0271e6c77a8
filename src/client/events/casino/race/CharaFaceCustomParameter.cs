using System.Numerics;

namespace Veylorn;

/// <summary>A runner's own face: which part of its picture is moved, and how.</summary>
public sealed record CharaFaceCustomParameter(Vector4 _range, Vector4 _scaleoffset);

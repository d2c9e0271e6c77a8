/*
 * Evaluates a cubic between two points from coefficients that UpdateCoefs works out in advance, so
 * that each GetPos or GetTangent costs only a few multiplications. At the ends and beyond, both
 * read the stored points and tangents instead of the coefficients.
 */
using System.Numerics;

namespace Qor;

/// <summary>
/// A curve between two points with a given direction at each, going on straight beyond both. The single setters
/// leave the curve between the ends as it was until <see cref="UpdateCoefs"/>.
/// </summary>
public sealed class HermiteCurve
{
    Vector3 _startPos, _startTangent, _endPos, _endTangent;
    Vector3 _constant, _linear, _square, _cube;

    public HermiteCurve(Vector3 startPos, Vector3 startTangent, Vector3 endPos, Vector3 endTangent) =>
        SetParam(startPos, startTangent, endPos, endTangent);

    public void SetParam(Vector3 startPos, Vector3 startTangent, Vector3 endPos, Vector3 endTangent)
    {
        (_startPos, _startTangent, _endPos, _endTangent) = (startPos, startTangent, endPos, endTangent);
        UpdateCoefs();
    }

    /// <summary>
    /// GetPos uses this at once for t at or below 0, so the curve has a jump there until the
    /// coefficients follow.
    /// </summary>
    public void SetStartPos(Vector3 pos) => _startPos = pos;
    public void SetStartTangent(Vector3 tangent) => _startTangent = tangent;
    public void SetEndPos(Vector3 pos) => _endPos = pos;
    public void SetEndTangent(Vector3 tangent) => _endTangent = tangent;

    public void UpdateCoefs()
    {
        // At t = 1 the four coefficients add up to the end point, and the slope, linear + 2 square
        // + 3 cube, to the end tangent. From 0 to 1 with zero tangents, square is 3 and cube is
        // -2, so t = 0.5 gives 0.75 - 0.25 = 0.5.
        var way = _endPos - _startPos;
        _constant = _startPos;
        _linear = _startTangent;
        _square = 3 * way - _endTangent - 2 * _startTangent;
        _cube = _startTangent + _endTangent - 2 * way;
    }

    public Vector3 GetPos(float t, bool isClamp01 = true)
    {
        if (isClamp01)
            t = Math.Clamp(t, 0, 1);
        // Reached with a negative t only when clamping is off; t = 1.5 likewise gives the end plus
        // half the end tangent.
        if (t <= 0)
            return _startPos + _startTangent * t;
        return t >= 1 ? _endPos + _endTangent * (t - 1) : _constant + t * (_linear + t * (_square + t * _cube));
    }

    public Vector3 GetTangent(float t, bool isClamp01 = true)
    {
        if (t <= 0)
            return _startTangent;
        // The derivative of the cubic in GetPos, so it too depends on the last UpdateCoefs.
        return t >= 1 ? _endTangent : _linear + t * (2 * _square + t * 3 * _cube);
    }
}

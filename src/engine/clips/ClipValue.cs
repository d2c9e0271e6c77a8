/*
 * Chooses the writer once by the member's exact type, so that ClipTrack.Bind can keep it and later
 * writes need no type check.
 */
using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Writes a clip's numbers into the plain fields of game components.</summary>
static class ClipValue
{
    public static Action<Vector4>? Setter(MemberPath member, Component owner)
    {
        if (member.Type == typeof(float))
            return v => member.Set(owner, v.X);
        // Halves go to the even neighbour: 2.5 becomes 2, and 3.5 becomes 4.
        if (member.Type == typeof(int))
            return v => member.Set(owner, (int)MathF.Round(v.X));
        if (member.Type == typeof(bool))
            return v => member.Set(owner, v.X >= 0.5f);
        if (member.Type == typeof(Vector2))
            return v => member.Set(owner, new Vector2(v.X, v.Y));
        if (member.Type == typeof(Vector3))
            return v => member.Set(owner, new Vector3(v.X, v.Y, v.Z));
        if (member.Type == typeof(Color))
            return v => member.Set(owner, new Color(v.X, v.Y, v.Z, v.W));
        // Null sends Bind on to the node's next component.
        return null;
    }
}

using System.Numerics;

namespace Veylorn.Engine;

/// <summary>One value of one node over time.</summary>
/// <param name="Node">A node below the player by name or path; empty for the player's own.</param>
/// <param name="Property">"pos", "scale", "rot" (degrees), "turn" (a quaternion), "color", "alpha", "on", or a component's member as "Class.member".</param>
/// <param name="Times">Ascending seconds.</param>
/// <param name="Values">One for each time; a single number lies in X.</param>
/// <param name="Curve">The way from each value to the next.</param>
public sealed record ClipTrack(string Node, string Property, float[] Times, Vector4[] Values, Curve? Curve = null)
{
    public Vector4 At(float time)
    {
        var next = Array.BinarySearch(Times, time);
        if (next >= 0)
            return Values[next];
        next = ~next;
        if (next == 0)
            return Values[0];
        if (next == Times.Length)
            return Values[^1];
        // A switch has nothing in between: it flips at its key, not halfway there.
        if (Property == "on")
            return Values[next - 1];
        var share = (time - Times[next - 1]) / (Times[next] - Times[next - 1]);
        if (Curve is not null)
            share = Curve.At(share);
        if (Property != "turn")
            return Vector4.Lerp(Values[next - 1], Values[next], share);
        var turn = Quaternion.Slerp(AsTurn(Values[next - 1]), AsTurn(Values[next]), share);
        return new(turn.X, turn.Y, turn.Z, turn.W);
    }

    internal ClipTrack Mirrored()
    {
        var node = Node.StartsWith("l_", StringComparison.Ordinal) ? "r_" + Node[2..] : Node.StartsWith("r_", StringComparison.Ordinal) ? "l_" + Node[2..] : Node;
        var sides = Property switch { "pos" => new Vector4(-1, 1, 1, 1), "rot" or "turn" => new Vector4(1, -1, -1, 1), _ => Vector4.One };
        return this with { Node = node, Values = Array.ConvertAll(Values, value => value * sides) };
    }

    /// <summary>Finds what the track moves. The answer takes a value and how much of it counts against what is there.</summary>
    internal Action<Vector4, float>? Bind(SceneObject root)
    {
        var node = root;
        foreach (var name in Node.Split('/', StringSplitOptions.RemoveEmptyEntries))
            node = node?.Find(name);
        if (node is null)
            return null;
        switch (Property)
        {
            case "pos": return (v, share) => node.LocalPosition = Vector3.Lerp(node.LocalPosition, As3(v), share);
            case "scale": return (v, share) => node.LocalScale = Vector3.Lerp(node.LocalScale, As3(v), share);
            case "rot": return (v, share) => node.LocalRotation = Quaternion.Slerp(node.LocalRotation, Angles.ToRotation(As3(v)), share);
            case "turn": return (v, share) => node.LocalRotation = Quaternion.Slerp(node.LocalRotation, AsTurn(v), share);
            case "on": return (v, share) => { if (share >= 0.5f) node.Active = v.X >= 0.5f; };
            case "alpha" when node.Get<Panel>() is { } panel: return (v, share) => panel.Alpha += (v.X - panel.Alpha) * share;
            case "alpha" when node.Get<Widget>() is { } widget: return (v, share) => widget.Alpha += (v.X - widget.Alpha) * share;
            case "color" when node.Get<Widget>() is { } widget: return (v, share) => widget.Color = Color.Lerp(widget.Color, new(v.X, v.Y, v.Z, v.W), share);
        }
        var dot = Property.IndexOf('.');
        foreach (var component in node.Components)
            if (dot < 0 || component.GetType().Name.AsSpan().SequenceEqual(Property.AsSpan(0, dot)))
                if (MemberPath.Find(component.GetType(), Property[(dot + 1)..]) is { } member && ClipValue.Setter(member, component) is { } set)
                    return (v, _) => set(v);
        return null;
    }

    static Vector3 As3(Vector4 v) => new(v.X, v.Y, v.Z);
    static Quaternion AsTurn(Vector4 v) => new(v.X, v.Y, v.Z, v.W);
}

using System.Numerics;

namespace Veylorn;

/// <summary>A way to jolt a node: it jumps to a random offset, stays, and comes back. Real time, as lessons stop the game's clock.</summary>
/// <param name="Rest">Seconds back at its place between two jolts.</param>
public sealed record DramaShake(Vector2 Min, Vector2 Max, float Hold, float Rest)
{
    public static readonly DramaShake Quake = new(new(-10), new(10), 0.1f, 0.05f);

    /// <summary>However it ends, the node is back at its place.</summary>
    public IEnumerator Play(SceneObject node, int count = int.MaxValue)
    {
        var origin = node.LocalPosition;
        try
        {
            for (var i = 0; i < count; i++)
            {
                node.LocalPosition = origin + new Vector3(Rng.Range(Min.X, Max.X), Rng.Range(Min.Y, Max.Y), 0);
                yield return Wait.RealSeconds(Hold);
                node.LocalPosition = origin;
                if (Rest > 0)
                    yield return Wait.RealSeconds(Rest);
            }
        }
        finally
        {
            node.LocalPosition = origin;
        }
    }
}

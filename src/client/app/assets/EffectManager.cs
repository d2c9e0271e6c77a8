using System.Numerics;

namespace Veylorn;

/// <summary>Shows effects outside the battle's own store of them.</summary>
public static class EffectManager
{
    /// <summary>Places an effect that ends by itself.</summary>
    /// <param name="effectName">A template's path below "Effect".</param>
    /// <param name="bDirForward">False turns it about, with its picture upside down.</param>
    /// <returns>Null, and a line in the log, when there is no such effect.</returns>
    public static SceneObject? SetParticleSystem(string effectName, Vector3 position, Vector3 scale, bool bDirForward = true)
    {
        if (Create(effectName) is not { } effect)
            return null;
        var particles = effect.GetBelow<ParticleSystem>();
        effect.Position = position;
        effect.LocalScale = scale;
        if (!bDirForward)
        {
            effect.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
            particles?.Material?.SetPlacement("_MainTex", new(1, -1), Vector2.Zero);
        }
        // The battle's group, if there is one, doesn't move or stretch what was placed in the world.
        effect.SetParent(World.Find("Group_Effect"), keepPlace: true);
        effect.Destroy((particles?.Duration ?? 0) + 1);
        return effect;
    }

    /// <summary>Makes an effect that stands still, and answers the switch that plays (true) and stops it.</summary>
    public static Action<bool> GetLoopEffectCallback(string effectName, SceneObject parent)
    {
        var effect = Create(effectName);
        effect?.SetParent(parent);
        effect?.ResetLocal();
        var particles = effect?.GetBelow<ParticleSystem>();
        particles?.Stop();
        return play =>
        {
            if (play)
                particles?.Play();
            else
                particles?.Stop();
        };
    }

    static SceneObject? Create(string effectName)
    {
        var effect = Resources.Load<SceneObject>("Effect/" + effectName);
        DebugUtils.AssertObject(effect, "Effect Data not found : Effect/" + effectName);
        return effect;
    }
}

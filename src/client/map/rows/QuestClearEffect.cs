namespace Veylorn;

/// <summary>The burst over a step or a drop that the player has just won.</summary>
public sealed class QuestClearEffect : Component
{
    public const string TemplatePath = "2D/Prefab/Map/QuestClearEffect";

    [Ui] SceneObject _processMarkEffect;
    [Ui] ClipPlayer _animation;

    /// <param name="process">It is a step, which gets a mark of its own.</param>
    public void Initialize(bool process) => _processMarkEffect.Active = process;

    public bool IsPlaying() => _animation.IsPlaying() || Object.GetAllBelow<ParticleSystem>().Exists(static sparks => sparks.IsPlaying);

    /// <summary>Shows it, and removes it when it is over.</summary>
    public void PlayOnce()
    {
        Object.Active = true;
        Object.Destroy(_animation.States[0].Length);
    }
}

namespace Veylorn;

/// <summary>An effect that is made for one showing and removes itself when its clips and sparks are over.</summary>
public sealed class OneShotEffect : Component
{
    List<ClipPlayer> _clips = [];
    List<ParticleSystem> _sparks = [];
    Action? _ended;

    public static OneShotEffect? Play(string template, SceneObject parent, Action? ended = null)
    {
        if (Templates.Create("2D/Prefab/" + template, parent) is not { } made)
            return null;
        var effect = made.Add<OneShotEffect>();
        (effect._clips, effect._sparks, effect._ended) = (made.GetAllBelow<ClipPlayer>(), made.GetAllBelow<ParticleSystem>(), ended);
        return effect;
    }

    protected override void OnFrame()
    {
        if (_clips.Exists(static clips => clips.IsPlaying()) || _sparks.Exists(static sparks => sparks.IsPlaying))
            return;
        Object.Destroy();
        _ended?.Invoke();
    }
}

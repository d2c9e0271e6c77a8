/*
 * Plays the particle systems found below its object at Initialize, together with a sound unless
 * the name is empty.
 */
namespace Veylorn;

/// <summary>A burst of light with a sound.</summary>
public sealed class UzuStageOpenEffect : Component
{
    List<ParticleSystem> _particles = [];
    string _seName = "";

    public bool IsPlaying => _particles.Exists(static particles => particles.IsPlaying);

    public void Initialize(string seName) => (_seName, _particles) = (seName, Object.GetAllBelow<ParticleSystem>());

    public void ShowEffect()
    {
        // The list already holds the nested systems, so playing children too would start them more
        // than once.
        _particles.ForEach(static particles => particles.Play(withChildren: false));
        if (_seName != "")
            Sfx.Play(_seName);
    }
}

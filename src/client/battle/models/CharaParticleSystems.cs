namespace Veylorn;

/// <summary>All particles of a body, to be played and paused together.</summary>
public sealed class CharaParticleSystems : Component
{
    List<ParticleSystem> _ptlist = [];

    public void SetParticleList(List<ParticleSystem> ptlist) => _ptlist = ptlist;
    public void Play() => _ptlist.ForEach(static particles => particles.Play());
    public void Pause() => _ptlist.ForEach(static particles => particles.Pause());
}

namespace Veylorn;

/// <summary>Ends an effect when its particles have run their course. Its time stands still while they are paused.</summary>
public sealed class BattleEffectParticleLifeCtrl : Component
{
    public float _LifeTime;
    public ParticleSystem? particle;
    float _LifeCount;

    public void Begin(ParticleSystem watched, float seconds) => (particle, _LifeTime, _LifeCount) = (watched, seconds, 0);

    protected override void OnFrame()
    {
        if (particle && !particle.IsPaused)
        {
            _LifeCount += Time.Delta;
            if (_LifeCount >= _LifeTime)
                BattleEffectManager.Release(Object);
        }
    }
}

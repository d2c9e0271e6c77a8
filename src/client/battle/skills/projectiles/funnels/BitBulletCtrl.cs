using System.Numerics;

namespace Veylorn;

/// <summary>A ring of bits that turns around a unit, until it is thrown at the foe or its time is up.</summary>
public sealed class BitBulletCtrl : Component
{
    enum State { Normal, Fire, Destroy, End }

    /// <summary>Seconds in which a thrown ring widens; afterwards its bits strike no more.</summary>
    const float ThrowTime = 2;

    readonly List<BitBullet> m_BitList = [];
    CharaBehavior _parentChara, _attackerChara;
    State m_state;
    Vector2 m_velocity;
    float m_fRotRadius, m_fthrowRotRadius, m_fdeltaRotValue, m_fState0Time;

    /// <summary>None for a ring that waits to be thrown; without an end at 0 or less.</summary>
    float? _lifeTime;

    public int BitNum => m_BitList.Count;

    internal Vector3 Middle { get; private set; }
    internal float m_fNowRotRadius { get; private set; }
    internal float m_fRotValue { get; private set; }
    internal bool IsLetGo => m_state != State.Normal;
    internal bool Strikes => m_state is State.Normal or State.Fire;

    /// <param name="turnRate">Degrees a second.</param>
    public void initialize(CharaBehavior parent, CharaBehavior attacker, Vector2 velocity, float radius, float throwRadius, float turnRate)
    {
        (_parentChara, _attackerChara, Middle, m_velocity) = (parent, attacker, parent.Position, velocity);
        (m_fRotRadius, m_fNowRotRadius, m_fthrowRotRadius, m_fdeltaRotValue) = (radius, radius, throwRadius, turnRate);
    }

    public void initialize(CharaBehavior parent, CharaBehavior attacker, float radius, float turnRate, float lifeTime)
    {
        initialize(parent, attacker, Vector2.Zero, radius, radius, turnRate);
        _lifeTime = lifeTime;
    }

    /// <param name="delay">Seconds by which each bit sets out later than the one before.</param>
    public void addBitBullet(BitBullet bit, float delay)
    {
        (bit.Ring, bit.m_delay) = (this, m_BitList.Count * delay);
        m_BitList.Add(bit);
        reposition();
    }

    /// <summary>A ring with a life is not thrown, but ends.</summary>
    public void throwBitBullet()
    {
        if (m_state != State.Normal)
            return;
        (m_state, m_fState0Time) = (_lifeTime is null ? State.Fire : State.Destroy, 0);
        Leave();
    }

    public void bitAllClear()
    {
        m_BitList.ForEach(static bit => bit.Remove());
        m_BitList.Clear();
    }

    /// <summary>Before it can be lent to another ring.</summary>
    internal void Drop(BitBullet bit) => m_BitList.Remove(bit);

    protected override void OnStep()
    {
        m_fState0Time += Time.Step;
        if ((_lifeTime > 0 && (_lifeTime -= Time.Step) <= 0) || m_state == State.Destroy || !Arena.Lives(_parentChara) || !Arena.Lives(_attackerChara))
            bitAllClear();
        m_BitList.RemoveAll(static bit => !bit || !bit.Enabled);
        if (m_BitList.Count == 0)
        {
            Leave();
            this.Vanish();
            return;
        }
        Middle = m_state == State.Normal ? _parentChara.Position : Middle + new Vector3(m_velocity, 0) * Time.Step;
        if (m_state == State.Fire)
            (m_fNowRotRadius, m_state) = m_fState0Time >= ThrowTime ? (m_fthrowRotRadius, State.End) : (float.Lerp(m_fRotRadius, m_fthrowRotRadius, m_fState0Time / ThrowTime), State.Fire);
        m_fRotValue = (m_fRotValue + Time.Step * m_fdeltaRotValue) % 360;
    }

    protected override void OnDestroy() => bitAllClear();

    /// <summary>Spreads the bits evenly. One that is lost leaves its gap.</summary>
    void reposition()
    {
        for (var i = 0; i < m_BitList.Count; i++)
            m_BitList[i].m_fbaseRotValue = i * 360f / m_BitList.Count;
    }

    void Leave()
    {
        if (ReferenceEquals(_parentChara.BitBulletCtrl, this))
            _parentChara.BitBulletCtrl = null;
    }
}

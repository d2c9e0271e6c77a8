using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>Glides to a place and hovers there. It bursts on the first foe that touches it, or harmlessly when its time is up.</summary>
public sealed class FloatingBullet : Bullet
{
    Vector3 m_StartPos, m_EndPos;
    float m_fMoveTime, m_fLifeTime, m_fPassTime;
    bool _hovers;

    /// <param name="life_time">Seconds from its arrival.</param>
    public void Initialize(SceneObject? effectObj, in BulletShot shot, Vector3 start_pos, Vector3 end_pos, float life_time, float move_time)
    {
        Launch(effectObj, shot);
        Position = start_pos;
        m_StartPos = start_pos;
        m_EndPos = end_pos;
        m_fLifeTime = life_time;
        m_fMoveTime = move_time;
    }

    protected override void OnStep()
    {
        if (Arena.IsDrama)
            return;
        m_fPassTime += Time.Step;
        var isOver = _hovers && m_fPassTime > m_fLifeTime;
        if (!_hovers && m_fPassTime >= m_fMoveTime)
            (_hovers, m_fPassTime) = (true, 0);
        Position = _hovers ? m_EndPos : Vector3.Lerp(m_StartPos, m_EndPos, m_fPassTime / m_fMoveTime);
        if (HasOwner() && UpdateTargetList() is [var nearest, ..])
        {
            Strike(nearest.Chara);
            isOver = true;
        }
        if (isOver)
            Show("Prefab/BtEffect_HT_Normal_Fire", Position);
        if (isOver || !HasOwner())
            Remove();
    }
}

/*
 * Picks the opponent with the lowest HP and walks to it. A shooter merely moves within its own
 * column to that lane and settles there; the others follow the prey's current position and look
 * for a weaker one when m_ResearchTime has run down or the prey is lost.
 */
namespace Veylorn;

/// <summary>An enemy hunts whoever has the least HP; one that shoots only takes that lane.</summary>
public sealed class bhMoveWeak(CharaBehavior chara) : bhWalk(chara, eBehaviorMode.MoveWeak)
{
    const float FirstLook = 3, NextLook = 1;

    CharaBehavior? m_weakChara;
    float m_ResearchTime;

    bool Shoots => _charaBattleParam.battleType == BATTLE_TYPE.LONG_ATTACK;

    public override bool CheckEntry()
    {
        if (!IsReady || _chara._isMoveReq || _chara._state == eCharaState.Attack)
            return false;
        if (_chara._berserk)
            return !Touches && RunDownLane();
        if (Weakest() is not { } weakest)
            return false;
        return Shoots ? weakest.GroundZ != _chara.GroundZ && WalkTo(GroundManager.GetPos(_chara.GroundX, weakest.GroundZ)) : Pursue(weakest, FirstLook);
    }

    public override bool Execute()
    {
        if (MustStop)
            return true;
        if (Shoots)
            return StepAndSettle(_chara._moveTarget);
        m_ResearchTime -= Time.Step;
        // While the same unit stays weakest the timer remains at or below zero, so the search runs
        // at each step until another takes its place.
        if ((m_ResearchTime <= 0 || !Arena.Lives(m_weakChara)) && Weakest() is { } weakest && weakest != m_weakChara)
            Pursue(weakest, NextLook);
        if (m_weakChara && !StepAndSettle(m_weakChara.Position))
            return false;
        m_weakChara = null;
        return true;
    }

    bool Pursue(CharaBehavior prey, float seconds)
    {
        (m_weakChara, m_ResearchTime) = (prey, seconds);
        return WalkTo(GroundManager.GetPos(prey.GroundX, prey.GroundZ));
    }

    CharaBehavior? Weakest()
    {
        CharaBehavior? weakest = null;
        // The comparison is strict, so of 50, 30 and 30 HP the first 30 wins.
        foreach (var unit in Arena.Units(_chara.OtherSide))
            if (unit && unit.IsFighting && (weakest is null || unit._param.hp < weakest._param.hp))
                weakest = unit;
        return weakest;
    }
}

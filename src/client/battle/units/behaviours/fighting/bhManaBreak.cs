/*
 * Sends a unit to the orbs' column and lets it strike there until the orbs run out or an enemy
 * touches it. CheckEntry is polled: the first call orders the walk, later ones return false until
 * the unit has arrived. Execute then swings again at the end of each motion, and ExecActionEvent
 * does the damage.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A thief walks to where the field lies over the player's orbs, and hammers at them.</summary>
public sealed class bhManaBreak(CharaBehavior chara) : baseBehavior(chara, eBehaviorMode.ManaBreak)
{
    const float Edge = 0.2f, EdgeSlack = 0.05f, Aside = 0.71f, Arrived = 0.025f;

    enum Phase { Ready, Approaching, Done }

    /// <summary>
    /// Done is final unless Execute sets it back to Ready, which it does when the orbs' column has
    /// shifted or the unit has left the edge.
    /// </summary>
    Phase _phase;

    static int Orbs => Arena.Mana?.GetCurrentManaNum() ?? 0;

    /// <summary>The more orbs there are, the further left the last one lies.</summary>
    static int Column => Arena.IsWide ? Orbs switch { > 6 => 0, < 4 => 2, _ => 1 } : Orbs < 5 ? 1 : 0;
    /// <summary>
    /// Five orbs give column 1 on a wide field and column 0 on a narrow one.
    /// </summary>
    static Vector3 Place => new(GroundManager.GetPosX(Column) + Aside, 0, Edge);

    public override bool CheckEntry()
    {
        if (_phase == Phase.Done || !IsAtLeisure || Orbs == 0 || Touches)
            return false;
        if (_phase == Phase.Ready)
        {
            (_chara._isMoveReq, _chara._isMoveManaBreak, _chara._moveTarget, _phase) = (true, true, Place, Phase.Approaching);
            return false;
        }
        // The number of orbs may have changed on the way, and the column with it.
        if (Column != _chara.GroundX)
            _chara._moveTarget = Place;
        // Sent elsewhere, it gives up for good.
        var isOnItsWay = IsAtEdge(_chara._moveTarget);
        if (isOnItsWay && Vector3.Distance(Position, _chara._moveTarget) >= Arrived)
            return false;
        (_chara._isMoveManaBreak, _phase) = (false, Phase.Done);
        if (isOnItsWay)
            Swing();
        return isOnItsWay;
    }

    public override bool Execute()
    {
        if (!_chara.IsAlive || Touches || Orbs == 0)
            return true;
        if (!MotionEnds())
            return false;
        if (!IsAtEdge(Position) || _chara.GroundX != Column)
        {
            _phase = Phase.Ready;
            return true;
        }
        Swing();
        return false;
    }

    public override void ExecActionEvent()
    {
        // Beyond a depth of 0.25 the blow misses the panel.
        if (Position.Z > Edge + EdgeSlack)
            return;
        Arena.Mana?.shakeManaPanel(1, 18);
        Arena.Mana?.addManaDamage(1);
    }

    static bool IsAtEdge(Vector3 point) => Math.Abs(point.Z - Edge) <= EdgeSlack;

    void Swing()
    {
        _chara.SetState(eCharaState.SpAttack);
        _animetionTime = _chara.MotionTimeLeft;
    }
}

/*
 * CheckEntry picks the partner's foe, or else the nearest enemy in the partner's lane, and keeps
 * it in _enemyTarget, which Execute runs at until it touches an enemy, arrives or the foe leaves
 * the lane.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A charging buddy runs at the enemies in its partner's lane.</summary>
public sealed class bhMoveToEnemyOnBuddyLine(CharaBehavior chara) : bhBuddyWalk(chara, eBehaviorMode.MoveToEnemyOnBuddyLine)
{
    public override bool CheckEntry()
    {
        if (Touches || !MayFollow || !_chara.IsBuddyMoveTarget || !Arena.Lives(Partner) || (PartnersFoe ?? FoeInPartnersLane()) is not { } foe
            || _chara.WayTo(foe.Position) < _charaBattleParam.bodyRadius * 1.2f)
            return false;
        _chara._enemyTarget = foe;
        return Walk();
    }

    public override bool Execute()
    {
        if (!MustStop && Partner is { } partner && _chara._enemyTarget is var foe && Arena.Lives(foe) && IsInLane(foe, partner))
        {
            _chara.MoveTo(foe.Position);
            if (!Touches && !IsAt(foe.Position))
                return false;
        }
        // Whatever ended the run, the target is given up, so the next CheckEntry chooses anew.
        _chara._enemyTarget = null;
        return Done();
    }

    /// <summary>A boss is in every lane that its body covers.</summary>
    bool IsInLane(CharaBehavior foe, CharaBehavior partner)
    {
        var z = partner.IsAlive ? (PartnersFoe?.Position ?? partner._moveTarget).Z : 0;
        // A boss of radius 1 counts as in the lane up to 1.1 away from z.
        return foe.isBoss ? Math.Abs(z - foe.Position.Z) <= foe.Radius + 0.1f : foe.GroundZ == GroundManager.GetGroundZ(z);
    }
}

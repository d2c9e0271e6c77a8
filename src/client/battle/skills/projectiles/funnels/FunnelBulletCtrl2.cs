/*
 * Runs a flock as a state machine that Lead steps: the ring waits, widens and hides, foes are
 * shared out, the drones slash in turn, and the ring shows again and narrows. A drone rides the
 * ring in _waitFunnelList, waits for its turn in _execFunnelList and slashes in _attackFunnelList;
 * BackToRing returns it to the first. _waitTime serves both as the pause between sorties and as
 * the gap between slashes.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Blades that ride a ring, vanish from it, and each show up beside a foe to slash through it.</summary>
public sealed class FunnelBulletCtrl2 : FunnelBulletCtrlBase
{
    enum STATE { WAIT, ATTACK_READY, WAIT_TARGET, ATTACK, WAIT_ATTACK, ATTACK_END }

    const float _inOutSpeed = 4, _inOutLength = 0.7f, SlashGap = 0.1f;
    const int SlashDirections = 32;

    /// <summary>Those that have a target, and wait for their turn.</summary>
    readonly List<FunnelBullet> _execFunnelList = [];
    STATE _state;

    /// <summary>How far the ring is widened, from 0 to 1.</summary>
    float _inOutRate;

    float InOutCurve => MathF.Sin(_inOutRate * MathF.PI / 2);

    /// <summary>
    /// ShareOutTargets moves the whole ring into _execFunnelList, so without this the flock could
    /// count as empty in mid-sortie.
    /// </summary>
    protected override bool IsEmpty => base.IsEmpty && _execFunnelList.Count == 0;

    public override void DeleteAllFunnel()
    {
        base.DeleteAllFunnel();
        Delete(_execFunnelList);
    }

    internal override void Purge()
    {
        base.Purge();
        _execFunnelList.RemoveAll(IsGone);
    }

    protected override void Lead()
    {
        _waitTime -= Time.Step;
        // From 60 degrees a second on the narrow ring (pi / 3) to 360 on the wide one, as the
        // factor goes from 1 to 6.
        _rotationOffset = (_rotationOffset + Time.Step / 3 * MathF.PI * (5 * InOutCurve + 1)) % MathF.Tau;
        // Takes at most one change of state a step. Widen in a guard also moves the ring, and runs
        // only in its own state; at 4 a second the full way takes 0.25 seconds.
        _state = _state switch
        {
            STATE.WAIT when _waitTime <= 0 && FindTargets().Count > 0 => STATE.ATTACK_READY,
            STATE.ATTACK_READY when Widen(1) >= 1 => ShowRing(false, STATE.WAIT_TARGET),
            STATE.WAIT_TARGET => ShareOutTargets(),
            STATE.ATTACK when _waitTime <= 0 => NextSlash(),
            STATE.WAIT_ATTACK when _attackFunnelList.Count == 0 => ShowRing(true, STATE.ATTACK_END),
            STATE.ATTACK_END when Widen(-1) <= 0 => STATE.WAIT,
            _ => _state,
        };
        MoveFunnelToOwner();
        for (var i = _attackFunnelList.Count - 1; i >= 0; i--)
            if (_attackFunnelList[i].IsArriveAtTarget)
            {
                _attackFunnelList[i].SetShow(false);
                BackToRing(_attackFunnelList, i);
            }
    }

    float Widen(int sign) => _inOutRate = Math.Clamp(_inOutRate + sign * Time.Step * _inOutSpeed, 0, 1);

    STATE ShowRing(bool show, STATE next)
    {
        foreach (var drone in _waitFunnelList)
        {
            drone.SetEffectDir(-Vector3.UnitX);
            drone.SetShow(show);
        }
        return next;
    }

    STATE ShareOutTargets()
    {
        // With the foes gone, the ring is shown again and narrows without a slash.
        if (FindTargets() is not [_, ..] targets)
            return STATE.WAIT_ATTACK;
        for (var i = 0; i < _waitFunnelList.Count; i++)
            _waitFunnelList[i]._targetChara = targets[i % targets.Count];
        _execFunnelList.AddRange(_waitFunnelList);
        _waitFunnelList.Clear();
        return STATE.ATTACK;
    }

    STATE NextSlash()
    {
        for (var i = _execFunnelList.Count - 1; i >= 0; i--)
            if (!Arena.Lives(_execFunnelList[i]._targetChara))
                BackToRing(_execFunnelList, i);
        if (_execFunnelList is [{ _targetChara: { } target } drone, ..])
        {
            var across = Around(Rng.Range(0, SlashDirections) * MathF.Tau / SlashDirections) * (target._bodySphereColliderRadius + 0.2f);
            drone.ClearHitList();
            drone.SetPosition(target.Position - across);
            // Has to follow SetPosition, which sets the target place to the drone's own and turns
            // forceTurn off.
            drone.SetTargetPos(target.Position + across, forceTurn: true);
            (drone._minSpeed, drone._attackDelay) = (1, SlashGap);
            drone.SetShow(true);
            drone.SetEffectDir(across);
            _execFunnelList.RemoveAt(0);
            _attackFunnelList.Add(drone);
        }
        // Three drones slash 0.1 seconds apart, and interval runs from the last of them.
        _waitTime = _execFunnelList.Count > 0 ? SlashGap : interval;
        return _execFunnelList.Count > 0 ? STATE.ATTACK : STATE.WAIT_ATTACK;
    }

    void BackToRing(List<FunnelBullet> from, int index)
    {
        _waitFunnelList.Add(from[index]);
        from.RemoveAt(index);
    }

    void MoveFunnelToOwner()
    {
        for (var i = 0; i < _waitFunnelList.Count; i++)
        {
            var drone = _waitFunnelList[i];
            var place = PlaceOf(i, _parentChara._bodySphereColliderRadius + _inOutLength * InOutCurve - 0.25f);
            // Needs the old position: after SetPosition the difference would be zero.
            drone.SetEffectDir(Vector3.Lerp(drone.angleDir, place - drone.Position, Time.Step * 10));
            drone.SetPosition(place);
        }
    }
}

/*
 * Sends the whole flock out at once and lets the drones return one by one. A drone is in either
 * _waiting or _attacking, and Point picks its place by that list: the circle, or its target. Lead
 * calls CallBack while any drone is out and considers Launch only when none is, so sorties do not
 * overlap.
 */
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>Drones that circle their owner, fly out together, strike once each, and come back.</summary>
public sealed class FunnelBulletCtrl : FunnelBulletCtrlBase
{
    const float LaunchSpeed = 8, LaunchGap = 0.1f, Rest = 0.05f;

    /// <summary>The circle turns while they wait, by so many half turns a second.</summary>
    public bool isRotWait { get; set; }
    public float rotateRate { get; set; }

    /// <summary>No limit below 1.</summary>
    public int maxNum { get; set; }

    /// <summary>Beyond the limit the one with the longest life left goes; of equals the newest.</summary>
    public override void addFunnel(FunnelBullet bit)
    {
        base.addFunnel(bit);
        if (maxNum < 1 || funnelNum <= maxNum)
            return;
        // With 5, 8 and 8 seconds left the third goes, since a tie moves on to the later drone.
        _waiting.Concat(_attacking).Aggregate(static (chosen, next) => next.lifeTime >= 0 && next.lifeTime >= chosen.lifeTime ? next : chosen).Remove();
        Purge();
    }

    protected override void Lead()
    {
        if (_attacking.Count > 0)
            CallBack();
        else if ((_waitTime -= StepTime) < 0 && !_waiting.Exists(static drone => drone.DoesMoveing) && FindTargets() is [_, ..] targets)
            Launch(targets);
        if (isRotWait)
            _rotationOffset += StepTime * MathF.PI * rotateRate;
        Point();
    }

    void CallBack()
    {
        // Runs backwards, as RemoveAt moves up the drones behind it. A drone whose target has died
        // comes back too, as IsHitsTarget holds for it.
        for (var i = _attacking.Count - 1; i >= 0; i--)
            if (_attacking[i] is { IsHitsTarget: true } drone)
            {
                (drone._targetChara, drone._wait) = (null, Rest);
                _attacking.RemoveAt(i);
                _waiting.Add(drone);
            }
    }

    void Launch(List<CharaBehavior> targets)
    {
        _rotationOffset += MathF.PI / 2;
        Point();
        for (var i = 0; i < _waiting.Count; i++)
        {
            var drone = _waiting[i];
            (drone._targetChara, drone._attackDelay) = (targets[i % targets.Count], LaunchGap * i);
            // A foe still listed from the last sortie would make IsHitsTarget true, and CallBack
            // would fetch the drone before it struck.
            drone.ClearHitList();
            drone.SetSpeed(LaunchSpeed, Direction(drone.Position - _parentChara.Position));
        }
        _attacking.AddRange(_waiting);
        _waiting.Clear();
        // Lead counts this down only while no drone is out, so the pause begins with the last
        // return.
        _waitTime = interval;
    }

    void Point()
    {
        for (var i = 0; i < _waiting.Count; i++)
            if ((_waiting[i]._wait -= StepTime) < 0)
                _waiting[i].SetTargetPos(PlaceOf(i, _parentChara._bodySphereColliderRadius), forceTurn: false);
        foreach (var drone in _attacking)
            if (drone._targetChara)
                drone.SetTargetPos(drone._targetChara.Position, forceTurn: false);
    }
}

/*
 * Leads a flock through a cycle of waiting, sortie and return. Lead first moves drones between
 * _waitFunnelList and _attackFunnelList, through Launch or CallBack, then turns the circle, and
 * lets Point hand out places last, so that they fit the new lists and angle. FunnelBullet does the
 * flying and striking; its _hitList tells CallBack when a drone is done.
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
        // A drone with less than 0 left replaces no other here, so it goes only if it heads the
        // sequence and none behind it has 0 or more.
        _waitFunnelList.Concat(_attackFunnelList).Aggregate(static (chosen, next) => next.lifeTime >= 0 && next.lifeTime >= chosen.lifeTime ? next : chosen).Remove();
        Purge();
    }

    protected override void Lead()
    {
        if (_attackFunnelList.Count > 0)
            CallBack();
        else if ((_waitTime -= Time.Step) < 0 && !_waitFunnelList.Exists(static drone => drone.DoesMoveing) && FindTargets() is [_, ..] targets)
            Launch(targets);
        if (isRotWait)
            _rotationOffset += Time.Step * MathF.PI * rotateRate;
        Point();
    }

    void CallBack()
    {
        for (var i = _attackFunnelList.Count - 1; i >= 0; i--)
            if (_attackFunnelList[i] is { IsHitsTarget: true } drone)
            {
                (drone._targetChara, drone._wait) = (null, Rest);
                _attackFunnelList.RemoveAt(i);
                _waitFunnelList.Add(drone);
            }
    }

    void Launch(List<CharaBehavior> targets)
    {
        _rotationOffset += MathF.PI / 2;
        Point();
        // Five drones and two foes give the targets 0, 1, 0, 1, 0, and delays 0.1 seconds apart,
        // from 0 to 0.4.
        for (var i = 0; i < _waitFunnelList.Count; i++)
        {
            var drone = _waitFunnelList[i];
            (drone._targetChara, drone._attackDelay) = (targets[i % targets.Count], LaunchGap * i);
            drone.ClearHitList();
            // It sets out away from the owner and bends toward its foe from there, since Point
            // passes forceTurn as false.
            drone.SetSpeed(LaunchSpeed, Direction(drone.Position - _parentChara.Position));
        }
        _attackFunnelList.AddRange(_waitFunnelList);
        _waitFunnelList.Clear();
        _waitTime = interval;
    }

    void Point()
    {
        for (var i = 0; i < _waitFunnelList.Count; i++)
        {
            // Runs on below 0, so a drone gets a place each step, except in the 0.05 seconds after
            // CallBack.
            _waitFunnelList[i]._wait -= Time.Step;
            if (_waitFunnelList[i]._wait < 0)
                _waitFunnelList[i].SetTargetPos(PlaceOf(i, _parentChara._bodySphereColliderRadius), forceTurn: false);
        }
        foreach (var drone in _attackFunnelList)
            if (drone._targetChara)
                drone.SetTargetPos(drone._targetChara.Position, forceTurn: false);
    }
}

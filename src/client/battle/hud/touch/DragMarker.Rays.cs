using System.Numerics;

namespace Veylorn;

// What lies under a finger. Units that stand in each other's way take turns: each touch goes to the nearest that has not had one.
public sealed partial class DragMarker
{
    const string UnitTag = "Character", GroundTag = "Ground";

    readonly RayHit[] _hitBuffer = new RayHit[64];
    readonly List<CharaBehavior> _TouchSupportData_Down = new(20), _TouchSupportData_Up = new(20);

    /// <summary>The unit that was touched last; a release that meets nothing is aimed along the line from it.</summary>
    CharaBehavior? _targetCollisionNode;
    float _fTartgetCollisionSphereRadius;

    /// <summary>The middle of its body.</summary>
    Vector3? _CharaSelectPos => _targetCollisionNode && _targetCollisionNode.BodyTransform is { } body
        ? body.Position + body.Up * _fTartgetCollisionSphereRadius : null;

    static CharaBehavior? UnitOf(RayHit hit) => hit.Object.Tag == UnitTag ? hit.Object.GetAbove<CharaBehavior>() : null;

    Span<RayHit> Cast(Ray ray)
    {
        var hits = _hitBuffer.AsSpan(0, Physics.Cast(ray, _hitBuffer));
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return hits;
    }

    /// <returns>The nearest unit that has not had its turn, or the nearest of all when each has.</returns>
    static RayHit? NextInTurn(Span<RayHit> hits, List<CharaBehavior> history, Func<CharaBehavior, bool> counts)
    {
        RayHit? first = null;
        foreach (var hit in hits)
            if (UnitOf(hit) is { } unit && CanPick(unit) && counts(unit))
            {
                if (!history.Contains(unit))
                    return hit;
                first ??= hit;
            }
        history.Clear();
        return first;
    }

    void Touch(Ray ray)
    {
        if (NextInTurn(Cast(ray), _TouchSupportData_Down, static _ => true) is not { } hit)
            return;
        var touched = UnitOf(hit)!;
        _TouchSupportData_Down.Add(touched);
        // An enemy has its turn too, or nobody could strike at one that stands before a fellow. The release gives the order.
        if (!touched.IsPlayer)
            return;
        if (touched is { _isSubCharacter: true, buddyChara: { } partner })
        {
            partner.SetBuddyChara(touched, true);
            touched.SetBuddyChara(partner, false);
        }
        SelectPlayerCharacter(touched);
        (_targetCollisionNode, _fTartgetCollisionSphereRadius) = (touched, touched._bodySphereColliderRadius * (touched.BodyTransform?.LocalScale.Y ?? 1));
        touched.chara_OnFingerDown(touched, ray);
        _TouchSupportData_Up.Clear();
    }

    /// <param name="passed">A drag goes through the unit that it began on.</param>
    RayHit? FindTarget(Ray ray, CharaBehavior? passed, bool remembers)
    {
        var hit = Meet(ray, unit => unit != passed && !IsPassedThrough(unit)) ?? CorrectAim(ray);
        if (remembers && hit is { } met && UnitOf(met) is { } target)
            _TouchSupportData_Up.Add(target);
        return hit;
    }

    bool IsPassedThrough(CharaBehavior unit) => unit.IsPlayer && (PlayerSwapMode == ePlayerSwapMode.kNoUse
        || PlayerSwapMode == ePlayerSwapMode.kNoUse_EnemyPos && GroundManager.GetGroundX(unit.Position.X) < GroundManager.frontLine);

    RayHit? Meet(Ray ray, Func<CharaBehavior, bool> counts)
    {
        var hits = Cast(ray);
        if (NextInTurn(hits, _TouchSupportData_Up, counts) is { } unit)
            return unit;
        foreach (var hit in hits)
            if (hit.Object.Tag == GroundTag)
                return hit;
        return null;
    }

    /// <summary>Looks for an enemy on the level line through the finger and the touched unit: beyond the finger first, then between the two.</summary>
    RayHit? CorrectAim(Ray ray)
    {
        if (_CharaSelectPos is not { } middle || !ray.Meets(new(Vector3.UnitY, -middle.Y), out var distance))
            return null;
        var finger = ray.At(distance);
        var way = middle - finger;
        var between = Meet(new(finger, way), static unit => !unit.IsPlayer) is { } near && near.Distance <= way.Length() ? near : (RayHit?)null;
        return between?.Distance == 0 || way.Length() < 0.5f ? between : Meet(new(finger, -way), static unit => !unit.IsPlayer) ?? between;
    }
}

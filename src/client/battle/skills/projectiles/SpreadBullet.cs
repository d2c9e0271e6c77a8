/*
 * Flies on until it touches units, notes them in _hitList and sets off its blast at one of them;
 * without an owner it goes with no blast.
 */
namespace Veylorn;

/// <summary>A shot that does nothing by itself, and explodes on whom it meets.</summary>
public sealed class SpreadBullet : Bullet
{
    BulletBlast _blast;

    public void Initialize(SceneObject? effectObj, in BulletShot shot, BulletBlast blast)
    {
        Launch(effectObj, shot);
        _blast = blast;
    }

    protected override void OnStep()
    {
        Move(new(_velocity, 0));
        if (!HasOwner())
        {
            Remove();
            return;
        }
        if (UpdateTargetList() is not [_, ..] touched)
            return;
        foreach (var (unit, _) in touched)
            _hitList.Add(unit);
        if (!Pierces)
            Finish();
        // With three units touched, a piercing shot bursts at the third, another at the first.
        Explode(_blast, touched[Pierces ? ^1 : 0].Chara.Position, _parentChara!.OtherSide, _pushPower);
    }
}

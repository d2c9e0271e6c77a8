/*
 * Flies like a bullet until it touches a unit or reaches the edge of the field, then hangs there
 * until it explodes. OnStep moves it while SHOOTING and afterwards runs the countdown; OnFrame
 * keeps it on the unit that it hangs on and looks for the edge. Both ways of sticking go through
 * Stick, the one place that sets WAITBOM, so the countdown starts only there.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>A bomb that sticks to the first foe that it strikes, or to the field's end, and explodes a while later.</summary>
public sealed class BulletSticky : Bullet
{
    enum STATE { SHOOTING, WAITBOM }

    STATE _state;
    BulletBlast _blast;
    float m_BombPushPower, _waitBom;
    bool _bombEnemyOnly;
    string _makerName = "";
    CharaBehavior? _stickChara;

    /// <param name="enemyOnly">False lets the blast strike friends, too.</param>
    public void Initialize(SceneObject? effect, in BulletShot shot, BulletBlast blast, float blastPush, float wait, bool enemyOnly, string markerName)
    {
        Launch(effect, shot);
        _blast = blast;
        m_BombPushPower = blastPush;
        _waitBom = wait;
        _bombEnemyOnly = enemyOnly;
        _makerName = markerName;
        Battle?.addContRemoveBullet(this);
    }

    protected override void OnStep()
    {
        if (!HasOwner())
            Remove();
        else if (_state == STATE.SHOOTING)
            Fly();
        else if ((_waitBom -= Time.Step) < 0 || (_stickChara && !_stickChara.IsAlive))
            setBomb();
    }

    protected override void OnFrame()
    {
        // Only the edge that it flies toward counts: in column 0 it sticks with a negative X
        // velocity, but flies on with a positive one.
        var column = GroundManager.GetGroundX(Position.X);
        if (_stickChara)
            Position = _stickChara.Position;
        else if (_state == STATE.SHOOTING && (_velocity.X < 0 ? column < 1 : _velocity.X > 0 && column >= GroundManager.groundWidth))
            Stick(Position with { X = column < 1 ? GroundManager.GetPosXMin() : GroundManager.GetPosXMax() }, GroundManager._vOffsetEffectBack);
    }

    protected override void OnDestroy() => Battle?.removeContRemoveBullet(this);

    void setBomb()
    {
        Explode(_blast, Position, _bombEnemyOnly ? _parentChara!.OtherSide : eCharaType.ALL, m_BombPushPower);
        Remove();
    }

    void Fly()
    {
        Move(new(_velocity, 0));
        if (UpdateTargetList() is not [var nearest, ..])
            return;
        // A unit that dies of this strike sets the bomb off at the next step, however long the
        // wait.
        Strike(_stickChara = nearest.Chara);
        Stick(_stickChara.Position, GroundManager._vOffsetEffect);
    }

    void Stick(Vector3 place, Vector3 markerOffset)
    {
        FadeEffect();
        (_state, Position) = (STATE.WAITBOM, place);
        _myEffect = MakeEffect(_makerName).Hang(Object, markerOffset);
    }
}

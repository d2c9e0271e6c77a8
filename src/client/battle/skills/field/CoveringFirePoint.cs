/*
 * Waits on one spot and, whenever the interval is over, sends a delayed shell down on its own
 * position until its shots or its time run out. Call initialize before the first step, because it
 * sets the shot, the count and the marker. OnStep first lets go of a fallen owner, then asks
 * IsEnableAttack and fires through ShootDelayBullet, and last decides whether the point is done.
 * The watched circle and the place where shells land are separate and may lie apart.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>Calls shells down on its place at an interval. It goes on when its maker has fallen.</summary>
public sealed class CoveringFirePoint : Component
{
    public enum FIRE_TYPE
    {
        AUTO,

        /// <summary>Only while a foe stands in the circle that it watches.</summary>
        IN_ENEMY,
    }

    /// <summary>Seconds from a call to its shell's landing; the marker stays until the last one is down.</summary>
    const float _delay = 0.5f, MarkerStays = 0.7f;

    readonly List<CharaBehavior> _targetList = [];
    BulletShot _shot;
    FIRE_TYPE _fireType;
    Vector3 _searchPos;
    float _radius, _searchRadius, _interval, _passTime, _timeLimit;
    int _shotsLeft;
    string _bulletEffName = "", _burstEffName = "", _seName = SkillCues.Bomb;
    SceneObject? _fireMaker;

    public CharaBehavior? attcker { get; private set; }
    public AttackEffectCtrl? atkEffCtrl { get; set; }

    /// <param name="timeLimit">None at 0 or less.</param>
    public void initialize(BulletShot shot, float rad, Vector3 searchPos, float searchRadius, float interval, int fireCount, float timeLimit, FIRE_TYPE fireType,
        string bulletEffName, string burstEffName, string makerName)
    {
        _shot = shot;
        attcker = shot.Owner;
        _radius = rad;
        (_searchPos, _searchRadius) = (searchPos, searchRadius);
        _interval = interval;
        _shotsLeft = fireCount;
        (_timeLimit, _fireType, _bulletEffName, _burstEffName) = (timeLimit, fireType, bulletEffName, burstEffName);
        // The offset puts the marker on the watched circle, not on the landing place, and the
        // scale below fits it to that circle.
        _fireMaker = MakeEffect(makerName).Hang(Object, searchPos - Object.Position);
        _fireMaker?.LocalScale = new(searchRadius, 1, searchRadius);
    }

    public void SetSE(string seName) => _seName = seName;

    protected override void OnStep()
    {
        if (!Arena.Lives(attcker))
            attcker = null;
        _passTime += Time.Step;
        // While the shot is refused the time keeps growing, so a foe who walks in late draws a
        // shell in that same step. Firing resets the time to 0: after 3 seconds of waiting at an
        // interval of 1, one shell falls, not three.
        if (_passTime >= _interval && IsEnableAttack())
            ShootDelayBullet();
        if (_shotsLeft <= 0)
        {
            // The marker hangs below this object, so it is handed to the parent first and can
            // outlast the Vanish that follows.
            _fireMaker?.SetParent(Object.Parent, keepPlace: true);
            _fireMaker?.Recycle(MarkerStays);
            this.Vanish();
        }
        else if (_timeLimit > 0)
        {
            _timeLimit -= Time.Step;
            if (_timeLimit <= 0)
                this.Vanish();
        }
    }

    protected override void OnDestroy() => Battle?.deleteFirePointTransform(this);

    /// <summary>
    /// The side is read from the shot, since attcker may be null by now.
    /// </summary>
    bool IsEnableAttack() => _fireType == FIRE_TYPE.AUTO || BtlHitUtil.CheckHitList_Circle(Arena.Present(_targetList, BtlTargetUtil.GetEnemyType(_shot.Side)), _searchPos, _searchRadius, 0.2f) > 0;

    void ShootDelayBullet()
    {
        (_passTime, _shotsLeft) = (0, _shotsLeft - 1);
        var shell = Bullet.Create<BulletDelay>("bullet_delay");
        shell.Initialize(null, _shot with { Owner = attcker! }, Object.Position, default, _delay, _bulletEffName, _burstEffName, _seName, isDeadRemove: false);
        shell.SetAttackRange_Circle(Object.Position, _radius);
        shell._atkEffCtrl = atkEffCtrl;
    }
}

/*
 * Flies a bomb to its landing place, lets it lie, and sets it off. OnFrame drives the states: Fly
 * ends Flying, reqBomb lights the fuse, and execBomb deals the damage, lights the bombs around it
 * and breaks walls. A foe that comes near skips the fuse; the end of its life or another bomb's
 * blast goes through it. Bombs find each other through the battle's list, which OnDestroy leaves.
 * initialize has to run before the first frame, since that already reads the shot.
 */
using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>A thrown bomb. It lies until a foe comes near, its life is over, or another one sets it off.</summary>
public sealed class BombThrowCtrl : Component
{
    enum State { Flying, Lying, Lit, Gone }

    const float FlightTime = 0.5f, FlightHeight = 2, FuseTime = 0.5f, Size = 0.9f;

    static readonly Vector3[] WaysApart = [Vector3.UnitX, Vector3.UnitZ, Vector3.Normalize(new(1, 0, 1))];

    readonly List<CharaBehavior> _foes = [];
    BulletShot _shot;
    State _state;
    SceneObject? _bodyTrans;
    /// <summary>
    /// _endPos is shifted by up to 0.01 in x and z, so bombs thrown at one spot hardly ever lie
    /// exactly on each other.
    /// </summary>
    Vector3 _startPos, _endPos, _BombBodyLocalBase;
    float _radius, _lifeTime, _fBomBonus, _AtkRate = 1;
    float _passThrowTime, _passLifeTime, _bBombReqTimer;
    bool _bAdjust = true;

    public AttackEffectCtrl? atkEffCtrl { get; set; }

    Vector3 Position => Object.Position;
    /// <summary>
    /// Smaller x is further ahead. Without a battle the comparison with null is false.
    /// </summary>
    bool IsPastBossLine => Position.X <= Battle?.GetBossLine();

    /// <param name="lifeTime">Seconds from its landing.</param>
    /// <param name="bonus">By how much its damage grows each time another one sets it off.</param>
    public void initialize(BulletShot shot, float radius, Vector3 landing, float lifeTime, float bonus)
    {
        (_shot, _radius, _lifeTime, _fBomBonus) = (shot, radius, lifeTime, bonus);
        (_startPos, _endPos) = (Position, landing + new Vector3(Rng.Range(-0.01f, 0.01f), 0, Rng.Range(-0.01f, 0.01f)));
        _bodyTrans = Object.Find("BombBody");
        _BombBodyLocalBase = _bodyTrans?.LocalPosition ?? default;
    }

    /// <summary>
    /// Each call starts the fuse anew and multiplies the rate: with a bonus of 1.5, two neighbours'
    /// blasts make 2.25 times the damage.
    /// </summary>
    public void reqBomb(float rate) => (_state, _bBombReqTimer, _AtkRate) = (State.Lit, FuseTime, _AtkRate * rate);

    protected override void OnFrame()
    {
        // A bomb whose owner is gone breaks up without a blast, in whatever state it is.
        if (!Arena.Lives(_shot.Owner))
        {
            Object.Find(EffectBrush.LookName)?.Destroy();
            Add<ShieldBreakCtrl>().InitializeBreakRand(1, false, 0);
            DestroyNow();
            return;
        }
        // Fly stands before the drama check, so a thrown bomb still lands during a drama, while
        // life and fuse wait.
        if ((_state == State.Flying && !Fly()) || Arena.IsDrama)
            return;
        _passLifeTime += Time.Delta;
        // The fuse is lit early so that it burns out as the life ends: a life of 5 s lights it
        // after 4.5.
        if (_state == State.Lying && _lifeTime < _passLifeTime + FuseTime)
        {
            reqBomb(1);
            return;
        }
        if (_state == State.Lit)
        {
            // The tremor is added to the stored base, not to the current position, so the body
            // can't drift.
            _bodyTrans?.LocalPosition = _BombBodyLocalBase + ObjectWall.Tremor();
            _bBombReqTimer -= Time.Delta;
        }
        if (_state == State.Lit ? _bBombReqTimer <= 0 : IsApproached())
            execBomb();
        else if (_bAdjust)
            inner_AdjustPosition();
    }

    protected override void OnDestroy() => Battle?.deleteBombTransform(this);

    /// <returns>Whether it has landed.</returns>
    bool Fly()
    {
        var share = MathF.Min(1, (_passThrowTime += Time.Delta) / FlightTime);
        Object.Position = Vector3.Lerp(_startPos, _endPos, share);
        // Only the body rises, by 2 units at half time; the object itself moves straight, and
        // distances are measured from it.
        _bodyTrans?.LocalY = _BombBodyLocalBase.Y + FlightHeight * MathF.Sin(share * MathF.PI);
        if (share >= 1)
            _state = State.Lying;
        return share >= 1;
    }

    bool IsApproached()
    {
        foreach (var foe in Arena.Present(_foes, _shot.Owner.OtherSide))
            if (IsPastBossLine || BtlHitUtil.IsHit_Circle(foe, Position, Size / 2, 0.5f))
                return true;
        return false;
    }

    void execBomb()
    {
        // Gone comes first, so that the loop over the bombs below passes over this one.
        _state = State.Gone;
        var body = (_bodyTrans ?? Object).Position;
        Sfx.Play(SkillCues.Bomb, body);
        Show(BtlEffectUtil.GetBombEffect_SPREAD(0, _shot.Owner._param.effectFlag, ""), body + Direction(CameraPosition - body) * 5 + Vector3.UnitY * 0.787f);
        var damage = SaturationUtils.CastToInt(_AtkRate * _shot.Damage);
        // Past the boss line, a big boss is hit at any distance; others have to be within the
        // radius.
        foreach (var foe in Arena.Present(_foes, _shot.Owner.OtherSide))
            if ((IsPastBossLine && foe._param.isBigBossType) || BtlHitUtil.IsHit_Circle(foe, Position, _radius, 0.5f))
                _shot.Owner.Attack(_shot.DamageType, foe, damage, _shot.Push, _shot.Flags, atkEffCtrl: atkEffCtrl);
        foreach (var other in Battle?.getBombTransform() ?? [])
            if (other._state is State.Lying or State.Lit && Vector3.Distance(other.Position, Position) < _radius + Size)
                other.reqBomb(other._fBomBonus);
        BreakWalls();
        this.Vanish();
    }

    void BreakWalls()
    {
        const float HalfCell = GroundManager.boxWidth / 2;
        // Reverse copies the walls before it yields the first, so the list may change while they
        // break.
        foreach (var wall in Enumerable.Reverse(Battle?.getWallTransform() ?? []))
        {
            var way = wall.Position - Position;
            if (way.Length() > _radius + HalfCell)
                continue;
            // A wall within half a cell in x scatters on the spot; one further off flies away from
            // the bomb, by the sign of way.X.
            var (length, isHere) = (Rng.Range(1.1f, 2), MathF.Abs(way.X) <= HalfCell);
            wall.Get<ObjectWall>()?.setBreak(isHere ? ObjectWall.Scatters : ObjectWall.FliesOff, isHere ? length : MathF.CopySign(length, way.X), ObjectWall.BreakDelay);
        }
    }

    /// <summary>Bombs that lie on each other roll apart.</summary>
    void inner_AdjustPosition()
    {
        // The check goes on only while bombs overlap: touching another sets the flag again for
        // both.
        _bAdjust = false;
        foreach (var other in Battle?.getBombTransform() ?? [])
        {
            if (other == this || other._state != State.Lying || Vector3.Distance(other.Position, Position) >= Size)
                continue;
            var way = Direction(other.Position - Position);
            // With no direction between them, one of three fixed ways is drawn. Each bomb moves
            // 0.5 units a second, so the two part at 1.
            var step = Vector3.Transform(way == default ? WaysApart[Rng.Range(0, WaysApart.Length)] : way, Angles.About(Vector3.UnitY, Rng.Range(-20f, 20))) * 0.5f * Time.Delta;
            other.Object.Position += step;
            Object.Position -= step;
            _bAdjust = other._bAdjust = true;
        }
    }
}

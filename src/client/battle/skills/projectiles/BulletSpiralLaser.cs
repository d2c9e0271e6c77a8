using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>A beam: one line through points that fly out one after the other, each of which strikes by itself.</summary>
public sealed class BulletSpiralLaser : Bullet
{
    sealed class cPBullet
    {
        /// <summary>It strikes, and counts for the line's ends.</summary>
        public bool _bEnable;
        public float _lifeTime, _fBRate;
        public int _damage;

        /// <summary>From the laser's own place.</summary>
        public Vector3 _position;
        public List<CharaBehavior>? _hitList;
    }

    const int MostPoints = 512;

    /// <summary>The oldest first, with those that are not out yet.</summary>
    readonly List<cPBullet> _PointList = [];

    /// <summary>The effect's lines, each with its share of the beam's width.</summary>
    (LineRenderer Line, float Share)[] _lines = [];
    LaserBeam _beam;
    Vector3 _offset;
    float _lifeTime, _bulletPassTime;
    int _bulletAddNum, _bulletNowNum;
    bool _bForceFinish;
    SePlayer.SEPoolCtrl? _LaserSeCtrl;

    public bool BulletAllFire => _bForceFinish || _bulletAddNum >= _beam.Points;

    int InPlay => Math.Clamp(_bulletNowNum, 0, _PointList.Count);

    /// <param name="shot">Its velocity is only the direction.</param>
    /// <param name="offset">Its place, from its owner.</param>
    public void Initialize(SceneObject look, in BulletShot shot, LaserBeam beam, Vector3 offset, SceneObject? muzzle)
    {
        Load(shot with { Flags = shot.Flags | ATTACK_FLAG.ISBULLET.Bit() });
        (_beam, _offset) = (beam with { Points = Math.Min(beam.Points, MostPoints) }, offset);
        _lines = [.. look.Hang(Object, default)!.GetAllBelow<LineRenderer>().Select(static line => (line, line.StartWidth))];
        for (var i = 0; i < _beam.Points; i++)
            _PointList.Add(new()
            {
                _bEnable = i == 0 || (beam.CollisionStep != 0 && i % beam.CollisionStep == 0),
                _fBRate = (float)i / Math.Max(1, _beam.Points - 1), _damage = _damage, _hitList = Pierces ? [] : null,
            });
        _myEffect = muzzle.Hang(Object, GroundManager._vOffsetEffect - Vector3.UnitZ * 0.2f);
        TurnEffect(new(_velocity, 0));
        addBullet();
        Draw();
        var sounds = SoundManager.GetSePlayer();
        _LaserSeCtrl = sounds.PlaySoundEffect(sounds.GetSE("SE_MAGIC_LAZOR_01"), "SE_MAGIC_LAZOR_01", Position, 1, loop: true, 1);
        Sfx.Play("SE_MAGIC_LAZOR_02", Position);
    }

    /// <summary>No more points come; those that are out fly on.</summary>
    public void forceStop()
    {
        (_bForceFinish, _bulletNowNum) = (true, InPlay);
        _PointList.RemoveRange(_bulletNowNum, _PointList.Count - _bulletNowNum);
        FadeEffect();
    }

    protected override void OnStep()
    {
        var rests = Arena.IsDrama || Battle?.isGamePaused == true;
        if (rests)
        {
            _LaserSeCtrl?.Pause();
            return;
        }
        if (_LaserSeCtrl?.isPlay() == false)
            _LaserSeCtrl.Play();
        _lifeTime += Time.Step;
        _bulletPassTime += Time.Step;
        if (_bulletPassTime >= _beam.Gap)
        {
            _bulletPassTime -= _beam.Gap;
            addBullet();
        }
        update_pos();
        Draw();
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < InPlay; i++)
            _PointList[i]._bEnable &= !IsPastColumns(Position.X + _PointList[i]._position.X, margin: 2);
        update_line();
        if (!BulletAllFire && (!HasOwner() || !Arena.IsFighting))
            forceStop();
        if (BulletAllFire && InPlay == 0)
            Remove();
    }

    protected override void OnDestroy()
    {
        _LaserSeCtrl?.Fade(0, 0.5f, stops: true);
        // The next beam reads its shares from these lines.
        foreach (var (line, share) in _lines)
            line.StartWidth = line.EndWidth = share;
    }

    void addBullet()
    {
        if (BulletAllFire)
            return;
        _bulletNowNum++;
        _bulletAddNum++;
        if (_bulletAddNum >= _beam.Points - 1)
            FadeEffect();
    }

    void update_pos()
    {
        if (HasOwner() && _beam.Follows)
            Position = new(BulletAllFire ? Position.X : _parentChara!.Position.X + _offset.X, Position.Y, _parentChara!.Position.Z + _offset.Z);
        // A hit may stop the laser, which shortens the list.
        for (var i = 0; i < InPlay; i++)
        {
            var point = _PointList[i];
            if (i == 0 && !point._bEnable)
                continue;
            var (from, life) = (point._position, point._lifeTime += Time.Step);
            point._position = new(_velocity.X * _beam.Speed * life, 0, _beam.Swing * MathF.Sin(life * float.DegreesToRadians(_beam.SwingRate)));
            if (point._bEnable && HasOwner())
                checkCollision(point, Position + from, Position + point._position);
        }
        update_line();
    }

    void checkCollision(cPBullet point, Vector3 from, Vector3 to)
    {
        _bStopMultihit = false;
        foreach (var (unit, _) in UpdateTargetSpanList(from, to, point._hitList, UsualRadius, _radius))
        {
            Strike(unit, point._damage);
            point._hitList?.Add(unit);
            point._bEnable = Pierces;
            if (!Pierces || _bStopMultihit)
                return;
        }
    }

    /// <summary>Drops spent points from both ends. One stays at each, where the line ends on what it struck.</summary>
    void update_line()
    {
        while (_PointList is [{ _bEnable: false } head, ..] && !(_PointList is [_, { _bEnable: true } next, ..] && head._lifeTime > next._lifeTime))
            Drop(0);
        while (_PointList is [.., { _bEnable: false }] and not [.., { _bEnable: true }, _])
            Drop(_PointList.Count - 1);

        void Drop(int index)
        {
            _PointList.RemoveAt(index);
            _bulletNowNum--;
        }
    }

    void Draw()
    {
        var allLife = _beam.Points * _beam.Gap;
        var width = _beam.Width + (_lifeTime < allLife ? MathF.Sin(_lifeTime * MathF.PI / allLife) * (_beam.PeakWidth - _beam.Width) : 0);
        _radius = width / 2;
        foreach (var (line, share) in _lines)
        {
            line.StartWidth = line.EndWidth = width * share;
            line.Points.Clear();
            for (var i = 0; i < InPlay; i++)
                line.Points.Add(GroundManager._vOffsetEffect + _PointList[i]._position);
            if (!BulletAllFire)
                line.Points.Add(GroundManager._vOffsetEffect);
            // The picture is spread over the whole beam, also over what is not out yet.
            if (line.Points.Count > 1 && _beam.Points > 1)
                line.Material?.SetPlacement("_MainTex", new((line.Points.Count - 1f) / (_beam.Points - 1), 1), new(_PointList[0]._fBRate, 0));
        }
        if (_PointList is [var head, ..])
            _LaserSeCtrl?.srcTransform?.Position = Position + head._position;
    }
}

using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>A rock that blocks a cell for a time. Told to break, it shakes and flies to pieces.</summary>
public sealed class ObjectWall : Component
{
    /// <summary>How its pieces go: to both sides, or all one way.</summary>
    public const int Scatters = 0, FliesOff = 1;
    public const float BreakDelay = 0.3f;

    SceneObject? _wallTransform;
    Vector3 _LocalBase;
    (int Type, float Length)? _break;
    float _genObjTime = 0.4f, _breakTime;

    public float lifeTime { get; private set; }

    /// <summary>How far something that is about to burst is off its place.</summary>
    internal static Vector3 Tremor() => new Vector3(Arena.LookDraws.NextSingle() - 0.5f, 0, Arena.LookDraws.NextSingle() - 0.5f) * 0.08f;

    /// <param name="bWall">Units can't pass it.</param>
    public void Initialize(float time, bool bWall)
    {
        (lifeTime, _LocalBase) = (time, GroundManager._vOffsetFieldObject);
        ShowMinor("Prefab/BtEffect_SP_EarthWall", Object.Position + _LocalBase);
        if (bWall)
            Battle?.addWallTransform(Object);
    }

    /// <summary>Of two breaks the sooner one holds.</summary>
    public void setBreak(int type, float len, float time)
    {
        if (_break is null || time <= _breakTime)
            (_break, _breakTime) = ((type, len), time);
    }

    protected override void OnStep()
    {
        if (Arena.IsDrama)
            return;
        if (_genObjTime > 0)
        {
            _genObjTime -= Time.Step;
            if (_genObjTime <= 0)
                _wallTransform = MakeEffect("Prefab/BtEffect_SP_EarthWall_rock").Hang(Object, _LocalBase);
        }
        if (_wallTransform && _break is var (type, length))
        {
            _wallTransform.LocalPosition = _LocalBase + Tremor();
            _breakTime -= Time.Step;
            if (_breakTime <= 0)
            {
                Shatter(_wallTransform, type, length);
                return;
            }
        }
        lifeTime -= Time.Step;
        if (lifeTime > 0)
            return;
        Battle?.deleteWallTransform(Object);
        this.Vanish();
    }

    void Shatter(SceneObject rock, int type, float length)
    {
        SoundManager.GetSePlayer().PlaySE("SE_CHARA_GET_01", Object.Position, pitch: 3);
        Battle?.deleteWallTransform(Object);
        rock.SetParent(Object.Parent, keepPlace: true);
        if (type == Scatters)
            rock.Add<ShieldBreakCtrl>().InitializeBreakRand(length, false, 0);
        else
            rock.Add<ShieldBreakCtrl>().InitializeBreak(length, false, 0);
        this.Vanish();
    }
}

using System.Numerics;

namespace Veylorn;

/// <summary>Comes with an effect, and leads a commanded move: it shows the way, and says when the unit may set out.</summary>
public class PcommandCtrlBase : Component
{
    protected CharaBehavior? _parent, _GoalChara;
    protected Vector3 _GoalPos;
    protected float _moveTime;

    public void setChara(CharaBehavior chara) => _parent = chara;
    public void setGoalChara(CharaBehavior? chara) => _GoalChara = chara ?? _GoalChara;
    public void setGoalPos(Vector3 pos) => _GoalPos = pos;
    public void setMoveTime(float time) => _moveTime = time;

    public bool isTargetBigBoss() => _GoalChara && _GoalChara._param.isBigBossType;
    public float getTargetBodyRange() => _GoalChara ? _GoalChara._param.bodyRadius : 0;

    public virtual void init() { }
    public virtual bool isWait() => false;
    public virtual Vector3 getEndPos() => default;

    /// <summary>Where on its target the unit aims.</summary>
    public virtual SceneObject? getAttackNode() => null;

    public virtual void exit() => Object.Destroy();
}

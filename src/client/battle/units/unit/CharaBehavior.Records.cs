using System.Numerics;

namespace Veylorn;

// What a unit hands to its skills, jumps and bodies.
public sealed partial class CharaBehavior
{
    public enum eMutateFacePtn { NONE = -1, TYPE0, TYPE1, TYPE2, MAX }
    public enum eTouchPanelCallbackType : byte { kSkill }

    public delegate void CharaBehaviorTouchPanelCallback(eTouchPanelCallbackType type, CharaBehavior? touched, Vector3 ground);
    public delegate bool RS_FUNC_EVENT();

    /// <summary>Eases a jump: takes and gives its progress from 0 to 1.</summary>
    public delegate float rateCtrl(float rate);

    /// <summary>Moves a jumping unit by itself, until it sets <paramref name="end"/>. That comes set when the jump is cut short.</summary>
    public delegate void freeJumpCtrl(object? obj, ref sJumpWork work, ref bool end);

    public readonly record struct TouchPanelCallbackData(eTouchPanelCallbackType _type, CharaBehaviorTouchPanelCallback _callback);
    public readonly record struct RS_FUNC_CLASS(RS_FUNC_EVENT _func, SKILL_TYPE _type, int _skillid);

    /// <summary>Somebody who has hit the unit lately.</summary>
    public sealed class cAttackedData(CharaBehavior attacker)
    {
        public readonly CharaBehavior _attacker = attacker;
        public readonly JOB_TYPE _jobType = attacker._param.jobType;
        public float _time;
    }

    /// <summary>One of a unit's bodies.</summary>
    public sealed class charaBodyData
    {
        public SceneObject body;
        public CharaMaterial? charaMat;
        public ClipPlayer? charaAnim;
        public SphereCollider? sphereCollider;
    }

    public struct sJumpWork
    {
        public bool _bJump;
        /// <summary>The jump also carries the unit over the ground.</summary>
        public bool _bSetjumpTarget;
        /// <summary>While no time has passed, the jump waits for the unit to be free.</summary>
        public float _fJumpAllTime, _fJumpPassTime;
        public float _fJumpMaxHeight, _fJumpRate;
        public Vector3 _posJumpStart, _posJumpTarget;
        public CharaBehavior? _targetChara;
        public Vector3 _targetCharaOffset;
        /// <summary>Seconds left in which only skills hurt.</summary>
        public float _nNoDamage;
        public rateCtrl? _funcRateCtrl;
        public freeJumpCtrl? _funcFreeCtrl;
        public object? _objFree;
    }

    public struct sHeroWork
    {
        public bool _bHero, _bBattleExit;
        public float _fHeroAllTime, _fHeroPassTime, _fHeroRate;
        /// <summary>Seconds that one use of the heroic skill takes off the stay.</summary>
        public float _fSkillCostTime;
        public SceneObject? _auraEffect;
        public float _fAttack, _fMove, _fGuard, _fHP;
        /// <summary>Ids of patterns.</summary>
        public List<int>? _Skill;
    }
}

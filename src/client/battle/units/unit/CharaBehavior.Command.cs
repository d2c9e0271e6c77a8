/*
 * Holds the working data of one commanded move: its places, its pace, whom it homes in on and what
 * controls it. The setters choose between a move by time and one by speed, and the later call
 * wins. State lives for two different spans: initialize clears it between commands, and
 * initializeSkill also drops what the commands of one skill hand on to each other.
 */
using System.Numerics;

namespace Veylorn;

public sealed partial class CharaBehavior
{
    /// <summary>The state of a move that a step of a skill commands.</summary>
    public sealed class cPCommandParam
    {
        public enum eMoveAxis { kXZ, kZ, kX }

        public bool _bSavePos;
        public Vector3 _savePos, _startPos, _endPos, _StartBodyPos;
        public bool _bMoveTimeType, _bWaitTimeType;
        public float _fMoveParam_speed, _fMoveParam_time, _fMovePassTime;
        public bool _bMoveJump, _bMoveDirFix, _bCtrlScript, _bFreeCtrl, _bInitMove, _bForceFinish;
        public eMoveAxis _moveAxis;

        public List<CharaBehavior>? _listCharaList;
        public int _nHomingIndex;
        public bool _bPosHomingChara;
        public CharaBehavior? _HomingChara;
        public Vector3 _HomingOffset;

        public bool _bFreeJump;
        public float _fFreeJoinTime, _fJumpHeight, _FreeJumpXDir, _headHeight;

        // What moves the unit in place of the command's own numbers.
        public PcommandCtrlBase? _CtrlBase;
        public bhSkillUtil.PCommand_FreeJumpParam? _freejumpParam;

        public void setSavePos(Vector3 pos) => (_savePos, _bSavePos) = (pos, true);
        /// <summary>
        /// The sign is dropped, so -2 and 2 both mean two seconds.
        /// </summary>
        public void setMoveTime(float time) => (_bMoveTimeType, _fMoveParam_time) = (true, Math.Abs(time));
        public void setMoveSpeed(float speed) => (_bMoveTimeType, _fMoveParam_speed) = (false, Math.Abs(speed));

        public void setWaitTime(float time)
        {
            // A wait is a timed move with one more flag, which setMoveTime and setMoveSpeed leave
            // set.
            setMoveTime(time);
            _bWaitTimeType = true;
        }

        /// <summary>For the next command of the same skill.</summary>
        public void initialize()
        {
            // The saved position, the character list and the homing index are left alone here, so
            // that a later command can still use them.
            _bMoveTimeType = _bWaitTimeType = _bPosHomingChara = _bMoveJump = _bCtrlScript = _bFreeCtrl = _bForceFinish = _bInitMove = _bFreeJump = false;
            _fMoveParam_speed = _fJumpHeight = _headHeight = 0;
            _endPos = _StartBodyPos = default;
            (_moveAxis, _HomingChara, _bMoveDirFix, _FreeJumpXDir) = (eMoveAxis.kXZ, null, true, 1);
            (_CtrlBase, _freejumpParam) = (null, null);
        }

        public void initializeSkill()
        {
            initialize();
            (_savePos, _bSavePos, _listCharaList, _nHomingIndex) = (default, false, null, 0);
        }

        public void ExitController()
        {
            // Clearing the reference afterwards makes a second call do nothing.
            if (_CtrlBase)
                _CtrlBase.exit();
            _CtrlBase = null;
        }
    }
}

/*
 * Moves a unit by a script of up to ten commands. On the first step RunScript has Obey write each
 * command into the unit's work and gather the shared wishes in a Script, from which BeginMove sets
 * goal, speed and time. FollowScript then runs on each call to wait, fly freely, or walk or jump
 * towards the goal, until _bEndReq is set. At that point Exec_PCOMMAND lets go of the controller.
 */
using System.Numerics;
using static Veylorn.CharaBehavior.cPCommandParam;
using static Veylorn.SkillScene;

namespace Veylorn;

// A step that moves its user by a script: each of its ten numbers is a command with two operands, as pairs of digits.
// The work lies with the unit, so a saved place and a list of targets last from one step of a pattern to the next.
public sealed partial class bhSkillUtil
{
    /// <summary>
    /// The values are the leading digits of a script number. ShiftX to TenthCellsZ must keep their
    /// order and stay together, since Obey finds their unit of length by comparing values.
    /// </summary>
    enum Command
    {
        SavePlace = 1, SaveCell,
        InTime = 10, AtSpeed, ByJump, ByController, ByFreeFlight,
        ToSaved = 20, ToCell, ShiftX, ShiftZ, CellsX, CellsZ, TenthCellsX, TenthCellsZ,
        ListTargets = 30, NextTarget, Wait, RestartTargets,
        BlueTrail = 40, EndTrail, RedTrail,
    }

    /// <summary>What the commands of one step ask for together.</summary>
    struct Script
    {
        /// <summary>
        /// Moves keeps the step open after the script has run. Snaps measures a shift from the
        /// ground position of the user's cell instead of from where it stands.
        /// </summary>
        public bool Moves, IsRelative, Snaps;
        public Vector3 Shift;
        public float JumpHeight;
    }

    const float Tenth = 0.1f, UsualWalkTime = 0.5f, UsualJumpTime = 0.3f;

    CharaBehavior.cPCommandParam Work => _attacker._PCommandParamWork;

    /// <summary>Where the move leads now; one who is in the air is not followed.</summary>
    float GoalX => Work._HomingChara is { isJump: false } target && target ? target.Position.X : Work._endPos.X;

    internal void Exec_PCOMMAND()
    {
        if (IsFirstStep())
            RunScript();
        // The first piece of the move runs in the same call as the script. A script without a move
        // has already asked for the end and skips this.
        if (!_step._bEndReq)
            FollowScript();
        if (_step._bEndReq)
            Work.ExitController();
    }

    void RunScript()
    {
        Work.initialize();
        var script = default(Script);
        foreach (var word in (ReadOnlySpan<float>)[skillparam0, skillparam1, skillparam2, skillparam3, skillparam4, skillparam5, skillparam6, skillparam7, skillparam8, skillparam9])
        {
            // For example, -221500 gives command 22 (ShiftX), a = 15, b = 0 and a sign of -1,
            // which is a shift of -1.5 on X. A number of 0 gives command 0, which no case handles.
            var digits = (int)MathF.Abs(word);
            Obey(ref script, (Command)(digits / 10000 % 100), digits / 100 % 100, digits % 100, word < 0 ? -1 : 1);
        }
        // Waits until every word is read, so that shifts on X and Z join into one vector. They
        // replace a goal set by ToCell or ToSaved in the same script, whichever came first.
        if (script.IsRelative)
            Work._endPos = (script.Snaps ? GroundManager.GetGroundPos(Position) : Position) + script.Shift;
        if (script.Moves)
            BeginMove(script.JumpHeight);
        _step._bEndReq = !script.Moves;
    }

    void Obey(ref Script script, Command command, int a, int b, int sign)
    {
        switch (command)
        {
            case Command.SavePlace or Command.SaveCell:
                Work.setSavePos(command == Command.SaveCell ? GroundManager.GetGroundPos(checkPosRange(Position)) : checkPosRange(Position));
                break;
            case Command.InTime:
                Work.setMoveTime(a * Tenth);
                Work._bMoveDirFix = b == 1;
                break;
            case Command.AtSpeed:
                Work.setMoveSpeed(a * Tenth);
                Work._bMoveDirFix = b == 1;
                break;
            case Command.ByJump:
                Work._bMoveJump = true;
                // Kept twice: BeginMove starts a plain jump from the script's value, while a
                // controller's jump starts later in FollowScript from the work's value.
                script.JumpHeight = Work._fJumpHeight = a * Tenth;
                break;
            case Command.ByController:
                TakeController(carried: false);
                Work._fJumpHeight = a * Tenth;
                break;
            case Command.ByFreeFlight:
                TakeController(carried: true);
                (Work._bFreeCtrl, Work._fFreeJoinTime, Work._freejumpParam, script.JumpHeight) = (true, a * Tenth, PCommand_FreeJumpParam.Read(str5, _skillid), 0);
                break;
            case Command.ToSaved or Command.ToCell:
                (Work._endPos, script.Moves) = (command == Command.ToCell ? GroundManager.GetPos(a, b) : Work._savePos, true);
                break;
            case >= Command.ShiftX and <= Command.TenthCellsZ:
                var unit = command <= Command.ShiftZ ? Tenth : command <= Command.CellsZ ? GroundManager.boxWidth : GroundManager.boxWidth / 10;
                // Index 0 is X and 2 is Z. A second command for the same axis replaces the first:
                // CellsX with a = 3 and a minus sign sets X to three cell widths below the start.
                script.Shift[command is Command.ShiftX or Command.CellsX or Command.TenthCellsX ? 0 : 2] = sign * a * unit;
                (script.Moves, script.IsRelative, script.Snaps) = (true, true, script.Snaps || command > Command.ShiftZ);
                break;
            case Command.ListTargets:
                Work._listCharaList = Arena.Chosen(_attacker, b switch { 1 => eCharaType.ALL, 2 => _type, _ => _attacker.OtherSide }, a, out _);
                break;
            case Command.NextTarget:
                // Joined with |= so that a list without a next target doesn't cancel a move that
                // another word asked for.
                script.Moves |= AimAtNextTarget(stand: a, axis: b);
                break;
            case Command.Wait:
                Work.setWaitTime(a * Tenth);
                // A wait counts as a move, or RunScript would end the step at once.
                script.Moves = true;
                break;
            case Command.RestartTargets:
                Work._nHomingIndex = 0;
                break;
            case Command.BlueTrail:
                _attacker.startShadowImage(a * Tenth, b * Tenth, new(0, 0, 0.7f), new(0, 0, 0.3f));
                break;
            case Command.RedTrail:
                _attacker.startShadowImage(a * Tenth, b * Tenth, new(0.7f, 0, 0), new(0.3f, 0, 0));
                break;
            case Command.EndTrail:
                _attacker.endShadowImage();
                break;
        }
    }

    void TakeController(bool carried)
    {
        // Set before the effect is known to have a controller. With none held, FollowScript still
        // carries out the move as a jump.
        Work._bCtrlScript = true;
        var effect = MakeEffect(Effect(str0));
        // A plain effect would stay for ever.
        if (effect?.Get<PcommandCtrlBase>() is not { } controller)
        {
            BattleEffectManager.Release(effect);
            return;
        }
        effect.SetParent(carried ? _attacker.Object : Battle?._Group_Effect);
        controller.setChara(_attacker);
        // Has to come before the assignment, because ExitController ends whatever the field holds
        // and would otherwise end the new controller.
        Work.ExitController();
        Work._CtrlBase = controller;
    }

    /// <returns>Whether there is anywhere to go.</returns>
    bool AimAtNextTarget(int stand, int axis)
    {
        const int NearSide = 0, FarSide = 1, AtItsBack = 3;
        var target = Work._listCharaList is { } list && Work._nHomingIndex < list.Count ? list[Work._nHomingIndex++] : null;
        if (!target)
        {
            // The list is missing or used up, or its unit is gone. The step then moves only if
            // _bSavePos is set, with _startPos as its goal.
            Work._bForceFinish = true;
            if (Work._bSavePos)
                Work._endPos = Work._startPos;
            return Work._bSavePos;
        }
        var (near, facing) = (Position.X > target.Position.X ? 1 : -1, target.Facing);
        // A big boss ignores stand and is met at its line distance plus the user's radius.
        // Otherwise, for a target at X 4 with radius 0.5 and a user at X 1, near is -1: NearSide
        // leads to 3.5 and FarSide to 4.5.
        var offset = target._param.isBigBossType ? (Battle?.GetBossLineDist() ?? 0) + _attacker.Radius
            : target.Radius * stand switch { NearSide => near, FarSide => -near, AtItsBack => -facing, _ => facing };
        (Work._bPosHomingChara, Work._HomingChara, Work._HomingOffset) = (true, target, new(offset, 0, 0));
        Work._moveAxis = axis is (int)eMoveAxis.kZ or (int)eMoveAxis.kX ? (eMoveAxis)axis : eMoveAxis.kXZ;
        // AlongAxis reads _moveAxis, so the axis must be set first. It keeps the user's own X for
        // kZ and its own Z for kX.
        Work._endPos = AlongAxis(target.Position + Work._HomingOffset);
        return true;
    }

    Vector3 AlongAxis(Vector3 goal) => Work._moveAxis switch
    {
        eMoveAxis.kZ => goal with { X = Position.X },
        eMoveAxis.kX => goal with { Z = Position.Z },
        _ => goal,
    };

    void BeginMove(float jumpHeight)
    {
        var work = Work;
        (work._fMovePassTime, work._startPos, work._endPos) = (0, Position, checkPosRange(work._endPos));
        if (!work._bMoveTimeType && work._fMoveParam_speed <= float.Epsilon)
            work.setMoveTime(work._bCtrlScript ? UsualJumpTime : UsualWalkTime);
        if (work._bMoveTimeType)
        {
            var distance = Vector3.Distance(work._startPos, work._endPos);
            // A distance of 6 in a time of 2 gives a speed of 3. Without a distance the unit's own
            // speed stands in, and without a time the speed is -1, which the update reads as a
            // move made at once.
            work._fMoveParam_speed = !IsSet(distance) ? Param.moveSpeed : IsSet(work._fMoveParam_time) ? distance / work._fMoveParam_time : -1;
        }
        var time = work._bMoveTimeType ? work._fMoveParam_time : UsualJumpTime;
        // The jump starts JumpBegun into its course, so the same amount is added to leave the full
        // move time still to run.
        if (work._bMoveJump)
            _attacker.setJump(time + JumpBegun, jumpHeight, work._endPos, pass_time: JumpBegun);
        // Left false for a controller, so that FollowScript starts its jump or free flight once
        // the controller no longer waits.
        work._bInitMove = !work._bCtrlScript;
        if (!work._bCtrlScript)
            return;
        _attacker._bForceSkillProcess = true;
        work.setMoveTime(time);
        if (work._CtrlBase is not { } controller)
            return;
        controller.setMoveTime(time);
        // Time and goals are handed over before init, and the unit was already set in
        // TakeController.
        controller.setGoalChara(work._HomingChara);
        controller.setGoalPos(work._endPos);
        controller.init();
        if (work._HomingChara?.BodyTransform is { } body && controller.getAttackNode() is { } node)
            work._headHeight = node.Position.Y - body.Position.Y + MathF.Abs(node.Position.Z - body.Position.Z) / 1.1f;
    }

    void FollowScript()
    {
        var work = Work;
        if (work is { _bCtrlScript: false, _bWaitTimeType: true })
            _step._bEndReq = (work._fMovePassTime += Time.Step) >= work._fMoveParam_time;
        else if (work._CtrlBase && work._CtrlBase.isWait())
        {
            if (work._bMoveDirFix)
                FaceTowards(GoalX);
        }
        else if (work._CtrlBase && work._bFreeCtrl)
            FlyFreely();
        else
        {
            // Happens on the first pass after the wait. The target and its offset go along with
            // the jump, and PCOMMAND_rateCtrl bends its pace: half the time covers a quarter of
            // the way.
            if (!work._bInitMove)
                _attacker.setJump(work._fMoveParam_time + JumpBegun, work._fJumpHeight, work._endPos, work._HomingChara, work._HomingOffset, JumpBegun,
                    func: PCOMMAND_rateCtrl);
            work._bInitMove = true;
            Exec_PCOMMAND_sub_move_update();
        }
    }

    /// <summary>A wire pulls slowly at first.</summary>
    static float PCOMMAND_rateCtrl(float rate) => rate * rate;

    void Exec_PCOMMAND_sub_move_update()
    {
        var (work, from) = (Work, Position);
        work._fMovePassTime += Time.Step;
        // On the ground the goal follows the target on every pass; during a jump it stays as it
        // was.
        if (!_attacker.isJump && work._bPosHomingChara && work._HomingChara)
            work._endPos = checkPosRange(work._HomingChara.Position + work._HomingOffset);
        var goal = AlongAxis(work._endPos);
        var isAtOnce = work._fMoveParam_speed <= float.Epsilon;
        // Only a plain walk is moved here. Jumps and controller moves are carried by setJump,
        // leaving this method the facing and the end.
        if (!work._bMoveJump && !work._bCtrlScript)
        {
            goal = isAtOnce ? goal : _attacker.Approach(goal);
            _attacker.MoveTo_Speed(goal, isAtOnce, isAtOnce ? 1 : work._fMoveParam_speed, bDir: !work._bMoveDirFix);
        }
        else if (work._bMoveDirFix)
            FaceTowards(goal.X);
        // A timed move ends when its time is up, even short of the goal. One by speed compares the
        // position from before this pass, so it can end a pass after the unit has arrived.
        _step._bEndReq = work._bMoveTimeType ? work._fMovePassTime >= work._fMoveParam_time : Vector3.Distance(from, goal) <= Param.bodyRadius;
    }
}

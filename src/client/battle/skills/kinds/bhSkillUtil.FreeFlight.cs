using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

// A commanded move on a curve around its goal.
public sealed partial class bhSkillUtil
{
    /// <summary>For each axis: rounds in the flight (c), the sizes of sine (ls) and cosine (lc), and a fixed offset (f).</summary>
    public sealed class PCommand_FreeJumpParam
    {
        public float xc, yc, zc, xls, yls, zls, xlc, ylc, zlc, xf, yf, zf;

        /// <param name="text">JSON, escaped as in an address.</param>
        internal static PCommand_FreeJumpParam? Read(string text, int skillid)
        {
            if (text.Length == 0)
                return null;
            var read = new PCommand_FreeJumpParam();
            if (Json.Deserialize(System.Net.WebUtility.UrlDecode(text)) is Dictionary<string, object?> values && Json.TryFill(read, values))
                return read;
            Log.ErrorOnce($"Skill step {skillid}: str5 is not the JSON of a flight");
            return null;
        }
    }

    static readonly PCommand_FreeJumpParam NoCurve = new();

    void FlyFreely()
    {
        if (Work._bInitMove)
        {
            _step._bEndReq = !Work._bFreeJump;
            return;
        }
        (Work._bInitMove, Work._bFreeJump, Work._FreeJumpXDir) = (true, true, Position.X >= GoalX ? -1 : 1);
        Work._StartBodyPos = Position with { Y = _attacker._fJumpHeight };
        _attacker.setFreejump(PCOMMAND_freeJumpCtrl, this);
    }

    void PCOMMAND_freeJumpCtrl(object? obj, ref CharaBehavior.sJumpWork jump, ref bool bEnd)
    {
        const float LandingTimePerHeight = 0.2f;
        if (!bEnd && Fly() && _attacker.IsAlive)
            return;
        var height = _attacker._fJumpHeight;
        var time = MathF.Abs(height * LandingTimePerHeight);
        Work._bFreeJump = false;
        if (IsSet(time))
            _attacker.setJump(time, height, Position, pass_time: time / 2);
        else
        {
            // Without its callback the jump can't come back here while it is being ended.
            jump._funcFreeCtrl = null;
            _attacker.forceFinishJump();
        }
    }

    /// <summary>Goes in short pieces, so that a contact strike misses nobody on a tight curve. False when the flight is over.</summary>
    bool Fly()
    {
        const float BossClearance = 1.6f;
        var work = Work;
        var goal = work._HomingChara ? work._HomingChara.Position : work._endPos;
        var frames = Math.Max(1, SaturationUtils.RoundToInt(Time.Delta * Time.FramesPerSecond));
        var pieces = SaturationUtils.CeilToInt(Battle?.GetBattleSpeed() ?? 1) switch { >= 4 => 1, >= 1 => 2 * frames + (frames < 3 ? 1 : 2), _ => frames + 2 };
        var clearance = work._CtrlBase?.isTargetBigBoss() == true ? BossClearance * work._CtrlBase.getTargetBodyRange() : 0;
        var from = work._fMovePassTime;
        work._fMovePassTime += Time.Delta;
        for (var piece = 1; piece <= pieces; piece++)
        {
            var time = piece == pieces ? work._fMovePassTime : from + piece * Time.Delta / pieces;
            PCOMMAND_freeJumpCtrl_sub(goal, clearance, MathF.Min(1, time / work._fMoveParam_time), IsSet(work._fFreeJoinTime) ? MathF.Min(1, time / work._fFreeJoinTime) : 1);
        }
        return work._fMovePassTime <= work._fMoveParam_time;
    }

    /// <param name="join">How far it has come from its start onto the curve.</param>
    void PCOMMAND_freeJumpCtrl_sub(Vector3 goal, float clearance, float rate, float join)
    {
        var c = Work._freejumpParam ?? NoCurve;
        var onCurve = goal + new Vector3(
            Work._FreeJumpXDir * Wave(c.xc, Clear(c.xls), Clear(c.xlc), c.xf), Wave(c.yc, c.yls, c.ylc, c.yf) + Work._headHeight, Wave(c.zc, c.zls, c.zlc, c.zf));
        var point = Vector3.Lerp(Work._StartBodyPos, onCurve, join);
        (_attacker.Position, _attacker._fJumpHeight) = (point with { Y = Position.Y }, point.Y);
        _attacker.BodyTransform?.LocalY = point.Y + _attacker.fDefaultBodyY;
        _attacker.callRSFunc();

        float Wave(float rounds, float sine, float cosine, float offset) => offset + sine * MathF.Sin(MathF.Tau * rounds * rate) + cosine * MathF.Cos(MathF.Tau * rounds * rate);
        float Clear(float size) => IsSet(size) && MathF.Abs(size) < clearance ? MathF.CopySign(clearance, size) : size;
    }
}

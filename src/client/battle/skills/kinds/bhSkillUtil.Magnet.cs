/*
 * Pulls foes towards a holder or pushes them away, a small way in each step, and in circle mode
 * draws a flickering line to each. MagnetUpdate sorts the foes by distance and tries them through
 * Reaches and Pull until enough are moved. _pulled lists those moved in this step, and DropLines
 * recycles the line of anyone not on it. The owner calls MagnetUpdate in each step and End once at
 * the close, which empties _pulled and so drops the lines that are left.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using static Veylorn.SkillScene;

namespace Veylorn;

public sealed partial class bhSkillUtil
{
    /// <summary>Drags the nearest foes to its holder, or with a speed below 0 away from it.</summary>
    /// <param name="pow1">The speed for one who walks against the pull.</param>
    /// <param name="length">The reach, 0 for any. Below 0 a circle takes only those beyond it.</param>
    public sealed class MagnetUtil(MagnetUtil.eType type, CharaBehavior holder, float pow0, float pow1, int num, int iparam0, float length)
    {
        public enum eType { kCircle, kLine }

        const int LinePoints = 10;
        const float AgainstAngle = 135, BlockedAngle = 45;

        readonly List<(CharaBehavior Unit, LineRenderer Line)> _targetLineEffectList = new(8);
        readonly List<CharaBehavior> _tartgetBuffList = new(8), _pulled = new(8);
        /// <summary>
        /// Read once when the magnet is made, so a line keeps its direction even if the holder
        /// turns.
        /// </summary>
        readonly float _dir = holder.Facing;

        /// <summary>The lines flicker by a chance of their own: the battle's draws don't hang on what is shown.</summary>
        readonly Random _flicker = new(1);

        public void MagnetUpdate()
        {
            // Who is still appearing is drawn, too.
            _tartgetBuffList.Clear();
            BattleManager.Get()?.GetMemberList(_tartgetBuffList, holder.OtherSide);
            // The span looks straight into the list, so the sort below reorders the list itself;
            // nothing may be added or removed while the span is in use.
            var foes = CollectionsMarshal.AsSpan(_tartgetBuffList.OfJobs(iparam0));
            Span<float> distances = stackalloc float[foes.Length];
            for (var i = 0; i < foes.Length; i++)
                distances[i] = Vector3.DistanceSquared(foes[i].Position, holder.Position);
            // The distances are the keys and the foes move along with them. Squares sort like the
            // distances themselves and save the roots.
            distances.Sort(foes);
            _pulled.Clear();
            // The count is tested only after a successful pull, so a blocked foe uses up no place
            // and the next one gets a try. A num of 0 or 1 stops after the first foe pulled.
            foreach (var foe in foes)
                if (Reaches(holder.Position - foe.Position) && Pull(foe) && _pulled.Count >= num)
                    break;
            DropLines();
        }

        public void End()
        {
            _pulled.Clear();
            DropLines();
        }

        /// <summary>
        /// A line takes foes of the same row that are ahead: with the holder at X 5 facing 1, a foe
        /// at 8 gives a way of -3 and passes. The sign of length matters only for the circle, where
        /// -4 means farther than 4.
        /// </summary>
        bool Reaches(Vector3 way) => type == eType.kCircle
            ? !IsSet(length) || (length > 0 ? way.Length() < length : way.Length() > -length)
            : MathF.Abs(way.Z) <= GroundManager.boxDepth / 2 && way.X * _dir <= 0 && (!IsSet(length) || MathF.Abs(way.X) < MathF.Abs(length));

        bool Pull(CharaBehavior foe)
        {
            var way = holder.Position - foe.Position;
            // The angle is measured against the way the foe is really driven, so the way is turned
            // round for a push. Someone pulled left who walks right is at 180 degrees and gets
            // pow1.
            var struggles = foe is { _state: eCharaState.Walk, _isMoveReq: true } && AngleBetween(pow0 < 0 ? -way : way, foe._moveTarget - foe.Position) > AgainstAngle;
            var step = Time.Step * (struggles ? pow1 : pow0);
            if (step < 0)
                way = -way;
            // Someone standing within 45 degrees of the way blocks it. The foe then stops walking
            // and turns along the way, but isn't counted as pulled, so its line is dropped.
            foreach (var (other, _) in foe._nearEnemyList)
                if (AngleBetween(way, other.Position - foe.Position) < BlockedAngle)
                {
                    foe._isMoveReq = false;
                    foe.charaMat?.SetDirection(way.X >= 0 ? eCharaType.ENEMY : eCharaType.PLAYER);
                    return false;
                }
            var to = foe.Position + MathF.Abs(step) * Direction(way);
            // Keeps a foe from being dragged into the holder's body. One who is that near stays
            // put, but still counts as pulled and keeps its line.
            if (Vector3.Distance(to, holder.Position) > holder._param.bodyRadius)
                foe.MoveTo(to, force: true);
            if (type == eType.kCircle)
                DrawLine(foe, pushes: step < 0);
            _pulled.Add(foe);
            return true;
        }

        void DrawLine(CharaBehavior foe, bool pushes)
        {
            if (LineTo(foe) is not { } line)
                return;
            line.Points.Clear();
            for (var i = 0; i < LinePoints; i++)
            {
                // The shares run from 0 to 0.9. A pull swings most in the middle and little at the
                // ends; a push swings more towards the foe, from 0 at the holder to about 1.95 at
                // the last point.
                var share = (float)i / LinePoints;
                var swing = pushes ? 1 - MathF.Cos(share * MathF.PI) : MathF.Sin(share * MathF.PI);
                line.Points.Add(Vector3.Lerp(holder.Position, foe.Position, share) + new Vector3(Jitter(), 0, Jitter()) * swing + GroundManager._vOffsetEffect);
            }

            float Jitter() => pushes ? float.Lerp(0.2f, 0.4f, _flicker.NextSingle()) : float.Lerp(0.01f, 0.3f, _flicker.NextSingle());
        }

        LineRenderer? LineTo(CharaBehavior foe)
        {
            foreach (var (unit, known) in _targetLineEffectList)
                if (unit == foe)
                    return known;
            var line = MakeEffect("Prefab/BtEffect_MagnetLine").Hang(holder.Object, default)?.Get<LineRenderer>();
            if (line is not null)
                _targetLineEffectList.Add((foe, line));
            return line;
        }

        void DropLines()
        {
            // Runs backwards, so that removing an entry doesn't shift those still to be checked.
            for (var i = _targetLineEffectList.Count - 1; i >= 0; i--)
                if (!_pulled.Contains(_targetLineEffectList[i].Unit))
                {
                    _targetLineEffectList[i].Line.Object.Recycle();
                    _targetLineEffectList.RemoveAt(i);
                }
        }

        /// <summary>In degrees; 0 when one of them has no length.</summary>
        static float AngleBetween(Vector3 a, Vector3 b) =>
            a.Length() * b.Length() is var product && product < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / product, -1, 1)));
    }
}

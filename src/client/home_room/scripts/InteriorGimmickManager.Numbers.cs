/*
 * Builds the table entries for arithmetic on the five registers of a piece. Family enters a run of
 * neighbouring kinds, one for each operation, and the other helpers and loops likewise count on
 * from a first kind. The order of the operations and registers here must therefore match that of
 * the Actions enum.
 */
using static Veylorn.GimmickInteriorAction;
using static Veylorn.GimmickInteriorAction.Actions;
using static Veylorn.InteriorGimmickBase.Register;
using Operation = System.Func<int, int, int>;
using Register = Veylorn.InteriorGimmickBase.Register;

namespace Veylorn;

// How a rule can reckon: in 32 bits that wrap, and nothing that it does with them is an error.
public sealed partial class InteriorGimmickManager
{
    /// <summary>
    /// Dividing the smallest int by -1 would throw; negating it wraps back to itself.
    /// </summary>
    static int Div(int a, int b) => b switch { 0 => 0, -1 => -a, _ => a / b };
    /// <summary>
    /// The remainder by -1 is 0 for every number, but the operator throws for the smallest int.
    /// </summary>
    static int Mod(int a, int b) => b is 0 or -1 ? 0 : a % b;

    static Dictionary<Actions, Action<Step>> NumberActions()
    {
        var table = new Dictionary<Actions, Action<Step>>();
        // abs ignores its operand, and unlike Math.Abs it leaves the smallest int as it is instead
        // of throwing.
        Operation add = (a, b) => a + b, sub = (a, b) => a - b, mov = (_, b) => b, mul = (a, b) => a * b, abs = (a, _) => a < 0 ? -a : a;
        Operation[] sums = [add, sub, mov, mul, Div, Mod], bits = [(a, b) => a & b, (a, b) => a | b, (a, b) => a ^ b];

        // The counter has its own run of six kinds: clearing comes first, and there is no
        // subtraction.
        Family(ClearCount, Count, null, (_, _) => 0, add, mov, mul, Div, Mod);
        Family(AddVal0FixedVal0, Val0, null, [.. sums, abs, .. bits]);
        Family(AddVal1FixedVal0, Val1, null, [.. sums, abs, .. bits]);
        Family(AddVal0Val1, Val0, Val1, [.. sums, .. bits]);
        Family(AddVal1Val0, Val1, Val0, [.. sums, .. bits]);

        // Only the low five bits of the amount count, so 33 shifts by 1. For -8 by 1 the unsigned
        // shift gives 2147483644, the signed one -4.
        Shifts(ShiftRightUnsignedVal0Val1, (a, b) => a >>> b, (a, b) => a << b);
        Shifts(ShiftRightSignedVal0Val1, (a, b) => a >> b, (a, b) => a << b);
        Shifts(RollShiftRightUnsignedVal0Val1, int.RotateRight, int.RotateLeft);

        Bounded(ClampVal0FixedVal0FixedVal1, Val0, Math.Clamp);
        Bounded(ClampVal1FixedVal0FixedVal1, Val1, Math.Clamp);
        Bounded(RandomVal0FixedVal0FixedVal1, Val0, (_, low, high) => Rng.Range(low, high));
        Bounded(RandomVal1FixedVal0FixedVal1, Val1, (_, low, high) => Rng.Range(low, high));

        (Register To, Register From)[] moves =
        [
            (Val0, Count), (Val1, Count), (Count, Val0), (Count, Val1),
            (SaveVal0, Val0), (SaveVal0, Val1), (SaveVal1, Val0), (SaveVal1, Val1),
            (Val0, SaveVal0), (Val0, SaveVal1), (Val1, SaveVal0), (Val1, SaveVal1),
        ];
        foreach (var (i, (to, from)) in moves.Index())
            Family(MovVal0Count + i, to, from, mov);
        // Both values are read before either is written, so no spare register is needed.
        foreach (var (i, (a, b)) in new[] { (Val0, Val1), (Val0, Count), (Val1, Count), (Val0, SaveVal0), (Val1, SaveVal1) }.Index())
            table.Add(SwapVal0Val1 + i, s => (s.Gimmick[a], s.Gimmick[b]) = (s.Gimmick[b], s.Gimmick[a]));
        return table;

        // Without an operand the action's own first number serves.
        void Family(Actions first, Register target, Register? operand, params Operation[] operations)
        {
            foreach (var (i, operation) in operations.Index())
                table.Add(first + i, s => s.Gimmick[target] = operation(s.Gimmick[target], operand is { } other ? s.Gimmick[other] : s.Action._fixedValueInt0));
        }

        void Shifts(Actions first, Operation right, Operation left)
        {
            // Right and left alternate: with i = 1, first + 2 shifts Val1 right by Val0 and first
            // + 3 shifts it left.
            foreach (var (i, (target, amount)) in new (Register, Register?)[] { (Val0, Val1), (Val1, Val0), (Val0, null), (Val1, null) }.Index())
                Family(first + 2 * i, target, amount, right, left);
        }

        void Bounded(Actions kind, Register target, Func<int, int, int, int> operation) => table.Add(kind, s =>
        {
            // The bounds may come in either order; Math.Clamp would throw if the lower were above
            // the upper.
            var (a, b) = (s.Action._fixedValueInt0, s.Action._fixedValueInt1);
            s.Gimmick[target] = operation(s.Gimmick[target], Math.Min(a, b), Math.Max(a, b));
        });
    }
}

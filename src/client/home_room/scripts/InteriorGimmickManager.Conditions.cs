/*
 * Answers the conditions of a rule from a table that maps each kind to a test. Tests read the
 * registers of the piece, the signal that came with the call, or the values written in the
 * condition. Pair and Compare enter whole groups of kinds by counting on from the first, so the
 * order of the Conditions enum is part of the logic. Patterns are compiled once and kept for all
 * pieces.
 */
using System.Text.RegularExpressions;
using static Veylorn.GimmickInteriorConditions;
using static Veylorn.GimmickInteriorConditions.Conditions;
using static Veylorn.InteriorGimmickBase;

namespace Veylorn;

// What a rule can ask.
public sealed partial class InteriorGimmickManager
{
    /// <summary>Null where the question makes no sense; then its negation is false, too.</summary>
    delegate bool? Test(Call call, GimmickInteriorConditions c);

    /// <summary>
    /// Null when there is nothing to read, as with a signal's number in a call without a signal.
    /// </summary>
    delegate int? Reading(Call call, GimmickInteriorConditions c);

    /// <summary>
    /// A pattern that can't be used is kept as null, so that it isn't compiled again at each
    /// question.
    /// </summary>
    static readonly Dictionary<string, Regex?> Patterns = [];
    static readonly Dictionary<Conditions, Test> ConditionTable = ListConditions();

    static bool IsConditions(Call call, GimmickInteriorConditions condition)
    {
        // Both false and null fail here, which is how a senseless question and its negation both
        // come out false.
        if (ConditionTable.TryGetValue(condition._conditions, out var test))
            return test(call, condition) == true;
        DebugUtils.LogError($"Unknown condition. - {condition._conditions}");
        return false;
    }

    static Dictionary<Conditions, Test> ListConditions()
    {
        // At 0 or less it never holds, even if the draw is 0; from 1 upwards it holds without a
        // draw.
        var table = new Dictionary<Conditions, Test>
        {
            [ProbabilityFixedValueF] = static (_, c) => c._fixedValueFloat > 0 && (c._fixedValueFloat >= 1 || Rng.Value <= c._fixedValueFloat),
        };
        Reading count = static (call, _) => call.Gimmick._gimmickBaseCount, val0 = static (call, _) => call.Gimmick._gimmickValue0,
            val1 = static (call, _) => call.Gimmick._gimmickValue1, given = static (_, c) => c._fixedValueInt0;

        Compare(CountLessFixedValue, count, given);
        Compare(Val0LessFixedValue, val0, given);
        Compare(Val1LessFixedValue, val1, given);
        Compare(Val0LessVal1, val0, val1);
        // Without a signal all six relations fail, "not equal" among them.
        Compare(IsSignalParamValueLessFixedValue0, static (call, _) => call.Signal?._sendOptionInt, given);

        foreach (var (even, remainder, read) in new[]
        {
            (CountEven, ModCountFixedValue0EqualFixedValue1, count),
            (Val0Even, ModVal0FixedValue0EqualFixedValue1, val0),
            (Val1Even, ModVal1FixedValue0EqualFixedValue1, val1),
        })
        {
            // The lowest bit also serves negative numbers: -3 & 1 is 1, so -3 is odd.
            Pair(even, (call, c) => (read(call, c) & 1) == 0);
            // A divisor of 0 makes both the kind and its negation false. The remainder has the
            // sign of the number: -7 by 3 gives -1, not 2.
            Pair(remainder, (call, c) => c._fixedValueInt0 == 0 ? null : Mod(read(call, c)!.Value, c._fixedValueInt0) == c._fixedValueInt1);
        }

        // With no current sound this is false rather than null, so the negation holds. The tests
        // of a fixed player or node give null when it is missing.
        Pair(PlayAudio, static (call, _) => call.Gimmick._gimmickPlayAudio is { IsPlaying: true });
        Pair(PlayAnim, static (call, _) => call.Gimmick._gimmickAnimation?.IsPlaying() == true);
        Pair(IsPlayAnimFixedAnim, static (_, c) => c._fixedAnimation ? c._fixedAnimation.IsPlaying() : null);
        Pair(EnableObject0, static (call, _) => call.Gimmick._gimmickObject ? call.Gimmick._gimmickObject.Active : null);
        Pair(EnableFixedObject, static (_, c) => c._fixedObject ? c._fixedObject.Active : null);
        Pair(IsNotNullObject0, static (call, _) => call.Gimmick._gimmickObject != null);
        // False, for example, when a signal sets off a piece whose own kind is tap.
        Pair(IsExecEqualGimmickType, static (call, _) => call.Type == call.Gimmick.GimmickType);
        Pair(IsExecNone, static (call, _) => call.Type == GimmickTypeEnum.None);
        Pair(IsExecSignal, static (call, _) => call.Type == GimmickTypeEnum.SignalGimmick);
        Pair(IsExecTap, static (call, _) => call.Type == GimmickTypeEnum.TapGimmick);
        Pair(IsExecInterval, static (call, _) => call.Type == GimmickTypeEnum.IntervalGimmick);
        Pair(ExistReceiveSignal, static (call, c) => call.Manager.SendSignalBroadcast_Search(c._fixedString));

        // The condition's text is the pattern and may match anywhere: 'door' also accepts
        // "doorbell", while '^door$' doesn't.
        OfSignal(IsSignalParamStrEqualFixedStr, static (signal, _, c) => Matches(c._fixedString, signal._sendOptionText));
        OfSignal(IsReceiveSignalEqualFixedStr, static (signal, _, c) => Matches(c._fixedString, signal._sendSignalText));
        OfSignal(IsSignalSelf, static (signal, gimmick, _) => ReferenceEquals(signal._sendGimmick, gimmick));
        // Here a divisor of 0 compares the number itself, unlike the registers' test. With 3 and 1
        // a signal's 7 holds, as 7 % 3 is 1.
        OfSignal(IsSignalParamModValueFixedValue0EqualFixedValue1, static (signal, _, c) =>
            (c._fixedValueInt0 == 0 ? signal._sendOptionInt : Mod(signal._sendOptionInt, c._fixedValueInt0)) == c._fixedValueInt1);
        return table;

        // A kind, and after it its negation.
        void Pair(Conditions first, Test test)
        {
            table.Add(first, test);
            // The negation of null is null again, so it doesn't turn into true.
            table.Add(first + 1, (call, c) => !test(call, c));
        }

        void OfSignal(Conditions first, Func<CallSignalData, InteriorGimmickBase, GimmickInteriorConditions, bool> test) =>
            Pair(first, (call, c) => call.Signal is { } signal ? test(signal, call.Gimmick, c) : null);

        void Compare(Conditions first, Reading left, Reading right)
        {
            // Must keep the order of the six kinds that follow each first one in Conditions.
            Func<int, int, bool>[] relations = [(a, b) => a < b, (a, b) => a > b, (a, b) => a <= b, (a, b) => a >= b, (a, b) => a == b, (a, b) => a != b];
            foreach (var (i, holds) in relations.Index())
                table.Add(first + i, (call, c) => left(call, c) is { } a && holds(a, right(call, c)!.Value));
        }
    }

    /// <summary>Anywhere in the text, in a time that grows only with its length. A pattern that can't be matched so matches nothing.</summary>
    static bool Matches(string pattern, string text)
    {
        if (!Patterns.TryGetValue(pattern, out var regex))
            try
            {
                // NonBacktracking refuses lookarounds and backreferences with
                // NotSupportedException; bad syntax gives an ArgumentException. Either way the
                // result is false, so a negated kind holds.
                Patterns[pattern] = regex = new(pattern, RegexOptions.NonBacktracking | RegexOptions.CultureInvariant);
            }
            catch (Exception e) when (e is ArgumentException or NotSupportedException)
            {
                Patterns[pattern] = null;
            }
        return regex?.IsMatch(text) == true;
    }
}

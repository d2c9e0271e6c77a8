/*
 * Holds one test of a furniture script as plain data; the interpreter does the testing. The kind
 * in _conditions names the left side, the relation and the right side, and so tells which of the
 * fixed fields below count. A rule collects several of these, and all must hold before its actions
 * run.
 */
namespace Veylorn;

/// <summary>One test of a script's rule, with the values that its kind reads.</summary>
public sealed class GimmickInteriorConditions
{
    /// <summary>Kinds that differ only in their relation follow each other in the same order; the interpreter's table counts on that.</summary>
    public enum Conditions
    {
        /// <summary>
        /// Comparisons come in sixes: Less, Greater, LEqual, GEqual, Equal, NotEqual. The Count
        /// family begins at 1, Val0 against a fixed number at 11, Val1 at 17, Val0 against Val1 at
        /// 23.
        /// </summary>
        ProbabilityFixedValueF, CountLessFixedValue, CountGreaterFixedValue, CountLEqualFixedValue, CountGEqualFixedValue, CountEqualFixedValue,
        CountNotEqualFixedValue, PlayAudio, NoPlayAudio, PlayAnim, NoPlayAnim, Val0LessFixedValue, Val0GreaterFixedValue, Val0LEqualFixedValue,
        Val0GEqualFixedValue, Val0EqualFixedValue, Val0NotEqualFixedValue, Val1LessFixedValue, Val1GreaterFixedValue, Val1LEqualFixedValue,
        Val1GEqualFixedValue, Val1EqualFixedValue, Val1NotEqualFixedValue, Val0LessVal1, Val0GreaterVal1, Val0LEqualVal1, Val0GEqualVal1,
        Val0EqualVal1, Val0NotEqualVal1, EnableObject0, DisableObject0, CountEven, CountOdd, Val0Even, Val0Odd, Val1Even, Val1Odd,
        IsExecEqualGimmickType, IsNotExecEqualGimmickType, IsExecNone, IsNotExecNone, IsExecSignal, IsNotExecSignal, IsExecTap, IsNotExecTap,
        IsExecInterval, IsNotExecInterval, IsNotNullObject0, IsNullObject0, ExistReceiveSignal, NotExistReceiveSignal,
        /// <summary>
        /// FixedValue0 is the divisor, FixedValue1 the remainder asked for: with 3 and 1, a
        /// register of 7 fits the Equal kind.
        /// </summary>
        ModVal0FixedValue0EqualFixedValue1, ModVal0FixedValue0NotEqualFixedValue1, ModVal1FixedValue0EqualFixedValue1,
        ModVal1FixedValue0NotEqualFixedValue1, ModCountFixedValue0EqualFixedValue1, ModCountFixedValue0NotEqualFixedValue1,
        IsSignalParamStrEqualFixedStr, IsSignalParamStrNotEqualFixedStr, IsSignalParamValueLessFixedValue0, IsSignalParamValueGreaterFixedValue0,
        IsSignalParamValueLEqualFixedValue0, IsSignalParamValueGEqualFixedValue0, IsSignalParamValueEqualFixedValue0,
        IsSignalParamValueNotEqualFixedValue0, IsSignalParamModValueFixedValue0EqualFixedValue1, IsSignalParamModValueFixedValue0NOtEqualFixedValue1,
        IsReceiveSignalEqualFixedStr, IsReceiveSignalNotEqualFixedStr, EnableFixedObject, DisableFixedObject, IsPlayAnimFixedAnim,
        IsNoPlayAnimFixedAnim, IsSignalSelf, IsSignalOther,
    }

    /// <summary>
    /// Left unset, this is ProbabilityFixedValueF, the enum's zero, with the value 1 from the next
    /// field.
    /// </summary>
    public Conditions _conditions;
    public float _fixedValueFloat = 1;
    /// <summary>
    /// The second number is named only by the Mod kinds.
    /// </summary>
    public int _fixedValueInt0, _fixedValueInt1;
    public string _fixedString = "";
    public SceneObject? _fixedObject;
    public ClipPlayer? _fixedAnimation;
}

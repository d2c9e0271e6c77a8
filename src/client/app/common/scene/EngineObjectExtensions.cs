using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Veylorn;

/// <summary>How deferred work guards itself: a callback first asks whether its panel still exists.</summary>
public static class EngineObjectExtensions
{
    public static bool IsDestroyed([NotNullWhen(false)] this EngineObject? target) => !target;

    /// <summary>The same question, and a line in the log when the answer is yes.</summary>
    public static bool IsDestroyedWithAssert([NotNullWhen(false)] this EngineObject? target, string? msg = null, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        DebugUtils.AssertObject(target, msg is null ? null : "オブジェクトが既に破棄されています。:" + msg, file, line);
        return target.IsDestroyed();
    }
}

namespace Veylorn;

/// <summary>Shows what a growth action has brought.</summary>
[Unbuilt("the scene")]
public sealed partial class SeqComposeResult
{
    /// <summary>What whoever leads here leaves for the scene's start.</summary>
    public static string ReturnSeqName = "";
    public static int ComposeExecMode;
    public static bool IsSkipComposeEffect;
}

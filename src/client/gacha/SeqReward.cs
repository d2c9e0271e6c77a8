namespace Veylorn;

/// <summary>The scene that presents new cards one by one.</summary>
[Unbuilt("the scene")]
public sealed partial class SeqReward
{
    /// <summary>How the forge shines after an alchemy.</summary>
    public static int AlchemyEffectPattern { get; set; }

    /// <summary>Where the cards come from, and so where the scene leads back to.</summary>
    public static bool IsLottery, IsAlchemy, IsReturnUzuResult;
}

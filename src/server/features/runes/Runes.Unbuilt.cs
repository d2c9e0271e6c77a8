using Veylorn.Engine;

namespace Veylorn.Server;

/// <summary>The runes of weapons.</summary>
public sealed partial class Runes
{
    /// <param name="before">The card as it was before its weapon evolved.</param>
    [Unbuilt("handing back the runes for which the new weapon has no room")]
    public static void Displace(Call call, OwnedCard before, OwnedCard card, int slot) { }
}

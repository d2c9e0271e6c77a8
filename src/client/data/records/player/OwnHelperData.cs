namespace Veylorn;

/// <summary>The cards that the player lends to others, as the server keeps them.</summary>
public sealed class OwnHelperData
{
    public enum OwnHelpType { Normal, Max }

    public const long UnsetCardIndex = -1;

    public long[]? self_helper_main_idxs;
    public long[]? self_helper_sup_idxs;

    public OwnHelperData DeepCopy() => new()
    {
        self_helper_main_idxs = (long[]?)self_helper_main_idxs?.Clone(),
        self_helper_sup_idxs = (long[]?)self_helper_sup_idxs?.Clone(),
    };
}

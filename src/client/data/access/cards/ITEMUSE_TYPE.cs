namespace Veylorn;

/// <summary>How the player pays.</summary>
public enum ITEMUSE_TYPE
{
    USE_STONE,
    USE_ITEM,
    /// <summary>With a watched advert; the second kind recovers AP only.</summary>
    USE_ADREWARD,
    USE_ADREWARDS,
}

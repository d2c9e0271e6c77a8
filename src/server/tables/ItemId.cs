namespace Veylorn.Server;

/// <summary>The rows of "itemlist" that have rules of their own.</summary>
public static class ItemId
{
    public const int Gold = 10, Coin = 11, RaidCoin = 12, Ring = 13, CasinoCoin = 15, SuperRing = 39, Bookmark = 46, RoomCoin = 47;

    /// <summary>What refills AP and souls, and brings a fallen party back.</summary>
    public const int ApFruit = 1, SuperApFruit = 4, ApSlice = 16, SoulFruit = 2, SuperSoulFruit = 5, RevivalFruit = 3;

    public const int SoulPiece = 34, VortexKeys = 35, TowerKey = 40;
}

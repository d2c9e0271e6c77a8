using static Veylorn.PanelStorageExpansionSelect;

namespace Veylorn;

/// <summary>One way to pay for room, as things stand for the player now.</summary>
/// <param name="Price">Of one step.</param>
/// <param name="Steps">How many are still to be had this way.</param>
/// <param name="Cap">The room that can be had this way in all.</param>
public sealed record StoragePayment(bool IsRing, string Name, string Icon, int Price, long Held, int Steps, int Cap)
{
    /// <summary>The server's answer when the player can't pay.</summary>
    public const DP_RESULT Lacking = (DP_RESULT)1404;

    static PlayerInfo Player => DataManager.user.player!;
    static daConfig Config => DataManager.config;

    /// <summary>Stones can't buy the room that is set aside for rings.</summary>
    static int LeftForRings => Config.ring_card_limit - Player.ringCardMax;

    public static StoragePayment Stones => new(false, "精靈石", "Main_Icon01_Stone01_01", 1, Player.soulStone,
        GetAvailableExpansionCount(isRing: false), Config.card_limit - Config.ring_card_limit - Config.init_card_max);

    public static StoragePayment Rings => new(true, "幸運戒指", "Main_Icon01_Ring01_01", Config.ring_extend_cnt, Player.GetItemNum((int)ItemCode.RING),
        GetAvailableExpansionCount(isRing: true), Config.ring_card_limit);

    static int GetAvailableExpansionCount(bool isRing) => (isRing ? LeftForRings : Config.card_limit - Player.cardMax - LeftForRings) / OneExpansionNum;

    /// <summary>The cards in the box against its room after so many steps.</summary>
    public static string BoxText(int steps) => $"{Player.card?.Length ?? 0}/{Marked($"{Player.cardMax + steps * OneExpansionNum}", steps > 0)}";

    public static string Marked(string text, bool isRed) => isRed ? WkitFontColorTag.red + text + WkitFontColorTag.end : text;

    public bool IsEnoughItem(int steps) => Held >= (long)steps * Price;
}

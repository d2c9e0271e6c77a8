namespace Veylorn;

public sealed partial class PartyManager
{
    /// <summary>The levels that a character needs to support others, and a player to use supporters.</summary>
    public const int _supporterReqLv = 40, _supporterReqRank = 30;

    const int SupporterArea = 3;

    /// <param name="checkCharaLv">Ask for a character that can support, too.</param>
    public static bool IsSupporterSkillOpen(bool checkCharaLv = false)
    {
        var player = DataManager.user.player;
        if (checkCharaLv && player?.card?.Any(card => card is { type: CardType.Chara, lv: >= _supporterReqLv }) != true)
            return false;
        return DataManager.map.getAreaInfo(SupporterArea) is { enable: true } area && !area.isCapped() || player?.lv >= _supporterReqRank;
    }
}

namespace Veylorn;

/// <summary>The expansions of characters and cards.</summary>
public static class daExpansion
{
    public const string ExpansionName = "義勇軍記";
    public const string ExpansionItemName = "墨水";
    public const string ExpansionBundlePath = "Expansion";
    public const string ExpansionHelpUrl = "help/about_expansion.html";

    /// <summary>The last quest of the story's second part.</summary>
    public const int SecondSectionFinalQuestId = 211733;

    /// <summary>The released level counted from 0, -1 before the first.</summary>
    public static int GetReleasedLvIndex(CardInfo? card, int id)
    {
        if (card is null)
            DebugUtils.LogError("CardInfoデータがありません  daExpansion::GetReleasedLvIndex");
        return card?.expansion?.FirstOrDefault(released => released.id == id)?.lv_idx ?? -1;
    }

    public static bool IsExpansionDisp(int charaId) => charaId > 0 && DataManager.user.player?.HasCard(charaId) == true;

    public static CharaExpansion[]? GetExpansions(int charaId) => DataManager.chara.get(charaId)?.expansion;

    /// <summary>The player's characters that can awaken.</summary>
    public static List<int> GetExpansionCharaIdList() =>
    [
        .. DataManager.chara.CreateAllCharaList()
            .Where(chara => chara.expansion is not null && IsExpansionDisp(chara.cid))
            .Select(chara => chara.cid),
    ];

    /// <summary>The player's card of a character; of several, the one with the highest level.</summary>
    public static CardInfo? GetCardInfo(int charaId) =>
        DataManager.user.player?.card?
            .Where(card => card.type == CardType.Chara && card.ID == charaId)
            .OrderByDescending(card => card.lv)
            .ThenBy(card => card.idx)
            .FirstOrDefault();

    /// <summary>A hero lent by a helper brings its own card.</summary>
    public static CardInfo? GetCardInfoBattle(BattleParam unit) =>
        unit is { isSPHelper: true, isHero: true } ? unit._cardInfo : GetCardInfo(unit.cid);

    public static bool IsExpansionEnterable() => DataManager.user.player?.is_gunki_enable ?? false;

    /// <summary>What the card's released expansions give now, or null when it has none.</summary>
    public static List<ReleaseCharaExpansion>? GetCurrentExpansionAbility(CardInfo? card)
    {
        if (card?.cacheCharaParameter?.expansion is not [_, ..] entries || card.expansion is not [_, ..])
            return null;
        return
        [
            .. from entry in entries
               from released in card.expansion
               where released.id == entry.id
               select new ReleaseCharaExpansion(entry.id, released.lv_idx, entry.skill_type, entry.GetAbility(released.lv_idx)),
        ];
    }

    public static List<ReleaseCharaExpansion>? GetCurrentExpansionAbility(int charaId) =>
        GetCurrentExpansionAbility(GetCardInfo(charaId));

    public static void GetCharaBodyBundleName(int charaId, out string path, out string fileName) =>
        (path, fileName) = (ExpansionBundlePath, $"cha_2d_Body_{charaId:D5}");

    public static void GetCharaCutInBundleName(int charaId, out string path, out string fileName) =>
        (path, fileName) = (ExpansionBundlePath, $"cha_2d_CutIn_{charaId:D5}");
}

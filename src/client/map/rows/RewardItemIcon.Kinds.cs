/*
 * Maps a reward to an IconType and that type to the name of its sprite. SetIcon calls TypeOf for a
 * reward that is still to be won, and ShowSprite calls SpriteOf for the result. TypeOf looks an
 * item up in _iconSetDic first, then takes it for a card and grades it by rarity, and at last
 * falls back to a closed box of the reward's grade. OfGrade and the sprite names count on the
 * order of the enum, so its groups of three must stay together.
 */
using static Veylorn.ItemCode;

namespace Veylorn;

// Which sprite stands for which reward.
public sealed partial class RewardItemIcon
{
    /// <summary>
    /// None has to stay first: a search in _iconSetDic that finds nothing yields the default key,
    /// which is 0, and TypeOf tests for None to notice that.
    /// </summary>
    public enum IconType
    {
        /// <summary>
        /// Normal, Silver and Gold follow one another in each group of boxes, in the order of
        /// TreasureType, because the grade is added to the first of them.
        /// </summary>
        None, AbilityArousal, TreasureBox_Normal, TreasureBox_Silver, TreasureBox_Gold, TreasureBoxOpen_Normal, TreasureBoxOpen_Silver, TreasureBoxOpen_Gold,
        /// <summary>
        /// The three arcana grades form such a group as well.
        /// </summary>
        Arcana_Normal, Arcana_Silver, Arcana_Gold, Stone, Gold, FortuneRing, Stamina, Stamina_Super, Stamina_Cut, GutsFruit, GutsFruit_Super, RevivalFruit,
        Coin_Arcana, Coin_Raid, Coin_Casino, Coin_Gacha, Point_Story, Ticket_Premium, Ticket_SP, Ticket_ChangeSSR, Ticket_ChangeSSR2, Ticket_ChangeSSR3,
        Ticket_Campaign, Statue, Statue_Gold, LessonBook, LessonBook_Gold, Drug_Red, Drug_Green, Drug_Blue, SoulPiece, UzuChallengeRecover, TowerKey,
        /// <summary>
        /// AssetBundleIcon is set by ShowPicture for a texture and has no sprite here; Max, like
        /// None, counts as nothing shown.
        /// </summary>
        VeySkillItem, Gacha_Jewel, RaidSphere, DestinyBookmark, InteriorCoin, AssetBundleIcon, Max,
    }

    /// <summary>The items of each type; the first one lends its sprite to all.</summary>
    static readonly Dictionary<IconType, ItemCode[]> _iconSetDic = new()
    {
        [IconType.Gold] = [GOLD], [IconType.FortuneRing] = [RING], [IconType.Point_Story] = [HORNOR_01],
        [IconType.Stamina] = [STAMINA_01], [IconType.Stamina_Super] = [STAMINA_02], [IconType.Stamina_Cut] = [CUT_STAMINA],
        [IconType.GutsFruit] = [GUTS_01], [IconType.GutsFruit_Super] = [GUTS_02], [IconType.RevivalFruit] = [REVIVAL_01, REVIVAL_02],
        [IconType.Coin_Arcana] = [ARCANA_COIN], [IconType.Coin_Raid] = [RAID_COIN], [IconType.Coin_Casino] = [CASINO_COIN], [IconType.Coin_Gacha] = [GACHA_COIN],
        [IconType.Ticket_Premium] = [PREMIUM_TICKET], [IconType.Ticket_Campaign] = [CAMPAIGN_TICKET],
        [IconType.Ticket_SP] = [.. Enumerable.Range((int)SP_TICKET_01, SP_TICKET_MAX - SP_TICKET_01).Select(code => (ItemCode)code), TICKET_03],
        [IconType.Ticket_ChangeSSR] = [SSR_TRADE_TICKET, SSR_TRADE_TICKET_BEGINNER],
        [IconType.Ticket_ChangeSSR2] = [SSR_TRADE_TICKETG], [IconType.Ticket_ChangeSSR3] = [SSR_TRADE_TICKETW],
        [IconType.Statue] = [EXP_UP_01, STATUE_01], [IconType.Statue_Gold] = [EXP_UP_02],
        [IconType.LessonBook] = [COST_UP_SILVER_01, COST_UP_SILVER_02, COST_UP_SILVER_03],
        [IconType.LessonBook_Gold] = [COST_UP_GOLD_01, COST_UP_GOLD_02, COST_UP_GOLD_03],
        [IconType.Drug_Red] = [ATK_UP_01], [IconType.Drug_Green] = [SPD_UP_01], [IconType.Drug_Blue] = [DEF_UP_01],
        [IconType.SoulPiece] = [SOUL_PIECE], [IconType.UzuChallengeRecover] = [UZU_CHALLENGE_RECOVER], [IconType.TowerKey] = [TOWER_KEY],
        [IconType.VeySkillItem] = [VEYSKILL_ITEM], [IconType.Gacha_Jewel] = [GACHA_JEWEL], [IconType.RaidSphere] = [RAID_SPHERE],
        [IconType.DestinyBookmark] = [DESTINY_BOOKMARK], [IconType.InteriorCoin] = [INTERIOR_COIN],
    };

    /// <summary>
    /// The first digit is the grade, the second tells closed from opened: TreasureBox_Silver gives
    /// "Com_Tbox10_02", TreasureBoxOpen_Gold "Com_Tbox21_02". Types outside both groups get the
    /// last name.
    /// </summary>
    public static string GetTreasureBoxIconFileName(IconType iconType) => iconType switch
    {
        >= IconType.TreasureBox_Normal and <= IconType.TreasureBox_Gold => $"Com_Tbox{iconType - IconType.TreasureBox_Normal}0_02",
        >= IconType.TreasureBoxOpen_Normal and <= IconType.TreasureBoxOpen_Gold => $"Com_Tbox{iconType - IconType.TreasureBoxOpen_Normal}1_02",
        _ => "btl_gui_tresuer_info_01_open",
    };

    /// <summary>Of a reward that is still to be won; what has no icon of its own is shown as a closed box.</summary>
    static IconType TypeOf(RewardBoxData reward) => reward.type switch
    {
        TreasureBoxType.stone => IconType.Stone,
        TreasureBoxType.event_point => IconType.Point_Story,
        TreasureBoxType.card => OfGrade(IconType.Arcana_Normal, reward.box),
        TreasureBoxType.item when _iconSetDic.FirstOrDefault(set => set.Value.Contains((ItemCode)reward.id)).Key is var type and not IconType.None => type,
        TreasureBoxType.item when RarityOfCardItem(reward.id) is { } rarity => OfGrade(IconType.Arcana_Normal, TreasureType.Normal + CardInfo.GetRarityIndex(rarity)),
        _ => OfGrade(IconType.TreasureBox_Normal, reward.box),
    };

    /// <summary>
    /// An arcana item is sought among characters first and then among weapons, any other item among
    /// weapon_ev. Null means that the item is no card, and TypeOf goes on to the box.
    /// </summary>
    static int? RarityOfCardItem(int id) => daItem.IsArcanaItem(id)
        ? daCharacter.RarityOf(TreasureKind.chara_rf, id) ?? daCharacter.RarityOf(TreasureKind.weapon_rf, id)
        : daCharacter.RarityOf(TreasureKind.weapon_ev, id);

    /// <summary>
    /// Adds the grade to the first type of a group: Arcana_Normal with a Gold box gives
    /// Arcana_Gold. A box outside Normal to Gold gives None, for which ShowSprite draws nothing.
    /// </summary>
    static IconType OfGrade(IconType normal, TreasureType box) => box is >= TreasureType.Normal and <= TreasureType.Gold ? normal + (box - TreasureType.Normal) : IconType.None;

    /// <summary>
    /// The item's id counts for Ticket_ChangeSSR alone. Other types in the dictionary take the
    /// sprite of their first item, so REVIVAL_02 looks like REVIVAL_01. Arcana numbers start at 1
    /// with two digits: Arcana_Silver gives "Main_Icon01_Arcana02_01". What is left, such as the
    /// boxes, goes to GetTreasureBoxIconFileName.
    /// </summary>
    static string SpriteOf(IconType type, int itemId) => type switch
    {
        IconType.AbilityArousal => "Main_Icon03_Skill01_01",
        // The beginner's ticket has a colour of its own.
        IconType.Ticket_ChangeSSR => ItemTreasureBox.GetIconFileName(TreasureKind.item, itemId, small: false),
        IconType.Stone => ItemTreasureBox._fairyStone,
        >= IconType.Arcana_Normal and <= IconType.Arcana_Gold => $"Main_Icon01_Arcana{type - IconType.Arcana_Normal + 1:D2}_01",
        _ => _iconSetDic.TryGetValue(type, out var items) ? ItemTreasureBox.GetIconFileName(TreasureKind.item, (int)items[0], small: false) : GetTreasureBoxIconFileName(type),
    };
}

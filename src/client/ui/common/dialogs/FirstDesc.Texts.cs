/*
 * Holds the title, the text and the seen-bit of each explanation in one table. ShowFirstDesc casts
 * the id to a number and takes the row at that index, then sends the row's flag to the player's
 * data and shows its texts. The order of the rows must therefore follow the enum's values, and an
 * id beyond the last row throws. The id written in a row is not compared on the way, so a row in
 * the wrong place shows the wrong text without any error.
 */
namespace Veylorn;

public static partial class FirstDesc
{
    /// <summary>
    /// The texts wrap what they stress in these two; each Red has its End.
    /// </summary>
    const string Red = WkitFontColorTag.red, End = WkitFontColorTag.end;

    /// <param name="flag">The bit of the player's flag word that says it was seen.</param>
    readonly record struct sFirstDescItem(eFirstDescID id, string title, string message, int flag);

    /// <summary>
    /// Built once, so the raid stamina name in the SUPER_GUTS row stays as it was at that moment.
    /// The flag cannot be worked out from the index: row 15 has 0x8000, which is 1 &lt;&lt; 15, but
    /// row 16 has 0x40000, which is 1 &lt;&lt; 18. The row with empty text holds its place, for
    /// without it the rows behind would move up by one.
    /// </summary>
    static readonly sFirstDescItem[] _itemList =
    [
        new(eFirstDescID.MEET_QUEST, "■關於邂逅任務■", $"新任務已開啟！去邂逅新的夥伴吧！\n任務過關的話，就會增加能成為新夥伴的角色哦！\n\n{Red}要是能讓他們加入\n或許會比其他夥伴更強！？{End}", 0x1),
        new(eFirstDescID.CHARA_QUEST, "■關於任務■", $"夥伴增加時，將會有新的任務開放！\n{Red}完成任務可以獲得各式各樣的道具或\n特殊的獎勵哦！{End}\n\n逐漸增加夥伴，來完成任務吧！", 0x2),
        new(eFirstDescID.LVUP_QUEST, "■關於羈絆任務■", $"夥伴的等級提升時，將會有新的任務開放！\n任務過關的話，會加深與夥伴之間的羈絆，\n{Red}也許會讓夥伴的能力覺醒！？{End}", 0x4),
        new(eFirstDescID.CHAIN_QUEST, "■關於連鎖故事■", $"當故事中的重要人物成為夥伴時，\n會開放特別的任務。\n{Red}若完成連鎖故事，\n也許會有好事發生！？{End}\n\n※任務的開放條件可以在功能表的\n故事一覽中查看。", 0x8),
        new(eFirstDescID.RAID_SYSTEM, "■關於魔神襲來■", $"遊戲中，霧之軍團的強大將領\n『魔神』也會侵襲過來喲。\n與好友齊心協力，去擊敗魔神吧！\n\n{Red}※詳細請看活動資訊！{End}", 0x10),
        new(eFirstDescID.LIMIT_BREAK, "■關於突破界限■", $"使用與基礎卡片相同的卡片作為素材\n合成之後，會突破原有的界限哦！\n{Red}角色界限突破之後\n最高等級會有所提升！{End}\n另外，HP和ATK也會在突破界限時得到提升\n屬性會進一步提升！", 0x20),
        new(eFirstDescID.WEAPON_EVOLVE, "■關於武器進化■", $"將武器進化卡片作為合成的素材，\n讓被選為基礎卡片的夥伴進行武器進化吧！\n\n{Red}武器進化可讓能力的最大值上升！\n還會附加特殊的能力！？{End}\n試著探索角色與武器間最強的組合吧！", 0x40),
        new(eFirstDescID.WEAPON_REINFORCE, "■關於武器強化■", "將武器進化卡片作為合成的素材，\n強化夥伴的武器吧！\n\n・武器強化存在成功率，所以有時候也會失敗\n・只要成功，攻擊傷害等就會提升！\n・使用多張一起合成後，可以提高成功率", 0x80),
        new(eFirstDescID.CHAIN_COMBO, "■■", "", 0x100),
        new(eFirstDescID.SHOP_GUIDE, "■關於商店■", "在商店中，可以買到精靈石或恢復道具\n唷！\n\n請在公告中查找商品優惠資訊。", 0x200),
        new(eFirstDescID.SCENARIO_GUIDE, "■關於故事一覽■", $"{Red}至今發生過的故事情節，\n均可重播觀看哦！{End}\n\n也可以確認未開放任務的必要條件，\n或查看活動的結果。", 0x400),
        new(eFirstDescID.USER_LVUP, "■玩家升級■", $"玩家經驗值累積到一定程度之後，\n玩家Rank提昇！\n\n{Red}每當Rank上升時， AP會完全恢復！{End}\n還有，AP最大值和團隊COST\n以及最大好友數會增加。", 0x800),
        new(eFirstDescID.CHAT, "■關於聊天■", $"{Red}使用聊天室，來增進溝通吧！{End}\n除了可在官方群組上與其他玩家交流，\n也可以建立自己的群組，與好友交流哦。", 0x1000),
        new(eFirstDescID.FORTUNE_RING, "■關於戒指交換所■", $"可使用幸運戒指交換稀有級卡片或\n寶物哦！\n\n{Red}幸運戒指可藉由賣出稀有以上的\n卡片獲取。{End}", 0x2000),
        new(eFirstDescID.DATA_DOWNLOAD, "■關於一鍵下載■", "事先下載遊戲數據，\n可減少連線通訊，讓遊戲進行得更順暢。", 0x4000),
        new(eFirstDescID.WEAPON_REIN_OVER_100, "■武器強化的成功率■", "成功率超過100%時，可針對超出的部分，\n匯總進行強化！\n\n※例如，成功率為２００％的話\n武器一定會強化2次！", 0x8000),
        new(eFirstDescID.SUPER_GUTS, "■關於超氣合果實■", $"使用超氣合之果後，\n可在不消耗{daRaid.RaidStaminaName}、攻擊力提升的狀態下\n全力進行攻擊！", 0x40000),
        new(eFirstDescID.MEET_EVENT, "■關於邂逅物語■", $"這是能體驗到與已成為夥伴的角色間邂逅情節\n的任務！\n\n{Red}過關之後夥伴的能力可能會覺醒！？{End}", 0x80000),
        new(eFirstDescID.REVIVAL_ITEM, "■關於復活果實■", $"{Red}遊戲結束時使用的話，\n可當場復活哦！{End}\n被強敵打敗時，\n就放膽地使用看看吧！", 0x100000),
        new(eFirstDescID.LIMIT_BREAK_CARD, "■關於限界突破卡■", $"角色能發生限界突破的效果！\n限界突破的角色\n{Red}限界突破的角色\n可提昇角色的最大等級！{End}\n除了HP及ATK能得到Bonus外\n整體能力能得到提昇！", 0x200000),
        new(eFirstDescID.HEADQUARTERS_RANKUP, "■本部Rank提升■", $"購買家具收集本部pt就可以\n提升本部Rank！\n\n{Red}等級提升會有很多好處！{End}\n詳細請至幫助頁面確認吧！", 0x400000),
    ];
}

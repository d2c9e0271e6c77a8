/*
 * Holds the choice of lottery in static fields and derives the page's address, menu group, counted
 * items and background from it. Select and SetAreaPlaceMode write the four choice fields together,
 * so no id of an earlier choice is left behind. SelectTopFes then makes a vague choice definite,
 * and it has to run before GetLotteryUrl, which puts the tutorial's page before whatever was
 * chosen. The generation in _curVersion is kept separately, and the scene sets it on opening.
 */
using static Veylorn.SeqLottery.GachaWebType;

namespace Veylorn;

// What the scene shows. Whoever leads there chooses first, and the choice outlives the scene.
public sealed partial class SeqLottery
{
    public enum GachaWebType : sbyte
    {
        /// <summary>
        /// Counting up from -11 puts Free at -10, Ring at -1, Top at 0 and Comeback at 4. Top is
        /// therefore what _webViewType holds before anyone has chosen. A member inserted in the
        /// middle shifts the ones after it.
        /// </summary>
        AdReward = -11, Free, Jewel, Story, Campaign, Challenge, Normal, RaidEx, Raid, ConquestShop, Ring, Top, Bar, Legend, Event, Comeback,
    }

    public enum GachaBgType { None, Arcana, Challenge, Ring, Raid, RaidEX, Jewel }

    public enum RingMode { RingTop, RingItem, RingGacha }

    /// <summary>The start of the newest lottery badge that the player has seen.</summary>
    public const string GachaNewKey = "GachaNew";

    /// <summary>
    /// The start of the addresses, apart from the token shop's. Legend with id 12 gives
    /// "/web/gacha?type=legend&amp;gacha_id=12"; with id 0 it gives just "/web/gacha".
    /// </summary>
    const string FrontPage = "/web/gacha";
    /// <summary>
    /// -1 means that no tavern is chosen. The tests ask for &gt;= 0, so 0 would pass as a real id.
    /// </summary>
    const int INVALID_AREAID = -1, INVALID_PLACEID = -1, V3_DEFAULT_AREA = 31, V3_DEFAULT_PLACE = 13;

    /// <param name="Query">Follows the front page's address; "{0}" is the lottery's id.</param>
    /// <param name="Items">What the footer counts.</param>
    /// <param name="Background">A picture of its own.</param>
    sealed record PageKind(string Query, LotteryEventItem.IconType Icon, ItemCode[] Items, GachaBgType Background = GachaBgType.None);

    static readonly ItemCode[] FesItems = [ItemCode.GACHA_COIN, ItemCode.PREMIUM_TICKET], CoinItems = [ItemCode.ARCANA_COIN, ItemCode.RING, ItemCode.GACHA_JEWEL];

    /// <summary>
    /// Needs an entry for each GachaWebType, because the scene indexes it without a check and a
    /// missing key throws. An empty query marks a page that OnClickBar must not find by its icon.
    /// Where a query has no "{0}", string.Format simply ignores the id.
    /// </summary>
    static readonly Dictionary<GachaWebType, PageKind> Pages = new()
    {
        [Top] = new("", LotteryEventItem.IconType.Arcana, [ItemCode.STAMINA_01, ItemCode.GUTS_01, ItemCode.REVIVAL_01]),
        [Bar] = new("", LotteryEventItem.IconType.Arcana, FesItems),
        [ConquestShop] = new("", LotteryEventItem.IconType.Arcana, []),
        [Legend] = new("?type=legend&gacha_id={0}", LotteryEventItem.IconType.Legend, FesItems),
        [Event] = new("?type=event&gacha_id={0}", LotteryEventItem.IconType.Event, FesItems),
        [Story] = new("?type=story&gacha_id={0}", LotteryEventItem.IconType.Story, FesItems),
        [Comeback] = new("?type=comeback&gacha_id={0}", LotteryEventItem.IconType.ComeBack, []),
        [AdReward] = new("?type=adreward&gacha_id={0}", LotteryEventItem.IconType.AdReward, []),
        [Free] = new("?type=free", LotteryEventItem.IconType.Free, []),
        [Campaign] = new("?type=ticket", LotteryEventItem.IconType.Campaign, [ItemCode.CAMPAIGN_TICKET]),
        [Normal] = new("?type=normal", LotteryEventItem.IconType.Arcana, CoinItems, GachaBgType.Arcana),
        [Challenge] = new("?type=hNormal", LotteryEventItem.IconType.Challenge, CoinItems, GachaBgType.Challenge),
        [Ring] = new("?type=ring", LotteryEventItem.IconType.Ring, CoinItems, GachaBgType.Ring),
        [Raid] = new("?type=raid", LotteryEventItem.IconType.Raid, [ItemCode.RAID_COIN], GachaBgType.Raid),
        [RaidEx] = new("?type=raidex", LotteryEventItem.IconType.RaidEx, [ItemCode.RAID_COIN], GachaBgType.RaidEX),
        [Jewel] = new("?type=additional&gacha_id=1", LotteryEventItem.IconType.Jewel, CoinItems, GachaBgType.Jewel),
    };

    static GachaWebType _webViewType;
    static int _selectGachaID, _areaID = INVALID_AREAID, _placeID = INVALID_PLACEID;
    static PanelLotteryMenu.PartVersion _curVersion;

    static GachaInfo? Info => DataManager.gacha.gacha_info;
    /// <summary>
    /// The pages that show one festival by its id. Below 1 the id names none, and both SelectTopFes
    /// and GetLotteryUrl treat that case separately.
    /// </summary>
    static bool IsFesPage => _webViewType is Legend or Event or Story or Comeback;
    static bool IsRaidPage => _webViewType is Raid or RaidEx;
    static bool Is12BarGacha => _curVersion == PanelLotteryMenu.PartVersion.Ver12 && _webViewType == Bar;

    /// <summary>
    /// Decides which of the two menus is created. AdReward also carries an id but belongs to Other.
    /// </summary>
    static PanelLotteryMenu.GachaType MenuGroup => _webViewType is Top or Bar || IsFesPage ? PanelLotteryMenu.GachaType.BarAndFes : PanelLotteryMenu.GachaType.Other;

    /// <summary>
    /// The setters only record the choice. Nothing on the screen changes until ShowChoice and
    /// DisplayWebView read it, so they can be called before the scene exists.
    /// </summary>
    public static void SetGlobalMode() => Select(Top);
    /// <summary>
    /// The lottery id is reset to 0, because a tavern's page is addressed by area and place.
    /// </summary>
    public static void SetAreaPlaceMode(int areaID, int placeID) => (_webViewType, _selectGachaID, _areaID, _placeID) = (Bar, 0, areaID, placeID);
    public static void SetLegendMode(int id) => Select(Legend, id);
    public static void SetEventMode(int id) => Select(Event, id);
    public static void SetStoryMode(int id) => Select(Story, id);
    public static void SetComebackMode(int id) => Select(Comeback, id);
    public static void SetAdRewardMode(int id) => Select(AdReward, id);
    public static void SetRingMode(RingMode mode = RingMode.RingTop) => Select(Ring);
    public static void SetCampaignMode() => Select(Campaign);
    public static void SetJewelMode() => Select(Jewel);
    public static void SetFreeMode() => Select(Free);
    public static void SetArcanaMode() => Select(Normal);
    public static void SetChallengeMode() => Select(Challenge);
    public static void SetRaidMode() => Select(Raid);
    public static void SetRaidExMode() => Select(RaidEx);

    /// <summary>Without a raid, its lotteries give way to the coins'.</summary>
    static void Select(GachaWebType page, int id = 0) => (_webViewType, _selectGachaID, _areaID, _placeID) =
        (page is Raid or RaidEx && DataManager.gameinfo.raid?.isOpen() != true ? Normal : page, id, INVALID_AREAID, INVALID_PLACEID);

    /// <summary>The id of a tavern's lottery; 0 where there is none.</summary>
    public static int GetBarId(int areaId, int placeId) => DataManager.map.getAreaInfo(areaId)?.getPlace(placeId)?.gacha ?? 0;

    /// <summary>A choice that names no lottery becomes the foremost festival.</summary>
    static void SelectTopFes()
    {
        // Three cases are vague, as && binds tighter than ||: Top, Bar with a negative area or
        // place, and a festival page without an id. Event with id 0 is replaced, while Event with
        // id 7 stays.
        var isVague = _webViewType == Top || _webViewType == Bar && (_areaID < 0 || _placeID < 0) || IsFesPage && _selectGachaID < 1;
        // Without an open festival the choice stays as it was, vague or not.
        if (!isVague || Info?.IsFesOpen() != true || Info.GetTopEventData() is not { } top)
            return;
        // A festival of another type leads to Top.
        Select(top.GetGachaType() switch
        {
            FesType.FesTypeLegend => Legend,
            FesType.FesTypeEvent => Event,
            FesType.FesTypeStory => Story,
            FesType.FesTypeComeback => Comeback,
            _ => Top,
        }, top.gacha_id);
    }

    /// <summary>The page for the present choice, below the server's address.</summary>
    public static string GetLotteryUrl() => _webViewType switch
    {
        _ when SequenceManager.IsTutorial() => FrontPage + "/tutorial",
        ConquestShop => "/web/sbjtoken",
        Bar when _areaID >= 0 && _placeID >= 0 => $"{FrontPage}?type=rare&area={_areaID}&place={_placeID}",
        _ when IsFesPage && _selectGachaID < 1 => FrontPage,
        _ => FrontPage + string.Format(Pages[_webViewType].Query, _selectGachaID),
    };
}

/*
 * Answers questions about the exchange event from settings and player points kept in public
 * fields. Nothing here assigns those fields, and each getter reads them afresh, so an answer
 * follows whatever they hold at that moment. While they are unset, look-ups give null, zero or
 * false, and the bundle and music names fall back to the constants.
 */
namespace Veylorn;

/// <summary>The shops of the mop-up event, one for each point kind, with their looks and sounds.</summary>
public sealed class daExchangeShop
{
    public const string BackgroundBundlePath = "Event_BG";
    public const string DefaultBackgroundBundleName = "EventBG_534";
    public const string CharacterBundlePath = "Trimmed_WholeLong";
    public const string DefaultCharacterBundleName = "cha_2d_wholeLong_00238";
    const string DefaultBgm = "BGM_SHOP_01";

    public ExchangeUserData? user_data;
    public string? bg_character;
    public string? bg;
    public ExchangeShopSingle[]? shop_setting;
    public string? bgm;
    public string? voice;

    /// <summary>The shop that the screen opens on, and the one shown now.</summary>
    public int ShopStartPointTypeId { get; set; }
    public int NowShowPointTypeId { get; set; }

    /// <summary>
    /// False without a cover, and also for a cover of another kind, even while that one is open.
    /// </summary>
    public bool IsExchangeShopOpen() => DataManager.gameinfo.cover is { is_mop_up: true } cover && cover.isOpen();

    public string GetBackgroundBundleName() => string.IsNullOrEmpty(bg) ? DefaultBackgroundBundleName : bg;
    public string GetCharacterBundleName() => string.IsNullOrEmpty(bg_character) ? DefaultCharacterBundleName : bg_character;
    public string GetShopBgm() => string.IsNullOrEmpty(bgm) ? DefaultBgm : bgm;
    public string? GetShopEnterVoice() => string.IsNullOrEmpty(voice) ? null : voice;

    /// <summary>
    /// The key is shop_id, whereas IsPointTypeIdValid compares point_type, so the caller must pass
    /// the right kind of id.
    /// </summary>
    public ExchangeShopSingle? GetExchangeShopData(int id) => shop_setting?.FirstOrDefault(shop => shop.shop_id == id);
    public int GetPointTypeNum() => shop_setting?.Length ?? 0;
    public bool IsPointTypeIdValid(int pointTypeId) => shop_setting?.Any(shop => shop.point_type == pointTypeId) ?? false;
    public long GetPoint(int pointTypeId) => user_data?.GetPoint(pointTypeId) ?? 0;
}

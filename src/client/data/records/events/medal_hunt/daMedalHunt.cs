/*
 * Holds the medal hunts and the player's medals, and answers what concerns the current hunt.
 * GetCurrentMaster decides which hunt that is by its shop's time, so a hunt stays current after
 * its event has ended. To learn what a battle won, OnPreDispatchServerData must run before
 * user_data takes in the answer and OnPostDispatchServerData after it; GetBattleResult then hands
 * the difference over.
 */
namespace Veylorn;

/// <summary>The medal hunts, and the player's medals.</summary>
public sealed class daMedalHunt
{
    public enum MedalIconSize { Small = 1, Large = 2 }

    public const string BackgroundBundlePath = "Town";
    public const string DefaultBackgroundBundleName = "TownBG_534";
    public const string HowToImageBundlePath = "MedalHunt";
    public const string DefaultHowToImageBundleName = "MedalHuntShop_HowTo";
    public const string MedalIconBundlePath = "MedalHunt";

    public MedalHuntMaster[]? MasterData { get; private set; }
    public MedalHuntUser? user_data;

    /// <summary>The last event that was current; it stays when there is none any more.</summary>
    public MedalHuntMaster? CachedCurrentMasterData { get; private set; }

    (int MedalId, int Count)? _beforeBattle;
    MedalHuntBattleResult? _battleResult;

    /// <summary>
    /// When no rows are read for the key, the hunts already held stay.
    /// </summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        MasterData = Json.ReadRows<MedalHuntMaster>(dic, "medal_data") ?? MasterData;

    /// <summary>
    /// The cached hunt and the player's medals outlive this.
    /// </summary>
    public void ClearMaster() => MasterData = null;

    /// <summary>The event whose shop is open; of several the first.</summary>
    public MedalHuntMaster? GetCurrentMaster()
    {
        // Each lookup reads the clock again and refreshes the cached hunt on a match; without a
        // match the cache is left as it was.
        foreach (var medal in MasterData ?? [])
            if (medal.IsShopOpen(DataManager.getServerTime()))
                return CachedCurrentMasterData = medal;
        return null;
    }

    public MedalHuntMaster? GetMasterByMedalId(int medalId) => MasterData?.FirstOrDefault(medal => medal.medal_id == medalId);

    public bool IsShopOpen() => GetCurrentMaster() is not null;
    /// <summary>
    /// False while only the shop is still open.
    /// </summary>
    public bool IsEventOpen() => GetCurrentMaster()?.IsEventOpen() ?? false;
    public int GetMedalCount() => GetCurrentMaster()?.GetMedalCount() ?? 0;

    public string GetShopBgm() => "BGM_SHOP_01";
    public string GetHowToImageBundleName() => DefaultHowToImageBundleName;
    /// <summary>
    /// A bg of 12 gives "TownBG_12"; 0, or no current hunt, gives the default.
    /// </summary>
    public string GetBackgroundBundleName() => GetCurrentMaster() is { bg: > 0 } current ? $"TownBG_{current.bg}" : DefaultBackgroundBundleName;
    public string GetEventName() => GetCurrentMaster()?.telop is { Length: > 0 } telop ? telop : "獎牌狩獵戰任務";
    /// <summary>
    /// Both numbers are padded to two digits: medal 3 in Large gives "Item_MedalHunt_03_02".
    /// </summary>
    public static string GetMedalIconBundleName(int medalId, MedalIconSize size) => $"Item_MedalHunt_{medalId:00}_{(int)size:00}";

    /// <summary>Only quests that cost AP give medals.</summary>
    public bool IsTargetQuest(QuestDigest? digest) =>
        digest is not null && digest.GetApIncludeBonus(daQuest.GetMainQuestDifficultyPrefs(0)) > 0;

    // Around the answer to a battle's result, to learn what the battle won.
    public void OnPreDispatchServerData() =>
        _beforeBattle = GetCurrentMaster() is { } current ? (current.medal_id, current.GetMedalCount()) : null;

    /// <summary>
    /// From 40 medals before to 55 now, got_cnt is 15 and cnt 55. A player without medals of this
    /// hunt started from 0, so the first ones count as won. An equal or lower count, or medals of
    /// another hunt, clears any result not yet fetched.
    /// </summary>
    public void OnPostDispatchServerData() =>
        _battleResult = _beforeBattle is { } before && user_data is { } now && now.IsValid() && now.medal_id == before.MedalId && now.cnt > before.Count
            ? new() { medal_id = now.medal_id, got_cnt = now.cnt - before.Count, cnt = now.cnt }
            : null;

    /// <summary>Hands the result over once.</summary>
    public MedalHuntBattleResult? GetBattleResult()
    {
        var result = _battleResult;
        _battleResult = null;
        return result;
    }
}

/*
 * Keeps game limits, prices and timings in public fields, with small methods that turn the raw
 * values into answers. FromJSONDictionary fills only the room table; the lookups read whatever the
 * fields hold at the moment of the call. Unknown rooms and helpers give -1 rather than an
 * exception, so callers must test for it before calculating. Time checks compare against
 * DataManager's server time.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>The constants that the server publishes. The initial values hold until the first download.</summary>
public sealed class daConfig
{
    /// <summary>Who fights as helper; the order of <see cref="battle_arcana"/>.</summary>
    public enum HelperType { NonFriend, Friend, SpGuest, Teacher, OwnHelper, Max }

    // Player: seconds for one point to recover, and what recovers it at once.
    public int stamina_recover = 480;
    public int power_recover = 600;
    public int cut_stamina_recover = 10;
    public int exp_up = 604800;
    public int head_quarters_max_charge_ap = 400;
    public int vip_max_ap_boost = 300;
    public int vip_carried_ap_boost = 300;
    public int adreawrd_recover_ap_daily_max;
    public int adreawrd_recover_ap_value;

    // Holding limits and prices.
    public int init_card_max = 100;
    public int card_limit = 2200;
    public int ring_card_limit = 200;
    public int ring_extend_cnt = 10;
    public int present_recv = 10;
    public long beloved_item_max = 99;
    public long item_max = 99999999999;
    public int[] sell_price = [];
    public sellRingRate sell_ring = new();
    public sellRingRate sell_sp_ring = new();
    public int[] ring_cnt = [];
    public int normalgacha_rate = 200;
    public purchaseRegulation[] purchase_regulation = [];

    // Friends and helpers: seconds since a login or since the last help.
    public bool friend;
    public int friend_recycle = 3600;
    public int friend_last = 86400;
    public bool friend_remove;
    public int helper_recycle = 43200;
    /// <summary>
    /// Indexed by the numeric value of HelperType, so both orders must change together: Teacher is
    /// 3 and gives 50, NonFriend is 0 and gives 10.
    /// </summary>
    public int[] battle_arcana = [10, 25, 25, 50, 25];

    public int raid_rescue_max = 5;
    public int raid_anger_rescue_max = 10;
    public int raid_relief_login_border = 259200;
    public float raid_cont_add_time = 10;

    public int new_raid_daily_soul_num = 40;
    public int new_raid_daily_soul_update_hour = 11;
    public int new_raid_soul_max = 999;
    public int new_raid_anger_boss_normal_attack_soul = 2;
    public int new_raid_anger_boss_full_attack_soul = 4;
    public int new_raid_anger_boss_reward_bonus_rate_max = 500;
    public int new_raid_recover_soul_by_item_02 = 10;
    public int new_raid_recover_soul_by_item_05 = 20;
    public int new_raid_recover_soul_by_stone = 15;
    public int new_raid_recover_soul_by_call;
    public int new_raid_request_rescue_max = 10;

    public int casino_coin_limit = 10000000;
    public int casino_coin_exchange_limit = 5000;
    public int casino_coin_price = 100;
    /// <summary>
    /// Points that fill the roulette gauge. daCasino divides by it, so it must stay above zero:
    /// 900000 points give a rate of 0.5, or 4 of 8 segments.
    /// </summary>
    public int casino_roulette_border = 1800000;

    public int universe_quest_gauge_max = 1000;
    public float xwr_universe_lot_base = 0.1f;
    public int[] xwr_areaids = [];
    public int interior_allocation_reset;
    public int vip_hq_dailycoin = 2;

    public int mission_grace_period = 43200;
    public int sortie_new_commer_limit = 1;
    public int uzu_majin_debuf_offtime;
    public int account_delete_days = 14;
    public bool resume_update = true;
    public bool tutorial_name_skip;
    public bool show_v4main_comingsoon;
    public bool stop_crashreport;

    /// <summary>How many characters open each home room.</summary>
    public Dictionary<int, int> hq_req_room { get; private set; } = [];

    /// <summary>
    /// A limit of zero or less counts as unset and falls back to 99, so a bad value can't forbid
    /// holding the items.
    /// </summary>
    public long BelovedItemNumMax => beloved_item_max > 0 ? beloved_item_max : 99;

    /// <summary>
    /// Same fallback as for beloved items; the default is beyond the range of int, so callers must
    /// keep it in a long.
    /// </summary>
    public long ItemNumMax => item_max > 0 ? item_max : 99999999999;

    /// <summary>Reads what the mapper can't: rooms come as an object with numbers for names.</summary>
    public void FromJSONDictionary(Dictionary<string, object?> table)
    {
        // Built apart and assigned at the end, so rooms from an earlier call don't linger. When
        // the key is absent or isn't an object, the table ends up empty. Names that aren't whole
        // numbers are skipped, and if two names parse to the same number, such as "1" and "01",
        // the first one read stays.
        var rooms = new Dictionary<int, int>();
        if (table.GetValueOrDefault("hq_req_room") is Dictionary<string, object?> listed)
            foreach (var (room, charas) in listed)
                if (int.TryParse(room, CultureInfo.InvariantCulture, out var number))
                    rooms.TryAdd(number, Json.ToConvertInt32(charas));
        hq_req_room = rooms;
    }

    /// <summary>
    /// -1 means that the room isn't listed, which differs from a listed room that needs 0
    /// characters.
    /// </summary>
    public int HeadquartersOpenRoomCharaNum(int room) => hq_req_room.GetValueOrDefault(room, -1);

    /// <summary>
    /// The cast to uint turns a negative value into a huge one, so a single comparison rejects both
    /// ends. Max is refused by name, since a longer array from the server would otherwise give it
    /// points.
    /// </summary>
    public int BattleHelpArcanaPoint(HelperType helper) =>
        helper != HelperType.Max && (uint)helper < (uint)battle_arcana.Length ? battle_arcana[(int)helper] : -1;

    /// <summary>
    /// Zero means that no time is set and gives false; otherwise the exemption begins in the very
    /// second given and has no end here.
    /// </summary>
    public bool IsUzuMajinDebuffExemption() =>
        uzu_majin_debuf_offtime != 0 && DataManager.getServerTime() >= uzu_majin_debuf_offtime;

    public bool IsShowV4MainComingSoon() => show_v4main_comingsoon;

    public bool IsXwrArea(int areaId) => xwr_areaids.Contains(areaId);
}

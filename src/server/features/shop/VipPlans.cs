/*
 * Keeps one record for each kind of plan a player has had, and derives gifts, services and shop
 * entries from its dates. A store purchase or a trial goes through Join, which starts or extends
 * the record; login then sends the daily gifts, and the navigation tells the client what runs and
 * until when. The record stays when its plan ends, so code that reads it must compare the dates
 * itself. The same record blocks a trial for a kind that was held before.
 */
namespace Veylorn.Server;

/// <summary>The royal plans and the VIP pass: a gift for each day after their purchase, and the pass's services.</summary>
public sealed class VipPlans : Feature
{
    /// <summary>So long before its end a plan can be continued, and so long after it the client still hears of it.</summary>
    const int AlertDays = 3;
    /// <summary>
    /// A form's kind is added to the first goods id, so kind 2 is listed as goods 9002. A trial's
    /// kind is shifted by an offset first, which gives it an id of its own.
    /// </summary>
    const int FirstGoodsId = 9000, PlanColor = 3;
    const string Practice = "\n練習商店，不會收取任何費用。";

    public override void Map(Routes routes) => routes.Changes("/purchase/trial", TakeTrial);

    /// <summary>
    /// Gifts go out at the first login of a day that lies in the plan's full days. The day of
    /// purchase is not among them, and a day without a login is not made up for.
    /// </summary>
    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        var today = Calendar.Day(call.Now);
        foreach (var (row, state) in Held(call).Where(plan => isNewDay && plan.State.FullDays().Contains(call.Now)))
        {
            state.giftDay = today;
            Rewards.Send(call.Player, row.daily, row.title + "每日特典");
        }
        // This must follow the loop above, which sets giftDay: both the filter and the get_item of
        // Describe read it. The pass gets its gift too, but is left out of this list.
        if (Held(call).Where(plan => isNewDay && plan.Row.kind != PlanRow.Pass && plan.State.giftDay == today).ToList() is { Count: > 0 } gifts)
            login["vip_login_bonus_list"] = gifts.ConvertAll(plan => Describe(call, plan.Row, plan.State));
    }

    public override void TellNavigation(Call call, Dictionary<string, object?> navigation)
    {
        navigation["vip_history"] = call.Player.plans.Keys.Select(kind => $"vip{kind:D3}");
        // A plan whose last day is 110 is still told on day 113, then with -3 days left.
        navigation["vip_bonus"] = Held(call).Where(plan => Calendar.Day(call.Now) <= plan.State.lastDay + AlertDays)
            .Select(plan => Describe(call, plan.Row, plan.State));
        // A pass that has run out is still described, with an end in the past; the client gets no
        // services block if there was never a pass.
        if (call.Player.plans.GetValueOrDefault(PlanRow.Pass) is not { } pass)
            return;
        var days = pass.FullDays();
        var (atOnce, fromTomorrow) = (new { start_time = pass.since, expiration_time = days.end }, new { start_time = days.start, expiration_time = days.end });
        navigation["vip_service"] = new
        {
            vip_max_speed = atOnce, vip_auto_reinforce = atOnce, vip_self_friend = atOnce,
            vip_daily_mission_bonus = fromTomorrow, vip_headquarters_bonus = fromTomorrow, vip_sortie_bonus = fromTomorrow,
            vip_ap_boost = new { fromTomorrow.start_time, fromTomorrow.expiration_time, remain = ApBoost.Remaining(pass, call.Now) },
        };
    }

    /// <summary>
    /// Without the practice store this is empty, which empties both lists of offers and makes every
    /// trial id unknown to TakeTrial.
    /// </summary>
    public static PlanRow[] OnSale(Call call) => call.World.HasPracticeStore ? call.World.Plans : [];

    /// <summary>A plan counts its days, but the pass its seconds; the client judges alike.</summary>
    public static bool IsBuyable(Call call, PlanRow row) => call.Player.plans.GetValueOrDefault(row.kind) is not { } state
        || (row.kind == PlanRow.Pass ? state.FullDays().end - call.Now <= AlertDays * Calendar.DaySeconds : state.lastDay - Calendar.Day(call.Now) <= AlertDays);

    /// <summary>The plans as the item shop lists them.</summary>
    public static IEnumerable<object> Offers(Call call) => Forms(call).Select(form => new
    {
        goods_id = FirstGoodsId + form.Kind, form.Row.title, text = form.Row.text.Replace($"{form.Row.days}天", $"{form.Days}天") + Practice, form.Row.img,
        start = -1, end = -1, limit = -1, price = 0, login_bonus_type = form.Kind, login_bonus_days = form.Days,
    });

    /// <summary>The plans as the store lists them.</summary>
    public static IEnumerable<object> Products(Call call) => Forms(call).Select(form => new
    {
        id = form.IsTrial ? form.Row.TrialId : form.Row.ProductId, title = form.Row.title + (form.IsTrial ? "試用（練習）" : ""), price = 0, color = PlanColor,
        soldout = form.IsTrial ? call.Player.plans.ContainsKey(form.Row.kind) : !IsBuyable(call, form.Row),
        login_bonus_type = form.Kind, login_bonus_days = form.Days, login_bonus_item = Free(form.Row.daily),
        join_bonus_item_list = form.Row.join.Select(Free), continue_bonus_item_list = form.Row.renewal.Select(Free),
    });

    /// <summary>A plan that still runs gets the days on top.</summary>
    public static void Join(Call call, PlanRow row, bool isTrial)
    {
        var (player, today) = (call.Player, Calendar.Day(call.Now));
        var state = player.plans.GetValueOrDefault(row.kind);
        // Decides on the renewal gifts and must be read before the days are added. On day 100 a
        // pass that ends on day 100 counts as continued, while another plan must last until 101.
        // Without a record the comparison with null is false.
        var isContinued = state?.lastDay >= (row.kind == PlanRow.Pass ? today : today + 1);
        // A new or lapsed plan starts over with today as its last day, so 30 days bought on day
        // 100 run to day 130 and bring gifts from 101 to 130. A plan on its last day is not
        // replaced: it keeps its start and gets the days on top.
        if (state is null || state.lastDay < today)
            player.plans[row.kind] = state = new() { since = call.Now, lastDay = today, boostDay = today };
        (state.lastDay, state.trial) = (state.lastDay + (isTrial ? row.trial_days : row.days), isTrial);
        state.Settle();
        foreach (var item in row.join)
            Rewards.Send(player, item, row.title + "加入獎勵");
        foreach (var item in isContinued ? row.renewal : [])
            Rewards.Send(player, item, row.title + "持續獎勵");
        // The period is computed from lastDay at this moment, so it has to be taken after the days
        // were added, and again at each extension.
        if (row.kind == PlanRow.Pass)
            player.vipMissions = state.FullDays();
        Records.TellNavigation(call);
    }

    static void TakeTrial(Call call)
    {
        var row = Array.Find(OnSale(call), row => row.trial_days > 0 && row.TrialId == call.Text("trial_id"));
        // Any earlier record of the kind rules the trial out, whether it came from a purchase or a
        // trial and even if it has ended.
        call.Require(row is not null && !call.Player.plans.ContainsKey(row.kind), Result.TrialNotAvailable);
        Join(call, row!, isTrial: true);
    }

    /// <summary>
    /// Includes plans that have ended. A plan whose row is no longer in the world is passed over,
    /// though the player's record of it remains.
    /// </summary>
    static IEnumerable<(PlanRow Row, PlanState State)> Held(Call call) =>
        call.World.Plans.Where(row => call.Player.plans.ContainsKey(row.kind)).Select(row => (row, call.Player.plans[row.kind]));

    /// <summary>Each plan, and its trial beside it.</summary>
    static IEnumerable<Form> Forms(Call call) => OnSale(call)
        .SelectMany(row => new Form[] { new(row, row.kind, row.days, IsTrial: false), new(row, row.kind + PlanRow.TrialOffset, row.trial_days, IsTrial: true) })
        .Where(form => form.Days > 0);

    /// <summary>
    /// Kind and Days are those shown to the client, with the trial's offset and length for a trial;
    /// Row.kind remains the key of the player's record.
    /// </summary>
    sealed record Form(PlanRow Row, int Kind, int Days, bool IsTrial);

    static object Describe(Call call, PlanRow row, PlanState state) => new
    {
        bonus_type = row.kind, bonus_name = row.title, icon_name = row.img, bg_color = row.color, state.trial,
        days_alert_from = AlertDays, days_alert_to = AlertDays, days_left = state.lastDay - Calendar.Day(call.Now),
        expiration_time = row.kind == PlanRow.Pass ? state.FullDays().end : 0,
        get_item = state.giftDay == Calendar.Day(call.Now) ? Free(row.daily) : null,
    };

    /// <summary>Without the mark the client would call stones paid ones.</summary>
    static object Free(ItemRef item) => new { item.type, item.id, item.val, is_free = true };
}

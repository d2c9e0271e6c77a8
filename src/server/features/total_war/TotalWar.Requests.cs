/*
 * Carries a request from the board to its reward: Accept draws the posters, Enter starts a battle
 * against one of them, and Finish pays a win and removes the board. The player's WarDay keeps the
 * state between these calls, and a board in it means that a request is accepted. Accept and Enter
 * first go through Standing, which puts a fresh day in place once the old one is over. Posters
 * count from 1 for the client and from 0 in the board.
 */
namespace Veylorn.Server;

// From the board to the reward. A request may be tried again and again until it is won or its day is over.
public sealed partial class TotalWar
{
    /// <summary>
    /// The level step is only shown: Enter takes the strength from the difficulty alone.
    /// </summary>
    const int Posters = 3, LevelsEachPoster = 2, SilverChest = 2, GoldChest = 3;

    /// <summary>Never refuses with a code that sends the client to its title: it may just be a day behind.</summary>
    static void Accept(Call call)
    {
        call.Require(Runs(call), Result.TotalWarClosed);
        var (today, row, isForRings) = (Standing(call).today, call.World.TotalWar, call.Int("ring") == 1);
        if (today.board is not null)
        {
            Tell(call, Proc.Replace);
            return;
        }
        call.Require(today.waiting > 0 || !IsClosing(call.Now), Result.TotalWarClosingTime);
        call.Require(isForRings ? TakesRings(today) : today.waiting > 0, Result.TotalWarExpired);
        call.Require(!isForRings || today.ringWins < RingRequests, Result.TotalWarRingLimit);
        // The rings are only checked here; Enter takes them, so a board that is never fought costs
        // none.
        call.Require(!isForRings || call.Player.Count(ItemId.Ring) >= RingsForRequest, Result.ItemLack);
        (today.isForRings, today.areRingsPaid) = (isForRings, false);
        // Each difficulty draws three different foes, so index 4 is the second poster of the
        // second difficulty. This needs at least three foes in the row. OnChange notices the new
        // board and tells it.
        today.board = [.. row.difficulties.SelectMany(_ => Enumerable.Range(0, row.foes.Length).OrderBy(_ => call.Random.Next()).Take(Posters))];
    }

    static void TellBoard(Call call, WarDay today)
    {
        if (today.board is not { } board)
            return;
        var row = call.World.TotalWar;
        call.Answer.Add(NodeType.TotalWarTargets, Proc.Replace, board.Select((foe, at) => new
        {
            target_id = at + 1, level = row.difficulties[at / Posters].level + at % Posters * LevelsEachPoster,
            eneset_icon = row.foes[foe].Picture, eneset_text = row.foes[foe].text, row.foes[foe].bg,
            reward_icon = $"cha_2d_icon_{RewardOf(row, at).id:D5}", reward_text = Html.Name(call.World, RewardOf(row, at)),
        }).Chunk(Posters));
    }

    static ItemRef RewardOf(TotalWarRow row, int poster) => row.difficulties[poster / Posters].rewards[poster % Posters];

    static void Enter(Call call)
    {
        // Read before Standing, which may replace the day: only the old one still shows that an
        // unpaid ring request has lapsed.
        var known = call.Player.war.today;
        var (today, row, poster) = (Standing(call).today, call.World.TotalWar, call.Int("tid") - 1);
        call.Require(today.board is not null, known is { board: not null, isForRings: true, areRingsPaid: false } ? Result.TotalWarRingsExpired : Result.TotalWarExpired);
        call.Require(poster >= 0 && poster < today.board!.Length, Result.BattleEntryFailure);
        // Paid once for each board, so another try after a defeat takes no more rings.
        if (today is { isForRings: true, areRingsPaid: false })
        {
            Rewards.PayItem(call, ItemId.Ring, RingsForRequest);
            today.areRingsPaid = true;
        }
        var (foe, difficulty, battle) = (row.foes[today.board![poster]], row.difficulties[poster / Posters], Battles.Begin(call));
        (battle.warTarget, battle.worth) = (poster + 1, difficulty.effort);
        call.World.EnemySets[foe.set].Tell(call, foe.bg, difficulty.strength, isWide: true);
    }

    /// <summary>A battle counts for the day on which it began, so the week is not brought up to date first.</summary>
    static void Finish(Call call)
    {
        var (player, row) = (call.Player, call.World.TotalWar);
        var (battle, week, today) = (player.battle, player.war, player.war.today);
        // Without a battle the target is null and matches no number. A win removes the board, so
        // its result can't be sent twice.
        call.Require(battle?.warTarget == call.Int("tid") && today.board is not null, Result.BattleAlreadyUsedData);
        if (!Battles.End(call))
            return;
        var poster = call.Int("tid") - 1;
        List<ItemRef> treasure = [RewardOf(row, poster).InChest(SilverChest)];
        if (row.difficulties[poster / Posters].rare is var rare && call.Random.Next(100) < rare.percent)
            treasure.Add(rare.item.InChest(GoldChest));
        // They are equal only when each earlier day was won and this one not yet. On day 2 a
        // streak of 2 becomes 3; a second win then changes nothing, and after a missed day the
        // streak stays behind all week.
        if (week.streak == today.day)
        {
            week.streak++;
            if (week.streak == Days)
                treasure.Add(row.special.InChest(GoldChest));
        }
        (today.board, today.waiting, today.ringWins) = today.isForRings ? (null, 0, today.ringWins + 1) : ((int[]?)null, today.waiting - 1, today.ringWins);
        Battles.PayOut(call, battle!, treasure);
    }

    static string Page(Call call)
    {
        var row = call.World.TotalWar;
        // Zip stops at the shorter list, so a sixth difficulty would get no row without a name
        // here.
        string[] names = ["初級", "中級", "上級", "超上級", "地獄級"];
        return $"<h1>來自公會的委託</h1><ul><li>消耗{FirstAp}點AP就會有第一件委託，之後每{LaterAp}點一件，每天最多{RequestsEachDay}件。</li>"
            + $"<li>全部完成以後，每件花{RingsForRequest}個幸運戒指，還能追加{RingRequests}件。</li><li>今天的委託在{Html.Moment(EndOfDay(call.Now))}失效。每週一重新開始。</li></ul>"
            + $"<h2>全勤報酬</h2><p>一週七天，每天都完成一件委託，就能獲得{Html.Text(Html.Name(call.World, row.special))}。本週已連續{Standing(call).streak}天。</p><h2>報酬</h2>"
            + Html.Table(row.difficulties.Zip(names, (difficulty, name) => new[]
            {
                name, string.Join("、", difficulty.rewards.Select(item => Html.Name(call.World, item))), $"{difficulty.rare.percent}% {Html.Name(call.World, difficulty.rare.item)}",
            })) + "<p><a href=\"/web/totalwar/souryoku_about\">什麼是總力戰？</a></p>";
    }
}

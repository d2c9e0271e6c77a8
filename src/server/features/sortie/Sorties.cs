/*
 * Runs the weekly sortie from the entry to its boxes. Date writes this week's and next week's row
 * into the client's table, and Enter checks the client's damage report, grades it, pays the boxes
 * and updates the player's record. That record turns over lazily in StateOf, so code must reach it
 * through there and not through the player's field. The theme follows from the week's number
 * alone, so the table, the pages and the payment agree on it.
 */
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>A sortie runs every week, from Tuesday on, with the world's themes in turn. The client draws the damage; the server grades and pays it.</summary>
public sealed partial class Sorties : Feature
{
    /// <summary>
    /// BestGrade must match the number of grades in the rules and of names on the pages.
    /// </summary>
    const int FewestMembers = 15, BestGrade = 15, Boxes = 3, GoldBox = 3;

    /// <summary>Monday already announces the guild's requests and the festivals.</summary>
    const int FirstDay = 1;

    public static Round RoundOf(int now) => Calendar.RoundOf(now, days: 7, FirstDay);

    public override void Map(Routes routes)
    {
        routes.Reads("/user/sortie", TellProgress);
        routes.Changes("/sortie/entry", Enter);
        routes.Page("sortie/reward", RewardPage);
        routes.Page("sortie/ranking", RankingPage);
    }

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        if (world.SortieThemes.Length == 0)
            return;
        var (themes, week) = (table("sortieinfo")["sortie_info"]!.AsArray(), RoundOf(now));
        // The old array stays in use as the source while the new one takes its place in the table.
        table("sortieinfo")["sortie_info"] = new JsonArray([.. new[] { week, week.Next }.Select(round =>
        {
            // A JSON node can have only one parent, and with a single theme both weeks would take
            // the same row, so each gets a copy.
            var row = themes[TurnOf(world, round)]!.DeepClone();
            (row["sortie_id"], row["start_time"], row["end_time"]) = (round.Number, round.Start, round.Next.Start);
            return row;
        })]);
    }

    public override IEnumerable<string> Bundles(GameWorld world) => world.Characters.Keys.Select(cid => $"Sortie/cha_2d_attack01_{cid:D5}");

    public override IEnumerable<(string Path, string Text)> Templates(GameWorld world) => [Backdrops.Town(260)];

    public override void TellProgress(Call call)
    {
        if (call.World.SortieThemes.Length == 0)
            return;
        var (state, rules) = (StateOf(call), call.World.Sortie);
        // Grade 0 means not played yet, unlike grade 1, which a damage of 0 already reaches. For
        // grade 0 the next border is 0, for grade 1 it is first_border.
        var grade = state.isPlayed ? rules.GradeOf(state.best) : 0;
        call.Answer.Add(NodeType.Sortie, Proc.Replace, new
        {
            sortie_id = state.week, playable = rules.plays - state.plays, valid_time = Calendar.EndOfDay(call.Now) + 1,
            max_damage = state.best, max_rank = grade, next_border = NextBorder(rules, grade),
        });
    }

    /// <summary>Nobody has enough characters by himself at the prologue's end, so volunteers come.</summary>
    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        var (player, rules) = (call.Player, call.World.Sortie);
        if (battle.quest != rules.recruit_quest || player.hasRecruits)
            return;
        // Set even if nobody is missing, so the volunteers come at most once.
        player.hasRecruits = true;
        // With 11 characters up to 4 join; with 15 or more the count is zero or negative and Take
        // yields none.
        foreach (var cid in rules.recruits.Except(player.ownedCard).Take(FewestMembers - player.CountCharacters()))
            Rewards.Send(player, new() { type = ItemKind.Card, id = cid }, "志願參加「絆之大出擊」");
    }

    /// <summary>Of this week.</summary>
    public static int BestDamage(Call call) => StateOf(call).best;

    /// <summary>
    /// Needs at least one theme. Abs keeps the index from being negative; with 5 themes week 12
    /// takes index 2.
    /// </summary>
    static int TurnOf(GameWorld world, Round week) => Math.Abs(week.Number) % world.SortieThemes.Length;

    static SortieTheme ThemeOf(Call call) => call.World.SortieThemes[TurnOf(call.World, RoundOf(call.Now))];

    static int NextBorder(SortieRules rules, int grade) => grade < BestGrade ? rules.BorderOf(grade + 1) : 0;

    static SortieState StateOf(Call call)
    {
        var (player, week, day) = (call.Player, RoundOf(call.Now).Number, Calendar.Day(call.Now));
        // A new week brings a fresh record, whose day of 0 then also resets the plays below.
        if (player.sortie.week != week)
            player.sortie = player.Turn("sortie", player.sortie.week, player.sortie, week, () => new() { week = week });
        // Only the plays are counted by day; the best damage lasts for the week.
        if (player.sortie.day != day)
            (player.sortie.day, player.sortie.plays) = (day, 0);
        return player.sortie;
    }

    void Enter(Call call)
    {
        // A missing damage becomes -1, which the check for the format refuses.
        var (state, rules, damage) = (StateOf(call), call.World.Sortie, call.Int("damage", -1));
        call.Require(call.World.SortieThemes.Length > 0 && call.Int("sortie_id") == state.week, Result.SortieClosed);
        call.Require(state.plays < rules.plays, Result.SortiePlaysUsed);
        call.Require(damage >= 0 && call.Player.CountCharacters() >= FewestMembers, Result.WrongFormat);
        ActionPoints.Spend(call, ThemeOf(call).stamina);

        // Both grades are taken before the record changes, since the character and the new_ marks
        // depend on the best so far.
        var (grade, bestGrade) = (rules.GradeOf(damage), state.isPlayed ? rules.GradeOf(state.best) : 0);
        var hasPass = call.Player.plans.GetValueOrDefault(PlanRow.Pass)?.FullDays().Contains(call.Now) == true;
        var (boxes, vipBoxes) = (DrawBoxes(call, grade), hasPass ? DrawBoxes(call, grade) : []);
        // Happens once a week, when the grade first reaches chara_grade: with 5 set, going from 4
        // to 6 pays and a later 7 does not. The first box is replaced because the last holds the
        // best prize. A new item is made, as the drawn ones belong to the world's rules.
        if (bestGrade < rules.chara_grade && grade >= rules.chara_grade)
            boxes[0] = new() { treasure = GoldBox, type = ItemKind.Card, id = ThemeOf(call).reward_cid };
        foreach (var item in boxes.Concat(vipBoxes))
            Rewards.Give(call.World, call.Player, item);

        // Must be built before best is raised, or new_damage would always be false.
        call.Answer["sortie"] = new
        {
            damage, new_damage = damage > state.best, rank = grade, new_rank = grade > bestGrade, next_border = NextBorder(rules, grade),
            reward = boxes.Select(AsBox), rewardVip = vipBoxes.Select(AsBox),
        };
        (state.best, state.isPlayed) = (Math.Max(state.best, damage), true);
        state.plays++;
        TellProgress(call);

        static object AsBox(ItemRef item) => new { item.type, item.id, item.val, box = item.treasure };
    }

    /// <summary>The last box holds the best prize that the grade has opened, the others any of them.</summary>
    static ItemRef[] DrawBoxes(Call call, int grade)
    {
        // Keeps the order of the prizes, so the last open one is the best. At least one must be
        // open to the grade. The other boxes are drawn with repetition, so a prize can come twice.
        var open = Array.FindAll(call.World.Sortie.prizes, prize => prize.grade <= grade);
        return [.. call.Random.GetItems(open, Boxes - 1).Append(open[^1]).Select(prize => prize.item)];
    }
}

/*
 * Keeps affection points for each character and pays presents for the sum of the levels. Only
 * points are stored; LevelOf derives the level whenever one is needed, so a change to its steps
 * changes the level of every player at once. OnWin and Prepare add points through Gain, OnChange
 * sends the list again when it differs, and Claim compares the summed levels with a reward's
 * border.
 */
namespace Veylorn.Server;

/// <summary>Those who win a battle together come to like the player, and the sum of their levels earns presents.</summary>
public sealed class Affection : Feature
{
    const int HighestLevel = 999, VeteranFriends = 3, VeteranPoints = 650;

    /// <summary>What a win brings, by the grade that its quest promises.</summary>
    static readonly int[] PointsOfWin = [10, 15, 20, 30];

    public override void Map(Routes routes) => routes.Changes("/beloved/get_reward", Claim);

    public override void TellAll(Call call)
    {
        TellLevels(call);
        call.Answer.Add(NodeType.AffectionRewards, Proc.Replace, new { is_bonus_get = call.Player.affectionRewards });
    }

    public override void OnChange(Call call, Player before)
    {
        // Compares the pairs of character and points in key order. It notices a change only if
        // before holds a dictionary of its own.
        if (!before.affection.SequenceEqual(call.Player.affection))
            TellLevels(call);
    }

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        var player = call.Player;
        // A battle whose quest is unknown counts as grade 0, which is 10 points before
        // Knacks.Raise. The grade is an index, so it has to lie within 0 to 3.
        var points = Knacks.Raise(call, battle, Knacks.Affection, PointsOfWin[call.World.Quests.GetValueOrDefault(battle.quest)?.beloved_up ?? 0]);
        // OfType drops party places without a card. ToList matters: Gain changes the player inside
        // the Select, and a lazy list would add the points late, or again with each reading. Here
        // lv is the number of levels gained.
        if (!player.IsInTutorial)
            call.Answer["diff_beloved"] = battle.party.Select(player.Card).OfType<OwnedCard>()
                .Select(card => new { src_cid = card.id, val = points, lv = Gain(player, card.id, points) }).ToList();
    }

    public override void Prepare(Call call, PreparedAccount account)
    {
        // 650 points are exactly level 5: 90 for the first level and four times 140.
        foreach (var cid in call.Player.ownedCard.TakeLast(account.is_veteran ? VeteranFriends : 0))
            Gain(call.Player, cid, VeteranPoints);
        foreach (var (cid, points) in account.affection)
            Gain(call.Player, cid, points);
    }

    /// <returns>How many levels that has brought.</returns>
    public static int Gain(Player player, int cid, int points)
    {
        var before = player.affection.GetValueOrDefault(cid);
        // The new total is stored before its level is taken. From 80 points, 30 more make 110,
        // which passes the first step of 90 and returns 1.
        return LevelOf(player.affection[cid] = before + points) - LevelOf(before);
    }

    /// <summary>The client counts with the same steps.</summary>
    public static int LevelOf(int points)
    {
        var level = 0;
        // Takes off one step after another while the rest stays at zero or above. 230 points pay
        // 90 and 140 and end at level 2 with nothing left.
        while (level < HighestLevel && (points -= StepTo(level + 1)) >= 0)
            level++;
        return level;

        // Arms are tried in order, so <= 10 means 2 to 10. From 150 on, whole division adds 10 for
        // every 50 levels: 390 at 150, 400 at 200.
        static int StepTo(int level) => level switch { 1 => 90, <= 10 => 140, 11 => 120, <= 50 => 270, <= 100 => 360, < 150 => 380, _ => 390 + 10 * ((level - 150) / 50) };
    }

    static void Claim(Call call)
    {
        var (player, id) = (call.Player, call.Int("id"));
        var row = Array.Find(call.World.AffectionRewards, row => row.id == id) ?? throw new Refusal(Result.FavorRewardUnknown);
        call.Require(player.affection.Values.Sum(LevelOf) >= row.border, Result.FavorRewardUnreached);
        // Add both records the claim and reports a repeated one, so it has to come after the
        // border check and before the present is sent.
        call.Require(player.affectionRewards.Add(id), Result.FavorRewardReceived);
        Rewards.Send(player, row.reward, $"總親愛度{row.border}的達成報酬");
        call.Answer["is_bonus_get"] = player.affectionRewards;
    }

    static void TellLevels(Call call) =>
        call.Answer.Add(NodeType.Affection, Proc.Replace, call.Player.affection.Select(friend => new { src_cid = friend.Key, val = friend.Value, lv = LevelOf(friend.Value) }));
}

public sealed class AffectionRewardRow
{
    public int id, border;
    public ItemRef reward = new();
}

public sealed partial class GameWorld
{
    public AffectionRewardRow[] AffectionRewards => field ??= Rows<AffectionRewardRow>("totalfavor", "missions");
}

public sealed partial class Player
{
    /// <summary>Points by character.</summary>
    public SortedDictionary<int, int> affection = [];
    public SortedSet<int> affectionRewards = [];
}

public sealed partial class PreparedAccount
{
    /// <summary>Points by character.</summary>
    public Dictionary<int, int> affection = [];
}

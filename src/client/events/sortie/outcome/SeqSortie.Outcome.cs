/*
 * Draws the result of a sortie on the client before any of it is shown. ComputeOutcome leads: it
 * draws one damage coefficient, builds the attending characters with it, draws how many of them
 * join the chain and in what order, lets those join, and stores the whole in SortieTemporary.
 * Joining the chain raises a character's damage, so the steps cannot be swapped. Both lotteries go
 * through Draw and its relative weights.
 */
using static Veylorn.UtilSortie;

namespace Veylorn;

// Who sets out, who joins the chain, and what that does to the enemy. The server hears only the sum.
public sealed partial class SeqSortie
{
    const int FallbackChain = 15, SpCutinEvery = 5;

    /// <summary>
    /// Draw scales to the sum of the weights, here 0.90, so the coefficient 1 has a chance of 0.15
    /// / 0.90, or one in six. The first row weighs nothing and is reached only as the fallback of a
    /// failed draw.
    /// </summary>
    static readonly (float Weight, float Coefficient)[] ProbTable =
    [
        (0, 0.97f), (0.11f, 0.97f), (0.11f, 0.975f), (0.11f, 0.98f), (0.11f, 0.985f), (0.11f, 0.99f),
        (0.15f, 1), (0.05f, 1.005f), (0.05f, 1.015f), (0.05f, 1.02f), (0.05f, 1.05f),
    ];

    /// <summary>From so many members on: the weight of each chain count in a range.</summary>
    static readonly (int Members, (int From, int To, float Weight)[] Counts)[] ChainTables =
    [
        (JoinNumMax, [(15, 15, 0.14f), (16, 19, 0.01f), (20, 20, 0.16f), (21, 24, 0.03f), (25, 25, 0.18f), (26, 29, 0.05f), (30, 30, 0.16f)]),
        (75, [(10, 10, 0.25f), (15, 15, 0.20f), (20, 20, 0.16f), (21, 24, 0.02f), (25, 25, 0.09f), (26, 29, 0.02f), (30, 30, 0.14f)]),
        (50, [(5, 5, 0.25f), (10, 10, 0.20f), (15, 15, 0.16f), (16, 19, 0.02f), (20, 20, 0.09f), (21, 24, 0.02f), (25, 25, 0.14f)]),
        (0, [(5, 5, 0.33f), (10, 10, 0.25f), (11, 14, 0.01f), (15, 15, 0.20f), (16, 19, 0.01f), (20, 20, 0.14f)]),
    ];

    int _xwrMember;
    float _xwrBonusRate;

    /// <param name="num">A place in the chain, from 1.</param>
    public static bool IsSpCutin(int num, int max) => num == max || num % SpCutinEvery == 0;

    /// <summary>Draws a whole play, and leaves it in <see cref="SortieTemporary"/>.</summary>
    /// <returns>How many characters the player owns.</returns>
    public static int ComputeOutcome()
    {
        var coefficient = GetLastDamageCorrectionCoefficient();
        var owned = DataManager.chara.CreateAllCharaList()
            .Count(static chara => !chara.is_enemy && chara.place >= 0 && !chara.IsBuddy() && UtilityCharacter.GetCharaQuestInfo(chara.cid, out _, out _));
        var attending = GetSortieAttendCharaList(coefficient, Outcome.themeSetting?.sp_list, owned);
        var chainNum = LotteryChainNum(attending.Length);
        var order = GetCutInOrder(attending, chainNum);
        var chainBonus = order.Sum(index => attending[index].AttendChain(coefficient));
        // AttendChain has already run, so the damage sum contains the chain bonus; chainBonus is a
        // share of it and must not be added again. Sum throws if a total passes 32 bits.
        Outcome.SetValues(attending, order, attending.Sum(static one => one.totalParam), attending.Sum(static one => one.damageValue), chainNum, chainBonus, coefficient);
        return owned;
    }

    public static float GetLastDamageCorrectionCoefficient()
    {
        var drawn = Draw(Array.ConvertAll(ProbTable, static entry => entry.Weight), out _, out _);
        if (drawn < 0)
            DebugUtils.LogError("抽選エラー");
        return ProbTable[Math.Max(drawn, 0)].Coefficient;
    }

    /// <summary>Of the versions of one character only the strongest sets out.</summary>
    public static SortieCharaInfo[] GetSortieAttendCharaList(float lastDamageCorCoef, SortieInfo.SpSetting[]? spSettings, int xwrMember) =>
    [
        .. new PartyManager().GetAllCards(PartyManager.SortType.GetOrder, PartyManager.SortOrder.Ascending)
            .Select(static member => member.cardInfo).OfType<CardInfo>().Where(static card => card.type == CardType.Chara)
            .Select(card => new SortieCharaInfo(card, spSettings, lastDamageCorCoef, DataManager.chara.getSrcOrOwnCharaId(card.ID), false, false, xwrMember))
            .OrderByDescending(static one => one.totalParam).DistinctBy(static one => one.srcCharaId).Take(JoinNumMax),
    ];

    public static int LotteryChainNum(int memberNum)
    {
        // The tables run from the highest threshold down, so First finds the closest one, and the
        // row for 0 takes the rest. A range gives its weight to each count in it: 16 to 19 at 0.01
        // makes four entries and 0.04 in all.
        var counts = ChainTables.First(table => memberNum >= table.Members).Counts
            .SelectMany(static range => Enumerable.Range(range.From, range.To - range.From + 1).Select(count => (Count: count, range.Weight))).ToArray();
        var drawn = Draw(Array.ConvertAll(counts, static entry => entry.Weight), out var sum, out var lot);
        if (drawn < 0)
            DebugUtils.LogError($"総出撃戦のチェイン数抽選に失敗しました.バトル人数:{memberNum}  確率合計:{sum}   抽選結果:{lot}");
        // A chain cannot be longer than the party: three members who draw 15 make a chain of 3,
        // and no members make 0.
        return Math.Min(drawn < 0 ? FallbackChain : counts[drawn].Count, memberNum);
    }

    public static int[] GetCutInOrder(SortieCharaInfo[] attendList, int chainNum)
    {
        List<int> order = [];
        // Shuffled indexes, cut to the chain's length, give a random choice in which nobody
        // appears twice.
        SetToArray(order, chainNum, Shuffle([.. Enumerable.Range(0, attendList.Length)]));
        return [.. Shuffle(order)];
    }

    public static List<T> Shuffle<T>(List<T> list)
    {
        // Swaps within the list it is given and hands the same list back, so the caller's former
        // order is lost.
        for (var i = 0; i < list.Count; i++)
        {
            var other = Rng.Range(0, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
        return list;
    }

    static void SetToArray(List<int> addedList, int addNum, List<int> addList) => addedList.AddRange(addList.Take(addNum));

    /// <returns>-1 when the lot falls on the very end.</returns>
    static int Draw(float[] weights, out float sum, out float lot)
    {
        // Added in the same order as in the loop below, so that reached ends on exactly this sum
        // despite rounding.
        sum = weights.Aggregate(0f, static (sofar, weight) => sofar + weight);
        lot = Rng.Range(0f, sum);
        var reached = 0f;
        for (var i = 0; i < weights.Length; i++)
        {
            reached += weights[i];
            if (reached > lot)
                return i;
        }
        return -1;
    }
}

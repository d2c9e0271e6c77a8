/*
 * Keeps the latest roulette result of the timed casino quests and tells whether such a quest can
 * be played now. SetResult stores a result, the getters read it, and Clear drops it. Without a
 * result the getters return defaults, so screens can draw the wheel without a null check.
 */
namespace Veylorn;

/// <summary>The casino's quests against the clock, which end in a roulette.</summary>
public sealed class daCasinoTimeAttack
{
    const int UsualPocket = 4;

    CasinoResult? _result;

    public bool isCasinoOpen(CasinoType type)
    {
        var (area, town) = type == CasinoType.Preson
            ? (SeqMap._prisonCasinoAreaID, SeqMap._prisonCasinoTownID)
            : (SeqMap._casinoAreaID, SeqMap._casinoTownID);
        // A missing area, town or quest list counts as closed; one executable quest is enough to
        // open the casino.
        return DataManager.map.getAreaInfo(area)?.getPlace(town)?.getQuests()?.Any(quest => quest.isTimeExecutable) ?? false;
    }

    public void Clear() => _result = null;

    /// <summary>Of several results the last one counts.</summary>
    public void SetResult(object? results) => _result = Json.ToObjectArray2<CasinoResult>(results)?.LastOrDefault() ?? _result;

    public int getResultQuestID() => _result?.quest_id ?? 0;
    public int getResultRouletteType() => _result?.table ?? 0;
    public int getResultHitIndex() => _result?.index ?? 0;
    /// <summary>
    /// Defaults to 1 where the other single numbers default to 0.
    /// </summary>
    public int getRewardUpRate() => _result?.casino_reward_up_rate ?? 1;
    public int[] getCasinoUpResult() => _result?.reward_up_result ?? new int[CasinoResult.PocketNum];
    public int[] getCasinoPayOut() => _result?.pay_out ?? new int[CasinoResult.PocketNum];
    public int[] getLimitedTable() => _result?.limited ?? new int[CasinoResult.PocketNum];
    /// <summary>
    /// Without a result all eight pockets get the same size, 4, instead of zeros.
    /// </summary>
    public int[] getTableRate() => _result?.pocket ?? [.. Enumerable.Repeat(UsualPocket, CasinoResult.PocketNum)];
}

/// <summary>A casino quest as the town's list shows it.</summary>
public class CasinoData
{
    public string quest_name = "";
    public int quest_lv;
    public string quest_stage = "";
    public int ticket_num;
    public int quest_id;
    public int valid_time;
    public int best_time;
}

public sealed class TimeAttackData : CasinoData;

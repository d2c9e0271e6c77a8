using System.Globalization;
using static Veylorn.DataManager;

namespace Veylorn;

// The end of a battle, as all modes of play report it.
public sealed partial class DataAccessor
{
    /// <summary>For a battle that was given up or ran out of time.</summary>
    public void battleResult(Action<DP_RESULT, daBattleEarning?> callback, BattleResult battleResult, string exInfo, int battleTime,
        string belovedInfo, string belovedfInfo, int[]? targetEnemy, string skillUseInfo, string waveInfo) =>
        this.battleResult(callback, battleResult, "0.0", false, false, exInfo, battleTime, belovedInfo, belovedfInfo, targetEnemy, skillUseInfo, waveInfo);

    /// <param name="lossTime">The enemies' average time, with two decimals.</param>
    /// <param name="exInfo">The counters for missions; this and the other infos are JSON texts and sent as they are.</param>
    /// <param name="battleTime">In hundredths of a second.</param>
    /// <param name="targetEnemy">Beaten enemies with event points, by <see cref="TargetInfo.TargetType"/>.</param>
    public void battleResult(Action<DP_RESULT, daBattleEarning?> callback, BattleResult battleResult, string lossTime, bool noDeadFinish, bool skillFinish,
        string exInfo, int battleTime, string belovedInfo, string belovedfInfo, int[]? targetEnemy, string skillUseInfo, string waveInfo)
    {
        clientData.battleType = ClientData.BattleType.None;
        clientData.activeQuestDigest = null;
        var report = new BattleReport(callback, battleResult, lossTime, noDeadFinish, skillFinish, exInfo, battleTime, belovedInfo, belovedfInfo,
            targetEnemy, skillUseInfo, waveInfo, user.player!.DeepCopy());
        switch (battle.lastMode)
        {
            case BattleMode.Quest or BattleMode.DuelGate: subBattleResult_Quest(report); break;
            case BattleMode.RaidBoss: subBattleResult_Raid(report); break;
            case BattleMode.NewRaidBoss: subBattleResult_NewRaid(report); break;
            case BattleMode.NewRaidAngerBoss: subBattleResult_NewRaidAnger(report); break;
            case BattleMode.Conquest: subBattleResult_Conquest(report); break;
            case BattleMode.TotalWar: subBattleResult_TotalWar(report); break;
            case BattleMode.Uzu: subBattleResult_Uzu(report); break;
            case BattleMode.Tower: subBattleResult_Tower(report); break;
            case BattleMode.SpeedRun: subBattleResult_SpeedRun(report); break;
            default: DebugUtils.AssertionFailed("Invalid Battle Mode"); break;
        }
    }

    static int? Tries => battle.tryCount > 0 ? battle.tryCount : null;

    static int WavesWon(BattleReport report) => report.IsWin ? battle.BattleWave : Math.Max(0, battle.BattleWave - 1);

    /// <param name="fields">What the mode reports in the form.</param>
    /// <param name="presentsTreasure">The won treasure is presented card by card, so the cards of the answer are parked until then.</param>
    /// <param name="before">Runs before the answer goes into the stores.</param>
    void SendResult(ApiPath path, BattleReport report, string[] fields, bool presentsTreasure = false,
        Action<Answer>? before = null, Action<Answer, daBattleEarning>? after = null)
    {
        daBattleEarning? earning = null;
        Send(path, Finish, answer =>
        {
            if (!answer.IsOk)
                return;
            before?.Invoke(answer);
            if (presentsTreasure)
                answer.DispatchAndParkCards();
            else
                answer.Dispatch();
            var won = processBattleEarning(answer, report.PlayerBefore);
            after?.Invoke(answer, won);
            earning = won;
        }, CreateForm(report, fields), mode: DispatchMode.ByHand);

        void Finish(DP_RESULT result)
        {
            if (presentsTreasure)
                PresentTreasure(earning);
            report.Callback(result, earning);
        }
    }

    /// <summary>A battle whose result the server refused has brought nothing.</summary>
    static void PresentTreasure(daBattleEarning? earning)
    {
        RewardManager.ClearNewCardList();
        if (earning is null)
            return;
        RewardManager.CreateNewCardList();
        foreach (var item in earning.treasure ?? [])
            RewardManager.AddCardList(item);
    }

    static WebForm CreateForm(BattleReport report, string[] fields)
    {
        // The server still expects the first four, which nothing fills any more.
        var form = new WebForm { { "eh", "" }, { "ch", "" }, { "ec", "" }, { "exb", "" } };
        (string Name, string Value)[] all =
        [
            ("wvt", report.WaveInfo), ("si", report.SkillUseInfo), ("cs", Counted(battle.UseVeylornSkill)), ("mission", report.ExInfo),
            ("bl", report.BelovedInfo), ("blf", report.BelovedfInfo), ("ds", Counted(battle.BattleDS)),
        ];
        foreach (var (name, value) in all)
            if (!string.IsNullOrEmpty(value) && (name == "wvt" || fields.Contains(name)))
                form.Add(name, value);
        return form;

        static string Counted(int value) => value == 0 ? "" : value.ToString(CultureInfo.InvariantCulture);
    }
}

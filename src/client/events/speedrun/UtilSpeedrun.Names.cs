namespace Veylorn;

// What things of the speedrun are called, and how its grades look and sound.
public static partial class UtilSpeedrun
{
    /// <summary>How loudly a grade is announced.</summary>
    public enum RankAnimType { S, M, L, SP }

    public enum QuestAnimType { UnlockSpBattle, RankAnnouncing }

    public const string HeaderIconName = "QI_speedrun02", SpeedrunQuestIconName = "QI_speedrun02";
    public const string BGM_SPEEDRUN = "BGM_FIELD_ARENA";
    public const string FirstTransition = "SpeedrunFirstTransition", SpeedrunTutorialPrefsName = "SpeedrunTutorialRead";
    public const string SpeedrunRankBundleFilePath = UtilSortie.SortieBundleFilePath;
    public const string WebURLReward = "web/speedrun/reward", WebURLRanking = "web/speedrun/ranking", WebURLHelp = "web/speedrun/help";
    public const int bgId = 267, NaviCharaCid = 1001;

    public static readonly string SpeedrunHomeCharaBundleName = CharaPicture.WholeLong(NaviCharaCid);

    /// <summary>The grades borrow the sortie's pictures, number for number.</summary>
    public static SortieEvaluation ConvertToSortieEvaluation(SpeedrunEvaluation speedrunEval) =>
        (SortieEvaluation)Math.Clamp((int)speedrunEval, (int)SpeedrunEvaluation.E, (int)SpeedrunEvaluation.SSS);

    public static string GetEvaluationTextureFileName(SpeedrunEvaluation speedrunEval) => UtilSortie.GetEvaluationTextureFileName(ConvertToSortieEvaluation(speedrunEval));

    /// <param name="time">In hundredths of a second.</param>
    public static string ConvertToTime(int time) => FormattableString.Invariant($"{time * 0.01m:F2}");

    public static string GetEventName(SpeedrunMaster? master, int periodNum, EventState eventState)
    {
        if (master is null || periodNum == -1)
            return "";
        // While a week is being counted, it is still the one that is spoken of.
        var week = eventState != EventState.InAggregate ? periodNum : periodNum == 0 ? PeriodEnds(master).Length : periodNum - 1;
        return eventState == EventState.LossTime ? master.title : $"{master.title} 第{week}週";
    }

    /// <summary>With its year; empty while none runs.</summary>
    public static string GetEventName()
    {
        if (GetCurrentEventMaster(Now) is not { } master)
            return "";
        var state = GetEventState(Now, master, out var periodNum);
        return $"{DataManager.getDateTime(master.start).Year}年 {GetEventName(master, periodNum, state)}";
    }

    public static RankAnimType GetRankAnnouncingAnimType(SpeedrunEvaluation rank, bool isSpBattleOpenQuest) => isSpBattleOpenQuest ? RankAnimType.SP : rank switch
    {
        >= SpeedrunEvaluation.S => RankAnimType.L,
        >= SpeedrunEvaluation.B => RankAnimType.M,
        _ => RankAnimType.S,
    };

    public static string GetRankAnnouncingSoundName(RankAnimType type) => type switch
    {
        RankAnimType.M => "SE_CLEAR_RANK_02",
        RankAnimType.L => "SE_CLEAR_RANK_03",
        RankAnimType.SP => "SE_CLEAR_RANK_NEW",
        _ => "SE_CLEAR_RANK_01",
    };
}

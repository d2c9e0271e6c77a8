namespace Veylorn;

/// <summary>Says how the speedrun event stands at a time, and leads into its town. Without a master given, the one that runs then is meant.</summary>
public static partial class UtilSpeedrun
{
    public enum EventState
    {
        NotInitialized, None, Battlable,
        /// <summary>The hour after a week, in which its times are counted.</summary>
        InAggregate,
        /// <summary>The last week is counted, and its result can still be looked at.</summary>
        LossTime,
        NotYetOpen,
    }

    public enum EventTiming { Before, Current, After }

    public const int AP_RESET_TIME_SEC = 57600, PERIOD_INTERVAL_TIME = 3600;

    /// <summary>The player has just come into the town from outside.</summary>
    public static bool isPlayTransitionAnim { get; private set; }

    static int Now => DataManager.getServerTime();
    static SpeedrunMaster[] Masters => DataManager.speedrun.master ?? [];

    public static SpeedrunMaster? GetCurrentEventMaster(int currentTime) => Masters.FirstOrDefault(master => GetEventTiming(currentTime, master) == EventTiming.Current);

    public static SpeedrunMaster? GetNextEventMaster(int currentTime) => Masters.Where(master => master.start >= currentTime).MinBy(static master => master.start);

    public static SpeedrunMaster? GetEventMaster(int speedrunId) => Masters.FirstOrDefault(master => master.sprun_id == speedrunId);

    public static EventTiming GetEventTiming(int currentTime, SpeedrunMaster master) =>
        currentTime < master.start ? EventTiming.Before : currentTime < master.end ? EventTiming.Current : EventTiming.After;

    /// <returns>From 1; 0 after the last period, and -1 outside the event.</returns>
    public static int GetCurrentPeriodNum(int time, SpeedrunMaster master) =>
        GetEventTiming(time, master) != EventTiming.Current ? -1 : 1 + Array.FindIndex(PeriodEnds(master), end => end > time);

    public static int GetBattlableLimitTime(SpeedrunMaster? master, int periodNum) => master?.period_end_times?.ElementAtOrDefault(periodNum - 1) ?? 0;

    /// <returns>When the week ends in which a run that begins at that time counts; 0 if it counts in none.</returns>
    public static int GetCountedUntil(int time)
    {
        var master = GetCurrentEventMaster(time);
        return GetEventState(time, master, out var period) == EventState.Battlable ? GetBattlableLimitTime(master, period) : 0;
    }

    public static EventState GetEventState(int time, SpeedrunMaster? master, out int periodNum)
    {
        periodNum = 0;
        if (!(DataManager.user.player?.lv >= DataManager.speedrun.speedrunButtonDispUserRank))
            return EventState.None;
        master ??= GetCurrentEventMaster(time);
        if (master is null)
            return GetNextEventMaster(time) is null ? EventState.None : EventState.NotYetOpen;
        if (GetEventTiming(time, master) != EventTiming.Current || PeriodEnds(master) is not [.., var lastEnd] ends)
            return EventState.None;
        periodNum = GetCurrentPeriodNum(time, master);
        return periodNum switch
        {
            0 => time < lastEnd + PERIOD_INTERVAL_TIME ? EventState.InAggregate : EventState.LossTime,
            >= 2 when time < ends[periodNum - 2] + PERIOD_INTERVAL_TIME => EventState.InAggregate,
            _ => EventState.Battlable,
        };
    }

    public static bool IsOpenSpeedrunTown() => GetEventState(Now, null, out _) is EventState.Battlable or EventState.LossTime or EventState.NotYetOpen;

    /// <returns>Whether the way there has begun.</returns>
    public static bool GoSpeedrunTown()
    {
        if (!IsOpenSpeedrunTown())
            return false;
        GoSpeedrunTownNoCheck();
        return true;
    }

    /// <summary>The player's place changes only with the answer, so that a refusal leaves him where he was.</summary>
    public static void GoSpeedrunTownNoCheck() => SequenceManager.StartTransition(TransitionType.Speedrun_Enter, () =>
        MapCommonUtil.Request(DataManager.accessor.GetUserSpeedrunPlayData, static result =>
        {
            if (result != DP_RESULT.OK)
            {
                DebugUtils.LogWarning($"playdata 通信エラー:{result}");
                SequenceManager.FinishTransition();
                SequenceManager.SetErrorWindow(null, MapCommonUtil.WithCode("無法前往活動會場。", result), "OK");
                return;
            }
            DataManager.clientData.BeginJourney(PanelV3Map.SPEEDRUN_AREA_ID, PanelV3Map.SPEEDRUN_PLACE_ID);
            DataManager.clientData.SetSpeedrunArea();
            SetTransAnimFlag();
            SequenceManager.ChangeSequence("V3Map", TransitionType.Speedrun_Enter);
        }));

    public static void SetTransAnimFlag() => isPlayTransitionAnim = true;

    /// <returns>What it was.</returns>
    public static bool ResetTransAnimFlag()
    {
        var wasSet = isPlayTransitionAnim;
        isPlayTransitionAnim = false;
        return wasSet;
    }

    static int[] PeriodEnds(SpeedrunMaster master) => master.period_end_times ?? [];
}

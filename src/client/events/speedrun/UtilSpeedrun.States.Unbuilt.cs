/*
 * Answers as though no speedrun ran, whatever the time or master: there is no current master, the
 * state is None with period 0, limits and counts are 0 and the event's name is empty.
 */
namespace Veylorn;

// What the home's button asks.
public static partial class UtilSpeedrun
{
    public enum EventState { NotInitialized, None, Battlable, InAggregate, LossTime, NotYetOpen }

    [Unbuilt("the speedrun's states")] public static SpeedrunMaster? GetCurrentEventMaster(int time) => null;
    [Unbuilt("the speedrun's states")] public static int GetBattlableLimitTime(SpeedrunMaster? master, int periodNum) => 0;
    [Unbuilt("the speedrun's states")] public static int GetChallengableApFreeQuestNum(int time, SpeedrunMaster? master) => 0;
    [Unbuilt("the speedrun's states")] public static string GetEventName(SpeedrunMaster? master, int periodNum, EventState state) => "";

    [Unbuilt("the speedrun's states")]
    public static EventState GetEventState(int time, SpeedrunMaster? master, out int periodNum)
    {
        periodNum = 0;
        return EventState.None;
    }
}

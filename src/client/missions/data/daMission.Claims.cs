namespace Veylorn;

// How the server is asked for a finished mission's reward.
public sealed partial class daMission
{
    public sealed class MissionSendData(int missionId)
    {
        public int mission_id = missionId;
    }

    public sealed class RepeatMissionSendData(int missionId, RepeatMissionType missionType, int dayKind, int limitTime)
    {
        public int mission_id = missionId;
        public RepeatMissionType type = missionType;
        /// <summary>1 for a mission of this period, 0 for one whose reward has waited.</summary>
        public int crnt = dayKind;
        public int limit_time = limitTime;
    }
}

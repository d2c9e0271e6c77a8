namespace Veylorn;

/// <summary>The kinds of missions that mark what is new.</summary>
public enum MissionType
{
    NormalMission = 0,
    EventMission = 1,
    HonorMission = 2,
}

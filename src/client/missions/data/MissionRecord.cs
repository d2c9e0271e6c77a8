namespace Veylorn;

/// <summary>How the claim for daily or weekly rewards ended: whether all missions of the period are done, and how many were.</summary>
public sealed record MissionRecord(DP_RESULT _apiResult, bool _missionComplete, int _completeNum);

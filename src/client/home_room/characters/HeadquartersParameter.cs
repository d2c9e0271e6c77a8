namespace Veylorn;

/// <summary>How lively the residents are. Times are seconds, speeds units a second.</summary>
public sealed record HeadquartersParameter
{
    public static readonly HeadquartersParameter Shared = new() { Talk2Probability = 1, Talk1WaitTime = 4, Talk2WaitTime = 5, ToWalkProbability = 0.4f };

    public float Talk1EventLotTime { get; init; } = 5;
    public float Talk1Probability { get; init; } = 0.5f;
    public float Talk2Probability { get; init; } = 0.5f;
    public float Talk1WaitTime { get; init; } = 2;
    public float Talk2WaitTime { get; init; } = 10;

    /// <summary>What these leave of 1 is the chance of standing: at the start, and after standing.</summary>
    public float ToWalkProbabilityStart { get; init; } = 0.5f;
    public float ToActionProbabilityStart { get; init; } = 0.3f;
    public float ToWalkProbability { get; init; } = 0.2f;
    public float ToActionProbability { get; init; } = 0.3f;

    public float StayLotTimeMin { get; init; } = 1;
    public float StayLotTimeMax { get; init; } = 3;

    /// <summary>After each cell of a walk.</summary>
    public float ToStayProbability { get; init; } = 0.5f;
    public int WalkGridMax { get; init; } = 5;

    /// <summary>The legs keep pace with the speed: a clip fits its base speed.</summary>
    public bool ValiableSpeed { get; init; } = true;
    public float WalkSpeed { get; init; } = 0.5f;
    public float WalkSpeedBase { get; init; } = 0.6f;
    public float WalkSpeedItemAction { get; init; } = 0.3f;
    public float WalkSpeedItemActionBase { get; init; } = 0.3f;
    public float WalkSpeedTapAction { get; init; } = 0.3f;
    public float WalkSpeedTapActionBase { get; init; } = 0.3f;
}

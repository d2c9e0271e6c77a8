namespace Veylorn;

/// <summary>How lively the residents are; the room's template may say otherwise. Times are seconds, speeds units a second.</summary>
public sealed class HeadquartersParameter : Component
{
    float _talk1EventLotTime = 5;
    float _talk1Probability = 0.5f;
    float _talk2Probability = 0.5f;
    float _talk1WaitTime = 2;
    float _talk2WaitTime = 10;

    /// <summary>What these leave of 1 is the chance of standing: at the start, and after standing.</summary>
    float _toWalkProbabilityStart = 0.5f;
    float _toActionProbabilityStart = 0.3f;
    float _toWalkProbability = 0.2f;
    float _toActionProbability = 0.3f;

    float _stayLotTimeMin = 1;
    float _stayLotTimeMax = 3;

    /// <summary>After each cell of a walk.</summary>
    float _toStayProbability = 0.5f;
    int _walkGridMax = 5;

    /// <summary>The legs keep pace with the speed: a clip fits its base speed.</summary>
    bool _valiableSpeed = true;
    float _walkSpeed = 0.5f;
    float _walkSpeedBase = 0.6f;
    float _walkSpeedItemAction = 0.3f;
    float _walkSpeedItemActionBase = 0.3f;
    float _walkSpeedTapAction = 0.3f;
    float _walkSpeedTapActionBase = 0.3f;

    public float Talk1EventLotTime => _talk1EventLotTime;
    public float Talk1Probability => _talk1Probability;
    public float Talk2Probability => _talk2Probability;
    public float Talk1WaitTime => _talk1WaitTime;
    public float Talk2WaitTime => _talk2WaitTime;
    public float ToWalkProbabilityStart => _toWalkProbabilityStart;
    public float ToActionProbabilityStart => _toActionProbabilityStart;
    public float ToWalkProbability => _toWalkProbability;
    public float ToActionProbability => _toActionProbability;
    public float StayLotTimeMin => _stayLotTimeMin;
    public float StayLotTimeMax => _stayLotTimeMax;
    public float ToStayProbability => _toStayProbability;
    public int WalkGridMax => _walkGridMax;
    public bool ValiableSpeed => _valiableSpeed;
    public float WalkSpeed => _walkSpeed;
    public float WalkSpeedBase => _walkSpeedBase;
    public float WalkSpeedItemAction => _walkSpeedItemAction;
    public float WalkSpeedItemActionBase => _walkSpeedItemActionBase;
    public float WalkSpeedTapAction => _walkSpeedTapAction;
    public float WalkSpeedTapActionBase => _walkSpeedTapActionBase;
}

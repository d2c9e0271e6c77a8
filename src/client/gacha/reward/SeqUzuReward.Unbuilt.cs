namespace Veylorn;

/// <summary>The scene that hands out the rewards of the vortex.</summary>
[Unbuilt("the scene")]
public sealed partial class SeqUzuReward : Component
{
    public enum StartMode { Point, TemmaGauge }

    public static string RewardFinishNextSceneName = "";
    public static StartMode SeqStartMode;
}

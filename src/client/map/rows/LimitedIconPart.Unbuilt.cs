/*
 * Keeps the number that Initialize is given and draws nothing: the calls for rules, story number
 * and tweens go to Log.Unbuilt.
 */
namespace Veylorn;

/// <summary>One rule on the badge of a quest.</summary>
[Unbuilt("the rules' pictures")]
public sealed partial class LimitedIconPart : Component
{
    public int IconNo { get; private set; }
    /// <summary>
    /// A constant false lets LimitedQuestIcon.Turn pass through Out and In in one frame each, as it
    /// waits there for a tween to end.
    /// </summary>
    public bool IsPlayTween => false;

    /// <summary>
    /// LimitedQuestIcon uses the number as an index into its list of backgrounds.
    /// </summary>
    public void Initialize(SceneObject owner, int iconNo) => IconNo = iconNo;
    public void SetLimitedTotalCost(LimitBattleData rule) => Log.Unbuilt();
    public void SetLimitedJob(LimitBattleData rule) => Log.Unbuilt();
    public void SetLimitedRarity(LimitBattleData rule) => Log.Unbuilt();
    public void SetLimitedCharacterCost(LimitBattleData rule) => Log.Unbuilt();
    public void SetLimitedHome(LimitBattleData rule) => Log.Unbuilt();
    public void SetLimitedNewGeneration() => Log.Unbuilt();
    public void SetBuildupJob(LimitBattleData rule) => Log.Unbuilt();
    public void SetBuildupHome(LimitBattleData rule) => Log.Unbuilt();
    public void SetBuildupNewGeneration(LimitBattleData rule) => Log.Unbuilt();
    public void SetLimitStyleSprite(LimitBattleData rule) => Log.Unbuilt();
    public void SetStoryNo(string text) => Log.Unbuilt();
    public void PlayTweenIn(bool skip) => Log.Unbuilt();
    public void PlayTweenOut(bool skip) => Log.Unbuilt();
}

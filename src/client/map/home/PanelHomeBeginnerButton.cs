namespace Veylorn;

/// <summary>Leads new players to what helps them first.</summary>
[Unbuilt("the button")]
public sealed partial class PanelHomeBeginnerButton : Component
{
    /// <summary>The rank at which the guide ends and the challenge quests open.</summary>
    public static int BeginnerGuideDispRankMax = -1;

    public static bool IsHighLevelQuestEnable() => DataManager.user.player?.lv >= BeginnerGuideDispRankMax;
    public static bool IsBeginnerGuideDisp() => !IsHighLevelQuestEnable();

    public void Initialize(SceneObject owner) => Log.Unbuilt();
}

namespace Veylorn;

/// <summary>Leads new players to what helps them first.</summary>
public sealed class PanelHomeBeginnerButton : Component
{
    public const string BeginnerGuideURL = "help/index.html";

    /// <summary>The rank at which the guide ends and the challenge quests open.</summary>
    public static int BeginnerGuideDispRankMax = -1;

    SceneObject? _owner;

    public static bool IsHighLevelQuestEnable() => DataManager.user.player?.lv >= BeginnerGuideDispRankMax;
    public static bool IsBeginnerGuideDisp() => !IsHighLevelQuestEnable();

    public void Initialize(SceneObject owner) => _owner = owner;

    void OnTouch()
    {
        if (!_owner)
            return;
        Sfx.Play("SE_TOUCH");
        _owner.Send("OpenBeginnerGuide");
    }
}

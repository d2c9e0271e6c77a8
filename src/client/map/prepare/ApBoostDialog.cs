namespace Veylorn;

/// <summary>Offers to play a quest for several times its AP, and for as many times its earnings.</summary>
[Unbuilt("the dialog")]
public sealed partial class ApBoostDialog
{
    /// <summary>The quest for which the rate was chosen.</summary>
    public static QuestDigest? ApBoostQuest { get; set; }
    public static int ApBoostRate { get; set; } = 1;
    public static bool ApBoostCancel { get; set; }

    public static bool IsQuestApBoost(QuestDigest? quest) =>
        ApBoostRate > 1 && quest is not null && ApBoostQuest is { } chosen
        && (chosen.quest_id, chosen.v3, chosen.qversion) == (quest.quest_id, quest.v3, quest.qversion);
}

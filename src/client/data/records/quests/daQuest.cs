namespace Veylorn;

/// <summary>The quests: the table, the player's progress in each, and the state of the one being played.</summary>
public sealed partial class daQuest
{
    public QuestDigest? findDigest(int questId) => null;
    public bool isPlayable(QuestDigest? digest) => false;
    public bool IsFinishedQuest(QuestDigest? digest) => false;
}

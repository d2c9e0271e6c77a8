namespace Veylorn;

/// <summary>A screen with quests that can show what the last battle has changed in them.</summary>
public interface IQuestListEffects
{
    void SetScroll(QuestDigest quest);
    void SetArrowActive(QuestDigest quest, bool active);
    void PlayArrowEffect(QuestDigest quest);
    void SetTweenQuestList(int questId) { }
    void PlayTweenQuestList(int questId) { }
    void SetMissionClearEffect(int questId) { }
}

namespace Veylorn;

/// <summary>What the player is told about the enemies of one difficulty, as ids of texts.</summary>
public sealed class QuestEnemyData
{
    public int difficulty_kind;
    public int[]? enemy_type;
    public int[]? enemy_job;
    public int[]? enemy_note;

    public string GetTypeText() => TextOf(enemy_type);
    public string GetJobText() => TextOf(enemy_job);
    public string GetNoteText() => TextOf(enemy_note);

    static string TextOf(int[]? ids) =>
        string.Join(" / ", (ids ?? []).Select(id => DataManager.enemyInfo.GetEnemyText(id)).Where(text => !string.IsNullOrEmpty(text)));
}

namespace Veylorn;

/// <summary>What the player is told about the enemies of one difficulty, as ids of texts.</summary>
public sealed class QuestEnemyData
{
    public int difficulty_kind;
    public int[]? enemy_type;
    public int[]? enemy_job;
    public int[]? enemy_note;
}

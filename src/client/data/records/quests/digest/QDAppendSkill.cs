namespace Veylorn;

/// <summary>The character whose skill a quest teaches, and the quest's rank among that character's skill quests.</summary>
public sealed class QDAppendSkill
{
    public int cid;
    public int idx;
}

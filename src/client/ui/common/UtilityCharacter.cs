namespace Veylorn;

public static partial class UtilityCharacter
{
    /// <summary>How many quests a character has and how many are cleared; false when the player doesn't own the character.</summary>
    [Unbuilt("counting a character's quests")]
    public static bool GetCharaQuestInfo(int cid, out int questNum, out int compNum)
    {
        Log.Unbuilt();
        questNum = compNum = 0;
        return false;
    }
}

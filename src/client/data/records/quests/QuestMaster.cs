namespace Veylorn;

/// <summary>One row of the quest list for testers.</summary>
public sealed class QuestMaster
{
    public daDramaMaster? drama;
    public string name = "";
    public int type;
    public int quest_id;
    public int place_id;
}

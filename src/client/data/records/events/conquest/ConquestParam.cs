namespace Veylorn;

/// <summary>One enemy base of the current step.</summary>
public sealed class ConquestParam
{
    public int base_id;
    public int bg;
    public int level;
    public string name = "";
    /// <summary>The boss's base.</summary>
    public bool formidable_flag;
    public bool rare;
    /// <summary>The party that was sent here; -1 for none.</summary>
    public int deck_id = -1;
    public int status;
    public int subjugation_town_id;
    public int max_wave;
    public int wave;
    public bool turn_end;
    public string drama_title = "";
    public string town_name = "";
    public int x, y;
    public int field_type;
    public string info = "";
    public int turn;

    public bool isCleared => status == 1;
}

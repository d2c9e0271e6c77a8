namespace Veylorn;

/// <summary>A bonus on each of the last days before an event.</summary>
public sealed partial class CountdownLoginBonus
{
    public ItemDetail? get_item;
    public string bonus_name = "";
    public int day_cnt;
    public string chara_file_left = "", chara_file_right = "", tex = "";
    public int chara_position;
}

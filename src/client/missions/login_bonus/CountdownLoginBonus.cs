namespace Veylorn;

/// <summary>A bonus on each of the last days before an event.</summary>
public sealed class CountdownLoginBonus
{
    public enum CharaPos { None, Left, Right, Both }

    public ItemDetail? get_item;
    public string bonus_name = "";
    public int day_cnt;
    public string chara_file_left = "", chara_file_right = "", tex = "";
    public int chara_position;

    public CharaPos CharaPosition => chara_position is >= 1 and <= 3 ? (CharaPos)chara_position : CharaPos.None;
}

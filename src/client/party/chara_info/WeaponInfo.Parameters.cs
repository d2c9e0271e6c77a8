/*
 * Writes a weapon strength onto a plate and its label. The id does double duty: it is the index
 * into the name list and, through isParaWeapon, the choice between the ordinary and the special
 * look. The display type then decides whether that look is a tint or a frame sprite.
 */
namespace Veylorn;

public partial class WeaponInfo
{
    /// <summary>Where a strength is shown: in information panels, in card lists, in compact rows.</summary>
    public enum ParamDisp { Info, List, Base }

    public static readonly Color ParamBaseSpecialColor = new(125 / 255f, 0, 0), ParamBaseNormalColor = new(0, 0, 0, 180 / 255f);

    /// <summary>What a weapon strengthens, by <see cref="WeaponParamType"/>.</summary>
    public static readonly string[] _paraNameList =
    [
        "沒有", "攻擊加成", "暴擊率", "防禦加成", "攻擊加成＋", "暴擊率＋", "防禦加成＋", "回復量上升", "回復範圍擴大", "體力増強", "速射", "技能加成", "輕量化",
        "重量化", "對物理防禦", "對魔法防禦狀態", "回復量上升＋", "回復範圍擴大＋", "體力増強＋", "速射＋", "技能獎勵＋", "輕量化＋", "重量化＋", "對物理防禦＋",
        "對魔法防禦狀態＋", "攻擊加成＋＋", "暴擊率＋＋", "防禦加成＋＋", "回復量上升＋＋", "回復範圍擴大＋＋", "體力増強＋＋", "速射＋＋", "技能加成＋＋", "輕量化＋＋",
        "重量化＋＋", "對物理防禦＋＋", "對魔法防禦狀態＋＋", "狀態異常復原", "",
    ];

    public static void SetWeaponPlateColor(Sprite spr, Label label, int id, ParamDisp dispType)
    {
        // Ids 0 to 3 get the ordinary look, 4 and above the special one, so the order of
        // _paraNameList matters: 3 (防禦加成) is ordinary, 4 (攻擊加成＋) special.
        var isSpecial = isParaWeapon(id);
        // An id outside the list, negative ones included, leaves the label empty instead of
        // throwing.
        label.Text = _paraNameList.ElementAtOrDefault(id) ?? "";
        // Base changes only the tint; the other two change only the sprite name and leave the tint
        // as it was.
        if (dispType == ParamDisp.Base)
            spr.Color = isSpecial ? ParamBaseSpecialColor : ParamBaseNormalColor;
        else if (dispType == ParamDisp.Info)
            spr.SpriteName = isSpecial ? "Com_Frame08_04" : "Com_Frame08_01";
        else
            spr.SpriteName = isSpecial ? "Com_Frame08_05" : "Com_Frame08_02";
    }
}

/*
 * Holds the shared tables for weapon kinds, ranks and strengths, and paints the plate that names a
 * strength. A strength's ID is the index into both the name list and the detail list, so the two
 * must keep the same length and order. SetWeaponPlateColor joins the name with a look chosen by
 * isParaWeapon.
 */
namespace Veylorn;

// The words, signs and colours of weapons, which many screens share.
public sealed partial class WeaponInfo
{
    /// <summary>Where a strength is shown: in information panels, in card lists, in compact rows.</summary>
    public enum ParamDisp { Info, List, Base }

    /// <summary>
    /// The first constant is only a prefix, to which a two-digit icon number is added; the other
    /// two are whole sprite names.
    /// </summary>
    public const string _weaponTypeIconName = "prt_gui_WeaponIconSmall_", _lockIconName = "prt_gui_key_01", _unlockIconName = "prt_gui_key_02";
    /// <summary>
    /// IDs 0 to 3 are the ordinary ones; from 4, the first name with a plus sign, they count as
    /// special.
    /// </summary>
    const int _paraWeaponIdx = 4;

    /// <summary>By weapon kind.</summary>
    public static readonly string[] _weaponTypeName = ["斬", "打", "突", "弓", "魔", "聖", "未", "全", "拳", "銃", "狙", "盾"];
    /// <summary>By rank.</summary>
    public static readonly string[] _weaponRankColTxt = ["[c][000000]", "[c][0000FF]", "[c][00FF00]", "[c][FF0000]", "[c][FF00FF]"];
    /// <summary>
    /// Channels run from 0 to 1, hence the division by 255; the normal plate is black at about 71%
    /// opacity.
    /// </summary>
    public static readonly Color ParamBaseSpecialColor = new(125 / 255f, 0, 0), ParamBaseNormalColor = new(0, 0, 0, 180 / 255f);

    /// <summary>What a weapon strengthens, by <see cref="WeaponParamType"/>.</summary>
    public static readonly string[] _paraNameList =
    [
        "沒有", "攻擊加成", "暴擊率", "防禦加成", "攻擊加成＋", "暴擊率＋", "防禦加成＋", "回復量上升", "回復範圍擴大", "體力増強", "速射", "技能加成", "輕量化",
        "重量化", "對物理防禦", "對魔法防禦狀態", "回復量上升＋", "回復範圍擴大＋", "體力増強＋", "速射＋", "技能獎勵＋", "輕量化＋", "重量化＋", "對物理防禦＋",
        "對魔法防禦狀態＋", "攻擊加成＋＋", "暴擊率＋＋", "防禦加成＋＋", "回復量上升＋＋", "回復範圍擴大＋＋", "體力増強＋＋", "速射＋＋", "技能加成＋＋", "輕量化＋＋",
        "重量化＋＋", "對物理防禦＋＋", "對魔法防禦狀態＋＋", "狀態異常復原", "",
    ];

    /// <summary>The same, explained.</summary>
    public static readonly string[] _paraDetailList =
    [
        "----", "攻擊力上升", "暴擊率上升", "受到傷害減少", "攻擊力上升",
        "暴擊率上升", "受到傷害減少", "一般/技能/ABILITY回復量上升", "一般回復的回復範圍變廣", "最大HP上升",
        "遠距離攻擊的攻擊間隔加快", "技能威力上升", "移動速度上升", "彈開攻擊中被彈開距離縮短，並且傷害減少", "物理攻擊中受到傷害減少",
        "魔法攻擊中受到傷害減少", "一般/技能/能力的回復量更為提升", "一般回復的回復範圍變廣", "最大HP上升", "遠距離攻擊的攻擊間隔加快",
        "技能的威力上升", "移動速度上升", "彈飛攻擊會更加減少射程", "物理攻擊會更加降低所受傷害", "魔法攻擊會更加降低所受傷害",
        "攻擊力上升", "暴擊率上升", "受到傷害減少", "一般/技能/ABILITY回復量上升", "一般回復的回復範圍變廣",
        "最大HP上升", "遠距離攻擊的攻擊間隔加快", "技能的威力上升", "移動速度上升", "彈開攻擊中被彈開距離縮短，並且傷害減少",
        "物理攻擊中受到傷害減少", "魔法攻擊中受到傷害減少", "減輕異常狀態效果", "",
    ];

    /// <summary>Whether what a strength value raises is out of the ordinary.</summary>
    public static bool isParaWeapon(int id) => id >= _paraWeaponIdx;

    /// <summary>
    /// Base tints the plate and leaves its sprite alone, while Info and List swap the sprite and
    /// leave the tint. ID 5 in Info gets the name at index 5 and "Com_Frame08_04"; ID 2 in List
    /// gets "Com_Frame08_02".
    /// </summary>
    public static void SetWeaponPlateColor(Sprite spr, Label label, int id, ParamDisp dispType)
    {
        var isSpecial = isParaWeapon(id);
        // An ID outside the list gives an empty name, yet the plate still follows the threshold.
        label.Text = _paraNameList.ElementAtOrDefault(id) ?? "";
        if (dispType == ParamDisp.Base)
            spr.Color = isSpecial ? ParamBaseSpecialColor : ParamBaseNormalColor;
        else if (dispType == ParamDisp.Info)
            spr.SpriteName = isSpecial ? "Com_Frame08_04" : "Com_Frame08_01";
        else
            spr.SpriteName = isSpecial ? "Com_Frame08_05" : "Com_Frame08_02";
    }
}

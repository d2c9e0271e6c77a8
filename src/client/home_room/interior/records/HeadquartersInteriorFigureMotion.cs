namespace Veylorn;

/// <summary>How a character's figure stands, and what it holds.</summary>
public sealed partial class HeadquartersInteriorFigureMotion
{
    public int figure_type;
    /// <summary>"cid" for one character, "motion" for all with a set of motions; <see cref="id"/> names it.</summary>
    public string type = "";
    public int id;
    public int motion_type;
    /// <summary>The second of the motion at which the figure is frozen.</summary>
    public float motion_sec;
    /// <summary>"none", "def" for the character's own, or a model.</summary>
    public string wm1 = "", wm2 = "";

    public bool IsTypeCID => type.Equals("cid", StringComparison.OrdinalIgnoreCase);
    public bool IsTypeMotionID => type.Equals("motion", StringComparison.OrdinalIgnoreCase);
    public bool IsDisableMainWeapon => wm1 == "none";
    public bool IsDisableSubWeapon => wm2 == "none";
    public bool IsMainWeaponModelSetting => NamesModel(wm1);
    public bool IsSubWeaponModelSetting => NamesModel(wm2);

    static bool NamesModel(string setting) => setting is not ("" or "none" or "def");
}

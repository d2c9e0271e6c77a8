namespace Veylorn;

/// <summary>A special skill: its name on a band, its cost in orbs, and what it does.</summary>
public sealed class SkillSheet : Component
{
    /// <summary>By colour.</summary>
    static readonly string[] ManaIconName = ["prt_gui_jem_blue_02", "prt_gui_jem_green_02", "prt_gui_jem_purple_02", "prt_gui_jem_red_02", "prt_gui_jem_yellow_02"];

    [Ui] Label _txtSkillName, _txtManaNum, _txtSkillLv, _txtSkillInfo;
    [Ui] Sprite _manaIcon, _band;

    public float TextY { set => _txtSkillInfo.Object.LocalY = value; }

    /// <param name="cost">None where there is no skill to pay for.</param>
    public void Show(string name, string text, int? cost, JOB_TYPE job, string level = "")
    {
        (_txtSkillName.Text, _txtSkillLv.Text) = (name, daLimitBreakDenju.GetLvTextForLabel(level));
        (_manaIcon.Object.Active, _txtManaNum.Text) = (cost is not null, $"×{cost}");
        _manaIcon.SpriteName = ManaIconName[(int)Constants.GetJobMana(job)];
        _txtSkillInfo.SetParagraphs(text);
    }

    public void SetColors(Color band, Color name, Color text) => (_band.Color, _txtSkillName.Color, _txtSkillInfo.Color) = (band, name, text);
}

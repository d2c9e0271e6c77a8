/*
 * Shows an icon, a number and a name in one line. SetSkill and SetHeroic both end in Show and
 * differ in where the icon comes from and what the number means.
 */
namespace Veylorn;

/// <summary>The line with a skill and its price.</summary>
public sealed class DuelGateCharaParamSkill : Component
{
    [Ui] Sprite _manaIcon;
    [Ui] Label _manaNumLabel, _skillLabel;

    /// <summary>
    /// WARRIOR has no case of its own and gets the red icon, as does any other job not listed.
    /// </summary>
    public static string GetSimpleManaIconSpriteName(JOB_TYPE jobType) => jobType switch
    {
        JOB_TYPE.ARCHERY => "prt_gui_jem_yellow_02",
        JOB_TYPE.WIZARD => "prt_gui_jem_purple_02",
        JOB_TYPE.HEALER => "prt_gui_jem_green_02",
        JOB_TYPE.SHIELD => "prt_gui_jem_blue_02",
        _ => "prt_gui_jem_red_02",
    };

    public void SetSkill(JOB_TYPE jobType, int manaNum, string skillName) => Show(GetSimpleManaIconSpriteName(jobType), manaNum, skillName);
    /// <summary>
    /// The number is a time here, not a mana cost.
    /// </summary>
    public void SetHeroic(int time, string heroicName) => Show("prt_gui_HeroicSelectItem_01", time, heroicName);

    void Show(string icon, int number, string name) => (_manaIcon.SpriteName, _manaNumLabel.Text, _skillLabel.Text) = (icon, $"{number}", name);
}

/*
 * Shows one skill with its cost and the mana icon of the job.
 */
namespace Veylorn;

/// <summary>The skill of the chosen tab.</summary>
public sealed class CharaSkillsTabBox_Info : Component
{
    const int NoCost = 99;

    [Ui] Label _skillName, _skillCost, _skillDetail;
    [Ui] Sprite _manaIcon;

    /// <summary>
    /// A tab without a skill reads as a dash, an empty text and ×99 beside the warrior's icon.
    /// </summary>
    public void Initialize() => SetSkill("-", "", JOB_TYPE.WARRIOR, NoCost);

    /// <summary>
    /// Written pairs of backslash and n are cut from the text, while the name is shown as it comes.
    /// </summary>
    public void SetSkill(string skillName, string skillInfo, JOB_TYPE jobType, int skillCost)
    {
        (_skillName.Text, _skillDetail.Text) = (skillName, skillInfo.Replace("\\n", ""));
        (_manaIcon.SpriteName, _skillCost.Text) = (DuelGateCharaParamSkill.GetSimpleManaIconSpriteName(jobType), $"×{skillCost}");
    }
}

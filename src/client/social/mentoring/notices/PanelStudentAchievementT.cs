/*
 * Fills the notice in which a student thanks the player, using the item and texts of the reward
 * data; without a student with a card and a reward item nothing is shown.
 */
namespace Veylorn;

/// <summary>A student thanks the player.</summary>
public sealed class PanelStudentAchievementT : PanelStudentAchievement
{
    public void Initialize(TeacherRewardData rewardData)
    {
        if (rewardData is not { user_info: { card: not null } student, rewardItem: { } thanks })
            return;
        student.UpdateCard();
        Show(student, graduates: thanks.category == TeacherRewardData.AchivementType.Graduatiton);
        _present.Show(thanks.item, thanks.texts?.ElementAtOrDefault(0));
        // The second text is the title; without one the label keeps the text it has.
        _labelTitle.Text = thanks.texts?.ElementAtOrDefault(1) ?? _labelTitle.Text;
        _labelTitle.SqueezeTo(MaxTitleWidth);
    }
}

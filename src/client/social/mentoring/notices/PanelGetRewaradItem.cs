/*
 * Fills one of two layouts, depending on whether the teacher's reward contains an item: a plate
 * with the present, or an icon with the words alone.
 */
namespace Veylorn;

/// <summary>The teacher has sent a present, or only some words.</summary>
public sealed class PanelGetRewaradItem : MentoringWindow
{
    /// <summary>With a present, and without.</summary>
    [Ui] SceneObject[] _nullSwitch;
    [Ui] FriendInfoPlate _friendInfoPlate;
    [Ui] MentoringPresent _present;
    [Ui] FriendInfoIcon _friendInfoIcon;
    [Ui] Label _labelComment, _labelDate, _labelName, _labelRankValue;

    public void Initialize(TeacherRewardData rewardData)
    {
        // Without a sender, a card or a reward, nothing is filled in.
        if (rewardData is not { user_info: { card: not null } teacher, rewardItem: { } reward })
            return;
        teacher.UpdateCard();
        // The first text is the comment and the second the date; one that is missing becomes an
        // empty string.
        var comment = reward.texts?.ElementAtOrDefault(0) ?? "";
        (_nullSwitch[0].Active, _nullSwitch[1].Active) = (reward.item is not null, reward.item is null);
        _labelDate.Text = reward.texts?.ElementAtOrDefault(1) ?? "";
        if (reward.item is null)
        {
            (_labelComment.Text, _labelName.Text, _labelRankValue.Text) = (comment, teacher.name, $"{teacher.lv}");
            _friendInfoIcon.Initialize(teacher);
            return;
        }
        _friendInfoPlate.Initialize(teacher);
        _friendInfoPlate.SetOptionalInfoEnable(false);
        _present.Show(reward.item, comment);
    }
}

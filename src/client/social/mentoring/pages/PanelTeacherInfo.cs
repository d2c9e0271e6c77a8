/*
 * Shows the player's teacher in a single row, under a text saying after how long without a cheer
 * the bond may be dissolved. BringIn refreshes both on each visit.
 */
namespace Veylorn;

/// <summary>The player's own teacher.</summary>
public sealed class PanelTeacherInfo : FriendPage
{
    [Ui] Label _labelText;
    [Ui] FriendListItem _friendListItem;

    public override SeqFriend.PageType Type => SeqFriend.PageType.TeacherInfo;
    public override bool IsOffered => DataManager.teacher.data.IsExistTeacher();
    public override string HelpPage => "help/about_disciple.html";

    public override void BringIn(FriendSwitchHonorInfo.SwitchMode mode)
    {
        base.BringIn(mode);
        // Without master data the interval counts as 0.
        var patience = DataManager.getTimeText2(DataManager.teacher.masterData?.setting?.teacher_resetable_nologin_interval ?? 0);
        _labelText.Text = $"・師匠から{patience}以上応援がなかった場合、師弟関係を解除することができます。\n・詳しい内容は画面左側にある「？」で確認することができます。";
        _friendListItem.Object.Active = IsOffered;
        // The row is filled only if there is teacher data to put in it.
        if (DataManager.teacher.data.teacherInfo is { } teacher)
            _friendListItem.SetInfo(this, teacher);
    }
}

/*
 * Lets a teacher start, widen, narrow or end the taking of students, and lists the present ones. A
 * choice in the dialog of PanelConfirmTeacherRegist leads to a request, and its success to a
 * redraw from the player data and a message. The acceptance state last drawn is kept, as both the
 * dialog's answer and the message depend on it.
 */
using static Veylorn.PanelConfirmTeacherRegist;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>A teacher's page: whether and from whom students are taken, and who they are.</summary>
public sealed class PanelTeacherRegist : FriendPage
{
    const string _playerPrefsTeacherRegistInfo = "TeacherRegistInfo";
    const float _maxWidth = 170;

    /// <summary>One for each student that a teacher may have.</summary>
    [Ui] FriendListItem[] _itemList;
    [Ui] Label _labelStudentNum, _labelOption;
    /// <summary>While no students are taken, and while they are.</summary>
    [Ui] SceneObject[] _nullButtonRegist;
    [Ui] SceneObject _nullOption, _nullLabelEmpty;

    /// <summary>
    /// The state as last drawn by UpdateButtoun. showRegistResult needs the old value, so nothing
    /// else should update it early.
    /// </summary>
    bool _accept;

    public override SeqFriend.PageType Type => SeqFriend.PageType.TeacherRegist;
    public override bool IsOffered => DataManager.teacher.data.IsTeacherCandidate();
    public override string HelpPage => "help/about_master.html";

    public override void BringIn(FriendSwitchHonorInfo.SwitchMode mode)
    {
        base.BringIn(mode);
        UpdateButtoun();
        CreateList();
        // Shown on each visit until the dialog is answered, which stores 1.
        if (LocalSettings.GetInt(_playerPrefsTeacherRegistInfo) == 0)
            ShowTips();
    }

    void UpdateButtoun()
    {
        var player = DataManager.user.player!;
        _accept = player.accept_disciple;
        (_nullButtonRegist[0].Active, _nullButtonRegist[1].Active, _nullOption.Active) = (!_accept, _accept, _accept);
        // The text is set even while the option is hidden, so it is right as soon as the option
        // appears.
        _labelOption.Text = player.only_friend_disciple ? "フレンドから募集" : "誰でも募集";
        _labelOption.SqueezeTo(_maxWidth);
    }

    void CreateList()
    {
        // No list is treated as no students: the count reads 0 and the empty label appears.
        var students = DataManager.teacher.data.studentList ?? [];
        (_labelStudentNum.Text, _nullLabelEmpty.Active) = ($"弟子({students.Length}/{daTeacher.STUDENT_NUM})", students.Length == 0);
        foreach (var (index, row) in _itemList.Index())
        {
            // Rows beyond the list are hidden and not filled. With 2 students, row 1 is shown and
            // row 2 is not.
            row.Object.Active = index < students.Length;
            if (row.Object.Active)
                row.SetInfo(this, students[index]);
        }
    }

    void ShowTips() => PanelCommonDialog.Confirm(Dialogs, "師匠について",
        $"弟子を募集して師匠になりましょう！師匠になると\n{green}・弟子を応援してアイテムをゲット\n・弟子が成長するとお礼のアイテムをゲット{end}\n"
        + $"などが可能になります。 \n{red}・詳しい内容は「ヘルプ」で確認ができます。{end}", _ => LocalSettings.Set(_playerPrefsTeacherRegistInfo, 1), "OK");

    void OnClickRegist()
    {
        Sfx.Play("SE_TOUCH");
        // Open is the static method of PanelConfirmTeacherRegist, brought in by the using
        // directive at the top.
        Open(Dialogs, choice =>
        {
            // Cancel leads on only while students are taken, and then asks once more. Max, from
            // the back key, changes nothing.
            if (choice is ButtunType.Anyone or ButtunType.Friend)
                UpdateTeacherRegist(accept: true, onlyFriends: choice == ButtunType.Friend);
            else if (choice == ButtunType.Cancel && _accept)
                ShowConfirmUnregist();
        });
    }

    void ShowConfirmUnregist() => PanelCommonDialog.Ask(Dialogs,
        $"弟子の募集を終了しますか？\n\n{red}※現在の弟子は解除されません。{end}\n{red}※募集をやめると弟子から申請が来なくなります。{end}\n", yes =>
        {
            if (yes)
                UpdateTeacherRegist(accept: false, onlyFriends: false);
        }, "はい", "いいえ", okSound: "SE_TOUCH");

    /// <summary>
    /// Sends both settings as 1 or 0: friends only gives 1 and 1, anyone 1 and 0, and ending the
    /// search 0 and 0.
    /// </summary>
    void UpdateTeacherRegist(bool accept, bool onlyFriends) =>
        this.Request(answer => DataManager.accessor.teacherToggleAcceptance(answer, accept ? 1 : 0, onlyFriends ? 1 : 0), result =>
        {
            if (result == DP_RESULT.OK)
                showRegistResult();
            else
                TeacherApplication.ShowNetworkError("師匠登録に失敗しました。\n再度設定してください。", result);
        });

    void showRegistResult()
    {
        // Must be read before UpdateButtoun overwrites it, or a start could not be told from a
        // change of range.
        var accepted = _accept;
        UpdateButtoun();
        // Passes the new state on to the friend screen that holds this page.
        Object.GetAbove<SeqFriend>()!.UpdateRegist(_accept);
        // From off to on the message says started, from on to on that the range was changed, and
        // whenever the new state is off that it ended.
        PanelCommonDialog.Ask(Dialogs, !_accept ? "弟子の募集を終了しました。" : accepted ? "募集の範囲を変更しました。" : "弟子の募集を開始しました。", okSound: "SE_FIX");
    }

    void OnClickInfo()
    {
        Sfx.Play("SE_TOUCH");
        // Without master data the notes are built from a fresh setting object with its default
        // intervals.
        var setting = DataManager.teacher.masterData?.setting ?? new();
        var notes = $"・師匠登録をしていると{red}他プレイヤーから師匠申請を受けた場合、自動的に{end}師匠となります。\n"
            + "・師匠側からは弟子のプレイヤーを選択することはできません。\n"
            + $"・ログインが{DataManager.getTimeText(setting.teacher_resetable_nologin_interval)}無い場合師弟関係が解除される可能性があります。\n"
            + $"・弟子がクエストを{DataManager.getTimeText(setting.disciple_resetable_noplay_interval)}プレイしていない場合、解除が可能となります";
        var dialog = PanelCommonDialog.CreateCommonDialog(Dialogs)!;
        dialog.SetCommonDialog(_ =>
        {
            Sfx.Play("SE_FIX");
            // The callback has to close the dialog itself.
            dialog.Dismiss(destroy: true);
        }, PanelCommonDialog.TitleType.Prefab, PanelCommonDialog.CautionTitlePrefab, notes, okButton: true, cancelButton: false, PanelCommonDialog.TextAlignment.Left);
        dialog.SetOKButtonTxt("OK");
    }
}

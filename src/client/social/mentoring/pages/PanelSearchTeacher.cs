/*
 * Lists possible teachers and sends the player's application to the one selected. The first visit
 * requests the friend list, then the candidates, and then builds the grid; later visits rebuild it
 * from the data already held. The outcome of an application either closes the friend screen or
 * fetches the candidates again.
 */
namespace Veylorn;

/// <summary>Those who would teach the player, friends first.</summary>
public sealed class PanelSearchTeacher : FriendPage
{
    const string _playerPrefsFriendSearchInfo = "FriendSearchInfo";

    [Ui] UIEndlessGrid _grid;
    [Ui] SceneObject _nullLabelEmpty;

    bool _isInitialize;

    public override SeqFriend.PageType Type => SeqFriend.PageType.SearchTeacher;
    public override bool IsOffered => Bonds.IsStudentCandidate() && !Bonds.IsExistTeacher();
    public override string HelpPage => "help/about_disciple.html";

    static TeacherData Bonds => DataManager.teacher.data;

    public override void BringIn(FriendSwitchHonorInfo.SwitchMode mode)
    {
        base.BringIn(mode);
        // The tips return on later visits until closing them stores 1.
        if (LocalSettings.GetInt(_playerPrefsFriendSearchInfo) == 0)
            ShowTips();
        if (_isInitialize)
            CreateList();
        else if (IsOffered)
            GetFriendList();
    }

    public override void Select(FriendInfo friend) =>
        PanelCommonDialog.Confirm(Dialogs, "確認", StringUtil.RemoveBBCodeTag(friend.name) + "さんを師匠にします\nよろしいですか？", yes =>
        {
            if (yes)
                this.Apply(friend, Dialogs, Applied);
        }, "はい", "いいえ");

    void Applied(TeacherApplication.Outcome outcome)
    {
        // Any other outcome leaves page and list as they are.
        if (outcome == TeacherApplication.Outcome.Accepted)
            Object.GetAbove<SeqFriend>()!.OnTouchClose();
        else if (outcome == TeacherApplication.Outcome.Excluded)
            this.FetchCandidates(CreateList);
    }

    void GetFriendList() => this.Request(answer => DataManager.accessor.getFriendList(answer, infinite: false), result =>
    {
        // The candidates are requested only once the friend list has arrived; a failure ends the
        // chain with a message, and the next visit tries again.
        if (result == DP_RESULT.OK)
            this.FetchCandidates(CreateList);
        else
            TeacherApplication.ShowNetworkError("フレンドリストの取得に失敗しました。", result);
    });

    void CreateList()
    {
        // Missing lists count as empty. With 2 friends and 3 others, rows 0 and 1 are the friends
        // and rows 2 to 4 the others.
        FriendInfo[] candidates = [.. Bonds.GetTeacherCandidateInFriend() ?? [], .. Bonds.teacherCandidateList ?? []];
        (_isInitialize, _nullLabelEmpty.Active) = (true, candidates.Length == 0);
        // The answer may come when the page is already hidden. The grid is then left alone, but
        // the page counts as initialized, so the next BringIn fills it.
        if (Object.Active)
            _grid.Show<FriendListItem>(candidates.Length, (row, index) => row.SetInfo(this, candidates[index]));
    }

    void ShowTips()
    {
        var guide = Resources.Instantiate<PanelStudentOpenInfo2>(MentoringWindow.Templates + "Panel_StudentOpenInfo2", Dialogs)!;
        guide.Initialize();
        guide.BringIn(_ =>
        {
            guide.Dismiss(destroy: true);
            LocalSettings.Set(_playerPrefsFriendSearchInfo, 1);
        });
    }
}

namespace Veylorn;

/// <summary>Once a day the teacher sees how the students have done, and chooses what to send them.</summary>
public sealed class PanelStudentProgress : MentoringWindow
{
    /// <summary>One for each student that a teacher may have.</summary>
    [Ui] StudentProgressItem[] _itemList;
    [Ui] Label _labelText1, _labelButton;

    FriendInfo[] _students = [];

    /// <summary>Some bond is older than today, so there is somebody to send to.</summary>
    public bool isEnableStudent => _students.Any(static student => !student.established_on_today);

    public bool isActiveStudent => _students.Any(static student => StudentProgressItem.RewardsOf(student) is not null);

    public void Initialize()
    {
        _students = DataManager.teacher.data.studentList ?? [];
        foreach (var (index, row) in _itemList.Index())
        {
            row.Object.Active = index < _students.Length;
            if (row.Object.Active)
                row.Initialize(_students[index]);
        }
        _labelText1.Object.Active = isEnableStudent && isActiveStudent;
        if (!isEnableStudent)
            _labelButton.Text = "OK";
    }

    public string GetRewardJSONStr() => "[" + string.Join(',',
        from row in _itemList.Take(_students.Length)
        let student = row.GetFriendInfo()
        where !student.established_on_today
        let category = student.achievement_hist?.GetSum() > 0 ? 0 : 1
        select $$"""{"uid":{{student.uid}},"tid":{{row.GetTableID()}},"idx":{{row.GetCurrentIndex()}},"category":{{category}}}""") + "]";

    protected override void OnBackKey() { }
}

/*
 * Fetches candidates, shows three, and on a choice steps aside for PanelRequestTeacher. A refusal
 * there brings the same list back, while consent applies through TeacherApplication, whose outcome
 * either restarts the search or answers the callback.
 */
namespace Veylorn;

/// <summary>Offers three teachers. It answers whether the player has become the student of one, also when it has none to offer.</summary>
public sealed class PanelSelectTeacher : MentoringWindow
{
    const int LIST_NUM = 3;

    [Ui] TeacherListItem[] _itemList;

    /// <summary>It shows itself only when it has its candidates.</summary>
    public override void BringIn(Action<bool>? callback)
    {
        _callback = callback ?? _callback;
        this.FetchCandidates(CreateList, failed: () => _callback?.Invoke(false));
    }

    /// <summary>
    /// This button declines all the teachers, so it answers false as Cancel does.
    /// </summary>
    protected override void Ok() => Answer(false, "SE_FIX");

    void CreateList()
    {
        // Fewer than three candidates count as none: the window stays hidden and answers false.
        if (DataManager.teacher.data.teacherCandidateList is not { Length: >= LIST_NUM } candidates)
        {
            _callback?.Invoke(false);
            return;
        }
        foreach (var (row, candidate) in _itemList.Zip(candidates))
            row.Initialize(SelectTeacher, candidate);
        // Null keeps the callback stored before the fetch.
        base.BringIn(null);
    }

    void SelectTeacher(FriendInfo info)
    {
        if (!Decide())
            return;
        // Hidden, not destroyed, because a refusal must be able to bring it back.
        Dismiss(destroy: false);
        var question = Create<PanelRequestTeacher>(Templates + "Panel_RequestTeacher", Object.Parent)!;
        question.Initialize(info);
        question.BringIn(applies =>
        {
            question.Dismiss(destroy: true);
            if (applies)
                this.Apply(info, Object.Parent!, Applied);
            else
                base.BringIn(null);
        });
    }

    void Applied(TeacherApplication.Outcome outcome)
    {
        // An excluded teacher leads to a new fetch, so the player chooses from a fresh list.
        if (outcome == TeacherApplication.Outcome.Excluded)
            BringIn(null);
        else
            _callback?.Invoke(outcome == TeacherApplication.Outcome.Accepted);
    }
}

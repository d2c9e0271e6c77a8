/*
 * Holds the two server calls for finding a teacher, together with the messages about their
 * results. FetchCandidates continues only on success; Apply shows a dialog for each result and
 * reports an Outcome once the player has closed it. Both are extensions of the asking component,
 * which owns the request.
 */
using static Veylorn.DP_RESULT;

namespace Veylorn;

/// <summary>Finding a teacher and applying, as the page and the notice both do it.</summary>
static class TeacherApplication
{
    public enum Outcome { Accepted, Excluded, Failed }

    const int CandidateLimit = 10;

    public static void ShowNetworkError(string what, DP_RESULT result, Action? read = null) =>
        SequenceManager.SetErrorWindow(_ => read?.Invoke(), $"[c][D61900]ネットワークエラー[/c][-]\n{what}\n(Err: {(int)result})", "OK");

    /// <param name="failed">Called when the player has read of the failure.</param>
    public static void FetchCandidates(this Component asker, Action fetched, Action? failed = null) =>
        asker.Request(answer => DataManager.accessor.teacherCandidateList(answer, CandidateLimit), result =>
        {
            if (result == OK)
                fetched();
            else
                ShowNetworkError("師匠候補の取得に失敗しました。", result, failed);
        });

    /// <param name="told">Called when the player has read how it went.</param>
    public static void Apply(this Component asker, FriendInfo teacher, SceneObject dialogs, Action<Outcome> told)
    {
        // Markup in a player's name would otherwise act on the dialog's own text.
        var name = StringUtil.RemoveBBCodeTag(teacher.name);
        asker.Request(answer => DataManager.accessor.teacherApply(answer, teacher.uid), result =>
        {
            switch (result)
            {
                case OK:
                    PanelCommonDialog.Ask(dialogs, name + "さんがあなたの師匠になりました。\n\n師匠情報はフレンド画面で確認できます。", _ => Tell(Outcome.Accepted), okSound: "SE_FIX");
                    break;
                // A refusal and a full teacher read the same to the player. Both exclude this
                // teacher, unlike the default case, which leaves the candidates as they are.
                case ERR_TEACHER_APPLY_REJECT or ERR_TEACHER_APPLY_MAX:
                    Exclude(name + "さんに申請しましたが、\n弟子の定員がオーバーしていました。");
                    break;
                case ERR_TEACHER_CONTINUOUSLY_APPLY:
                    Exclude($"現在、{name}さんに申請することはできません。");
                    break;
                default:
                    ShowNetworkError("師匠申請に失敗しました。", result, () => Tell(Outcome.Failed));
                    break;
            }
        });

        void Exclude(string reason) => SequenceManager.SetErrorWindow(_ =>
        {
            // Taken out of the local candidates before the caller hears, since the caller may show
            // a list again at once.
            DataManager.teacher.data.ExcludeTeacherCandidate(teacher.uid);
            Tell(Outcome.Excluded);
        }, reason, "OK");

        void Tell(Outcome outcome)
        {
            // The asker may be gone by the time the dialog is closed; then nobody is told.
            if (asker)
                told(outcome);
        }
    }
}

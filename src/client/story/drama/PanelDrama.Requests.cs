/*
 * Fetches a drama from one of several sources. The Play methods call Begin to clear what the last
 * drama left, ask the accessor for data, and let HasArrived judge the result before StartPlayDrama
 * gets the chapters. A failure leads to the state Done once its window is answered, so a screen
 * that waits for IsDramaDone goes on either way.
 */
namespace Veylorn;

// What can be asked for, and how it is fetched.
public sealed partial class PanelDrama
{
    const string NoDigest = "クエストダイジェストが引けないとか無いはずですよ！", NetworkError = "[c][D61900]網路錯誤[/c][-]\n";

    dramaDataBase _dramaDB = new();

    /// <param name="isNewComer">The scene in which a character joins.</param>
    public void PlayQuestDrama(int questId, bool isNewComer)
    {
        Begin(DramaState.DramaLoading);
        var digest = DataManager.quest.getDigestProgress(questId);
        DebugUtils.AssertObject(digest, NoDigest);
        _titleTxt = isNewComer ? "相遇" + digest?.name.Replace("登場", "　") : digest?.name ?? "";
        _storyName = !isNewComer && digest?.IsV4MainQuest() == true ? digest.GetEpisodeTitle() : "";
        _isNewComer = isNewComer;
        DataManager.accessor.getDramaData((result, dramas) =>
        {
            if (!HasArrived(result, "由於發生錯誤，故\n無法取得劇情檔"))
                return;
            // Scenes without figures or lines stay out of the database; if findDrama then returns
            // null, the empty list takes StartPlayDrama straight to Done.
            foreach (var drama in dramas.Where(drama => drama is { isExecutable: true }))
                _dramaDB.add(drama);
            StartPlayDrama(_dramaDB.findDrama(questId) ?? []);
        }, questId);
    }

    /// <param name="isSave">It counts as read from now on.</param>
    /// <param name="book">It is read again in the book, without its title.</param>
    public void PlaySpDrama(int dramaId, bool forbiddenSkip, bool isSave, bool book)
    {
        Begin(DramaState.DramaLoading);
        _forbiddenSkip = forbiddenSkip;
        DataManager.accessor.getSpDramaData((result, drama, title, hero) =>
        {
            if (!HasArrived(result, NetworkError + "無法取得SP劇情資訊。"))
                return;
            _titleTxt = title;
            if (isSave)
                DataManager.spdrama.masterData?.AddReadIDList(dramaId);
            // With -1 the title screen is left out, but the menu still shows _titleTxt.
            StartPlayDrama([drama], titleHero: title == "" || book ? -1 : hero);
        }, dramaId, book);
    }

    /// <param name="mode">0 the event's prologue, 1 its opening, 2 its ending.</param>
    public void PlayEventDrama(string title, int eventId, int mode)
    {
        Begin(DramaState.DramaLoading);
        _titleTxt = title;
        DataManager.accessor.getCoverDrama((result, drama) =>
        {
            if (HasArrived(result, NetworkError + "無法取得活動的資訊。"))
                StartPlayDrama([drama]);
        }, eventId, mode);
    }

    /// <summary>Each quest is one chapter.</summary>
    public void PlayV3MainDrama(IEnumerable<int>? questIds)
    {
        Begin(DramaState.V3DramaLoading);
        var digests = new List<QuestDigest>();
        foreach (var id in questIds ?? [])
            if (DataManager.quest.getDigestProgress(id) is { } digest)
                digests.Add(digest);
            else
                DebugUtils.AssertionFailed($"{NoDigest} questId = {id}");
        if (digests is [.., var last])
            (_storyName, _titleTxt) = (last.GetEpisodeTitle(), last.name);

        // The count is complete before the first request goes out, so a callback that answers at
        // once cannot finish the set too early.
        var (chapters, awaited, outcome) = (new List<daDrama>(), digests.Count, DP_RESULT.OK);
        foreach (var digest in digests)
            DataManager.accessor.getDramaData((result, dramas) =>
            {
                // One failure spoils the whole set: the other answers are still awaited, then the
                // error is shown and nothing plays.
                if (result != DP_RESULT.OK)
                    outcome = result;
                else if (dramas is [{ isExecutable: true } drama, ..])
                {
                    // InitDramaData names the script by this number, so a digest of chapter 3
                    // plays "2" and "2E".
                    drama.chapter = digest.chapter - 1;
                    chapters.Add(drama);
                }
                awaited--;
                PlayOnceComplete();
            }, digest.quest_id);
        // Without requests no callback would come, so the empty set is completed here and ends as
        // Done.
        if (digests.Count == 0)
            PlayOnceComplete();

        void PlayOnceComplete()
        {
            // The count is tested first, which keeps the progress icon up until the last answer.
            // The sort is needed because answers can arrive in any order.
            if (awaited == 0 && HasArrived(outcome, "發生錯誤、\n無法取得劇情資訊"))
                StartPlayDrama(chapters.OrderBy(drama => drama.chapter));
        }
    }

    /// <summary>
    /// Callers set their title and flags after this, since it resets them. The contents stay hidden
    /// until StartPlayDrama has a section to show.
    /// </summary>
    void Begin(DramaState state)
    {
        Object.Active = true;
        Hide(true);
        _dramaState = state;
        _titleTxt = "";
        _storyName = "";
        _forbiddenSkip = false;
        _isNewComer = false;
        _dramaData.Clear();
        _dramaDB = new();
        SequenceManager.ShowProgressIcon(true);
    }

    bool HasArrived(DP_RESULT result, string failure)
    {
        // The icon goes even if the panel was destroyed during the wait; the tests of this then
        // keep the callback from using the panel.
        SequenceManager.ShowProgressIcon(false);
        if (this && result != DP_RESULT.OK)
            SequenceManager.SetErrorWindow(_ => _dramaState = DramaState.Done, $"{failure}\n(Err:{(int)result})", "OK");
        return this && result == DP_RESULT.OK;
    }
}

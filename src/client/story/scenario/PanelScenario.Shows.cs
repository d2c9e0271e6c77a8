namespace Veylorn;

// What takes the screen from the pages for a while: a cleared quest, a drama, a character.
public sealed partial class PanelScenario
{
    PanelDrama? _dramaPanel;
    CharaInfo? _panelCharaInfo;

    /// <summary>Opens the page as it was before the quest was cleared.</summary>
    public void SetQuestClearEffect(ScenarioType type, SeqOption host, PanelBook book)
    {
        InitScenario(host, book, type);
        HideLeftPages(true);
    }

    public void StartClearEffect() => StartRoutine(ShowClear());

    public void PlayBookDrama(BookidData entry)
    {
        if (entry.is_spdrama)
            PlaySPDrama(entry.id);
        else
            PlayQuestDrama(entry.id);
    }

    public void PlayDrama(int questId, bool isNewComer) => Replay(drama => drama.PlayQuestDrama(questId, isNewComer));
    public void PlayQuestDrama(int questId) => PlayDrama(questId, isNewComer: false);
    public void PlayNewComerDrama(int questId) => PlayDrama(questId, isNewComer: true);
    public void PlayV3MainDrama(IEnumerable<int> questIds) => Replay(drama => drama.PlayV3MainDrama(questIds));
    public void PlaySPDrama(int spDramaId) => Replay(drama => drama.PlaySpDrama(spDramaId, forbiddenSkip: false, isSave: true, book: true));
    public void PlayEventDrama(string title, int eventId, int mode) => Replay(drama => drama.PlayEventDrama(title, eventId, mode));

    public void SetCharaInfo(CardInfo card)
    {
        if (!_panelCharaInfo)
        {
            _panelCharaInfo = Resources.Instantiate<CharaInfo>("2D/Prefab/Party/Ver3/Panel_CharaInfo", _nullCharaInfoPanel)!;
            _panelCharaInfo.Initialize(_seqOption.UiCamera, Object, CharaInfo.SideMenuType.Scenario, _seqOption.Root3D, _seqOption.CommonMenu);
        }
        _seqOption.EnableBackButton(false);
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            ShowPages(false);
            _seqOption.SetSideCover(true);
            _panelCharaInfo.Show(card);
        });
    }

    void OnClickExit()
    {
        ShowPages(true);
        _seqOption.SetSideCover(false);
        _seqOption.EnableBackButton(true);
    }

    void OnClickMap()
    {
        ResetPanels();
        if (_panelCharaInfo?.GetSelectedQuest() is { } quest)
            SequenceManager.GoToPlace(quest.area_id, quest.place_id, quest.quest_id);
        else
            SequenceManager.ChangeSequence("Map");
    }

    void ShowPages(bool show)
    {
        _nullScenariosPanels.Active = show;
        _seqOption.HideBackButton(!show);
    }

    void Replay(Action<PanelDrama> begin)
    {
        if (!IsEffectPlaying)
            StartRoutine(ShowDrama(begin));
    }

    IEnumerator ShowDrama(Action<PanelDrama> begin)
    {
        SetBusy(true);
        SoundManager.GetBgmPlayer().FadeOut(0.3f);
        yield return SequenceManager.Covered();
        MakeRoom(true);
        _dramaPanel ??= PanelDrama.Create(_nullEventPlayer)!;
        _dramaPanel.EnableMenuButton(true);
        begin(_dramaPanel);
        yield return Wait.For(_dramaPanel.IsDramaDone);
        yield return SequenceManager.Covered();
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        MakeRoom(false);
        _dramaPanel.ExitEvent();
        _dramaPanel.Hide(true);
        SetBusy(false);
        SequenceManager.FinishTransition();
    }

    void MakeRoom(bool forDrama)
    {
        if (_type == ScenarioType.Character && _panelCharaInfo)
        {
            _panelCharaInfo.Hide(forDrama);
            _seqOption.SetSideCover(!forDrama);
        }
        else
            ShowPages(!forDrama);
    }

    IEnumerator ShowClear()
    {
        IsEffectPlaying = true;
        HideLeftPages(false);
        yield return Menu_Current();
        yield return Effect_Clear();
        yield return Page.SetNextEffect() ? Menu_Next() : Effect_Complete();
        IsEffectPlaying = false;
        ExitSequence();
    }

    /// <summary>The cleared quest's row turns gold.</summary>
    IEnumerator Menu_Current()
    {
        Page.SetCurrentEffect();
        yield return Wait.For(Page.IsEffectDone);
    }

    IEnumerator Effect_Clear() => ShowPicture("2D/Prefab/Common/Clear_Logo", staysFor: 0);

    /// <summary>The next quest's row opens.</summary>
    IEnumerator Menu_Next() => Wait.For(Page.IsEffectDone).AsSteps();

    IEnumerator Effect_Complete()
    {
        SetPageType(true);
        return ShowPicture("2D/Prefab/Scenario/Scenario_Comp", staysFor: 1);
    }

    IEnumerator ShowPicture(string template, float staysFor)
    {
        var picture = Resources.Instantiate<ClipPlayer>(template, _nullClearEffect)!;
        picture.Play();
        yield return Wait.For(() => !picture.IsPlaying());
        yield return Wait.Seconds(staysFor);
        picture.Object.Destroy();
    }
}

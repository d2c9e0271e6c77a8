/*
 * Drives the book as a small state machine: Busy blocks touches while a coroutine works,
 * CharaSelect is the page of all characters, and WaitSkillSelect is the page of one. BringIn
 * starts Open, which leads to ShowPage; from there TurnTo changes pages, and Release runs the
 * server call, the effect and the way back. ShowPage sets _openCharaId, the state and the back
 * button together, and so also ends the Busy time. OpenWindow keeps the current window in _window
 * and refuses a second one.
 */
namespace Veylorn;

/// <summary>Leads through the book: its opening, the choice of a character and an entry, the release and its presentation.</summary>
public sealed class PanelExpansionTop : Component
{
    enum State { Busy, CharaSelect, WaitSkillSelect }

    const float MusicFade = 0.2f;

    [Ui] Picture _background;
    [Ui] PanelExpansionBook _book;
    [Ui] PanelExpansionFooter _footer;
    [Ui] SceneObject _nullDialog, _nullEffect, _allTouchBlock;

    SeqExpansion _owner = null!;
    PanelCommonEdge _commonEdge = null!;
    List<int> _charaIds = [];
    ExpansionWindow? _window;
    PanelWebDialog? _webDialog;
    State _state;
    ExpansionEffectBase? _effect;
    int _openCharaId;
    bool _isCharaInfoView;

    /// <summary>
    /// With a single character there is no page to turn back to, so the back button then leaves the
    /// scene.
    /// </summary>
    bool CanTurnBack => _state == State.WaitSkillSelect && _charaIds.Count > 1;

    public void BringIn(SeqExpansion owner, PanelCommonEdge commonEdge, bool skipOpenBook, int startCharaId)
    {
        (_owner, _commonEdge, _charaIds) = (owner, commonEdge, daExpansion.GetExpansionCharaIdList());
        _footer.Initialize();
        StartRoutine(Open(skipOpenBook, startCharaId));
    }

    public void CloseAbilityListPage()
    {
        if (CanTurnBack)
            StartRoutine(TurnTo(0));
    }

    public void CallFlipLeftPage()
    {
        // CloseAbilityListPage makes the same test; this one keeps the cancel sound from playing
        // when no page turns.
        if (!CanTurnBack)
            return;
        Sfx.Play("SE_CANCEL");
        CloseAbilityListPage();
    }

    public void CallSelectCharaItem(int charaId)
    {
        if (_state != State.CharaSelect)
            return;
        Sfx.Play("SE_TOUCH");
        StartRoutine(TurnTo(charaId));
    }

    public void CallAbilityInfo(DispExpansionAbility record)
    {
        if (record.Entry.IsGetArcanaSkill())
            OpenWindow<ExpansionAbilityVerUpWindow>()?.Initialize(record);
        else
            OpenWindow<ExpansionAbilityInfoWindow>()?.Initialize(record);
    }

    /// <summary>
    /// Acceptance goes Busy at once, which blocks touches while the dialog closes; Release starts
    /// when it has gone.
    /// </summary>
    public void CallReleaseAbility(DispExpansionAbility record) => OpenWindow<PanelExpansionCheckDialog>()
        ?.Initialize(record.Level!.items!, () => SetState(State.Busy), () => StartRoutine(Release(record)));

    /// <summary>Shows again how a card was obtained, over the window that tells of it.</summary>
    public void CallPlayEffect(DispExpansionAbility record)
    {
        if (_state != State.Busy && _window && _window is ExpansionAbilityVerUpWindow window)
            StartRoutine(InstantEffect(window, record));
    }

    public void SetCharaInfoView(bool isShown) => _isCharaInfoView = isShown;

    protected override void OnFrame()
    {
        // The back button is polled last, so it is not asked for while a window, a dialog or a
        // routine has control.
        if (_state == State.Busy || _isCharaInfoView || _window || _webDialog || _commonEdge.IsDispDialog || !SequenceManager.PollBackButton(this))
            return;
        if (CanTurnBack)
            CallFlipLeftPage();
        else
        {
            Sfx.Play("SE_FIX");
            _owner.EndExpansion();
        }
    }

    void SetState(State state) => (_state, _allTouchBlock.Active) = (state, state == State.Busy);

    IEnumerator Open(bool skipOpenBook, int startCharaId)
    {
        yield return ExpansionDrama();
        var background = new AssetWait<Texture>("Town", "TownBG_269");
        yield return background;
        _background.Texture = background.Asset;
        yield return _book.Load();
        CommonMenuItem.SetGoneScene(EventBadgeData.BadgeNo.Expansion);
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        // The transition ends only after background and book have loaded, so the player does not
        // see a half-built page.
        SequenceManager.FinishTransition();
        if (_charaIds.Count == 0)
        {
            NoCharacter();
            yield break;
        }
        SetState(State.Busy);
        yield return _book.OpenBook(skipOpenBook);
        // A start id from the list wins. Otherwise a sole character is opened directly, and
        // several lead to page 0: with ids 3 and 5, a start id of 0 shows the page of all.
        ShowPage(_charaIds.Contains(startCharaId) ? startCharaId : _charaIds is [var only] ? only : 0);
    }

    /// <summary>Only on the first visit.</summary>
    IEnumerator ExpansionDrama()
    {
        if (DataManager.spdrama.masterData is not { } dramas || dramas.GetSpDramaDataList(SpDramaData.Trigger.None) is not [var opening, ..])
            yield break;
        yield return OpeningDrama.Play(_nullDialog, opening.drama_id, isSave: false);
        // Marked as read only after Play has completed, so a drama that is broken off is not
        // recorded here.
        dramas.AddReadIDList(opening.drama_id);
    }

    void NoCharacter() => PanelCommonDialog.Ask(_nullDialog, "找不到對象角色。\n返回原本的畫面", _ => _owner.EndExpansion(), okSound: "SE_FIX");

    /// <param name="charaId">0 is the page of all characters.</param>
    IEnumerator TurnTo(int charaId)
    {
        SetState(State.Busy);
        _owner.CallDispBackButton(false);
        yield return charaId == 0 ? _book.CloseCharaAbilityList() : _book.OpenCharaAbilityList();
        ShowPage(charaId);
    }

    void ShowPage(int charaId)
    {
        _openCharaId = charaId;
        if (charaId == 0)
            _book.DispCharaPage(_charaIds);
        else
            _book.DispExpansionList(charaId);
        SetState(charaId == 0 ? State.CharaSelect : State.WaitSkillSelect);
        _owner.CallDispBackButton(CanTurnBack);
    }

    IEnumerator Release(DispExpansionAbility record)
    {
        // Copied before the server call, so that SkillSelectStart can find an entry that this
        // release has opened.
        _book.AbilityList.CopyAllDispAbilityList();
        DP_RESULT? result = null;
        RewardManager.ClearNewCardList();
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.ExecExpansion((answer, _) => result = answer, record);
        // The answer arrives through the callback; null means that none has come yet.
        yield return Wait.For(() => result is not null);
        SequenceManager.ShowProgressIcon(false);
        if (result != DP_RESULT.OK)
        {
            // The state is still Busy here, and ShowPage lets touches through again once the error
            // window is answered.
            SequenceManager.SetErrorWindow(_ => ShowPage(_openCharaId), "發生錯誤無法實行。", "OK");
            yield break;
        }

        yield return Effect(record);
        if (record.Entry.IsGetArcanaSkill())
        {
            // The reward scene takes over, so the effect is not removed and the state stays Busy.
            _owner.CallGoReward(_openCharaId);
            yield break;
        }

        yield return SkillSelectStart();
    }

    IEnumerator InstantEffect(ExpansionAbilityVerUpWindow window, DispExpansionAbility record)
    {
        SetState(State.Busy);
        // The window stays open during the effect, so its own back key must rest until the page is
        // back.
        window.SetBackKeyEnable(false);
        yield return Effect(record);
        yield return SkillSelectStart();
        window.SetBackKeyEnable(true);
    }

    IEnumerator Effect(DispExpansionAbility record)
    {
        yield return SequenceManager.Covered();
        // Faded without being stopped, so that SkillSelectStart can bring the same music back.
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, stop: false);
        _effect = ExpansionEffectBase.Create(_nullEffect, record);
        yield return _effect.Play(record);
    }

    /// <summary>From an effect back to the character's page, which may have a new entry to show.</summary>
    IEnumerator SkillSelectStart()
    {
        yield return SequenceManager.Covered();
        // The effect goes and the page is rebuilt before FinishTransition, while the screen is
        // covered.
        _effect!.Object.Destroy();
        SoundManager.GetBgmPlayer().FadeIn(MusicFade);
        _footer.UpdateDisp();
        ShowPage(_openCharaId);
        SequenceManager.FinishTransition();
        if (_book.AbilityList.CompareBackupDiffOpenExpansionId() is > 0 and var opened)
            yield return SkillOpenEffect(opened);
    }

    IEnumerator SkillOpenEffect(int expansionId)
    {
        SetState(State.Busy);
        yield return _book.AbilityList.PlaySkillOpenEffect(expansionId);
        // InstantEffect reaches the same comparison without taking a new copy, so the used one is
        // cleared.
        _book.AbilityList.ClearBackupedPreExpansionList();
        SetState(State.WaitSkillSelect);
    }

    T? OpenWindow<T>() where T : ExpansionWindow
    {
        if (_window || _state == State.Busy)
            return null;
        // The prefab's name comes from the type's: PanelExpansionCheckDialog loads
        // Panel_ExpansionCheckDialog, while ExpansionMaterialWindow keeps its name. Renaming a
        // window class therefore means renaming its prefab.
        var window = Resources.Instantiate<T>("2D/Prefab/Expansion/" + typeof(T).Name.Replace("Panel", "Panel_"), _nullDialog);
        (_window = window)?.BringIn();
        return window;
    }

    void CallShowMaterials()
    {
        if (OpenWindow<ExpansionMaterialWindow>())
            Sfx.Play("SE_TOUCH");
    }

    void OnTapInfo() => _owner.CallCharaInfo(_openCharaId);

    void OnTouchHelp()
    {
        if (!_webDialog)
            _webDialog = this.OpenHelp(daExpansion.ExpansionHelpUrl);
    }
}

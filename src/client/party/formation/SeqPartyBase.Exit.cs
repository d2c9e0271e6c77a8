namespace Veylorn;

// Every way out saves first. When that fails the edits stay in the model, and the next try sends them all again.
public abstract partial class SeqPartyBase
{
    /// <summary>The main menu waits for this to hear whether it may go.</summary>
    Action<bool>? _commonMenuCallback;

    /// <summary>Where the player was when he chose to leave.</summary>
    DispState _tmpState;

    public void ExitPartySeq() => ExitSeqParty("Map");

    /// <summary>Remembers the shown party for the next battle.</summary>
    protected abstract void StorePartyIndex();

    protected abstract void Save(Action<DP_RESULT> answer);

    /// <param name="resume">To be called when the player has read why.</param>
    protected abstract void ShowSaveError(DP_RESULT result, Action resume);

    /// <summary>The box index of a party's leader; -1 when there is no such party or it is empty.</summary>
    protected long LeaderOf(int partyIdx) => _partyManager.GetMainMemberArray(partyIdx)?[0] ?? -1;

    void OnTouchClose() => OnClickMap();
    void OnTouchOK() => OnClickMap();
    void OnClickCompose() => ExitSeqParty("Compose");

    void OnClickMap()
    {
        SequenceManager.ShowOSProgressIcon(false);
        ExitPartySeq();
    }

    void CallOwnHelper()
    {
        SeqOwnHelper.ReturnSceneName = Scenes.Current;
        ExitSeqParty("OwnHelper");
    }

    void OnCommonMenuExec(Action<bool> mayGo)
    {
        _commonMenuCallback = mayGo;
        if (_state != DispState.CharaInfo)
            ExitSeqParty(null);
        else
            _charaInfo!.SaveLockAndWeapon(isSaved =>
            {
                if (isSaved)
                    ExitSeqParty(null);
                else
                    AnswerMenu(false);
            });
    }

    /// <param name="nextSeqName">Null when the main menu changes the scene itself.</param>
    public void ExitSeqParty(string? nextSeqName)
    {
        if (_state >= DispState.Wait)
        {
            if (nextSeqName is null)
                AnswerMenu(_state == DispState.Max);
            return;
        }
        _tmpState = _state;
        Hold(DispState.Wait);
        if (_tmpState == DispState.HeroicSkillSelect || _tmpState == DispState.CharaInfo && _lastState == DispState.HeroicSkillSelect)
            _panelHSSelect!.SetSelectedHero();
        if (RefuseReservesOnly(Resume))
        {
            AnswerMenu(false);
            return;
        }
        StorePartyIndex();
        if (!_partyManager.CollectChanges())
        {
            Go(nextSeqName);
            return;
        }
        SequenceManager.ShowProgressIcon(true);
        Save(result => OnSaved(result, nextSeqName));
    }

    void OnSaved(DP_RESULT result, string? next)
    {
        SequenceManager.ShowProgressIcon(false);
        if (!this)
            return;
        if (result == DP_RESULT.OK)
        {
            Go(next);
            return;
        }
        AnswerMenu(false);
        ShowSaveError(result, Resume);
    }

    void Go(string? next)
    {
        _state = DispState.Max;
        ChangeScene(next, _charaInfo?.GetSelectedQuest());
        AnswerMenu(true);
    }

    void Resume()
    {
        if (!this)
            return;
        Hold(_tmpState);
        if (_tmpState == DispState.CharaInfo)
            _charaInfo!.ResetStaticData();
    }

    /// <summary>Once: a later exit must not carry out an item that was refused.</summary>
    void AnswerMenu(bool mayGo)
    {
        var answer = _commonMenuCallback;
        _commonMenuCallback = null;
        answer?.Invoke(mayGo);
    }

    void Hold(DispState state)
    {
        _state = state;
        _panelPartyList.SetUpdateState(state == DispState.CardList_Party);
        _panelCardList.SetUpdateState(state == DispState.CardList_Other);
    }

    bool RefuseReservesOnly(Action? closed)
    {
        if (!_partyManager.HasReservesOnly(_curPartyIdx))
            return false;
        SequenceManager.SetErrorWindow(_ => closed?.Invoke(), ReservesOnlyText, "OK");
        return true;
    }

    static void ChangeScene(string? next, QuestDigest? quest)
    {
        if (next == "Map" && quest is not null)
            SequenceManager.GoToPlace(quest.area_id, quest.place_id, quest.quest_id);
        else if (next == "OwnHelper")
            SequenceManager.ChangeSequence(next, TransitionType.FadeWait);
        else if (next is not null)
            SequenceManager.ChangeSequence(next);
    }
}

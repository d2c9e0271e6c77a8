namespace Veylorn;

// Every way out saves first. When that fails the edits stay in the model, and the next try sends them all again.
public abstract partial class SeqPartyBase
{
    /// <param name="nextSeqName">Null when the main menu changes the scene itself.</param>
    public void ExitSeqParty(string? nextSeqName) => Leave(nextSeqName, null);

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
        ExitSeqParty("Map");
    }

    void CallOwnHelper()
    {
        SeqOwnHelper.ReturnSceneName = Scenes.Current;
        ExitSeqParty("OwnHelper");
    }

    void OnCommonMenuExec(Action<bool> mayGo)
    {
        if (_state != DispState.CharaInfo)
            Leave(null, mayGo);
        else
            _charaInfo!.SaveLockAndWeapon(isSaved =>
            {
                if (isSaved)
                    Leave(null, mayGo);
                else
                    mayGo(false);
            });
    }

    void Leave(string? next, Action<bool>? mayGo)
    {
        var from = _state;
        if (from >= DispState.Wait)
        {
            mayGo?.Invoke(from == DispState.Max);
            return;
        }
        Hold(DispState.Wait);
        if (from == DispState.HeroicSkillSelect || from == DispState.CharaInfo && _lastState == DispState.HeroicSkillSelect)
            _panelHSSelect!.SetSelectedHero();
        if (RefuseReservesOnly(Resume))
        {
            mayGo?.Invoke(false);
            return;
        }
        StorePartyIndex();
        var quest = _charaInfo?.GetSelectedQuest();
        if (!_partyManager.CollectChanges())
        {
            Go();
            return;
        }
        SequenceManager.ShowProgressIcon(true);
        Save(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            if (!this)
                return;
            if (result == DP_RESULT.OK)
            {
                Go();
                return;
            }
            mayGo?.Invoke(false);
            ShowSaveError(result, Resume);
        });

        void Go()
        {
            _state = DispState.Max;
            ChangeScene(next, quest);
            mayGo?.Invoke(true);
        }

        void Resume()
        {
            if (!this)
                return;
            Hold(from);
            if (from == DispState.CharaInfo)
                _charaInfo!.ResetStaticData();
        }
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

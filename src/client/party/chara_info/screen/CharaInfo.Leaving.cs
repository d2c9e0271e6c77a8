/*
 * Leads out of the screen by two main paths. LeaveAfterSaving saves while the screen stays, then
 * prepares and sends its message to the owner; OnTouchBack starts a transition, hides the screen,
 * saves under it and lets EndBack finish or bring the screen back. A failed save stops either one.
 * A quest drama is different: ShowDrama hides the screen, plays and returns to it without saving.
 */
namespace Veylorn;

// Back, close, power-up, and the ways to a quest or into its drama.
public sealed partial class CharaInfo
{
    QuestDigest? _selectedQuest;
    PanelDrama? _dramaPanel;
    string? _lastBGMName;
    bool _isDramaPlaying;

    /// <summary>Where the owner is to go after "OnClickMap"; none for the map.</summary>
    public QuestDigest? GetSelectedQuest() => _selectedQuest;
    public void GetSelectedQuestPlace(out int area, out int place) => (area, place) = (0, 0);
    public bool IsDramaPlaying() => _isDramaPlaying;

    public void SelectGo(int questId)
    {
        if (DataManager.quest.findDigest(questId) is { } quest)
            SelectGo(quest);
    }

    public void SelectGoToPresentQuest(bool isPlayable, QuestDigest quest)
    {
        if (isPlayable)
            SelectGo(quest);
        else
            ShowUnplayableQuest(quest);
    }

    static void ShowUnplayableQuest(QuestDigest quest)
    {
        if (DataManager.map.getAreaInfo(quest.area_id)?.getPlace(quest.place_id) is not null)
            SequenceManager.PlaceEnableCheck(quest.area_id, quest.place_id);
    }

    public void PlayQuestDrama(int questId, bool isNewComer) => StartRoutine(ShowDrama(questId, isNewComer));

    void SelectGo(QuestDigest quest)
    {
        if (!SequenceManager.IsGoFirstVer3Area(quest.area_id))
            CheckGoToQuest(quest);
        else
            SequenceManager.ShowFirstVer3(yes =>
            {
                // The screen may be gone by the time the player answers.
                if (yes && this)
                    CheckGoToQuest(quest);
            }, PanelCommonDialog.CreateCommonDialog(_objPlaces.nullCommonDialog)!, isCharaQuest: true);
    }

    /// <summary>
    /// The choice and the filter are set after the save and before the message, so a failed save
    /// changes neither and the owner already finds the quest.
    /// </summary>
    void CheckGoToQuest(QuestDigest quest) => LeaveAfterSaving("OnClickMap", () =>
    {
        _selectedQuest = quest;
        // The list of quests must not hide it behind another hero's filter.
        LocalSettings.Set("MainQuestFilter", (int)daQuest.HeroType.Max);
        LocalSettings.Save();
    });

    IEnumerator ShowDrama(int questId, bool isNewComer)
    {
        var music = SoundManager.GetBgmPlayer();
        // The name is taken before the fade and used after the drama to start the same music
        // again.
        _lastBGMName = music.GetPlayName();
        music.FadeOut(0.3f);
        yield return SequenceManager.Covered();
        Hide(true);
        Tell("HideMainMenu", true);
        _isDramaPlaying = true;
        _dramaPanel ??= PanelDrama.Create(_nullEventPlayer)!;
        _dramaPanel.EnableMenuButton(true);
        _dramaPanel.PlayQuestDrama(questId, isNewComer);
        yield return Wait.For(_dramaPanel.IsDramaDone);
        yield return SequenceManager.Covered(TransitionType.Fade);
        if (!string.IsNullOrEmpty(_lastBGMName))
            music.Play(_lastBGMName);
        _dramaPanel.ExitEvent();
        _dramaPanel.Object.Active = false;
        Tell("HideMainMenu", false);
        Hide(false);
    }

    void OnTouchOK() => OnTouchBack();
    void OnTouchClose() => LeaveAfterSaving("OnClickMap");
    void OnTouchReinforce() => LeaveAfterSaving("OnClickCompose", () => PanelCompose._lastSelectCharaIdx = GetCardIdx());

    void OnTouchBack()
    {
        StopVoice();
        CloseSubWindows();
        SequenceManager.ShowOSProgressIcon(false);
        // These menus leave at once, with nothing saved.
        if (_menuType is SideMenuType.Ability or SideMenuType.DestinyShop or SideMenuType.Biographies)
        {
            Tell("OnClickExit");
            return;
        }
        // Asked once and kept: the call puts the weapon on the card, so a second one would find no
        // difference and answer false.
        var isWeaponChanged = SaveWeaponChange();
        if (isWeaponChanged)
            Tell("WeaponChanged", _cardInfo);
        // Told only for a card that ends up locked, and before the server answers; in Compose and
        // Alchemy a changed weapon is enough.
        if (_isCardLocked && _menuType switch
            {
                SideMenuType.LimitBreak => IsLockChanged,
                SideMenuType.Compose or SideMenuType.Alchemy => isWeaponChanged || IsLockChanged,
                _ => false,
            })
            Tell("LockChanged", _cardInfo);
        // FadeWait stays covered until FinishTransition, so EndBack gets the same value. A changed
        // weapon lock alone is enough for it.
        var sends = isWeaponChanged || IsLockChanged || IsMaskChanged;
        SequenceManager.StartTransition(sends ? TransitionType.FadeWait : TransitionType.Fade, () =>
        {
            Hide(true);
            Save(isWeaponChanged, isSaved => EndBack(isSaved, sends));
        });
    }

    void EndBack(bool isSaved, bool isCovered)
    {
        // Done after a failure too, or the cover would stay over the screen.
        if (isCovered)
            SequenceManager.FinishTransition();
        if (!isSaved)
        {
            // _isEditing stays true, so the player can try again.
            Hide(false);
            return;
        }
        _isEditing = false;
        Tell(_menuType == SideMenuType.Reward && IsLockShown ? "OnClickExitNoFade" : "OnClickExit");
    }

    /// <summary>The screen stays as it is: the owner changes the scene.</summary>
    void LeaveAfterSaving(string message, Action? prepare = null)
    {
        StopVoice();
        CloseSubWindows();
        SaveLockAndWeapon(isSaved =>
        {
            if (!isSaved)
                return;
            prepare?.Invoke();
            Tell(message);
        });
    }
}

/*
 * Shows the party before a battle, checks whether it may set out, and reports the player's choice
 * to the parent by message. Initialize has to come first, since nearly everything reads the
 * selection it stores; BringIn then plays the tween and ends by running PartyCheck. From then on
 * PartyCheck decides after every change of party which warning shows and whether the buttons work,
 * while SetInput locks the whole panel together with the parent's buttons. Dismiss plays the tween
 * backwards, and the object is destroyed when that ends.
 */
using static Veylorn.ClientData;
using static Veylorn.PanelPartyWarning;

namespace Veylorn;

/// <summary>The last look at the party before a battle. The decision goes to its parent as a message; it asks the server nothing.</summary>
public sealed partial class PanelPartyCheck : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/HelperSelect/Panel_PartyCheck";
    public const string _playerPrefsDramaSkip = "DramaSkip";
    const string SpeedUpPrefsName = "BSpeedUP", AutoPrefsName = "BAuto";

    [Ui] Tween _tweener;
    [Ui] Button _startButton, _itemButton;
    [Ui] Label _startLabel;
    [Ui] Toggle _buttonStory, _btnBattleSpeed, _btnBattleAuto;
    [Ui] PanelPartyWarning _panelPartyWarning;
    [Ui] PartyCheckSelecter _partyCheckSelecter;
    [Ui] SelectedHeroicSkill _selectedHeroicSkill;
    [Ui] Sprite _baseSprite;
    Color _colorTower, _colorExTower;
    SceneObject _parent = null!;
    PanelHelperSelect.Selection _selection = null!;
    LimitBattleData[]? _limitEntry;
    /// <summary>
    /// SetInput keeps _disableInput and _isEnableExit opposite to each other; _isTween runs from
    /// BringIn or Dismiss until the tween reports its end.
    /// </summary>
    bool _disableInput, _isEnableExit, _isTween;

    static PlayerInfo Player => DataManager.user.player!;
    bool IsTower => _selection.Tower is not null;
    bool IsConquest => _selection.BattleType == BattleType.Conquest;
    /// <summary>
    /// The party list depends on the kind of battle, so a party index means something only together
    /// with it. A tower without player data falls back to the player's own forms.
    /// </summary>
    PartyForm[] Forms => IsConquest ? DataManager.conquest.forms : IsTower && DataManager.tower.player is { } climber ? climber.forms : Player.forms;

    public bool IsItemUsable() => _selection.BattleType is not (BattleType.Uzu or BattleType.Tower or BattleType.Speedrun);
    /// <summary>
    /// A stored wish to skip counts only while the toggle is offered: with the setting on but the
    /// quest not finished, the story still plays.
    /// </summary>
    public bool IsDramaSkip() => _buttonStory is { Object.Active: true, Value: true };
    public bool IsExitBtnActive() => Object.Active && _isEnableExit;
    public bool IsTweenFinished() => !_isTween;
    public int GetCurrentPartyIndex() => _partyCheckSelecter.CurrentPartyIndex;

    public void Initialize(SceneObject parent, PanelHelperSelect.Selection selection, FixedHelperData? spGuestData)
    {
        (_parent, _selection) = (parent, selection);
        var (quest, difficulty) = (selection.Quest, selection.DifficultyKind);
        // IsTower reads _selection, so this can't move above the assignment.
        _limitEntry = IsTower ? DataManager.tower.GetCurrentLimitBattleData() : quest?.GetLimitBattleData(difficulty);
        // Set to null for quests without a fixed helper, so that one from an earlier quest doesn't
        // carry over. The selecter gets this value further down.
        DataManager.quest.curFixHelper = quest is { isExistFixedHelper: true } ? spGuestData : null;
        if (IsTower)
            _baseSprite.Color = DataManager.tower.NowTowerType == daTower.TowerType.Hard ? _colorExTower : _colorTower;
        if (IsConquest && DataManager.conquest.fullAttack == 1)
            (_startLabel.Text, _startLabel.Color, _startLabel.EffectColor) = ("全力攻略！", new(0.84f, 1, 0.16f, 0.89f), new(0.65f, 0, 0));
        else if (IsConquest)
            _startLabel.Text = "攻略開始！";
        if (quest is { isSpeedrunQuest: true })
            UtilSpeedrun.SetSpeedrunQuestInfo(quest, Get<SceneObjectBinder>());

        Offer(_buttonStory, _playerPrefsDramaSkip, quest is not null && quest.IsV3MainQuest() && quest.IsV3Finished());
        Offer(_btnBattleSpeed, SpeedUpPrefsName, !SequenceManager.IsTutorial());
        Offer(_btnBattleAuto, AutoPrefsName, !SequenceManager.IsTutorial());
        var isBigField = selection.BattleType == BattleType.Totalwar || daQuest.IsBigFieldBattle(quest, difficulty);
        // Empty parties are shown for the tower and for conquest, where PartyCheck has a warning
        // of their own for them.
        _partyCheckSelecter.Initialize(Object, Forms, FirstPartyIndex(), showEmpty: IsTower || IsConquest,
            new(DataManager.battle.selectedHelper, DataManager.quest.curFixHelper, isBigField, difficulty));
        ShowArrows(true);

        static void Offer(Toggle toggle, string key, bool isOffered)
        {
            toggle.Object.Active = isOffered;
            toggle.SetSilently(LocalSettings.GetInt(key) == 1);
        }
    }

    public void BringIn()
    {
        _isTween = true;
        _tweener.Restart();
        UpdateBoosts();
        SetPartyInfo();
        // Last, because its party check decides the buttons' final state.
        resetButtons();
    }

    public void Dismiss()
    {
        // Once the tween runs backwards, a second call does nothing.
        if (_tweener.Direction != TweenDirection.Forward)
            return;
        Finish(allowBack: true);
        _isTween = true;
        _tweener.PlayReverse();
    }

    /// <summary>All takes input again, as far as the party that is shown may set out.</summary>
    public void resetButtons()
    {
        // Turns everything on, so the check has to follow: it disables the buttons again if the
        // party has a warning.
        SetInput(true, allowBack: true);
        PartyCheck();
    }

    /// <summary>The server has counted more than the client.</summary>
    public void SetCostWarning(bool set)
    {
        if (set)
            _panelPartyWarning.SetCostWarning();
        else
            _panelPartyWarning.Hide();
        // Sets the buttons directly, without a new PartyCheck, so the local checks can't overrule
        // the server's count.
        SetButtonEnable(!set);
    }

    public void OnClickCancel()
    {
        Finish(allowBack: true);
        _parent.Send("OnClickPartyCancel");
    }

    /// <summary>
    /// Leaves the shown index for the party screen, and FirstPartyIndex takes it up on the way
    /// back. Finish isn't called here, since it would reset the index to -1.
    /// </summary>
    public void OnClickParty()
    {
        (IsTower ? ref SeqTowerParty._targetPartyIdx : ref SeqParty._targetPartyIdx) = GetCurrentPartyIndex();
        SequenceManager.ChangeSequence(IsTower ? "TowerParty" : "Party");
    }

    /// <summary>
    /// The heroic form's id is added at the end only if one is set and the expansion is enterable,
    /// so the length varies.
    /// </summary>
    public int[]? GetCurrentPartyBattleCharaIds() => _partyCheckSelecter.Current is not { } party ? null
        : [.. party.Cards.Select(card => card.ID), .. party.Form.heroForm > 0 && daExpansion.IsExpansionEnterable() ? [party.Form.heroForm] : Array.Empty<int>()];

    /// <summary>
    /// A fixed helper goes before a chosen one; with neither, the members of the quest's own party
    /// are given, or an empty array.
    /// </summary>
    public int[] GetCurrentHelperCharaIds() => (DataManager.quest.curFixHelper?.cid ?? DataManager.battle.selectedHelper?.card?.ID) is { } id
        ? [id]
        : [.. (_selection.Quest?.GetSpParty() ?? []).Select(member => member.cid)];

    /// <summary>In place of a remembered party that has been emptied: the one of a related kind of battle, else the first that has a leader.</summary>
    public static int GetRecheckValidPartyIndex(BattleType battleType, bool isStop)
    {
        // The tower's remembered party is returned without a test for being empty; TowerObstacle
        // warns of that later.
        if (battleType == BattleType.Tower)
            return SelectedPartyIndexManager.LoadSavedPartyIndex(battleType);
        if (battleType == BattleType.Normal)
        {
            var first = Array.FindIndex(Player.forms, form => form.isEnable);
            if (first < 0)
                DebugUtils.LogError("有効なパーティが見つかりません");
            // With no enabled party, FindIndex gives -1, which is logged and turned into 0 so that
            // callers still get an index.
            return Math.Max(first, 0);
        }
        // The two MopUp kinds point at each other, so isStop breaks the circle. From MopUpA the
        // saved party of MopUpB is tried; if that is empty, the next round goes to Normal, and at
        // last to the first enabled party. RaidAnger goes by way of Raid.
        var next = battleType switch
        {
            BattleType.RaidAnger => BattleType.Raid,
            BattleType.MopUpA when !isStop => BattleType.MopUpB,
            BattleType.MopUpB when !isStop => BattleType.MopUpA,
            _ => BattleType.Normal,
        };
        var index = SelectedPartyIndexManager.LoadSavedPartyIndex(next);
        return Player.GetPartyForm(index) is { isEnable: true } ? index : GetRecheckValidPartyIndex(next, isStop: true);
    }

    int FirstPartyIndex()
    {
        if (SequenceManager.IsTutorial())
            return 0;
        // An index of 0 or more was left by the party screen and goes before the saved one; -1
        // means there is none.
        var edited = IsTower ? SeqTowerParty._targetPartyIdx : SeqParty._targetPartyIdx;
        var index = edited >= 0 ? edited : SelectedPartyIndexManager.LoadSavedPartyIndex(_selection.BattleType);
        return IsTower || Player.GetPartyForm(index) is { isEnable: true } ? index : GetRecheckValidPartyIndex(_selection.BattleType, isStop: false);
    }

    /// <summary>Shows the first reason that keeps the party at home.</summary>
    void PartyCheck()
    {
        // The order is the priority, as only the first obstacle is shown. The tower tests its
        // entry limits inside TowerObstacle, to give its own warning, and is exempt from the cost
        // check.
        var (index, warning) = (GetCurrentPartyIndex(), _panelPartyWarning);
        warning.Hide();
        if (_partyCheckSelecter.Current is not { } party)
            warning.SetTowerWarning(TowerWarningType.EmptyParty);
        else if (!IsTower && !party.IsLimitEntryOK(_limitEntry))
            warning.SetLimitedWarning(_limitEntry);
        else if (IsConquest && ConquestObstacle(index) is { } ofConquest)
            warning.SetConquestWarning(ofConquest);
        else if (IsTower && TowerObstacle(party) is { } ofTower)
            warning.SetTowerWarning(ofTower, _limitEntry);
        else if (!party.IsSearchEntryOK)
            warning.SetSearchWarning();
        else if (!IsTower && !party.IsCostEntryOK)
            warning.SetCostWarning();
        SetButtonEnable(!warning.IsShown);
        // Where the expansion isn't enterable the skill stays enabled even under a warning.
        _selectedHeroicSkill.SetHeroicSkillEnable(!warning.IsShown || !daExpansion.IsExpansionEnterable());
    }

    /// <summary>
    /// Null means no obstacle. A party away on an expedition is named before one whose members are
    /// away, and emptiness comes last.
    /// </summary>
    static ConquestWarningType? ConquestObstacle(int index) =>
        DataManager.conquest.isExpeditionOtherField(index) ? ConquestWarningType.ExpeditionParty
        : DataManager.conquest.isExpenditionPartyMember(index) ? ConquestWarningType.ExpeditionMember
        : DataManager.conquest.GetPartyForm(index) is not { isEnable: true } ? ConquestWarningType.EmptyParty
        : null;

    TowerWarningType? TowerObstacle(PartyLineup party)
    {
        if (!party.IsLimitEntryOK(_limitEntry))
            return TowerWarningType.LimitBattle;
        if (!party.Form.isEnable)
            return TowerWarningType.EmptyParty;
        // Members and the heroic form are tested separately, so that the warning can name the one,
        // the other or both.
        return (IsUsedParty(), daExpansion.IsExpansionEnterable() && HasFought(party.Form.heroForm)) switch
        {
            (true, true) => TowerWarningType.UsedBothMember,
            (true, false) => TowerWarningType.UsedMemper,
            (false, true) => TowerWarningType.UsedHeroicMember,
            _ => null,
        };

        // Supporters count like the cards themselves: one of either that has fought is enough.
        bool IsUsedParty() => party.Slots.Any(slot => HasFought(slot.Card?.ID) || HasFought(slot.Supporter?.ID));
        // Null and 0 fail the first comparison, so empty slots don't count as used, and without
        // tower data nobody does.
        bool HasFought(int? cid) => cid > 0 && DataManager.tower.player?.IsUsedPartyMember(_selection.Tower!._towerType, cid.Value, sameVerOnly: true) == true;
    }

    void SetButtonEnable(bool enable)
    {
        _startButton.IsEnabled = _buttonStory.IsEnabled = _btnBattleSpeed.IsEnabled = _btnBattleAuto.IsEnabled = enable;
        // The item button needs the kind of battle to allow items as well, so it isn't part of the
        // chain above.
        _itemButton.IsEnabled = enable && IsItemUsable();
    }

    /// <summary>
    /// allowBack is separate from enable, because a closing panel locks its buttons but may still
    /// let the player go back.
    /// </summary>
    void SetInput(bool enable, bool allowBack)
    {
        (_isEnableExit, _disableInput) = (enable, !enable);
        SetButtonEnable(enable);
        _parent.Send("SetPartyButtonsEnable", enable);
        _parent.Send("SetBackEnable", allowBack);
    }

    void Finish(bool allowBack)
    {
        SetInput(false, allowBack);
        // Forgets the party left by the party screen, so the next check starts from the saved one.
        // Input stays locked until resetButtons.
        SeqParty._targetPartyIdx = SeqTowerParty._targetPartyIdx = -1;
    }

    void OnClickDecide()
    {
        Finish(allowBack: false);
        // Finish has reset only the static indices, so the selecter still gives the chosen party
        // here. A conquest choice isn't remembered.
        if (!IsConquest)
            SelectedPartyIndexManager.SavePartyIndex(_selection.BattleType, GetCurrentPartyIndex());
        _parent.Send("OnClickPartyDecide", GetCurrentPartyIndex());
    }

    void OnTouchStory(bool on) => Keep(_playerPrefsDramaSkip, on);
    void OnSelectSpeedUp(bool on) => Keep(SpeedUpPrefsName, on);
    void OnSelectAutoBattle(bool on) => Keep(AutoPrefsName, on);

    static void Keep(string key, bool on)
    {
        Sfx.Play("SE_TOUCH");
        // Only set here; OnDisable saves it.
        LocalSettings.Set(key, on ? 1 : 0);
    }

    void TweenEventReceiver()
    {
        // Runs at the end of either direction, but only the reverse one, started by Dismiss,
        // destroys the panel.
        _isTween = false;
        if (_tweener.Direction == TweenDirection.Reverse)
            Object.Destroy();
    }
}

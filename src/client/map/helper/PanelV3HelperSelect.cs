/*
 * Opens the helper selection for a given kind of battle and carries its result back. The
 * Initialize variants describe the battle in a Selection and hand it to Open, which sets up the
 * edge and the selection, and then fill the quest bar. From there OnFrame watches the state of
 * PanelHelperSelect: Decide leads to Launch, Disable and Exit to GoBack. Variants without an owner
 * map report through SelectQuestCallback instead. The mode stored by Open decides which request is
 * launched and where the player returns to.
 */
using static Veylorn.ClientData;
using static Veylorn.PanelHelperSelect;
using static Veylorn.PanelV3Map;

namespace Veylorn;

/// <summary>
/// The screen around the helper selection, for all maps. The outcome goes to the owner map or to the quest callback, in every frame
/// until the owner has acted; an owner with neither watches <see cref="HelperSelect"/> itself.
/// </summary>
public sealed partial class PanelV3HelperSelect : Component
{
    /// <summary>
    /// Max stands for a screen not yet opened, and OnFrame does nothing while it is set.
    /// </summary>
    public enum Mode { Quest, Raid, TotalWar, Uzu, Tower, Speedrun, UniverseQuest, NewRaidBoss, NewRaidAngerBoss, Max }

    public const string TemplatePath = "2D/Prefab/Map/Ver3/HelperSelect/Panel_V3HelperSelect";

    public Action<bool>? SelectQuestCallback;

    [Ui] PanelHelperSelect _panelHelperSelect;
    [Ui] PanelQuestInfoBar _panelQuestInfoBar;
    [Ui] CardResourceManager _cardResourceManager;
    PanelV3Map? _panelV3Map;
    Mode _mode = Mode.Max;
    bool _isEnableEventAbility;

    public PanelHelperSelect HelperSelect => _panelHelperSelect;

    public void Initialize(PanelV3Map? owner, QuestDigest quest, int difficulty, SceneObject? root3D)
    {
        // The universe types are tested first, so such a quest keeps that mode even if it is also
        // a new raid boss.
        var mode = quest.type is QuestType.Universe or QuestType.XwrUniverse ? Mode.UniverseQuest : quest.IsNewRaidBoss() ? Mode.NewRaidBoss : Mode.Quest;
        OpenQuest(owner, mode, quest, difficulty, HasEventAbilities(quest, difficulty), root3D);
    }

    public void Initialize(PanelV3Map? owner, RaidInfo raid, int difficulty)
    {
        Open(owner, Mode.Raid, new(raid.isAnger() ? BattleType.RaidAnger : BattleType.Raid) { DifficultyKind = difficulty });
        _panelQuestInfoBar.Initialize(Object, raid, isBigField: false);
    }

    public void Initialize(PanelV3Map? owner, TotalWarTargetInfo target, int difficulty, SceneObject? root3D)
    {
        // Event abilities are switched off for total war, as they are for the tower, whatever
        // events are running.
        Open(owner, Mode.TotalWar, new(BattleType.Totalwar) { DifficultyKind = difficulty, IsEnableEventAbility = false, Root3D = root3D });
        _panelQuestInfoBar.Initialize(Object, target, isBigField: true);
    }

    public void Initialize(PanelV3Map? owner, UzuSelectedInfo uzu, int difficulty, SceneObject? root3D)
    {
        Open(owner, Mode.Uzu, new(BattleType.Uzu) { DifficultyKind = difficulty, Root3D = root3D });
        _panelQuestInfoBar.Initialize(Object, uzu, isBigField: false);
    }

    public void Initialize(PanelV3Map? owner, TowerSelectedInfo tower, int difficulty, SceneObject? root3D)
    {
        Open(owner, Mode.Tower, new(BattleType.Tower, Tower: tower) { DifficultyKind = difficulty, IsEnableEventAbility = false, Root3D = root3D });
        _panelQuestInfoBar.Initialize(Object, tower, isBigField: false);
    }

    public void InitializeSpeedrun(PanelV3Map? owner, QuestDigest quest, int difficulty)
    {
        Open(owner, Mode.Speedrun, new(BattleType.Speedrun, quest) { DifficultyKind = difficulty });
        _panelQuestInfoBar.InitializeSpeedrun(Object, quest, daQuest.IsBigFieldBattle(quest, difficulty));
    }

    public void InitializeV4(QuestDigest quest, CardResourceManager? cards, MapTextureManager? textures, Action<bool>? callback)
    {
        // Must precede the opening, because the quest bar is filled with these managers. There is
        // no map here, so the callback alone receives the result.
        Borrow(cards, textures, callback);
        OpenQuest(null, Mode.Quest, quest, 0, HasEventAbilities(quest, 0), null);
    }

    public void InitializeNewRaid(QuestDigest quest, CardResourceManager? cards, MapTextureManager? textures, Action<bool>? callback)
    {
        Borrow(cards, textures, callback);
        // Event abilities are on without the checks that other quests go through.
        OpenQuest(null, Mode.NewRaidBoss, quest, 0, eventAbilities: true, null);
    }

    public void InitializeNewRaid(NewRaidQuestInfo boss, CardResourceManager? cards, MapTextureManager? textures, Action<bool>? callback)
    {
        Borrow(cards, textures, callback);
        Open(null, Mode.NewRaidAngerBoss, new(BattleType.NewRaidAnger));
        _panelQuestInfoBar.Initialize(Object, _cardResourceManager, boss, isBigField: false);
    }

    public void resetButtons() => _panelHelperSelect.resetButtons();

    /// <summary>
    /// Holds only for event quests in the cover area, while the cover event is playable and past
    /// its prologue.
    /// </summary>
    public static bool IsTouhaSpecialAttackQuest(QuestDigest quest) =>
        DataManager.gameinfo.cover is { } cover && DataManager.cover.isPlayable && !cover.isPrologue()
        && DataManager.gameinfo.IsCoverArea(quest.area_id) && quest.type == QuestType.Event;

    /// <summary>
    /// A quest that costs no AP is never a target, even while the event is open.
    /// </summary>
    public static bool IsMedalHuntTargetQuest(QuestDigest quest, int difficulty) => quest.GetApIncludeBonus(difficulty) > 0 && DataManager.medalHunt.IsEventOpen();

    /// <summary>
    /// The period may be either of the two, but the AP cost must be above zero in both.
    /// </summary>
    public static bool IsNewRaidTargetQuest(QuestDigest quest, int difficulty) =>
        DataManager.gameinfo.GetNewRaidPeriod() is daGameInfo.NewRaidPeriod.Prologue or daGameInfo.NewRaidPeriod.MainEvent && quest.GetApIncludeBonus(difficulty) > 0;

    static bool HasEventAbilities(QuestDigest quest, int difficulty) =>
        IsTouhaSpecialAttackQuest(quest) || IsMedalHuntTargetQuest(quest, difficulty) || IsNewRaidTargetQuest(quest, difficulty);

    /// <summary>
    /// Without cards the panel keeps its own manager. Null textures make the quest bar look for one
    /// itself, and a null callback removes an earlier one.
    /// </summary>
    void Borrow(CardResourceManager? cards, MapTextureManager? textures, Action<bool>? callback) =>
        (_cardResourceManager, _panelQuestInfoBar.MapTexManager, SelectQuestCallback) = (cards ?? _cardResourceManager, textures, callback);

    void OpenQuest(PanelV3Map? owner, Mode mode, QuestDigest quest, int difficulty, bool eventAbilities, SceneObject? root3D)
    {
        // Set before Open, so the shared client data already names this quest while the selection
        // is being built.
        DataManager.clientData.activeQuestDigest = quest;
        Open(owner, mode, new(BattleTypeOf(quest), quest) { DifficultyKind = difficulty, IsEnableEventAbility = eventAbilities, Root3D = root3D });
        _panelQuestInfoBar.Initialize(Object, quest, _cardResourceManager, daQuest.IsBigFieldBattle(quest, difficulty));
    }

    void Open(PanelV3Map? owner, Mode mode, Selection selection)
    {
        (_panelV3Map, _mode, _isEnableEventAbility) = (owner, mode, selection.IsEnableEventAbility);
        var honorMode = LoadSetHonorInfoSwitch();
        // Comes after the mode is stored, which it reads, and before the honor mode below writes
        // its label onto the edge.
        CreateCommonEdge();
        _panelHelperSelect.Initialize(this, selection, honorMode);
        // With a helper already selected, the list is not brought in again.
        if (!_isHelperSelected)
            _panelHelperSelect.BringIn();
        SetHonorInfoMode(honorMode);
        // Run for every mode, so that other battles get the plain title colours explicitly.
        SetTowerMode(mode == Mode.Tower);
    }

    protected override void OnFrame()
    {
        // The final states are not consumed here: as long as one lasts, the code below runs again
        // in the next frame, and the callback must bear repeated calls.
        if (_mode == Mode.Max || _panelHelperSelect._state is not (eHelperSelectState.Decide or eHelperSelectState.Disable or eHelperSelectState.Exit))
            return;
        var isDecided = _panelHelperSelect._state == eHelperSelectState.Decide;
        // Called ahead of the map check, so a callback and a map can both receive the same result.
        // False covers Disable as well as Exit.
        SelectQuestCallback?.Invoke(isDecided);
        if (!_panelV3Map)
            return;
        if (isDecided)
            Launch(_panelV3Map);
        else
            GoBack(_panelV3Map);
    }

    void Launch(PanelV3Map map)
    {
        // Modes without a case, such as the new raid ones, request nothing from the map.
        switch (_mode)
        {
            case Mode.Quest: map.ExecQuestRequest(); break;
            case Mode.Raid: map.ExecRaid(); break;
            case Mode.TotalWar: map.ExecTotalWar(); break;
            case Mode.Uzu: map.ExecUzu(); break;
            case Mode.Tower: map.ExecTower(); break;
            case Mode.Speedrun: map.ExecSpeedrun(); break;
            case Mode.UniverseQuest: map.ExecUniverseQuest(); break;
        }
    }

    void GoBack(PanelV3Map map)
    {
        var client = DataManager.clientData;
        // Modes with a screen of their own return there. The rest go by the area: a raid area wins
        // over an event area, and with both below 1 the player returns to the town. A plain quest
        // with goRaidArea 0 and goEventArea 2 thus leads to EventArea with lastTownID.
        var (step, parameter) = _mode switch
        {
            Mode.TotalWar => (SequenceType.TotalWar, -1),
            Mode.Uzu => (SequenceType.Uzu, DataManager.Uzu.NowUzuId),
            Mode.Tower => (SequenceType.Tower, -1),
            Mode.Speedrun => (SequenceType.Speedrun, -1),
            Mode.UniverseQuest => (SequenceType.UniverseQuest, -1),
            _ when _mode == Mode.Raid || client.goRaidArea >= 1 => (SequenceType.Raid, client.lastTownID),
            _ => (client.goEventArea >= 1 ? SequenceType.EventArea : SequenceType.Town, client.lastTownID),
        };
        map.ChangeSequence(step, parameter);
    }
}

/*
 * Offers a menu of quest kinds and shows one list at a time below it. Initialize picks the first
 * kind from the saved map generation, and later touches go through Show, which destroys the old
 * list, creates the new one and marks its button. Character stories use PanelCharaQuestList and
 * can be sorted; the other kinds use PanelQuestJumpList. The main story has no list: its button
 * sets up the map's state and changes the scene.
 */
using static Veylorn.StoryFrame;

namespace Veylorn;

/// <summary>Leads straight to the quests beside the main story: a menu of their kinds, and the list of one.</summary>
public sealed class PanelQuestJump : Component
{
    /// <summary>
    /// Show, Initialize and the buttons do arithmetic on this order: the character stories must
    /// stay together, in the order of DispVersion, with the listed other kinds after them.
    /// </summary>
    public enum QuestJumpType { None, MainStory, V12CharacterStory, V3CharacterStory, V4CharacterStory, ChainStory, SideStory, SecretStory }

    [Ui] SceneObject _nullContents, _mainStory, _secretStory;
    [Ui] Table _menuTable;

    /// <summary>From the first kind of character stories on.</summary>
    [Ui] Button[] _menuButtonList;

    QuestJumpType _curType;
    SceneObject _owner;
    PanelCharaQuestList? _charaQuestListPanel;
    PanelQuestJumpList? _storyListPanel;

    public bool IsDispWindow => _charaQuestListPanel is { IsDispWindow: true };

    public void Initialize(SceneObject owner)
    {
        _owner = owner;
        // Clamped to 0 to 2, one for each kind of character story, so a stored 5 opens the last,
        // V4CharacterStory.
        var generation = Math.Clamp(SequenceManager.GetPrefsSequenceMap(0), 0, 2);
        _mainStory.Active = generation == 0 && DataManager.quest.nextMainQuest is not null;
        _secretStory.Active = DataManager.secretQuest.HaveEnableQuest();
        _menuTable.Reposition();
        Show(QuestJumpType.V12CharacterStory + generation);
    }

    /// <summary>
    /// Does nothing while a story list is shown, because DestroyAll has cleared the character
    /// panel.
    /// </summary>
    public void OnTouchSort(SceneObject parent) => _charaQuestListPanel?.CreateSortWindow(parent);

    void OnTapButton(SceneObject button)
    {
        if (IsDispWindow)
            return;
        Sfx.Play("SE_TOUCH");
        // The button's index is the offset from the first character kind: index 4 gives SideStory.
        Show(QuestJumpType.V12CharacterStory + Array.IndexOf(_menuButtonList, button.Get<Button>()));
    }

    void Show(QuestJumpType type)
    {
        // _curType starts as None, so the first call gets through; touching the current kind again
        // keeps its list and scroll position.
        if (type == _curType)
            return;
        _curType = type;
        DestroyAll();
        // V4CharacterStory lies 2 past V12CharacterStory, which casts to DispVersion.Ver4.
        if (type < QuestJumpType.ChainStory)
            CreateCharacterQuestListPanel((PanelCharaQuestList.DispVersion)(type - QuestJumpType.V12CharacterStory));
        else
            CreateQuestJumpListPanel(type);
        SetSelectMenuButton(type);
    }

    void DestroyAll()
    {
        _charaQuestListPanel?.Object.Destroy();
        _storyListPanel?.Object.Destroy();
        (_charaQuestListPanel, _storyListPanel) = (null, null);
    }

    void CreateCharacterQuestListPanel(PanelCharaQuestList.DispVersion version)
    {
        _owner.Send(nameof(StoryFrame.SetObjectActiveOn), PanelCommonEdge.ObjectType.Sort);
        _charaQuestListPanel = Create<PanelCharaQuestList>("Panel_CharaQuestList", _nullContents);
        _charaQuestListPanel.Initialize(_owner, version);
    }

    void CreateQuestJumpListPanel(QuestJumpType type)
    {
        _owner.Send(nameof(StoryFrame.SetObjectActiveOff), PanelCommonEdge.ObjectType.Sort);
        _storyListPanel = Create<PanelQuestJumpList>("Panel_QuestJumpList", _nullContents);
        _storyListPanel.Initialize(type);
    }

    void SetSelectMenuButton(QuestJumpType type)
    {
        // The button's normal sprite is changed along with the one on show, so that the two agree.
        foreach (var (i, button) in _menuButtonList.Index())
            button.Get<Sprite>()!.SpriteName = button.NormalSprite = QuestJumpType.V12CharacterStory + i == type ? "Com_Button01_Normal05" : "Com_Button01_Normal06";
    }

    void CallTapMainStory()
    {
        if (IsDispWindow)
            return;
        Sfx.Play("SE_FIX");
        // Quest, area and town are looked up in turn, and a missing one is reported without
        // leaving the screen. A route quest has no single town, so the one it starts from is
        // checked.
        if (DataManager.quest.nextMainQuest is not { } quest)
            DebugUtils.AssertionFailed("メインがありません");
        else if (DataManager.map.getAreaInfo(quest.area_id) is not { } area)
            DebugUtils.AssertionFailed("エリアの情報が取得できません");
        else if (area.getPlace(quest.isRouteQuest ? quest.from : quest.place_id) is not { } town)
            DebugUtils.AssertionFailed("街の情報が取得できません");
        else
            JumpToMainQuest(quest, area, onRoute: quest.isRouteQuest || !town.enable);
    }

    /// <summary>
    /// On a route, or when the town is not enabled, the map opens on the area with town -1;
    /// otherwise it opens in the quest's town.
    /// </summary>
    static void JumpToMainQuest(QuestDigest quest, daAreaInfo area, bool onRoute)
    {
        (SeqMap._currentWorldID, SeqMap._currentAreaID, SeqMap._currentTownID) = (area.worldId, area.areaId, onRoute ? -1 : quest.place_id);
        (SeqMap._isArea, SeqMap._currentMapType) = (onRoute, onRoute ? SeqMap.MapType.Area : SeqMap.MapType.Town);
        LocalSettings.Set("WorldId", area.worldId);
        // A route stores both its ends and an open town stores itself. A quest whose town is not
        // enabled stores no place, leaving the party's saved one as it is.
        if (quest.isRouteQuest)
            SeqMap.SavePartyPlace(area.areaId, quest.from, quest.to);
        else if (!onRoute)
            SeqMap.SavePartyPlace(area.areaId, quest.place_id);
        SequenceManager.ChangeSequence("Map");
    }
}

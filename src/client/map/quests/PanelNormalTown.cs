/*
 * Fills a town's panel from a daPlaceInfo: picks the quests, divides them over a main and a sub
 * list, and sets the name, bar, badge and background. Both entry points run Prepare first, because
 * everything later reads the managers and the place it stores. Take then keeps the quests and
 * switches between the filled and the empty body, the lists are built, and ShowPlace ends with
 * "UpdateBG" to the owner. CreatePlace can run again for another sub area on what Prepare stored.
 * Touches on rows arrive from the lists as messages and go on to the owner, an info touch by way
 * of a detail window.
 */
namespace Veylorn;

/// <summary>The body of a town on the newer maps: its name, its bar and its quests. Its owner hears "OnTouchQuest", "ShowMissionInfo" and "UpdateBG".</summary>
public sealed partial class PanelNormalTown : Component, IQuestListEffects
{
    public enum QuestTabType { Both, MainOnly, SubOnly }

    public const string TemplatePath = "2D/Prefab/Map/Ver3/Town/Panel_NormalTown";
    const string Folder = "2D/Prefab/Map/Ver3/Town/";
    const float VipBelowBar = -130, VipBelowName = 0;

    [Ui] PanelQuestList _panelMainQuestList, _panelSubQuestList;
    [Ui] SceneObject _nameBase, _nullCommonWindow, _nullEventAreaNone;

    /// <summary>With quests, and without any.</summary>
    [Ui] SceneObject[] _nullSwitch;

    /// <summary>By <see cref="QuestTabType"/>.</summary>
    [Ui] SceneObject[] _nullQuestTab;
    [Ui] Label _labelName;
    [Ui] Button _buttonBar;
    [Ui] RoyalPlanVipButton _vipBadge;

    readonly RoyalPlanVipTownUtil _vipUtil = new();
    PanelQuestDetailWindow? _panelQuestDetailWindow;
    List<QuestDigest> _questList = [];
    daPlaceInfo _placeInfo;
    CardResourceManager _cardResourceManager;
    MapTextureManager _mapTexManager;
    Texture? _dummyIcon;
    SceneObject _owner;

    /// <summary>
    /// Made at first use and then kept, so it must not be read before the [Ui] fields are bound, or
    /// it would hold on to nulls.
    /// </summary>
    PanelQuestList[] Lists => field ??= [_panelMainQuestList, _panelSubQuestList];

    public bool IsDispWindow() => _panelQuestDetailWindow || _panelQuestRefine || _infoPage || _areaWindow || _vipUtil.IsDispWindow();

    public void Initialize(SceneObject owner, daPlaceInfo placeInfo, CardResourceManager cardResourceManager)
    {
        Prepare(owner, placeInfo, cardResourceManager, MapTextureManager.Find() ?? Object.GetOrAdd<MapTextureManager>());
        _refineHeroType = LocalSettings.GetInt(MainQuestFilter._playerPrefsMainQuestFilter, AllHeroes);
        CreatePlace(FindSubAreas());
    }

    public void InitializeV4Town(SceneObject owner, daPlaceInfo placeInfo, CardResourceManager cardResourceManager, MapTextureManager mapTexManager)
    {
        Prepare(owner, placeInfo, cardResourceManager, mapTexManager);
        // This is a new list, so the insertion below leaves the place's own quests untouched.
        List<QuestDigest> quests = [.. placeInfo.getQuests() ?? []];
        // A story quest that was just cleared stays for its effects.
        if (DataManager.clientData.questUpdateClear && DataManager.quest.lastPlayedQuest is { } played && played.IsV4MainQuest() && played.quest_id == DataManager.quest.lastClearedQuestID
            && (played.area_id, played.place_id) == (placeInfo.areaId, placeInfo.placeId) && !quests.Exists(quest => quest.quest_id == played.quest_id))
            quests.Insert(0, played);
        _nullEventAreaNone.Active = false;
        // Here the list's length alone decides, so a place with only the cleared quest still shows
        // its list.
        if (Take(quests, quests.Count > 0))
        {
            // All quests, story or not, go into the sub list; the main list is not built on this
            // path, which is why only SubOnly is shown and the tabs are hidden.
            _panelSubQuestList.InitializeV4(Object, quests, _mapTexManager, _cardResourceManager, _dummyIcon);
            ShowTabs(QuestTabType.SubOnly);
            HideTabs();
        }
        ShowPlace(null);
    }

    /// <param name="subArea">An event or a continent, whose quests alone are listed.</param>
    public void CreatePlace(QuestGroup? subArea)
    {
        // Without a sub area every quest of the place is taken, active or not; with one, a quest
        // must be active and belong to it.
        List<QuestDigest> quests = [.. (_placeInfo.getQuests() ?? []).Where(quest => subArea is null || DataManager.quest.isActive(quest) && subArea.IsEnableQuest(quest.quest_id))];
        _nullEventAreaNone.Active = subArea is not null && quests.Count == 0;
        // An event place with no sub area chosen counts as having no quests, whatever the list
        // holds. Take runs in either case, so the icons are requested even when the empty body is
        // shown.
        if (Take(quests, _placeInfo.GetActiveQuestNum() > 0 && (subArea is not null || !_placeInfo.IsEventArea())))
        {
            var (story, others) = (quests.FindAll(quest => quest.type == QuestType.Main), quests.FindAll(quest => quest.type != QuestType.Main));
            // An event or a continent has no tabs to choose from.
            _isOneList = subArea is not null && story.Count > 0 && others.Count > 0;
            // With 2 story quests and 3 others in one sub area, the main list gets none and the
            // sub list all 5, in the order the place gave them.
            if (_isOneList)
                (story, others) = ([], quests);
            // Built even when there is no story quest, so that old rows go and IsExistQuest below
            // answers for this call.
            _panelMainQuestList.Initialize(Object, story, _mapTexManager, _cardResourceManager, _dummyIcon);
            if (subArea is EventAreaInfo running)
                _panelSubQuestList.InitializeEventArea(Object, running, others, _mapTexManager, _cardResourceManager, _dummyIcon);
            else
                _panelSubQuestList.Initialize(Object, others, _mapTexManager, _cardResourceManager, _dummyIcon);
            // No main quests gives SubOnly, even if the sub list is empty too; quests in both give
            // Both; main quests alone give MainOnly.
            ShowTabs(!_panelMainQuestList.IsExistQuest() ? QuestTabType.SubOnly : _panelSubQuestList.IsExistQuest() ? QuestTabType.Both : QuestTabType.MainOnly);
        }
        ShowPlace(subArea);
    }

    /// <summary>
    /// Both lists are asked, and the one that does not hold the quest returns without scrolling.
    /// </summary>
    public void SetScroll(QuestDigest quest) => Array.ForEach(Lists, list => list.SetScroll(quest));
    public void SetMissionClearEffect(int questId) => Array.ForEach(Lists, list => list.SetMissionClearEffect(questId));
    public void SetTweenQuestList(int questId) => Array.ForEach(Lists, list => list.SetTween(questId));
    public void PlayTweenQuestList(int questId) => Array.ForEach(Lists, list => list.PlayTween(questId));
    public void SetArrowActive(QuestDigest quest, bool active) => Array.ForEach(Lists, list => list.SetArrowActive(quest, active));
    public void PlayArrowEffect(QuestDigest quest) => Array.ForEach(Lists, list => list.PlayArrowEffect(quest));
    public void RemoveQuest(int questId) => Array.ForEach(Lists, list => list.RemoveQuestItem(questId));

    /// <summary>Asks for the icons that the rows and titles of these quests will show.</summary>
    public static void RequestIcon(IReadOnlyList<QuestDigest> quests, MapTextureManager texManager) =>
        texManager.CreateIconTextures(null, quests.SelectMany(quest => new[] { quest.GetIconName(texManager), quest.GetHeaderIconName() ?? "" }));

    void Prepare(SceneObject owner, daPlaceInfo place, CardResourceManager cards, MapTextureManager pictures)
    {
        _owner = owner;
        _placeInfo = place;
        _cardResourceManager = cards;
        _mapTexManager = pictures;
        _dummyIcon = pictures.GetDummyIconTex();
        _vipUtil.InitVipTown(_vipBadge, _nullCommonWindow);
    }

    /// <summary>
    /// Hands hasQuests back unchanged, so that a caller can store the quests and decide in one
    /// condition whether to build its lists.
    /// </summary>
    bool Take(List<QuestDigest> quests, bool hasQuests)
    {
        (_questList, _nullSwitch[0].Active, _nullSwitch[1].Active) = (quests, hasQuests, !hasQuests);
        _cardResourceManager.UnloadResouces(0, force: true);
        RequestIcon(quests, _mapTexManager);
        return hasQuests;
    }

    void ShowPlace(QuestGroup? subArea)
    {
        (_labelName.Text, _buttonBar.Object.Active) = (_placeInfo.GetVerticalName(), _placeInfo.gacha > 0);
        // The bar can be visible and still not react: it shows when the place has a gacha number,
        // but works only while that gacha is open.
        _buttonBar.IsEnabled = _placeInfo.IsGachaOpen();
        // Reads the bar's state set just above, so it must stay after it: y is -130 with the bar
        // and 0 without.
        _vipBadge.Object.LocalY = _buttonBar.Object.Active ? VipBelowBar : VipBelowName;
        // The event areas' scene hangs up a title of its own.
        _nameBase.Active = !Object.GetAbove<PanelEventArea>();
        ShowSubArea(subArea);
        _owner.Send("UpdateBG", _placeInfo, required: true);
    }

    void OnTouchInfo(QuestDigest quest)
    {
        // A second touch is ignored while a window is up, since the field holds only one.
        if (_panelQuestDetailWindow)
            return;
        var window = PanelQuestDetailWindow.Create(_nullCommonWindow);
        // Kept in the field so that IsDispWindow reports it. If nothing was created the field
        // stays empty, and the next touch tries again.
        _panelQuestDetailWindow = window;
        if (!window)
            return;
        window.Initialize(Object, _cardResourceManager, _dummyIcon);
        // The callback gets false when the player only closes the window, and true when the quest
        // is to start.
        window.BringIn(quest, PanelQuestDetailWindow.ButtonType.Town, starts =>
        {
            window.Dismiss(true);
            _panelQuestDetailWindow = null;
            if (!starts)
                return;
            // The row's own OnTouchQuest did not run on this path, so the selection it would have
            // made is made here before the owner is told.
            DataManager.clientData.selectedQuestDigest = quest;
            OnTouchQuest(quest);
        });
    }

    /// <summary>
    /// The method's name is also the message's name, so renaming it changes what the owner has to
    /// listen for.
    /// </summary>
    void OnTouchQuest(QuestDigest quest) => _owner.Send(nameof(OnTouchQuest), quest, required: true);
    void ShowMissionInfo(int missionId) => _owner.Send(nameof(ShowMissionInfo), missionId, required: true);

    void Lottery()
    {
        Sfx.Play("SE_FIX");
        SoundManager.GetBgmPlayer().FadeOut(0.5f);
        // The place is handed over before the sequence changes, so that it is already set when the
        // lottery begins.
        SeqLottery.SetAreaPlaceMode(_placeInfo.areaId, _placeInfo.placeId);
        SequenceManager.ChangeSequence("Lottery", TransitionType.FadeWait);
    }
}

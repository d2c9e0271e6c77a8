namespace Veylorn;

/// <summary>A row of the story book: an episode, or a quest whose drama can be read again.</summary>
public abstract class StoryMenuItem : Component
{
    /// <summary>Behind the player, where the player stands, still ahead.</summary>
    public enum MenuState { Active, Current, Disable, Max }
    public enum ButtonActiveState { ActiveOnly, ActiveAndCurrent, All, Max }

    const int ColliderSizeX = 350, ColliderLargeSizeX = 440, ColliderLargePosX = 40;

    static readonly Color PressedTint = new(0.82f, 0.82f, 0.86f);

    protected static readonly string[][] FrameNames =
    [
        ["Scenario_bt_story_menu", "Scenario_bt_story_menu_white", "Scenario_bt_story_menu_unselectable"],
        ["Scenario_bt_story_item_gold", "Scenario_bt_story_item_white", "Scenario_bt_story_item_unselectable"],
        ["Scenario_bt_story_item_gold_s", "Scenario_bt_story_item_white_s", "Scenario_bt_story_item_brown_s"],
    ];

    [Ui] protected SceneObject _nullDramaIcon;
    [Ui] protected Label _txtLabel;
    [Ui] SceneObject _null_Row1, _null_Row2, _activeBase;
    [Ui] Sprite _btnSprite;
    [Ui] Button _button;
    [Ui] Collider _collider;
    [Ui] Label _txtLabel2_1, _txtLabel2_2;

    protected readonly BookidData _bookidData = new();
    protected bool _isActive = true, _isQuestItem;
    protected int _myIndex;

    PanelScenarioBase? _parent;
    MenuState _currentState = MenuState.Max;
    bool _isSelectableItem, _isEffectPlaying;

    public int GetIndex() => _myIndex;
    public BookidData GetBookidData() => _bookidData;
    public int GetQuestID() => _bookidData.quest_id;
    public MenuState GetMenuState() => _currentState;
    public bool IsSelected() => _activeBase.Active;
    public bool HasDramaIcon => _nullDramaIcon.Active;
    public bool IsEffectEnd() => !_isEffectPlaying;

    /// <param name="isSelectableItem">A first tap only selects a quest of this page.</param>
    public void InitMenuItem(PanelScenarioBase page, bool isSelectableItem) => (_parent, _isSelectableItem) = (page, isSelectableItem);

    public void SetMenuState(MenuState state, ButtonActiveState buttonState)
    {
        if (state == MenuState.Max)
            return;
        (_currentState, _isActive) = (state, (int)state <= (int)buttonState);
        // A row that takes no tap doesn't give way under the finger either.
        _button.PressedColor = _isActive ? PressedTint : Color.White;
        SetFrame(FrameNames[!_isQuestItem ? 0 : _isSelectableItem ? 2 : 1][(int)state]);
    }

    public void SetActiveBase(bool show) => _activeBase.Active = show;

    /// <summary>The icon stands beside the row, and takes a tap as well.</summary>
    public void SetDramaIcon(bool show)
    {
        _nullDramaIcon.Active = show;
        _collider.Center = _collider.Center with { X = show ? ColliderLargePosX : 0 };
        _collider.Size = _collider.Size with { X = show ? ColliderLargeSizeX : ColliderSizeX };
    }

    public void SetTitle(string? title)
    {
        (_null_Row1.Active, _null_Row2.Active) = (true, false);
        _txtLabel.Text = Unescape(title);
    }

    /// <summary>The row flashes, and takes on another state as it does.</summary>
    public void SetEffect(float delay = 0, MenuState changeState = MenuState.Max) => StartRoutine(Flash(delay, changeState));

    protected abstract ButtonActiveState AfterEffect { get; }

    protected static string Unescape(string? text) => text?.Replace("\\n", "\n") ?? "";

    protected void SetFrame(string name) => _btnSprite.SpriteName = _button.NormalSprite = name;

    protected void SetEntry(int idx, string? name, MenuState state)
    {
        (_myIndex, _isQuestItem) = (idx, false);
        SetTitle(name);
        SetMenuState(state, ButtonActiveState.ActiveAndCurrent);
        SetDramaIcon(false);
    }

    /// <param name="storyNo">Stands above the name, and in its place while the quest is locked; -1 for none.</param>
    protected void SetQuestEntry(int idx, BookidData entry, MenuState state, ButtonActiveState buttonState, int storyNo)
    {
        _myIndex = idx;
        if (entry.is_spdrama)
            SetTitle(DataManager.spdrama.masterData?.GetSpDramaData(entry.id)?.title ?? _txtLabel.Text);
        else if (DataManager.quest.findDigest(entry.id) is not { } quest)
        {
            Object.Active = false;
            DebugUtils.Assert(false, $"QuestDigest == null!! quest_id = {entry.id}");
            return;
        }
        else if (storyNo == -1 || state == MenuState.Disable)
            SetTitle(storyNo == -1 ? quest.name : $"第{storyNo}話");
        else
        {
            (_null_Row1.Active, _null_Row2.Active) = (false, true);
            (_txtLabel2_2.Text, _txtLabel2_1.Text) = ($"第{storyNo}話", Unescape(quest.name));
        }
        _isQuestItem = true;
        SetMenuState(state, buttonState);
        SetDramaIcon(state == MenuState.Active);
        _bookidData.Copy(entry);
    }

    IEnumerator Flash(float delay, MenuState changeState)
    {
        _isEffectPlaying = true;
        if (delay > 0)
            yield return Wait.Seconds(delay);
        var effect = Resources.Instantiate<ClipPlayer>(_isQuestItem ? "2D/Prefab/Option/Ver3/BoxEffect_01" : "2D/Prefab/Option/Ver3/BoxEffect_03", Object)!;
        SetMenuState(changeState, AfterEffect);
        if (changeState == MenuState.Active)
            Sfx.Play(DataManager.episode.isLastEpisode(GetQuestID()) ? "SE_QUEST_CLEAR_LAST" : "SE_QUEST_CLEAR");
        effect.Play();
        yield return Wait.For(() => !effect.IsPlaying());
        effect.Object.Destroy();
        _isEffectPlaying = false;
    }

    void Select()
    {
        if (_isActive && !SeqOption.IsScenarioClear)
            _parent?.SelectMenu(Object);
    }
}

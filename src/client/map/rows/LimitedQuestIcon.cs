/*
 * Keeps one LimitedIconPart for each rule, and perhaps one for a story, and shows them one at a
 * time. Create makes the badge, has Initialize add the parts and fills them through SetRule;
 * AddStoryQuest appends its part later. OnFrame turns to the next part and fetches the background
 * picture. A rule's number is its part's place in the list, so Initialize must come before
 * AddStoryQuest, or the story would take the first rule's place.
 */
namespace Veylorn;

/// <summary>The badge of a quest with rules for the party. It shows them in turn, and among them a story's number over the quest's own icon.</summary>
public sealed class LimitedQuestIcon : Component
{
    public enum State { Wait, Out, In }
    public enum BaseType { Default, Texture }

    readonly record struct BaseIcon(BaseType Type, string Name);

    const float SecondsOfPart = 3;

    [Ui] Sprite _limitedIconBase;
    [Ui] Picture _limitedIconTexture;
    [Ui] SceneObject _nullLimitedParts;

    readonly List<LimitedIconPart> _limitedPartList = [];
    /// <summary>
    /// Holds distinct backgrounds, which parts may share. A part's IconNo is an index into it, so
    /// entries must keep their places.
    /// </summary>
    readonly List<BaseIcon> _baseIconList = [];
    MapTextureManager? _mapTexManager;
    /// <summary>
    /// The picture still awaited, or null when there is none to fetch.
    /// </summary>
    string? _loadTextureName;
    bool _initialized, _addStory;
    int _dispLimitedNo;
    float _countTimer;
    State _state;

    /// <summary>A badge with all rules of the quest.</summary>
    public static LimitedQuestIcon? Create(SceneObject holder, SceneObject owner, QuestDigest quest, int difficulty)
    {
        // Null entries are dropped before counting, so the numbers of rules and parts run without
        // gaps.
        var rules = (quest.GetLimitBattleData(difficulty) ?? []).OfType<LimitBattleData>().ToArray();
        var icon = Resources.Instantiate<LimitedQuestIcon>("2D/Prefab/Common/Null_LimitedQuestIcon", holder);
        icon?.Initialize(owner, rules.Length, BaseType.Default, "");
        for (var no = 0; no < rules.Length; no++)
            icon?.SetRule(no, rules[no]);
        return icon;
    }

    /// <summary>Only the first call counts.</summary>
    public void Initialize(SceneObject owner, int num, BaseType baseType, string textureName)
    {
        if (_initialized)
            return;
        (_initialized, _countTimer) = (true, SecondsOfPart);
        for (var i = 0; i < num; i++)
            AddPart(new(baseType, baseType == BaseType.Texture ? textureName : ""));
        Show(0);
    }

    public void SetRule(int no, LimitBattleData rule)
    {
        // A number without a part is ignored, as when its prefab could not be made.
        if (_limitedPartList.ElementAtOrDefault(no) is not { } part)
            return;
        switch (rule.category)
        {
            case LimitBattleType.cost: part.SetLimitedTotalCost(rule); break;
            case LimitBattleType.job: part.SetLimitedJob(rule); break;
            case LimitBattleType.rarity: part.SetLimitedRarity(rule); break;
            case LimitBattleType.characost: part.SetLimitedCharacterCost(rule); break;
            case LimitBattleType.home: part.SetLimitedHome(rule); break;
            case LimitBattleType.newgeneration: part.SetLimitedNewGeneration(); break;
            case LimitBattleType.up_job: part.SetBuildupJob(rule); break;
            case LimitBattleType.up_home: part.SetBuildupHome(rule); break;
            case LimitBattleType.up_newgeneration: part.SetBuildupNewGeneration(rule); break;
        }
        part.SetLimitStyleSprite(rule);
    }

    /// <summary>Only the first call counts.</summary>
    public void AddStoryQuest(MapTextureManager mapTexManager, string iconName, string storyNo, Texture? dummyIcon)
    {
        if (_addStory)
            return;
        (_addStory, _mapTexManager, _limitedIconTexture.Texture) = (true, mapTexManager, dummyIcon);
        AddPart(new(BaseType.Texture, iconName))?.SetStoryNo(storyNo);
        // The story comes up at once, without a tween. With two rules it is number 2, and the next
        // turn leads to (2 + 1) % 3 = 0.
        Show(_limitedPartList.Count - 1);
    }

    protected override void OnFrame()
    {
        // A lone part stays still. The index is valid here because parts are added but not
        // removed.
        if (_limitedPartList.Count > 1)
            Turn(_limitedPartList[_dispLimitedNo]);
        // Asks again at each frame until the picture is there; the dummy stays up meanwhile.
        if (_loadTextureName is not null && _mapTexManager?.GetIconTexture(_loadTextureName) is { } picture)
            (_limitedIconTexture.Texture, _loadTextureName) = (picture, null);
    }

    void Turn(LimitedIconPart shown)
    {
        switch (_state)
        {
            // The guard itself counts the time down, so the timer runs in the Wait state alone.
            case State.Wait when (_countTimer -= Time.Delta) <= 0:
                shown.PlayTweenOut(false);
                _state = State.Out;
                break;
            case State.Out when !shown.IsPlayTween:
                // Show moves _dispLimitedNo, so the next line starts the tween of the new part,
                // while shown is still the old one.
                Show((_dispLimitedNo + 1) % _limitedPartList.Count);
                _limitedPartList[_dispLimitedNo].PlayTweenIn(false);
                _state = State.In;
                break;
            case State.In when !shown.IsPlayTween:
                (_countTimer, _state) = (SecondsOfPart, State.Wait);
                break;
        }
    }

    LimitedIconPart? AddPart(BaseIcon ground)
    {
        if (Resources.Instantiate<LimitedIconPart>("2D/Prefab/Common/Ver3/LimitedIconPart", _nullLimitedParts) is not { } part)
            return null;
        // BaseIcon compares by value, so rules on the default background all share one entry.
        if (!_baseIconList.Contains(ground))
            _baseIconList.Add(ground);
        part.Initialize(Object, _baseIconList.IndexOf(ground));
        _limitedPartList.Add(part);
        return part;
    }

    void Show(int no)
    {
        if (_limitedPartList.ElementAtOrDefault(no) is not { } shown)
            return;
        _dispLimitedNo = no;
        _limitedPartList.ForEach(part => part.Object.Active = part == shown);
        // A default background clears the awaited name and so suspends an unfinished fetch; it is
        // taken up again when the story's turn comes.
        var ground = _baseIconList[shown.IconNo];
        var isPicture = ground.Type == BaseType.Texture;
        (_limitedIconBase.Enabled, _limitedIconTexture.Enabled, _loadTextureName) = (!isPicture, isPicture, isPicture ? ground.Name : null);
    }
}

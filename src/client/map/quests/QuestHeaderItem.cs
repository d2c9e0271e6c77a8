/*
 * Builds a foldable header with a row for each quest of a group, and keeps its colour, visibility
 * and height in step with the chosen filter. Initialize fills the title, the progress arrows and
 * the rows; SetCondition then colours the header, decides whether it shows, passes the condition
 * to the rows and measures the height. SetArrow switches only the rows' table and the arrow clip,
 * so its caller must update the height as well. Calls about one quest find their row by id in
 * itemList, and what the rows report is sent on to _owner.
 */
namespace Veylorn;

/// <summary>A group of quests under its title. A tap on the title folds it; what its rows say goes on to its owner.</summary>
public partial class QuestHeaderItem : Component
{
    public enum ContentType { Default, Speedrun, UniverseQuest, XwrUniverseQuest }

    public const string TemplatePath = "2D/Prefab/Map/Ver3/Town/QuestHeaderItem";
    const string FoldClip = "Town_QuestHeaderItem_close01";
    const float ArrowsInRow = 4;

    [Ui] protected Table _tableQuestContentsItem;
    [Ui] Picture _textureIcon;
    [Ui] Label _labelTitle;
    [Ui] Grid _gridSpriteProgressArrow;
    [Ui] Sprite _contentsBase;
    [Ui] ClipPlayer _animArrow;
    [Ui(Optional = true)] Sprite[]? _spriteColor;

    readonly List<SpriteProgressArrow> _progressArrowList = [];
    MapTextureManager? _mapTexManager;
    SceneObject? _owner;
    ContentType _contentType;
    /// <summary>
    /// The icon still to be fetched; empty once it is set, or when the group has none.
    /// </summary>
    string _iconName = "";

    /// <summary>It is folded.</summary>
    bool _enableArrow;

    public List<QuestContentsItem> itemList { get; } = [];
    public QuestHeaderData questHeaderData { get; set; } = new();

    /// <summary>The raid and some event areas paint all their quests alike.</summary>
    public static ColorType? AreaColor => DataManager.clientData.goRaidArea >= 1 ? ColorType.Raid : DataManager.clientData.goEventArea < 1 ? null : SeqEventArea._eventAreaType switch
    {
        SeqEventArea.EventAreaType.Past => ColorType.Past,
        SeqEventArea.EventAreaType.GrandSaga => ColorType.GrandSaga,
        SeqEventArea.EventAreaType.MiraEpisode => ColorType.MiraEpisode,
        SeqEventArea.EventAreaType.Anniversary => ColorType.Anniversary,
        _ => null,
    };

    /// <summary>
    /// Without a parent nothing is made and the answer is null.
    /// </summary>
    public static QuestHeaderItem? Create(SceneObject? parent, string template = TemplatePath) => parent ? Resources.Instantiate<QuestHeaderItem>(template, parent) : null;

    /// <summary>The rows stay empty until the first <see cref="SetCondition"/>.</summary>
    public virtual void Initialize(SceneObject owner, QuestHeaderData data, MapTextureManager texManager, CardResourceManager resourceManager, Texture? dummyIcon, ContentType contentType)
    {
        (_owner, questHeaderData, _mapTexManager, _labelTitle.Text) = (owner, data, texManager, data.Title);
        RequestIcon(data);
        BuildArrows(_progressArrowList, _gridSpriteProgressArrow, "SpriteProgressArrow", data.chapter, data.chapter_progress);
        CreateList(data, texManager, resourceManager, dummyIcon, contentType);
        SetArrow(false);
    }

    public virtual void CreateList(QuestHeaderData data, MapTextureManager texManager, CardResourceManager resourceManager, Texture? dummyIcon, ContentType contentType)
    {
        // SetDifficulty and UpdateContentsBaseHeight read this later, so it must be set before
        // either runs.
        _contentType = contentType;
        foreach (var (i, quest) in data.questDigestList.Index())
            if (QuestContentsItem.Create(_tableQuestContentsItem.Object) is { } row)
            {
                row.Object.Name = $"{i:D3}_QuestContentsItem";
                row.Initialize(Object, quest, texManager, resourceManager, dummyIcon);
                itemList.Add(row);
            }
    }

    public void RequestIcon(QuestHeaderData headerData) => _iconName = headerData.IconName;

    public void SetCondition(int difficulty, PanelNormalTown.RefineType type, int heroType)
    {
        // The fourth story has no difficulties; there the colour tells the kind of quest.
        var ownDifficulty = itemList is [{ QuestDigest: { qversion: > 3 } first }, ..] ? first.type switch { QuestType.Main => 2, QuestType.Chara => 0, _ => 1 } : difficulty;
        SetDifficulty(ownDifficulty);
        // The header's filter keeps the difficulty that was passed in, while the rows below get
        // the replaced one.
        SetRefine(difficulty, type, heroType);
        itemList.ForEach(row => row.SetCondition(ownDifficulty, type, heroType));
        // Comes last, as the conditions may change how much room the rows take.
        UpdateContentsBaseHeight();
    }

    /// <summary>
    /// The kind of content wins over the area's colour, and that over the difficulty. A difficulty
    /// outside 0 to 2 is clamped, so 5 is coloured like 2.
    /// </summary>
    public void SetDifficulty(int difficulty) => SetColor(_contentType switch
    {
        ContentType.UniverseQuest => ColorType.UniverseQuest,
        ContentType.XwrUniverseQuest => ColorType.XwrUniverseQuest,
        _ => AreaColor ?? _BasicColor3[Math.Clamp(difficulty, 0, 2)],
    });

    public void SetColor(ColorType colorType)
    {
        foreach (var sprite in _spriteColor ?? [])
            sprite.Color = GetColor(colorType, 0);
    }

    /// <summary>
    /// Hides the whole header unless some quest offers the difficulty, the hero filter admits the
    /// group and, for NoClear or NoComplete, something is left to do there.
    /// </summary>
    public void SetRefine(int difficulty, PanelNormalTown.RefineType type, int heroType) =>
        Object.Active = questHeaderData.IsEnableDifficulty(difficulty) && PanelNormalTown.Admits(heroType, questHeaderData.hero) && type switch
        {
            PanelNormalTown.RefineType.NoClear => !questHeaderData.IsClear(difficulty),
            PanelNormalTown.RefineType.NoComplete => !questHeaderData.IsComplete(difficulty),
            _ => true,
        };

    /// <param name="enable">Folded.</param>
    public void SetArrow(bool enable)
    {
        (_enableArrow, _tableQuestContentsItem.Object.Active) = (enable, !enable);
        _animArrow.Play(FoldClip);
        // One clip serves both ways: folding runs it forwards from 0, unfolding backwards from its
        // end.
        if (_animArrow[FoldClip] is { } clip)
            (clip.Speed, clip.Time) = enable ? (1, 0) : (-1, clip.Length);
    }

    public void UpdateContentsBaseHeight()
    {
        _tableQuestContentsItem.Reposition();
        // With rows 200 high, a default group is 250 open and 50 folded, a speedrun group 285 and
        // 85. The table is laid out first so that its size is current.
        _contentsBase.Height = (_contentType == ContentType.Speedrun ? 85 : 50) + (_enableArrow ? 0 : (int)_tableQuestContentsItem.Size.Y);
    }

    public QuestContentsItem? GetQuestContentsItem(int questId) => itemList.Find(row => row.QuestId == questId);

    /// <summary>
    /// A quest that has no row here is ignored, so callers need not know which group holds it.
    /// </summary>
    public virtual void SetMissionClearEffect(int questId) => GetQuestContentsItem(questId)?.SetMissionClearEffect();
    public virtual void SetTween(int questId) => GetQuestContentsItem(questId)?.SetTween();
    public virtual void PlayTween(int questId) => GetQuestContentsItem(questId)?.PlayTween();
    public virtual void PlayContentsArrowEffect(QuestDigest digest, int arrow) => GetQuestContentsItem(digest.quest_id)?.PlayArrowEffect(arrow);
    public virtual void SetContentsArrowActive(QuestDigest digest, int arrow, bool active) => GetQuestContentsItem(digest.quest_id)?.SetArrowActive(arrow, active);
    public void SetArrowActive(int index, bool active) => ChapterArrow(index)?.SetArrowActive(active);
    public void PlayArrowEffect(int index) => ChapterArrow(index)?.PlayEffect();

    /// <summary>Where a quest's row is, if the group has one.</summary>
    public virtual SceneObject? FindRow(int questId) => GetQuestContentsItem(questId)?.Object;

    /// <summary>Fills a grid with steps; many of them get narrower.</summary>
    internal static void BuildArrows(List<SpriteProgressArrow> arrows, Grid grid, string template, int count, int lit)
    {
        // The old arrows go at once, so that they take no place when the grid is laid out below.
        arrows.ForEach(arrow => arrow.Object.DestroyNow());
        arrows.Clear();
        for (var i = 0; i < count; i++)
        {
            arrows.Add(Resources.Instantiate<SpriteProgressArrow>("2D/Prefab/UI/" + template, grid.Object)!);
            arrows[i].Object.Name = $"{i:D3}_SpriteProgressArrow";
            arrows[i].Initialize(grid.Object, i < lit);
        }
        grid.Reposition();
        // The width comes from the count alone, so repeated calls do not add up: up to 4 arrows
        // give 1, and 8 give 0.5.
        grid.Object.LocalScale = grid.Object.LocalScale with { X = Math.Min(ArrowsInRow / Math.Max(count, 1), 1) };
    }

    protected override void OnFrame()
    {
        // Asked again each frame until the texture manager has the icon; emptying the name then
        // ends the asking.
        if (_iconName.Length > 0 && _mapTexManager?.GetIconTexture(_iconName) is { } icon)
            (_textureIcon.Texture, _iconName) = (icon, "");
    }

    /// <summary>
    /// Index 0, negative ones and those past the last arrow give null, and both callers then do
    /// nothing.
    /// </summary>
    SpriteProgressArrow? ChapterArrow(int index) => index < 1 ? null : _progressArrowList.ElementAtOrDefault(index);

    void OnTouchHeader()
    {
        Sfx.Play("SE_TOUCH");
        SetArrow(!_enableArrow);
        UpdateContentsBaseHeight();
        // Folding has changed this header's height, so the list around it is laid out again; only
        // then can the scroll position be brought back within its bounds.
        Object.Parent?.Get<Table>()?.Reposition();
        Object.GetAbove<ScrollView>()?.RestrictWithinBounds(instant: false);
    }

    /// <summary>
    /// These calls go on by name, so renaming one of the three also changes what the owner must
    /// answer to.
    /// </summary>
    public void OnTouchQuest(QuestDigest data) => _owner?.Send(nameof(OnTouchQuest), data, required: true);
    public void OnTouchInfo(QuestDigest data) => _owner?.Send(nameof(OnTouchInfo), data, required: true);
    public void ShowMissionInfo(int missionId) => _owner?.Send(nameof(ShowMissionInfo), missionId, required: true);
}

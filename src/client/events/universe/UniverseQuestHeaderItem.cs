/*
 * Builds one row for each anomaly quest and passes colours, arrows and clear effects on to the
 * right row. Create loads the prefab, Initialize turns the special flag into a content type for
 * the inherited overload, and CreateList derives the colour from that type and fills the list.
 * SetCondition paints with that stored colour, so it belongs after CreateList.
 */
namespace Veylorn;

/// <summary>The one group of the anomalies. It never folds.</summary>
public sealed class UniverseQuestHeaderItem : QuestHeaderItem
{
    readonly List<UniverseQuestItem> _questItemList = [];
    ColorType _colorType;

    public static UniverseQuestHeaderItem? Create(SceneObject parent) => Resources.Instantiate<UniverseQuestHeaderItem>("2D/Prefab/Universe/QuestArea/UniverseQuestHeaderItem", parent);

    public void Initialize(SceneObject owner, QuestHeaderData headerData, MapTextureManager texManager, CardResourceManager resourceManager, Texture? dummyIcon, bool isXwrUniverse) =>
        Initialize(owner, headerData, texManager, resourceManager, dummyIcon, isXwrUniverse ? ContentType.XwrUniverseQuest : ContentType.UniverseQuest);

    public override void CreateList(QuestHeaderData data, MapTextureManager texManager, CardResourceManager resourceManager, Texture? dummyIcon, ContentType contentType)
    {
        _colorType = contentType == ContentType.XwrUniverseQuest ? ColorType.XwrUniverseQuest : ColorType.UniverseQuest;
        foreach (var (i, quest) in data.questDigestList.Index())
        {
            var row = Resources.Instantiate<UniverseQuestItem>("2D/Prefab/Universe/QuestArea/UniverseQuestItem", _tableQuestContentsItem.Object)!;
            // The padded index keeps names in list order, as in 000_UniverseQuestItem.
            row.Object.Name = $"{i:D3}_{nameof(UniverseQuestItem)}";
            row.Initialize(Object, texManager, resourceManager, dummyIcon, quest);
            _questItemList.Add(row);
        }
        // Runs after the loop, once the rows are in place.
        UpdateContentsBaseHeight();
    }

    public void SetCondition()
    {
        SetColor(_colorType);
        _questItemList.ForEach(row => row.SetColor(_colorType));
    }

    /// <summary>
    /// Gives null for an id without a row; the overrides below then do nothing.
    /// </summary>
    public UniverseQuestItem? GetQuestItem(int questId) => _questItemList.Find(row => row.GetQuestId() == questId);

    public override SceneObject? FindRow(int questId) => GetQuestItem(questId)?.Object;
    public override void SetContentsArrowActive(QuestDigest digest, int arrow, bool active) => GetQuestItem(digest.quest_id)?.SetArrowActive(arrow, active);
    public override void PlayContentsArrowEffect(QuestDigest digest, int arrow) => GetQuestItem(digest.quest_id)?.PlayClearEffect(arrow);
}

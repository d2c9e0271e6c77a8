/*
 * Shows a quest the player can jump to, and answers for the filter of such quests.
 * SetQuestJumpInfo stores the quest that a later tap sends to the parent given to Initialize. The
 * filter reports empty selections and the Rarity_High order.
 */
namespace Veylorn;

[Unbuilt("the reward, and the look of a quest that can't be played")]
public sealed partial class QuestJumpItem : Component
{
    [Ui] Picture _charaIcon;
    [Ui] Label _charaNameLabel;
    SceneObject? _parent;
    QuestDigest? _quest;

    public void Initialize(SceneObject parent, CardResourceManager cards, Texture? dummyIcon) => _parent = parent;

    /// <summary>
    /// A character that isn't found leaves the name empty instead of failing.
    /// </summary>
    public void SetQuestJumpInfo(int charaId, bool placeEnable, QuestDigest quest)
    {
        (_quest, _charaNameLabel.Text) = (quest, DataManager.chara.get(charaId)?.name ?? "");
        _charaIcon.ShowCharaIcon(charaId);
    }

    void OnTap() => _parent?.Send("SelectPanel", _quest);
}

[Unbuilt("the window")]
public sealed partial class QuestJumpSelectFilter : Component
{
    public enum SortType { Rarity_High, Rarity_Low, Name, Max }
    public enum FilterType { Type_Arousal, Type_Item, Rarity_5, Rarity_4, Rarity_3, Rarity_2, Rarity_1, Max }

    public SortType currentSortType => SortType.Rarity_High;

    public void Initialize(SceneObject owner, List<FilterType> filters, List<int> homes, SortType sort) { }
    /// <summary>
    /// The answer comes before BringIn returns, so the caller must have finished its own
    /// preparations by then.
    /// </summary>
    public void BringIn(Action<bool> callback) => callback(false);
    public void Dismiss(bool destroy) => Object.Destroy();
    public List<FilterType> GetSelectedFilter() => [];
    public List<int> GetSelectedHomeFilter() => [];
}
